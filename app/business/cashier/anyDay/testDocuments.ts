/*
 * Puts what was entered and what was booked into short texts that can be compared as plain
 * strings. Goods that come in are worded by `describeArrivals` for both sides, the form and the
 * books, so a change of wording there reaches both. `readDocuments` builds its map anew from the
 * books at each call, and `findNumber` leads from a token to a key of that map. The key prefixes,
 * such as "stock-in" or "fee", therefore have to stay the same in both functions.
 */
import type { BatchFeeEntry, StockInGoodsItem } from '@/business/stock/models';
import { readFigure } from '@/business/stock/quantities/enterFigure';
import { getInputByGoodsKindType } from '@/business/stock/quantities/inputType';
import { supplierOf } from '@/business/stock/stockIn/stockInRows';
import { costOfRow } from '@/business/stock/stockIn/stockInTotals';
import { num, type Operand } from '@/core/num';
import type { Books } from '../../../../backend/books';
import { sumOf } from '../../../../backend/common/sumOf';
import { findGoods } from '../../../../backend/goods/findGoods';
import { settledAmount } from '../../../../backend/orders/settlement';
import type { Repayment } from '../../../../backend/records';
import { moneyOf } from '../../../../backend/shifts/shiftFigures';
import type { StockIn, StockInLine } from '../../../../backend/stock/StockIn';
import { describeGoods } from './testCashier';

// Documents as texts: what the user has entered on one side, what stands in the books on the other.

export interface Document {
  text: string;
  /** What it was made of: a cart, an earlier order, or something that a buyer has given. */
  source: string;
}

/**
 * An order that was made from an earlier one goes by that one's number; otherwise cart 12 gives
 * "cart 12".
 */
const sourceOf = ({ originOrderNo, cartId }: { originOrderNo?: string; cartId: string }) =>
  originOrderNo || `cart ${cartId}`;

function describeRepayment(repayment: Repayment): Document {
  const { remark, buyerUid, createUid, settled, discountAmount, basketVoList } = repayment;
  const isCollection = remark === '';
  // A repayment counts what was settled less the discount: 30 and 20 settled with 5 off give 45.
  const amount = isCollection
    ? sumOf(basketVoList, ({ basketAmount }) => basketAmount)
    : num.minus(sumOf(settled, settledAmount), discountAmount);
  const name = `${isCollection ? 'baskets' : 'repayment'} ${buyerUid}`;
  // The source leaves out the amount, so several repayments of one buyer to the same person share
  // it. That is why the notebook counts missed forms instead of just marking them.
  return { text: `${name}: ${amount}`, source: `${name} to ${createUid}` };
}

interface Arrival {
  name: unknown;
  supplierId: number;
  /** Pieces or weight, or both, or those of each unit. */
  quantities: Operand[];
  amount: Operand;
}

/**
 * Rows and fees keep the order they are given in, so the same goods in another order make another
 * text. Figures are turned into numbers before they are printed: a fee typed as "12.50" reads
 * 12.5, as the booked one does. Pieces of 10 and a weight of 25 become "10/25".
 */
const describeArrivals = (
  arrivals: readonly Arrival[],
  fees: readonly BatchFeeEntry[],
  capitationWay: number,
): string =>
  [
    ...arrivals.map(
      ({ name, supplierId, quantities, amount }) =>
        `${name} of ${supplierId}: ${quantities.map((quantity) => num.plus(quantity, 0)).join('/')} for ${num.plus(amount, 0)}`,
    ),
    ...fees.map(
      ({ value, amount, supplierPersonIdList }) =>
        `${value} ${Number(amount)} shared by ${supplierPersonIdList.join('/')}`,
    ),
    `way ${capitationWay}`,
  ].join(', ');

/** Goods that come in, as their form shows them. `supplierId` is that of the truck, if it is one. */
export const describeForm = (
  rows: readonly StockInGoodsItem[],
  fees: readonly BatchFeeEntry[],
  capitationWay: number,
  supplierId?: number,
): string =>
  describeArrivals(
    rows.map((row) => ({
      name: row.productName,
      supplierId: supplierId ?? supplierOf(row).personId,
      quantities: getInputByGoodsKindType(false, row).flatMap((fields, line) =>
        fields.map(({ type }) => readFigure(row, { line, type }).value),
      ),
      amount: costOfRow(row),
    })),
    fees,
    capitationWay,
  );

function describeStockIn(books: Books, { batchId, lines, fees, capitationWay }: StockIn): string {
  // Lines with units list the number of each unit. Others follow the input fields of their kind of
  // goods, in the same order in which `describeForm` reads them; a weight field takes the weight,
  // and whatever else there is takes the number.
  const quantitiesOf = ({ units, number, weight }: StockInLine, row: StockInGoodsItem) =>
    units.length > 0
      ? units.map((unit) => unit.number)
      : getInputByGoodsKindType(false, row)
          .flat()
          .map(({ type }) => (type === 'purchaseWeight' ? weight : number));
  return describeArrivals(
    lines.map((line) => {
      const goods = findGoods(books, { batchItemId: line.batchItemId, batchId });
      // The name and the input fields come from the goods, so a line without them can't be put
      // into words.
      if (!goods) throw new Error(`No goods ${line.batchItemId} in ${batchId}`);
      const quantities = quantitiesOf(line, goods);
      return { name: goods.productName, supplierId: line.supplierId, quantities, amount: line.amount };
    }),
    fees,
    capitationWay,
  );
}

/** The documents that count by now, by their numbers. */
export function readDocuments(books: Books): Map<string, Document> {
  const { orders, memos, repayments, stockIns, stockCounts, moneyEntries, supplierFees, shifts } = books;
  const { supplierPayments, batches, batchSettlements } = books;
  const documents = new Map<string, Document>();
  /** Whoever misses an answer about one of these looks it up at once. */
  const add = (number: string, text: string) => documents.set(number, { text, source: number });
  // Orders, memos and repayments are kept under their bare numbers and bring a source of their
  // own; what goes through `add` gets a prefix, so that money 5 and fee 5 don't overwrite each
  // other.
  for (const [orderNo, order] of orders) {
    const { checkout, replacedBy, isReturn, buyerName, calculationItemList } = order;
    // Unpaid orders don't count yet, and replaced ones no longer do: after a change, only the
    // latest order stands for the sale.
    if (!checkout || replacedBy) continue;
    const text = `${isReturn ? 'return' : 'sale'} ${buyerName}: ${describeGoods(calculationItemList, order)}`;
    documents.set(orderNo, { text, source: sourceOf(order) });
  }
  for (const [orderNo, memo] of memos) {
    const text = `memo: ${describeGoods(memo.calculationItemList, memo)}`;
    documents.set(orderNo, { text, source: sourceOf(memo) });
  }
  for (const [uuid, repayment] of repayments) documents.set(uuid, describeRepayment(repayment));
  for (const [uuid, stockIn] of stockIns) add(`stock-in ${uuid}`, describeStockIn(books, stockIn));
  for (const [token, { content }] of stockCounts) add(`count ${token}`, content);
  for (const [id, { name, amount, payMethod, idempotentToken }] of moneyEntries) {
    // Others belong to a stock-in.
    if (idempotentToken) add(`money ${id}`, `${name} ${amount} by ${payMethod}`);
  }
  // The sign is dropped: a fee booked as -20 reads 20.
  for (const [id, { value, amount }] of supplierFees) add(`fee ${id}`, `${value} ${Math.abs(amount)}`);
  for (const { supplierId, payMethod, token, isSettlement } of supplierPayments) {
    if (isSettlement) continue;
    // One form pays once.
    const parts = supplierPayments.flatMap((payment) => (payment.token === token ? payment.parts : []));
    // Payments under one token are added up, so parts of 30 and 20 give 50. The loop comes by once
    // for each payment, but the same key is set again and one document remains.
    const amount = sumOf(parts, (part) => part.amount);
    add(`payment ${token}`, `${supplierId} gets ${amount} by ${payMethod}`);
  }
  // An open truck without a settlement gets no document at all, while one that has a settlement
  // and is open reads "on sale".
  for (const { id, closed } of batches) {
    const settlement = batchSettlements.get(id);
    if (closed) add(`truck ${id}`, settlement?.settledAt ? 'settled' : 'sold out');
    else if (settlement) add(`truck ${id}`, 'on sale');
  }
  for (const { id, personId, handTime, entries } of shifts) {
    if (handTime === undefined) continue;
    // Each amount counts with the sign of its entry: 100 with sign 1 and 30 with sign -1 hand over
    // 70.
    const money = entries.flatMap(({ document, sign }) =>
      moneyOf(document).map(({ amount }) => num.times(amount, sign)),
    );
    add(`shift ${id}`, `${personId} hands over ${num.sum(money)}`);
  }
  return documents;
}

/** The document that was written under a token. */
export function findNumber(books: Books, token: string): string {
  const { stockInTokens, stockCounts, moneyEntries, supplierFees, shifts } = books;
  // Stock-ins are filed by uuid, not by token, so the token has to be translated first.
  const uuid = stockInTokens.get(token);
  if (uuid !== undefined) return `stock-in ${uuid}`;
  if (stockCounts.has(token)) return `count ${token}`;
  for (const { id, idempotentToken } of moneyEntries.values())
    if (idempotentToken === token) return `money ${id}`;
  for (const fee of supplierFees.values()) if (fee.token === token) return `fee ${fee.id}`;
  if (books.supplierPayments.some((payment) => payment.token === token)) return `payment ${token}`;
  const shift = shifts.find(({ handToken }) => handToken === token);
  // No document has such a number as "nothing under ...", so a text that is written down under it
  // shows up later among the notebook's faults.
  return shift ? `shift ${shift.id}` : `nothing under ${token}`;
}
