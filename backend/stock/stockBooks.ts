import type { BatchSettlement } from '../records';
import type { StockCount } from './StockCount';
import type { StockIn } from './StockIn';
import type { SupplierFee } from './SupplierFee';
import type { SupplierReturn } from './SupplierReturn';

export interface StockBooks {
  /** By their `uuid`. */
  stockIns: Map<string, StockIn>;
  /** What each token has booked, by `uuid`: also what is deleted by now. */
  stockInTokens: Map<string, string>;
  /** By the token that they went out with. */
  stockCounts: Map<string, StockCount>;
  /** What the stall agreed with suppliers, by the id of their batch. */
  batchSettlements: Map<number, BatchSettlement>;
  supplierFees: Map<number, SupplierFee>;
  supplierReturns: SupplierReturn[];
}

export const createStockBooks = (): StockBooks => ({
  stockIns: new Map(),
  stockInTokens: new Map(),
  stockCounts: new Map(),
  batchSettlements: new Map(),
  supplierFees: new Map(),
  supplierReturns: [],
});
