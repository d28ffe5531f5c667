/*
 * Turns a request into a stock-in, either a new one or a correction of an earlier one. The reading
 * helpers throw on unfit input, so the first half of bookStockIn decides whether the request is
 * accepted. The second half undoes the earlier stock changes, writes batch, goods and stock-in,
 * and then applies the new changes. Supplier fees and returns that hang on the stock-in are moved
 * along when its supplier changes, and its expenses are booked last.
 */
import { CAPITATION_WAY } from '@/business/stock/models';
import { STALL_SALE_MANAGE_TYPE, STALL_SALE_METHOD } from '@/core/enums';
import { Permission } from '@/login/permissions/permissionKeys';
import type { Books } from '../books';
import { booksOf, type Call, hasPermission, stallRecord } from '../call';
import { isKeptByCategory } from '../goods/shelf';
import { badInput, declined } from '../protocol';
import { arrivalsOf } from './arrivalsOf';
import { fillBatch, readBatch } from './batchOfStockIn';
import { changesOfStockIn } from './changesOfStockIn';
import { bookExpenses, readFees } from './feesOfStockIn';
import { isPaid } from './isPaid';
import { isTooOld } from './isTooOld';
import { dropPrices, keepPrices } from './purchasePrices';
import { readArrivals } from './readArrivals';
import { refuseLost, refuseRepeated, refuseUnfit } from './refuseArrivals';
import { changeStock, reversed } from './StockChange';
import type { StockIn } from './StockIn';

const { sale_batch, sale_goods } = STALL_SALE_MANAGE_TYPE;

function readManagerType(call: Call, earlier: StockIn | undefined): StockIn['managerType'] {
  // A text such as "1" is accepted, and what is no number matches neither type. A correction must
  // name the type it had, because one with a batch and one without are stored differently.
  const managerType = [sale_batch, sale_goods].find((type) => type === Number(call.body.managerType));
  if (!managerType || (earlier && earlier.managerType !== managerType)) throw badInput('入库类型不正确');
  const keepsOwnGoods = isKeptByCategory(
    stallRecord(call, call.session.stallId),
    STALL_SALE_METHOD.self_support,
  );
  if (managerType === sale_goods && !keepsOwnGoods) throw declined('商行没有自营货品');
  return managerType;
}

function readTime(call: Call, earlier: StockIn | undefined): number {
  const time = Number(call.body.createTime ?? earlier?.createTime ?? call.now);
  // Written as a negation so that a time that is no number is refused too: every comparison with
  // NaN is false.
  if (!(time <= call.now)) throw declined('入库时间不能晚于当前时间');
  // Trucks can be corrected however old they are.
  if (!earlier && isTooOld(call, time)) throw declined('入库时间不能早于3个月前');
  return time;
}

/** Goods went back to whoever had brought them, also if that was corrected afterwards. */
function giveReturnsTo({ supplierReturns }: Books, { uuid, lines }: StockIn): void {
  for (const given of supplierReturns.filter((one) => one.uuid === uuid)) {
    const suppliers = lines.flatMap((line) =>
      line.batchItemId === given.batchItemId ? line.supplierId : [],
    );
    // A return stays with its supplier while he still has a line with these goods. Otherwise it
    // goes to the first who has one, and if the goods are in no line any more it stays where it
    // was.
    if (!suppliers.includes(given.supplierId)) given.supplierId = suppliers[0] ?? given.supplierId;
  }
}

/**
 * Writes what a request tells into the books, in the place of the stock-in that stood there. Everything is checked before
 * anything moves.
 */
export function bookStockIn(call: Call, earlier?: StockIn): void {
  const { body, session, idempotentToken: token } = call;
  const books = booksOf(call);
  const managerType = readManagerType(call, earlier);
  // These limits hold for corrections without a batch. With a batch, the checks on its settlement
  // and on a change of supplier below apply instead.
  if (earlier && managerType === sale_goods) {
    if (isTooOld(call, earlier.createTime)) throw declined('不能修改3个月前的数据');
    if (isPaid(books, earlier)) throw declined('已打款，无法修改入库信息');
    if ([...books.supplierFees.values()].some(({ uuid }) => uuid === earlier.uuid)) {
      throw declined('入库单存在货主费用，请先在货主管理删除该费用');
    }
  }
  const createTime = readTime(call, earlier);
  const knownBatch = earlier && books.batches.find(({ id }) => id === earlier.batchId);
  if (knownBatch && books.batchSettlements.get(knownBatch.id)?.settledAt) {
    throw declined('批次已结算，无法修改');
  }
  const batch = managerType === sale_batch ? readBatch(call, createTime, knownBatch) : undefined;
  // True when a correction names another supplier for a known batch. A new batch and a stock-in
  // without one give false.
  const isOfAnother = knownBatch !== undefined && batch?.supplierId !== knownBatch.supplierId;
  if (earlier && isOfAnother && isPaid(books, earlier)) throw declined('已打款，无法更换货主');
  const saleMethod = batch?.saleType ?? STALL_SALE_METHOD.self_support;
  const isOwn = saleMethod === STALL_SALE_METHOD.self_support;
  const capitationWay = Object.values(CAPITATION_WAY).find((way) => way === Number(body.capitationWay));
  if (!capitationWay) throw badInput('均摊方式不存在');

  const arrived = readArrivals(call, batch?.supplierId, earlier);
  refuseUnfit(arrived, saleMethod, earlier);
  if (earlier) refuseLost(call, arrived, earlier);
  // Consigned goods bring the supplier a part of their sales, so a purchase price has no place
  // there. For own goods, somebody without the permission for purchase costs can correct a
  // stock-in, but the earlier prices are carried over.
  if (!isOwn) dropPrices(arrived);
  else if (earlier && !hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS)) {
    keepPrices(arrived, earlier);
  }
  refuseRepeated(arrived, batch !== undefined);
  // A correction keeps its uuid and its creator, as payments, fees and returns refer to the uuid.
  // The counter for RK numbers moves on just when neither the earlier stock-in nor the batch gives
  // one.
  const stockIn: StockIn = {
    uuid: earlier?.uuid ?? batch?.uuid ?? `RK-${++books.issuedIds}`,
    managerType,
    createTime,
    token,
    capitationWay,
    batchId: batch?.id ?? 0,
    createUid: earlier?.createUid ?? session.personId,
    remark: String(body.remark ?? ''),
    fees: readFees(call, earlier),
    lines: arrived.map(({ line }) => line),
  };

  // Has to be read before the batch is filled anew, while the books still hold the goods that the
  // earlier lines refer to.
  const before = earlier ? arrivalsOf(books, earlier).map(({ goods }) => goods) : [];
  // The earlier arrival is taken out in full here and the new one put in below. A correction from
  // 10 to 12 thus adds 2, however many were sold in between.
  if (earlier) changeStock(reversed(changesOfStockIn(books, earlier)));
  if (batch) {
    // The known batch is overwritten in place, so whoever holds the object sees the correction and
    // its place in the list stays.
    if (knownBatch) Object.assign(knownBatch, batch);
    else books.batches.push(batch);
    fillBatch(books, batch, arrived, before);
  }
  books.stockIns.set(stockIn.uuid, stockIn);
  if (batch && isOfAnother) {
    // It was his truck all along.
    for (const fee of books.supplierFees.values())
      if (fee.uuid === stockIn.uuid) fee.supplierId = batch.supplierId;
  }
  giveReturnsTo(books, stockIn);
  if (token) books.stockInTokens.set(token, stockIn.uuid);
  changeStock(changesOfStockIn(books, stockIn));
  bookExpenses(call, stockIn, earlier);
}
