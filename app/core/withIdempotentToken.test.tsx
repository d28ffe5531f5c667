/*
 * Mounts a small order screen wrapped in `withIdempotentToken` over a store that holds only the
 * token's state. The token request is mocked, so the tests can number the tokens, hold answers
 * back or refuse them. What `submitted` receives shows which token went out, and how often.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { Loading } from '@/common/component/loading.screen/Loading';
import { idempotentTokenReducer } from '../login/state';
import { apiService } from './api/apiService';
import { type IdempotentTokenProps, withIdempotentToken } from './withIdempotentToken';

jest.mock('./api/apiService', () => ({ apiService: { getIdempotentToken: jest.fn() } }));

const request = jest.mocked(apiService.getIdempotentToken);
const submitted = jest.fn();

const OrderScreen = withIdempotentToken(
  ({ name, idempotentToken, getIdempotentToken }: IdempotentTokenProps & { name: string }) => {
    // Without a token it hands itself over as the callback and is run again with the token as
    // argument. The default would not do there: it is the property from the drawing in which the
    // tap happened.
    const submit = (token = idempotentToken) => (token ? submitted(token) : getIdempotentToken(submit));
    return <Text onPress={() => submit()}>{`${name} ${idempotentToken}`}</Text>;
  },
);

const createStore = () => legacy_createStore(combineReducers({ idempotentToken: idempotentTokenReducer }));
/**
 * Each call mounts a new screen, which holds no token yet and looks in the store first. The empty
 * `act` lets the request made on mounting settle, if it can, and the screen draw.
 */
const open = async (store: ReturnType<typeof createStore>, name: string) => {
  render(
    <Provider store={store}>
      <OrderScreen name={name} />
    </Provider>,
  );
  await act(async () => {});
};

beforeEach(() => {
  // Clears the calls but leaves implementations in place, so the counting one is set again below
  // for the tests that replace it.
  jest.clearAllMocks();
  let count = 0;
  request.mockImplementation(async () => {
    count += 1;
    return { code: 200, data: `token-${count}` };
  });
});

it('reuses a token that is younger than a minute and has not been cleared', async () => {
  // The clock stands still at a known time, while the listed functions stay real.
  jest.useFakeTimers({ now: 1_000_000, doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  const store = createStore();
  await open(store, 'first');
  expect(screen.getByText('first token-1')).toBeTruthy();
  // The token dates from 1,000,000 and is good while 1,060,000 lies ahead of now: at 1,059,999 it
  // is reused, at 1,060,000 a new one is fetched.
  jest.setSystemTime(1_059_999);
  await open(store, 'second');
  expect(screen.getByText('second token-1')).toBeTruthy();
  jest.setSystemTime(1_060_000);
  await open(store, 'third');
  expect(screen.getByText('third token-2')).toBeTruthy();
  store.dispatch({ type: 'CLEAN_IDEMPOTENT_TOKEN' });
  await open(store, 'fourth');
  expect(screen.getByText('fourth token-3')).toBeTruthy();
  expect(request).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});

it('submits once when the tap came before the token, and keeps the token for another try', async () => {
  const answers: ((token: string) => void)[] = [];
  request.mockImplementation(
    () => new Promise((resolve) => answers.push((data) => resolve({ code: 200, data }))),
  );
  const store = createStore();
  await open(store, 'early');
  fireEvent.press(screen.getByText('early null'));
  await act(async () => answers[0]('mount'));
  // The tap made a request of its own, and its callback waits for that one, not for the one from
  // mounting.
  expect(submitted).not.toHaveBeenCalled();
  expect(Loading.isShown()).toBe(true);
  await act(async () => answers[1]('tap'));
  expect(submitted.mock.calls).toEqual([['tap']]);
  expect(Loading.isShown()).toBe(false);

  act(() => {
    store.dispatch({ type: 'CLEAN_IDEMPOTENT_TOKEN' });
  });
  // Emptying the store leaves the token that the open screen holds, so a second try carries the
  // same one.
  fireEvent.press(screen.getByText('early tap'));
  expect(submitted.mock.calls).toEqual([['tap'], ['tap']]);
});

it('submits nothing when there is no token to be had', async () => {
  request.mockResolvedValue({ code: 100002, msg: '网络异常,请稍后重试' });
  await open(createStore(), 'offline');
  await act(async () => fireEvent.press(screen.getByText('offline null')));
  // One request from mounting and one from the tap; a refused one drops its callback.
  expect(request).toHaveBeenCalledTimes(2);
  expect(submitted).not.toHaveBeenCalled();
});
