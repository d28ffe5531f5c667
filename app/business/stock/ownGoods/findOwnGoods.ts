import { createSearch } from '@/core/createSearch';
import type { StockProductRow } from '../requests';

export interface SearchedGoods {
  goods: StockProductRow;
  searchText: string;
}

/** Made once for each list: a large stall searches thousands with each letter. */
export const prepareSearch = (rows: readonly StockProductRow[]): SearchedGoods[] =>
  rows.map((goods) => ({ goods, searchText: (goods.searchProductName ?? '').toLowerCase() }));

export function findOwnGoods(rows: readonly SearchedGoods[], condition: string): StockProductRow[] {
  const isFound = createSearch(condition);
  return rows.filter(({ searchText }) => isFound(searchText)).map(({ goods }) => goods);
}
