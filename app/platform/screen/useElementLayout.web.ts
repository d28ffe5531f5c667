import { type RefObject, useLayoutEffect } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

type Listener = (
  event: Pick<LayoutChangeEvent, 'timeStamp'> & { nativeEvent: { layout: LayoutRectangle } },
) => void;

const listeners = new WeakMap<Element, Listener>();

function layoutOf(element: HTMLElement): LayoutRectangle {
  const { offsetLeft, offsetTop, offsetWidth: width, offsetHeight: height } = element;
  const parent = element.parentElement;
  if (!parent) return { x: offsetLeft, y: offsetTop, width, height };
  return element.offsetParent === parent
    ? {
        x: offsetLeft + parent.clientLeft - parent.scrollLeft,
        y: offsetTop + parent.clientTop - parent.scrollTop,
        width,
        height,
      }
    : { x: offsetLeft - parent.offsetLeft, y: offsetTop - parent.offsetTop, width, height };
}

const observer = new ResizeObserver((entries) => {
  // Whoever changes something by these sizes mustn't do so while they are still being told.
  setTimeout(() => {
    for (const { target } of entries) {
      if (!target.isConnected) continue;
      const layout = layoutOf(target as HTMLElement);
      listeners.get(target)?.({ nativeEvent: { layout }, timeStamp: Date.now() });
    }
  }, 0);
});

/**
 * Tells `onLayout` of an element's size, now and whenever it changes.
 *
 * The toolkit's own form walks up to the top of the page twice for each element, in a task for each, which held up
 * slow phones with every page and with every row that scrolled in.
 */
export default function useElementLayout(ref: RefObject<HTMLElement | null>, onLayout?: Listener | null) {
  const isHeard = typeof onLayout === 'function';

  useLayoutEffect(() => {
    if (ref.current && onLayout) listeners.set(ref.current, onLayout);
  }, [ref, onLayout]);

  useLayoutEffect(() => {
    const element = ref.current;
    if (!element || !isHeard) return;
    observer.observe(element);
    return () => observer.unobserve(element);
  }, [ref, isHeard]);
}
