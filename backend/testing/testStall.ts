/*
 * Sets up a demo stall for tests, with a fixed clock, a logged-in person and the stall's books at
 * hand. Tests act through requests and read the outcome from the books. openStall is the plain
 * variant. openWatchedStall builds on it, picks buyers with a prepaid balance or with debts and
 * baskets, and starts watching the books, so that a test can ask at its end whether everything
 * adds up.
 */
import type { Books } from '../books';
import { createBackend } from '../createBackend';
import { allGoods } from '../goods/findGoods';
import { openBooks } from '../openBooks';
import type { StallSize } from '../state';
import { logIn } from './testClient';
import { watchBooks } from './watchBooks';

// A demo stall with somebody at the counter who speaks to the backend directly. For tests.

const STALL = 102;
const OWNER = '13800000001';
/** Nobody has spent anything yet today. */
export const MORNING = new Date(2027, 4, 20, 4).getTime();

/** Writes orders as the cart sends them. */
export function createOrderWriter(books: Books) {
  const goodsNamed = (name: string) => {
    const goods = allGoods(books).find(({ productName }) => productName === name);
    if (!goods) throw new Error(`No goods named ${name}`);
    return goods;
  };
  const line = (name: string, cells: object) => {
    const { batchItemId, productName, packKind, packWeight, unitPrice } = goodsNamed(name);
    // Pack kind 2 gives "201". Two lines of the same pack kind get the same key, unless cells
    // brings another.
    const calculationKey = `${packKind}01`;
    return { batchItemId, productName, packKind, packWeight, unitPrice, calculationKey, ...cells };
  };
  // fields comes last and so replaces any default, such as the buyer, or adds an orderNo to change
  // an existing order.
  const order = (lines: object[], fields: object = {}) => ({
    buyerUid: 0,
    calculationItemList: lines,
    strategyEnum: 'ADD_ORDER',
    validateStock: false,
    cartId: 1,
    ...fields,
  });
  return { goodsNamed, line, order };
}

export async function openStall(size: StallSize = {}, phone = OWNER) {
  // now stands after the size, so the clock is fixed at MORNING, the same moment that the books
  // are opened with.
  const backend = createBackend({ ...size, now: () => MORNING });
  const { ask, openPage } = await logIn(backend, phone);
  const books = openBooks(backend.state, STALL, MORNING);
  const token = async (): Promise<string> => (await ask('GET saas system/idempotent/get')).data;
  const writer = createOrderWriter(books);
  /** Sells for cash, and gives the order's number. */
  const sell = async (...lines: object[]): Promise<string> => {
    const { orderNo, orderSaleAmount } = (await ask('POST saas order/add', writer.order(lines))).data;
    // Pays exactly what the order came to, so nothing is left on credit.
    await ask('POST saas order/v640/normalCashier', pay(orderSaleAmount, orderNo));
    return orderNo;
  };
  return { backend, ask, openPage, books, token, sell, ...writer };
}

/**
 * The order's number goes in twice, alone and as a list of one. Discount, overcharge and prepaid
 * money are 0 unless the caller spreads other fields over them.
 */
export const pay = (amount: number, orderNo: string) => ({
  payMethodAmountList: [{ payMethod: 1, amount }],
  orderNo,
  orderNoList: [orderNo],
  discountAmount: 0,
  overchargeAmount: 0,
  prestoreAmount: 0,
});

export const CASH = 1;
export const PRESTORE = 12;
export const by = (payMethod: number, amount: number) => ({ payMethodAmountList: [{ payMethod, amount }] });
/** Baskets at 15. */
export const BLUE = { basketType: 1, basketUnitPrice: 15 };

/** The stall with buyers of different kinds, somebody who watches the books, and short ways to sell. */
export async function openWatchedStall(phone?: string) {
  const stall = await openStall({}, phone);
  const { ask, books, line, order } = stall;
  const buyers = [...books.buyersById.values()];
  const withPrestore = buyers.find(({ prestoreAmount }) => prestoreAmount > 0);
  const withBaskets = buyers.find(({ baskets, creditAmount }) => baskets[1] > 0 && creditAmount > 0);
  // Fails at once if the demo data has no such buyers, instead of later inside a test. It also
  // lets the returned fields be used without a check.
  if (!withPrestore || !withBaskets) throw new Error('The demo stall lacks buyers');
  /** An order of 3 boxes comes to 256.5. */
  const orderApples = async (saleNumber = 3, fields: object = {}): Promise<string> =>
    (await ask('POST saas order/add', order([line('苹果', { saleNumber })], fields))).data.orderNo;
  // The payment of 0 only supplies the remaining fields. A list of payments in fields, such as
  // by(CASH, 256.5), replaces it as a whole.
  const checkOut = (orderNo: string, fields: object) =>
    ask('POST saas order/v640/normalCashier', { ...pay(0, orderNo), ...fields });
  // The watch begins here, so what the demo stall holds at this point is taken as given, and only
  // later changes need a document.
  return { ...stall, withPrestore, withBaskets, orderApples, checkOut, findFaults: watchBooks(books) };
}
