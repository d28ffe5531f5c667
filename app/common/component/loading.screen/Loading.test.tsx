import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { LayerHost } from '../layers/LayerHost';
import { Loading } from './Loading';
import { useSending } from './useSending';

beforeEach(() => {
  jest.useFakeTimers();
  render(<LayerHost />);
});
afterEach(() => {
  act(() => Loading.hidden());
  jest.useRealTimers();
});

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const spinner = () => screen.queryByRole('progressbar');

it('counts the longest wait from the latest call', () => {
  act(() => Loading.waiting());
  wait(10000);
  act(() => Loading.waiting());
  wait(14999);
  expect(spinner()).toBeTruthy();
  wait(1);
  expect(spinner()).toBeNull();
});

it('stays when the device has slept: what it covers may still be on its way', () => {
  act(() => Loading.waiting());
  act(() => jest.runOnlyPendingTimers());
  expect(spinner()).toBeTruthy();
});

it('ends by a tap only when asked to, and leaves no timer for the next layer', () => {
  act(() => Loading.waitingTouch(100));
  fireEvent.press(screen.getByRole('progressbar'));
  expect(spinner()).toBeNull();

  act(() => Loading.show());
  fireEvent.press(screen.getByText('正在加载…'));
  wait(20000);
  expect(spinner()).toBeTruthy();
});

it('ends one wait and no other: the one before it is on show again', () => {
  let endPayment = () => {};
  act(() => {
    endPayment = Loading.waiting(90_000);
    Loading.waitingTouch();
  });
  fireEvent.press(screen.getByRole('progressbar'));
  fireEvent.press(screen.getByRole('progressbar'));
  expect(spinner()).toBeTruthy();
  act(() => {
    const endPricing = Loading.waiting();
    endPayment();
    expect(Loading.isShown()).toBe(true);
    endPricing();
  });
  expect(spinner()).toBeNull();
});

it('covers the screens until a slow sending has ended', async () => {
  let answer = () => {};
  const { result } = renderHook(useSending);
  act(() => {
    void result.current.send(
      () =>
        new Promise<void>((resolve) => {
          answer = resolve;
        }),
    );
  });
  // All tries to get a token, and then the request.
  wait(47_000);
  expect(Loading.isShown()).toBe(true);
  await act(async () => answer());
  expect(Loading.isShown()).toBe(false);
});
