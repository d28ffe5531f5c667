import { useRef, useState } from 'react';
import { Loading } from '@/common/component/loading.screen/Loading';
import { useHasLeft } from '@/common/component/page/useHasLeft';
import { quietly, tellOfFailure } from '@/core/http/tellOfFailure';
import type { CreditBasketItem } from '../checkout/amounts/types';
import { type BasketAccount, type BasketBuyer, fetchBasketAccount, takeOverCounts } from './BasketAccount';

type ChangeBaskets = (baskets: readonly CreditBasketItem[]) => CreditBasketItem[];

/** The account that the screen works on. */
export function useHeldAccount(opened: BasketAccount) {
  const [account, setAccount] = useState(opened);
  const latest = useRef(opened);
  const asked = useRef(opened.buyer);
  const hasLeft = useHasLeft();

  const change = (changeAccount: (held: BasketAccount) => BasketAccount) => {
    latest.current = changeAccount(latest.current);
    setAccount(latest.current);
  };

  const changeBaskets = (changeList: ChangeBaskets) =>
    change((held) => ({ ...held, baskets: changeList(held.baskets) }));

  /** The former buyer stays until all figures of the next one are there. */
  const changeBuyer = async (buyer: BasketBuyer) => {
    asked.current = buyer;
    const endWait = Loading.waitingTouch();
    const reply = await quietly(() => fetchBasketAccount(buyer));
    endWait();
    if (hasLeft.current || asked.current !== buyer) return;
    if (reply.code === 200) change((held) => takeOverCounts(reply.data, held));
    else tellOfFailure(reply);
  };

  return {
    account,
    /** As it is now: keys come faster than redraws. */
    latest,
    changeBaskets,
    changeBuyer,
  };
}
