/** Money that has entered or left the till without a buyer. */
export interface MoneyEntry {
  /** Of the fee of a stock-in, if it is one. */
  id: number;
  isIncome: boolean;
  /** Above 0. */
  amount: number;
  payMethod: number;
  /** What it was for. The fee item of that name may be deleted by now. */
  name: string;
  time: number;
  createUid: number;
  /** The truck that it was spent on; 0 for none. */
  batchId: number;
  remark: string;
  imgs: string[];
  /** Empty for one that came with another document. */
  idempotentToken: string;
}
