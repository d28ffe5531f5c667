/*
 * Builds the answer that describes one stored stock-in. describeStockIn looks up the arrivals once
 * and lets describeLines turn each into bought, sold and left quantities plus the fields of its
 * row; describeTotals sums those same lines, so rows and totals come from one source. If the batch
 * of the stock-in is found, its data heads the answer, otherwise the supplier fees and the payment
 * state do. The right to see procurement costs is read once and handed down as showsCosts, which
 * leaves out the cost fields of lines and totals and turns the amounts of returns into 0.
 */
import { BATCH_SALE_TYPE, STALL_SALE_METHOD } from '@/core/enums';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import type { Books } from '../books';
import { booksOf, type Call, findPerson, hasPermission } from '../call';
import { sumOf } from '../common/sumOf';
import type { JsonRecord } from '../protocol';
import type { Batch, Goods, Stock } from '../records';
import { type Arrival, arrivalsOf } from './arrivalsOf';
import { arrivedWith, isBatch, measuredBy } from './arrivedWith';
import { costsOf } from './costsOf';
import { describeSupplier } from './describeSupplier';
import { describeFees } from './feesOfStockIn';
import { describeGoods } from './goodsRecords';
import { isPaid } from './isPaid';
import { isTooOld } from './isTooOld';
import type { StockIn, StockInLine } from './StockIn';
import { changesOfOrder } from './soldStock';
import { stockFields } from './stock';
import { touchedStocks } from './touchedStocks';

/** Split packs count in main units, and have a text beside. */
function readStock(goods: Goods, stock: Stock) {
  // The given stock is laid over a copy of the goods, so one reader serves for bought, sold and
  // left alike, and goods.stock stays as it is.
  const { stockNumber: number, stockWeight: weight, stockDesc: desc } = stockFields({ ...goods, stock });
  return { number, weight, desc };
}

/** How much was sold from each heap. */
function readSales(books: Books): (goods: Goods) => Stock {
  // Keyed by the stock object itself, not by an id: goods that share one heap share one sum, and a
  // copied stock object would find nothing.
  const sales = new Map<Stock, Stock>();
  for (const { goods, number, weight } of [...books.orders.values()].flatMap((order) =>
    changesOfOrder(books, order),
  )) {
    // Orders list their effect on the stock, so what leaves is negative. Subtracting turns it
    // round: changes of -3 and +1 make 2 sold.
    const sold = sales.get(goods.stock);
    sales.set(goods.stock, {
      number: num.minus(sold?.number, number),
      weight: num.minus(sold?.weight, weight),
    });
  }
  // A heap that no order touched reads as zero. The sums take in every order in the books,
  // whatever its time.
  return ({ stock }) => sales.get(stock) ?? { number: 0, weight: 0 };
}

/**
 * Rounded to two places: 100 for 3 pieces gives 33.33.
 */
const ratio = (amount: number, quantity: number) => num.round(num.divide(amount, quantity), 2);

/** The units with what came in by each, and what it cost: the fees follow the amounts. */
const describeUnits = ({ unitList }: Goods, { units, amount: total }: StockInLine, cost: number) =>
  unitList.map((unit) => {
    // A unit by which nothing came in has no entry in the line. It stays in the list, with zeros.
    const { number = 0, price = 0, amount = 0 } = units.find(({ unitKey }) => unitKey === unit.key) ?? {};
    // The unit's part of the line's cost, by its part of the amount: with a cost of 110 and 40 out
    // of 100, that is 44. Each unit is rounded for itself, so the parts may miss the whole by a
    // little: 10 over three equal amounts gives 3.33 each, 9.99 together.
    const costAmount = num.round(num.divide(num.times(cost, amount), total), 2);
    const costs = { price, purchaseAmount: amount, costAmount, costUnitPrice: ratio(costAmount, number) };
    // Here stock is what came in by this unit, not what lies there now.
    return { unit: { ...unit, price: 0, stock: number }, costs };
  });

/** Each line with its goods, what was sold and what is left of them. */
function describeLines(call: Call, stockIn: StockIn, arrivals: readonly Arrival[], showsCosts: boolean) {
  const books = booksOf(call);
  // Costs are found by the line object, so they have to be read with the same arrivals that are
  // walked through below.
  const costs = costsOf(stockIn, arrivals);
  const touched = touchedStocks(books, stockIn);
  const fieldsOf = describeGoods(call);
  // Walks through all orders, hence once before the loop and not for each line.
  const soldOf = readSales(books);

  return arrivals.map(({ goods, line }) => {
    const costAmount = costs.get(line) ?? 0;
    const units = describeUnits(goods, line, costAmount);
    // The outer amount and costAmount are there whether or not costs may be seen, for
    // describeTotals needs them. Only fields and the three quantities reach the answer's rows, so
    // these two must not be spread into them. Inside fields, later entries win over what fieldsOf
    // gives.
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
        ...(!isBatch(stockIn) && { supplier: describeSupplier(books, line.supplierId) }),
        ...(units.length > 0 && {
          unitList: units.map((one) => ({ ...one.unit, ...(showsCosts && one.costs) })),
        }),
        purchaseUnitType: line.purchaseUnitType,
        ...(showsCosts && {
          purchaseUnitPrice: line.price,
          purchaseAmount: line.amount,
          costAmount,
          costUnitPrice: ratio(costAmount, measuredBy(line.purchaseUnitType, goods, line)),
        }),
      },
    };
  });
}

/**
 * Taken from the result of describeLines, so the totals follow when a line changes its shape.
 */
type DescribedLine = ReturnType<typeof describeLines>[number];

/**
 * Whatever is not self_support is told as consignment.
 */
const describeBatch = ({ supplierId, supplierName, carNo, plateNumber, saleType }: Batch): JsonRecord => ({
  supplierId,
  supplierName,
  carNo,
  plateNumber,
  batchSaleType:
    saleType === STALL_SALE_METHOD.self_support
      ? BATCH_SALE_TYPE.self_support_and_sale_batch
      : BATCH_SALE_TYPE.consignment_sale_and_sale_batch,
});

/** What a stock-in without a batch has in its place. */
function describeOwnStockIn(call: Call, stockIn: StockIn): JsonRecord {
  // Fees belong to a stock-in by its uuid. A supplier missing from the books leaves the name
  // undefined, and payStatus is either 1 or null, not 0.
  const books = booksOf(call);
  return {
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
  };
}

/** What has gone back to the suppliers. */
function describeReturns(call: Call, { uuid }: StockIn, showsCosts: boolean): JsonRecord {
  // Without the right to see costs, amounts are told as 0 instead of being left out, so quantities
  // and times still show.
  const returns = booksOf(call).supplierReturns.filter((one) => one.uuid === uuid);
  return {
    purchaseReturnRecordVOList: returns.map(({ id, time, number, weight, amount, createUid, remark }) => ({
      id,
      remark,
      returnTime: time,
      returnNumber: number,
      returnWeight: weight,
      returnAmount: showsCosts ? amount : 0,
      operator: findPerson(call, createUid)?.name,
    })),
    totalReturnAmount: showsCosts ? sumOf(returns, ({ amount }) => amount) : 0,
  };
}

function describeTotals(lines: readonly DescribedLine[], stockIn: StockIn, showsCosts: boolean): JsonRecord {
  const total = (read: (line: DescribedLine) => number) => sumOf(lines, read);
  const totalPurchaseAmount = total(({ amount }) => amount);
  // The fees kept on the stock-in itself, each turned into a number before adding. Goods for 100
  // with fees of 10 make a sumPurchaseAmount of 110.
  const sumFinanceAmount = sumOf(stockIn.fees, ({ amount }) => Number(amount));
  return {
    totalPurchaseNumber: total(({ bought }) => bought.number),
    totalPurchaseWeight: total(({ bought }) => bought.weight),
    totalSaleNumber: total(({ sold }) => sold.number),
    totalSaleWeight: total(({ sold }) => sold.weight),
    totalStockNumber: total(({ left }) => left.number),
    totalStockWeight: total(({ left }) => left.weight),
    ...(showsCosts && {
      totalPurchaseAmount,
      totalCostAmount: total(({ costAmount }) => costAmount),
      sumPurchaseAmount: num.plus(totalPurchaseAmount, sumFinanceAmount),
    }),
  };
}

/** A stored stock-in, as its page shows it and a form changes it. */
export function describeStockIn(call: Call, stockIn: StockIn): JsonRecord {
  const books = booksOf(call);
  const { remark, createTime, createUid, capitationWay } = stockIn;
  const showsCosts = hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS);
  const arrivals = arrivalsOf(books, stockIn);
  const lines = describeLines(call, stockIn, arrivals, showsCosts);
  // Finding no batch is no failure here: the stock-in is then described as one without.
  const batch = books.batches.find(({ id }) => id === stockIn.batchId);
  return {
    ...(batch ? describeBatch(batch) : describeOwnStockIn(call, stockIn)),
    remark,
    createTime,
    createUid,
    capitationWay,
    createName: findPerson(call, createUid)?.name,
    ...describeFees(call, stockIn, arrivals),
    ...describeReturns(call, stockIn, showsCosts),
    ...describeTotals(lines, stockIn, showsCosts),
    productList: lines.map(({ bought, sold, left, fields }) => ({
      ...fields,
      purchaseNumber: bought.number,
      purchaseWeight: bought.weight,
      purchaseDesc: bought.desc,
      saleNumber: sold.number,
      saleWeight: sold.weight,
      saleDesc: sold.desc,
      stockNumber: left.number,
      stockWeight: left.weight,
      stockDesc: left.desc,
    })),
  };
}
