import { RefusalCode } from '../../app/core/http/RefusalCode';
import { Permission } from '../../app/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, type Routes, requirePermission } from '../call';
import { refuseAbnormalGoods, refuseShortGoods, saleTypeOfRule } from '../cartChecks';
import { badInput, Refusal } from '../protocol';
import type { Memo } from '../records';
import { dropOrder, findByToken, findOpenOrder, readCart } from '../submission';

function findMemo(call: Call, orderNo: unknown): Memo {
  const memo = booksOf(call).memos.get(String(orderNo));
  if (!memo) throw badInput('码单不存在');
  if (memo.takenOutBy !== undefined && memo.takenOutBy !== call.session.personId) {
    throw new Refusal(RefusalCode.MEMO_TAKEN_OUT, '该码单正在被其他人处理');
  }
  return memo;
}

/** The memo order that this submission writes anew: the one being edited, or the one whose answer was lost. */
function findEarlier(call: Call): Memo | undefined {
  const { body, idempotentToken } = call;
  if (body.orderNo) return findMemo(call, body.orderNo);
  return findByToken(booksOf(call).memos, idempotentToken);
}

/** Makes a memo order of the cart, or saves an edited one. Goods leave the stock only when it becomes an order. */
function addMemo(call: Call) {
  requirePermission(call, Permission.PERMISSION_OPEN_MEMO);
  const books = booksOf(call);
  const stall = configuration(call);
  const earlier = findEarlier(call);
  const open = findOpenOrder(call);
  const cart = readCart(call, earlier);
  const lines = cart.calculationItemList;
  refuseAbnormalGoods(books, lines, saleTypeOfRule(stall), true);
  refuseShortGoods(books, open ? [open.stockMove] : [], { taken: lines, back: [] }, stall.config.weight_unit);
  // The cart leaves as a memo order: the order that it had made before isn't meant any more.
  if (open) dropOrder(call, open);
  const memoNo = earlier?.memoNo ?? ++books.issuedMemoNos;
  books.memos.set(cart.orderNo, { ...cart, memoNo, createTime: earlier?.createTime ?? cart.createTime });
  const { orderNo, orderSaleAmount, buyerUid, buyerName } = cart;
  return { orderNo, orderSaleAmount, buyerUid, buyerName, memoNo };
}

function takeOut(call: Call) {
  const memo = findMemo(call, call.query.orderNo);
  memo.takenOutBy = call.session.personId;
  const { idempotentToken, earlierTokens, cartId, takenOutBy, memoNo, ...fields } = memo;
  return { ...fields, extend5: memoNo };
}

export const memoRoutes: Routes = {
  'POST saas order/memo/add': { answer: addMemo },
  'GET saas cartMemo/takeOutMemo': { answer: takeOut },
  'DELETE saas cartMemo/unlock/*': {
    answer: (call) => {
      // The app gives back what it has paid for too: then there is nothing left to unlock.
      const memo = booksOf(call).memos.get(call.segments[0]);
      if (memo?.takenOutBy === call.session.personId) memo.takenOutBy = undefined;
    },
  },
};
