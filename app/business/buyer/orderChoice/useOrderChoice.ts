import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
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

function startChoice(listed: readonly CreditOrder[], ticked: readonly CreditOrder[]): OrderChoice {
  const { get, set, subscribe } = createObservable(numbersOf(ticked));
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

/** Orders that were listed before the others came keep their tick, or stay without. */
function keepChoice(
  listed: readonly CreditOrder[],
  before: OrderChoice | undefined,
  beginsFull: boolean,
): OrderChoice {
  const known = numbersOf(before?.listed ?? []);
  const ticked = before?.get();
  return startChoice(
    listed,
    listed.filter(({ orderNo }) => (known.has(orderNo) ? ticked?.has(orderNo) : beginsFull)),
  );
}

/**
 * Every change of the filter starts a new choice: `beginsFull` with all orders that are listed, else with none. Orders that
 * are only loaded again leave it.
 */
export function useOrderChoice(orders: readonly CreditOrder[], beginsFull: boolean) {
  const [filter, setFilter] = useState(everyOrder);
  const last = useRef<{ filter: OrderFilter; choice: OrderChoice }>(undefined);
  const choice = useMemo(() => {
    const before = last.current?.filter === filter ? last.current.choice : undefined;
    return keepChoice(filterOrders(orders, filter), before, beginsFull);
  }, [orders, filter, beginsFull]);
  useLayoutEffect(() => {
    last.current = { filter, choice };
  }, [filter, choice]);
  const changeFilter = useCallback(
    (change: Partial<OrderFilter>) => setFilter((before) => ({ ...before, ...change })),
    [],
  );
  return { choice, filter, changeFilter };
}
