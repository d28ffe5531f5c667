/*
 * Tests the naming of a stall from the tap on share to the saved name, with a store and a dialog
 * that are real; the requests, the toast and `next` are mocked. `logIn` sets the stall, `ask`
 * opens the form if one is needed, and `submit` presses its confirming button. The login data
 * outlives a test, so each one that needs a stall logs in first, and the dialog is closed after
 * each.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { appContext, type StallInfo } from '@/core/context/appContext';
import { HttpMethodType } from '@/core/http/ApiResult';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import { refreshLoginData } from '@/login/loginData';
import { UserInfoManager } from '@/login/UserInfoManager';
import { spyOnRequests } from '@/testing/spyOnRequests';
import { checkStallNameShare } from './checkStallNameShare';
import { checkStallName } from './stallNameRules';

const send = spyOnRequests();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const next = jest.fn();
const PHONE = '13800000001';

let store: AppStore;

const user = () => UserInfoManager.getInstance();
const nameField = () => screen.getByPlaceholderText('请输入商行名称(必填)');
const addressField = () => screen.getByPlaceholderText('请输入商行地址');

/**
 * The two phone numbers differ so that a request shows which was taken: the stall's own, or the
 * login's when the stall's is unknown. `stallInfo` is set after the dispatch, so it has the last
 * word.
 */
function logIn(stallName: string, stallInfo: StallInfo = { stallPhone: PHONE, address: 'A区12号' }): void {
  const login = { personId: 5, stallId: 9, phone: '13900000002', stallName };
  store.dispatch(refreshLoginData(login));
  appContext.stallInfo = stallInfo;
}

const ask = (editOnly = false) => act(() => checkStallNameShare(store.dispatch, next, editOnly));

async function submit(title = '去分享'): Promise<void> {
  await act(async () => fireEvent.press(screen.getByText(title)));
}

beforeEach(async () => {
  jest.clearAllMocks();
  send.mockResolvedValue({ code: 200 });
  store = (await createAppStore()).store;
  render(<LayerHost />);
});
afterEach(() => act(() => Modal.hidden()));

// Twelve characters pass and thirteen don't. A blank and both commas, narrow and wide, are
// refused, while -, @, / and wide brackets are allowed.
test.each([
  ['青'.repeat(12), ''],
  ['青'.repeat(13), '商行名称不得超过12个字'],
  ['', '请输入商行名称'],
  ['青禾 1', '不得包含特殊字符'],
  ['青禾,1', '不得包含特殊字符'],
  ['青禾，1', '不得包含特殊字符'],
  ['青禾-A1@/（新）', ''],
])('the name %j', (stallName, fault) => {
  expect(checkStallName({ stallName, address: '' })).toEqual({ stallName: fault, address: '' });
});

test('a stall with a name shares at once, and so does everybody who can rename nothing', () => {
  logIn('青禾');
  ask();
  logIn(PHONE);
  checkStallNameShare(undefined, next);
  expect(next).toHaveBeenCalledTimes(2);
  expect(Modal.isHidden()).toBe(true);
});

test('a stall that is called by its phone number is asked until it has a name, and keeps its address', async () => {
  logIn(PHONE);
  ask();
  expect([nameField().props.value, addressField().props.value]).toEqual(['', '']);
  await submit();
  screen.getByText('请输入商行名称');
  expect(send).not.toHaveBeenCalled();

  fireEvent.changeText(nameField(), '青禾');
  // Holds for one reply: the first submit fails and may change neither the name nor call `next`,
  // and the second gets the 200 from `beforeEach`.
  send.mockResolvedValueOnce({ code: 500, msg: '名称重复' });
  await submit();
  expect(toast.mock.calls).toEqual([['名称重复']]);
  expect([user().getStallName(), next.mock.calls]).toEqual([PHONE, []]);

  await submit();
  // The address field was empty and untouched, so the known address is sent along.
  expect(send.mock.lastCall?.[2]).toEqual({ stallName: '青禾', stallPhone: PHONE, address: 'A区12号' });
  expect([user().getStallName(), next.mock.calls.length]).toEqual(['青禾', 1]);
});

test('whoever isn’t let name the stall, as somebody else has done so, shares under that name', async () => {
  logIn(PHONE);
  ask();
  fireEvent.changeText(nameField(), '青禾二');
  // The save is refused, and the GET then brings the name that the stall has by now.
  send.mockImplementation(async (_url, method) =>
    method === HttpMethodType.GET
      ? { code: 200, data: { stallName: '青禾', stallPhone: PHONE } }
      : { code: 4001, msg: '商行信息请联系客服修改' },
  );
  await submit();
  await waitFor(() => expect(user().getStallName()).toBe('青禾'));
  act(() => Modal.hidden());
  // The name no longer equals the phone number, so this call goes straight to `next`.
  ask();
  expect(next).toHaveBeenCalledTimes(1);
});

// `typed` is undefined where the field is left alone and '' where it is cleared. In the last row
// `toEqual` accepts a body with or without the `address` key, as it ignores undefined values.
test.each<[string, StallInfo, string | undefined, object]>([
  [
    'untouched',
    { stallPhone: PHONE, address: 'A区12号' },
    undefined,
    { stallPhone: PHONE, address: 'A区12号' },
  ],
  ['emptied', { stallPhone: PHONE, address: 'A区12号' }, '', { stallPhone: PHONE, address: '' }],
  ['unknown', {}, undefined, { stallPhone: '13900000002', address: undefined }],
])('an address that is %s', async (_name, stallInfo, typed, sent) => {
  logIn('旧名', stallInfo);
  ask(true);
  expect([nameField().props.value, addressField().props.value]).toEqual(['旧名', stallInfo.address ?? '']);
  fireEvent.changeText(nameField(), '新名');
  if (typed !== undefined) fireEvent.changeText(addressField(), typed);
  await submit('确定');
  expect(send.mock.calls.map(([, , body]) => body)).toEqual([{ stallName: '新名', ...sent }]);
  expect([store.getState().user.userInfo?.stallName, next.mock.calls.length]).toEqual(['新名', 1]);
  expect(Modal.isHidden()).toBe(true);
});

test('an answer that comes after a stall switch renames nothing', async () => {
  let answer: (reply: object) => void = () => {};
  // The reply stays open until the test gives it, so the stall can change from 9 to 10 while the
  // save is under way. The late success may then neither rename stall 10 nor call `next`.
  send.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  logIn(PHONE);
  ask();
  fireEvent.changeText(nameField(), '青禾');
  await submit();
  store.dispatch(refreshLoginData({ personId: 5, stallId: 10, stallName: '别家' }));
  await act(async () => answer({ code: 200 }));
  expect([user().getStallName(), next.mock.calls]).toEqual(['别家', []]);
});
