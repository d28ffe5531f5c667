/*
 * Opens a backend whose clock stands still, logs somebody in and returns what a test needs to send
 * requests and look at their effect. The `books` are opened on the state of that same backend, so
 * a test can compare an answer with what was booked. The other helpers build order lines, orders
 * and payments.
 */
import { openBooks, type StallSize } from './books';
import { createBackend } from './createBackend';
import { logIn } from './testClient';

// A demo stall with somebody at the counter who speaks to the backend directly. For tests.

const STALL = 102;
const OWNER = '13800000001';
/**
 * Months count from 0, so 4 is May. 04:00 UTC is noon at UTC+8.
 */
export const NOON = Date.UTC(2027, 4, 20, 4);

export async function openStall(size: StallSize = {}, phone = OWNER) {
  const backend = createBackend({ ...size, now: () => NOON });
  const { ask } = await logIn(backend, phone);
  const books = openBooks(backend.state, STALL, NOON);
  const goodsNamed = (name: string) => {
    const goods = [...books.goodsById.values()].find(({ productName }) => productName === name);
    if (!goods) throw new Error(`No goods named ${name}`);
    return goods;
  };
  // `cells` comes last and so can replace any value taken from the goods.
  const line = (name: string, cells: object) => {
    const { batchItemId, productName, packKind, packWeight, unitPrice } = goodsNamed(name);
    const calculationKey = `${packKind}01`;
    return { batchItemId, productName, packKind, packWeight, unitPrice, calculationKey, ...cells };
  };
  const order = (lines: object[], fields: object = {}) => ({
    buyerUid: 0,
    calculationItemList: lines,
    strategyEnum: 'ADD_ORDER',
    validateStock: false,
    cartId: 1,
    ...fields,
  });
  const token = async (): Promise<string> => (await ask('GET saas system/idempotent/get')).data;
  return { backend, ask, books, goodsNamed, line, order, token };
}

export const pay = (amount: number, orderNo: string) => ({
  payMethodAmountList: [{ payMethod: 1, amount }],
  orderNo,
  orderNoList: [orderNo],
  discountAmount: 0,
  overchargeAmount: 0,
  prestoreAmount: 0,
});
