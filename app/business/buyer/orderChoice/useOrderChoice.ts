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
 * Every change of the filter starts a new choice: `beginsFull` with all orders that are listed, else with none. So does
 * another `debt`, for pages that tell it. Orders that are only loaded again leave the choice.
 */
export function useOrderChoice(orders: readonly CreditOrder[], beginsFull: boolean, debt?: number) {
  const [filter, setFilter] = useState(everyOrder);
  const last = useRef<{ filter: OrderFilter; debt?: number; choice: OrderChoice }>(undefined);
  const choice = useMemo(() => {
    const isSame = last.current?.filter === filter && last.current.debt === debt;
    return keepChoice(filterOrders(orders, filter), isSame ? last.current?.choice : undefined, beginsFull);
  }, [orders, filter, debt, beginsFull]);
  useLayoutEffect(() => {
    last.current = { filter, debt, choice };
  }, [filter, debt, choice]);
  const changeFilter = useCallback(
    (change: Partial<OrderFilter>) => setFilter((before) => ({ ...before, ...change })),
    [],
  );
  return { choice, filter, changeFilter };
}
