/*
 * Shows a single memo order in full and deletes it. Both routes find it by number, but through
 * different lookups: viewing works while somebody else holds the memo order, deleting doesn't.
 */
import type { MemoDetailData } from '@/core/api/memoApi';
import { ORDER_STATUS } from '@/core/constants';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, type Routes } from '../call';
import { findMemo } from '../orders/submission';
import { rivalsOf, writeOrders } from '../orders/writeOrders';
import { memoToPrint } from '../printing/cartToPrint';
import { findMemoToRead } from '../printing/findPrinted';
import { isComplete } from './isComplete';
import { orderTypeOf } from './orderTypeOf';

/** Everything about a memo order, for its page and for its slips. */
function viewMemo(call: Call): MemoDetailData {
  const memo = findMemoToRead(call, call.query.orderNo ?? '');
  // The printed lines are taken out here because they go back as productVOList, with
  // includeExtraGoodsAmount as their saleAmount. Fields named after the two spreads win over
  // printed and booking fields of the same name.
  const { orderItemLst, ...printed } = memoToPrint(call, memo);
  return {
    ...printed,
    ...memo.booking,
    orderType: orderTypeOf(memo),
    orderStatus: ORDER_STATUS.ORDER_STATUS_WAIT_PAYMENT,
    completeStatus: isComplete(call, memo) ? 1 : 0,
    packStatus: memo.isPacked,
    imgs: memo.imgs.map(String),
    orderDiscountAmount: memo.orderDiscountAmount,
    orderOverchargeAmount: memo.orderOverchargeAmount,
    chargeOrderFeeRemark: memo.chargeOrderFeeRemark,
    productVOList: orderItemLst?.map((line) => ({ ...line, saleAmount: line.includeExtraGoodsAmount })),
  };
}

function deleteMemo(call: Call): void {
  // Throws before anything is written if somebody else holds the memo order. The memo order itself
  // goes last, so it is still there if writeOrders throws.
  const { orderNo } = findMemo(call, call.segments[0]);
  const books = booksOf(call);
  // A cart may have made an order of it that nobody has paid: its goods go back into the stock.
  writeOrders(call, [], rivalsOf(books, { memoOrderNo: orderNo, orderNo }));
  books.memos.delete(orderNo);
}

export const memoDetailRoutes: Routes = {
  'GET saas cartMemo/app/view': { right: 'everybody', answer: viewMemo },
  'DELETE saas cartMemo/delete/*': { right: Permission.PERMISSION_DELETE_MEMO, answer: deleteMemo },
};
