import { useCallback, useMemo, useState } from 'react';
import { createObservable, type Observable } from '@/common/component/layers/createObservable';
import type { CreditOrder } from '@/core/api/creditApi';
import type { Id } from '@/core/api/types';
import { everyOrder, filterOrders, type OrderFilter } from './creditOrders';

/** The ticked ones of the listed orders. Rows and sums follow it by themselves: a tick draws nothing else anew. */
export interface OrderChoice extends Observable<ReadonlySet<Id>> {
  listed: readonly CreditOrder[];
  toggle: (order: CreditOrder) => void;
  /** Ticks all, or none if all are ticked. */
  toggleAll: () => void;
}

const numbersOf = (orders: readonly CreditOrder[]): ReadonlySet<Id> =>
  new Set(orders.map(({ orderNo }) => orderNo));

function startChoice(listed: readonly CreditOrder[], isFull: boolean): OrderChoice {
  const { get, set, subscribe } = createObservable(numbersOf(isFull ? listed : []));
  return {
    listed,
    get,
    subscribe,
    toggle({ orderNo }) {
      const next = new Set(get());
      if (!next.delete(orderNo)) next.add(orderNo);
      set(next);
    },
    toggleAll: () => set(numbersOf(get().size === listed.length ? [] : listed)),
  };
}

/** Every change of the filter starts a new choice: `beginsFull` with all orders that are listed, else with none. */
export function useOrderChoice(orders: readonly CreditOrder[], beginsFull: boolean) {
  const [filter, setFilter] = useState(everyOrder);
  const choice = useMemo(
    () => startChoice(filterOrders(orders, filter), beginsFull),
    [orders, filter, beginsFull],
  );
  const changeFilter = useCallback(
    (change: Partial<OrderFilter>) => setFilter((before) => ({ ...before, ...change })),
    [],
  );
  return { choice, filter, changeFilter };
}
