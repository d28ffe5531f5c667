import type { Maybe } from '@/core/api/types';

/** The rows whose name holds the text, whatever its case; all of them for an empty text. */
export function findByName<Row extends { productName?: Maybe<string> }>(
  rows: readonly Row[],
  text: string,
): readonly Row[] {
  if (!text) return rows;
  const wanted = text.toLowerCase();
  return rows.filter(({ productName }) => productName?.toLowerCase().includes(wanted));
}
