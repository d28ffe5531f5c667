/** A truck load of one supplier, as the cashier's column shows it. Fields beyond these come along unchanged. */
export interface BatchModel {
  id: number;
  batchNumber?: number | string | null;
  batchName?: string;
  supplierId?: number;
  supplierName?: string;
  enable?: boolean;
  createTime?: number;
  /** Of the stock-in that brought the batch. */
  uuid?: string;
  plateNumber?: string | null;
  /** First letters of the supplier's name. */
  supplierNameFirstSpell?: string | null;
}

/** A batch as the backend lists it. */
export interface BatchRow extends Omit<BatchModel, 'batchNumber'> {
  carNo?: number | string | null;
  batchCarNo?: number | string | null;
  createUid?: number;
}

const createBatchModel = ({ carNo, batchCarNo, createUid, ...batch }: BatchRow): BatchModel => ({
  ...batch,
  batchNumber: batchCarNo || carNo,
  supplierId: batch.supplierId || createUid,
});

/** Anything that is no list gives an empty one. */
export const createBatchModelListWithDataList = (rows?: readonly BatchRow[] | null): BatchModel[] =>
  Array.isArray(rows) ? rows.map(createBatchModel) : [];

/** A batch in which goods are on sale now. */
export interface InSaleBatch {
  id: number;
  /** The supplier. */
  personName: string;
  carNo?: number | string;
}
