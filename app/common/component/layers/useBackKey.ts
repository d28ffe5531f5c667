import { useEffect, useEffectEvent } from 'react';
import { onBackKey } from '@/platform/backKey';
import { leaveTopLayer } from './layers';

/** While the calling part of a page is shown, the back key does this, after closing whatever lies above the page. */
export function useBackKey(action: () => void): void {
  const press = useEffectEvent(() => {
    if (!leaveTopLayer()) action();
    return true;
  });
  useEffect(() => onBackKey(() => press()), []);
}
