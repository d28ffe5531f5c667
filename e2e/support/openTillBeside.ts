/*
 * Logs a second client in to the backend of the app under test and hands back a function that
 * places an order for apples and sends it through the cashier. The goods are looked up once, when
 * the till opens, and each sale reuses their batch, price and fee. The order returned is the
 * record in the backend's books, not the answer to a request.
 */
import assert from 'node:assert/strict';
import { allGoods } from '../../backend/goods/findGoods';
import { openBooks } from '../../backend/openBooks';
import type { Order } from '../../backend/records';
import { logIn } from '../../backend/testing/testClient';
import type { AppUnderTest } from './app';

const STALL = 102;

interface SaleBeside {
  buyerUid?: number;
  saleNumber?: number;
  /** Nothing is paid at once. */
  isOwed?: boolean;
}

/** The other till, where the same person sells boxes of apples; each sale answers with its order. */
export async function openTillBeside(app: AppUnderTest, phone: string) {
  const { ask } = await logIn(app.backend, phone);
  const books = openBooks(app.backend.state, STALL);
  const apples = allGoods(books).find(({ productName }) => productName === '苹果');
  assert(apples);
  const { batchItemId, unitPrice, packKind, tradeFee: unitTradeFee } = apples;
  return async ({ buyerUid = 0, saleNumber = 1, isOwed = false }: SaleBeside = {}): Promise<Order> => {
    const submitted = await ask('POST saas order/add', {
      buyerUid,
      calculationItemList: [
        { batchItemId, unitPrice, packKind, unitTradeFee, productName: '苹果', saleNumber },
      ],
      strategyEnum: 'ADD_ORDER',
    });
    const { orderNo, orderSaleAmount } = submitted.data;
    // An owed sale goes through the cashier too, with a payment of 0, so the check for a checkout
    // below holds for both kinds.
    const payMethodAmountList = [{ payMethod: 1, amount: isOwed ? 0 : orderSaleAmount }];
    await ask('POST saas order/v640/normalCashier', { orderNo, payMethodAmountList });
    const order = books.orders.get(orderNo);
    assert(order?.checkout);
    return order;
  };
}
