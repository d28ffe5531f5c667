import { useState } from 'react';
import type { Send } from '@/common/component/loading.screen/useSending';
import { answerInTime } from '@/core/http/answerInTime';
import { isWithoutAnswer } from '@/core/http/isAnswer';
import { tellOfFailure } from '@/core/http/tellOfFailure';
import { useLoadOnce } from '@/core/useLoad';
import { takeLoginTicket } from '@/login/loginTicket';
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
  /** Of the form. */
  send: Send;
}

/** How the fees are spread, and what the user has chosen himself. */
export function useCapitationWay({ managerType, stored, beginsWithLast, showsFees, send }: Options) {
  const [chosen, choose] = useState<CapitationWay>();
  const last = useLoadOnce(async () =>
    beginsWithLast ? getLastCapitationWayRequest(managerType) : { code: 200, data: null },
  );
  const lastWay =
    last.data === undefined ? undefined : (readCapitationWay(last.data) ?? CAPITATION_WAY.byAmount);
  /** Nothing until the stall's last one has come or somebody has chosen. */
  const way = chosen ?? (stored ? (readCapitationWay(stored.capitationWay) ?? CAPITATION_WAY.none) : lastWay);

  /** For whoever can't be asked. Nothing if no answer comes: the stock-in wouldn't arrive either. */
  const lookAgain = async (): Promise<CapitationWay | undefined> => {
    const isSameLogin = takeLoginTicket();
    const found: { way?: CapitationWay } = {};
    await send(async () => {
      const reply = await answerInTime(() => getLastCapitationWayRequest(managerType));
      if (reply.code !== 200 && isWithoutAnswer(reply)) tellOfFailure(reply);
      // No truck waits for a backend that refuses to tell it.
      else found.way = (reply.code === 200 && readCapitationWay(reply.data)) || CAPITATION_WAY.byAmount;
    });
    return isSameLogin() ? found.way : undefined;
  };

  /** Goes on with the way, and asks for it if nobody knows it: the next stock-in begins with what is saved here. */
  const settle = (goOn: (way: CapitationWay) => void): void => {
    if (way) goOn(way);
    else if (!showsFees) void lookAgain().then((found) => found && goOn(found));
    else {
      askForCapitationWay((answer) => {
        choose(answer);
        goOn(answer);
      });
    }
  };
  return { way, chosen, choose, settle };
}
