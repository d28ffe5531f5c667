import { useCallback, useEffect, useState } from 'react';
import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { useLoadOnDemand } from '@/core/useLoad';
import { UserInfoManager } from '@/login/UserInfoManager';
import { type CreditRow, toCreditRows } from './creditFilter';

const markShared = (row: CreditRow, sharedFlag: boolean): CreditRow =>
  Boolean(row.sharedFlag) === sharedFlag ? row : { ...row, sharedFlag };

/** Whose bills this person has shared on this business day, as this device remembers. */
async function fetchSharedHere(): Promise<ReadonlySet<number>> {
  const user = UserInfoManager.getInstance();
  const marks = await user.getBuyerSharedData();
  return new Set(Object.keys(marks[user.getBusinessDay()] ?? {}).map(Number));
}

/**
 * The buyers who owe something. `marksHere`: who got a bill today is remembered by this device, not by the backend.
 */
export function useCreditBuyers(isToday: boolean, marksHere: boolean) {
  const { data, refusal, load } = useLoadOnDemand(() => apiService.fetchCreditList(isToday ? 1 : 0));
  const [runningLoads, setRunningLoads] = useState(0);
  const [rows, setRows] = useState<readonly CreditRow[]>();

  const reload = useCallback(async () => {
    setRunningLoads((count) => count + 1);
    await load();
    setRunningLoads((count) => count - 1);
  }, [load]);
  useEffect(() => void reload(), [reload]);

  const isLoading = runningLoads > 0;
  useEffect(() => (isLoading ? Loading.waitingTouch() : undefined), [isLoading]);

  const takeMarksHere = useCallback(async () => {
    const shared = await fetchSharedHere();
    setRows((before) => before?.map((row) => markShared(row, shared.has(row.buyerId))));
  }, []);

  useEffect(() => {
    if (data === undefined) return;
    setRows(toCreditRows(data?.buyerList));
    if (marksHere) void takeMarksHere();
  }, [data, marksHere, takeMarksHere]);

  useDeviceEvent('WX_SHARE', (shared) => {
    if (marksHere) void takeMarksHere();
    else if (!shared?.buyerId) void reload();
    else {
      const buyerId = Number(shared.buyerId);
      setRows((before) => before?.map((row) => (row.buyerId === buyerId ? markShared(row, true) : row)));
    }
  });

  return { rows, refusal, reload };
}
