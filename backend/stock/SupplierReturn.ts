/** Goods of a stock-in that went back to their supplier. */
export interface SupplierReturn {
  id: number;
  /** Of the stock-in. */
  uuid: string;
  supplierId: number;
  batchItemId: number;
  /** 0 for none. */
  batchId: number;
  time: number;
  number: number;
  weight: number;
  /** What the stall no longer owes for them; 0 on consignment. */
  amount: number;
  createUid: number;
  remark: string;
}
