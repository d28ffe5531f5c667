import { useState } from 'react';
import { useLoad } from '../../../core/useLoad';
import { CAPITATION_WAY, type CapitationWay, type StorageSaveParams } from '../models';
import { getLastCapitationWayRequest } from '../requests';

const readWay = (way: unknown): CapitationWay | undefined =>
  Object.values(CAPITATION_WAY).find((known) => known === Number(way));

interface Options {
  managerType: StorageSaveParams['managerType'];
  /** Of the stock-in that is changed. */
  stored?: unknown;
  /** Begins with the way of the stall's last stock-in. */
  beginsWithLast: boolean;
}

/** How the fees are spread, and what the user has chosen himself. */
export function useCapitationWay({ managerType, stored, beginsWithLast }: Options) {
  const [chosen, choose] = useState<CapitationWay>();
  const last = useLoad(async () =>
    beginsWithLast ? getLastCapitationWayRequest(managerType) : { code: 200, data: null },
  );
  const way = chosen ?? readWay(stored) ?? readWay(last.data) ?? CAPITATION_WAY.byAmount;
  return { way, chosen, choose };
}
