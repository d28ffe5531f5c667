/*
 * Checks how the counter page loads its column and its goods: which requests go out, how often,
 * and what is on show in between. Each test gets a fresh counter, disturbs or holds back an answer
 * if needed, renders the page and then compares the count of requests with what can be seen.
 * Disturbances have to be set before the request they are meant for, so they come before the page
 * is opened.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { PageProps } from '@/core/navigation/pageProps';
import { UserInfoManager } from '@/login/UserInfoManager';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { CashHome } from './CashHome';
import { goToCounter } from './goToCounter';

// Keeps the tests from playing sound; Jest lifts this call above the imports, so the page gets the
// mock.
jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

const COLUMN = 'batch/cashier/list';
const GOODS = 'cashier/product/list';

const navigation = {
  dispatch: jest.fn(),
  isFocused: () => true,
  canGoBack: () => true,
  addListener: () => () => undefined,
};
const page = { navigation, route: { key: 'a', name: 'CashHome', params: {} } } as unknown as PageProps;

let counter: Counter;
const isShown = (text: string) => screen.queryAllByText(text).length > 0;
/** What the cashier sees: the column, the goods. */
const sight = () => [isShown('全部批次'), isShown('小白菜')];
/**
 * Other requests are left out, so the counts below are of column and goods alone.
 */
const asked = () => counter.requests.map(({ path }) => path).filter((path) => [COLUMN, GOODS].includes(path));

/** Holds the next answer to this path back. */
function hold(path: string) {
  let release = () => {};
  // The executor runs at once, so the resolver is already in place when the outer function
  // returns.
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  counter.disturb(path, async (answer) => {
    await released;
    return answer();
  });
  // Waits inside act until the counter has settled, so that the updates set off by the late answer
  // are rendered before the test looks.
  return () =>
    act(async () => {
      release();
      await counter.settled();
    });
}
const turn = () =>
  act(async () => {
    // A fixed number of turns comes to an end even while an answer is still held back.
    for (let turns = 0; turns < 10; turns++) await new Promise(setImmediate);
  });

async function open(params = {}) {
  render(
    <Provider store={counter.store}>
      <NavigationContext.Provider value={page.navigation}>
        <CashHome {...page} route={{ ...page.route, params }} />
      </NavigationContext.Provider>
    </Provider>,
  );
  await turn();
}

beforeEach(async () => {
  counter = await openCounter();
  jest.spyOn(UserInfoManager.getInstance(), 'getStallSaleType').mockReturnValue(1);
  // Empties the list in place, so that requests made while the counter was opened do not count.
  counter.requests.length = 0;
});

test('column and goods are asked for at once, and no goods are on show before there is a column', async () => {
  const release = hold(COLUMN);
  await open();
  expect([asked().sort(), sight()]).toEqual([
    [COLUMN, GOODS],
    [false, false],
  ]);
  await release();
  expect([asked().length, sight()]).toEqual([2, [true, true]]);
});

test('what the home page asked for on the way is not asked for again, unless it was refused', async () => {
  const goThere = () => {
    // The parameters are taken from the latest navigation action, as the home page would pass them
    // on.
    counter.store.dispatch(goToCounter(page));
    return navigation.dispatch.mock.lastCall?.[0].payload.params;
  };
  const params = goThere();
  expect(asked()).toHaveLength(2);
  await open(params);
  expect([asked().length, sight()]).toEqual([2, [true, true]]);

  screen.unmount();
  // Past the guard against double taps.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
  counter.disturb(COLUMN, () => Response.json({ code: 500, msg: '系统繁忙' }));
  await open(goThere());
  clock.mockRestore();
  fireEvent.press(screen.getByText('重新刷新'));
  await turn();
  // Two requests from the first visit, two from the second and two from the new try make 6.
  expect([asked().length, sight()]).toEqual([6, [true, true]]);
});

test('the column can be used before the goods come', async () => {
  const release = hold(GOODS);
  await open();
  expect(sight()).toEqual([true, false]);
  await release();
  expect([asked().length, sight()]).toEqual([2, [true, true]]);
});

test('goods that were lost before the column came are asked for again', async () => {
  counter.disturb(GOODS, loseAnswer);
  const release = hold(COLUMN);
  await open();
  await release();
  // Two requests at the start and one more for the lost goods make 3.
  expect([asked().length, sight()]).toEqual([3, [true, true]]);
});

test('another try after a refused column brings new goods', async () => {
  counter.disturb(COLUMN, () => Response.json({ code: 500, msg: '系统繁忙' }));
  await open();
  expect([isShown('系统繁忙'), sight()]).toEqual([true, [false, false]]);
  fireEvent.press(screen.getByText('重新刷新'));
  await turn();
  expect([asked().length, sight()]).toEqual([4, [true, true]]);
});

test('goods that come after a change of stall are none of the new one’s', async () => {
  const release = hold(GOODS);
  await open();
  // The stall changes while the goods of the old one are still on their way, so their answer must
  // not reach the store.
  UserInfoManager.getInstance().setUserInfo({ type: 2, personId: 1, stallId: 103, accessToken: 'another' });
  await release();
  expect(counter.store.getState().audioCash.allGoodsList).toBeUndefined();
});
