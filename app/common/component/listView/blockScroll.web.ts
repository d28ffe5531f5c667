import type { View } from 'react-native';

/**
 * Keeps a browser from scrolling with a finger that has picked something up. It asks whoever listens, at the finger's
 * first move; styles count only when the finger comes down. Returns the way to stop it.
 */
export function blockScroll(view: View | null, isBlocked: () => boolean): (() => void) | undefined {
  const element = view as unknown as HTMLElement | null;
  const ask = (event: Event) => {
    if (isBlocked() && event.cancelable) event.preventDefault();
  };
  element?.addEventListener('touchmove', ask, { passive: false });
  return () => element?.removeEventListener('touchmove', ask);
}
