/*
 * Answers with the single sales of one goods, page by page, either within a period or since the
 * beginning. Both routes end in `salesOfGoods`, which takes the settled orders from `readPeriod`,
 * leaves out returns, spreads each order into its lines and keeps those of the goods asked for.
 * The orders are sorted before they are spread, so the lines of one order stay together.
 */
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, type Routes } from '../call';
import { pageOf } from '../common/pageOf';
import { findGoods } from '../goods/findGoods';
import { badInput } from '../protocol';
import { readPeriod } from './periodBooks';

/** Each sale of a goods, of all batches or of one, the latest first. */
function salesOfGoods(call: Call, start: number, end?: number) {
  // A missing `batchId`, or the number 0, means all batches.
  const { batchItemId, batchId } = call.body;
  const books = booksOf(call);
  const sales = readPeriod(call, start, end)
    .orders.filter(({ isReturn }) => !isReturn)
    .sort((a, b) => b.checkout.time - a.checkout.time)
    .flatMap((order) => order.calculationItemList.map((line) => ({ order, line })))
    .filter(
      ({ line }) =>
        Number(line.batchItemId) === Number(batchItemId) &&
        (!batchId || Number(line.batchId) === Number(batchId)),
    );
  return pageOf(sales, call.body).map(({ order, line }) => {
    const { goodsAmount, tradeFee, billFee, packFee } = line;
    const goods = findGoods(books, line);
    const unit = goods?.unitList.find(({ key }) => key === line.unitKey);
    return {
      todayNo: order.todayNo,
      createTime: order.checkout.time,
      buyerName: order.buyerName,
      saleAmount: num.plus(num.plus(goodsAmount, tradeFee), num.plus(billFee, packFee)),
      goodsAmount,
      unitPrice: line.unitPrice,
      goodsPackId: Number(line.packKind),
      productNumberUnit: unit?.unitName ?? goods?.numberUnit,
      tradeFee,
      billFee,
      packFee,
      saleNumber: line.saleNumber,
      saleWeight: line.saleWeight,
      extend3: line.extend3,
    };
  });
}

export const goodsSalesRoutes: Routes = {
  'POST main vrnStat/data/sale/product/sale': {
    right: Permission.PERMISSION_DATA_CENTER,
    answer: (call) => {
      const [start, end] = [call.body.startDate, call.body.endDate].map(Number);
      // Negated so that a missing date fails too: it becomes NaN, and a comparison with NaN is
      // false.
      if (!(start < end)) throw badInput('时间段不对');
      return salesOfGoods(call, start, end);
    },
  },
  'POST main vrnBatch/product/sale': {
    right: [Permission.PERMISSION_DATA_CENTER, Permission.PERMISSION_SUPPLIER_MANAGER],
    // No end is passed, so `readPeriod` falls back to Infinity and the whole history counts.
    answer: (call) => salesOfGoods(call, 0),
  },
};
