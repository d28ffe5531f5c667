/*
 * Lets one person fill in the weights and prices that a memo order still lacks. openCompletion
 * marks the memo order as held by the caller and sends its lines; complete takes them back, merges
 * them line by line in fillIn, prices the whole cart anew and stores the result. The two calls are
 * tied together by takenOutBy: complete refuses anybody but the person it names, so the memo order
 * has to be opened first.
 */
import { STALL_SALE_MANAGE_TYPE } from '@/core/enums';
import { RefusalCode } from '@/core/http/RefusalCode';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, type Routes } from '../call';
import { findGoods } from '../goods/findGoods';
import { refuseAbnormalGoods, saleTypeOfRule } from '../orders/cartChecks';
import { memoRow } from '../orders/orderRows';
import { type PricedLine, priceCart } from '../orders/pricing';
import { linesToPrint } from '../printing/cartToPrint';
import { badInput, declined, type JsonRecord, Refusal } from '../protocol';
import type { Memo } from '../records';
import { eventOf } from './memoRoutes';

/** Keeps a memo order for whoever fills in its weights and prices. */
function openCompletion(call: Call) {
  const { session, query } = call;
  const memo = booksOf(call).memos.get(query.orderNo ?? '');
  if (!memo) throw new Refusal(RefusalCode.MEMO_GONE, '码单不存在', 200);
  // The holder may open it again; an unheld one goes to whoever asks first.
  if (memo.takenOutBy !== undefined && memo.takenOutBy !== session.personId) {
    throw new Refusal(RefusalCode.MEMO_GONE, '该码单正在被其他人处理', 200);
  }
  memo.takenOutBy = session.personId;
  const { orderNo, memoNo, buyerName, isPacked } = memo;
  return { orderNo, memoNo, buyerName, packStatus: isPacked, itemList: itemsOf(call, memo) };
}

function itemsOf(call: Call, memo: Memo) {
  const books = booksOf(call);
  // Printed lines are matched by index, so linesToPrint has to keep the order and number of the
  // lines.
  const printed = linesToPrint(call, memo);
  return memo.calculationItemList.map((line, index) => {
    const { ice_exclude: iceExclude = 0, batchItemId, batchId } = line;
    // The batchId may match no batch; supplierId, supplierName and carNo are then undefined.
    const batch = books.batches.find(({ id }) => id === Number(batchId));
    return {
      id: line.id,
      batchItemId,
      productId: line.productId,
      productName: printed[index]?.goodsAttrName,
      packKind: line.packKind,
      packWeight: line.packWeight,
      calculationKey: line.calculationKey,
      saleNumber: line.saleNumber,
      numberUnit: printed[index]?.numberUnit,
      saleWeight: line.saleWeight,
      originSaleWeight: line.originSaleWeight,
      grossWeight: line.grossWeight,
      tareWeight: line.tareWeight,
      iceExclude,
      realPackWeight: line.realPackWeight,
      unitPrice: line.unitPrice,
      packStatus: line.packStatus ?? memo.isPacked,
      batchId,
      supplierId: batch?.supplierId,
      supplierName: batch?.supplierName,
      carNo: batch?.carNo,
      productSaleType: findGoods(books, line)?.batchId
        ? STALL_SALE_MANAGE_TYPE.sale_batch
        : STALL_SALE_MANAGE_TYPE.sale_goods,
    };
  });
}

/** The line with what was filled in, as the counter would send it. */
function fillIn(call: Call, line: PricedLine, item: JsonRecord): JsonRecord {
  // A missing weight counts as 0 and passes, so a line can come back still unweighed; a text such
  // as '-1' is refused.
  if (num.minus(String(item.saleWeight ?? 0), 0) < 0) throw badInput('净重不能小于 0');
  const { batchItemId } = line;
  // Looks for the line's own goods in the batch that was sent: the batch may change, the goods may
  // not.
  if (!findGoods(booksOf(call), { batchItemId, batchId: item.batchId })) throw badInput('该批次没有此货品');
  const { saleNumber, originSaleWeight, grossWeight, tareWeight, iceExclude, realPackWeight } = item;
  // A line of 2 that comes back as '2' with the same original weight keeps its expression; '3'
  // drops it, since the typed sum no longer gives that quantity.
  const isSameQuantity =
    num.isEqual(String(saleNumber), line.saleNumber) &&
    num.isEqual(String(originSaleWeight), line.originSaleWeight);
  return {
    ...line,
    saleNumber,
    // Pricing takes the deduction off.
    saleWeight: originSaleWeight,
    ice_exclude: iceExclude,
    grossWeight,
    tareWeight,
    realPackWeight,
    weightUnit: item.weightUnit ?? line.weightUnit,
    unitPrice: item.unitPrice,
    batchId: item.batchId,
    packStatus: item.packStatus === true,
    // The sums that the quantities were typed as.
    expression: isSameQuantity ? line.expression : undefined,
  };
}

function complete(call: Call) {
  const { body, session } = call;
  const books = booksOf(call);
  const { memos } = books;
  const memo = memos.get(String(body.orderNo));
  if (!memo) throw badInput('码单不存在');
  // Somebody may have changed it since.
  if (memo.takenOutBy !== session.personId) throw declined('码单已退出补重补价，请重新打开');
  const items: JsonRecord[] = Array.isArray(body.itemList) ? body.itemList : [];
  // Goes by the stored lines: one without an item refuses the whole submission, and an item with
  // an unknown id is ignored. Ids are compared as numbers, so a text id matches too.
  const calculationItemList = memo.calculationItemList.map((line) => {
    const item = items.find(({ id }) => Number(id) === Number(line.id));
    if (!item) throw badInput('码单货品不完整');
    return fillIn(call, line, item);
  });
  // The fee comes from the stored memo order; the body isn't asked for it.
  const { chargeOrderFee, chargeOrderFeeRemark, sellerPaysOrderFee } = memo;
  const ruleSaleType = saleTypeOfRule(configuration(call));
  const cart = priceCart(
    { calculationItemList, chargeOrderFee, chargeOrderFeeRemark },
    ruleSaleType,
    sellerPaysOrderFee,
  );
  refuseAbnormalGoods(books, cart.calculationItemList, ruleSaleType, false);
  // The cart is spread after the memo order, so that its new lines and sums win. This is a new
  // object, stored after the last check, so a refused submission changes no line or price in the
  // books.
  const completed: Memo = {
    ...memo,
    ...cart,
    isPacked: body.packStatus === true,
    events: [...memo.events, eventOf(call, '补重补价')],
  };
  memos.set(memo.orderNo, completed);
  return memoRow(call, completed);
}

export const completionRoutes: Routes = {
  'GET saas cartMemo/getMemoReplenish/detail': {
    right: Permission.PERMISSION_MEMO_LIST,
    answer: openCompletion,
  },
  'PUT saas cartMemo/app/replenish': { right: Permission.PERMISSION_MEMO_LIST, answer: complete },
};
