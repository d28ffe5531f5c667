import { PACK_KIND } from '@/core/enums';
import { groupBy } from '@/core/groupBy';
import { num } from '@/core/num';
import type { Books } from '../books';
import { booksOf, type Call, configuration } from '../call';
import { sumOf } from '../common/sumOf';
import { findGoods } from '../goods/findGoods';
import { saleTypeOfRule } from '../orders/cartChecks';
import { isSoldByWeight, type PricedLine } from '../orders/pricing';
import { countOf, piecesOf, type SoldLine, weightOf } from '../orders/soldLines';
import type { SettledOrder } from '../records';
import type { ShiftEntry } from './Shift';

// What the goods of shifts have brought, as the tables below their figures tell it.

/** A line of an order as it counts in its shift: below 0 for goods that came back. */
export interface CountedLine {
  order: SettledOrder;
  line: PricedLine;
  /** -1 for goods that came back, and for what was undone. */
  sign: number;
  /** In pieces, also of what was sold by a smaller unit. */
  saleNumber: number;
  saleWeight: number;
  goodsAmount: number;
  /** Its part of the order's discount. */
  discountAmount: number;
}

/** In proportion to what the lines come to, the last cents on the last one. */
function shareDiscount({ calculationItemList: lines, checkout, isReturn }: SettledOrder): number[] {
  let left = isReturn ? 0 : checkout.discountAmount;
  let amountLeft = sumOf(lines, ({ goodsAmount }) => goodsAmount);
  return lines.map(({ goodsAmount }, index) => {
    const isLast = index === lines.length - 1;
    const part = isLast ? left : num.round(num.divide(num.times(left, goodsAmount), amountLeft), 2);
    left = num.minus(left, part);
    amountLeft = num.minus(amountLeft, goodsAmount);
    return part;
  });
}

export const linesOf = (books: Books, entries: readonly ShiftEntry[]): CountedLine[] =>
  entries.flatMap(({ document, sign }) => {
    if (!('isReturn' in document)) return [];
    const discounts = shareDiscount(document);
    const own = document.isReturn ? -sign : sign;
    const signed = (figure: number | undefined) => num.times(own, figure);
    return document.calculationItemList.map((line, index) => ({
      order: document,
      line,
      sign: own,
      saleNumber: signed(piecesOf(books, line)),
      saleWeight: signed(line.saleWeight),
      goodsAmount: signed(line.goodsAmount),
      discountAmount: signed(discounts[index]),
    }));
  });

export function amountsOf(lines: readonly CountedLine[]) {
  const goodsAmount = sumOf(lines, (sold) => sold.goodsAmount);
  const discountAmount = sumOf(lines, (sold) => sold.discountAmount);
  return { goodsAmount, discountAmount, goodsFullAmount: num.minus(goodsAmount, discountAmount) };
}

export const quantitiesOf = (lines: readonly CountedLine[]) => ({
  saleNumber: num.round(
    sumOf(lines, ({ saleNumber }) => saleNumber),
    2,
  ),
  saleWeight: sumOf(lines, ({ saleWeight }) => saleWeight),
});

/** Loose goods have no count. */
export function quantityText(
  call: Call,
  { saleNumber, saleWeight }: ReturnType<typeof quantitiesOf>,
): string {
  const weight = `${saleWeight}${configuration(call).config.weight_unit}`;
  return saleNumber === 0 ? weight : `${num.round(saleNumber, 2)}件 · ${weight}`;
}

export const soldQuantity = (call: Call, lines: readonly SoldLine[]): string =>
  quantityText(call, { saleNumber: countOf(booksOf(call), lines), saleWeight: weightOf(lines) });

/** By batch; goods that are kept without one are in none. */
export function sumBatches(call: Call, entries: readonly ShiftEntry[]) {
  const books = booksOf(call);
  const { batches } = books;
  const ofBatches = linesOf(books, entries).filter(({ line }) => Number(line.batchId) > 0);
  return {
    ...amountsOf(ofBatches),
    batchList: [...groupBy(ofBatches, ({ line }) => Number(line.batchId))].map(([batchId, lines]) => {
      const batch = batches.find(({ id }) => id === batchId);
      return {
        batchId,
        supplierName: batch?.supplierName ?? '',
        carNo: batch?.carNo,
        createTime: batch?.createTime,
        ...amountsOf(lines),
      };
    }),
  };
}

function unitOf(books: Books, line: PricedLine): string {
  const goods = findGoods(books, line);
  const unit = goods?.unitList.find(({ key }) => key === line.unitKey);
  return unit?.unitName ?? goods?.numberUnit ?? '';
}

/** "3箱2盒": split packs are sold by several units. */
function describeUnits(books: Books, lines: readonly CountedLine[]): string {
  return [...groupBy(lines, ({ line }) => unitOf(books, line))]
    .map(([unit, ofUnit]) => `${sumOf(ofUnit, ({ line, sign }) => num.times(sign, line.saleNumber))}${unit}`)
    .join('');
}

/** By goods, from whatever batch they come. */
export function sumProducts(call: Call, entries: readonly ShiftEntry[]) {
  const books = booksOf(call);
  const ruleType = saleTypeOfRule(configuration(call));
  const all = linesOf(books, entries);
  return {
    ...quantitiesOf(all),
    ...amountsOf(all),
    productList: [...groupBy(all, ({ line }) => Number(line.batchItemId))].map(([productId, lines]) => {
      const [{ line }] = lines;
      const { saleNumber, saleWeight } = quantitiesOf(lines);
      const amounts = amountsOf(lines);
      const quantity = isSoldByWeight(line, ruleType) ? saleWeight : saleNumber;
      return {
        productId,
        productName: String(line.productName ?? ''),
        packKind: Number(line.packKind),
        packWeight: line.packWeight,
        numberUnit: findGoods(books, line)?.numberUnit ?? '',
        saleNumber,
        saleWeight,
        saleDesc: Number(line.packKind) === PACK_KIND.chai_bao ? describeUnits(books, lines) : '',
        avgUnitPrice: quantity === 0 ? 0 : num.round(num.divide(amounts.goodsAmount, quantity), 2),
        ...amounts,
      };
    }),
  };
}
