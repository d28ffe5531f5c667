import { useMemo } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { type ChangedOrder, readChangedOrder } from './ChangedOrder';

/** The order that is in the cart to be changed. */
export function useChangedOrder(): ChangedOrder {
  const shop = useAppSelector((state) => state.shop);
  const order = useAppSelector(({ miniNormalOrder }) => miniNormalOrder);
  return useMemo(() => readChangedOrder(shop, order), [shop, order]);
}
