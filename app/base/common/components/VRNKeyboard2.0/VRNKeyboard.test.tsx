/*
 * Checks the keyboard from its tables up to whole pages: first the right columns and the order of
 * levels as plain functions, then touches fired at the drawn board. appear renders a keyboard and
 * logs what the owner and the channel hear, open does so and waits, and touch and tap aim at keys
 * by place. The clock is faked, performance.now included, so the commit pause passes only where a
 * test advances it. A test that gets a stop function calls it, as the channel listener isn't tied
 * to the rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Profiler, useState } from 'react';
import { PressGround } from '@/common/component/press/PressGround';
import { CashType } from '@/core/CashType';
import { OpenPage, OpenPageContext } from '@/core/navigation/OpenPage';
import { configManager } from '@/login/config/configManager';
import * as analytics from '@/platform/analytics';
import { listen } from './channel';
import { KeyboardInputText } from './KeyboardInputText';
import { keyboardMetrics } from './keyLists';
import { nextLevel } from './nextLevel';
import { keyRows, rightColumn } from './rightColumn';
import { KeyType, VRNKeyboard, type VRNKeyboardProps } from './VRNKeyboard';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Each expected entry is a label and the rows it spans, four in sum wherever there is a column.
// With confirmText 保存 the accumulation keyboard still shows 确定, and an unknown type gets the same
// column as cash.
test.each([
  [{ keyboardType: 'goodsInput' }, '下一项 2, 确定 2'],
  [{ keyboardType: 'goodsInput', confirmText: '保存' }, '下一项 2, 保存 2'],
  [{ keyboardType: 'goodsInputAccumulation', confirmText: '保存' }, '累加 1, 下一项 1, 确定 2'],
  [{ keyboardType: 'goodsInputAccumulation', defaultSureText: '完成入库' }, '累加 1, 下一项 1, 完成入库 2'],
  [{ keyboardType: 'goodsStockInput' }, '下一项 2, 完成入库 2'],
  [{ keyboardType: 'orderEditReturnGood' }, '下一项 2, 确定 2'],
  [{ keyboardType: 'changeChargeOrderFree' }, ''],
  [{ keyboardType: 'normal' }, 'AC 1, 下一项 1, 确定 2'],
  [{ keyboardType: 'orderChange' }, 'AC 1, 确认改单 3'],
  [{ keyboardType: 'basketOverCollect' }, 'AC 1, 转预存 1, 退款 2'],
  [{ keyboardType: 'basketOverCollect', refunds: true }, 'AC 1, 整单赊账 1, 退款 2'],
  [{ keyboardType: 'collectBasketInput' }, '下一项 1, 转预存 1, 退款 2'],
  [{ keyboardType: 'collectBasketInput', refunds: true }, '下一项 1, 退款 3'],
  [{ keyboardType: 'AUDIO_ORDER_KEYBOARD_TYPE' }, '下一项 2, 继续加货 2'],
  [{ keyboardType: 'AUDIO_ORDER_KEYBOARD_TYPE', confirmText: '确定' }, '下一项 2, 确定 2'],
  [{ keyboardType: 'MINI_ORDER_KEYBOARD_TYPE' }, '下一项 2, 收起键盘 2'],
  [{ keyboardType: 'CALUTOR_KEYBOARD_TYPE' }, '+ 2, 确定 2'],
  [{ keyboardType: 'cash', cashType: CashType.cash }, 'AC 1, 整单赊账 1, 收银 2'],
  [{ keyboardType: 'cash', cashType: CashType.quickRepayment }, 'AC 1, 整单赊账 1, 还款 2'],
  [{ keyboardType: 'anything' }, 'AC 1, 整单赊账 1, 收银 2'],
])('the right column of %j', (options, expected) => {
  const column = rightColumn({ refunds: false, ...options });
  const rows = keyRows(column);
  expect(column.map(({ keyValue }, index) => `${keyValue} ${rows[index]}`).join(', ')).toBe(expected);
});

const grid = ['0', '1', '2', '3', '4', '5', '6', '7', '8'];
// Audio orders step by three through the grid: from 4 to 7, from 7 round to 1, and from -1 to 2. A
// 'disable' entry is passed over, so 7 goes past 1 to 4, and when nothing else is left the level
// stays as it was. goodsInput steps by one, and a level that isn't in the list leads to the first.
test.each([
  ['goodsInput', ['a', 'b', 'c'], 'c', 'a'],
  ['goodsInput', ['a', 'b', 'c'], 'x', 'a'],
  ['goodsInput', [1, 2], '1', '2'],
  ['AUDIO_ORDER_KEYBOARD_TYPE', grid, '4', '7'],
  ['AUDIO_ORDER_KEYBOARD_TYPE', grid, '7', '1'],
  ['AUDIO_ORDER_KEYBOARD_TYPE', grid, '-1', '2'],
  ['AUDIO_ORDER_KEYBOARD_TYPE', ['0', 'disable', '2', '3', '4', '5', '6', '7', '8'], '7', '4'],
  ['AUDIO_ORDER_KEYBOARD_TYPE', ['0', '1', '2'], '1', '1'],
  ['AUDIO_ORDER_KEYBOARD_TYPE', ['0', '1', 'disable', '3', '4', 'disable'], '-1', '-1'],
])('下一项 on %s goes through %j from %s to %s', (type, levels, from, to) => {
  expect(nextLevel(type, levels, from)).toBe(to);
});

const { itemWidth, itemHeight } = keyboardMetrics;
/** Column and row of a key, for fingers. */
const at: Record<string, [number, number]> = {
  7: [0, 0],
  5: [1, 1],
  1: [0, 2],
  累加: [3, 0],
  下一项: [3, 1],
  确定: [3, 3],
};

/** What a phone tells of fingers that come down or lift. */
function touch(type: 'touchStart' | 'touchEnd', ...fingers: [string, number][]) {
  // Touches aim at a cell, not at a label: 确定 means the lowest cell on the right, whatever is
  // drawn there. A label missing from the table above falls on 7 without a failure, so a new one
  // needs its entry.
  const changedTouches = fingers.map(([label, identifier]) => {
    const [column, row] = at[label] ?? [0, 0];
    return { identifier, locationX: 10 + (column + 0.5) * itemWidth, locationY: (row + 0.5) * itemHeight };
  });
  fireEvent(screen.getByTestId('keys'), type, { nativeEvent: { changedTouches } });
}

function tap(label: string) {
  touch('touchStart', [label, 0]);
  touch('touchEnd', [label, 0]);
}

function appear(props: Partial<VRNKeyboardProps> = {}) {
  const heard: string[] = [];
  // Focus messages carry no item and are left out. In the log (7) comes from the owner's listener
  // and 7@a from the channel, with the level.
  const stop = listen('test', (payload) => {
    if ('item' in payload) heard.push(`${payload.item.keyValue}@${payload.touchLevel}`);
  });
  render(
    <VRNKeyboard
      keyboardType="goodsInputAccumulation"
      keyboradTag="test"
      defaultTouchLevel="a"
      onKeyClickListener={({ keyValue }) => heard.push(`(${keyValue})`)}
      {...props}
    />,
  );
  return { heard, stop };
}

/** As a person meets it: after a look. */
function open(props: Partial<VRNKeyboardProps> = {}) {
  const keyboard = appear(props);
  act(() => jest.advanceTimersByTime(400));
  return keyboard;
}

test('the second tap on what has opened the keyboard commits nothing, but who types may commit at once', () => {
  const { heard, stop } = appear();
  // No time passes between these taps: the second 确定 goes through because 7 was typed, and because
  // the dropped one has started no commit pause.
  tap('确定');
  expect(heard).toEqual([]);
  tap('7');
  tap('确定');
  expect(heard).toEqual(['(7)', '7@a', '(确定)', '确定@a']);
  stop();
});

test('keys arrive once each, in the order of touch, when two thumbs overlap', () => {
  const { heard, stop } = open();
  touch('touchStart', ['7', 0]);
  touch('touchStart', ['5', 1]);
  // Both fingers lift at once, and the phone tells each of two views of both.
  touch('touchEnd', ['5', 1], ['7', 0]);
  // The lifts name 5 first, yet 7 is expected first since it came down first, and this repeated
  // event must add nothing.
  touch('touchEnd', ['5', 1], ['7', 0]);
  // Two fingers that land on the same key in one event count as two presses.
  touch('touchStart', ['1', 0], ['1', 1]);
  touch('touchEnd', ['1', 0], ['1', 1]);
  expect(heard).toEqual(['(7)', '7@a', '(5)', '5@a', '(1)', '1@a', '(1)', '1@a']);
  stop();
});

test('a finger that slides off a key takes the press back', () => {
  const { heard, stop } = open();
  touch('touchStart', ['确定', 0]);
  touch('touchEnd', ['7', 0]);
  expect(heard).toEqual([]);
  stop();
});

test('commit keys rest for 1.2 seconds, other keys never', () => {
  const { heard, stop } = open();
  tap('确定');
  tap('7');
  // The first 确定 at 0 ms rests the commit keys until 1200: the one at 1100 is dropped, the one at
  // 1300 counts, and both 7s go through.
  act(() => jest.advanceTimersByTime(1100));
  tap('确定');
  tap('7');
  act(() => jest.advanceTimersByTime(200));
  tap('确定');
  expect(heard.filter((entry) => entry.includes('@'))).toEqual(['确定@a', '7@a', '7@a', '确定@a']);
  stop();
});

test('disabled keys are silent, but for 累加', () => {
  const disenableAction = [
    KeyType.VAL,
    KeyType.DEFAULT_ACCUMULATION,
    KeyType.DEFAULT_NEXT,
    KeyType.DEFAULT_SURE,
  ];
  // With the levels a and b given, a 下一项 that slipped through would show as 累加@b.
  const { heard, stop } = open({ disenableAction, touchLevelList: ['a', 'b'] });
  for (const label of ['7', '下一项', '确定', '累加']) tap(label);
  expect(heard).toEqual(['(累加)', '累加@a']);
  stop();
});

test.each([
  ['cash', CashType.quickRepayment, ['keyboardFastRepaymentCash']],
  ['orderChange', CashType.orderChange, []],
] as const)('what the keyboard %s reports of a payment', (keyboardType, cashType, events) => {
  const report = jest.spyOn(analytics, 'umAnalyticOnEvent').mockImplementation();
  const { stop } = open({ keyboardType, cashType });
  // Hits 还款 on the first keyboard and 确认改单 on the second. The model reports a payment only for the
  // keyboard type cash, so the second row expects nothing.
  tap('确定');
  expect(report.mock.calls.flat()).toEqual(events);
  report.mockRestore();
  stop();
});

test("the stall's refunds change the column", () => {
  const refunds = jest.spyOn(configManager, 'getEnableRefund').mockReturnValue(true);
  open({ keyboardType: 'collectBasketInput' }).stop();
  expect(screen.queryByText('转预存')).toBeNull();
  refunds.mockRestore();
});

test('a page that has closed takes no key while it slides out', () => {
  const pay = jest.fn();
  let isOpen = true;
  render(
    <PressGround isOpen={() => isOpen}>
      <VRNKeyboard keyboradTag="test" onKeyClickListener={pay} />
    </PressGround>,
  );
  act(() => jest.advanceTimersByTime(2000));
  tap('确定');
  isOpen = false;
  // Waiting 2000 ms outlasts the commit pause of 1200, so only the closed page can hold back the
  // second 确定. isOpen is asked at the press; nothing is drawn again in between.
  act(() => jest.advanceTimersByTime(2000));
  tap('确定');
  expect(pay).toHaveBeenCalledTimes(1);
});

test('keys reach the fields of their own page, not those of one that lies below', () => {
  const change = jest.fn();
  // Both pages use the same tag, level and focus. Only their OpenPage differs, and that alone must
  // keep the channels apart; on a shared one the field below would change as well.
  const drawPage = (name: string) => (
    <OpenPageContext value={new OpenPage()}>
      <KeyboardInputText
        keyboradTag="test"
        touchLevel="a"
        defaultFocus
        onValueChange={(text) => change(name, text)}
      />
      {name === 'above' && <VRNKeyboard keyboradTag="test" defaultTouchLevel="a" />}
    </OpenPageContext>
  );
  render(
    <>
      {drawPage('below')}
      {drawPage('above')}
    </>,
  );
  tap('7');
  expect(change.mock.calls).toEqual([['above', '7']]);
});

const drawn: string[] = [];

function Field({ level }: { level: string }) {
  const [value, setValue] = useState('0');
  return (
    <Profiler id={level} onRender={(id) => drawn.push(id)}>
      <KeyboardInputText
        keyboradTag="test"
        touchLevel={level}
        defaultFocus={level === 'a'}
        hideCursor
        defaultValue={value}
        onValueChange={setValue}
      />
    </Profiler>
  );
}

test('typing redraws the field that is typed into, once a key, and no other', () => {
  render(
    <>
      <Field level="a" />
      <Field level="b" />
      <VRNKeyboard
        keyboardType="goodsInputAccumulation"
        keyboradTag="test"
        defaultTouchLevel="a"
        touchLevelList={['a', 'b']}
      />
    </>,
  );
  drawn.length = 0;
  for (const label of ['7', '5', '1']) tap(label);
  expect(drawn).toEqual(['a', 'a', 'a']);
  screen.getByText('751');
  drawn.length = 0;
  tap('下一项');
  tap('5');
  // a is drawn once as it loses the focus, b once as it gains it and once for the 5. Sorting
  // leaves open which of the two is drawn first.
  expect(drawn.sort()).toEqual(['a', 'b', 'b']);
  screen.getAllByText('5');
});
