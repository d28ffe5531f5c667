import type { BatchFeeEntry, StockInGoodsItem, StoredFee, SupplierRef } from '../models';
import { supplierOf } from './stockInRows';

// The fees of a stock-in while it is entered.

export const takeFees = (fees: readonly StoredFee[] = []): BatchFeeEntry[] =>
  fees.map(({ supplierPersonIdList, supplierNameList, imgs, remark, ...fee }) => ({
    ...fee,
    supplierPersonIdList: supplierPersonIdList ?? [],
    supplierNameList: supplierNameList ?? [],
    imgs: imgs ?? [],
    remark: remark ?? '',
  }));

/** `updateFlag` stays once more than the suppliers of a fee was changed. */
export const replaceFee = (
  fees: readonly BatchFeeEntry[],
  index: number,
  fee: BatchFeeEntry,
  isSharingOnly = false,
): BatchFeeEntry[] =>
  fees.map((before, place) =>
    place === index ? { ...fee, updateFlag: !isSharingOnly || before.updateFlag === true } : before,
  );

/** The suppliers of the goods, each once. */
export function suppliersOf(rows: readonly StockInGoodsItem[]): SupplierRef[] {
  const suppliers = new Map<number, SupplierRef>();
  for (const supplier of rows.map(supplierOf)) {
    if (!suppliers.has(supplier.personId)) suppliers.set(supplier.personId, supplier);
  }
  return [...suppliers.values()];
}

/** Fees are shared by all suppliers again once there are others; nothing if they are the same. */
export function shareAnew(
  fees: readonly BatchFeeEntry[],
  before: readonly SupplierRef[],
  now: readonly SupplierRef[],
): BatchFeeEntry[] | undefined {
  const isSame =
    before.length === now.length &&
    before.every(({ personId }) => now.some((supplier) => supplier.personId === personId));
  if (isSame || fees.length === 0) return undefined;
  return fees.map((fee) => ({
    ...fee,
    supplierPersonIdList: now.map(({ personId }) => personId),
    supplierNameList: now.map(({ name }) => name),
  }));
}
