import { groupBy } from '@/core/groupBy';
import { num } from '@/core/num';
import { sumOf } from '../common/sumOf';
import { measuredBy } from './arrivedWith';
import type { Arrived } from './readArrivals';
import type { StockIn, StockInLine } from './StockIn';

const priced = (quantity: number, price: number) => num.round(num.times(quantity, price), 2);

/** As much came in as before: of each unit of split packs, else of what the price is for. */
const isAsMuch = ({ line, levels: [goods] }: Arrived, before: StockInLine): boolean =>
  line.units.length > 0
    ? line.units.every((unit) =>
        before.units.some(({ unitKey, number }) => unitKey === unit.unitKey && number === unit.number),
      )
    : measuredBy(before.purchaseUnitType, goods, line) === measuredBy(before.purchaseUnitType, goods, before);

/**
 * The stored lines that a submission tells of. Nothing but their goods names them, which may have come at several prices:
 * the likest ones belong together.
 */
function findStored(arrived: readonly Arrived[], { lines }: StockIn): ReadonlyMap<Arrived, StockInLine> {
  const stored = groupBy(lines, ({ batchItemId }) => batchItemId);
  const found = new Map<Arrived, StockInLine>();
  for (const [batchItemId, same] of groupBy(arrived, ({ line }) => line.batchItemId)) {
    const left = new Set(stored.get(batchItemId));
    const pairs = same.flatMap((one, place) =>
      [...left].map((before, placeBefore) => ({
        one,
        before,
        likeness:
          (one.line.supplierId === before.supplierId ? 4 : 0) +
          (isAsMuch(one, before) ? 2 : 0) +
          (place === placeBefore ? 1 : 0),
      })),
    );
    for (const { one, before } of pairs.sort((a, b) => b.likeness - a.likeness)) {
      if (!found.has(one) && left.delete(before)) found.set(one, before);
    }
  }
  return found;
}

/** Who may not see costs sends none: then the prices that are known hold, and what was paid for as much. */
export function keepPrices(arrived: readonly Arrived[], earlier: StockIn): void {
  const stored = findStored(arrived, earlier);
  for (const one of arrived) {
    const { line, levels } = one;
    const isSame = ({ batchItemId, supplierId }: StockInLine) =>
      batchItemId === line.batchItemId && supplierId === line.supplierId;
    // More of the same costs the same.
    const before = stored.get(one) ?? earlier.lines.find(isSame);
    if (!before) continue;
    for (const unit of line.units) {
      const { price, number, amount } = before.units.find(({ unitKey }) => unitKey === unit.unitKey) ?? unit;
      Object.assign(unit, { price, amount: number === unit.number ? amount : priced(unit.number, price) });
    }
    line.price = before.price;
    line.purchaseUnitType = before.purchaseUnitType;
    if (line.units.length > 0) line.amount = sumOf(line.units, ({ amount }) => amount);
    else if (isAsMuch(one, before)) line.amount = before.amount;
    else line.amount = priced(measuredBy(line.purchaseUnitType, levels[0], line), line.price);
  }
}

/** On consignment the supplier is paid for what was sold. */
export function dropPrices(arrived: readonly Arrived[]): void {
  for (const { line } of arrived) {
    for (const priced of [line, ...line.units]) Object.assign(priced, { price: 0, amount: 0 });
  }
}
