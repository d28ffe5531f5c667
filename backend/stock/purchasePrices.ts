import { num } from '@/core/num';
import { sumOf } from '../common/sumOf';
import { measuredBy } from './arrivedWith';
import type { Arrived } from './readArrivals';
import type { StockIn } from './StockIn';

const priced = (quantity: number, price: number) => num.round(num.times(quantity, price), 2);

/** Who may not see costs sends none: then the prices that are known hold. */
export function keepPrices(arrived: readonly Arrived[], earlier: StockIn): void {
  const known = [...earlier.lines];
  for (const { line, levels } of arrived) {
    const place = known.findIndex(
      ({ batchItemId, supplierId }) => batchItemId === line.batchItemId && supplierId === line.supplierId,
    );
    if (place < 0) continue;
    const [before] = known.splice(place, 1);
    for (const unit of line.units) {
      unit.price = before.units.find(({ unitKey }) => unitKey === unit.unitKey)?.price ?? 0;
      unit.amount = priced(unit.number, unit.price);
    }
    line.price = before.price;
    line.purchaseUnitType = before.purchaseUnitType;
    line.amount =
      line.units.length > 0
        ? sumOf(line.units, ({ amount }) => amount)
        : priced(measuredBy(line.purchaseUnitType, levels[0], line), line.price);
  }
}

/** On consignment the supplier is paid for what was sold. */
export function dropPrices(arrived: readonly Arrived[]): void {
  for (const { line } of arrived) {
    for (const priced of [line, ...line.units]) Object.assign(priced, { price: 0, amount: 0 });
  }
}
