/*
 * Decides whether a memo line still lacks a batch it needs, writes the batch and supplier texts,
 * and copies a chosen batch into a line. The batch check and the batch text rest on the same test
 * of batchId, so a line can't show a batch and be refused for lacking one.
 */
import type { InSaleBatch } from '@/business/stock/models';
import type { MemoReplenishItem } from '@/core/api/memoApi';
import { STALL_SALE_MANAGE_TYPE, STALL_SALE_TYPE } from '@/core/enums';
import { fixedZeroTo4Bit } from '@/core/math';

/**
 * Number turns null into 0 and a missing id into NaN, and neither is above 0.
 */
const hasBatch = ({ batchId }: MemoReplenishItem): boolean => Number(batchId) > 0;

/** Goods that are sold by batch, and their batch isn't known. */
export function checkIfSelectBatch(item: MemoReplenishItem, stallSaleType: number): boolean {
  if (hasBatch(item)) return false;
  // In these two stall types only goods with productSaleType sale_batch need a batch; in other
  // stalls each line without one does.
  const keepsGoodsWithoutBatch =
    stallSaleType === STALL_SALE_TYPE.self_support_goods ||
    stallSaleType === STALL_SALE_TYPE.consignment_sale_batch_And_self_support_goods;
  return Number(item.productSaleType) === STALL_SALE_MANAGE_TYPE.sale_batch || !keepsGoodsWithoutBatch;
}

/** Supplier and truck, such as "李老板 0012". */
export const getSupplierText = ({ supplierName, carNo }: MemoReplenishItem): string =>
  `${supplierName ?? ''} ${carNo ? fixedZeroTo4Bit(carNo, 4) : ''}`.trim();

/** Empty for goods without a batch. */
export const getBatchText = (item: MemoReplenishItem): string =>
  hasBatch(item) ? getSupplierText(item) : '';

export const onBatchChange = (item: MemoReplenishItem, batch: InSaleBatch): MemoReplenishItem => ({
  ...item,
  batchId: batch.id,
  supplierId: batch.supplierId,
  supplierName: batch.personName,
  carNo: batch.carNo,
});
