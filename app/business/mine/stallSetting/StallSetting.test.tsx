/*
 * Runs the stall settings page against a real store, with the backend's replies put in by hand.
 * Each test opens the page through open, which logs in, renders and then loads a configuration,
 * and afterwards looks at the switches by their accessibility labels. The store is replaced at
 * each opening, while configManager is shared by the whole file and has to be emptied in between.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import { appActionTypes } from '@/login/appActionTypes';
import { configManager } from '@/login/config/configManager';
import type { RoleGroup } from '@/login/config/roleGroup';
import { refreshLoginData } from '@/login/loginData';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { type Answer, spyOnRequests } from '@/testing/spyOnRequests';
import { StallSetting } from './StallSetting';

const send = spyOnRequests();
let store: AppStore;

const logIn = (stallId: number, type: number, permissionCodeList: string[] = []) =>
  store.dispatch(refreshLoginData({ personId: 5, stallId, type, permissionCodeList }));

/**
 * Fills configManager and tells the store in one step; the dispatch is what makes the selectors of
 * the page read again.
 */
const load = (reply: RoleGroup) =>
  act(() => {
    store.dispatch({ type: appActionTypes.LOADED_CONFIG, configManager: configManager.init(reply) });
  });

/**
 * The configuration is loaded after rendering on purpose: a page that read its values just once
 * would fail here.
 */
async function open(reply: RoleGroup, type = 2, permissions: string[] = []): Promise<void> {
  store = (await createAppStore()).store;
  logIn(9, type, permissions);
  // Removes what an earlier opening left in the shared manager.
  configManager.init({});
  render(
    <Provider store={store}>
      <StallSetting />
      <LayerHost />
    </Provider>,
  );
  load(reply);
}

const switches = () => screen.getAllByRole('switch').map((one) => one.props.accessibilityLabel);
const find = (name: string) => screen.getByRole('switch', { name });
const isOn = (name: string) => find(name).props.accessibilityState.checked;
/**
 * The async act lets the mocked reply and the updates that follow it finish before the test goes
 * on.
 */
const press = (name: string) => act(async () => fireEvent.press(find(name)));

beforeEach(() => jest.clearAllMocks());

test('the smallest edition has few switches; others depend on the stall and the person', async () => {
  // Type 1 is the smallest edition. Broadcast voice is on, yet 语音提示 must stay away, since the
  // edition is decided before the switch's own question.
  await open({ config: { enableBroadcastVoice: 'true' } }, 1);
  expect(switches()).toEqual(['键盘语音提示', '单据显示前欠', '单据显示总欠', '还款']);
  screen.unmount();

  await open({ config: {} });
  const usual = switches();
  expect(usual).toContain('货品库存为0不显示');
  screen.unmount();

  const { PERMISSION_FREE_CUSTOMER } = Permission;
  const permissions = [CodeMappingCodePermission[PERMISSION_FREE_CUSTOMER]];
  await open({ config: { enableBroadcastVoice: 'true' } }, 2, permissions);
  // Compared with the plain opening, the configuration adds the first switch and the permission
  // the second.
  expect(switches().filter((name) => !usual.includes(name))).toEqual(['语音提示', '下单附加费']);
});

test('a switch turns when the backend has taken the change, and for no other stall', async () => {
  await open({ config: { stockZoreUnShow: 'true' } });
  const name = '货品库存为0不显示';
  // The page was there before the configuration.
  expect(isOn(name)).toBe(true);

  // A refusal must leave the switch as it was.
  send.mockResolvedValueOnce({ code: 500, msg: '没有权限' });
  await press(name);
  expect(isOn(name)).toBe(true);

  send.mockResolvedValueOnce({ code: 200 });
  await press(name);
  // The value travels as text, 'false', not as a boolean.
  expect(send.mock.lastCall?.[2]).toEqual({ configKey: 'stockZoreUnShow', configValue: 'false' });
  expect([isOn(name), configManager.getGoodsIsStrongStock()]).toEqual([false, false]);

  // Keeps the promise's resolve function, so the test decides when the reply arrives.
  let answer = (_: Answer) => {};
  send.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await press(name);
  // The switch was off, so the pending request asks for true. Stall 10 logs in before the reply;
  // had the late 200 been applied, the last line would read true.
  act(() => void logIn(10, 2));
  load({ config: {} });
  await act(async () => answer({ code: 200 }));
  expect(configManager.getGoodsIsStrongStock()).toBe(false);
});

test('the usual way to pay is one of the enabled ones', async () => {
  const method = (payMethod: number, description: string, enable: boolean) => ({
    payMethod,
    description,
    enable,
    sort: payMethod,
  });
  // The configured default, 1, is disabled, so the row is expected to show 微信, the first enabled
  // method.
  const payMethodConfigList = [method(1, '现金', false), method(2, '微信', true), method(3, '支付宝', true)];
  await open({ config: { defaultPayMethod: '1' }, payMethodConfigList });
  fireEvent.press(screen.getByText('微信'));
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('微信');

  send.mockResolvedValueOnce({ code: 200 });
  await act(async () => fireEvent.press(screen.getByRole('radio', { name: '支付宝' })));
  // Sent as the text '3' and read back as the number 3.
  expect(send.mock.lastCall?.[2]).toEqual({ configKey: 'defaultPayMethod', configValue: '3' });
  expect(configManager.getDefaultPayMethod()).toBe(3);
});
