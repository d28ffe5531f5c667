import { asNumbers } from '@/core/api/asNumbers';
import type { SupplierModel } from '@/core/api/supplierApi';
import type { Maybe } from '@/core/api/types';
import { num } from '@/core/num';

/** Rows keep what else the backend sends: the supplier's page gets it. */
export const readSuppliers = (rows: Maybe<readonly SupplierModel[]>): SupplierModel[] =>
  (rows ?? []).map((row) => asNumbers({ ...row }, ['personId', 'saleType']));

export function findSuppliers(
  suppliers: readonly SupplierModel[],
  condition: string,
): readonly SupplierModel[] {
  if (condition === '') return suppliers;
  const wanted = condition.toLowerCase();
  const has = (text: Maybe<string>) =>
    String(text ?? '')
      .toLowerCase()
      .includes(wanted);
  return suppliers.filter(({ name, phone }) => has(name) || has(phone));
}

export const sumUnpaid = (suppliers: readonly SupplierModel[]): number =>
  suppliers.reduce((sum, { noPaidAmount }) => num.plus(sum, noPaidAmount), 0);
