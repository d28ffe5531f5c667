/*
 * Checks the page of one repayment, above all when it can be taken back and what is said about it.
 * `open` takes a suitable repayment from the books and returns `show`, which draws the page, and
 * `undo`, which presses the button and confirms. In between, the tests disturb single requests,
 * and then compare the screen, the recorded toasts and the buyer's debt in the books.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import type { RepayDetailParams } from './fetchBuyerRepayDetail';
import { RepayDetail } from './RepayDetail';

/**
 * These three only record their calls. No dialog appears, so a test has to confirm by calling what
 * was passed to it.
 */
const close = jest.spyOn(navigatorTool, 'close').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const confirm = jest.spyOn(Modal, 'showConfirmModal').mockImplementation();
const UNDO = 'vrnOrder/sale/undoRepayment';
const VIEW = 'businessPerformance/repay/view';

async function open(isOnline = false, params: RepayDetailParams = {}) {
  const counter = await openCounter();
  resetPermissionList([CodeMappingCodePermission.PERMISSION_CANCEL_REPAY]);
  // Comparison binds tighter than equality, so this reads `(payMethod >= 10) === isOnline`: with
  // `isOnline` false it finds a repayment whose first method is below 10.
  const repayment = [...counter.books.repayments.values()].find(
    ({ payMethodAmountList }) => payMethodAmountList[0].payMethod >= 10 === isOnline,
  );
  if (!repayment) throw new Error('Nobody has repaid anything');
  const buyer = counter.books.buyersById.get(repayment.buyerUid);
  // `params` come last, so a test can replace the type 'buyerDetail', from which undoing is
  // offered.
  const route = {
    key: 'a',
    name: 'RepayDetail',
    params: { type: 'buyerDetail' as const, uuid: repayment.uuid, ...params },
  };
  const show = async () => {
    render(
      <Provider store={counter.store}>
        <RepayDetail navigation={{ dispatch: jest.fn() } as never} route={route} />
      </Provider>,
    );
    await act(() => counter.settled());
  };
  // Confirms through the `pressConfirm` of the latest dialog. If none was opened, the optional
  // chaining lets the call pass without effect.
  const undo = async () => {
    fireEvent.press(screen.getByText('撤销还款'));
    await act(async () => {
      confirm.mock.lastCall?.[0].pressConfirm?.();
      await counter.settled();
    });
  };
  return { ...counter, repayment, buyer, show, undo };
}

// Forgets the recorded calls but keeps the empty implementations, so counts and `lastCall` start
// anew in each test.
beforeEach(() => jest.clearAllMocks());

test('an undo whose answer is lost ends like any other, once', async () => {
  const { disturb, show, undo, buyer, repayment } = await open();
  // Noted before anything happens, because `buyer` is the object in the books itself and its
  // `creditAmount` changes with the undo.
  const owed = buyer?.creditAmount ?? 0;
  await show();
  // Nothing has arrived at the backend: the repayment still counts.
  disturb(UNDO, () => Promise.reject(new TypeError('Network request failed')));
  await undo();
  expect([close.mock.calls.length, buyer?.creditAmount]).toEqual([0, owed]);
  expect(toast).toHaveBeenLastCalledWith('网络异常,请稍后重试');

  // This time the undo does take effect and just its answer is lost. The debt has to grow by the
  // amount once, and the page has to end as after a success.
  disturb(UNDO, loseAnswer);
  await undo();
  expect(buyer?.creditAmount).toBe(owed + repayment.payMethodAmountList[0].amount);
  expect(close).toHaveBeenCalledTimes(1);
  expect(toast).toHaveBeenLastCalledWith('已撤销还款');
});

test('only a repayment that was undone is called so', async () => {
  const { disturb, ask, show, repayment } = await open();
  disturb(VIEW, () => Response.json({ code: 500, msg: '系统维护中' }, { status: 500 }));
  await show();
  expect(screen.queryByText('还款已被撤销')).toBeNull();
  expect(screen.queryByText('撤销还款')).toBeNull();
  // Undone past the page, which can learn of it only by loading again.
  await ask(`POST main ${UNDO}`, { uuid: repayment.uuid });
  await act(async () => fireEvent.press(screen.getByText('重新刷新')));
  expect(await screen.findByText('还款已被撤销')).toBeTruthy();
  expect(screen.queryByText('撤销还款')).toBeNull();
});

test('what came from a buyer’s phone is never taken back, and nothing is without the right', async () => {
  const online = await open(true);
  await online.show();
  fireEvent.press(screen.getByText('撤销还款'));
  expect(confirm).not.toHaveBeenCalled();
  expect(toast).toHaveBeenLastCalledWith('微信线上还款无法撤销');
  screen.unmount();
  // The page is drawn anew after the right is gone: the orders are still listed, the button is
  // not.
  resetPermissionList([]);
  await online.show();
  expect([screen.queryByText('撤销还款'), screen.getByText(/共1单/)]).toEqual([null, expect.anything()]);
});

// `open` has granted the right, so it is the type alone that takes the button away.
test.each(['home', 'creditRepayment'] as const)('from %s a repayment is only looked at', async (type) => {
  const { show } = await open(false, { type });
  await show();
  expect(screen.queryByText('撤销还款')).toBeNull();
});
