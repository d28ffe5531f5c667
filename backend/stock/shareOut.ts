import { num } from '@/core/num';
import { sumOf } from '../common/sumOf';

/**
 * An amount, shared out by weights and to the cent: the last one who gets anything takes the odd cents. Nobody gets
 * anything where there is nothing to go by.
 */
export function shareOut(amount: number, weights: readonly number[]): number[] {
  const total = sumOf(weights, (weight) => weight);
  const last = weights.findLastIndex((weight) => weight > 0);
  let rest = amount;
  return weights.map((weight, place) => {
    if (!(total > 0) || weight <= 0) return 0;
    // Many parts of half a cent would come to more than there is.
    const fair = Math.min(rest, num.round(num.divide(num.times(amount, weight), total), 2));
    const part = place === last ? rest : fair;
    rest = num.minus(rest, part);
    return part;
  });
}
