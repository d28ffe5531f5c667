import { GOODS_SALE_TYPE, PACK_KIND } from '../../app/core/enums';
import { num } from '../../app/core/num';
import type { StallRole } from '../../app/login/stallRoles';
import type { Call, Endpoint } from '../call';
import { DAY } from '../common/days';
import { sumOf } from '../common/sumOf';
import { debtsOf } from '../credit/debtors';
import { repaymentRoutes } from '../credit/repaymentRoutes';
import { allGoods } from '../goods/findGoods';
import { memoRoutes } from '../memos/memoRoutes';
import { openBooks } from '../openBooks';
import { orderRoutes } from '../orders/orderRoutes';
import { paymentRoutes } from '../orders/paymentRoutes';
import { voidOrder } from '../orders/voiding';
import type { JsonRecord } from '../protocol';
import type { Buyer, Goods } from '../records';
import { closeOverdueShifts, handOver, handsOverByHand } from '../shifts/handOver';
import { isInUse } from '../shifts/journal';
import { moneyRoutes } from '../shifts/moneyRoutes';
import { shopOrdersOf } from '../shop/shop';
import type { BackendState } from '../state';
import { isOffered } from '../stock/stock';
import { basketKinds } from './buyers';
import { dailyMoney } from './dailyMoney';
import { writeEarlierTrucks } from './earlierTrucks';
import { MINIMAL_EDITION } from './people';
import { saleRules } from './saleRules';
import { spread } from './spread';

// What the demo stalls have sold and written down before anybody logs in. It goes through the same endpoints as what
// comes later, so that the books agree.

const FEW_ORDERS = 60;
/** At the pace of the demo. */
export const WEEK_OF_ORDERS = 600;
export const MOST_ORDERS = 20_000;

const MINUTE = 60_000;
/** From one order to the next. */
const PAUSE = 17 * MINUTE;
const MOST_MEMOS = 14;
const MOST_REPAYMENTS = 8;
const REPAYMENT_PAUSE = 47 * MINUTE;
const CASH = 1;
/** The type of the blue baskets. */
const BLUE = 1;
const WECHAT = 2;

const remarks = ['', '', '', '早上六点前送到', '', '', '老客户，挑好的', ''];

interface DemoEvent {
  time: number;
  book: () => unknown;
}

interface Submitted {
  orderNo: string;
  orderSaleAmount: number;
}

const isLoose = ({ packKind }: Goods) => packKind === PACK_KIND.san_zhuang || packKind === PACK_KIND.jiao_cai;

/** The cells that a line has under its sale rule. Whatever else it held would be gone once the order is changed. */
function keepOffered(ruleId: string, cells: JsonRecord): JsonRecord {
  const offered = saleRules.find(({ id }) => id === ruleId)?.items ?? [];
  return Object.fromEntries(
    Object.entries(cells).filter(([name]) => offered.some(({ key }) => key === name)),
  );
}

/** A cart line as the counter sends it. */
function createLine(goods: Goods, index: number, weightUnit: string): JsonRecord {
  const { batchItemId, batchId, categoryId, productId, productName, packKind, packWeight, saleType } = goods;
  const saleNumber = isLoose(goods) ? 0 : spread(index, 1, 9);
  const unit = goods.unitList[0];
  const calculationKey = `${packKind}01`;
  const rule = saleRules.find(({ id }) => id === calculationKey);
  const isByWeight = rule?.goodsSaleType === GOODS_SALE_TYPE.byWeight;
  return {
    batchItemId,
    batchId,
    categoryId,
    productId,
    productName,
    packKind,
    packWeight,
    saleType,
    calculationKey,
    saleNumber,
    saleWeight:
      isLoose(goods) || (!unit && packWeight === 0)
        ? spread(index, 15, 160)
        : num.plus(num.times(packWeight, saleNumber), saleNumber),
    unitPrice: unit?.price ?? goods.unitPrice,
    numberUnit: unit?.unitName ?? goods.numberUnit,
    extend3: `元/${isByWeight ? weightUnit : (unit?.unitName ?? goods.numberUnit)}`,
    ...(unit && { unitKey: unit.key, unitType: unit.type }),
    ...keepOffered(calculationKey, {
      unitTradeFee: goods.tradeFee,
      unitPackPrice: goods.packFee,
      ice_exclude: goods.iceWeight,
      ...basketKinds.find(({ basketType }) => basketType > 0 && basketType === goods.basketType),
      basketCount: goods.basketType ? saleNumber : 0,
    }),
  };
}

/** Fills the books of a stall with `count` orders up to now, and with some memo orders that wait. */
export function sellEarlier(state: BackendState, stallId: number, now: number, count: number): void {
  const books = openBooks(state, stallId, now);
  const isMinimal = state.stalls.find(({ id }) => id === stallId)?.type === MINIMAL_EDITION;
  const weightUnit = state.configurations.get(stallId)?.config.weight_unit ?? '斤';
  const owner = state.people.find(({ memberships }) =>
    memberships.some((one) => one.stallId === stallId && one.accountType === 1),
  );
  const goods = allGoods(books).filter(
    (one) => isOffered(one) && one.grades.length === 0 && one.storageType === 1,
  );
  const buyers = [...books.buyersById.values()];
  if (!owner || goods.length === 0 || buyers.length === 0) return;
  // Whoever has ordered in the small shop last still waits.
  const waiting = shopOrdersOf(books)[0]?.buyer;
  const buyerAt = (place: number): Buyer => {
    const buyer = buyers[place % buyers.length];
    return buyer === waiting ? buyers[(place + 1) % buyers.length] : buyer;
  };

  const peopleAs = (...held: StallRole[]) =>
    state.people.filter(
      ({ cancelled, memberships }) =>
        !cancelled &&
        memberships.some(
          ({ stallId: id, enable, roles }) =>
            id === stallId && enable && roles.some((role) => held.includes(role)),
        ),
    );
  // They write memo orders, which somebody at the counter settles.
  const sellers = peopleAs('stall_saler', 'stall_supplier');
  const cashiers = peopleAs('stall_owner', 'stall_cashier', 'stall_sellGoods');

  const callAt = (time: number, body: JsonRecord = {}, { personId } = owner): Call => ({
    ...{ state, session: { token: '', personId, stallId, expires: 0 }, body, now: time },
    ...{ query: {}, segments: [], idempotentToken: '', origin: '' },
  });
  const ask = <Answer>({ answer }: Endpoint, time: number, body: JsonRecord, person = owner): Answer =>
    answer(callAt(time, body, person)) as Answer;
  const cartOf = (index: number, buyer: Buyer | undefined) => ({
    buyerUid: buyer?.personId ?? 0,
    calculationItemList: Array.from({ length: spread(index, 1, 4) }, (_, position) =>
      createLine(goods[(index * 5 + position * 11) % goods.length], index + position, weightUnit),
    ),
    chargeOrderFee: index % 9 === 4 && !isMinimal ? 5 : 0,
    remark: remarks[index % remarks.length],
    saleId: index % 2 === 1 ? sellers[(index >> 2) % sellers.length]?.personId : undefined,
  });

  const submit = (time: number, cart: JsonRecord, person = owner): Submitted =>
    ask(orderRoutes['POST saas order/add'], time, cart, person);
  const takeOut = (orderNo: string, time: number, person = owner) =>
    memoRoutes['GET saas cartMemo/takeOutMemo'].answer({ ...callAt(time, {}, person), query: { orderNo } });
  const sell = (index: number, time: number) => {
    const buyer = index % 4 === 1 ? undefined : buyerAt(index * 7);
    const cart = cartOf(index, buyer);
    const memo: Submitted | undefined =
      index % 4 === 3 && !isMinimal ? ask(memoRoutes['POST saas order/memo/add'], time, cart) : undefined;
    // They take turns, each with a few buyers.
    const cashier = cashiers[Math.floor(index / 3) % cashiers.length];
    if (memo) takeOut(memo.orderNo, time, cashier);
    const order = { ...cart, strategyEnum: 'ADD_ORDER', orderNo: memo?.orderNo };
    const { orderNo, orderSaleAmount } = submit(time, order, cashier);
    const discountAmount = index % 6 === 3 ? num.minus(orderSaleAmount, Math.floor(orderSaleAmount)) : 0;
    const due = num.minus(orderSaleAmount, discountAmount);
    // Every fifth order is owed, and every tenth in part.
    const isOwed = buyer && index % 5 === 2;
    const paid = !isOwed ? due : index % 10 === 2 ? 0 : Math.floor(due / 2);
    const payMethod = index % 3 === 0 ? CASH : WECHAT;
    const payMethodAmountList = [{ payMethod, amount: paid }];
    const payment = { orderNo, payMethodAmountList, discountAmount };
    ask(paymentRoutes['POST saas order/v640/normalCashier'], time, payment, cashier);
    return { orderNo, cart, payMethod };
  };

  /** Some late sales are made void or changed soon after, and of some the first goods come back. */
  const correct = (index: number, time: number, { orderNo, cart, payMethod }: ReturnType<typeof sell>) => {
    const order = books.orders.get(orderNo);
    if (order && index % 20 === 18) voidOrder(callAt(time), order);
    const [first, ...others] = cart.calculationItemList;
    const isReturn = index % 20 === 13 && !isMinimal;
    if (!isReturn && index % 20 !== 8) return;
    const corrected = submit(time, {
      ...cart,
      calculationItemList: isReturn
        ? [first]
        : [{ ...first, unitPrice: num.plus(Number(first.unitPrice), 1) }, ...others],
      strategyEnum: isReturn ? 'RETURN_ORDER' : 'MODIFY_ORDER',
      originOrderNo: orderNo,
    });
    ask(paymentRoutes[`POST saas order/${isReturn ? 'v650/returnCashier' : 'v640/modifyCashier'}`], time, {
      orderNo: corrected.orderNo,
      payMethodAmountList: [{ payMethod, amount: corrected.orderSaleAmount }],
    });
  };

  const write = (index: number, time: number) => {
    const cart = cartOf(index, buyerAt(index * 3));
    // Some goods are weighed, or priced, later.
    const [first] = cart.calculationItemList;
    if (index % 3 === 0) Object.assign(first, { saleWeight: 0, saleNumber: 0 });
    if (index % 3 === 1) first.unitPrice = 0;
    const { orderNo }: Submitted = ask(memoRoutes['POST saas order/memo/add'], time, cart);
    const memo = books.memos.get(orderNo);
    if (!memo) return;
    memo.isPacked = index % 4 === 2;
    if (index !== 1) return;
    memo.booking = { reserverPersonName: '赵经理', reserverPersonPhone: '13912345678', reserverTime: time };
    memo.deliveryTime = now + 24 * 60 * MINUTE;
    // Whoever booked it has named the goods, and not the truck that they come with.
    const last = memo.calculationItemList.at(-1);
    if (last) last.batchId = 0;
  };

  const { lastHandOver } = books;
  const earlierDebts = (buyer: Buyer) => debtsOf(buyer).filter(({ time }) => time < lastHandOver);
  /** What the buyer owed at the last hand-over, or half of it. */
  const repay = (buyer: Buyer, index: number, time: number) => {
    const debts = earlierDebts(buyer);
    const owed = sumOf(debts, (debt) => debt.amount);
    const amount = Math.floor(owed / (index % 3 === 0 ? 1 : 2));
    ask(repaymentRoutes['POST saas repayment/add'], time, {
      buyerUid: buyer.personId,
      orderNoList: debts.map(({ orderNo }) => orderNo),
      discountAmount: index % 3 === 0 ? num.minus(owed, amount) : 0,
      payMethodAmountList: [{ payMethod: index % 2 === 0 ? CASH : WECHAT, amount }],
    });
  };

  const events: DemoEvent[] = [];
  /** Somebody who owes nothing brings baskets back, and gets money for them. */
  const collectBaskets = (time: number) => {
    const buyer = books.buyers.find((one) => debtsOf(one).length === 0 && one.baskets[BLUE] > 1);
    const basket = basketKinds.find(({ basketType }) => basketType === BLUE);
    if (!buyer || !basket) return;
    ask(repaymentRoutes['POST saas basket/receive/add'], time, {
      buyerUid: buyer.personId,
      basketVoList: [{ ...basket, basketCount: 2 }],
      refundAmount: num.times(basket.basketUnitPrice, 2),
      refundPayMethod: CASH,
    });
  };
  // The phone minimal edition only has sales, and what is repaid.
  const basketTime = now - (MOST_REPAYMENTS + 1) * REPAYMENT_PAUSE;
  if (!isMinimal) events.push({ time: basketTime, book: () => collectBaskets(basketTime) });
  for (let index = 0; index < count; index++) {
    const time = now - (count - index) * PAUSE;
    let sold: ReturnType<typeof sell>;
    const book = () => {
      sold = sell(index, time);
    };
    events.push({ time, book });
    if (count - index > FEW_ORDERS) continue;
    events.push({ time: time + MINUTE, book: () => correct(index, time + MINUTE, sold) });
  }
  for (let index = 0; index < Math.min(count, isMinimal ? 0 : MOST_MEMOS); index++) {
    const time = now - (MOST_MEMOS - index) * MINUTE;
    events.push({ time, book: () => write(index, time) });
  }
  let debtors: Buyer[] | undefined;
  for (let index = 0; index < MOST_REPAYMENTS; index++) {
    const time = now - (MOST_REPAYMENTS - index) * REPAYMENT_PAUSE;
    const repayNext = () => {
      debtors ??= books.buyers
        .filter((buyer) => earlierDebts(buyer).length > 0)
        .sort((a, b) => earlierDebts(b).length - earlierDebts(a).length);
      if (debtors[index]) repay(debtors[index], index, time);
    };
    events.push({ time, book: repayNext });
  }
  const start = now - count * PAUSE;
  for (const { time, name, ...entry } of isMinimal ? [] : dailyMoney(start, now)) {
    const categoryId = books.feeItems.find(({ value }) => value === name)?.id;
    const add = moneyRoutes['POST saas agentPay/add'];
    events.push({ time, book: () => ask(add, time, { ...entry, method: CASH, categoryId }) });
  }
  // Each evening, where people do it by hand.
  for (let time = lastHandOver; handsOverByHand(callAt(now)) && time > start; time -= DAY) {
    events.push({
      time,
      book: () => {
        for (const { personId } of books.shifts.filter(isInUse)) handOver(callAt(time), personId);
      },
    });
  }

  const stocks = allGoods(books).map(({ stock }) => ({ stock, before: { ...stock } }));
  books.lastHandOver = 0;
  for (const { time, book } of events.sort((a, b) => a.time - b.time)) {
    closeOverdueShifts(callAt(time));
    book();
  }
  closeOverdueShifts(callAt(now));
  // Nobody has handed over yet.
  books.lastHandOver ||= lastHandOver;
  // What was sold by then is no longer in the stock that the stall begins with.
  for (const { stock, before } of stocks) Object.assign(stock, before);
  writeEarlierTrucks(books, now);
}
