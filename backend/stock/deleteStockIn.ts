/*
 * Removes a stock-in and undoes what it brought. All reasons to refuse are checked first; then the
 * stock is lowered, and the stock-in, its expenses and its supplier fees go. A stock-in with a
 * batch also loses its settlement terms, the batch and the batch's goods, while one without leaves
 * its goods standing.
 */
import { booksOf, type Call, configuration } from '../call';
import { declined } from '../protocol';
import { unbookMoney } from '../shifts/moneyEntries';
import { arrivalsOf } from './arrivalsOf';
import { isBatch } from './arrivedWith';
import { changesOfStockIn } from './changesOfStockIn';
import { isPaid } from './isPaid';
import { changeStock, reversed } from './StockChange';
import type { StockIn } from './StockIn';
import { findShortGoods } from './stock';
import { soldStocks } from './touchedStocks';

/** Takes a stock-in out of the books, with the batch that it brought. */
export function deleteStockIn(call: Call, stockIn: StockIn): void {
  const books = booksOf(call);
  const { uuid, batchId } = stockIn;
  if (books.batchSettlements.get(batchId)?.settledAt) throw declined('批次已结算，无法删除');
  if (isPaid(books, stockIn)) throw declined('已打款，无法删除');
  if (books.supplierReturns.some((one) => one.uuid === uuid)) throw declined('已有退货，无法删除');
  // Worked out while the goods are still in the books, as the lines are matched with them.
  const changes = changesOfStockIn(books, stockIn);
  if (isBatch(stockIn)) {
    const sold = soldStocks(books, stockIn);
    const isSold = arrivalsOf(books, stockIn).some(({ goods }) => sold.has(goods.stock));
    if (isSold) throw declined('批次已有销售，无法删除');
  }
  // Asks beforehand which goods would run short if the arrival were taken out, and names them in
  // the refusal.
  const short = findShortGoods([], reversed(changes), configuration(call).config.weight_unit);
  if (short.length > 0) throw declined(`${short.join('，')}，无法删除`);

  changeStock(reversed(changes));
  books.stockIns.delete(uuid);
  for (const { id = 0 } of stockIn.fees) unbookMoney(call, id);
  for (const fee of [...books.supplierFees.values()])
    if (fee.uuid === uuid) books.supplierFees.delete(fee.id);
  if (!isBatch(stockIn)) return;
  books.batchSettlements.delete(batchId);
  books.batches = books.batches.filter(({ id }) => id !== batchId);
  books.goods = books.goods.filter((goods) => goods.batchId !== batchId);
  for (const [id, known] of books.goodsOnSale) {
    // Goods of other batches can stand under the same id, so just this batch's are taken out. An
    // id with nothing left is removed altogether.
    const left = known.filter((goods) => goods.batchId !== batchId);
    if (left.length > 0) books.goodsOnSale.set(id, left);
    else books.goodsOnSale.delete(id);
  }
}
