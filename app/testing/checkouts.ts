import type { CheckoutInputs } from '../business/cashier/checkout/amounts/CheckoutInputs';
import { setModelWithData } from '../business/cashier/checkout/amounts/setModelWithData';
import {
  type GatheringModel,
  OperatorType,
  type OrderModel,
  type PaymentAmounts,
  type RepaymentModel,
} from '../business/cashier/checkout/amounts/types';
import type { BaseBuyerModel, CashData } from '../business/cashier/checkout/state';
import { CashType } from '../core/CashType';
import { configManager } from '../login/config/configManager';

// Checkouts for tests. Everything is frozen, so that whatever writes into a record throws.

export const CASH = 1;
export const WECHAT = 2;

const method = (payMethod: number, sort: number) => ({
  payMethod,
  sort,
  enable: true,
  desc: String(payMethod),
});

export function openStallWithPayMethods(config: Record<string, string> = {}): void {
  configManager.init({ config, payMethodConfigList: [method(CASH, 1), method(WECHAT, 2)] });
}

export function frozen<Value>(value: Value): Value {
  if (typeof value === 'object' && value !== null) Object.values(Object.freeze(value)).forEach(frozen);
  return value;
}

export const buyerOf = (figures: Partial<BaseBuyerModel> = {}): BaseBuyerModel => ({
  buyerId: 7,
  buyerName: '张三',
  creditAmount: 0,
  prestoreAmount: 0,
  ...figures,
});

const inputsOf = (pageType: CashType, currentCashData: CashData, buyer?: Partial<BaseBuyerModel>) =>
  frozen<CheckoutInputs>({ pageType, currentCashData, buyer: buyerOf(buyer), isRepayment: false });

function open(inputs: CheckoutInputs): GatheringModel {
  const model = setModelWithData(inputs);
  if (!model) throw new Error('No checkout');
  return frozen(model);
}

export function openOrder(
  amount: number,
  cash: CashData = {},
  buyer: Partial<BaseBuyerModel> = {},
  type?: CashType,
) {
  const inputs = inputsOf(
    type ?? CashType.cash,
    {
      operatorType: OperatorType.order,
      orderDynamicShowAmount: amount,
      payMethodAmountList: [{ payMethod: CASH, amount }],
      orderNoList: ['A1'],
      ...cash,
    },
    buyer,
  );
  return { inputs, model: open(inputs) as OrderModel };
}

export function openRepayment(
  creditAmount: number,
  buyer: Partial<BaseBuyerModel> = {},
  cash: CashData = {},
) {
  const inputs = inputsOf(
    CashType.repayment,
    { operatorType: OperatorType.repayment, orderDynamicShowAmount: creditAmount, creditAmount, ...cash },
    { creditAmount, ...buyer },
  );
  return { inputs, model: open(inputs) as RepaymentModel };
}

export function openReturn(amount: number, creditAmount?: number, cash: CashData = {}) {
  const inputs = inputsOf(
    CashType.returnGood,
    { operatorType: OperatorType.returnGood, orderDynamicShowAmount: amount, orderNo: 'R1', ...cash },
    { creditAmount },
  );
  const model = open(inputs);
  if (model.operatorType !== OperatorType.returnGood) throw new Error('No return');
  return { inputs, model };
}

export const baskets = (
  basketCount: number | string,
  basketUnitPrice: number | string,
  basketName = '大筐',
) => frozen({ basketName, basketType: 3, creditCount: 9, basketCount, basketUnitPrice });

/** What the screen shows of a payment: the due, what came in by which method, and what stays owed. */
export const figures = (model: PaymentAmounts) => ({
  due: model.orderDynamicShowAmount,
  paid: Object.fromEntries(model.payMethodAmountList.map(({ payMethod, amount }) => [payMethod, amount])),
  amount: model.amount,
  owed: model.oweAmount,
});
