/*
 * Checks what the pay screen sends for sales, order changes, credit, repayments and returns, and
 * the helpers for basket value and size limits that go with them. Most tests open a checkout, put
 * its model through the change functions, and hand the result with the same inputs to one of the
 * params builders. The builders only read the model, so one reckoned model can be sent in two ways
 * and the results compared. The expected figures thus depend on the reckoning as well as on the
 * builders.
 */
import { CashType } from '@/core/CashType';
import {
  baskets,
  CASH,
  openOrder,
  openRepayment,
  openReturn,
  openStallWithPayMethods,
} from '@/testing/checkouts';
import type { CashData } from '../state';
import {
  getCashParmaWithModel,
  getCreditParmaWithModel,
  getRepaymentParmaWithModel,
  getReturnGoodParmaWithModel,
} from './checkoutParams';
import { getCreditBasketListCountAmount } from './collectedBaskets';
import { isCanPayAmount } from './isCanPayAmount';
import { changeOrderBaskets, changeOrderPrestore, updateCashAmount } from './orderAmounts';
import { changeRepayBaskets, changeRepayPrestore } from './repaymentAmounts';
import { setModelWithData } from './setModelWithData';
import { PRESTORE_PAY_METHOD } from './types';

// The default pay method comes from the stall's configuration, so the stall has to be open before
// a model is made or reckoned.
beforeEach(() => openStallWithPayMethods());

/**
 * Amounts may be numbers or text: a reckoned amount goes out as a number, a typed one exactly as
 * it was typed.
 */
const cash = (amount: number | string) => ({ payMethod: CASH, amount });
const prestore = (amount: number | string) => ({ payMethod: PRESTORE_PAY_METHOD, amount });

// 100 less the deduction of 30 leaves 70 due; 60 is typed, so 10 stays owed. The list keeps the
// text '60.' with its dot, while speechAmount is the sum as a number.
it('sends a part payment with the deduction from the balance', () => {
  const { inputs, model } = openOrder(100, {}, { prestoreAmount: 80 });
  const paid = updateCashAmount(changeOrderPrestore(model, '30', inputs), '60.', inputs);
  const timed = { ...paid, replenishCreateTime: '24年05月06日13时' };
  // toEqual treats a key that is undefined like a missing one, so orderNo may be either. An
  // isRefund of true would still fail the test.
  expect(getCashParmaWithModel(timed, undefined, false, inputs)).toEqual({
    isCredit: false,
    speechAmount: 60,
    oweAmount: 10,
    buyerUid: 7,
    buyerName: '张三',
    discountAmount: 0,
    overchargeAmount: 0,
    orderNoList: ['A1'],
    orderNo: undefined,
    payMethodAmountList: [cash('60.'), prestore('30')],
    prestoreAmount: 0,
    basketVoList: [],
    replenishCreateTime: String(new Date(2024, 4, 6, 13).getTime()),
  });
});

// Eight baskets at 15 are worth 120 against an order of 100, so the amount is -20. The refund
// turns the sign round and names the chosen pay method.
it('pays out what baskets are worth beyond the order, or keeps it for the buyer', () => {
  const { inputs, model } = openOrder(100);
  const handedBack = changeOrderBaskets(model, [baskets('8', 15), baskets(0, 5, '小筐')], inputs);
  const paidOut = getCashParmaWithModel(handedBack, undefined, false, inputs);
  expect(paidOut).toMatchObject({
    isRefund: true,
    refundAmount: 20,
    refundPayMethod: CASH,
    prestoreAmount: 0,
  });
  // The kind with a count of 0 adds nothing to the value and is left out of what is sent.
  expect(paidOut.basketVoList).toEqual([baskets('8', 15)]);
  // The third argument is isCredit: with it the same 20 goes to prestoreAmount, and the negative
  // amount is sent as a speechAmount of 0.
  const kept = getCashParmaWithModel(handedBack, undefined, true, inputs);
  expect(kept).toMatchObject({ prestoreAmount: 20, payMethodAmountList: [], speechAmount: 0 });
  expect(kept).not.toHaveProperty('isRefund');
});

it.each<[string, CashData, string | undefined, unknown]>([
  ['the cart’s', { orderNo: undefined }, 'A9', 'A9'],
  ['that of the checkout', { orderNo: 'B1' }, 'A9', 'B1'],
])(
  'an order change that keeps its payments sends none, and %s order number',
  (_name, data, cartOrderNo, orderNo) => {
    // No modifyFlag makes this a plain change: 180 less two baskets at 15 leaves 150 owed. The
    // model's own list does hold an entry for the 150, and the builder must leave it out.
    const { inputs, model } = openOrder(180, data, {}, CashType.orderChange);
    const changed = changeOrderBaskets(model, [baskets(2, 15)], inputs);
    expect(getCashParmaWithModel(changed, cartOrderNo, false, inputs)).toMatchObject({
      orderNo,
      payMethodAmountList: [],
      oweAmount: 150,
      speechAmount: 0,
    });
  },
);

// speechAmount comes from the original order amount here, not from the amount to pay, and no
// payment list is sent, not even an empty one.
it('puts an order on credit as it is', () => {
  const { inputs, model } = openOrder(100);
  const params = getCreditParmaWithModel(model, undefined, inputs);
  expect(params).toMatchObject({ isCredit: true, speechAmount: 100, orderNoList: ['A1'] });
  expect(params).not.toHaveProperty('payMethodAmountList');
});

// Three baskets at 10.5 are worth 31.5, and 100 - 31.5 - 20 leaves 48.5 for cash. Count and price
// stay text, while the added basketAmount is a number.
it('sends a repayment of chosen orders with what each kind of basket is worth', () => {
  const { inputs, model } = openRepayment(100, { prestoreAmount: 50 }, { orderNoList: ['A1', 'A2'] });
  const reckoned = changeRepayPrestore(
    changeRepayBaskets(model, [baskets('3', '10.5')], inputs),
    '20',
    inputs,
  );
  const timed = { ...reckoned, remark: '月结', replenishCreateTime: '24年05月06日13时' };
  expect(getRepaymentParmaWithModel(timed, inputs, true)).toEqual({
    buyerUid: 7,
    orderNoList: ['A1', 'A2'],
    discountAmount: 0,
    remark: '月结',
    prestoreAmount: 0,
    payMethodAmountList: [cash(48.5), prestore('20')],
    basketVoList: [{ ...baskets('3', '10.5'), basketAmount: 31.5 }],
  });
  // The time was typed in both cases, but it is sent only if the inputs allow it; otherwise the
  // key is missing altogether.
  expect(getRepaymentParmaWithModel(timed, { ...inputs, isRepayment: true }, true)).toHaveProperty(
    'replenishCreateTime',
    String(new Date(2024, 4, 6, 13).getTime()),
  );
});

// Three baskets at 50 against a credit of 100 give -50. The last argument decides between a refund
// and prestoreAmount, and either way no payment entry goes out.
it('pays out what baskets are worth beyond the credit, or keeps it for the buyer', () => {
  const { inputs, model } = openRepayment(100);
  const handedBack = changeRepayBaskets(model, [baskets(3, 50)], inputs);
  const refunded = getRepaymentParmaWithModel(handedBack, inputs, true);
  expect(refunded).toMatchObject({
    refundAmount: 50,
    refundPayMethod: CASH,
    prestoreAmount: 0,
    payMethodAmountList: [],
  });
  const kept = getRepaymentParmaWithModel(handedBack, inputs, false);
  expect(kept).toMatchObject({ prestoreAmount: 50, payMethodAmountList: [] });
  expect(kept).not.toHaveProperty('refundAmount');
});

// Of goods worth 100, a credit of 30 takes 30 and 70 is paid out; a credit of 150 takes
// everything, so the list is empty. A missing original order number is sent as empty text.
it.each([
  ['what is paid out', 30, 'A1', 'A1', [cash(70)]],
  ['nothing to a buyer who owes more', 150, undefined, '', []],
])('sends a return with %s', (_name, credit, returnOrderNo, originOrderNo, payMethodAmountList) => {
  const { inputs, model } = openReturn(100, credit, { returnOrderNo });
  expect(getReturnGoodParmaWithModel(model, inputs)).toEqual({
    speechAmount: 100,
    buyerName: '张三',
    buyerUid: 7,
    orderNo: 'R1',
    originOrderNo,
    payMethodAmountList,
  });
});

it('knows no amounts without a checkout', () => {
  const { inputs, model } = openOrder(100);
  expect(setModelWithData({ ...inputs, currentCashData: {} }, model)).toBeUndefined();
});

// Text and numbers mix freely, and empty or null counts are worth 0. toBe wants exactly 0.3 for
// 0.1 + 0.2, which plain floating point would miss.
it.each([
  [[baskets(2, 12.5), baskets(3, 4)], 37],
  [[baskets('3', '1.5'), baskets('0', 1.5)], 4.5],
  [[baskets(1, 0.1), baskets(1, 0.2)], 0.3],
  [[baskets('', ''), { basketName: '大筐', basketCount: null }], 0],
  [[], 0],
])('knows what baskets are worth', (list, value) => {
  expect(getCreditBasketListCountAmount(list)).toBe(value);
});

// Seven characters before the dot pass, eight do not; -1000000 fails because its sign counts.
// Where two amounts are too large, the message follows the order of the checks: payment, extra
// charge, discount.
it.each<[Parameters<typeof isCanPayAmount>[0], string | undefined]>([
  [{ amount: 9999999.99, discountAmount: '1234567.' }, undefined],
  [{ amount: 10000000, discountAmount: '12345678' }, '付款金额超出最大限额'],
  [{ amount: -1000000 }, '付款金额超出最大限额'],
  [{ overchargeAmount: '12345678', discountAmount: '12345678' }, '多收金额超过最大限额'],
  [{ discountAmount: '12345678' }, '优惠金额超过最大限额'],
])('refuses amounts that are too large: %j', (amounts, msg) => {
  expect(isCanPayAmount(amounts)).toEqual(msg ? { error: true, msg } : { error: false });
});
