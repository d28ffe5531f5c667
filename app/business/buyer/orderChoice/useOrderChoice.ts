import { useCallback, useMemo, useState } from 'react';
import type { CreditOrder } from '../../../core/api/creditApi';
import type { Id } from '../../../core/api/types';
import { everyOrder, filterOrders, type OrderFilter, sumOfCredit } from './creditOrders';

const numbersOf = (orders: readonly CreditOrder[]): ReadonlySet<Id> =>
  new Set(orders.map(({ orderNo }) => orderNo));

/** Which orders are listed and ticked. `beginsFull` ticks all that are listed, whenever the filter changes. */
export function useOrderChoice(orders: readonly CreditOrder[], beginsFull: boolean) {
  const [filter, setFilter] = useState(everyOrder);
  // Nothing until the user ticks something.
  const [ticked, setTicked] = useState<ReadonlySet<Id>>();

  const listed = useMemo(() => filterOrders(orders, filter), [orders, filter]);
  const checked = useMemo(() => ticked ?? numbersOf(beginsFull ? listed : []), [ticked, listed, beginsFull]);
  const chosen = useMemo(() => listed.filter(({ orderNo }) => checked.has(orderNo)), [listed, checked]);
  const amount = useMemo(() => sumOfCredit(chosen), [chosen]);
  const isAllChecked = checked.size === listed.length;

  return {
    filter,
    listed,
    checked,
    chosen,
    amount,
    isAllChecked,
    changeFilter: useCallback((change: Partial<OrderFilter>) => {
      setFilter((before) => ({ ...before, ...change }));
      setTicked(undefined);
    }, []),
    toggle: ({ orderNo }: CreditOrder) => {
      const next = new Set(checked);
      if (!next.delete(orderNo)) next.add(orderNo);
      setTicked(next);
    },
    toggleAll: () => setTicked(numbersOf(isAllChecked ? [] : listed)),
  };
}
