/*
 * Plays random sequences of counter work against the store and a test backend, and keeps a plain
 * model of what each buyer tab should hold. Each move changes the store and then the model in the
 * same way. After each of the fifty steps the open cart's lines, the tab keys and the total are
 * compared, the total with a price asked for afresh. Some pricing calls are disturbed on the way,
 * by a lost answer or by a cashier who carries on before it comes. At the end the tabs are visited
 * one by one, to see that their carts kept their lines.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { CashType } from '@/core/CashType';
import { configManager } from '@/login/config/configManager';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { dice } from '../../../../backend/testing/testDice';
import { changeBuyer } from '../checkout/changeBuyer';
import { openOrderCart } from '../checkout/openOrderCart';
import { addBuyerTab, switchBuyer } from '../home/buyerTabs';
import { cellValue } from './cells';
import { ShopAction } from './ShopAction';
import { ShopDataHandle } from './ShopDataHandle';

// Whatever happens at the counter, each buyer's cart holds what was entered into it, and shows what that costs.

jest.spyOn(Toast, 'show').mockImplementation();
// The model gets an entry of its own for each add, so equal goods must stay apart: 苹果 3 and 苹果 5
// are two lines, not one of 8.
jest.spyOn(configManager, 'getEnableMergeProcess').mockReturnValue(false);
const dialog = jest.spyOn(Modal, 'showSquareConfirmModal').mockImplementation();

/**
 * What a tab is expected to hold. The key is its buyer's timestamp, and the lines are texts such
 * as "苹果 3" in the order of the cart, because edit and remove find a line by its place.
 */
interface Tab {
  key?: number;
  lines: string[];
}

test.each([...Array(16).keys()])('sequence %i', async (seed) => {
  const roll = dice(seed + 1);
  let now = Date.now();
  // Timestamps name the tabs, so two calls must never give the same one, however fast the test
  // runs. Each call moves the clock on by a millisecond.
  jest.spyOn(Date, 'now').mockImplementation(() => ++now);
  const counter = await openCounter();
  const state = () => counter.store.getState();
  const linesOf = (contentMap = state().shop.contentMap) =>
    ShopDataHandle.fetch.fetchGoodsArrayFromContentMap(contentMap);
  const shown = () =>
    linesOf().map((line) => `${line.productName} ${cellValue(line.productInputInfoList, 'saleNumber')}`);
  const price = async () => {
    const { contentMap, chargeOrderFree: chargeOrderFee = 0 } = state().shop;
    const calculationItemList = ShopDataHandle.fetch.fetchRequestGoodsArrayFromContentMap(contentMap);
    const reply = await counter.ask('POST saas cashier/calculate', { calculationItemList, chargeOrderFee });
    return reply.data.orderSaleAmount;
  };
  // Reads the key of the buyer who is at the counter now, so it has to be called after the store
  // has moved to the new tab.
  const begin = (): Tab => ({ key: state().cash.buyer.timestamp, lines: [] });
  let open = begin();
  let tabs = [open];
  const steps: string[] = [];

  /** Runs a change; the pricing may fail, or the cashier may be quicker than its answer. */
  const change = async (run: () => Promise<void>): Promise<boolean> => {
    // One roll in four loses the answer, one brings in the hasty cashier, and two leave the call
    // alone. Only the lost answer gives false, which tells add and edit to leave the model as it
    // was.
    const luck = roll(4);
    const { buyerList } = state().cash;
    if (luck === 0) counter.disturb('cashier/calculate', loseAnswer);
    if (luck === 1) {
      counter.disturb('cashier/calculate', async (answer) => {
        // While the price is on its way the cashier goes to the first tab, asks for a new one and
        // deletes the lines in view. The model takes no note of it, so none of this may leave a
        // trace.
        counter.store.dispatch(switchBuyer(buyerList[0], buyerList));
        counter.store.dispatch(addBuyerTab(buyerList));
        const held = linesOf().map(({ batchItemId }) => batchItemId);
        await counter.store.dispatch(ShopAction.batchDeleteShopGoods(held));
        return answer();
      });
    }
    await run();
    return luck !== 0;
  };

  /** The parked carts are opened again. One that nothing was ever put into has not been kept. */
  const findTabs = () => {
    const { buyer, buyerList } = state().cash;
    tabs = tabs.filter(
      ({ key, lines }) => lines.length > 0 || buyerList.some((one) => one.timestamp === key),
    );
    // The store decides which cart is open after a reload. If the model has no tab for that buyer,
    // a new empty one is begun and added.
    open = tabs.find(({ key }) => key === buyer.timestamp) ?? begin();
    if (!tabs.includes(open)) tabs.push(open);
  };

  const moves: Record<string, () => unknown> = {
    add: async () => {
      const [name, count] = [['苹果', '黄瓜', '胡萝卜'][roll(3)], 1 + roll(9)];
      if (await change(() => counter.add(name, count))) open.lines.push(`${name} ${count}`);
    },
    edit: async () => {
      const place = roll(open.lines.length);
      const line = linesOf()[place];
      // Edited counts run from 10 to 18 and added ones from 1 to 9, so the first edit of a line is
      // sure to change it.
      const count = 10 + roll(9);
      const cells = line.productInputInfoList.map((cell) =>
        cell.key === 'saleNumber' ? { ...cell, value: count } : cell,
      );
      const edit = () => counter.store.dispatch(ShopAction.updateGoods(line, cells, line.calculationKey));
      if (await change(edit)) open.lines[place] = `${line.productName} ${count}`;
    },
    remove: async () => {
      const place = roll(open.lines.length);
      const line = linesOf()[place];
      const remove = () => counter.store.dispatch(ShopAction.deleteShopGoods(line));
      await (open.lines.length > 1 ? change(remove) : remove());
      // The line leaves the model even if the pricing was lost, unlike with add and edit, where a
      // lost answer undoes the change.
      open.lines.splice(place, 1);
    },
    fee: () => change(() => counter.store.dispatch(ShopAction.chargeOrderFreeChange(roll(20)))),
    tab: () => {
      if (tabs.length === 3) return;
      counter.store.dispatch(addBuyerTab(state().cash.buyerList));
      open = begin();
      tabs.push(open);
    },
    close: () => {
      counter.store.dispatch(ShopAction.cleanShop());
      tabs = tabs.filter((tab) => tab !== open);
      // The last of the remaining tabs is expected to come to the counter. If none remains, the
      // store has begun a new cart by now, and its key is read.
      open = tabs.at(-1) ?? begin();
      if (tabs.length === 0) tabs.push(open);
    },
    choose: () => {
      const { buyerList } = state().cash;
      open = tabs[roll(tabs.length)];
      const buyer = buyerList.find(({ timestamp }) => timestamp === open.key);
      if (buyer && buyer !== state().cash.buyer) counter.store.dispatch(switchBuyer(buyer, buyerList));
    },
    restart: async () => {
      await counter.restart();
      findTabs();
    },
    'another order': async () => {
      const order = { orderNo: '1', remark: '急', chargeOrderFee: 7 };
      counter.store.dispatch(openOrderCart({ order, buyerUid: 1003, buyerName: '' }));
      await counter.settled();
      counter.store.dispatch(ShopAction.cleanShop());
      findTabs();
    },
    repayment: async () => {
      await counter.store.dispatch(changeBuyer('', 1002, CashType.repayment));
      counter.store.dispatch(ShopAction.initShopFromLocal());
      findTabs();
    },
  };

  for (let step = 0; step < 50; step += 1) {
    // A cart without lines offers nothing to edit or remove, and no fee is set on it. The pattern
    // looks for parts of names, so a new move whose name contains one of these words is held back
    // too.
    const names = Object.keys(moves).filter((name) => open.lines.length > 0 || !/edit|remove|fee/.test(name));
    // The extra entry doubles the chance of add: 2 in 11 with all ten moves on offer, 2 in 8 for
    // an empty cart.
    const name = ['add', ...names][roll(names.length + 1)];
    steps.push(name);
    await moves[name]();
    const { buyerList } = state().cash;
    const tabKeys = buyerList.map(({ timestamp }) => timestamp).sort();
    const total = state().shop.orderSaleAmount ?? 0;
    // The steps stand on both sides so that a failure prints the sequence that led to it.
    expect({ steps, open: shown(), tabs: tabKeys, total }).toEqual({
      steps,
      open: open.lines,
      tabs: tabs.map(({ key }) => key).sort(),
      total: await price(),
    });
  }
  for (const tab of tabs) {
    open = tab;
    const { buyer, buyerList } = state().cash;
    const next = buyerList.find(({ timestamp }) => timestamp === tab.key);
    if (next && next !== buyer) counter.store.dispatch(switchBuyer(next, buyerList));
    expect({ steps, open: shown() }).toEqual({ steps, open: tab.lines });
  }
  expect(dialog).not.toHaveBeenCalled();
});
