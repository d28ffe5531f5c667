/*
 * Checks what happens to the ice deduction of a cart line when its way of selling is changed on
 * the correction page. Each test starts from a cart with one line of three, opens that line with
 * correct, switches the rule with choose and stores it with confirm, then reads the line back from
 * the shared counter.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

// 黄瓜 are sold by weight, less 0.5 of ice for each basket, or by the basket.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

let counter: Counter;

/**
 * The rule's name can be on the page more than once, so the last match is pressed.
 */
const choose = async (rule: string) => {
  fireEvent.press(screen.getByLabelText('选择售卖方式'));
  await act(counter.settled);
  letTimePass();
  fireEvent.press(screen.getAllByText(rule).slice(-1)[0]);
  await act(counter.settled);
};
/**
 * Unmounts the page too, so that the next correct opens a fresh one.
 */
const confirm = async () => {
  letTimePass();
  fireEvent(screen.getByRole('button', { name: '确定' }), 'accessibilityTap');
  await act(counter.settled);
  screen.unmount();
};
/**
 * Reads the line when called, so a second correction starts from what the first one stored.
 */
const correct = () => openScreen(counter, 'CashGoodsUpdate', { goods: counter.lines()[0] });

beforeEach(async () => {
  counter = await openCounter();
  await openScreen(counter, 'CashHome', {});
  screen.unmount();
  await counter.add('黄瓜', 3);
});

it.each([
  ['at the counter', async () => {}],
  [
    'of an order that is changed before anybody has opened the counter',
    async () => {
      // Replaces the counter of beforeEach by one on which CashHome was never opened.
      counter = await openCounter();
      await counter.add('黄瓜', 3);
    },
  ],
])(
  'a line %s that is sold by weight after all has its ice taken off, as if it had been entered so',
  async (_, open) => {
    await open();
    await correct();
    await choose('按件');
    await confirm();
    expect(counter.lines()[0]).toMatchObject({ calculationKey: '202' });
    await correct();
    await choose('按重量');
    await confirm();
    expect(counter.lines()[0]).toMatchObject({ calculationKey: '201', ice_exclude: 0.5 });
  },
);

it('whoever only looks at another way to sell keeps the fees that were entered', async () => {
  const [line] = counter.lines();
  // 1 differs from the 0.5 that the goods bring along, so a reset to their own fee would show.
  for (const cell of line.productInputInfoList) if (cell.key === 'ice_exclude') cell.value = 1;
  await correct();
  await choose('按件');
  await choose('按重量');
  await confirm();
  expect(counter.lines()[0]).toMatchObject({ ice_exclude: 1 });
});
