/*
 * Runs the popup of 累加 through its keys and buttons. Each key tap has to reach the hidden field
 * and come back as a new expression before the shown sum and the reported result can change.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccumulateCalculator, type AccumulateCalculatorProps } from './AccumulateCalculator';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

// The clock stands still between presses, so two presses in a row fall within one click interval.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function open(currentInputItem: AccumulateCalculatorProps['currentInputItem'], keys = '') {
  const onChange = jest.fn();
  const onPutRemark = jest.fn();
  render(<AccumulateCalculator {...{ currentInputItem, onChange, onPutRemark }} />);
  // Keys are parted by spaces. The empty string is caught first, as splitting it would give one
  // empty key.
  for (const key of keys ? keys.split(' ') : []) fireEvent(screen.getByLabelText(key), 'accessibilityTap');
  return { onChange, onPutRemark };
}

// The first digit replaces the last number: 3+4 and 9 make 3+9. 1.1×1.15 is 1.265, a half that
// must become 1.27.
test.each([
  [{ value: 12 }, '', '= 12', 12, '12'],
  [{ value: 12 }, '+ 5 + 3 . 5', '= 20.5', 20.5, '12+5+3.5'],
  [{ value: 7, expression: '3+4' }, '9', '= 12', 12, '3+9'],
  [{ value: 12 }, '+', '= 12', 12, '12+'],
  [{ value: 0.1 }, '+ 0 . 2', '= 0.3', 0.3, '0.1+0.2'],
  [{ expression: '1.1×1.15' }, '', '= 1.27', 1.27, '1.1×1.15'],
  [{}, '', '0', 0, ''],
])('the sum of %j and the keys %p', (start, keys, shown, result, expression) => {
  const { onChange } = open(start, keys);
  // A sum of 0 looks like the label of the key 0, so several matches are allowed.
  expect(screen.getAllByText(shown).length).toBeGreaterThan(0);
  fireEvent(screen.getByLabelText('确定'), 'accessibilityTap');
  expect(onChange).toHaveBeenCalledWith(result, expression);
});

test('the sum goes into the remark once a second, and 清空 starts anew', () => {
  const { onPutRemark } = open({ value: 12.5 }, '+ 1 3');
  fireEvent.press(screen.getByText('填入备注'));
  fireEvent.press(screen.getByText('填入备注'));
  expect(onPutRemark.mock.calls).toEqual([['12.5+13=25.5']]);
  fireEvent.press(screen.getByText('清空'));
  screen.getByText('= 0');
  fireEvent(screen.getByLabelText('5'), 'accessibilityTap');
  screen.getByText('= 5');
});
