import type { Maybe } from '@/core/api/types';
import type { BatchFeeEntry, SupplierRef } from '../models';

/** The suppliers who share a fee, as its record has them. */
export type FeeSharing = Pick<BatchFeeEntry, 'supplierPersonIdList' | 'supplierNameList'>;

interface StoredSharing {
  supplierPersonIdList?: Maybe<readonly number[]>;
  supplierNameList?: Maybe<readonly string[]>;
}

/** A fee without suppliers belongs to all of them. */
export function readSharing(fee: StoredSharing, all: readonly SupplierRef[]): SupplierRef[] {
  const ids = fee.supplierPersonIdList ?? [];
  if (ids.length === 0) return [...all];
  return ids.map((personId, index) => ({ personId, name: fee.supplierNameList?.[index] ?? '' }));
}

export const writeSharing = (suppliers: readonly SupplierRef[]): FeeSharing => ({
  supplierPersonIdList: suppliers.map(({ personId }) => personId),
  supplierNameList: suppliers.map(({ name }) => name),
});

export function describeSharing(fee: StoredSharing, all: readonly SupplierRef[]): string {
  const count = fee.supplierPersonIdList?.length ?? 0;
  if (count === 0 || count >= all.length) return '全部货主';
  return count === 1 ? (fee.supplierNameList?.[0] ?? '') : `${count}个货主`;
}
