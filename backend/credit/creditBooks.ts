import type { CreditSlip, Repayment } from '../records';

export interface CreditBooks {
  /** By their numbers, which no order has. */
  slips: Map<string, CreditSlip>;
  /** Collections of baskets too. By their `uuid`, which receipts ask for. */
  repayments: Map<string, Repayment>;
  /** Those that were taken back. */
  undoneRepayments: Map<string, Repayment>;
  /** Buyers whom the collection service calls, by their ids. */
  collections: Map<number, { phone: string; time: number }>;
}

export const createCreditBooks = (): CreditBooks => ({
  slips: new Map(),
  repayments: new Map(),
  undoneRepayments: new Map(),
  collections: new Map(),
});
