/*
 * Checks what an order and a plain row show and which handler a tap reaches. A table of models
 * goes through one test body that compares ticket, goods, debt line, stamps and bottom line; two
 * more tests press parts of a row and count the calls.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, StyleSheet } from 'react-native';
import { Item } from './Item';
import { OrderItem, type OrderItemModel } from './OrderItem';

/**
 * The spread makes twenty names of one character each. The first case expects seven of them and
 * then `...`.
 */
const attrNameList = [...'白菜萝卜土豆番茄黄瓜茄子南瓜冬瓜芹菜菠菜'];

test.each<
  [string, OrderItemModel, { ticket: string; goods: string; owed: boolean; stamps: number; line: boolean }]
>([
  [
    'an order on credit',
    { todayNo: 7, creditAmount: 12.5, statusWatermark: 3, attrNameList },
    { ticket: '票号：0007', goods: '白、菜、萝、卜、土、豆、番、...', owed: true, stamps: 1, line: true },
  ],
  [
    'a return without a ticket',
    { statusWatermark: 25, attrNameList: ['白菜'] },
    { ticket: '票号：', goods: '白菜', owed: false, stamps: 0, line: true },
  ],
  [
    'a settled credit slip',
    { orderType: 5, todayNo: 7, statusWatermark: 1, attrNameList: ['白菜'] },
    { ticket: '赊欠白条', goods: '', owed: false, stamps: 1, line: false },
  ],
])('%s', (_name, model, { ticket, goods, owed, stamps, line }) => {
  // The check box is off so that the images counted below are the stamps alone.
  render(<OrderItem model={model} showCheckBox={false} />);
  expect(screen.getByText(ticket)).toBeTruthy();
  // `赊欠白条` matches the pattern too, so the whole text is compared with the goods.
  expect(screen.queryAllByText(/白/).some(({ props }) => props.children === goods)).toBe(goods !== '');
  expect(screen.queryByText(/下欠：/) !== null).toBe(owed);
  expect(screen.UNSAFE_queryAllByType(Image)).toHaveLength(stamps);
  const { borderBottomWidth = 0 } = StyleSheet.flatten(screen.getByTestId('order-buyer').props.style);
  expect(borderBottomWidth > 0).toBe(line);
});

test('the check box and the rest of an order answer separately', () => {
  const onItemClick = jest.fn();
  const onCheckBoxClick = jest.fn();
  render(
    <OrderItem model={{ buyerName: '王建国' }} onItemClick={onItemClick} onCheckBoxClick={onCheckBoxClick} />,
  );
  fireEvent.press(screen.getByRole('checkbox', { checked: false }));
  // The counts stand as item, then box: a tap on the box leaves the item at 0, and the later tap
  // on the buyer leaves the box at 1.
  expect([onItemClick.mock.calls.length, onCheckBoxClick.mock.calls.length]).toEqual([0, 1]);
  fireEvent.press(screen.getByText('王建国'));
  expect([onItemClick.mock.calls.length, onCheckBoxClick.mock.calls.length]).toEqual([1, 1]);
});

test('a row takes taps only with a handler, and a function gives its subtitle', () => {
  const onClick = jest.fn();
  render(<Item subTitle={() => '每天 06:00'}>营业时间</Item>);
  expect(screen.getByText('每天 06:00')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
  screen.rerender(<Item onClick={onClick}>营业时间</Item>);
  fireEvent.press(screen.getByText('营业时间'));
  expect(onClick).toHaveBeenCalledTimes(1);
});
