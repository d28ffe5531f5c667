/*
 * Records a settlement and a payment of the payable amount for trucks that closed long enough ago,
 * oldest first, so that payment ids rise with their times.
 */
import type { Books } from '../books';
import { DAY } from '../common/days';
import { byBatch, soldLinesOf } from '../orders/soldLines';
import type { Batch } from '../records';
import { accountFor, settlementOf } from '../stock/batchSettlement';
import { hasMovedGoods } from '../stock/soldStock';

const SETTLED_AFTER = 2 * DAY;

/** Suppliers of trucks that were sold out days ago have got their money. */
export function settleEarlierTrucks(books: Books, now: number): void {
  const sales = byBatch(soldLinesOf([...books.orders.values()].filter(hasMovedGoods)));
  const soldOutAt = ({ closedAt = now }: Batch) => closedAt;
  for (const truck of books.batches.toSorted((a, b) => soldOutAt(a) - soldOutAt(b))) {
    // A truck without closedAt counts as closed now, so settledAt lies an hour ahead and the truck
    // is skipped. A closed one needs two days and an hour.
    const settledAt = soldOutAt(truck) + DAY / 24;
    if (now - settledAt < SETTLED_AFTER) continue;
    const { id, uuid, supplierId } = truck;
    const { payable: amount } = accountFor(books, truck, sales.get(id) ?? []);
    books.batchSettlements.set(id, { ...settlementOf(books, truck), settledAt });
    books.supplierPayments.push({
      id: ++books.issuedIds,
      supplierId,
      time: settledAt,
      createUid: 0,
      payMethod: 1,
      parts: [{ uuid, amount }],
      token: '',
      isSettlement: true,
    });
  }
}
