/*
 * Renders the page with a mocked backend and checks how its switches follow the reply: a refusal
 * turns one back and shows the message, an acceptance keeps it and loads the configuration again.
 * `open` sets the user, an empty configuration and a saved printer before it renders, because the
 * page reads these while it mounts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { printerTypeConst } from '@/core/constants';
import { createAppStore } from '@/core/store/createAppStore';
import { configManager } from '@/login/config/configManager';
import { refreshLoginData } from '@/login/loginData';
import { spyOnRequests } from '@/testing/spyOnRequests';
import { PrintConfig } from '../PrintConfig';
import { DesktopPrintSetting } from './DesktopPrintSetting';

const send = spyOnRequests();
const toast = jest.spyOn(Toast, 'show').mockImplementation();

async function open(printerType: number): Promise<void> {
  const { store } = await createAppStore();
  store.dispatch(refreshLoginData({ personId: 5, stallId: 9 }));
  configManager.init({ config: {} });
  // Without a printer of a known kind, the page would render only an empty container and no
  // switches.
  PrintConfig.updatePrinter({ printerType, printerTarget: { id: 1 } });
  render(
    <Provider store={store}>
      <DesktopPrintSetting navigation={{} as never} route={{ key: 'a', name: 'DesktopPrintSetting' }} />
    </Provider>,
  );
}

const states = () => screen.getAllByRole('switch').map((one) => one.props.accessibilityState.checked);
const turn = (name: string) => act(async () => fireEvent.press(screen.getByRole('switch', { name })));

// Clears the recorded calls but keeps the implementations, so `Toast.show` stays replaced in each
// test.
beforeEach(() => jest.clearAllMocks());

test('a switch that the backend refuses turns back and says why', async () => {
  await open(printerTypeConst.jiaboPrinter);
  expect(screen.getByText('佳博打印机设置')).toBeTruthy();
  expect(screen.queryByText('单据样式')).toBeNull();
  // With an empty configuration both switches count as on.
  expect(states()).toEqual([true, true]);

  send.mockResolvedValueOnce({ code: 500, msg: '没有权限' });
  await turn('码单打印设置');
  expect(states()).toEqual([true, true]);
  expect(toast.mock.calls).toEqual([['没有权限']]);
  // A single request shows that a refusal does not load the configuration again.
  expect(send).toHaveBeenCalledTimes(1);
});

test('a switch that is accepted holds for the stall, whose configuration is loaded again', async () => {
  await open(printerTypeConst.desktopPrinter);
  // The same reply answers both the update and the reload after it, so it carries the changed
  // configuration too.
  send.mockResolvedValue({ code: 200, data: { config: { a4PrintMemo: 'false' } } });
  await turn('码单打印设置');
  expect(states()).toEqual([false, true]);
  expect(send.mock.calls[0][2]).toEqual({ configKey: 'a4PrintMemo', configValue: 'false' });
  expect(configManager.getPrintA4PrintMemo()).toBe(false);
});
