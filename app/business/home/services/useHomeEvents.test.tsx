/*
 * Runs the hook alone, without a home page, and talks to it through the same events that the app
 * emits. Toasts, pushes and the logout are replaced by mocks, and fake timers stand in for the
 * wait before a banner. Unmounting the hook plays the part of the logout.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { VrnToast } from '@/base/common/components/VRNToast/VrnToast';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { createAppStore } from '@/core/store/createAppStore';
import { homeEventKeys } from '@/login/homeEventKeys';
import { logOut } from '@/login/logOut';
import { deviceEvents } from '@/platform/deviceEvents';
import { useHomeEvents } from './useHomeEvents';

// Jest lifts this above the imports, so the hook gets the mock, too. It returns a plain action
// because the hook dispatches the result to a real store.
jest.mock('@/login/logOut', () => ({ logOut: jest.fn(() => ({ type: 'logOut' })) }));

const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const showTip = jest.spyOn(VrnToast, 'showTip').mockImplementation();
let leave: () => void;

beforeEach(async () => {
  jest.useFakeTimers();
  // Clears the recorded calls but keeps the empty implementations, which are set only once above.
  jest.clearAllMocks();
  const { store } = await createAppStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  // Keeps the unmount function, so that a test can decide when the hook goes.
  leave = renderHook(() => useHomeEvents({ dispatch: jest.fn() } as never), { wrapper }).unmount;
});

/**
 * Without a number there is no order to open, which the tests use for the second case.
 */
const enterCredit = (orderNo: string | null) =>
  deviceEvents.emit(homeEventKeys.IMPORT_HISTOTY_CREDIT, {
    newData: { orderNo, creditAmount: 80, buyerName: '王建军' },
  });

it('tells of an entered credit once its page has gone, and leads to it if it has a number', () => {
  enterCredit('B1');
  expect(showTip).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(500));
  // The third argument is what a tap on the banner runs; it is called by hand below.
  const [, amount, open, extra] = showTip.mock.calls[0];
  expect([amount, extra]).toEqual([80, { buyerName: '王建军' }]);
  open?.(10);
  expect(push).toHaveBeenCalledWith('OrderDetail', { p: 'B1', tag: 'cashHome' });

  enterCredit(null);
  act(() => jest.advanceTimersByTime(500));
  // calls[1] is the second banner. It has a handler as well, but without a number that does
  // nothing, so the count of pushes stays at 1.
  showTip.mock.calls[1][2]?.(10);
  expect(push).toHaveBeenCalledTimes(1);
});

it('opens the pages that others name, and ends the login with a cancelled download', () => {
  deviceEvents.emit(homeEventKeys.JUMP_PAGE, { routeName: 'TotalCreditList' });
  expect(push).toHaveBeenCalledWith('TotalCreditList');
  deviceEvents.emit('EVENT_CANCEL_DOWNLOAD_APK');
  expect(logOut).toHaveBeenCalled();
});

it('takes its dialog along at the logout, and shows nothing afterwards', () => {
  // Opened by somebody other than the hook: the clean-up closes whichever dialog is up.
  act(() => Modal.showTip({ message: '提示' }));
  enterCredit('B1');
  act(leave);
  expect(Modal.isHidden()).toBe(true);
  // Passes the moment when the banner would have come, to prove that its timer was stopped.
  act(() => jest.advanceTimersByTime(500));
  expect(showTip).not.toHaveBeenCalled();
});
