import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, findBuyer, type Routes } from '../call';
import { refuseAbnormalGoods, refuseShortGoods, saleTypeOfRule } from '../orders/cartChecks';
import {
  buyerFields,
  findByToken,
  findHeldMemo,
  findMemo,
  findOpenOrder,
  readCart,
  salerFields,
} from '../orders/submission';
import { rivalsOf, writeOrders } from '../orders/writeOrders';
import { badInput, declined } from '../protocol';
import type { Memo, MemoEvent, Order } from '../records';
import { changesOfOrder, soldWith } from '../stock/soldStock';
import { orderTypeOf } from './orderTypeOf';

/** The memo order that this submission writes anew: the one being edited, or the one whose answer was lost. */
function findEarlier(call: Call): Memo | undefined {
  const { body, idempotentToken } = call;
  if (body.orderNo) return findHeldMemo(call, body.orderNo);
  return findByToken(booksOf(call).memos, idempotentToken);
}

/** What the memo order's page tells of this call. */
export const eventOf = ({ now, session }: Call, what: string): MemoEvent => ({
  time: now,
  personId: session.personId,
  what,
});

/** Makes a memo order of the cart, or saves an edited one. Goods leave the stock only when it becomes an order. */
function addMemo(call: Call) {
  const books = booksOf(call);
  const stall = configuration(call);
  const earlier = findEarlier(call);
  const open = findOpenOrder(call);
  const cart = readCart(call, earlier);
  const lines = cart.calculationItemList;
  refuseAbnormalGoods(books, lines, saleTypeOfRule(stall), true, earlier);
  refuseShortGoods(open ? changesOfOrder(books, open) : [], soldWith(books, lines), stall.config.weight_unit);
  // The cart leaves as a memo order: the order that it had made before isn't meant any more.
  if (open) writeOrders(call, [], [open]);
  const memoNo = earlier?.memoNo ?? ++books.issuedMemoNos;
  books.memos.set(cart.orderNo, {
    ...cart,
    memoNo,
    createTime: earlier?.createTime ?? cart.createTime,
    booking: earlier?.booking,
    isPacked: earlier?.isPacked ?? false,
    events: [...(earlier?.events ?? []), eventOf(call, earlier ? '修改码单' : '开码单')],
  });
  const { orderNo, orderSaleAmount, buyerUid, buyerName } = cart;
  return { orderNo, orderSaleAmount, buyerUid, buyerName, memoNo };
}

/** Keeps a memo order for the payment. Only the checkout makes an order of it. */
function takeOutForPay(call: Call) {
  const [orderNo, ...others] = Array.isArray(call.body.orderNoList) ? call.body.orderNoList : [];
  if (others.length > 0) throw badInput('一次只能收一张码单');
  const memo = findMemo(call, orderNo);
  const buyer = findBuyer(call, call.body.buyerUid);
  const { weight_unit } = configuration(call).config;
  const books = booksOf(call);
  const rivals = rivalsOf(books, { memoOrderNo: memo.orderNo, orderNo: memo.orderNo });
  const reserved = rivals.flatMap((order) => changesOfOrder(books, order));
  refuseShortGoods(reserved, soldWith(books, memo.calculationItemList), weight_unit);
  memo.takenOutBy = call.session.personId;
  return {
    orderNo: memo.orderNo,
    orderSaleAmount: memo.orderSaleAmount,
    ...buyerFields(buyer),
  };
}

/** The order that a memo order becomes when it is paid. It keeps the number: whoever missed the answer finds it. */
export function orderOfMemo(call: Call, orderNo: string): Order {
  const memo = findMemo(call, orderNo);
  const { takenOutBy, memoNo, booking, isPacked, events, ...cart } = memo;
  // Somebody may have changed it since the cashier saw what is due.
  if (takenOutBy === undefined) throw declined('码单已退出收款，请重新打开');
  return {
    ...cart,
    todayNo: 0,
    isReturn: false,
    originOrderNo: '',
    keepsPayments: false,
    memoOrderNo: orderNo,
    memo,
  };
}

function takeOut(call: Call) {
  const memo = findMemo(call, call.query.orderNo);
  memo.takenOutBy = call.session.personId;
  const { idempotentToken, earlierTokens, cartId, takenOutBy, memoNo, booking, events, ...fields } = memo;
  const calculationItemList = memo.calculationItemList.map((line) => {
    const { salerUid, salerName } = salerFields(call, memo, line);
    return { ...line, saleMangerPersonId: salerUid, saleMangerName: salerName };
  });
  return { ...fields, ...booking, calculationItemList, orderType: orderTypeOf(memo), extend5: memoNo };
}

export const memoRoutes: Routes = {
  'POST saas order/memo/add': { right: Permission.PERMISSION_OPEN_MEMO, answer: addMemo },
  'GET saas cartMemo/takeOutMemo': { right: Permission.PERMISSION_MEMO_LIST, answer: takeOut },
  'POST saas cartMemo/forPay': { right: Permission.PERMISSION_CREATE_ORDER, answer: takeOutForPay },
  'DELETE saas cartMemo/unlock/*': {
    right: 'everybody',
    answer: (call) => {
      // The app gives back what it has paid for too: then there is nothing left to unlock.
      const memo = booksOf(call).memos.get(call.segments[0]);
      if (memo?.takenOutBy === call.session.personId) memo.takenOutBy = undefined;
    },
  },
};
