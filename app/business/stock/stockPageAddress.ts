import type { Id } from '@/core/api/types';
import { toQuery } from '@/core/http/addressQuery';
import { getRemovedEmptyKey } from '@/core/http/httpRequest';
import type { Operand } from '@/core/num';
import type { StorageDetail, StorageDetailGoods } from './models';
import type { StockProductRow } from './requests';

const getAddress = (query: Record<string, Operand>): string =>
  `app-batch-stock-detail-v630?${toQuery(getRemovedEmptyKey(query))}`;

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
