/*
 * Lists the repayments of one business period, which a search can narrow down. The period is
 * settled once, when the screen opens, from the route or else from the store, and is written back
 * to the store. The rows and totals don't pass through the store here: RepayListView fetches them
 * from the period and the search text it is given.
 */
import { useEffect, useState } from 'react';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { PageContainer } from '@/common/component/page/PageContainer';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppStore } from '@/core/store/hooks';
import { RepayListView } from './RepayListView';
import { GET_REPAT_LIST } from './state';

export interface RepayListParams {
  /** The period in milliseconds. Without it, the one that was listed last. */
  startDate?: number;
  endDate?: number;
  /** Hides the period. */
  isToday?: boolean;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    RepayList: RepayListParams;
  }
}

/** What was repaid in a business period, order by order. */
export function RepayList({ navigation, route }: ScreenProps<'RepayList'>) {
  const { isToday = false, startDate, endDate } = route.params ?? {};
  const { dispatch, getState } = useAppStore();
  // Each end falls back by itself, and 0 counts as missing: with a startDate of 0 and an endDate
  // of 5000, the stored start is used together with 5000. Being state, the object stays the same
  // across renders, so the effect below doesn't dispatch again on each of them.
  const [period] = useState(() => {
    const last = getState().repayListReducer;
    return { startDate: startDate || last.startDate, endDate: endDate || last.endDate };
  });
  // `void` drops the result of dispatch, because React would take a returned value for a cleanup
  // function.
  useEffect(() => void dispatch({ type: GET_REPAT_LIST, data: period }), [dispatch, period]);
  const [condition, setCondition] = useState('');
  return (
    <PageContainer title="营业还款列表" leftItem={{ layout: 'back' }}>
      <SearchHeader
        placeholderText="请输入买家姓名或票号"
        onValueChange={setCondition}
        navigation={navigation}
      />
      <RepayListView key={condition} {...period} {...{ condition, isToday }} />
    </PageContainer>
  );
}
