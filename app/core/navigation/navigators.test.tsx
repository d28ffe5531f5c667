import 'react-native-gesture-handler/jestSetup';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { PageContainer } from '@/common/component/page/PageContainer';
import { configManager } from '@/login/config/configManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { addLog } from '../api/addLog';
import { VRNNavigator } from './navigators';
import { navigatorTool } from './navigatorTool';
import type { PageProps } from './pageProps';

jest.mock('../api/addLog', () => ({ addLog: jest.fn(async () => ({ code: 200 })) }));

const calls: string[] = [];
let shown: PageProps;

/** Notes how it is shown and passes its properties on to the test. A press breaks it. */
function MockPage(props: PageProps) {
  const { name } = props.route;
  const [isBroken, setBroken] = useState(name === 'CashHome');
  if (isBroken) throw new Error('broken');
  shown = props;
  return (
    <PageContainer
      onDidFocus={() => calls.push(`${name} shown`)}
      refreshPage={(extra) => calls.push(`${name} refreshed with ${extra}`)}
    >
      <Text onPress={() => setBroken(true)}>{name}</Text>
    </PageContainer>
  );
}

jest.mock('./screens', () => {
  const load = async () => MockPage;
  const never = () => new Promise(() => {});
  return {
    firstScreens: {},
    pieces: [],
    screens: {
      Tabbar: load,
      BuyerManage: load,
      BuyerDetail: load,
      OrderManage: load,
      CashHome: load,
      OrderDetail: never,
    },
  };
});

/** Effects run when a step ends, so what they start is over only after the next one. */
async function settle() {
  for (let step = 0; step < 3; step++) await act(() => jest.advanceTimersByTimeAsync(500));
}

async function push(name: string) {
  const from = shown;
  act(() => navigatorTool.setProps(from).push(name));
  await settle();
}

beforeAll(() => {
  jest.useFakeTimers();
  configManager.init({ config: {} });
});

beforeEach(async () => {
  render(
    <Provider store={legacy_createStore(() => ({ config: { haveConfig: true } }))}>
      <VRNNavigator />
    </Provider>,
  );
  await settle();
  calls.length = 0;
});

test('a refresh mark reaches the page below, with its data, in place of the plain focus', async () => {
  await push('BuyerManage');
  await push('BuyerDetail');
  expect(calls).toEqual(['BuyerManage shown', 'BuyerDetail shown']);
  navigatorTool.setPageNeedRefreshWithRouteName('BuyerManage', 'new credit');
  act(() => navigatorTool.close(shown));
  await settle();
  expect(calls.slice(2)).toEqual(['BuyerManage refreshed with new credit']);
  expect(screen.queryByText('BuyerDetail')).toBeNull();
  expect(navigatorTool.currentNavPageCount()).toBe(1);
});

test('a page that is opened while another leaves by the back key gets its refresh mark', async () => {
  await push('BuyerManage');
  const below = shown;
  await push('BuyerDetail');
  act(() => {
    deviceEvents.emit('hardwareBackPress');
    navigatorTool.setProps(below).push('OrderManage');
  });
  await settle();
  await push('BuyerDetail');
  navigatorTool.setPageNeedRefreshWithRouteName('OrderManage', 'new order');
  calls.length = 0;
  act(() => deviceEvents.emit('hardwareBackPress'));
  await settle();
  expect(calls).toEqual(['OrderManage refreshed with new order']);
  expect(navigatorTool.currentNavPageCount()).toBe(2);
});

test('a page that is closed before its code has arrived is off the page stack', async () => {
  await push('OrderDetail');
  expect(navigatorTool.currentNavPageCount()).toBe(1);
  act(() => deviceEvents.emit('hardwareBackPress'));
  await settle();
  expect(navigatorTool.currentNavPageCount()).toBe(0);
});

test('a page that closes below another one is gone without a movement, and the one below it gets its mark in the end', async () => {
  await push('BuyerManage');
  await push('BuyerDetail');
  const form = shown;
  await push('OrderManage');
  navigatorTool.setPageNeedRefreshWithRouteName('BuyerManage', 'new credit');
  calls.length = 0;
  act(() => navigatorTool.close(form, { navMode: true }));
  expect(screen.queryByText('BuyerDetail', { includeHiddenElements: true })).toBeNull();
  await settle();
  expect([calls, navigatorTool.currentNavPageCount()]).toEqual([[], 2]);
  act(() => deviceEvents.emit('hardwareBackPress'));
  expect(JSON.stringify(screen.toJSON())).not.toContain('translateY');
  await settle();
  expect(calls).toEqual(['BuyerManage refreshed with new credit']);
});

test('the way to the first page empties the page stack', async () => {
  await push('BuyerManage');
  await push('BuyerDetail');
  act(() => navigatorTool.goHome(shown));
  await settle();
  expect(calls.at(-1)).toBe('Tabbar shown');
  expect(navigatorTool.currentNavPageCount()).toBe(0);
});

test('each change moves as its caller chose, whatever brought the page on', async () => {
  const movesUp = () => JSON.stringify(screen.toJSON()).includes('translateY');
  const isDrawn = () => !!screen.queryByText('BuyerManage', { includeHiddenElements: true });
  act(() => navigatorTool.setProps(shown).push('BuyerManage', { navMode: true }));
  expect(movesUp()).toBe(true);
  await settle();
  act(() => navigatorTool.close(shown));
  expect(isDrawn()).toBe(true);
  expect(movesUp()).toBe(false);
  await settle();
  await push('BuyerManage');
  act(() => navigatorTool.close(shown, { navNoAnimation: true }));
  expect(isDrawn()).toBe(false);
  await push('BuyerManage');
  const replaced = shown;
  act(() => {
    navigatorTool.setProps(replaced).push('OrderManage', { navMode: true });
    navigatorTool.close(replaced);
  });
  const moving = screen.root.findAll(
    ({ type, props }) => typeof type === 'string' && JSON.stringify(props.style ?? {}).includes('translateY'),
  );
  expect(moving.some((card) => within(card).queryByText('OrderManage'))).toBe(true);
});

test.each([
  { when: 'at first', route: 'CashHome' },
  { when: 'later', route: 'BuyerDetail' },
])('a page that fails to draw $when is logged, and leads back to the page below', async ({ route }) => {
  jest.spyOn(console, 'error').mockImplementation();
  await push('BuyerManage');
  await push(route);
  if (route === 'BuyerDetail') fireEvent.press(screen.getByText(route));
  expect(jest.mocked(addLog).mock.lastCall?.[0]).toMatchObject({
    messageType: '1',
    message: expect.stringContaining('broken'),
  });
  navigatorTool.setPageNeedRefreshWithRouteName('BuyerManage', 'new credit');
  calls.length = 0;
  fireEvent.press(screen.getByText('返回'));
  await settle();
  expect(calls).toEqual(['BuyerManage refreshed with new credit']);
  expect(navigatorTool.currentNavPageCount()).toBe(1);
});
