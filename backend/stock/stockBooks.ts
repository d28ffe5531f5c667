import type { BatchSettlement } from '../records';
import type { StockIn } from './StockIn';

export interface StockBooks {
  /** By their `uuid`. */
  stockIns: Map<string, StockIn>;
  /** What each token has booked, by `uuid`: also what is deleted by now. */
  stockInTokens: Map<string, string>;
  /** What the stall agreed with suppliers, by the id of their batch. */
  batchSettlements: Map<number, BatchSettlement>;
}

export const createStockBooks = (): StockBooks => ({
  stockIns: new Map(),
  stockInTokens: new Map(),
  batchSettlements: new Map(),
});
