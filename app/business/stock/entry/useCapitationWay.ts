import { useState } from 'react';
import { useLoadOnce } from '@/core/useLoad';
import { askForCapitationWay } from '../fees/showCapitationWayPicker';
import { CAPITATION_WAY, type CapitationWay, type StorageDetail, type StorageSaveParams } from '../models';
import { getLastCapitationWayRequest } from '../requests';
import { readCapitationWay } from '../stockIn/storedStockIn';

interface Options {
  managerType: StorageSaveParams['managerType'];
  /** The stock-in that is changed. Its fees aren't spread if it says nothing of it. */
  stored?: Pick<StorageDetail, 'capitationWay'>;
  /** Begins with the way of the stall's last stock-in. */
  beginsWithLast: boolean;
  /** Whoever doesn't see the fees can't be asked. */
  showsFees: boolean;
}

/** How the fees are spread, and what the user has chosen himself. */
export function useCapitationWay({ managerType, stored, beginsWithLast, showsFees }: Options) {
  const [chosen, choose] = useState<CapitationWay>();
  const last = useLoadOnce(async () =>
    beginsWithLast ? getLastCapitationWayRequest(managerType) : { code: 200, data: null },
  );
  const lastWay =
    last.data === undefined ? undefined : (readCapitationWay(last.data) ?? CAPITATION_WAY.byAmount);
  /** Nothing until the stall's last one has come or somebody has chosen. */
  const way = chosen ?? (stored ? (readCapitationWay(stored.capitationWay) ?? CAPITATION_WAY.none) : lastWay);

  /** Goes on with the way, and asks for it if nobody knows it: the next stock-in begins with what is saved here. */
  const settle = (goOn: (way: CapitationWay) => void): void => {
    if (way || !showsFees) goOn(way ?? CAPITATION_WAY.byAmount);
    else {
      askForCapitationWay((answer) => {
        choose(answer);
        goOn(answer);
      });
    }
  };
  return { way, chosen, choose, settle };
}
