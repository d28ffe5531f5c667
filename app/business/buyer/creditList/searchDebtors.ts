import type { MergedBuyer, RepaymentBuyer } from '../../../core/api/creditApi';
import type { Id, Maybe } from '../../../core/api/types';

export type SearchedBuyer = Omit<RepaymentBuyer, 'buyerId' | 'creditAmount'>;

/** Finds buyers by a part of a name, of a phone, or of a name's first letters; their people's names count, too. */
export function searchDebtors<Row extends SearchedBuyer>(rows: readonly Row[], text: string): readonly Row[] {
  if (text === '') return rows;
  const searched = text.toLowerCase();
  const has = (value: Maybe<Id>) =>
    String(value ?? '')
      .toLowerCase()
      .includes(searched);
  const isNamed = ({ buyerName, allFirstSpell }: MergedBuyer) => has(buyerName) || has(allFirstSpell);
  return rows.filter((row) => isNamed(row) || has(row.phone) || (row.mergeCustomList ?? []).some(isNamed));
}
