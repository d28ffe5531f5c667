import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { bookSlip } from '@/business/buyer/creditSlip/bookSlip';
import { undoRepayment } from '@/business/buyer/repayments/undoRepayment';
import { gatheringRepaymentRequest } from '@/business/cashier/checkout/checkoutRequests';
import { cancelOrder } from '@/business/order/orderDetail/cancelOrder';
import { changeOrder } from '@/business/order/orderDetail/changeOrder';
import type { OrderDetailPageData } from '@/business/order/orderDetail/OrderDetailPageData';
import type { OrderPage } from '@/business/order/orderDetail/OrderPage';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openTestPages } from '@/testing/openTestPages';
import { ORDER_TYPE } from '../constants';
import { RefusalCode } from '../http/RefusalCode';

// Something was booked unheard, found in the books and undone there. The next one counts for itself.

const toast = jest.spyOn(Toast, 'show').mockImplementation();
const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
beforeEach(() => tip.mockClear());

it('a repayment is booked after an unheard one was undone', async () => {
  const { books, disturb } = await openCounter();
  const buyer = books.buyers[3];
  const owed = buyer.creditAmount;
  const repay = (amount: number) =>
    gatheringRepaymentRequest(
      amount,
      buyer.name,
      {
        buyerUid: buyer.personId,
        discountAmount: 0,
        prestoreAmount: 0,
        remark: '',
        payMethodAmountList: [{ payMethod: 1, amount }],
        basketVoList: [],
      },
      () => undefined,
    );
  disturb('repayment/add', loseAnswer);
  await repay(100);
  const [{ uuid }] = [...books.repayments.values()].slice(-1);
  await undoRepayment({ uuid, buyerUid: buyer.personId });
  await repay(120);
  expect(buyer.creditAmount).toBe(owed - 120);
});

it('what a colleague has undone is refused with the reason, and goes in when it is sent once more', async () => {
  const { books, disturb, ask } = await openCounter();
  const { personId: buyerUid, name } = books.buyers[1];
  const slip = { buyerUid, remark: '', imgs: [], creditTime: 0, creditAmount: '50' };
  const send = () => bookSlip(1, name, slip, () => undefined);
  disturb('order/bt/add', loseAnswer);
  await send();
  const [{ orderNo }] = [...books.slips.values()].slice(-1);
  await ask(`PUT main vrnOrder/sale/v408/cancelOrRefundOrder/${orderNo}`, {});
  expect((await send()).code).toBe(RefusalCode.DONE_ALREADY);
  expect(toast).toHaveBeenLastCalledWith(expect.stringContaining('后来被作废'));
  expect(books.buyers[1].creditAmount).toBe(0);
  await send();
  expect(books.buyers[1].creditAmount).toBe(50);
});

it('a credit slip is booked after an unheard one was made void', async () => {
  const { books, disturb, store, settled } = await openCounter();
  const { personId: buyerUid, name: buyerName, debts } = books.buyers[1];
  const slip = { buyerUid, remark: '', imgs: [], creditTime: 0 };
  const book = (creditAmount: string) =>
    bookSlip(Number(creditAmount), buyerName, { ...slip, creditAmount }, () => undefined);
  disturb('order/bt/add', loseAnswer);
  await book('50');
  const [{ orderNo }] = books.buyers[1].debts.slice(debts.length);
  jest.spyOn(Modal, 'showConfirmModal').mockImplementationOnce(({ pressConfirm }) => pressConfirm?.());
  const order = { orderNo, buyerUid, handId: 0, orderType: ORDER_TYPE.whiteOrder } as OrderDetailPageData;
  cancelOrder(order, { dispatch: store.dispatch, reload: () => undefined } as unknown as OrderPage);
  await settled();
  await book('80');
  expect(books.buyers[1].creditAmount).toBe(80);
});

it.each([
  ['another buyer', 2, 50],
  ['the same buyer', 1, 100],
])('a credit slip is entered again after one of %s was opened to be changed', async (_whose, place, owed) => {
  const { books, disturb } = await openCounter();
  const { personId: buyerUid, name: buyerName } = books.buyers[1];
  const slip = { buyerUid, remark: '', imgs: [], creditTime: 0, creditAmount: '50' };
  const book = (formId: number) => bookSlip(formId, buyerName, slip, () => undefined);
  disturb('order/bt/add', loseAnswer);
  await book(1);
  const found = { orderType: ORDER_TYPE.whiteOrder, buyerUid: books.buyers[place].personId, imgs: [] };
  const page = openTestPages('OrderDetail').topProps({});
  changeOrder(found as unknown as OrderDetailPageData, page as unknown as OrderPage);
  await book(2);
  expect(books.buyers[1].creditAmount).toBe(owed);
});
