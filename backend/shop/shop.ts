import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import type { Books } from '../books';
import { type Message, messageCodes } from '../messages/Message';
import type { Buyer, Goods } from '../records';
import { isOffered } from '../stock/stock';

export interface ShopOrder {
  orderNo: string;
  time: number;
  buyer: Buyer | undefined;
  lines: { goods: Goods; count: number; amount: number }[];
}

/** The online shop sells by the piece only. */
export function shopGoodsOf({ goods, products }: Books): Goods[] {
  const hidden = new Set(products.filter(({ showStore }) => !showStore).map(({ id }) => id));
  return goods
    .filter((one) => one.packKind === PACK_KIND.ding_zhuang && isOffered(one) && !hidden.has(one.productId))
    .slice(0, 12);
}

/** The order that a message tells of. Nobody keeps what was in it, so that follows from its number. */
function toShopOrder(books: Books, { orderNo = '', creatTime, personId = 0 }: Message): ShopOrder {
  const seed = Number(orderNo.replace(/\D/g, ''));
  return {
    orderNo,
    time: creatTime,
    buyer: books.buyersById.get(personId),
    lines: shopGoodsOf(books)
      .filter((_, place) => (place + seed) % 4 === 0)
      .map((goods, index) => {
        const count = 2 * index + 5;
        return { goods, count, amount: num.times(goods.unitPrice, count) };
      }),
  };
}

/** What buyers have ordered in the stall's online shop, the newest first. */
export const shopOrdersOf = (books: Books): ShopOrder[] =>
  books.messages
    .filter(({ msgType }) => msgType === messageCodes.reserveOrder)
    .map((message) => toShopOrder(books, message));

/** Those for whose buyers nobody has taken an order, or a memo order, since. */
export function openShopOrders(books: Books): ShopOrder[] {
  const taken = [...books.orders.values(), ...books.memos.values()];
  return shopOrdersOf(books).filter(
    ({ buyer, time }) =>
      !taken.some(({ buyerUid, createTime }) => buyerUid === buyer?.personId && createTime >= time),
  );
}
