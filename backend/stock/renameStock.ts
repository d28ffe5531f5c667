import { num } from '@/core/num';
import type { Books } from '../books';
import { findGoods } from '../goods/findGoods';
import { idOnSale } from '../goods/idOnSale';
import type { Product } from '../goods/Product';
import { isBatch, measuredBy } from './arrivedWith';
import type { StockIn, StockInLine } from './StockIn';

interface Named {
  batchItemId: number;
  batchId: number;
}

/** What was bought at another price, or by another measure, has an average price from then on. */
function join(product: Product, line: StockInLine, other: StockInLine): StockInLine {
  const joined = {
    ...line,
    number: num.plus(line.number, other.number),
    weight: num.plus(line.weight, other.weight),
    amount: num.plus(line.amount, other.amount),
    remark: [line.remark, other.remark].filter(Boolean).join('；'),
  };
  if (line.price === other.price && line.purchaseUnitType === other.purchaseUnitType) return joined;
  const quantity = measuredBy(line.purchaseUnitType, product.levels[0], joined);
  return { ...joined, price: num.round(num.divide(joined.amount, quantity), 2) };
}

/** Goods that have one name now are one line, unless a supplier's own ones came at several prices. */
function joinLines(product: Product, stockIn: StockIn): StockInLine[] {
  const lines = new Map<string, StockInLine>();
  for (const line of stockIn.lines) {
    const key = [line.batchItemId, line.supplierId, isBatch(stockIn) ? 0 : line.price].join();
    const known = lines.get(key);
    lines.set(key, known ? join(product, known, line) : line);
  }
  return [...lines.values()];
}

/**
 * Stock is kept by level, or by the head of levels that share it. Once a stall has switched that, all that has moved the
 * stock names what it is kept by now: otherwise nobody could change it any more. `headBefore` is the head's id until then.
 */
export function renameStock(books: Books, product: Product, headBefore: number | undefined): void {
  const { levels, uniteStock, id } = product;
  const nameNow = ({ batchItemId, batchId }: Named): number => {
    const idOf = (productId: number) => idOnSale(productId, batchId);
    if (uniteStock) {
      return levels.some(({ productId }) => idOf(productId) === batchItemId) ? idOf(id) : batchItemId;
    }
    if (headBefore === undefined || idOf(headBefore) !== batchItemId) return batchItemId;
    // It keeps what was shared.
    const first = levels.find(({ productId }) => findGoods(books, { batchItemId: idOf(productId), batchId }));
    return first ? idOf(first.productId) : batchItemId;
  };

  for (const stockIn of books.stockIns.values()) {
    const { batchId } = stockIn;
    const lines = stockIn.lines.map((line) => {
      const batchItemId = nameNow({ ...line, batchId });
      return batchItemId === line.batchItemId ? line : { ...line, batchItemId };
    });
    if (lines.some((line, place) => line !== stockIn.lines[place])) {
      stockIn.lines = joinLines(product, { ...stockIn, lines });
    }
  }
  for (const move of [...books.stockCounts.values(), ...books.supplierReturns]) {
    move.batchItemId = nameNow(move);
  }
}
