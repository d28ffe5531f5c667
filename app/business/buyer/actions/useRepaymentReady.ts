import { useEffect, useEffectEvent } from 'react';
import { useAppStore } from '@/core/store/hooks';

/**
 * Hears when `cashRepaymentOnPress` has made a repayment ready. Its mark lasts until the next action of any kind, which
 * may come before a page is drawn again.
 */
export function useRepaymentReady(openPayScreen: () => void): void {
  const store = useAppStore();
  const open = useEffectEvent(openPayScreen);
  useEffect(() => {
    const read = () => store.getState().buyerList.jumpToRepayPage;
    let seen = read();
    return store.subscribe(() => {
      const mark = read();
      if (mark === seen) return;
      seen = mark;
      if (mark !== '') open();
    });
  }, [store]);
}
