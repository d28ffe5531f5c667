import { useRef } from 'react';
import { usePageFocus } from '@/common/component/page/usePageFocus';
import { homeEventKeys } from '@/login/homeEventKeys';
import { deviceEvents } from '@/platform/deviceEvents';

/** Whoever comes back from another page sees new figures. The home pages load the first ones by themselves. */
export function useReloadOnReturn(isHomeShown = () => true): void {
  const hasAppeared = useRef(false);
  usePageFocus({
    didFocus: () => {
      if (!isHomeShown()) return;
      if (hasAppeared.current) deviceEvents.emit(homeEventKeys.HOME_REFRESH_KEY);
      hasAppeared.current = true;
    },
  });
}
