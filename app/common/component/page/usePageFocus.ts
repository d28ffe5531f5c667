import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';

export interface PageFocusEvent {
  type: 'willFocus' | 'didFocus' | 'willBlur' | 'didBlur';
}

export type PageFocusHook = (event: PageFocusEvent) => void;

interface PageFocusHooks {
  willFocus: PageFocusHook;
  didFocus: PageFocusHook;
  willBlur: PageFocusHook;
  didBlur: PageFocusHook;
  unmount: () => void;
}

// A page that was popped stays mounted while it slides out. The page below has the focus for good only when it is
// gone.
const leaving = new Set<object>();
const waiting = new Set<() => void>();

function runWaiting(): void {
  if (leaving.size > 0) return;
  const runs = [...waiting];
  waiting.clear();
  for (const run of runs) run();
}

/** Follows the focus of the page that the calling component stands on. Outside a navigator nothing happens. */
export function usePageFocus(hooks: Partial<PageFocusHooks>): void {
  const navigation = useContext(NavigationContext);
  const routeKey = useContext(NavigationRouteContext)?.key;
  const page = useRef({}).current;

  const gain = useEffectEvent(() => hooks.willFocus?.({ type: 'willFocus' }));
  const settle = useEffectEvent(() => hooks.didFocus?.({ type: 'didFocus' }));
  const lose = useEffectEvent(() => {
    hooks.willBlur?.({ type: 'willBlur' });
    hooks.didBlur?.({ type: 'didBlur' });
  });
  const unmount = useEffectEvent(() => hooks.unmount?.());

  useEffect(() => {
    if (!navigation) return;
    let focused = false;
    const run = () => settle();

    const onFocus = () => {
      if (focused) return;
      focused = true;
      gain();
      waiting.add(run);
      runWaiting();
    };
    const onBlur = () => {
      if (!focused) return;
      focused = false;
      waiting.delete(run);
      if (!navigation.getState().routes.some((route) => route.key === routeKey)) leaving.add(page);
      lose();
    };

    const subscriptions = [navigation.addListener('focus', onFocus), navigation.addListener('blur', onBlur)];
    // A page whose code arrives after its route has been opened misses the event.
    const late = setTimeout(() => {
      if (navigation.isFocused()) onFocus();
    });
    return () => {
      clearTimeout(late);
      waiting.delete(run);
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, [navigation, routeKey, page]);

  useEffect(
    () => () => {
      unmount();
      leaving.delete(page);
      runWaiting();
    },
    [page],
  );
}
