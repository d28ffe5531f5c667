import { useState } from 'react';
import { useLoadOnce } from '@/core/useLoad';
import { CAPITATION_WAY, type CapitationWay, type StorageDetail, type StorageSaveParams } from '../models';
import { getLastCapitationWayRequest } from '../requests';

const readWay = (way: unknown): CapitationWay | undefined =>
  Object.values(CAPITATION_WAY).find((known) => known === Number(way));

interface Options {
  managerType: StorageSaveParams['managerType'];
  /** The stock-in that is changed. Its fees aren't spread if it says nothing of it. */
  stored?: Pick<StorageDetail, 'capitationWay'>;
  /** Begins with the way of the stall's last stock-in. */
  beginsWithLast: boolean;
}

/** How the fees are spread, and what the user has chosen himself. */
export function useCapitationWay({ managerType, stored, beginsWithLast }: Options) {
  const [chosen, choose] = useState<CapitationWay>();
  const last = useLoadOnce(async () =>
    beginsWithLast ? getLastCapitationWayRequest(managerType) : { code: 200, data: null },
  );
  const first = stored
    ? (readWay(stored.capitationWay) ?? CAPITATION_WAY.none)
    : (readWay(last.data) ?? CAPITATION_WAY.byAmount);
  const way = chosen ?? first;
  return { way, chosen, choose };
}
