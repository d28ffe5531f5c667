import type { ListedBuyer } from '@/core/api/buyerApi';
import { TemporaryBuyerName } from '@/core/constants';
import type { ChosenBuyer } from '../actions/handOverBuyer';

/** Entries of the category column that are no categories of the stall. */
export const ALL_CATEGORIES = -1;
export const WITHOUT_CATEGORY = 0;

/** A line of the list: a buyer, or somebody who buys for the buyer above. */
export interface PickerRow {
  key: string;
  buyer: ChosenBuyer;
  /** Whether the sub-buyers are shown; missing for buyers who have none. */
  isOpen?: boolean;
  /** Sub-buyers after the first have a line above them. */
  isFirst?: boolean;
}

/** A buyer of the stall, made ready for being searched with each letter that is typed. */
export interface PickerEntry {
  row: PickerRow;
  subBuyers: ChosenBuyer[];
  categoryId: number;
  /** Those of the sub-buyers, too. */
  names: string;
  phones: string;
}

const temporaryRow: PickerRow = { key: '0', buyer: { personId: 0, name: TemporaryBuyerName } };

/** Ids come as texts now and then. */
export const createEntries = (buyers: readonly ListedBuyer[]): PickerEntry[] =>
  buyers.map(({ personId, name: known, phone, categoryId, alias }) => {
    const name = known ?? '';
    const people = alias ?? [];
    return {
      row: {
        key: String(personId),
        buyer: { personId: Number(personId), name },
        isOpen: people.length > 0 ? false : undefined,
      },
      subBuyers: people.map((one) => ({
        personId: Number(one.personId),
        name: one.name ?? '',
        mainBuyerName: name,
      })),
      categoryId: Number(categoryId ?? WITHOUT_CATEGORY),
      names: [name, ...people.map((one) => one.name)].join('\n').toLowerCase(),
      phones: [phone, ...people.map((one) => one.phone)].join('\n'),
    };
  });

export const filterByCategory = (entries: readonly PickerEntry[], categoryId: number) =>
  categoryId === ALL_CATEGORIES ? entries : entries.filter((entry) => entry.categoryId === categoryId);

/** Capital letters don't matter in names. */
export function search(entries: readonly PickerEntry[], condition: string): readonly PickerEntry[] {
  if (condition.trim() === '') return entries;
  const name = condition.toLowerCase();
  return entries.filter(({ names, phones }) => names.includes(name) || phones.includes(condition));
}

/** The lines of one buyer: his sub-buyers follow him while they are shown. */
const openRows = ({ row, subBuyers }: PickerEntry): PickerRow[] => [
  { ...row, isOpen: true },
  ...subBuyers.map((buyer, index) => ({
    key: `${row.key}-${buyer.personId}`,
    buyer,
    isFirst: index === 0,
  })),
];

/** `opened` holds the keys of the buyers whose sub-buyers are shown. */
export function listRows(
  entries: readonly PickerEntry[],
  opened: ReadonlySet<string>,
  hasTemporaryBuyer: boolean,
): PickerRow[] {
  const rows = hasTemporaryBuyer ? [temporaryRow] : [];
  for (const entry of entries) {
    if (opened.has(entry.row.key)) rows.push(...openRows(entry));
    else rows.push(entry.row);
  }
  return rows;
}
