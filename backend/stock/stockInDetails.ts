import { BATCH_SALE_TYPE, STALL_SALE_METHOD } from '../../app/core/enums';
import { num } from '../../app/core/num';
import { Permission } from '../../app/login/permissions/permissionKeys';
import type { Books } from '../books';
import { booksOf, type Call, findPerson, hasPermission } from '../call';
import { sumOf } from '../common/sumOf';
import type { JsonRecord } from '../protocol';
import type { Goods, Stock } from '../records';
import { arrivalsOf } from './arrivalsOf';
import { arrivedWith, isBatch, measuredBy } from './arrivedWith';
import { costsOf } from './costsOf';
import { describeSupplier } from './describeSupplier';
import { describeFees } from './feesOfStockIn';
import { describeGoods } from './goodsRecords';
import { isPaid, isTooOld } from './isClosed';
import type { StockIn, StockInLine } from './StockIn';
import { changesOfOrder } from './soldStock';
import { stockFields } from './stock';
import { touchedStocks } from './touchedStocks';

/** Split packs count in main units, and have a text beside. */
function readStock(goods: Goods, stock: Stock) {
  const { stockNumber: number, stockWeight: weight, stockDesc: desc } = stockFields({ ...goods, stock });
  return { number, weight, desc };
}

/** How much was sold from each heap. */
function readSales(books: Books): (goods: Goods) => Stock {
  const sales = new Map<Stock, Stock>();
  for (const { goods, number, weight } of [...books.orders.values()].flatMap((order) =>
    changesOfOrder(books, order),
  )) {
    const sold = sales.get(goods.stock);
    sales.set(goods.stock, {
      number: num.minus(sold?.number, number),
      weight: num.minus(sold?.weight, weight),
    });
  }
  return ({ stock }) => sales.get(stock) ?? { number: 0, weight: 0 };
}

const ratio = (amount: number, quantity: number) => num.round(num.divide(amount, quantity), 2);

/** The units with what came in by each, and what it cost: the fees follow the amounts. */
const describeUnits = ({ unitList }: Goods, { units, amount: total }: StockInLine, cost: number) =>
  unitList.map((unit) => {
    const { number = 0, price = 0, amount = 0 } = units.find(({ unitKey }) => unitKey === unit.key) ?? {};
    const costAmount = num.round(num.divide(num.times(cost, amount), total), 2);
    const costs = { price, purchaseAmount: amount, costAmount, costUnitPrice: ratio(costAmount, number) };
    return { unit: { ...unit, price: 0, stock: number }, costs };
  });

/** A stored stock-in, as its page shows it and a form changes it. */
export function describeStockIn(call: Call, stockIn: StockIn): JsonRecord {
  const books = booksOf(call);
  const showsCosts = hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS);
  const arrivals = arrivalsOf(books, stockIn);
  const costs = costsOf(stockIn, arrivals);
  const touched = touchedStocks(books, stockIn);
  const fieldsOf = describeGoods(call);
  const soldOf = readSales(books);
  const isOwn = !isBatch(stockIn);

  const rows = arrivals.map(({ goods, line }) => {
    const costAmount = costs.get(line) ?? 0;
    const units = describeUnits(goods, line, costAmount);
    return {
      bought: readStock(goods, arrivedWith(goods, line)),
      sold: readStock(goods, soldOf(goods)),
      left: readStock(goods, goods.stock),
      amount: line.amount,
      costAmount,
      fields: {
        ...fieldsOf(goods),
        id: goods.batchItemId,
        status: goods.stopped ? 6 : 5,
        stockModifyFlag: touched.has(goods.stock),
        remark: line.remark,
        ...(isOwn ? { supplier: describeSupplier(books, line.supplierId) } : undefined),
        ...(units.length > 0
          ? { unitList: units.map((one) => ({ ...one.unit, ...(showsCosts ? one.costs : undefined) })) }
          : undefined),
        purchaseUnitType: line.purchaseUnitType,
        ...(showsCosts
          ? {
              ...{ purchaseUnitPrice: line.price, purchaseAmount: line.amount, costAmount },
              costUnitPrice: ratio(costAmount, measuredBy(line.purchaseUnitType, goods, line)),
            }
          : undefined),
      },
    };
  });

  type Row = (typeof rows)[number];
  const total = (read: (row: Row) => number) => sumOf(rows, read);
  const sumFinanceAmount = sumOf(stockIn.fees, ({ amount }) => Number(amount));
  const returns = books.supplierReturns.filter(({ uuid }) => uuid === stockIn.uuid);
  const batch = books.batches.find(({ id }) => id === stockIn.batchId);
  return {
    ...(batch
      ? {
          supplierId: batch.supplierId,
          supplierName: batch.supplierName,
          carNo: batch.carNo,
          plateNumber: batch.plateNumber,
          batchSaleType:
            batch.saleType === STALL_SALE_METHOD.self_support
              ? BATCH_SALE_TYPE.self_support_and_sale_batch
              : BATCH_SALE_TYPE.consignment_sale_and_sale_batch,
        }
      : {
          batchSaleType: BATCH_SALE_TYPE.self_support_and_sale_goods,
          costTimeCheckFlag: isTooOld(call, stockIn.createTime),
          personalBatchFinanceList: [...books.supplierFees.values()]
            .filter(({ uuid }) => uuid === stockIn.uuid)
            .map(({ supplierId, value, amount }) => ({
              supplierName: books.suppliers.get(supplierId)?.name,
              financeType: value,
              amount,
            })),
          payStatus: isPaid(books, stockIn) ? 1 : null,
        }),
    remark: stockIn.remark,
    createTime: stockIn.createTime,
    createUid: stockIn.createUid,
    createName: findPerson(call, stockIn.createUid)?.name,
    capitationWay: stockIn.capitationWay,
    ...describeFees(call, stockIn, arrivals),
    purchaseReturnRecordVOList: returns.map(({ id, time, number, weight, amount, createUid, remark }) => ({
      ...{ id, remark, returnTime: time, returnNumber: number, returnWeight: weight },
      returnAmount: showsCosts ? amount : 0,
      operator: findPerson(call, createUid)?.name,
    })),
    totalReturnAmount: showsCosts ? sumOf(returns, ({ amount }) => amount) : 0,
    totalPurchaseNumber: total(({ bought }) => bought.number),
    totalPurchaseWeight: total(({ bought }) => bought.weight),
    totalSaleNumber: total(({ sold }) => sold.number),
    totalSaleWeight: total(({ sold }) => sold.weight),
    totalStockNumber: total(({ left }) => left.number),
    totalStockWeight: total(({ left }) => left.weight),
    ...(showsCosts
      ? {
          totalPurchaseAmount: total(({ amount }) => amount),
          totalCostAmount: total(({ costAmount }) => costAmount),
          sumPurchaseAmount: num.plus(
            total(({ amount }) => amount),
            sumFinanceAmount,
          ),
        }
      : undefined),
    productList: rows.map(({ bought, sold, left, fields }) => ({
      ...fields,
      ...{ purchaseNumber: bought.number, purchaseWeight: bought.weight, purchaseDesc: bought.desc },
      ...{ saleNumber: sold.number, saleWeight: sold.weight, saleDesc: sold.desc },
      ...{ stockNumber: left.number, stockWeight: left.weight, stockDesc: left.desc },
    })),
  };
}
