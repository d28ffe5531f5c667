/*
 * Drives the hook through a series of drawings, calls the function that it returns, and looks
 * whether the question stands on the screen or `leave` ran without one. The dialog is drawn by a
 * `LayerHost` of its own, beside the hook and not around it, so both have to be rendered before an
 * answer can be pressed.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { LayerHost } from '../layers/LayerHost';
import { type LeaveQuestion, useLeaveQuestion } from './useLeaveQuestion';

const ways = { keep: jest.fn(), drop: jest.fn(), leave: jest.fn() };

/** A page through its drawings, one for each state of its value; then somebody wants to leave it. */
function leaveAfter(values: readonly unknown[], others: Partial<LeaveQuestion> = {}) {
  const page = renderHook((value: unknown) => useLeaveQuestion({ value, ...ways, ...others }), {
    initialProps: values[0],
  });
  for (const value of values.slice(1)) page.rerender(value);
  render(<LayerHost />);
  act(() => {
    // The result is true whether the page asks, leaves or is busy, so it tells nothing about which
    // of them happened.
    expect(page.result.current()).toBe(true);
  });
  return page;
}
const asked = () => screen.queryByText(/^您有内容未提交/) !== null;

beforeEach(() => {
  jest.clearAllMocks();
  // A question left open by one case would be found by `asked` in the next.
  act(() => Modal.hidden());
});

test.each<[string, unknown[], boolean]>([
  ['untouched', ['', ''], false],
  ['changed', [{ name: '' }, { name: '番茄' }], true],
  ['changed and changed back', [{ name: '' }, { name: '番茄' }, { name: '' }], false],
  ['still loading', [undefined], false],
  ['loaded', [undefined, { name: '番茄' }], false],
  ['loaded and changed', [undefined, { name: '番茄' }, { name: '土豆' }], true],
  ['changed and loaded anew', [{ name: '' }, { name: '番茄' }, undefined, { name: '番茄' }], false],
  ['marked as changed', [false, true], true],
])('%s', (_, values, isQuestion) => {
  leaveAfter(values);
  expect(asked()).toBe(isQuestion);
  expect(ways.leave).toHaveBeenCalledTimes(isQuestion ? 0 : 1);
  expect(ways.drop).not.toHaveBeenCalled();
});

test('what changes without a drawing is read when somebody leaves', () => {
  // The first drawing keeps "1" as the untouched text. Nothing is drawn after the count becomes 2,
  // so only a read at the moment of leaving can find the difference.
  let count = 1;
  const value = () => count;
  const page = leaveAfter([value]);
  expect(asked()).toBe(false);
  count = 2;
  act(() => void page.result.current());
  expect(asked()).toBe(true);
});

test('nobody leaves while something is under way', () => {
  leaveAfter(['', '番茄'], { isBusy: () => true });
  // Unchanged entries would leave without a question, so this call shows that `isBusy` comes
  // before the comparison.
  leaveAfter(['', ''], { isBusy: () => true });
  expect(asked()).toBe(false);
  expect(ways.leave).not.toHaveBeenCalled();
});

test.each([
  ['保留', 'keep'],
  ['不保留', 'drop'],
] as const)('%s does what the page can do by then', (answer, way) => {
  const taken: unknown[] = [];
  // The computed key replaces one mock with a function that holds the value of its own drawing.
  // Getting "12" and not "12." proves that the answer runs the newest drawing's function, not the
  // one from when the question was opened.
  const page = renderHook(
    (value: unknown) => useLeaveQuestion({ value, title: '保留', ...ways, [way]: () => taken.push(value) }),
    { initialProps: '' },
  );
  page.rerender('12.');
  render(<LayerHost />);
  act(() => void page.result.current());
  // The field has lost the keyboard.
  page.rerender('12');
  fireEvent.press(screen.getByText(answer));
  expect(taken).toEqual(['12']);
  expect(asked()).toBe(false);
});
