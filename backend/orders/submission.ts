import { TemporaryBuyerName } from '@/core/constants';
import { RefusalCode } from '@/core/http/RefusalCode';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, findBuyer, findPerson, hasPermission } from '../call';
import { startOfBusinessDay } from '../common/businessDay';
import { findGoods } from '../goods/findGoods';
import { badInput, declined, Refusal } from '../protocol';
import type { Buyer, CartRecord, Memo, Order } from '../records';
import { saleTypeOfRule, sellerPaysOrderFee } from './cartChecks';
import { type PricedLine, priceCart } from './pricing';

/** How a document names its buyer. */
export const buyerFields = (buyer: Buyer | undefined) => ({
  buyerUid: buyer?.personId ?? 0,
  buyerName: buyer?.name ?? TemporaryBuyerName,
});

/** Who looks after a line: that person of the sale, unless the line has one of its own. */
export function salerFields(call: Call, cart: CartRecord, line: PricedLine) {
  const saler = findPerson(call, Number(line.salerUid) || cart.salerUid);
  return { salerUid: saler?.personId, salerName: saler?.name, salerPhone: saler?.phone };
}

/** The ids that priced lines get: new with each pricing, and never the same for two lines. */
export function withLineIds<T extends { calculationItemList: object[] }>(call: Call, cart: T): T {
  const books = booksOf(call);
  const calculationItemList = cart.calculationItemList.map((line) => ({ ...line, id: ++books.issuedIds }));
  return { ...cart, calculationItemList };
}

const dayOf = ({ now }: Call): string => new Date(now).toLocaleDateString('sv').replaceAll('-', '');

/** Day, stall and a running number. */
export const newOrderNo = (call: Call): string =>
  `${dayOf(call)}${call.session.stallId}${String(++booksOf(call).issuedIds).padStart(6, '0')}`;

/** The number that a buyer is called by: each day begins with 1. */
export function newTicketNo(call: Call): number {
  const books = booksOf(call);
  const day = startOfBusinessDay(call);
  if (books.tickets.day !== day) books.tickets = { day, issued: 0 };
  return ++books.tickets.issued;
}

/** The order or memo order that a token has made. */
export const findByToken = <T extends CartRecord>(
  records: ReadonlyMap<string, T>,
  token: string,
): T | undefined =>
  token === ''
    ? undefined
    : [...records.values()].find(
        ({ idempotentToken, earlierTokens }) => idempotentToken === token || earlierTokens.includes(token),
      );

/**
 * The priced cart of a submission, with everything that the order or memo order keeps of it. What it was made into
 * earlier keeps its number.
 */
export function readCart(call: Call, earlier?: CartRecord): CartRecord {
  const { body, session, now, idempotentToken } = call;
  const stall = configuration(call);
  const cart = priceCart(body, saleTypeOfRule(stall), sellerPaysOrderFee(stall));
  // Who doesn't know what returned goods have cost sends 0: then the known costs hold.
  if (!hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS)) {
    for (const line of cart.calculationItemList) delete line.returnPurchaseUnitPrice;
  }
  // Lines of an earlier order bring their sale manager along; whoever names one means the whole sale.
  if (body.saleId) for (const line of cart.calculationItemList) delete line.salerUid;
  // Goods may have been renamed while they lay in the cart.
  for (const line of cart.calculationItemList) {
    line.productName = findGoods(booksOf(call), line)?.productName ?? line.productName;
  }
  if (cart.calculationItemList.length === 0) throw badInput('请先添加货品');
  return {
    ...withLineIds(call, cart),
    orderNo: earlier?.orderNo ?? newOrderNo(call),
    ...buyerFields(findBuyer(call, body.buyerUid)),
    createTime: now,
    createUid: session.personId,
    salerUid: Number(body.saleId) || session.personId,
    remark: String(body.remark ?? ''),
    imgs: Array.isArray(body.imgs) ? body.imgs : [],
    deliveryTime: Number(body.deliveryTime) || undefined,
    cartId: String(body.cartId ?? ''),
    idempotentToken,
    earlierTokens: earlier ? [...earlier.earlierTokens, earlier.idempotentToken] : [],
  };
}

/**
 * The order that a cart has made already and nobody has paid for. It gives way when the cart is submitted again:
 * after a lost answer, or when the cashier came back from the pay screen to correct something.
 */
export function findOpenOrder(call: Call): Order | undefined {
  const { idempotentToken, session, body } = call;
  const cartId = String(body.cartId ?? '');
  const { orders } = booksOf(call);
  const sameToken = findByToken(orders, idempotentToken);
  if (sameToken?.checkout) throw new Refusal(RefusalCode.ORDER_EXISTS, '订单已存在，请勿重复提交', 200);
  if (sameToken || cartId === '') return sameToken;
  return [...orders.values()].find(
    (order) => !order.checkout && order.cartId === cartId && order.createUid === session.personId,
  );
}

/**
 * The memo order that a cart was opened from. Once the caller has given it back somebody may have changed it, and the
 * cart holds what it was. A late repetition of what has been saved is known by its token.
 */
export function findHeldMemo(call: Call, orderNo: unknown): Memo {
  const memo = findMemo(call, orderNo);
  const isRepetition = findByToken(new Map([[memo.orderNo, memo]]), call.idempotentToken) !== undefined;
  if (memo.takenOutBy === undefined && !isRepetition) throw declined('码单已退出编辑，请重新取单');
  return memo;
}

/** A memo order that nobody else has taken out. */
export function findMemo(call: Call, orderNo: unknown): Memo {
  const memo = booksOf(call).memos.get(String(orderNo));
  if (!memo) throw badInput('码单不存在');
  if (memo.takenOutBy !== undefined && memo.takenOutBy !== call.session.personId) {
    throw new Refusal(RefusalCode.MEMO_TAKEN_OUT, '该码单正在被其他人处理');
  }
  return memo;
}
