import { num } from '@/core/num';
import { DAY } from '../common/days';
import { sumOf } from '../common/sumOf';
import { debtsOf } from '../credit/debtors';
import { repaymentRoutes } from '../credit/repaymentRoutes';
import { allGoods } from '../goods/findGoods';
import { openBooks } from '../openBooks';
import type { Buyer } from '../records';
import { closeOverdueShifts, handOver, handsOverByHand } from '../shifts/handOver';
import { isInUse } from '../shifts/journal';
import { moneyRoutes } from '../shifts/moneyRoutes';
import type { BackendState } from '../state';
import { basketKinds } from './buyers';
import { DemoCounter } from './DemoCounter';
import { DemoStall } from './DemoStall';
import { dailyMoney } from './dailyMoney';
import { writeEarlierTrucks } from './earlierTrucks';
import { findOwner } from './people';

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

interface DemoEvent {
  time: number;
  book: () => unknown;
}

function* sales(counter: DemoCounter, now: number, count: number): Generator<DemoEvent> {
  for (let index = 0; index < count; index++) {
    const time = now - (count - index) * PAUSE;
    let sold: ReturnType<DemoCounter['sell']>;
    const book = () => {
      sold = counter.sell(index, time);
    };
    yield { time, book };
    if (count - index > FEW_ORDERS) continue;
    yield { time: time + MINUTE, book: () => counter.correct(index, time + MINUTE, sold) };
  }
}

function* memoOrders(counter: DemoCounter, now: number, count: number): Generator<DemoEvent> {
  for (let index = 0; index < Math.min(count, MOST_MEMOS); index++) {
    const time = now - (MOST_MEMOS - index) * MINUTE;
    yield { time, book: () => counter.writeMemo(index, time) };
  }
}

/** Somebody who owes nothing brings baskets back, and gets money for them. */
function collectBaskets(stall: DemoStall, time: number): void {
  const buyer = stall.books.buyers.find((one) => debtsOf(one).length === 0 && one.baskets[BLUE] > 1);
  const basket = basketKinds.find(({ basketType }) => basketType === BLUE);
  if (!buyer || !basket) return;
  stall.ask(repaymentRoutes['POST saas basket/receive/add'], time, {
    buyerUid: buyer.personId,
    basketVoList: [{ ...basket, basketCount: 2 }],
    refundAmount: num.times(basket.basketUnitPrice, 2),
    refundPayMethod: CASH,
  });
}

/** Those who owe the most documents repay what they owed at the last hand-over, or half of it. */
function* repayments(stall: DemoStall): Generator<DemoEvent> {
  const { books, now } = stall;
  const { lastHandOver } = books;
  const earlierDebts = (buyer: Buyer) => debtsOf(buyer).filter(({ time }) => time < lastHandOver);
  const repay = (buyer: Buyer, index: number, time: number) => {
    const debts = earlierDebts(buyer);
    const owed = sumOf(debts, (debt) => debt.amount);
    const amount = Math.floor(owed / (index % 3 === 0 ? 1 : 2));
    stall.ask(repaymentRoutes['POST saas repayment/add'], time, {
      buyerUid: buyer.personId,
      orderNoList: debts.map(({ orderNo }) => orderNo),
      discountAmount: index % 3 === 0 ? num.minus(owed, amount) : 0,
      payMethodAmountList: [{ payMethod: index % 2 === 0 ? CASH : WECHAT, amount }],
    });
  };

  let debtors: Buyer[] | undefined;
  for (let index = 0; index < MOST_REPAYMENTS; index++) {
    const time = now - (MOST_REPAYMENTS - index) * REPAYMENT_PAUSE;
    const book = () => {
      debtors ??= books.buyers
        .filter((buyer) => earlierDebts(buyer).length > 0)
        .sort((a, b) => earlierDebts(b).length - earlierDebts(a).length);
      if (debtors[index]) repay(debtors[index], index, time);
    };
    yield { time, book };
  }
}

function* moneyEntries(stall: DemoStall, start: number): Generator<DemoEvent> {
  for (const { time, name, ...entry } of dailyMoney(start, stall.now)) {
    const categoryId = stall.books.feeItems.find(({ value }) => value === name)?.id;
    const add = moneyRoutes['POST saas agentPay/add'];
    yield { time, book: () => stall.ask(add, time, { ...entry, method: CASH, categoryId }) };
  }
}

/** Each evening, where people do it by hand. */
function* handOvers(stall: DemoStall, start: number): Generator<DemoEvent> {
  const { books, now } = stall;
  if (!handsOverByHand(stall.callAt(now))) return;
  for (let time = books.lastHandOver; time > start; time -= DAY) {
    const book = () => {
      for (const { personId } of books.shifts.filter(isInUse)) handOver(stall.callAt(time), personId);
    };
    yield { time, book };
  }
}

function* allEvents(stall: DemoStall, counter: DemoCounter, count: number): Generator<DemoEvent> {
  const { now, isMinimal } = stall;
  const start = now - count * PAUSE;
  const basketTime = now - (MOST_REPAYMENTS + 1) * REPAYMENT_PAUSE;
  // The phone minimal edition only has sales, and what is repaid.
  if (!isMinimal) yield { time: basketTime, book: () => collectBaskets(stall, basketTime) };
  yield* sales(counter, now, count);
  if (!isMinimal) yield* memoOrders(counter, now, count);
  yield* repayments(stall);
  if (!isMinimal) yield* moneyEntries(stall, start);
  yield* handOvers(stall, start);
}

/** Fills the books of a stall with `count` orders up to now, and with some memo orders that wait. */
export function sellEarlier(state: BackendState, stallId: number, now: number, count: number): void {
  const books = openBooks(state, stallId, now);
  const owner = findOwner(state.people, stallId);
  if (!owner) return;
  const stall = new DemoStall(state, stallId, books, owner, now);
  const counter = new DemoCounter(stall);
  if (!counter.canSell()) return;

  const events = [...allEvents(stall, counter, count)].sort((a, b) => a.time - b.time);
  const stocks = allGoods(books).map(({ stock }) => ({ stock, before: { ...stock } }));
  const { lastHandOver } = books;
  books.lastHandOver = 0;
  for (const { time, book } of events) {
    closeOverdueShifts(stall.callAt(time));
    book();
  }
  closeOverdueShifts(stall.callAt(now));
  // Nobody has handed over yet.
  books.lastHandOver ||= lastHandOver;
  // What was sold by then is no longer in the stock that the stall begins with.
  for (const { stock, before } of stocks) Object.assign(stock, before);
  writeEarlierTrucks(books, now);
}
