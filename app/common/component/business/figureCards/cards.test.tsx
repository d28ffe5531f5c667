/*
 * Pins down which figure a grid cell shows, where the grid draws its lines, and which taps on
 * cells and card headers reach the caller.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { AmountGridView, figureOf, linesOf } from './AmountGridView';
import { CardView } from './CardView';

// An empty string and the number 0 fall through to `amount`, while the string '0' is truthy and
// stays.
test.each([
  [{ value: '', amount: 12 }, 12],
  [{ value: '0', amount: 12 }, '0'],
  [{ value: 0, amount: '3.50' }, '3.50'],
  [{}, 0],
])('%j shows %j', (item, figure) => expect(figureOf(item)).toBe(figure));

// One word per cell: r for a line at the right, b for one below, - for none. With 7 cells the last
// row starts at index 6, so cells 0 to 5 have b and the last has nothing.
test.each([
  [1, '-'],
  [2, 'r -'],
  [3, 'rb b -'],
  [4, 'rb b r -'],
  [7, 'rb b rb b rb b -'],
])('%i cells have the lines %s', (count, lines) => {
  const drawn = Array.from({ length: count }, (_, index) => {
    const { right, bottom } = linesOf(index, count);
    return `${right ? 'r' : ''}${bottom ? 'b' : ''}` || '-';
  });
  expect(drawn.join(' ')).toBe(lines);
});

it('hands back the tapped cell, but explains a rule without opening it', () => {
  const showTip = jest.spyOn(Modal, 'showTip').mockImplementation();
  const open = jest.fn();
  const sales = { amount: 5, desc: '总营收', type: 0 };
  const receipts = { amount: 7, desc: '总收款', type: 5, rule: { msg: '总收款 = 总营收' } };
  render(<AmountGridView data={[sales, receipts]} onclickItem={open} />);
  // The description sits in a press area of its own inside the cell, and a tap there must not
  // reach the cell as well.
  fireEvent.press(screen.getByText('总收款'));
  expect(showTip).toHaveBeenCalledWith({ title: '提示', message: '总收款 = 总营收', confirmTitle: '确定' });
  expect(open).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('5'));
  expect(open).toHaveBeenCalledWith(sales, 0);
});

it('has a header that is a button only when it leads somewhere', () => {
  const open = jest.fn();
  const { rerender } = render(<CardView headerTitle={<Text>班次</Text>} />);
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<CardView headerTitle={<Text>班次</Text>} onHeaderClick={open} />);
  fireEvent.press(screen.getByRole('button'));
  expect(open).toHaveBeenCalledTimes(1);
});
