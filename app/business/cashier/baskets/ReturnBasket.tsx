/*
 * Loads the basket account and hands it to the form that works on it. Until there is data or a
 * refusal the page shows as loading, and a refusal without data brings a notice that can load
 * again. From the counter the account is fetched without naming a buyer, otherwise with the buyer
 * and order credit of the route.
 */
import { useEffect, useState } from 'react';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { useAppDispatch } from '@/core/store/hooks';
import { useLoadOnce } from '@/core/useLoad';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { umAnalyticEvent } from '@/platform/analytics/umAnalyticEvent';
import { fetchBasketAccount } from './BasketAccount';
import { BasketCollection } from './BasketCollection';
import { BasketForm } from './BasketForm';
import type { ReturnBasketPage } from './ReturnBasketParams';

/** Takes baskets back: what they are worth lowers the buyer's debt, and the rest goes back to him. */
export function ReturnBasket(props: ReturnBasketPage) {
  const { params } = props.route;
  const dispatch = useAppDispatch();
  const isFromCounter = params.from === 'CashHome';
  const { data, refusal, load } = useLoadOnce(() =>
    isFromCounter ? fetchBasketAccount() : fetchBasketAccount(params, params.orderCreditAmount),
  );
  // Created in a state initializer, so one collection lasts through all redraws; it keeps the
  // props of the first one.
  const [collection] = useState(() => new BasketCollection(props, dispatch));
  useEffect(
    () =>
      umAnalyticOnEvent(
        isFromCounter ? umAnalyticEvent.cash_collect_basket : umAnalyticEvent.buyer_collect_basket,
      ),
    [isFromCounter],
  );

  return (
    <PageContainer
      title="收筐"
      showBottomLine
      leftItem={{ layout: 'back', onPress: collection.goBack }}
      blockSideslipBack={() => collection.isUnderWay}
      loading={!data && !refusal}
    >
      {data && <BasketForm opened={data} page={props} collection={collection} />}
      {!data && refusal && <RefusalNotice refusal={refusal} load={load} />}
    </PageContainer>
  );
}
