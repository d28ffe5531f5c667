/*
 * Puts the same goods into a second batch and follows both stocks through a sale and its
 * correction. The batches share a `batchItemId`, so only the `batchId` of a line tells which stock
 * it takes from. The correction relies on the order made and paid before it.
 */
import { by, CASH, openWatchedStall } from '../testing/testStall';
import { putOnSale } from './findGoods';

test('goods of two batches have one id, and each batch its own stock', async () => {
  const stall = await openWatchedStall();
  const { ask, books, order } = stall;
  const first = books.goods.find(({ batchId, packKind }) => batchId > 0 && packKind === 1);
  const other = books.batches.find(({ id, closed }) => id !== first?.batchId && !closed);
  const third = books.batches.find(({ id, closed }) => ![first?.batchId, other?.id].includes(id) && !closed);
  if (!first || !other || !third) throw new Error('The demo stall lacks batches');
  // The copy needs a `stock` object of its own; with the spread alone both batches would count in
  // the same one.
  const second = { ...first, batchId: other.id, stock: { number: 20, weight: 20 * first.packWeight } };
  books.goods.push(second);
  // Cart lines are looked up in `goodsOnSale`, so adding to `books.goods` alone wouldn't make the
  // second batch sellable.
  putOnSale(books, second);
  const inFirst = first.stock.number;

  const { batchItemId, productName, packKind, packWeight, unitPrice } = first;
  const line = { batchItemId, productName, packKind, packWeight, unitPrice, calculationKey: '101' };
  const from = (batchId: number, saleNumber: number) => [{ ...line, batchId, saleNumber }];

  const { data: batches } = await ask(`GET main batchResource/batchs/${batchItemId}`);
  expect(batches.map(({ id }: { id: number }) => id)).toEqual([first.batchId, other.id]);
  const { data: stocks } = await ask('POST saas stock/batchProductStock', {
    batchProductIdList: [first, second].map(({ batchId }) => ({ batchId, productId: batchItemId })),
  });
  expect(stocks).toMatchObject([{ stockNumber: inFirst }, { stockNumber: 20 }]);

  const { orderNo, orderSaleAmount } = (await ask('POST saas order/add', order(from(other.id, 3)))).data;
  await stall.checkOut(orderNo, by(CASH, orderSaleAmount));
  expect([first.stock.number, second.stock.number]).toEqual([inFirst, 17]);
  // The line is moved to the other batch.
  const change = order(from(first.batchId, 3), { strategyEnum: 'MODIFY_ORDER', originOrderNo: orderNo });
  const changed = (await ask('POST saas order/add', change)).data;
  const payment = { orderNo: changed.orderNo, ...by(CASH, orderSaleAmount) };
  expect((await ask('POST saas order/v640/modifyCashier', payment)).code).toBe(200);
  // The 3 go back to the second batch, 17 + 3 = 20, and are taken from the first instead.
  expect([first.stock.number, second.stock.number]).toEqual([inFirst - 3, 20]);

  // The third batch is open but doesn't hold these goods. `findGoods` falls back to the first
  // batch only when no batch is named, so the line finds nothing.
  expect((await ask('POST saas order/add', order(from(third.id, 1), { cartId: 2 }))).code).not.toBe(200);
});
