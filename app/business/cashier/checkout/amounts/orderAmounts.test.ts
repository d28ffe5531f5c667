/*
 * Plays a cashier's steps against an order and checks what is due, paid and owed after them. Each
 * step is a function from a model and its inputs to the next model, so a test can chain any number
 * of them over one opened checkout. The first test carries one sale through the steps in turn, the
 * tables start each row from a new checkout. Order changes are covered last, as they depend on
 * earlier payments, configuration and permissions.
 */
import { CashType } from '@/core/CashType';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import {
  baskets,
  CASH,
  figures,
  frozen,
  openOrder,
  openStallWithPayMethods,
  WECHAT,
} from '@/testing/checkouts';
import type { CheckoutInputs } from './CheckoutInputs';
import {
  changeOrderBaskets,
  changeOrderDiscount,
  changeOrderPayMethod,
  changeOrderPrestore,
  updateCashAmount,
} from './orderAmounts';
import type { OrderModel } from './types';

type Step = (model: OrderModel, inputs: CheckoutInputs) => OrderModel;

/**
 * The flag true makes the typed amount a discount; extraCharge passes false for the same function,
 * so either one sets the other back to 0.
 */
const discount =
  (typed: string): Step =>
  (model, inputs) =>
    changeOrderDiscount(model, typed, true, inputs);
const extraCharge =
  (typed: string): Step =>
  (model, inputs) =>
    changeOrderDiscount(model, typed, false, inputs);
/**
 * Replaces the whole basket list with this one kind, so a second handBack does not add to the
 * first.
 */
const handBack =
  (count: number | string, price: number | string): Step =>
  (model, inputs) =>
    changeOrderBaskets(model, [baskets(count, price)], inputs);
const deduct =
  (typed: string): Step =>
  (model, inputs) =>
    changeOrderPrestore(model, typed, inputs);
const type =
  (typed: string): Step =>
  (model, inputs) =>
    updateCashAmount(model, typed, inputs);
const tap =
  (payMethod: number): Step =>
  (model, inputs) =>
    changeOrderPayMethod(model, payMethod, inputs);

/**
 * Runs the steps from left to right with the same inputs throughout; without steps the opened
 * model itself comes back.
 */
const play = ({ inputs, model }: ReturnType<typeof openOrder>, ...steps: Step[]) =>
  steps.reduce((current, step) => frozen(step(current, inputs)), model);

beforeEach(() => openStallWithPayMethods());

// Every row goes on from the model the row before left, so their order matters: 256.5 - 6.5 = 250,
// less 60 for baskets = 190, less 50 from the balance = 140. Typing 100 leaves 40, which the
// second method takes over. The extra charge then ends the discount: 256.5 + 6.5 - 60 - 50 = 153,
// and the split payment falls back on the default method.
it('reckons a sale through all that may change it', () => {
  const sale = openOrder(256.5, {}, { prestoreAmount: 80 });
  const steps: [Step, due: number, paid: object, owed: number][] = [
    [discount('6.5'), 250, { [CASH]: 250 }, 0],
    [handBack(4, 15), 190, { [CASH]: 190 }, 0],
    [deduct('50'), 140, { [CASH]: 140 }, 0],
    [type('100'), 140, { [CASH]: '100' }, 40],
    [tap(WECHAT), 140, { [CASH]: '100', [WECHAT]: 40 }, 0],
    [extraCharge('6.5'), 153, { [CASH]: 153 }, 0],
  ];
  expect(figures(sale.model)).toMatchObject({ due: 256.5, paid: { [CASH]: 256.5 }, owed: 0 });
  // Reassigned in the loop, which is what links the rows together.
  let { model } = sale;
  for (const [step, due, paid, owed] of steps) {
    model = play({ ...sale, model }, step);
    expect(figures(model)).toMatchObject({ due, paid, owed });
  }
});

// Some rows need a trace. When the whole payment moves, the old method stays in the list with 0.
// In the row with a second method, WECHAT is cut to 30, CASH takes the open 70 and is then typed
// over with 100, which makes 130 against 100. A deduction of 50 on 30 is within the balance of 80
// but leaves -20, so the tip names 50 - 20 = 30.
it.each<[string, number, Step[], Partial<OrderModel>]>([
  [
    'baskets worth more than the order give money back',
    100,
    [handBack(8, 15)],
    { orderDynamicShowAmount: -20, amount: -20, amountCanChange: false, warning: false, oweAmount: 0 },
  ],
  ['more than is due is typed', 100, [type('120')], { warning: true, oweAmount: 0, amount: 120 }],
  [
    'a half-typed amount stays',
    100,
    [type('60.')],
    { payMethodAmountList: [{ payMethod: CASH, amount: '60.' }], oweAmount: 40 },
  ],
  ['a cleared amount is none', 100, [type('')], { amount: 0, oweAmount: 100, amountCanChange: true }],
  [
    'the whole payment moves',
    100,
    [tap(WECHAT)],
    {
      payMethod: WECHAT,
      amount: 100,
      payMethodAmountList: [
        { payMethod: CASH, amount: 0 },
        { payMethod: WECHAT, amount: 100 },
      ],
    },
  ],
  ['the method tapped again keeps its amount', 100, [type('60'), tap(CASH)], { amount: 60, oweAmount: 40 }],
  [
    'a new due follows the one method in use',
    100,
    [tap(WECHAT), discount('10')],
    { payMethodAmountList: [{ payMethod: WECHAT, amount: 90 }] },
  ],
  [
    'a second method is too much',
    100,
    [tap(WECHAT), type('30'), tap(CASH), type('100')],
    { amount: 130, warning: true },
  ],
  ['a discount above the order', 100, [discount('100.01')], { discountWarning: true }],
  ['a discount of the whole order', 100, [discount('100')], { discountWarning: false, amount: 0 }],
  ['cents stay exact', 0.3, [discount('0.1')], { amount: 0.2 }],
  [
    'more than was prepaid',
    100,
    [deduct('80.01')],
    { prestoreWarning: true, prestoreWarningTip: '不可超过预存余额' },
  ],
  ['all that was prepaid', 100, [deduct('80')], { prestoreWarning: false, amount: 20 }],
  [
    'more than is due is taken from the balance',
    30,
    [deduct('50')],
    { amount: -20, prestoreWarning: true, prestoreWarningTip: '本单最多抵扣30' },
  ],
])('%s', (_name, due, steps, expected) => {
  expect(play(openOrder(due, {}, { prestoreAmount: 80 }), ...steps)).toMatchObject(expected);
});

// With an unknown balance there is nothing to compare with, and 50 is less than the 100 due, so
// neither check objects.
it('lets a deduction pass while the balance isn’t known', () => {
  expect(play(openOrder(100, {}, { prestoreAmount: undefined }), deduct('50')).prestoreWarning).toBe(false);
});

// Owed is the new due less the earlier payments, for example 180 - 10 - 30 - 120 = 20. Unlike in a
// sale it may fall below zero: 180 - 40 - 30 - 120 = -10.
it.each<[string, number, number, Step[], owed: number]>([
  ['as it is', 180, 120, [], 60],
  ['with a discount', 180, 120, [discount('10')], 50],
  ['with baskets too', 180, 120, [discount('10'), handBack(2, 15)], 20],
  ['with a higher discount', 180, 120, [discount('40'), handBack(2, 15)], -10],
  ['worth less than was paid', 80, 100, [], -20],
])('an order change that keeps its payments takes no money: %s', (_name, due, paid, steps, owed) => {
  const change = openOrder(due, { modifyPaymentAmount: paid }, {}, CashType.orderChange);
  expect(play(change, ...steps)).toMatchObject({ amount: 0, amountCanChange: false, oweAmount: owed });
});

// Available is 20 + 50 - 30 = 40, since the earlier deduction comes back and the baskets' share
// goes. The model still starts with the earlier 50, so it opens with a warning until 40 is typed.
it('an order change that is paid anew starts with the earlier deduction, within what is then available', () => {
  const cash = { modifyFlag: true, modifyPrestoreAmount: 50, modifyBasketPrestoreAmount: 30 };
  const change = openOrder(300, cash, { prestoreAmount: 20 }, CashType.orderChange);
  expect(change.model).toMatchObject({ prestoreAmountDeduct: 50, amount: 250, prestoreWarning: true });
  expect(play(change, deduct('40'))).toMatchObject({ amount: 260, prestoreWarning: false });
  // With enableRefund set, the change starts without the earlier deduction, so the whole 300 is
  // due.
  openStallWithPayMethods({ enableRefund: 'true' });
  expect(openOrder(300, cash, {}, CashType.orderChange).model).toMatchObject({
    amount: 300,
    prestoreAmountDeduct: 0,
  });
});

// Two baskets at 5 lower the due to 90, and 60 was paid, which leaves 30. Without the permission
// the baskets count for nothing: 40 is owed and the record is emptied.
it('an order change counts the baskets of the earlier checkout at once, for those who may take them back', () => {
  const cash = { modifyBasketRecordVOS: [baskets(2, 5)], modifyPaymentAmount: 60 };
  // A function, not a model, because the permissions are read while the order is opened and differ
  // between the two calls.
  const open = () => openOrder(100, cash, {}, CashType.orderChange).model;
  openStallWithPayMethods({ enableBasket: 'true' });
  resetPermissionList([CodeMappingCodePermission.PERMISSION_BASKET_RETURN]);
  expect(open()).toMatchObject({ collectBasketAmount: 10, oweAmount: 30 });
  resetPermissionList([]);
  expect(open()).toMatchObject({ collectBasketAmount: 0, oweAmount: 40, modifyBasketRecordVOS: [] });
});
