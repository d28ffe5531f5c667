/*
 * Checks which weight the entry page offers as tare for the next goods, and when packs get their
 * weight from their count. Before each test the cart is given two lines, the second of them
 * weighed at 15; the tests then correct, delete or fail a line and open the next goods to read the
 * tare cell. The later tests change the count or the way of selling and look at the sale weight.
 * Every step waits for the counter to settle before the next one.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { configManager } from '@/login/config/configManager';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';
import { ShopAction } from '../cart/ShopAction';

// Goods after goods is loaded onto one truck: what it weighed with the last ones is the tare of the next.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

let counter: Counter;

/**
 * Presses the keys one after another, each by its label: '1', '0' enters 10, and '下一项' moves on to
 * the next cell.
 */
async function type(...keys: string[]) {
  for (const name of keys) {
    letTimePass();
    fireEvent(screen.getByRole('button', { name }), 'accessibilityTap');
    await act(counter.settled);
  }
}

/**
 * Only opens the entry page; nothing is in the cart until '确定' is typed.
 */
const add = async (productName: string) => {
  const goods = await counter.findGoods(productName);
  await openScreen(counter, 'CashGoodsAdd', { goods, enableTruckWeight: true });
};
const tare = () => within(screen.getByTestId('cell-tareWeight'));

beforeEach(async () => {
  counter = await openCounter();
  configManager.setEnableTruckWeight(true);
  await counter.add('苹果', 1);
  await add('小白菜');
  // 10 goes into the first cell and 15 into the one after it. The tests below count on both
  // numbers.
  await type('1', '0', '下一项', '1', '5', '确定');
  screen.unmount();
});

it('the next goods begin with what the truck weighed last', async () => {
  await add('大白菜');
  tare().getByText('15');
});

it('a slip that was corrected is no tare', async () => {
  const [, line] = counter.lines();
  await openScreen(counter, 'CashGoodsUpdate', { goods: line, enableTruckWeight: true });
  await type('下一项', '1', '5', '0', '确定');
  // 280 is twice the 140 that is left of 150 after the 10 is taken off.
  expect(counter.lines()[1]).toMatchObject({ grossWeight: 150, saleWeight: 280 });
  screen.unmount();
  await add('大白菜');
  tare().getByText('150');
});

it('nor is what was taken out of the cart', async () => {
  await counter.store.dispatch(ShopAction.deleteShopGoods(counter.lines()[1]));
  await add('大白菜');
  // With the second line gone its 15 no longer counts, and the tare is back at 10.
  tare().getByText('10');
});

it('nor is what never came into it', async () => {
  await add('大白菜');
  // Set once the page is open, so that it is the confirmation with 90 that gets refused.
  counter.disturb('cashier/calculate', refuse);
  await type('3', '下一项', '下一项', '9', '0', '确定');
  screen.unmount();
  await add('大白菜');
  tare().getByText('15');
});

it('nor is what the cashier has gone on without', async () => {
  const { batchItemId } = await counter.findGoods('大白菜');
  await add('大白菜');
  // The answer names 大白菜 as the goods at fault; going on without them leaves the cart at two lines
  // and the tare at 15.
  counter.disturb('cashier/calculate', () =>
    Response.json({ code: 4002, msg: '大白菜单价异常', data: [batchItemId] }),
  );
  await type('3', '下一项', '下一项', '9', '0', '确定');
  await pressButton(counter, '继续下单');
  expect(counter.lines()).toHaveLength(2);
  screen.unmount();
  await add('大白菜');
  tare().getByText('15');
});

// A pack weighs 60, so 180 is just what three packs weigh and becomes 240 for four. 175 fits no
// count of packs, is taken as typed and stays.
it.each([
  ['the weight of its packs, where trucks are weighed', 180, { enableTruckWeight: true }, 240],
  ['the same, where averages are entered', 180, { nonFixedProductSupportPackWeight: true }, 240],
  ['a weight that was typed', 175, { nonFixedProductSupportPackWeight: true }, 175],
])('a line that was never weighed so keeps, with another count, %s', async (_, weight, choices, then) => {
  await counter.add('大白菜', 3);
  const [, , line] = counter.lines();
  // Puts the weight straight into the stored cells, as if the line had been saved with it.
  const cells = line.productInputInfoList.map((cell) =>
    cell.key === 'saleWeight' ? { ...cell, value: weight } : cell,
  );
  await counter.store.dispatch(ShopAction.updateGoods(line, cells, line.calculationKey));
  await openScreen(counter, 'CashGoodsUpdate', { goods: counter.lines()[2], ...choices });
  await type('4', '确定');
  expect(counter.lines()[2]).toMatchObject({ saleNumber: 4, saleWeight: then });
});

it('packs that are sold by the piece weigh what packs weigh, as no scale is asked for', async () => {
  await add('大白菜');
  await type('3');
  within(screen.getByTestId('cell-saleWeight')).getByText('0');
  fireEvent.press(screen.getByLabelText('选择售卖方式'));
  await act(counter.settled);
  fireEvent.press(screen.getByText('按件'));
  await act(counter.settled);
  await type('4');
  // Four packs of 60. While the goods were sold by weight, the count of 3 alone left the weight at
  // 0.
  within(screen.getByTestId('cell-saleWeight')).getByText('240');
});

it('packs that were on the scale keep their weight when they are sold by the piece', async () => {
  await add('大白菜');
  await type('3', '下一项', '下一项', '1', '1', '5');
  fireEvent.press(screen.getByLabelText('选择售卖方式'));
  await act(counter.settled);
  fireEvent.press(screen.getByText('按件'));
  await act(counter.settled);
  await type('4');
  // 115 less the tare of 15 is 100, doubled 200. Had the count of 4 decided, it would be 240.
  within(screen.getByTestId('cell-saleWeight')).getByText('200');
});
