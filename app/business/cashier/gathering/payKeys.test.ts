import { KeyType } from '@/base/common/components/VRNKeyboard2.0/types';
import { CashType } from '@/core/CashType';
import {
  baskets,
  buyerOf,
  CASH,
  frozen,
  openOrder,
  openRepayment,
  openStallWithPayMethods,
} from '@/testing/checkouts';
import {
  changeOrderBaskets,
  changeOrderDiscount,
  changeOrderPrestore,
  updateCashAmount,
} from '../checkout/amounts/orderAmounts';
import { changeRepayBaskets, rePayAmountChange } from '../checkout/amounts/repaymentAmounts';
import type { OrderModel } from '../checkout/amounts/types';
import { getDisabledKeys, getKeyboardType, pressPayKey } from './payKeys';

const { DEFAULT_CASH, DEFAULT_CREDIT } = KeyType;
type Change = (model: OrderModel, inputs: ReturnType<typeof openOrder>['inputs']) => OrderModel;

const untouched: Change = (model) => model;
const pay =
  (typed: string): Change =>
  (model, inputs) =>
    updateCashAmount(model, typed, inputs);
const discount =
  (typed: string): Change =>
  (model, inputs) =>
    changeOrderDiscount(model, typed, true, inputs);
const handBack =
  (count: number): Change =>
  (model, inputs) =>
    changeOrderBaskets(model, [baskets(count, 10)], inputs);
const deduct =
  (typed: string): Change =>
  (model, inputs) =>
    changeOrderPrestore(model, typed, inputs);

beforeEach(() => openStallWithPayMethods());

describe('an order of 100', () => {
  it.each<[string, Change, boolean, KeyType[], string]>([
    ['paid in full', untouched, false, [], 'cash'],
    ['paid in part', pay('60'), false, [DEFAULT_CREDIT], 'cash'],
    ['left owed', pay('0'), false, [DEFAULT_CREDIT], 'cash'],
    ['paid too high', pay('120'), false, [DEFAULT_CASH, DEFAULT_CREDIT], 'cash'],
    ['with too high a discount', discount('101'), false, [DEFAULT_CASH, DEFAULT_CREDIT], 'basketOverCollect'],
    ['with too high a deduction', deduct('51'), false, [DEFAULT_CASH, DEFAULT_CREDIT], 'cash'],
    ['settled by baskets', handBack(10), false, [DEFAULT_CREDIT], 'cash'],
    ['worth less than the baskets', handBack(12), false, [], 'basketOverCollect'],
    ['the same where money is paid out', handBack(12), true, [DEFAULT_CREDIT], 'basketOverCollect'],
  ])('%s has the keys that it needs', (_name, change, refunds, disabled, keyboard) => {
    openStallWithPayMethods({ enableRefund: String(refunds) });
    const { model, inputs } = openOrder(100, {}, { prestoreAmount: 50 });
    const changed = change(model, inputs);
    expect([getDisabledKeys(changed, inputs), getKeyboardType(changed, inputs)]).toEqual([
      disabled,
      keyboard,
    ]);
  });

  it('goes on credit as it is, or with all that has changed it', () => {
    const { model, inputs } = openOrder(100);
    const press = (change: Change) => pressPayKey(change(model, inputs), false, undefined, inputs);
    expect(press(untouched)).toMatchObject({
      kind: 'order',
      params: { isCredit: true, speechAmount: 100, orderNoList: ['A1'] },
    });
    expect(press(discount('10'))).toMatchObject({
      params: { isCredit: true, speechAmount: 90, discountAmount: '10', payMethodAmountList: [] },
    });
    expect(press(handBack(12))).toMatchObject({ params: { isCredit: true, prestoreAmount: 20 } });
  });

  it.each<[string, Change, isCash: boolean, object]>([
    ['pays', untouched, true, { kind: 'order' }],
    ['can’t owe a part', pay('60'), true, { kind: 'chooseBuyer', reason: '临时客户无法赊账' }],
    ['can’t owe all', untouched, false, { kind: 'chooseBuyer', reason: '临时客户无法赊账' }],
    ['pays millions elsewhere', pay('12345678'), true, { kind: 'message', text: '付款金额超出最大限额' }],
    ['presses before the key is seen to be disabled', pay('120'), true, { kind: 'message' }],
  ])('the temporary buyer %s', (_name, change, isCash, outcome) => {
    const { model, inputs } = openOrder(100, {}, { buyerId: 0 });
    expect(pressPayKey(change(model, inputs), isCash, undefined, inputs)).toMatchObject(outcome);
  });
});

it('a change that leaves the earlier payments is confirmed, unless more was paid than it is worth', () => {
  const open = (amount: number) => openOrder(amount, { modifyPaymentAmount: 100 }, {}, CashType.orderChange);
  const { model, inputs } = open(150);
  expect(getKeyboardType(model, inputs)).toBe('orderChange');
  expect(pressPayKey(model, true, 'B2', inputs)).toMatchObject({
    params: { orderNo: 'B2', oweAmount: 50, payMethodAmountList: [] },
  });
  const overpaid = open(80);
  expect(getDisabledKeys(overpaid.model, overpaid.inputs)).toEqual([DEFAULT_CASH]);
});

it('a repayment takes money, or keeps for the buyer what his baskets are worth beyond it', () => {
  const { model, inputs } = openRepayment(500);
  const part = rePayAmountChange(model, '400');
  expect(getDisabledKeys(part, inputs)).toEqual([DEFAULT_CREDIT]);
  expect(pressPayKey(part, true, undefined, inputs)).toMatchObject({
    kind: 'repayment',
    params: { payMethodAmountList: [{ payMethod: CASH, amount: '400' }] },
  });
  const surplus = changeRepayBaskets(model, [baskets(60, 10)], inputs);
  expect(getDisabledKeys(surplus, inputs)).toEqual([]);
  expect(pressPayKey(surplus, false, undefined, inputs)).toMatchObject({ params: { prestoreAmount: 100 } });
  const nobody = frozen({ ...inputs, buyer: buyerOf({ buyerId: 0 }) });
  expect(pressPayKey(model, true, undefined, nobody)).toEqual({
    kind: 'chooseBuyer',
    reason: '请选择赊账客户进行还款',
  });
});
