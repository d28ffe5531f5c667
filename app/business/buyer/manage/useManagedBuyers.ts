import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { useLoadOnDemand } from '@/core/useLoad';
import { type ManagedRow, toManagedRows } from './managedRows';

const noRows: readonly ManagedRow[] = [];

/**
 * All buyers of the stall, loaded anew on each "BuyerListUpdateData". The list weighs megabytes in a large stall, and its
 * events come in twos and threes: one load runs at a time, and while another page covers this one, it waits for
 * `catchUp`.
 */
export function useManagedBuyers(navigation: Pick<PageNavigation, 'isFocused'>) {
  const { data, refusal, load } = useLoadOnDemand(() => apiService.fetchBuyerLst());
  const [isLoading, setIsLoading] = useState(true);
  const work = useRef({ isOutdated: false, isRunning: false }).current;

  const catchUp = useCallback(async () => {
    if (work.isRunning || !work.isOutdated || !navigation.isFocused()) return;
    work.isRunning = true;
    setIsLoading(true);
    while (work.isOutdated && navigation.isFocused()) {
      work.isOutdated = false;
      await load();
    }
    work.isRunning = false;
    setIsLoading(false);
  }, [work, navigation, load]);

  const reload = useCallback(() => {
    work.isOutdated = true;
    void catchUp();
  }, [work, catchUp]);

  useEffect(() => reload(), [reload]);
  useDeviceEvent('BuyerListUpdateData', reload);

  useEffect(() => (isLoading ? Loading.waitingTouch() : undefined), [isLoading]);

  const rows = useMemo(() => (data === undefined ? noRows : toManagedRows(data?.pageList)), [data]);
  /** How many buyers the backend counts; unknown until it has answered. */
  const totalSize = data === undefined ? undefined : Number(data?.totalSize ?? 0);
  return { rows, totalSize, refusal, isLoading, reload, catchUp };
}

export type ManagedBuyers = ReturnType<typeof useManagedBuyers>;
