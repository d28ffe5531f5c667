import {
  buyerOf,
  figures,
  frozen,
  openOrder,
  openReturn,
  openStallWithPayMethods,
  WECHAT,
} from '@/testing/checkouts';
import {
  changeOrderDiscount,
  changeOrderPayMethod,
  changeOrderPrestore,
  updateCashAmount,
} from '../checkout/amounts/orderAmounts';
import { followCheckout } from './followCheckout';

beforeEach(() => openStallWithPayMethods());

it('another buyer pays without the balance of the one before; fresh figures of the same change nothing', () => {
  const { model, inputs } = openOrder(100, {}, { prestoreAmount: 50 });
  const typed = updateCashAmount(changeOrderPrestore(model, '30', inputs), '20', inputs);
  const fresh = frozen({ ...inputs, buyer: { ...inputs.buyer, prestoreAmount: 60 } });
  expect(followCheckout(typed, inputs, fresh)).toBe(typed);
  const other = frozen({ ...inputs, buyer: buyerOf({ buyerId: 8 }) });
  expect(followCheckout(typed, inputs, other)).toMatchObject({
    prestoreAmountDeduct: 0,
    amount: 20,
    oweAmount: 80,
  });
  const paid = changeOrderPrestore(model, '30', inputs);
  expect(followCheckout(paid, inputs, other)).toMatchObject({ prestoreAmountDeduct: 0, amount: 100 });
});

it('what was paid in part stays so when somebody is chosen who owes the rest', () => {
  const { model, inputs } = openOrder(100, {}, buyerOf({ buyerId: 0 }));
  const mixed = changeOrderPayMethod(updateCashAmount(model, '60', inputs), WECHAT, inputs);
  const typed = updateCashAmount(mixed, '10.5', inputs);
  const followed = followCheckout(typed, inputs, frozen({ ...inputs, buyer: buyerOf({ buyerId: 8 }) }));
  expect(followed).toMatchObject({
    amount: 70.5,
    oweAmount: 29.5,
    payMethodAmountList: typed.payMethodAmountList,
  });

  // Made anew it may be worth less than what was taken.
  const currentCashData = { ...inputs.currentCashData, orderDynamicShowAmount: 50 };
  expect(followCheckout(typed, inputs, frozen({ ...inputs, currentCashData }))).toMatchObject({
    amount: 50,
    oweAmount: 0,
    warning: false,
  });
});

it('a deduction is checked against the balance as it is by now', () => {
  const { model, inputs } = openOrder(100);
  const withBalance = (prestoreAmount: number) => frozen({ ...inputs, buyer: buyerOf({ prestoreAmount }) });
  const deducted = changeOrderPrestore(model, '30', withBalance(20));
  expect(deducted).toMatchObject({ prestoreWarning: true });
  const followed = followCheckout(deducted, withBalance(20), withBalance(50));
  expect(followed).toMatchObject({ prestoreWarning: false, amount: 70 });
  expect(followCheckout(followed, withBalance(50), withBalance(20))).toMatchObject({ prestoreWarning: true });
});

it('an order that was made anew without a line is due with what is left', () => {
  const { model, inputs } = openOrder(100);
  const discounted = changeOrderDiscount(model, '10', true, inputs);
  const currentCashData = { ...inputs.currentCashData, orderDynamicShowAmount: 60 };
  const followed = followCheckout(discounted, inputs, frozen({ ...inputs, currentCashData }));
  expect(figures(followed as typeof model)).toMatchObject({ due: 50, amount: 50, owed: 0 });
});

it('a discount above what is left of an order made anew is no reason to pay money out', () => {
  const { model, inputs } = openOrder(100);
  const discounted = changeOrderDiscount(model, '30', true, inputs);
  const currentCashData = { ...inputs.currentCashData, orderDynamicShowAmount: 20 };
  const followed = followCheckout(discounted, inputs, frozen({ ...inputs, currentCashData }));
  expect(followed).toMatchObject({ discountWarning: true });
});

it('a return lowers a debt that becomes known later, and keeps the chosen method', () => {
  const { model, inputs } = openReturn(75.5);
  expect(model).toMatchObject({ isDebtKnown: false, shitui: 0 });
  const known = frozen({ ...inputs, buyer: buyerOf({ creditAmount: 20.5 }) });
  const followed = followCheckout({ ...model, payMethod: WECHAT }, inputs, known);
  expect(followed).toMatchObject({ dikou: 20.5, shitui: 55, payMethod: WECHAT });
});
