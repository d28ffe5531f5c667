/*
 * Recomputes from the documents what a stall's books should hold, and describes whatever doesn't
 * add up. Each balance is a stream of signed moves under one name: what the books hold counts as
 * plus, what the documents account for as minus, and the rest is unexplained. That rest is taken
 * once when the watch starts and again at every check, and a difference between the two is a
 * fault. Shifts and settlements are compared with how they looked when first seen closed or
 * settled. The names tie the moves together, so both sides must spell them alike.
 */
import { num } from '@/core/num';
import type { Books } from '../books';
import { startOfDay } from '../common/days';
import { sumOf } from '../common/sumOf';
import { type AccountMove, moveOfOrder, moveOfRepayment } from '../credit/accounts';
import { findCreditDocument } from '../credit/creditSlips';
import { allGoods } from '../goods/findGoods';
import { ONLINE_METHODS, openAfter, receiptsOf, settledAmount } from '../orders/settlement';
import type { Order, Repayment } from '../records';
import { moneyOf, type ShiftFigures, sumFigures, sumMoney } from '../shifts/shiftFigures';
import { arrivalsOf } from '../stock/arrivalsOf';
import { feesOwed } from '../stock/feesOwed';
import { allStockChanges } from '../stock/stockMovers';

type Balances = ReadonlyMap<string, number>;
type Move = readonly [balance: string, amount: number];

/** Each balance at once: amount by amount, thousands of them would take long. */
function addUp(moves: Iterable<Move>): Balances {
  const amounts = new Map<string, number[]>();
  for (const [balance, amount] of moves) {
    // A balance with nothing but zeros gets no entry at all, and findFaults reads a missing one as
    // 0.
    if (amount === 0) continue;
    const known = amounts.get(balance);
    if (known) known.push(amount);
    else amounts.set(balance, [amount]);
  }
  return new Map([...amounts].map(([balance, list]) => [balance, list.length > 1 ? num.sum(list) : list[0]]));
}

/** What lies there, less what all documents have moved. Grades may share one stock. */
function* movesOfStock(books: Books): Generator<Move> {
  // Keyed by the stock object itself, so goods that share one are counted once, under the name of
  // the last of them. The name is made of ids.
  const names = new Map(
    // Their names may change.
    allGoods(books).map(({ stock, batchItemId, batchId }) => [
      stock,
      `goods ${batchItemId} of batch ${batchId}`,
    ]),
  );
  for (const [{ number, weight }, name] of names) {
    yield [`pieces of ${name}`, number];
    yield [`weight of ${name}`, weight];
  }
  // Holds the stocks that some delivery has brought, again by identity.
  const arrived = new Set(
    [...books.stockIns.values()].flatMap((stockIn) =>
      arrivalsOf(books, stockIn).map(({ goods }) => goods.stock),
    ),
  );
  for (const { goods, number, weight } of allStockChanges(books)) {
    const name = names.get(goods.stock);
    yield [`pieces of ${name}`, -number];
    yield [`weight of ${name}`, -weight];
    const hasMoved = number !== 0 || weight !== 0;
    // Goods of a batch can't move before a delivery has brought them. Nothing ever takes this 1
    // away again, so two such changes leave 2 under that name, which shows up as a fault if they
    // came after the watch began.
    if (goods.batchId > 0 && hasMoved && !arrived.has(goods.stock))
      yield [`moves of ${name}, which its truck hasn't brought`, 1];
  }
}

/** What lies there beyond what all documents have moved. */
export const unexplainedStock = (books: Books): Balances => addUp(movesOfStock(books));

/**
 * One online payment is enough to leave out the whole repayment, even if another part of it was
 * paid differently.
 */
const isPaidByPhone = ({ payMethodAmountList }: Repayment): boolean =>
  payMethodAmountList.some(({ payMethod }) => ONLINE_METHODS.includes(payMethod));

/** What somebody of the stall has taken or given by each way of paying, and is in nobody's shift. */
function* moneyOutsideShifts(books: Books): Generator<Move> {
  const { orders, repayments, moneyEntries, shifts } = books;
  const money = [
    ...[...orders.values()].flatMap(({ checkout, cancelTime }) =>
      checkout && !cancelTime ? receiptsOf(checkout) : [],
    ),
    ...[...repayments.values()].flatMap((repayment) =>
      isPaidByPhone(repayment) ? [] : receiptsOf(repayment),
    ),
    ...[...moneyEntries.values()].flatMap(moneyOf),
  ];
  // What was received counts as plus here and what the shifts have recorded as minus below. A cash
  // sale of 256.5 that is in a shift gives 256.5 - 256.5 = 0, and one that was forgotten leaves
  // 256.5.
  for (const { payMethod, amount } of money) yield [`money by ${payMethod} in no shift`, amount];
  for (const { payMethod, amount } of shifts.flatMap(({ entries }) => sumMoney(entries))) {
    yield [`money by ${payMethod} in no shift`, -amount];
  }
}

/**
 * Paid, not cancelled and not a return. The result may be undefined instead of false, which is
 * enough for a filter.
 */
const isSold = ({ checkout, cancelTime, isReturn }: Order) => checkout && !cancelTime && !isReturn;

/** What the books hold beyond what their documents have brought: it never changes, unless one was booked wrongly. */
function* unexplainedMoves(books: Books): Generator<Move> {
  yield* movesOfStock(books);
  const orders = [...books.orders.values()];
  const repayments = [...books.repayments.values()];
  // The plus side: what the books say each buyer has now. The loops after it subtract what the
  // documents account for, under the same names.
  for (const { personId, prestoreAmount, baskets, debts } of books.buyersById.values()) {
    yield [`prepaid by ${personId}`, prestoreAmount];
    for (const [type, count] of Object.entries(baskets)) yield [`baskets ${type} at ${personId}`, count];
    for (const { orderNo, amount } of debts) yield [`debt of ${personId} for ${orderNo}`, amount];
  }
  const moves: AccountMove[] = [...orders.map(moveOfOrder), ...repayments.map(moveOfRepayment)];
  // Moves of a buyer who isn't in the books are passed over, as there is no balance to hold them
  // against.
  for (const { buyerUid, prestore, baskets } of moves.filter((move) => books.buyersById.has(move.buyerUid))) {
    yield [`prepaid by ${buyerUid}`, -prestore];
    for (const { basketType, count } of baskets) {
      if (basketType > 0) yield [`baskets ${basketType} at ${buyerUid}`, -count];
    }
  }
  // A sale explains the debt that it left open. Slips are included, because they can leave a debt
  // just as orders do.
  for (const { orderNo, buyerUid, checkout } of [...orders, ...books.slips.values()].filter(isSold)) {
    yield [`debt of ${buyerUid} for ${orderNo}`, -(checkout?.creditAmount ?? 0)];
  }
  // Settling brings the debt back up to what was first owed. If 100 was left on credit and 40 has
  // been repaid, the books hold 60, and 60 - 100 + 40 = 0.
  const settlements = [...orders.flatMap(({ checkout }) => checkout ?? []), ...repayments];
  for (const debt of settlements.flatMap(({ settled }) => settled)) {
    // A settled debt is looked up by its order's number to find the buyer, since the name of the
    // balance needs both.
    const buyerUid = findCreditDocument(books, debt.orderNo)?.buyerUid;
    yield [`debt of ${buyerUid} for ${debt.orderNo}`, settledAmount(debt)];
  }
  yield* moneyOutsideShifts(books);
}

const openingBalances = (books: Books): Balances => addUp(unexplainedMoves(books));

function* findFaults(books: Books, opening: Balances): Generator<string> {
  const now = openingBalances(books);
  // Names from both sides are needed: a balance may have appeared since the start, or have gone.
  for (const name of new Set([...opening.keys(), ...now.keys()])) {
    const [left, right] = [now.get(name) ?? 0, opening.get(name) ?? 0];
    // Equal amounts skip the subtraction, which spares the calculation for all that is in order.
    const difference = left === right ? 0 : num.minus(left, right);
    if (difference !== 0) yield `${name}: ${difference} that no document explains`;
  }
  for (const { personId, creditAmount, prestoreAmount, debts } of books.buyersById.values()) {
    const owed = sumOf(debts, ({ amount }) => amount);
    if (owed !== creditAmount) yield `${personId} owes ${creditAmount}, but ${owed} is open`;
    // A debt that is fully settled has to leave the list: one that stays with 0 is reported here
    // as well.
    if (prestoreAmount < 0 || debts.some(({ amount }) => amount <= 0))
      yield `${personId} has a negative balance`;
  }
  for (const order of [...books.orders.values()].filter(isSold)) {
    const { orderNo, orderSaleAmount, checkout, memoOrderNo } = order;
    if (!checkout) continue;
    // What remains of the sale and its overcharge after the checkout must be exactly what was put
    // on credit.
    const open = openAfter(num.plus(orderSaleAmount, checkout.overchargeAmount), checkout);
    if (open !== checkout.creditAmount) yield `${orderNo} leaves ${open} open, not ${checkout.creditAmount}`;
    // Paying a memo order has to remove it, otherwise the same goods could be paid for again.
    if (books.memos.has(memoOrderNo)) yield `${orderNo} was paid, and its memo order is still there`;
  }
}

/**
 * The money that a shift should have taken. Sales of 300 with 100 on credit, 50 repaid and 20
 * spent make 300 + 50 - 100 - 20 = 230.
 */
const dueOf = (sums: ShiftFigures): number =>
  num.minus(
    sumOf(
      [sums.orderSaleAmount, sums.hisRepayAmount, sums.todayRepayAmount, sums.otherIncomeAmount],
      (amount) => amount,
    ),
    sums.creditAmount,
    sums.expendAmount,
  );

/**
 * The sales put together from their parts. Goods for 260, a basket at 15 and a discount of 5 make
 * 270, which has to equal orderSaleAmount.
 */
const faceOf = (sums: ShiftFigures): number =>
  num.minus(
    sumOf(
      [
        ...[sums.goodsAmount, sums.billFee, sums.tradeFee, sums.packFee, sums.overchargeAmount],
        ...[sums.chargeOrderFree, sums.basketAmount, sums.noteAmount],
      ],
      (amount) => amount,
    ),
    sums.discountAmount,
  );

/** The figures of each shift belong together, and a closed one stays as it was handed over. */
function watchShifts(books: Books): () => Generator<string> {
  const closed = new Map<number, string>();
  return function* findShiftFaults() {
    for (const { id, entries, handTime, corrected } of books.shifts) {
      const sums = sumFigures(books, entries, startOfDay);
      // A third way to the same total, from the entries by way of paying, so an amount booked
      // under no method or twice is noticed.
      const byMethod = sumOf(sumMoney(entries), ({ amount }) => amount);
      if (dueOf(sums) !== sums.paymentAmount || byMethod !== sums.paymentAmount)
        yield `shift ${id} has ${sums.paymentAmount}, should have ${dueOf(sums)}, by method ${byMethod}`;
      if (faceOf(sums) !== sums.orderSaleAmount)
        yield `shift ${id} has sold ${sums.orderSaleAmount}, in parts ${faceOf(sums)}`;
      if (handTime === undefined) continue;
      // The number of entries is part of the text, so that two later entries which cancel each
      // other out are noticed too.
      const now = JSON.stringify([sums, entries.length, corrected]);
      // The first check after the handover sets the standard and finds nothing to report. A change
      // made before that check goes unnoticed, so a test that looks for one has to check in
      // between. The standard is never replaced, so a changed shift is reported at every later
      // check.
      const before = closed.get(id) ?? now;
      closed.set(id, before);
      if (now !== before) yield `closed shift ${id} was ${before}, and is ${now}`;
    }
  };
}

/** What was agreed on with a supplier stays as it was when he got his money, until his settlement is taken back. */
function watchSettlements(books: Books): () => Generator<string> {
  const settled = new Map<string, string>();
  return function* findSettlementFaults() {
    for (const { id, uuid, supplierId } of books.batches) {
      const { settledAt, commission, unloadingFee } = books.batchSettlements.get(id) ?? {};
      const stockIn = books.stockIns.get(uuid);
      // A settlement that was taken back is skipped here, and its batch may change freely again.
      if (!settledAt || !stockIn) continue;
      const fees = feesOwed(books, stockIn, supplierId);
      const now = JSON.stringify([commission, unloadingFee, fees, stockIn.lines]);
      // The time of settling is part of the key. A batch that is settled anew at another time gets
      // a new standard, instead of being compared with the old agreement.
      const name = `${id}, settled at ${settledAt}`;
      const before = settled.get(name) ?? now;
      settled.set(name, before);
      if (now !== before) yield `truck ${name}, was ${before}, and is ${now}`;
    }
  };
}

/**
 * Looks after a stall's books from now on, for tests: the function that it returns lists what doesn't add up. Stock,
 * prepaid balances, baskets and debts must be what they were, moved by the documents since; every buyer owes the sum of
 * what is open.
 */
export function watchBooks(books: Books): () => string[] {
  // Has to be taken now and not inside the returned function, where both sides would be the same
  // and no difference could show. Each watch keeps its own memory of closed shifts and
  // settlements.
  const opening = openingBalances(books);
  const findShiftFaults = watchShifts(books);
  const findSettlementFaults = watchSettlements(books);
  return () => [...findFaults(books, opening), ...findShiftFaults(), ...findSettlementFaults()];
}
