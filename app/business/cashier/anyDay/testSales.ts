import { allGoods, findGoods } from '../../../../backend/goods/findGoods';
import type { Buyer, Order } from '../../../../backend/records';
import { isOffered } from '../../../../backend/stock/stock';
import { KeyType } from '../../../base/common/components/VRNKeyboard2.0/types';
import { VrnToast } from '../../../base/common/components/VRNToast/VrnToast';
import type { ShowResult } from '../../../common/component/business/share/PicShareParams';
import { showToastOrPicShare } from '../../../common/component/business/share/showToastOrPicShare';
import { CashType } from '../../../core/CashType';
import { topPage } from '../../../core/navigation/pageEntries';
import { ToastType } from '../../../core/ToastType';
import { getOwner } from '../../../login/getLocalStorageKey';
import { isOrderEditingCart } from '../cart/cartIdentity';
import { ShopAction } from '../cart/ShopAction';
import { CashAction } from '../checkout/CashAction';
import { openSale } from '../checkout/openSale';
import type { GatheringParams } from '../gathering/GatheringParams';
import { addBuyerTab, MOST_TABS, switchBuyer } from '../home/buyerTabs';
import { describeGoods } from './testCashier';
import { passTime } from './testClock';
import type { Day, Moves } from './testDay';
import { enterAmounts } from './testPayments';

/** Who shares the phone: the owner and a cashier. */
const PEOPLE = ['13800000001', '13800000002'];
const SCARCE = '草莓';
const PAID_BEFORE = '移除已收银的货品';

const isSold = ({ checkout, replacedBy, isReturn }: Order) => checkout && !replacedBy && !isReturn;

/** What a cashier does with carts, orders and buyers. */
export function playSales(day: Day) {
  const { roll, pick, steps, counter, books, cashier, network, notebook, carts, till, wasTold } = day;
  const state = () => cashier.state;
  const hasGoods = () => cashier.goods !== '';
  const tabs = () => state().cash.buyerList;

  /** What is at the counter when something is sent. */
  let sent = { goods: '', source: '' };
  const look = (goods = cashier.goods) => {
    const { cartId } = cashier.dispatch(openSale());
    carts.touch();
    sent = { goods, source: `cart ${cartId}` };
    passTime(2000);
  };
  const tell: ShowResult = (type, { orderNo, uuid, buyerUid, buyerName, amount }) => {
    // Only the counter numbers them.
    const buyer = buyerName?.replace(/^(临时客户)\d+$/, '$1');
    // What was added meanwhile goes with the cart, too.
    const isOpen = sent.source === `cart ${cashier.dispatch(openSale()).cartId}` && cashier.goods !== '';
    const goods = isOpen ? cashier.goods : sent.goods;
    if (type === ToastType.repayment) notebook.write(uuid, `repayment ${buyerUid}: ${amount}`);
    else if (type === ToastType.memoCreate) notebook.write(orderNo, `memo: ${sent.goods}`);
    else if (type === ToastType.returnGood) notebook.write(orderNo, `return ${buyer}: ${goods}`);
    else {
      notebook.write(orderNo, `sale ${buyer}: ${goods}`);
      till.tell(orderNo);
    }
  };
  jest.mocked(showToastOrPicShare).mockImplementation(tell);

  const someBuyer = (): Buyer => pick(books.buyers.slice(0, 6));
  const settle = (params: GatheringParams) =>
    cashier.settle(params, {
      enter: (model, inputs) => (network.isCalm ? model : enterAmounts(model, inputs, roll)),
      isCash: () => network.isCalm || roll(4) > 0,
      triesAgain: () => network.isCalm || roll(2) > 0,
      pays: (...payment) => till.enter(...payment),
      nextBuyer: () => (network.isCalm || roll(6) > 0 ? undefined : someBuyer()),
    });

  /** The cart was paid for before, unheard: the cashier looks the order up and takes its goods out. */
  const clearPaid = () => {
    if (!wasTold(PAID_BEFORE)) return false;
    notebook.lookUp(sent.source);
    cashier.dispatch(ShopAction.cleanShop());
    return true;
  };
  /** What the stall has run out of can't be sold, nor what its truck doesn't hold any more. */
  const takeOutMissingGoods = async () => {
    const isMissing = (line: (typeof cashier.lines)[number]) => {
      const goods = findGoods(books, line);
      return line.productName === SCARCE || !goods || !isOffered(goods);
    };
    const missing = cashier.lines.filter(isMissing);
    await cashier.dispatch(ShopAction.batchDeleteShopGoods(missing.map((line) => line.batchItemId)));
    if (!hasGoods()) notebook.lookUp(sent.source);
  };
  const sell = async () => {
    look();
    const params = await cashier.order();
    if (params) {
      look();
      await settle(params);
    }
    if (!clearPaid() && network.isUnheard) notebook.miss(sent.source);
  };
  /** An order that was opened in the cart leaves it, whatever has become of it; the cashier looks that up. */
  const closeOrder = (orderNo: string, isPaid: boolean) => {
    if (!isPaid && isOrderEditingCart(state().shop)) cashier.dispatch(ShopAction.cleanShop());
    if (network.isUnheard) notebook.lookUp(orderNo, sent.source);
  };
  const someMemo = () => pick([...books.memos.values()].filter(({ orderNo }) => notebook.has(orderNo)));
  const someSale = () =>
    pick([...books.orders.values()].filter((order) => isSold(order) && notebook.has(order.orderNo)));

  const goToTab = (index: number) => {
    const next = tabs()[index % tabs().length];
    if (next !== state().cash.buyer) cashier.dispatch(switchBuyer(next, tabs()));
  };

  const add = () => {
    carts.touch();
    const isThere = (name: string) =>
      allGoods(books).some((goods) => goods.productName === name && isOffered(goods));
    return counter.add(pick(['苹果', '胡萝卜', '黄瓜', SCARCE].filter(isThere)), 1 + roll(4));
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
    ...{ add, tab, switch: changeTab },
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
    payMemo: async () => {
      const memo = someMemo();
      if (!memo) return;
      const { personId, name } = someBuyer();
      const isReady = await cashier.open('OrderDetailForCode', (onDone) =>
        CashAction.createMemoOrder(personId, name, memo.orderNo, (success) => success && onDone()),
      );
      if (!isReady) return;
      look(describeGoods(memo.calculationItemList, memo));
      const params = { type: CashType.cashMemo, tag: 'OrderDetailForCode', callback: tell } as const;
      closeOrder(memo.orderNo, await settle(params));
    },
    editMemo: async () => {
      const memo = someMemo();
      if (!memo) return;
      const { orderNo } = memo;
      const isOpen = await cashier.open('OrderDetailForCode', (onDone) =>
        CashAction.memoFetch(orderNo, ({ code }) => code === 200 && onDone()),
      );
      if (!isOpen) return;
      await add();
      look();
      jest
        .spyOn(VrnToast, 'showTip')
        .mockImplementation(() => notebook.write(orderNo, `memo: ${sent.goods}`));
      if (roll(2)) await cashier.makeMemo();
      else {
        const params = await cashier.order();
        look();
        if (params && (await settle(params))) notebook.strike(orderNo);
      }
      if (state().shop.isEditMemo) await cashier.dispatch(CashAction.cancelMemo());
      closeOrder(orderNo, false);
    },
    change: async () => {
      const sale = someSale();
      if (!sale) return;
      const isOpen = await cashier.open('OrderDetail', (onDone) =>
        CashAction.changeOrder(sale.orderNo, 0, onDone, () => {}),
      );
      if (!isOpen) return;
      if (roll(3)) await add();
      const params = await cashier.order(CashType.orderChange);
      look();
      const isPaid = params !== undefined && (await settle(params));
      if (isPaid) notebook.strike(sale.orderNo);
      closeOrder(sale.orderNo, isPaid);
    },
    giveBack: async () => {
      const sale = someSale();
      if (!sale) return;
      const isOpen = await cashier.open('OrderDetail', (onDone) =>
        CashAction.returnGood({ orderNo: sale.orderNo }, onDone),
      );
      if (!isOpen) return;
      await cashier.enterCount(0, 1);
      const params = await cashier.order(CashType.returnGood);
      look();
      closeOrder(sale.orderNo, params !== undefined && (await settle(params)));
    },
    repay: async () => {
      const { personId: buyerId, name: buyerName, creditAmount, debts } = someBuyer();
      if (creditAmount === 0) return;
      const { orderNo, amount } = debts[debts.length - 1];
      const debt = roll(2) ? { creditAmount } : { creditAmount: amount, orderNoList: [orderNo] };
      const type = CashType.repayment;
      void cashier.dispatch(CashAction.changeBuyer(buyerName, buyerId, type));
      cashier.dispatch(CashAction.createCashData({ buyerId, buyerName, ...debt }, type));
      if (!(await settle({ type, callback: tell })) && network.isUnheard)
        notebook.miss(`repayment ${buyerId} to ${getOwner().personId}`);
    },
    collect: async () => {
      const { personId: buyerId, name: buyerName } = someBuyer();
      const key = pick([KeyType.DEFAULT_SURE, KeyType.DEFAULT_SURE, KeyType.DEFAULT_CASH]);
      const mark = await cashier.collect({ buyerId, buyerName }, 1 + roll(9), key);
      if (mark) notebook.write(mark.uuid, `baskets ${buyerId}: ${mark.totalBasketAmount}`);
      else if (network.isUnheard) notebook.miss(`baskets ${buyerId} to ${getOwner().personId}`);
    },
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
