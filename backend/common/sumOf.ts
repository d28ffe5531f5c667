/*
 * Adds up one amount per row; no rows give 0.
 */
import { num } from '@/core/num';

export const sumOf = <T>(rows: Iterable<T>, read: (row: T) => number | undefined): number => {
  let sum = 0;
  for (const row of rows) sum = num.plus(sum, read(row));
  return sum;
};
