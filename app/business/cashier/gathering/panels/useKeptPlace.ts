import { useEffect, useState } from 'react';
import { LONGEST_LOOK_UP } from '@/business/cashier/checkout/changeBuyer';
import { startAwakeTimer } from '@/core/startAwakeTimer';

/**
 * Whether the row of a prepaid balance stays even if there is none. Once nobody waits for it any more, what lies below, such
 * as the ways to pay, must not move under the finger.
 */
export function useKeptPlace(balance: number | undefined): boolean {
  const [isKept, setIsKept] = useState(false);
  const isAwaited = balance === undefined;
  useEffect(() => {
    if (isAwaited) return startAwakeTimer(() => setIsKept(true), LONGEST_LOOK_UP);
  }, [isAwaited]);
  return isKept;
}
