/*
 * Checks who may turn the wheel when scrolling, a tapped row and the owner's `index` disagree.
 * Scroll events are fired by hand, fake timers stand in for the pause after them, and the calls of
 * `scrollTo` are read back as row numbers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { WheelColumn, wheelRowHeight } from './WheelColumn';

const labels = ['06时', '07时', '08时', '09时', '10时'];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function open() {
  const onChange = jest.fn();
  const wheel = (index: number) => <WheelColumn labels={labels} index={index} onChange={onChange} />;
  const { rerender } = render(wheel(0));
  const scrollView: ScrollView = screen.UNSAFE_getByType(ScrollView).instance;
  // If `scrollTo` is a mock already, `spyOn` returns that one along with its calls, so turns from
  // mounting are cleared away.
  const scrollTo = jest.spyOn(scrollView, 'scrollTo').mockClear();
  return {
    onChange,
    answer: (index: number) => rerender(wheel(index)),
    /** The rows to which it was turned since. */
    turns: () =>
      scrollTo.mock.calls.map(([to]) => (typeof to === 'object' && to.y ? to.y / wheelRowHeight : 0)),
  };
}

/** The wheel passes these places. */
function pass(...rows: number[]): void {
  for (const row of rows) {
    fireEvent.scroll(screen.getByTestId('wheel'), {
      nativeEvent: { contentOffset: { y: row * wheelRowHeight } },
    });
  }
}
const rest = () => act(() => jest.advanceTimersByTime(200));

it('is not turned back by an owner that follows late', () => {
  const { onChange, answer, turns } = open();
  // 0.7 and 1.8 are nearest to rows 1 and 2; the owner's answers to them arrive one step late.
  pass(0.7, 1.8);
  answer(1);
  pass(3);
  answer(2);
  expect(onChange).toHaveBeenLastCalledWith(3);
  answer(3);
  rest();
  expect(turns()).toEqual([]);
  answer(4);
  expect(turns()).toEqual([4]);
});

it('turns on to the row that was tapped after a pause on the way, unless a finger turns it elsewhere', () => {
  const { turns } = open();
  fireEvent.press(screen.getByText('09时'));
  pass(0.4, 1.3);
  rest();
  expect(turns()).toEqual([3, 3]);
  // Going from 1.9 back to 1.2 leads away from the tapped row 3, so the wheel gives it up and
  // settles on row 1.
  pass(1.9, 1.2);
  rest();
  expect(turns()).toEqual([3, 3, 1]);
});
