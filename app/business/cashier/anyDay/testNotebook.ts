import type { Books } from '../../../../backend/books';
import { sumOf } from '../../../../backend/common/sumOf';
import { settledAmount } from '../../../../backend/orders/settlement';
import type { Repayment } from '../../../../backend/records';
import { num } from '../../../core/num';
import { describeGoods } from './testCashier';

interface Document {
  text: string;
  /** What it was made of: a cart, an earlier order, or something that a buyer has given. */
  source: string;
}

const sourceOf = ({ originOrderNo, cartId }: { originOrderNo?: string; cartId: string }) =>
  originOrderNo || `cart ${cartId}`;

function describeRepayment({ remark, buyerUid, settled, discountAmount, basketVoList }: Repayment): Document {
  const isCollection = remark === '';
  const amount = isCollection
    ? sumOf(basketVoList, ({ basketAmount }) => basketAmount)
    : num.minus(sumOf(settled, settledAmount), discountAmount);
  const source = `${isCollection ? 'baskets' : 'repayment'} ${buyerUid}`;
  return { text: `${source}: ${amount}`, source };
}

/** The documents that count by now. */
function read({ orders, memos, repayments }: Books): Map<string, Document> {
  const documents = new Map<string, Document>();
  for (const [orderNo, order] of orders) {
    const { checkout, replacedBy, isReturn, buyerName, calculationItemList } = order;
    if (!checkout || replacedBy) continue;
    const text = `${isReturn ? 'return' : 'sale'} ${buyerName}: ${describeGoods(calculationItemList, order)}`;
    documents.set(orderNo, { text, source: sourceOf(order) });
  }
  for (const [orderNo, memo] of memos) {
    const text = `memo: ${describeGoods(memo.calculationItemList, memo)}`;
    documents.set(orderNo, { text, source: sourceOf(memo) });
  }
  for (const [uuid, repayment] of repayments) documents.set(uuid, describeRepayment(repayment));
  return documents;
}

/** What the cashier has been told, to be held against the books. */
export class Notebook {
  private readonly told: Map<string, string>;
  /** Where an answer is missing: the books may be one document ahead. */
  private readonly unheard = new Set<string>();

  /** Starts with what was booked before. */
  constructor(private readonly books: Books) {
    this.told = new Map([...read(books)].map(([number, { text }]) => [number, text]));
  }

  write(number: unknown, text: string): void {
    this.told.set(String(number), text);
    const source = read(this.books).get(String(number))?.source;
    if (source) this.unheard.delete(source);
  }

  has = (number: string): boolean => this.told.has(number);

  strike(number: string): void {
    this.told.delete(number);
  }

  miss(source: string): void {
    this.unheard.add(source);
  }

  /** The cashier looks for what has become of a cart or an order. */
  lookUp(...sources: string[]): void {
    for (const source of sources) this.unheard.delete(source);
    const documents = read(this.books);
    for (const number of this.differences(documents)) {
      const document = documents.get(number);
      if (!sources.includes(number) && !sources.includes(document?.source ?? '')) continue;
      if (document) this.told.set(number, document.text);
      else this.told.delete(number);
    }
  }

  /** What stands in the books but was never told, or was told and doesn't stand there. */
  findFaults(): string[] {
    const documents = read(this.books);
    const ahead = new Set<string>();
    return this.differences(documents)
      .filter((number) => {
        const source = documents.get(number)?.source ?? number;
        if (!this.unheard.has(source) || ahead.has(source)) return true;
        ahead.add(source);
        return false;
      })
      .map((number) => `${number}: told "${this.told.get(number)}", is "${documents.get(number)?.text}"`);
  }

  private differences(documents: Map<string, Document>): string[] {
    const numbers = new Set([...documents.keys(), ...this.told.keys()]);
    return [...numbers].filter((number) => documents.get(number)?.text !== this.told.get(number));
  }
}
