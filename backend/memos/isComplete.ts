import { type Call, configuration } from '../call';
import { saleTypeOfRule } from '../orders/cartChecks';
import { isSoldByWeight } from '../orders/pricing';
import type { Memo } from '../records';

/** Each line of the memo order has a price, and the weight or count that it is sold by. */
export function isComplete(call: Call, { calculationItemList }: Memo): boolean {
  const ruleSaleType = saleTypeOfRule(configuration(call));
  return calculationItemList.every((line) => {
    const quantity = isSoldByWeight(line, ruleSaleType) ? line.saleWeight : (line.saleNumber ?? 0);
    return quantity > 0 && (line.unitPrice ?? 0) > 0;
  });
}
