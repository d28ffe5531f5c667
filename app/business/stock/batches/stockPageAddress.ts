import type { Id } from '../../../core/api/types';
import type { StorageDetail, StorageDetailGoods } from '../models';

/** The page with the movements of one goods of a batch. */
export function stockPageAddress(
  batchId: Id,
  { supplierName, carNo }: StorageDetail,
  { id, productName, packKind, packWeight }: StorageDetailGoods,
): string {
  const query = {
    type: 'byBatch',
    batchId,
    productId: id,
    productName,
    packKind,
    packWeight,
    supplierName,
    carNo,
  };
  const parts = Object.entries(query).flatMap(([name, value]) =>
    value === undefined || value === null || value === '' ? [] : `${name}=${encodeURIComponent(value)}`,
  );
  return `app-batch-stock-detail-v630?${parts.join('&')}`;
}
