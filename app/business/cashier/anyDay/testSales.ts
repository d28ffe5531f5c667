import { CashType } from '@/core/CashType';
import { topPage } from '@/core/navigation/pageEntries';
import { isOrderEditingCart } from '../cart/cartIdentity';
import { ShopAction } from '../cart/ShopAction';
import { CashAction } from '../checkout/CashAction';
import { addBuyerTab, MOST_TABS, switchBuyer } from '../home/buyerTabs';
import type { Day, Moves } from './testDay';
import { playDebts } from './testDebts';
import { playOrders } from './testOrders';
import { createSelling } from './testSelling';

/** Who shares the phone: the owner and a cashier. */
const PEOPLE = ['13800000001', '13800000002'];

/** What cashiers do who share a phone: each has carts of his own there. */
export function playSales(day: Day) {
  const { roll, pick, steps, counter, cashier, network, notebook, carts } = day;
  const state = () => cashier.state;
  const hasGoods = () => cashier.goods !== '';
  const tabs = () => state().cash.buyerList;
  const selling = createSelling(day);
  const { sent, look, someBuyer, add, clearPaid, takeOutMissingGoods, sell } = selling;

  const goToTab = (index: number) => {
    const next = tabs()[index % tabs().length];
    if (next !== state().cash.buyer) cashier.dispatch(switchBuyer(next, tabs()));
  };

  const tab = () => tabs().length < MOST_TABS && cashier.dispatch(addBuyerTab(tabs()));
  const changeTab = () => goToTab(roll(MOST_TABS));

  /** Somebody logs in on the phone, and finds the own carts there. */
  const takeOver = async (phone = pick(PEOPLE)) => {
    cashier.leaveCart();
    await network.calmly(() => counter.takeOver(phone));
    carts.changeHands();
  };

  /** Only with goods in the cart. */
  const cartMoves: Moves = {
    sell,
    memo: async () => {
      look();
      await cashier.makeMemo();
      if (!clearPaid() && network.isUnheard) notebook.miss(sent.source);
    },
    close: () => {
      look();
      notebook.lookUp(sent.source);
      cashier.dispatch(ShopAction.cleanShop());
    },
    fee: () => {
      carts.touch();
      return cashier.dispatch(ShopAction.chargeOrderFreeChange(roll(3) * 5, ''));
    },
  };

  const otherMoves: Moves = {
    add,
    tab,
    switch: changeTab,
    buyer: async () => {
      const { personId, name } = someBuyer();
      let change: Promise<void> | undefined;
      cashier.dispatch(
        CashAction.canChangeBuyer(personId, () => {
          change = cashier.dispatch(CashAction.changeBuyer(name, personId, CashType.cash));
        }),
      );
      await change;
    },
    ...playOrders(day, selling),
    ...playDebts(day, selling),
    restart: async () => {
      cashier.leaveCart();
      await counter.restart();
    },
    takeOver: () => takeOver(),
  };

  const closeCarts = async (check: () => void) => {
    for (let tries = 0; tries < 8 * MOST_TABS; tries += 1) {
      if (!hasGoods()) goToTab(tries);
      if (!hasGoods()) continue;
      steps.push(`close ${cashier.goods}`);
      day.forgetTips();
      await sell();
      if (tries % 4 === 3) await takeOutMissingGoods();
      check();
    }
  };

  return {
    takeOver: () => takeOver(),
    /** What can be done now. The cart has its turn most often. */
    offered: (): Moves => ({ ...otherMoves, ...(hasGoods() ? cartMoves : {}) }),
    usual: (): string[] => (hasGoods() ? ['sell', 'sell', 'sell', 'memo'] : ['add', 'add', 'add', 'add']),

    /** The cashier doesn't wait for the answer to an order. */
    async interrupt(): Promise<void> {
      if (topPage()?.name !== 'ShopCar' || isOrderEditingCart(state().shop)) return;
      const [name, move] = pick(Object.entries({ add, switch: changeTab, tab }));
      steps.push(`meanwhile ${name}`);
      // What was sent isn't in the cart any more, which the cashier is told.
      network.isUnheard = true;
      await move();
    },

    /** Everybody's carts are paid for. Gives what is left nevertheless. */
    async close(check: () => void): Promise<string> {
      const left: string[] = [];
      for (const phone of PEOPLE) {
        await takeOver(phone);
        await closeCarts(check);
        left.push(cashier.goods);
      }
      return left.join('');
    },
  };
}
