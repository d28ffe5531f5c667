import { useEffect, useEffectEvent, useRef } from 'react';
import { Loading } from '../common/component/loading.screen/Loading';

/**
 * The loading overlay that a page asks for. There is one for the whole app: this page takes away only what it has
 * opened, or it would free the buttons of a request under way.
 */
export function useOwnLoading() {
  const close = useRef<() => void>(undefined);
  const hide = () => close.current?.();
  const replace = (open: () => () => void) => {
    hide();
    close.current = open();
  };
  const leave = useEffectEvent(hide);
  useEffect(() => () => leave(), []);
  return {
    hide,
    show: () => replace(() => Loading.waiting()),
  };
}
