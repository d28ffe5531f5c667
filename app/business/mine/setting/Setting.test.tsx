/*
 * Tests the settings page against a real store, configuration and saved printer; requests,
 * navigation, toasts and the hand POS check are spies. `open` puts a person and a configuration in
 * place and draws the page, after which the tests press rows or dispatch actions. The saved
 * printer and the configuration outlive a single test, so they are reset or set anew each time.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { printerTypeConst } from '@/core/constants';
import { appContext } from '@/core/context/appContext';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import type { RoleGroup } from '@/login/config/roleGroup';
import { clearPrinter, getPrinter, updatePrinter } from '@/login/config/savedPrinter';
import { refreshLoginData } from '@/login/loginData';
import { myActionTypes } from '@/login/state';
import type { LoginRecord } from '@/login/UserInfo';
import { phonePrinters } from '@/platform/printers';
import { spyOnRequests } from '@/testing/spyOnRequests';
import { Setting } from './Setting';

const { cloudPrinter, jiaboPrinter, desktopPrinter, bluetoothPrinter } = printerTypeConst;
const send = spyOnRequests();
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const isHandPos = jest.spyOn(phonePrinters, 'isHandPos');

let store: AppStore;

/**
 * What sets a case apart from the usual one: the owner, with an empty `config`, on a phone that is
 * no hand POS.
 */
interface Situation {
  person?: LoginRecord;
  reply?: RoleGroup;
  handPos?: boolean;
}

const owner: LoginRecord = { personId: 5, stallId: 9, type: 2, adminFlag: true, accessToken: 'mine' };
/**
 * Type 3 is saved as `cloudPrinter`, as the table in the print settings test shows.
 */
const cloud = { id: 7, type: 3, selected: true };

/**
 * Person and configuration have to be in place before `render`, because the page reads them while
 * it is drawn.
 */
async function open({ person, reply = { config: {} }, handPos = false }: Situation = {}): Promise<void> {
  isHandPos.mockResolvedValue(handPos);
  store.dispatch(refreshLoginData({ ...owner, ...person }));
  configManager.init(reply);
  render(
    <Provider store={store}>
      <Setting navigation={{} as never} route={{ key: 'a', name: 'Setting' }} />
      <LayerHost />
    </Provider>,
  );
  // An empty step that lets promises already answered, such as the hand POS check, reach the page
  // before the test goes on.
  await act(async () => undefined);
}

/**
 * Finds by role, so a title that can be read but not pressed would fail here.
 */
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));

beforeEach(async () => {
  jest.clearAllMocks();
  send.mockResolvedValue({ code: 200 });
  store = (await createAppStore()).store;
  // Logs the owner in before the printer is cleared; `open` may then replace single fields of that
  // login.
  store.dispatch(refreshLoginData(owner));
  clearPrinter();
});

const titles = [
  ...['连接打印机/蓝牙秤', '打印设置', '功能设置', '溯源设置', '账号安全', '商户认证', '注销账号'],
];

// An employee differs from the owner by the missing row for closing the account. A reply without
// `config` stands for loading: tracing is offered and the printer rows are not. A hand POS hides
// both printer rows until the stall has a printer of its own.
test.each<[string, Situation, string]>([
  ['the owner', {}, '连接打印机/蓝牙秤 打印设置 功能设置 账号安全 商户认证 注销账号'],
  ['an employee', { person: { adminFlag: null } }, '连接打印机/蓝牙秤 打印设置 功能设置 账号安全 商户认证'],
  ['a stall of the smallest edition', { person: { type: 1 } }, '功能设置 账号安全'],
  ['a stall that is still loading', { reply: {} }, '功能设置 溯源设置 账号安全 商户认证 注销账号'],
  ['a hand POS', { handPos: true }, '功能设置 账号安全 商户认证 注销账号'],
  [
    'a hand POS beside a printer of the stall',
    { handPos: true, reply: { config: { openTraceability: 'true' }, stallPrinterVOS: [cloud] } },
    titles.join(' '),
  ],
])('%s gets the rows that make sense', async (_, situation, shown) => {
  await open(situation);
  // Filters the fixed list by what is on screen, so the expected text follows the order of
  // `titles`.
  expect(titles.filter((title) => screen.queryByText(title)).join(' ')).toBe(shown);
});

// The first two cases take the stall's selected printer, the next two show that a printer saved on
// this device goes before it. With none selected and none saved, a toast replaces the page.
test.each([
  ['a stall printer that is selected', { id: 7, type: 8, selected: true }, undefined, 'DesktopPrintSetting'],
  ['a cloud printer that is selected', cloud, undefined, 'MemoPrintSetting'],
  ['the A4 printer of this device', cloud, desktopPrinter, 'DesktopPrintSetting'],
  ['a Bluetooth printer of this device', cloud, bluetoothPrinter, 'MemoPrintSetting'],
  ['no printer', { ...cloud, selected: false }, undefined, undefined],
])('with %s the print settings are those of its kind', async (_, stallPrinter, printerType, route) => {
  // Saved before `open`, so the test also shows that the stall's configuration leaves the device's
  // own printer in place.
  if (printerType) updatePrinter({ printerType, printerTarget: { id: 1 } });
  await open({ reply: { config: { posPrintA4: 'true' }, stallPrinterVOS: [stallPrinter] } });
  // What a configuration brings along may have been forgotten since.
  if (!printerType) clearPrinter();
  await press('打印设置');
  expect(push.mock.calls.map(([name]) => name)).toEqual(route ? [route] : []);
  expect(toast.mock.calls).toEqual(route ? [] : [['请先设置打印机']]);
  const taken = { 3: cloudPrinter, 8: jiaboPrinter }[stallPrinter.type];
  // The device's printer stays what it was. Otherwise the press has saved the selected one: type 8
  // becomes `jiaboPrinter`, type 3 `cloudPrinter`, and without a route nothing is saved.
  expect(getPrinter()?.printerType).toBe(printerType ?? (route && taken));
});

test('the connection is told of what prints and weighs now', async () => {
  await open({ reply: { config: {}, stallPrinterVOS: [cloud] } });
  // A cloud printer counts as connected without any Bluetooth check.
  expect(screen.getByText('已连接小票打印机')).toBeTruthy();
  const change = (action: object) => act(() => void store.dispatch(action as never));
  change({ type: 'USER_SCALE_STATUS_CHANGE', enable: true, isDeviceConnected: true });
  expect(screen.getByText('已连接小票打印机/蓝牙秤')).toBeTruthy();
  change({ type: 'USER_PRINTER_STATUS_CHANGE', enable: false });
  expect(screen.getByText('已连接蓝牙秤')).toBeTruthy();
  // The scale is still enabled but no longer connected, and it is the connection that counts.
  change({ type: 'USER_SCALE_STATUS_CHANGE', enable: true, isDeviceConnected: false });
  expect(screen.getByText('未连接')).toBeTruthy();
});

test('goods can be traced once the stall is certified', async () => {
  await open({ reply: { config: { openTraceability: 'true' } } });
  // Puts stall information into the store as an answer of the backend would.
  const learn = (stallInfo: object) =>
    act(() => void store.dispatch({ type: myActionTypes.FETCH_STALL_INFO, data: { stallInfo } }));
  // Known, but without `auth`: this leads to the offer to certify, unlike information that is
  // missing altogether.
  learn({});
  await press('溯源设置');
  await press('去认证');
  expect(push).toHaveBeenLastCalledWith(
    'PublicWeb',
    expect.objectContaining({ url: 'app-business-certification' }),
  );
  // The same row now opens the tracing page directly, without the page being drawn anew.
  learn({ auth: true });
  await press('溯源设置');
  expect(push).toHaveBeenLastCalledWith(
    'PublicWeb',
    expect.objectContaining({ url: 'app-goodstrace-management' }),
  );
});

test('nobody is sent to certify a stall of which nothing is known yet', async () => {
  // The page's own request fails, so the store never gets any stall information.
  send.mockResolvedValue({ code: 500, msg: '' });
  await open({ reply: { config: { openTraceability: 'true' } } });
  await press('溯源设置');
  expect(toast).toHaveBeenLastCalledWith('商行信息未加载，请稍后重试');
  expect(screen.queryByText('去认证')).toBeNull();
});

test('whoever logs out ends the own session, and doesn’t wait for it', async () => {
  await open();
  appContext.appBaseConfigInfo.envName = 'local';
  // Notes the token in force at the moment of the logout request. It has to be the old one, so the
  // request must start before the login is cleared.
  const tokens: string[] = [];
  send.mockImplementation((url) => {
    if (url.endsWith('logoutByToken')) tokens.push(appContext.accessToken);
    // Never settles; a logout that waited for its answer would leave the person logged in below.
    return new Promise(() => undefined);
  });
  await press('退出登录');
  // The first press merely opens the question.
  expect(tokens).toEqual([]);
  await press('确定');
  expect(tokens).toEqual(['mine']);
  expect(appContext.accessToken).toBe('');
  expect(store.getState().user.isLoggedIn).toBe(false);
});
