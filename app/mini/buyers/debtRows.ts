import { searchTextOf } from '@/business/buyer/creditList/searchDebtors';
import type { FreeStallBuyer } from '@/core/api/buyerApi';
import { num } from '@/core/num';

export interface DebtRow {
  buyerId: number;
  buyerName: string;
  creditAmount: number;
  searchText: string;
}

/** Made once for a list: thousands of buyers are searched with each letter. */
export const createDebtRows = (buyers: readonly FreeStallBuyer[]): DebtRow[] =>
  buyers.map(({ buyerUid, buyerPhone, ...buyer }) => ({
    buyerId: Number(buyerUid),
    buyerName: buyer.buyerName ?? '',
    creditAmount: Number(buyer.creditAmount ?? 0),
    searchText: searchTextOf({ ...buyer, buyerId: buyerUid, phone: buyerPhone }),
  }));

export const sumOfDebts = (rows: readonly DebtRow[]): number =>
  num.round(num.sum(rows.map(({ creditAmount }) => creditAmount)), 2);
