/*
 * Drives the real navigator while the screen lock, the printer and the web view are stubs. The
 * first test opens and closes finance pages above a home screen, judging the phone's position by
 * the lock calls that each step leaves in `turns`, and then sends print messages through the props
 * that the stub web view has caught. The second test renders nothing and checks only the address.
 */
import 'react-native-gesture-handler/jestSetup';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { VRNNavigator } from '@/core/navigation/navigators';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { createAppStore } from '@/core/store/createAppStore';
import { configManager } from '@/login/config/configManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { lockLandscape, lockPortrait } from '@/platform/screen';
import type { WebViewProps } from '@/platform/webView';
import { startPrinter } from '@/printing/startPrinter';
import { getFinanceAddress } from './getFinanceAddress';

let home: PageProps;
let mockPage: WebViewProps;

jest.mock('@/platform/screen', () => ({ lockLandscape: jest.fn(), lockPortrait: jest.fn() }));
jest.mock('@/printing/startPrinter');
jest.mock('@/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  },
}));
jest.mock('@/core/navigation/screens', () => ({
  firstScreens: {},
  pieces: [],
  screens: {
    Tabbar: async () => (props: PageProps) => {
      home = props;
      return null;
    },
    FinanceWeb: async () => jest.requireActual('./FinanceWeb').FinanceWeb,
  },
}));

/** Effects run when a step ends, so what they start is over only after the next one. */
async function settle() {
  // Three rounds make 1500 ms of fake time, enough for effects that start timers or further
  // effects.
  for (let step = 0; step < 3; step++) await act(() => jest.advanceTimersByTimeAsync(500));
}

const turns: string[] = [];

test('the phone lies across as long as a finance page is on show, and a double tap prints its figures once', async () => {
  jest.useFakeTimers();
  jest.mocked(lockLandscape).mockImplementation(() => void turns.push('landscape'));
  jest.mocked(lockPortrait).mockImplementation(() => void turns.push('portrait'));
  const { store } = await createAppStore();
  configManager.init({ config: {} });
  const app = render(
    <Provider store={store}>
      <VRNNavigator />
    </Provider>,
  );
  await settle();
  const step = async (move: () => void) => {
    act(move);
    await settle();
    // Emptying the list keeps steps apart, and only the last call counts: 'portrait' followed by
    // 'landscape' leaves the phone in landscape. A step without a lock call gives undefined.
    return turns.splice(0).at(-1);
  };
  // The second call in a row stacks another finance page on the first, so the first close uncovers
  // a finance page and only the second one reaches home.
  const open = () => navigatorTool.setProps(home).push('FinanceWeb', { title: '报表', url: 'a' });
  const close = () => deviceEvents.emit('hardwareBackPress');

  expect(await step(open)).toBe('landscape');
  expect(await step(open)).toBe('landscape');
  expect(await step(close)).toBe('landscape');
  expect(await step(close)).toBe('portrait');
  expect(await step(open)).toBe('landscape');

  const print = JSON.stringify({ name: 'printMemoStat', data: { printType: 'buyer' } });
  // A double tap.
  for (const _tap of [1, 2]) mockPage.onMessage?.(print, mockPage.uri);
  expect(startPrinter).toHaveBeenCalledTimes(1);
  // Nothing covers the page here, so portrait has to come from the cleanup of the effect in
  // `FinanceWeb`.
  expect(await step(() => app.unmount())).toBe('portrait');
});

// `title` and `showHeader` stay out, and so does the undefined `no`. Nested values get one key per
// leaf, so `to: [2]` inside `range` becomes `range[to][0]=2` before encoding, and the query
// already in `url` is continued with "&".
test('the page gets everything that the screen was opened with', () => {
  appBaseConfigInfo.envName = 'portal';
  const params = {
    title: '报表',
    url: 'a?b=1',
    showHeader: true,
    range: { from: 1, to: [2] },
    word: 'x&y',
    no: undefined,
  };
  expect(getFinanceAddress(params)).toBe(
    'https://finance.example.invalid/a?b=1&openType=app&range%5Bfrom%5D=1&range%5Bto%5D%5B0%5D=2&word=x%26y&enableRevocationRepay=false',
  );
});
