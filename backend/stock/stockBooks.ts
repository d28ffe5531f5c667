import type { BatchSettlement } from '../records';

export interface StockBooks {
  /** What the stall agreed with suppliers, by the id of their batch. */
  batchSettlements: Map<number, BatchSettlement>;
}

export const createStockBooks = (): StockBooks => ({ batchSettlements: new Map() });
