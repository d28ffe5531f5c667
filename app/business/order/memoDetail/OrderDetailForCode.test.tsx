/*
 * Runs the memo order page against a simulated counter whose books the tests can change behind the
 * page's back. The cases cover a payment whose answer got lost, changes and deletions by a
 * colleague, and sharing from a page that has been covered meanwhile. Requests are disturbed
 * through `counter`, and the outcome is read from the screen, the books or the navigation's
 * `dispatch`.
 */
import { act, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { gatheringCashierRequest } from '@/business/cashier/checkout/checkoutRequests';
import { CashType } from '@/core/CashType';
import { noteBooksChange, showLateChange } from '@/core/http/booksRevision';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { vrnEnv } from '@/platform/vrnEnv';
import { UMShareModule } from '@/platform/weChat';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

test('whoever comes back from a payment without an answer learns that the memo order may be paid', async () => {
  const counter = await openCounter({ orders: 60 });
  const [{ orderNo, orderSaleAmount: amount }] = counter.books.memos.values();
  await counter.store.dispatch(CashAction.createMemoOrder(0, '临时客户', orderNo, () => undefined));
  // The payment reaches the books and only its answer is lost, as the check on `checkout` below
  // confirms.
  counter.disturb('order/v640/normalCashier', loseAnswer);
  // One payment method covers the whole sale amount, with no discount or surcharge.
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
  // Without this the test could pass on a payment that never arrived, and the warning would have
  // nothing to warn of.
  expect(counter.books.orders.get(orderNo)?.checkout).toBeTruthy();
  // Closes whatever dialogs the failed payment has left, so that the text looked for below comes
  // from opening the page.
  while (!Modal.isHidden()) Modal.hidden();

  // The number is the one that was paid for, and by it the page finds the open payment try and
  // picks this warning over the plain failure.
  await openScreen(counter, 'OrderDetailForCode', { p: orderNo });
  screen.getByText('这张码单的收银未收到回复，可能已入账，请到订单列表核对，以免重复收款');
});

test('a memo order that stays on show is as a colleague has left it, or says that it may be old', async () => {
  const counter = await openCounter({ orders: 60 });
  const [memo] = counter.books.memos.values();
  const { comeBack, dispatch } = await openScreen(counter, 'OrderDetailForCode', { p: memo.orderNo });
  await comeBack();
  /** As when the app comes back to the front. */
  const catchUp = () =>
    act(async () => {
      // The change is noted first and shown second. Waiting inside `act` lets the reload finish
      // and be drawn before the next check.
      noteBooksChange();
      showLateChange();
      await counter.settled();
    });
  // Written straight into the books, so the page can learn of it only by loading again.
  memo.remark = '多要两筐';
  await catchUp();
  screen.getByText('多要两筐');

  // A lost answer doesn't say that the order is gone, so the page keeps what it has and adds the
  // notice.
  counter.breakDown('cartMemo/app/view', loseAnswer);
  await catchUp();
  screen.getByText('多要两筐');
  screen.getByText('刷新失败，数据可能不是最新');

  // The connection has to work again before the deletion: only a real answer that the order is
  // missing makes the page leave.
  counter.mend();
  counter.books.memos.delete(memo.orderNo);
  await catchUp();
  // One call in the whole test means that neither the fresh load nor the lost answer closed the
  // page.
  expect(dispatch).toHaveBeenCalledTimes(1);
});

test('a memo order that a colleague has deleted leaves once it can’t be paid', async () => {
  const counter = await openCounter({ orders: 60 });
  // The bar offers 收银 only to holders of this permission, and reads it when it mounts, so it is
  // set before the page opens.
  resetPermissionList([CodeMappingCodePermission[Permission.PERMISSION_CREATE_ORDER]]);
  const [orderNo] = counter.books.memos.keys();
  const { comeBack, dispatch } = await openScreen(counter, 'OrderDetailForCode', { p: orderNo });
  await comeBack();
  // Deleted after the page has loaded, so the button is still there to press.
  counter.books.memos.delete(orderNo);
  await pressButton(counter, '收银');
  expect(dispatch).toHaveBeenCalledTimes(1);
});

test('its picture opens no WeChat over what somebody does who has left meanwhile', async () => {
  // The answer comes as JSON text and says that WeChat is installed, so sharing isn't stopped at
  // that point.
  jest.spyOn(vrnEnv, 'isWXAppInstalled').mockImplementation((answer) => answer('{"success":true}'));
  const shareImage = jest.spyOn(UMShareModule, 'wxShareImage').mockImplementation();
  const counter = await openCounter({ orders: 60 });
  const [orderNo] = counter.books.memos.keys();
  const { comeBack, cover } = await openScreen(counter, 'OrderDetailForCode', { p: orderNo });
  await comeBack();
  await pressButton(counter, '分享');
  // The first share shows that the picture does reach WeChat while the page is on top. Otherwise
  // the unchanged count at the end would prove nothing.
  expect(shareImage).toHaveBeenCalledTimes(1);
  // Another page covers this one after the picture has been asked for and before its answer is
  // given, so the picture arrives when the user is elsewhere.
  counter.disturb('share/image/memo', (answer) => {
    cover('CashHome');
    return answer();
  });
  await pressButton(counter, '分享');
  // Still the one call from before: the second picture was not handed on.
  expect(shareImage).toHaveBeenCalledTimes(1);
});
