import type { Order } from '../../../../backend/records';
import { dice } from '../../../../backend/testing/testDice';
import { watchBooks } from '../../../../backend/testing/watchBooks';
import { Modal } from '../../../base/common/components/VRNDialog/Modal';
import { KeyType } from '../../../base/common/components/VRNKeyboard2.0/types';
import { Toast } from '../../../base/common/components/VRNToast/Toast';
import { VrnToast } from '../../../base/common/components/VRNToast/VrnToast';
import type { ShowResult } from '../../../common/component/business/share/PicShareParams';
import { showToastOrPicShare } from '../../../common/component/business/share/showToastOrPicShare';
import { CashType } from '../../../core/CashType';
import { topPage } from '../../../core/navigation/pageEntries';
import { ToastType } from '../../../core/ToastType';
import { configManager } from '../../../login/config/configManager';
import { openCounter } from '../../../testing/openCounter';
import { isOrderEditingCart } from '../cart/cartIdentity';
import { ShopAction } from '../cart/ShopAction';
import type { CheckoutInputs } from '../checkout/amounts/CheckoutInputs';
import {
  changeOrderBaskets,
  changeOrderDiscount,
  changeOrderPayMethod,
  changeOrderPrestore,
  updateCashAmount,
} from '../checkout/amounts/orderAmounts';
import { changeRepayDiscount, rePayAmountChange } from '../checkout/amounts/repaymentAmounts';
import { type GatheringModel, OperatorType } from '../checkout/amounts/types';
import { CashAction } from '../checkout/CashAction';
import { openSale } from '../checkout/openSale';
import type { GatheringParams } from '../gathering/GatheringParams';
import { addBuyerTab, MOST_TABS, switchBuyer } from '../home/buyerTabs';
import { Carts } from './testCarts';
import { describeGoods, TestCashier } from './testCashier';
import { endClock, passTime, startClock } from './testClock';
import { Notebook } from './testNotebook';
import { Till } from './testTill';

// Whatever happens on a day at the counter: what the cashier was told stands in the books, once, and nothing else does.

jest.mock('../../../platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('../../../common/component/business/share/showToastOrPicShare');
jest.mock('../gathering/showCreditLimit', () => ({ showCreditLimit: (proceed: () => void) => proceed() }));

jest.spyOn(Toast, 'show').mockImplementation();
jest.spyOn(Modal, 'showSquareConfirmModal').mockImplementation();
jest.spyOn(Modal, 'showConfirmModal').mockImplementation();
const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
jest.spyOn(configManager, 'getCheckOrderZeroItem').mockReturnValue(false);

const ROUNDS = Number(process.env.ROUNDS ?? 20);
const FIRST = Number(process.env.FIRST ?? 0);
const STEPS = 40;
const SCARCE = '草莓';
const WECHAT = 2;
const PAID_OTHERWISE = '请到订单列表核对收款方式';
const PAID_BEFORE = '移除已收银的货品';
const BLUE = { basketName: '蓝筐', basketType: 1, basketUnitPrice: 15 };

const isSold = ({ checkout, replacedBy, isReturn }: Order) => checkout && !replacedBy && !isReturn;

/** Something that cashiers do with a payment. Some of it is refused. */
function enterAmounts(model: GatheringModel, inputs: CheckoutInputs, roll: (sides: number) => number) {
  const typed = String(1 + roll(60));
  if (model.operatorType === OperatorType.repayment) {
    const repayment = rePayAmountChange(changeRepayDiscount(model, roll(3), inputs), typed);
    return { ...repayment, remark: '还款' };
  }
  if (model.operatorType === OperatorType.returnGood) return model;
  const changes = [
    () => model,
    () => model,
    () => updateCashAmount(model, typed, inputs),
    () => changeOrderPayMethod(updateCashAmount(model, typed, inputs), WECHAT, inputs),
    () => changeOrderDiscount(model, typed, roll(2) > 0, inputs),
    () => changeOrderPrestore(model, typed, inputs),
    () => changeOrderBaskets(model, [{ ...BLUE, basketCount: roll(20) }], inputs),
  ];
  return changes[roll(changes.length)]();
}

afterEach(endClock);

test.each([...Array(ROUNDS).keys()].map((round) => FIRST + round))('day %i', async (seed) => {
  const roll = dice(seed + 1);
  const pick = <T>(list: readonly T[]): T => list[roll(list.length)];
  startClock(seed);
  const counter = await openCounter();
  const { books } = counter;
  const findFaults = watchBooks(books);
  const notebook = new Notebook(books);
  const cashier = new TestCashier(counter);
  const carts = new Carts(cashier);
  const till = new Till(books);
  const steps: string[] = [];
  const state = () => cashier.state;

  // The network and the backend's moods.
  let isCalm = false;
  let isUnheard = false;
  const lostTokens = new Set<string | null>();
  const answer = counter.backend.fetch;
  counter.backend.fetch = async (request) => {
    const isReading =
      (request.method === 'GET' && !request.url.includes('takeOutMemo')) ||
      request.url.endsWith('product/list');
    const luck = isCalm || request.url.endsWith('product/list') ? 0 : roll(isReading ? 40 : 6);
    const isLost = luck === 1;
    const isBooked = isLost && roll(3) > 0;
    const token = request.headers.get('idempotentToken');
    // Also what comes again because its answer was lost: the refusal tells nothing of the first time.
    const isRefused = luck === 2 || (!isCalm && lostTokens.has(token) && roll(3) === 0);
    if (isRefused) return Response.json({ code: 4001, msg: '系统维护中' });
    const reply = !isLost || isBooked ? await answer(request) : undefined;
    if (/order\/(memo\/)?add$/.test(request.url) && !isCalm && roll(5) === 0) await interrupt();
    if (reply && !isLost) return reply;
    steps.push(`lost ${isBooked} ${new URL(request.url).pathname.split('/').at(-1)}`);
    isUnheard = true;
    if (token) lostTokens.add(token);
    if (roll(2)) return Response.json({}, { status: 504 });
    throw new TypeError('Network request failed');
  };

  /** The cashier doesn't wait for the answer. */
  const interrupt = async () => {
    if (topPage()?.name !== 'ShopCar' || isOrderEditingCart(state().shop)) return;
    const name = pick(['add', 'switch', 'tab']);
    steps.push(`meanwhile ${name}`);
    // What was sent isn't in the cart any more, which the cashier is told.
    isUnheard = true;
    await moves[name]();
  };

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

  const someBuyer = () => pick(books.buyers.slice(0, 6));
  const settle = (params: GatheringParams) =>
    cashier.settle(params, {
      enter: (model, inputs) => (isCalm ? model : enterAmounts(model, inputs, roll)),
      isCash: () => isCalm || roll(4) > 0,
      triesAgain: () => isCalm || roll(2) > 0,
      pays: (orderNo, model, isCash) => till.enter(orderNo, model, isCash),
      nextBuyer: () => (isCalm || roll(6) > 0 ? undefined : someBuyer()),
    });
  const hasGoods = () => cashier.goods !== '';
  const tabs = () => state().cash.buyerList;

  const wasTold = (words: string) => tip.mock.calls.some(([{ message }]) => String(message).includes(words));
  /** The cart was paid for before, unheard: the cashier looks the order up and takes its goods out. */
  const clearPaid = () => {
    if (!wasTold(PAID_BEFORE)) return false;
    notebook.lookUp(sent.source);
    cashier.dispatch(ShopAction.cleanShop());
    return true;
  };
  /** What the stall has run out of can't be sold. */
  const takeOutScarceGoods = async () => {
    const scarce = cashier.lines.filter(({ productName }) => productName === SCARCE);
    await cashier.dispatch(ShopAction.batchDeleteShopGoods(scarce.map((line) => line.batchItemId)));
    if (!hasGoods()) notebook.lookUp(sent.source);
  };
  const sell = async () => {
    look();
    const params = await cashier.order();
    if (params) {
      look();
      await settle(params);
    }
    if (!clearPaid() && isUnheard) notebook.miss(sent.source);
  };
  /** An order that was opened in the cart leaves it, whatever has become of it; the cashier looks that up. */
  const closeOrder = (orderNo: string, isPaid: boolean) => {
    if (!isPaid && isOrderEditingCart(state().shop)) cashier.dispatch(ShopAction.cleanShop());
    if (isUnheard) notebook.lookUp(orderNo, sent.source);
  };
  const someMemo = () => pick([...books.memos.values()].filter(({ orderNo }) => notebook.has(orderNo)));
  const someSale = () =>
    pick([...books.orders.values()].filter((order) => isSold(order) && notebook.has(order.orderNo)));

  const goToTab = (index: number) => {
    const next = tabs()[index % tabs().length];
    if (next !== state().cash.buyer) cashier.dispatch(switchBuyer(next, tabs()));
  };

  const moves: Record<string, () => Promise<unknown> | unknown> = {
    add: () => {
      carts.touch();
      return counter.add(pick(['苹果', '胡萝卜', '黄瓜', SCARCE]), 1 + roll(4));
    },
    fee: () => {
      carts.touch();
      return cashier.dispatch(ShopAction.chargeOrderFreeChange(roll(3) * 5, ''));
    },
    tab: () => tabs().length < MOST_TABS && cashier.dispatch(addBuyerTab(tabs())),
    switch: () => goToTab(roll(MOST_TABS)),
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
    sell,
    memo: async () => {
      look();
      await cashier.makeMemo();
      if (!clearPaid() && isUnheard) notebook.miss(sent.source);
    },
    close: () => {
      look();
      notebook.lookUp(sent.source);
      cashier.dispatch(ShopAction.cleanShop());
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
      await moves.add();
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
      if (roll(3)) await moves.add();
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
      if (!(await settle({ type, callback: tell })) && isUnheard) notebook.miss(`repayment ${buyerId}`);
    },
    collect: async () => {
      const { personId: buyerId, name: buyerName } = someBuyer();
      const key = pick([KeyType.DEFAULT_SURE, KeyType.DEFAULT_SURE, KeyType.DEFAULT_CASH]);
      const mark = await cashier.collect({ buyerId, buyerName }, 1 + roll(9), key);
      if (mark) notebook.write(mark.uuid, `baskets ${buyerId}: ${mark.totalBasketAmount}`);
      else if (isUnheard) notebook.miss(`baskets ${buyerId}`);
    },
    restart: async () => {
      cashier.leaveCart();
      await counter.restart();
    },
  };

  const check = () => {
    const told = [...notebook.findFaults(), ...till.findFaults(wasTold(PAID_OTHERWISE))];
    expect({ steps, books: findFaults(), told, carts: carts.findFaults() }).toEqual({
      steps,
      ...{ books: [], told: [], carts: [] },
    });
  };
  for (let step = 0; step < STEPS; step += 1) {
    const names = Object.keys(moves).filter(
      (name) => hasGoods() || !['sell', 'memo', 'close', 'fee'].includes(name),
    );
    const name = pick([
      ...names,
      ...(hasGoods() ? ['sell', 'sell', 'sell', 'memo'] : ['add', 'add', 'add', 'add']),
    ]);
    steps.push(name);
    passTime(1000);
    tip.mockClear();
    if (roll(3) === 0) cashier.leaveCart();
    isUnheard = false;
    await moves[name]();
    await counter.settled();
    check();
  }

  // The market closes: every cart is paid for, and nothing is left open.
  isCalm = true;
  for (let tries = 0; tries < 8 * MOST_TABS; tries += 1) {
    if (!hasGoods()) goToTab(tries);
    if (!hasGoods()) continue;
    steps.push(`close ${cashier.goods}`);
    tip.mockClear();
    await sell();
    if (tries % 4 === 3) await takeOutScarceGoods();
    check();
  }
  expect({ steps, left: cashier.goods }).toEqual({ steps, left: '' });
});
