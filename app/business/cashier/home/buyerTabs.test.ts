/*
 * Drives the buyer tabs through a test counter and compares the store with what each tab should
 * hold. One test takes sixty seeded steps and keeps its own record of the carts beside them; the
 * others settle the numbering of tabs, the standstill while a price is being asked for, and the
 * gross weight that goes with a tab. The helpers read the store anew at each call, so they tell of
 * the tab that is at the counter at that moment.
 */
import { type Counter, openCounter } from '@/testing/openCounter';
import { fetchGoodsArrayFromContentMap } from '../cart/contentMap';
import { getLastGoodsGrossWeight, setLastGoodsGrossWeight } from '../cart/lastGoodsGrossWeight';
import { ShopAction } from '../cart/ShopAction';
import { addBuyerTab, isSameTab, MOST_TABS, switchBuyer } from './buyerTabs';

let counter: Counter;
const cash = () => counter.store.getState().cash;
/**
 * Gives each cart line as its name and count, such as "苹果 2", which is also the form in which the
 * random test keeps its record.
 */
const lines = () =>
  fetchGoodsArrayFromContentMap(counter.store.getState().shop.contentMap).map(
    ({ productName, productInputInfoList }) =>
      `${productName} ${productInputInfoList.find(({ key }) => key === 'saleNumber')?.value}`,
  );
const numbers = () => cash().buyerList.map(({ buyerIndex }) => buyerIndex);

/**
 * Goes up by one at each call of Date.now, so two tabs opened within the same real millisecond
 * still get different timestamps.
 */
let now = Date.now();
beforeEach(async () => {
  // Each tab is named by its time.
  jest.spyOn(Date, 'now').mockImplementation(() => ++now);
  counter = await openCounter();
});

/** Numbers that look random and are the same in every run. */
function createDice(seed: number) {
  // Must not be 0, or it would stay 0. With seed 1 the first state is 48271, and 48271 % 5 is 1,
  // so the first step taken below opens a new tab.
  let state = seed;
  return (sides: number): number => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}

test.each([1, 2, 3])('no order of taps and restarts loses or swaps a line (%i)', async (seed) => {
  const dice = createDice(seed);
  // What each tab should hold, by the buyer's timestamp. A tab without an entry here is expected
  // to be empty.
  const carts = new Map<number | undefined, string[]>();
  const open = () => cash().buyer.timestamp;
  const steps = [
    async () => {
      const name = ['苹果', '胡萝卜', '娃娃菜'][dice(3)];
      const count = 1 + dice(90);
      await counter.add(name, count);
      // Equal goods at one price become one line.
      const held = carts.get(open()) ?? [];
      // Looked up after the add, since a tab that was never used may get its timestamp only by it.
      // None of the three names begins with another, so the prefix finds the right line: "苹果 5"
      // and 4 more become "苹果 9".
      const before = held.find((line) => line.startsWith(name));
      const sum = count + Number(before?.split(' ')[1] ?? 0);
      carts.set(
        open(),
        before
          ? held.map((line) => (line === before ? `${name} ${sum}` : line))
          : [...held, `${name} ${sum}`],
      );
    },
    async () => {
      counter.store.dispatch(addBuyerTab(cash().buyerList));
    },
    async () => {
      const { buyerList, buyer } = cash();
      const tab = buyerList[dice(buyerList.length)];
      if (!isSameTab(tab, buyer)) counter.store.dispatch(switchBuyer(tab, buyerList));
    },
    async () => {
      if (cash().buyerList.length < MOST_TABS) return;
      // Deleted before the dispatch, because another tab may be at the counter afterwards and
      // open() would name that one.
      carts.delete(open());
      counter.store.dispatch(ShopAction.cleanCurrentBuyerShop());
    },
    async () => {
      const before = open();
      // A lone tab with an empty cart is not held to its timestamp over a restart; each other one
      // is.
      const isParked = cash().buyerList.length > 1 || carts.has(before);
      await counter.restart();
      if (isParked) expect(open()).toBe(before);
    },
  ];
  for (let step = 0; step < 60; step++) {
    await steps[dice(steps.length)]();
    // Both sides are sorted, so the order of the lines in the cart doesn't matter here.
    expect(lines().sort()).toEqual([...(carts.get(open()) ?? [])].sort());
    expect(new Set(numbers()).size).toBe(cash().buyerList.length);
  }
  // The last steps may have left carts parked, so each tab is brought to the counter once and its
  // lines are compared.
  for (const tab of cash().buyerList) {
    if (!isSameTab(tab, cash().buyer)) counter.store.dispatch(switchBuyer(tab, cash().buyerList));
    expect(lines().sort()).toEqual([...(carts.get(open()) ?? [])].sort());
  }
});

test('a tab that was never used is still there after a restart, and the lowest number is given again', async () => {
  counter.store.dispatch(addBuyerTab(cash().buyerList));
  await counter.add('苹果', 2);
  counter.store.dispatch(addBuyerTab(cash().buyerList));
  // Tabs 0 and 2 are both without goods now, and only tab 1 has a line; all three have to outlast
  // the restart.
  counter.store.dispatch(switchBuyer(cash().buyerList[0], cash().buyerList));
  await counter.restart();
  expect([numbers(), cash().buyer.buyerIndex]).toEqual([[0, 1, 2], 0]);
  counter.store.dispatch(ShopAction.cleanCurrentBuyerShop());
  counter.store.dispatch(addBuyerTab(cash().buyerList));
  // Cleaning tab 0 frees its number, and the tab opened next takes it at the end of the list.
  expect([numbers(), cash().buyer.buyerIndex]).toEqual([[1, 2, 0], 0]);
});

test('the cart stays at the counter while the backend prices it', async () => {
  counter.store.dispatch(addBuyerTab(cash().buyerList));
  const [first, second] = cash().buyerList;
  // Both dispatches come while the price is on its way, when switchBuyer and addBuyerTab return
  // without doing anything. So the second tab stays open, there are still two, and the apples
  // arrive in it.
  counter.disturb('cashier/calculate', (answer) => {
    counter.store.dispatch(switchBuyer(first, cash().buyerList));
    counter.store.dispatch(addBuyerTab(cash().buyerList));
    return answer();
  });
  await counter.add('苹果', 2);
  expect([cash().buyer.timestamp, cash().buyerList.length, lines()]).toEqual([
    second.timestamp,
    2,
    ['苹果 2'],
  ]);
});

test('the truck of one buyer is no tare for the goods of another', async () => {
  const { dispatch, getState } = counter.store;
  await counter.add('黄瓜', 1);
  const [line] = fetchGoodsArrayFromContentMap(getState().shop.contentMap);
  const weighed = [...line.productInputInfoList, { key: 'grossWeight', value: 1500 }];
  await dispatch(ShopAction.updateGoods(line, weighed, line.calculationKey));
  setLastGoodsGrossWeight(1500);
  dispatch(addBuyerTab(cash().buyerList));
  expect(getLastGoodsGrossWeight()).toBe(0);
  dispatch(switchBuyer(cash().buyerList[0], cash().buyerList));
  // The weight follows the tab: 0 on the new one, 1500 again on the return to the first, and 0
  // once the shop is cleaned.
  expect(getLastGoodsGrossWeight()).toBe(1500);
  dispatch(ShopAction.cleanShop());
  expect(getLastGoodsGrossWeight()).toBe(0);
});
