import { useEffect, useRef, useState } from 'react';
import { Loading } from '@/common/component/loading.screen/Loading';
import { useHasLeft } from '@/common/component/page/useHasLeft';
import { quietly, tellOfFailure } from '@/core/http/tellOfFailure';
import { usePageLoad } from '@/core/navigation/OpenPage';
import type { CreditBasketItem } from '../checkout/amounts/types';
import {
  type BasketAccount,
  type BasketBuyer,
  fetchBasketAccount,
  fetchDebt,
  takeOverCounts,
} from './BasketAccount';

type ChangeBaskets = (baskets: readonly CreditBasketItem[]) => CreditBasketItem[];

/** The account that the screen works on. `orderNoList` names the orders whose credit is lowered, if some were chosen. */
export function useHeldAccount(opened: BasketAccount, orderNoList?: string[]) {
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

  /** He may have repaid something meanwhile, or bought more. What was counted stays. */
  const followDebt = async () => {
    const { buyer } = latest.current;
    onPage.begin();
    if (!buyer?.buyerId) return;
    const debt = await fetchDebt(buyer, orderNoList);
    if (hasLeft.current || latest.current.buyer !== buyer) return;
    onPage.end(!debt);
    if (debt) change((held) => ({ ...held, ...debt }));
  };
  const onPage = usePageLoad(followDebt);
  useEffect(() => onPage.begin(), [onPage]);

  return {
    account,
    /** As it is now: keys come faster than redraws. */
    latest,
    changeBaskets,
    changeBuyer,
  };
}
