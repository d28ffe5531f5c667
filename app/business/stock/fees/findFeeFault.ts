import type { BatchFeeEntry } from '../models';

interface CheckedFee extends Pick<BatchFeeEntry, 'amount' | 'supplierPersonIdList'> {
  categoryId?: number;
  /** Why there may be none yet. */
  unknown?: string;
  /** The stock-in has suppliers to share it among. */
  hasSuppliers: boolean;
}

/** Why a fee can't be saved. */
export function findFeeFault({
  amount,
  categoryId,
  unknown,
  supplierPersonIdList,
  hasSuppliers,
}: CheckedFee) {
  if (!Number(amount)) return '请填写支出金额！';
  if (Number(amount) < 0) return '金额不能为负数！';
  if (categoryId === undefined) return unknown ?? '请选择费用项！';
  if (hasSuppliers && supplierPersonIdList.length === 0) return '请选择分摊货主！';
  return undefined;
}
