import { asNumbers, type WithNumbers } from '../../core/api/asNumbers';
import type { BatchRow } from '../../core/api/goodsApi';
import type { Id, Maybe } from '../../core/api/types';

/** A batch as the cashier's column shows it. Fields beyond these come along unchanged. */
export interface BatchModel
  extends Omit<WithNumbers<BatchRow, 'id' | 'supplierId'>, 'carNo' | 'batchCarNo' | 'createUid'> {
  batchNumber?: Maybe<Id>;
}

function createBatchModel({ carNo, batchCarNo, createUid, supplierId, ...row }: BatchRow): BatchModel {
  const batch = { ...row, batchNumber: batchCarNo || carNo, supplierId: supplierId || createUid };
  return asNumbers(batch, ['id', 'supplierId']);
}

/** Anything that is no list gives an empty one. */
export const createBatchModelListWithDataList = (rows?: readonly BatchRow[] | null): BatchModel[] =>
  Array.isArray(rows) ? rows.map(createBatchModel) : [];

/** A batch in which goods are on sale now. */
export interface InSaleBatch {
  id: number;
  supplierId?: Maybe<Id>;
  /** The supplier. */
  personName?: Maybe<string>;
  carNo?: Maybe<Id>;
}
