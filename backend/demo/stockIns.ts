/*
 * Works backwards from the stock that lies there now to the stock-ins that must have brought it.
 * Each row's stock is freed of the changes since, the result becomes a line with price and amount,
 * and lines are gathered into one stock-in per truck or per few own goods of a category. Supplier
 * returns go into the books before the changes are read, and a stock-in is stored before the next
 * one gets its fees, because the count of stored ones decides those.
 */
import { type BatchFeeEntry, CAPITATION_WAY, FINANCE_TYPE } from '@/business/stock/models';
import { PACK_KIND, STALL_SALE_MANAGE_TYPE, STALL_SALE_METHOD } from '@/core/enums';
import { num } from '@/core/num';
import type { Books } from '../books';
import { DAY } from '../common/days';
import { returnCostOf } from '../goods/returnCostOf';
import type { Goods, Stock } from '../records';
import type { MoneyEntry } from '../shifts/MoneyEntry';
import type { StockIn, StockInLine } from '../stock/StockIn';
import { smallestIn } from '../stock/stock';
import { allStockChanges } from '../stock/stockMovers';
import { ownGoodsSuppliers } from './suppliers';

const HOUR = 3_600_000;
/** Own goods come a few at a time, through several weeks. */
const MOST_GOODS = 3;
const LATEST_DAYS = 40;
/** Then their amounts come again. */
const MOST_FEES = 12;
/**
 * The purchase unit type of lines whose amount is number times price. With any other type the
 * weight is multiplied.
 */
const PER_COUNT = 0;
/** Own goods come from two suppliers and from nobody in particular. */
const ownSuppliers = [...ownGoodsSuppliers.map(({ personId }) => personId), 0];
const remarks = ['', '', '', '有几件压坏了', '', ''];

/** Four fifths of what they are sold for. */
const boughtFor = (goods: Goods, unitKey?: string) =>
  returnCostOf(goods, num.round(num.times(goods.unitPrice, 0.8), 2), unitKey);

/** Grades with one stock are one row: their head. */
const rowsOf = (head: Goods): Goods[] => (head.grades.length > 0 && !head.uniteStock ? head.grades : [head]);

/** What must have come in for what lies there now, after all that was sold. */
function readArrivals(books: Books, rows: readonly Goods[]): Map<Stock, Stock> {
  // Copies keep the subtraction off the real stock. The map goes by the stock object itself, so
  // changes of goods that share one meet in one entry. With 12 left and changes of -30 and 2, 40
  // arrived.
  const arrivals = new Map(rows.map(({ stock }) => [stock, { ...stock }]));
  for (const { goods, number, weight } of allStockChanges(books)) {
    const arrived = arrivals.get(goods.stock);
    if (!arrived) continue;
    arrived.number = num.minus(arrived.number, number);
    arrived.weight = num.minus(arrived.weight, weight);
  }
  return arrivals;
}

/** By the largest unit, and what doesn't fill one by the smallest. */
function unitsOf(goods: Goods, count: number): StockInLine['units'] {
  const { unitList, saleType } = goods;
  // With 20 of the smallest unit in the largest, a count of 47 gives 2 packs and a rest of 7.
  // Units in between get 0.
  const packSize = smallestIn(unitList, unitList[0]);
  const packs = Math.floor(num.divide(count, packSize));
  return unitList.map(({ key }, position) => {
    const rest = position === unitList.length - 1 ? num.minus(count, num.times(packs, packSize)) : 0;
    const number = position === 0 ? packs : rest;
    const price = saleType === STALL_SALE_METHOD.self_support ? boughtFor(goods, key).costUnitPrice : 0;
    return { unitKey: key, number, price, amount: num.round(num.times(number, price), 2) };
  });
}

function createLine(goods: Goods, { number, weight }: Stock, supplierId: number, place: number): StockInLine {
  const { batchItemId, packKind, saleType } = goods;
  const line = { batchItemId, supplierId, remark: remarks[place % remarks.length] };
  // These goods carry their quantities in units alone: number, weight and price of the line stay
  // 0, and the amount is the sum over the units.
  if (packKind === PACK_KIND.chai_bao) {
    const units = unitsOf(goods, number);
    const amount = units.reduce((sum, unit) => num.plus(sum, unit.amount), 0);
    return { ...line, number: 0, weight: 0, price: 0, amount, purchaseUnitType: PER_COUNT, units };
  }
  const { costUnitPrice, purchaseUnitType } = boughtFor(goods);
  // Goods that are not the stall's own have no purchase price, so their amount is 0 too.
  const price = saleType === STALL_SALE_METHOD.self_support ? costUnitPrice : 0;
  const amount = num.round(num.times(purchaseUnitType === PER_COUNT ? number : weight, price), 2);
  return { ...line, number, weight, price, amount, purchaseUnitType, units: [] };
}

const ways = Object.values(CAPITATION_WAY);

/** Own goods cost more than their price: every other truck had a fee, of either kind, spread in each way in turn. */
function createFees(books: Books, goods: readonly Goods[], createUid: number) {
  const { feeItems, stockIns } = books;
  const place = stockIns.size;
  const capitationWay = ways[place % ways.length];
  // The first goods speak for the whole stock-in. One without goods counts as not own.
  const isOwn = goods.at(0)?.saleType === STALL_SALE_METHOD.self_support;
  if (!isOwn) return { capitationWay: CAPITATION_WAY.none, fees: [] };
  // Places 0, 4 and 8 get a supplier advance, 2, 6 and 10 a stall expense, odd ones nothing. At
  // place 2 the amount is 60 + 15 * 2 = 90, and again at place 14.
  const isAdvance = place % 4 === 0;
  const dictionary = isAdvance ? 'accountsAct' : 'agentPayDict';
  const item = feeItems.find(({ dictTypeCode, enable }) => enable && dictTypeCode === dictionary);
  if (!item || place % 2 === 1) return { capitationWay, fees: [] };
  const fee: BatchFeeEntry = {
    id: ++books.issuedIds,
    amount: 60 + 15 * (place % MOST_FEES),
    method: 1,
    categoryId: item.id,
    value: item.value,
    financeType: isAdvance ? FINANCE_TYPE.supplierAdvance : FINANCE_TYPE.stallExpense,
    supplierPersonIdList: [],
    supplierNameList: [],
    imgs: [],
    remark: '',
    createUid,
    handId: 0,
    sendBack: isAdvance,
  };
  return { capitationWay, fees: [fee] };
}

/** What the stall has paid for itself, in the shift of whoever paid it: that may be handed over by now. */
function writeExpenses(books: Books, { fees, batchId, createTime: time }: StockIn): void {
  for (const { id = 0, amount, value, financeType, createUid } of fees) {
    if (financeType !== FINANCE_TYPE.stallExpense) continue;
    const document: MoneyEntry = {
      id,
      isIncome: false,
      amount: Number(amount),
      payMethod: 1,
      name: value ?? '',
      batchId,
      time,
      createUid: Number(createUid),
      remark: '',
      imgs: [],
      idempotentToken: '',
    };
    books.moneyEntries.set(id, document);
    // A shift without handTime is still open and takes any time from its start on. The end is
    // exclusive: an entry made at the very moment of handing over is not part of that shift. Where
    // no shift fits, the entry stays in moneyEntries alone.
    const shift = books.shifts.find(
      ({ personId, startTime, handTime = Number.POSITIVE_INFINITY }) =>
        personId === createUid && startTime <= time && time < handTime,
    );
    shift?.entries.push({ document, sign: 1, isCorrection: false });
    if (shift) books.shiftsByDocument.set(id, shift);
  }
}

/** Some goods of one truck went back, and some of the own ones. */
function returnSome(books: Books, rows: readonly Goods[], createUid: number, now: number): void {
  const isFixed = ({ packKind }: Goods) => packKind === PACK_KIND.ding_zhuang;
  const batch = books.batches.at(2);
  const fromBatch = rows.find((goods) => goods.batchId === batch?.id && isFixed(goods));
  const own = rows.filter(({ batchId }) => batchId === 0);
  // A category that differs from the row before marks the first goods of a category, provided that
  // categories are not interleaved. Those goods stand at place 0 of round 0 in writeStockIns, so
  // the uuid and supplier given below match their stock-in. Change both places together.
  const ownFirst = own.find(
    (goods, place) => isFixed(goods) && own[place - 1]?.categoryId !== goods.categoryId,
  );
  const write = (goods: Goods, uuid: string, supplierId: number) => {
    const { batchItemId, batchId, packWeight, saleType } = goods;
    const isOwn = saleType === STALL_SALE_METHOD.self_support;
    const price = isOwn ? boughtFor(goods).costUnitPrice : 0;
    const fields = { id: ++books.issuedIds, uuid, supplierId, batchItemId, batchId, createUid };
    const quantity = { number: 2, weight: num.times(packWeight, 2), amount: num.times(price, 2) };
    // Half an hour ago is later than the newest stock-in of own goods, which is an hour old.
    books.supplierReturns.push({ ...fields, ...quantity, time: now - HOUR / 2, remark: '压坏了' });
  };
  if (batch && fromBatch) write(fromBatch, batch.uuid, batch.supplierId);
  if (ownFirst) write(ownFirst, `RK${ownFirst.categoryId}`, ownSuppliers[0]);
}

/** Writes down how all goods came in that the stall begins with: truck by truck, and the own goods by category. */
export function writeStockIns(books: Books, createUid: number, now: number): void {
  const rows = books.goods.flatMap(rowsOf);
  returnSome(books, rows, createUid, now);
  const arrivals = readArrivals(books, rows);
  const write = (
    goods: readonly Goods[],
    supplierOf: (place: number) => number,
    fields: Pick<StockIn, 'uuid' | 'managerType' | 'batchId' | 'createTime'>,
  ) => {
    const stockIn: StockIn = {
      ...fields,
      createUid,
      remark: '',
      token: '',
      ...createFees(books, goods, createUid),
      lines: goods.flatMap((one, place) => {
        const arrived = arrivals.get(one.stock);
        return arrived ? createLine(one, arrived, supplierOf(place), place) : [];
      }),
    };
    books.stockIns.set(fields.uuid, stockIn);
    writeExpenses(books, stockIn);
  };

  for (const { id: batchId, uuid, supplierId, createTime } of books.batches) {
    const goods = rows.filter((one) => one.batchId === batchId);
    write(goods, () => supplierId, {
      uuid,
      batchId,
      createTime,
      managerType: STALL_SALE_MANAGE_TYPE.sale_batch,
    });
  }
  const categoryIds = [0, ...books.categories.map(({ categoryId }) => categoryId)];
  for (const [position, categoryId] of categoryIds.entries()) {
    const goods = rows.filter((one) => one.batchId === 0 && one.categoryId === categoryId);
    if (goods.length === 0) continue;
    // Rounds of category 12 are named RK12, RK12-1 and so on, which keeps the keys of stockIns
    // apart. Round 2 at position 3 lies two days and three hours back. From round 40 on the days
    // stop growing, and position 0 counts as 1 so that nothing comes in at this very moment.
    for (let first = 0; first < goods.length; first += MOST_GOODS) {
      const round = first / MOST_GOODS;
      const uuid = `RK${categoryId}${round > 0 ? `-${round}` : ''}`;
      // Every other time they are from one supplier.
      const supplierOf = (place: number) =>
        ownSuppliers[(round + (round % 2 === 0 ? place : 0)) % ownSuppliers.length];
      // Round 0 takes suppliers by place: first, second, nobody. Round 1 has the second for all
      // its goods, round 3 the first.
      write(goods.slice(first, first + MOST_GOODS), supplierOf, {
        uuid,
        batchId: 0,
        managerType: STALL_SALE_MANAGE_TYPE.sale_goods,
        createTime: now - Math.max(position, 1) * HOUR - Math.min(round, LATEST_DAYS) * DAY,
      });
    }
  }
}
