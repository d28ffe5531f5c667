import { NO_SUPPLIER, type SupplierRef } from '@/business/stock/models';
import type { SupplierChoice } from '@/core/api/supplierApi';
import type { Maybe } from '@/core/api/types';

/** A row of the picker, with whatever else the backend sends. */
export interface PickerRow extends SupplierRef {
  id: number;
}

const MOST_CHIPS = 28;
const SHOWN_LENGTH = 9;

/** Names may hold characters of two units: half of one is a broken name. */
const charactersOf = (name: string) => Array.from(name);

export const shortName = ({ name }: SupplierRef): string =>
  charactersOf(name).slice(0, SHOWN_LENGTH).join('');

/** What names begin with, the most frequent first. */
function findChips(rows: readonly PickerRow[]): string[] {
  const counts = new Map<string, number>();
  for (const { name } of rows) {
    const [first] = charactersOf(name);
    if (first) counts.set(first, (counts.get(first) ?? 0) + 1);
  }
  return [...counts]
    .sort(([, a], [, b]) => b - a)
    .slice(0, MOST_CHIPS)
    .map(([first]) => first);
}

/** Only own goods that come without a batch can be from nobody in particular. */
export function readPickerRows(choices: Maybe<readonly SupplierChoice[]>, offersNobody: boolean) {
  const suppliers = (choices ?? []).map(
    (choice): PickerRow => ({
      ...choice,
      id: Number(choice.id),
      personId: Number(choice.id),
      name: choice.name ?? '',
    }),
  );
  const nobody: PickerRow = { ...NO_SUPPLIER, id: NO_SUPPLIER.personId };
  return { rows: offersNobody ? [nobody, ...suppliers] : suppliers, chips: findChips(suppliers) };
}
