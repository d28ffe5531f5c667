import { useEffect, useRef } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { leaveTopLayer } from '@/common/component/layers/layers';
import { usePageFocus } from '@/common/component/page/usePageFocus';
import { steadyNow } from '@/core/steadyNow';
import { onBackKey } from '@/platform/backKey';

/** A second press within this time of the first leaves the app; one that comes sooner was no second thought. */
const SOONEST = 500;
const LATEST = 3000;

/** On the first page the back key closes what lies above it, and then asks for a second press before the app is left. */
export function useExitQuestion(): void {
  const pressedAt = useRef(Number.NEGATIVE_INFINITY);
  const stop = useRef<() => void>(undefined);
  const press = () => {
    if (leaveTopLayer()) return true;
    const passed = steadyNow() - pressedAt.current;
    if (passed >= SOONEST && passed < LATEST) return false;
    // Hasty presses belong to the first one.
    if (passed >= LATEST) pressedAt.current = steadyNow();
    Toast.show('再按一次退出软件');
    return true;
  };
  usePageFocus({
    willFocus: () => {
      stop.current?.();
      stop.current = onBackKey(press);
    },
    willBlur: () => stop.current?.(),
  });
  useEffect(() => () => stop.current?.(), []);
}
