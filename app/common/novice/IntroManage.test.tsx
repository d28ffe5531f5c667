/*
 * Drives the one guide that all tests share through a real LayerHost, with fake timers as the
 * clock. Before each test groupMap gets twelve fresh entries; the test then starts the guide,
 * moves time on until a tip would be drawn, and looks at the mask or the texts. The stopped mock
 * counts how often a guide reports its end.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { Text, View } from 'react-native';
import { LayerHost } from '../component/layers/LayerHost';
import { groupMap } from './groupMap';
import { IntroManage } from './IntroManage';

const guide = IntroManage.getInstance();
const stopped = jest.fn();

/** A registered view whose place on the screen is known. */
const view = (content: string) => {
  // Answers at once, so a step needs no native layout and waits for timers only.
  const measureInWindow = (tell: (...box: number[]) => void) => tell(10, 20, 100, 40);
  const current = { measureInWindow } as unknown as View;
  return { content, target: { html: createElement(View) }, refTarget: { current }, _index: 1 };
};

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const isShown = () => screen.queryByTestId('intro-mask') !== null;

function start(options = {}) {
  act(() => {
    guide.setup({ group: 'tour', stop: stopped, ...options });
    guide.start();
  });
  // Covers the zero timeout before the first step and the 100 ms before its tip, and uses up 200
  // of the 4000 ms.
  wait(200);
}

beforeEach(() => {
  jest.useFakeTimers();
  const steps = Array.from({ length: 12 }, (_, index) => [index + 1, view(`第${index + 1}步`)]);
  groupMap.tour = Object.fromEntries(steps);
  render(<LayerHost />);
});
afterEach(() => {
  act(() => guide.stop());
  // Comes after the stop above, which may call the mock once more.
  stopped.mockClear();
  jest.useRealTimers();
});

test('the steps come in the order of their names as text, and begin again only in a loop', () => {
  start();
  const seen = [];
  for (let count = 0; count < 13; count += 1) {
    seen.push(screen.getByText(/第\d+步/).props.children);
    act(() => guide.next());
    wait(150);
  }
  // As text the names sort 1, 10, 11, 12, 2 to 9, so the thirteenth look finds step 9 again.
  expect(seen.slice(0, 5)).toEqual(['第1步', '第10步', '第11步', '第12步', '第2步']);
  expect(seen.slice(-2)).toEqual(['第9步', '第9步']);

  // Index 11 is the step named 9, the last in text order.
  start({ loop: true, startIndex: 11 });
  act(() => guide.next());
  wait(150);
  expect(screen.getByText('第1步')).toBeTruthy();
  act(() => guide.prev());
  wait(150);
  expect(screen.getByText('第9步')).toBeTruthy();
});

test('a guide closes by itself after 4 seconds, a list hung on its button does not', () => {
  start();
  // 200 + 3700 = 3900 ms is still short of 4000; the next 200 pass it.
  wait(3700);
  expect(isShown()).toBe(true);
  wait(200);
  expect(isShown()).toBe(false);
  expect(stopped).toHaveBeenCalledTimes(1);

  start({ location: 'autoBottom', contentRender: () => <Text>选项</Text> });
  wait(60_000);
  expect(screen.getByText('选项')).toBeTruthy();
  fireEvent.press(screen.getByTestId('intro-mask'));
  expect(isShown()).toBe(false);
  expect(stopped).toHaveBeenCalledTimes(2);
});

test('a new guide takes the place of the one on show, which hears that it is over', () => {
  start();
  // Without a callback of its own, the second guide cannot add to the count.
  start({ stop: undefined });
  expect(stopped).toHaveBeenCalledTimes(1);
  expect(screen.getAllByTestId('intro-mask')).toHaveLength(1);
});

test.each([
  ['without views', () => delete groupMap.tour],
  [
    'whose view has gone',
    () => {
      groupMap.tour = { 1: { ...view('第1步'), refTarget: { current: null } } };
    },
  ],
])('a guide %s puts no mask on the screen', (_name, prepare) => {
  prepare();
  start();
  expect(isShown()).toBe(false);
  expect(stopped).toHaveBeenCalledTimes(1);
});
