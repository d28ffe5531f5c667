import { screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { gatheringCashierRequest } from '@/business/cashier/checkout/checkoutRequests';
import { CashType } from '@/core/CashType';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

test('whoever comes back from a payment without an answer learns that the memo order may be paid', async () => {
  const counter = await openCounter({ orders: 60 });
  const [{ orderNo, orderSaleAmount: amount }] = counter.books.memos.values();
  await counter.store.dispatch(CashAction.createMemoOrder(0, '临时客户', orderNo, () => undefined));
  counter.disturb('order/v640/normalCashier', loseAnswer);
  const payment = {
    type: CashType.cashMemo,
    orderNoList: [orderNo],
    buyerUid: 0,
    buyerName: '临时客户',
    isCredit: false,
    discountAmount: 0,
    overchargeAmount: 0,
    payMethodAmountList: [{ payMethod: 1, amount }],
    speechAmount: amount,
    basketVoList: [],
    replenishCreateTime: null,
  };
  await gatheringCashierRequest(payment, undefined, undefined, () => undefined);
  expect(counter.books.orders.get(orderNo)?.checkout).toBeTruthy();
  while (!Modal.isHidden()) Modal.hidden();

  await openScreen(counter, 'OrderDetailForCode', { p: orderNo });
  screen.getByText('这张码单的收银未收到回复，可能已入账，请到订单列表核对，以免重复收款');
});
