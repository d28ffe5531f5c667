import type { Books } from '../books';
import { DAY } from '../common/days';
import { setDebt } from '../credit/accounts';
import { createSlip } from '../credit/creditSlips';
import { spread } from './spread';

const SLIP_DAYS = 7;
const HOUR = 3_600_000;
const TOP = 1;
const BOTTOM = 5;

/** By their place in the list: what sells most stands first, and what is out of season last. */
const pins: readonly [place: number, type: number][] = [
  [5, TOP],
  [2, TOP],
  [0, BOTTOM],
];
const remarks = ['下周一结', '', '老周代取', ''];

/** Goods that somebody has pinned, and a credit slip of each of the last days. */
export function fillMinimalStall(books: Books, now: number): void {
  for (const [place, orderNumberType] of pins) {
    const goods = books.goods.at(place);
    if (goods) Object.assign(goods, { orderNumberType, orderNumber: ++books.pins });
  }
  for (const [index, buyer] of books.buyers.slice(0, SLIP_DAYS).entries()) {
    const time = now - index * DAY - (index > 0 ? HOUR : 1);
    const entry = { orderNo: `BD${buyer.personId}`, amount: spread(index, 6_000, 90_000) / 100 };
    const imgs = index % 2 === 0 ? ['/tutorials/note.png'] : [];
    const remark = remarks[index % remarks.length];
    const slip = createSlip(buyer, { ...entry, createTime: time, enteredAt: time, remark, imgs });
    books.slips.set(entry.orderNo, slip);
    setDebt(buyer, { ...entry, time });
  }
}
