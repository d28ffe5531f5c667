import type { Books } from '../books';
import { DAY } from '../common/days';
import { putOnSale } from '../goods/findGoods';
import type { Batch, Goods, Stock } from '../records';
import { nextCarNo } from '../stock/batchOfStockIn';

const HOUR = 3_600_000;
/** Apart from the ids of the trucks on sale. */
const BETWEEN_DAYS = 1000;
/** What was sold before came with the first trucks. */
const MOST_DAYS = 4;

const nothing = (): Stock => ({ number: 0, weight: 0 });

/** The same goods in another batch, where nothing is left of them. */
function soldOut(head: Goods, batchId: number): Goods {
  const stock = nothing();
  const there = { batchId, closed: true };
  const grades = head.grades.map((grade) => ({
    ...grade,
    ...there,
    stock: head.uniteStock ? stock : nothing(),
  }));
  return { ...head, ...there, stock, grades };
}

/** What the stall has sold on earlier days came with earlier trucks of the same suppliers, which are sold out. */
export function writeEarlierTrucks(books: Books, now: number): void {
  const onSale = new Map(books.batches.flatMap((batch) => (batch.closed ? [] : [[batch.id, batch]])));
  const trucks = new Map<number, Batch>();

  const createTruck = (batch: Batch, days: number, firstSale: number): Batch => {
    const id = batch.id + days * BETWEEN_DAYS;
    const truck = {
      ...batch,
      id,
      uuid: `${batch.uuid}-${days}`,
      carNo: nextCarNo(books, batch.supplierId),
      createTime: firstSale - HOUR,
      closed: true,
    };
    books.batches.push(truck);
    for (const head of books.goods.filter(({ batchId }) => batchId === batch.id)) {
      const goods = soldOut(head, id);
      books.goods.push(goods);
      putOnSale(books, goods);
    }
    trucks.set(id, truck);
    return truck;
  };

  for (const { createTime, calculationItemList } of books.orders.values()) {
    const days = Math.min(Math.floor((now - createTime) / DAY), MOST_DAYS);
    if (days < 1) continue;
    for (const line of calculationItemList) {
      const batch = onSale.get(Number(line.batchId));
      if (!batch) continue;
      const truck = trucks.get(batch.id + days * BETWEEN_DAYS) ?? createTruck(batch, days, createTime);
      truck.closedAt = createTime + HOUR;
      line.batchId = truck.id;
    }
  }
}
