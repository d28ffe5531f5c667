/*
 * Loads the buyers and turns the answer into rows for the list, along with the state of the
 * loading.
 */
import { useMemo } from 'react';
import { useLoadSign } from '@/common/component/loading.screen/useLoadSign';
import { apiService } from '@/core/api/apiService';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useLoad } from '@/core/useLoad';
import { type ManagedRow, toManagedRows } from './managedRows';

const noRows: readonly ManagedRow[] = [];

/** All buyers of the stall. */
export function useManagedBuyers(navigation: Pick<PageNavigation, 'isFocused'>) {
  const loaded = useLoad(() => apiService.fetchBuyerLst());
  const { data, refusal, isLoading, reload } = useLoadSign(navigation, loaded);

  // Empty only until an answer is there: even an answer without buyers yields the row of the
  // temporary buyer. Memoized, so that searches over the rows aren't repeated at each render.
  const rows = useMemo(() => (data === undefined ? noRows : toManagedRows(data?.pageList)), [data]);
  /** How many buyers the backend counts; unknown until it has answered. */
  const totalSize = data === undefined ? undefined : Number(data?.totalSize ?? 0);
  return { rows, totalSize, refusal, isLoading, reload };
}

export type ManagedBuyers = ReturnType<typeof useManagedBuyers>;
