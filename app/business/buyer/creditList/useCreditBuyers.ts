import { useCallback, useEffect, useState } from 'react';
import { useLoadSign } from '@/common/component/loading.screen/useLoadSign';
import { apiService } from '@/core/api/apiService';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { useLoad } from '@/core/useLoad';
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
export function useCreditBuyers(
  navigation: Pick<PageNavigation, 'isFocused'>,
  isToday: boolean,
  marksHere: boolean,
) {
  const loaded = useLoad(() => apiService.fetchCreditList(isToday ? 1 : 0));
  const { data, refusal, reload } = useLoadSign(navigation, loaded);
  const [rows, setRows] = useState<readonly CreditRow[]>();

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
