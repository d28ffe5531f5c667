/*
 * Renders the dialog directly, without a host, and checks which parts appear and which function
 * each press reaches. Visibility stays with the test, as the card never closes itself.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { VRNDialog } from './VRNDialog';

test('a card without header and footer holds its content alone, over the mask', () => {
  // `hiedeHeader` wins although a header is given, and without a footer no button is left.
  const clickMask = jest.fn();
  jest.useFakeTimers();
  render(
    <VRNDialog
      visible
      hiedeHeader
      hideFooter
      header="标题"
      content={<Text>卡片</Text>}
      clickMask={clickMask}
    />,
  );
  expect(screen.getByText('卡片')).toBeTruthy();
  expect(screen.queryByText('标题')).toBeNull();
  expect(screen.queryAllByRole('button')).toHaveLength(0);
  jest.advanceTimersByTime(400);
  // The query takes in elements hidden from accessibility, so the mask is found either way.
  fireEvent.press(screen.getByTestId('dialog-mask', { includeHiddenElements: true }));
  expect(clickMask).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('each footer button calls its own function, and the dialog stays', () => {
  const pressCancel = jest.fn();
  const pressConfirm = jest.fn();
  const texts = { content: '确定删除？', cancelText: '取消', confirmText: '删除' };
  render(<VRNDialog visible {...texts} pressCancel={pressCancel} pressConfirm={pressConfirm} />);
  fireEvent.press(screen.getByText('取消'));
  expect([pressCancel.mock.calls.length, pressConfirm.mock.calls.length]).toEqual([1, 0]);
  fireEvent.press(screen.getByText('删除'));
  expect([pressCancel.mock.calls.length, pressConfirm.mock.calls.length]).toEqual([1, 1]);
  // The cancel and confirm texts are still passed, but the type "message" draws one button with
  // `messageText`. It calls `pressConfirm` too, which brings the shared count to 2.
  screen.rerender(
    <VRNDialog visible {...texts} type="message" messageText="知道了" pressConfirm={pressConfirm} />,
  );
  expect(screen.getAllByRole('button')).toHaveLength(1);
  fireEvent.press(screen.getByText('知道了'));
  expect(pressConfirm).toHaveBeenCalledTimes(2);
});
