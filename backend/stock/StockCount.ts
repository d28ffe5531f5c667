/** Goods that were counted, or thrown away. */
export interface StockCount {
  kind: 'takeStock' | 'lostStock';
  createTime: number;
  createUid: number;
  remark: string;
  /** With the batch, it names the goods; of a common heap, its head. */
  batchItemId: number;
  batchId: number;
  /** How far it has moved the stock; split packs in their smallest unit. */
  number: number;
  weight: number;
  /** What was sent, for its repetitions. */
  content: string;
}
