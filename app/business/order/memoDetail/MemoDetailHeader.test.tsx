/*
 * Renders the header alone and checks that two quick presses on its print button start one print.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { startPrint4Memo } from '@/printing/startPrinter';
import { MemoDetailHeader } from './MemoDetailHeader';

// Jest's automatic mock records the calls and prints nothing.
jest.mock('@/printing/startPrinter');

test('a double tap on 打印 prints one slip', () => {
  const nothing = jest.fn();
  const orderDetail = { orderNo: 'M1', buyerName: '王小明' };
  render(
    <MemoDetailHeader
      {...{ orderDetail, requestData: nothing, resetOrderDetailData: nothing }}
      navigation={{} as never}
    />,
  );
  // Both presses come without a pause, so the second falls within the button's `clickInterval`.
  for (const _tap of [1, 2]) fireEvent.press(screen.getByRole('button', { name: '打印' }));
  expect(startPrint4Memo).toHaveBeenCalledTimes(1);
});
