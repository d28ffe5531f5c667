/*
 * Tests giving up an account from the visible page down to the requests and the login state.
 * Requests and toasts are replaced by spies, while the store, the dialogs and the logout are real.
 * Each test starts with a new store and a freshly drawn page for the same logged-in person.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import { refreshLoginData } from '@/login/loginData';
import { type Answer, spyOnRequests } from '@/testing/spyOnRequests';
import { CancelAccount } from './CancelAccount';
import { maskPhone } from './maskPhone';

const send = spyOnRequests();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
let store: AppStore;

beforeAll(() => {
  appBaseConfigInfo.envName = 'local';
});

beforeEach(async () => {
  jest.clearAllMocks();
  store = (await createAppStore()).store;
  store.dispatch(refreshLoginData({ personId: 5, stallId: 9, phone: '13800000005' }));
  // `LayerHost` stands beside the page because the confirmation is looked for and pressed on the
  // same screen.
  render(
    <Provider store={store}>
      <CancelAccount />
      <LayerHost />
    </Provider>,
  );
});

const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));
const type = (code: string) => fireEvent.changeText(screen.getByPlaceholderText('请输入验证码'), code);
/**
 * Shortens a call to its method and the path behind `vrnUser/`, as in `get
 * disableStallSmsSend/13800000005`.
 */
const asked = () => send.mock.calls.map(([url, method]) => `${method} ${url.split('vrnUser/')[1]}`);

// Nine digits still get four stars, so the mask hides the length. Seven have nothing between the
// first three and the last four, and the hyphen breaks the run of digits, so both stay whole.
test.each([
  ['13800000005', '138****0005'],
  ['138000005', '138****0005'],
  ['1380005', '1380005'],
  ['0512-6500000', '0512-6500000'],
  ['', ''],
])('the number %s is shown as %s', (phone, shown) => expect(maskPhone(phone)).toBe(shown));

test('the code is asked for once, even if no answer comes', async () => {
  send.mockResolvedValueOnce({ code: 100002, msg: '' });
  await press('获取验证码');
  expect(asked()).toEqual(['get disableStallSmsSend/13800000005']);
  expect(toast.mock.calls).toEqual([['发送失败']]);
  expect(screen.getByText('获取验证码')).toBeTruthy();
});

test('the account is given up with four digits and a second word, and the person is logged out', async () => {
  type('123');
  await press('确定注销');
  expect(screen.queryByText('确定要注销此账号？')).toBeNull();

  // Four digits open the question, but declining it sends nothing.
  type('1234');
  await press('确定注销');
  await press('取消');
  expect(asked()).toEqual([]);

  // A refused code leaves the person logged in and the page ready for another try.
  send.mockResolvedValueOnce({ code: 10003, msg: '验证码错误' });
  await press('确定注销');
  await press('确定');
  expect(store.getState().user.isLoggedIn).toBe(true);

  // A placeholder until the promise below hands over its `resolve`, which lets the test choose
  // when the answer comes.
  let answer = (_: Answer) => {};
  send.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await press('确定注销');
  await press('确定');
  // The page is gone before the answer arrives; the logout must happen all the same.
  screen.unmount();
  await act(async () => answer({ code: 200 }));
  // Two requests: the refused one and the accepted one.
  expect(asked()).toEqual(Array(2).fill('put disableStall/13800000005/1234'));
  expect(store.getState().user.isLoggedIn).toBe(false);
  expect(toast).toHaveBeenLastCalledWith('账号已注销');
});
