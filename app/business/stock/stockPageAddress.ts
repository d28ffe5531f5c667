import type { Id } from '@/core/api/types';
import type { Operand } from '@/core/num';
import type { StorageDetail, StorageDetailGoods } from './models';
import type { StockProductRow } from './requests';

function getAddress(query: Record<string, Operand>): string {
  const parts = Object.entries(query).flatMap(([name, value]) =>
    value === undefined || value === null || value === '' ? [] : `${name}=${encodeURIComponent(value)}`,
  );
  return `app-batch-stock-detail-v630?${parts.join('&')}`;
}

/** The page with the movements of one goods of a batch. */
export const stockPageAddress = (
  batchId: Id,
  { supplierName, carNo }: StorageDetail,
  { id, productName, packKind, packWeight }: StorageDetailGoods,
): string =>
  getAddress({
    type: 'byBatch',
    batchId,
    productId: id,
    productName,
    packKind,
    packWeight,
    supplierName,
    carNo,
  });

/** The same of own goods that lie in no batch. */
export const ownStockPageAddress = ({
  productId,
  productName,
  packKind,
  packWeight,
}: StockProductRow): string => getAddress({ type: 'byGood', productId, productName, packKind, packWeight });
