import type { RepaymentBuyer } from '@/core/api/creditApi';
import { createSearch } from '@/core/createSearch';

export interface SearchedRow {
  searchText: string;
}

/** All that a buyer is found by, made ready for being searched with each letter that is typed. */
export const searchTextOf = (buyer: RepaymentBuyer): string =>
  [
    buyer.phone,
    ...[buyer, ...(buyer.mergeCustomList ?? [])].flatMap((one) => [one.buyerName, one.allFirstSpell]),
  ]
    .join('\n')
    .toLowerCase();

/** Finds buyers by a part of a name, of a phone, or of a name's first letters; their people's names count, too. */
export function searchDebtors<Row extends SearchedRow>(rows: readonly Row[], text: string): readonly Row[] {
  if (text === '') return rows;
  const isFound = createSearch(text);
  return rows.filter(({ searchText }) => isFound(searchText));
}
