import { useEffect, useEffectEvent } from 'react';
import { PageContainer } from '@/common/component/page/PageContainer';
import { showFigure } from '@/core/figure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useStoreLoad } from '@/core/useStoreLoad';
import { getRepayList, type RepayQuery } from './getRepayList';
import { RepayListView } from './RepayListView';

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
export function RepayList(props: ScreenProps<'RepayList'>) {
  const { startDate = 0, endDate = 0, isToday = false } = props.route.params ?? {};
  const dispatch = useAppDispatch();
  const list = useAppSelector(({ repayListReducer }) => repayListReducer);
  const { isLoading, refusal, load, loadMore, retry } = useStoreLoad(
    ({ isNextPage = false, ...query }: RepayQuery & { isNextPage?: boolean }) =>
      dispatch(getRepayList(query, isNextPage)),
    () => ({ pageSize: list.pageNo * list.pageSize }),
  );
  const open = useEffectEvent(() => void load({ condition: '', startDate, endDate }));
  useEffect(() => open(), []);

  const loadNext = () => {
    if (isLoading) return;
    // After a search that failed the next page would be one of other rows.
    if (refusal) retry();
    else void loadMore({ isNextPage: true });
  };
  const leave = () => {
    // The next visit begins with everything again.
    void dispatch(getRepayList({ condition: '' }, false));
    navigatorTool.close(props);
  };

  const [amount, buyers, orders] = [list.totalRepayAmount, list.repayCustomerCount, list.repayCount].map(
    (figure) => showFigure(figure, String),
  );
  return (
    <PageContainer
      title="营业还款列表"
      leftItem={{ layout: 'back', onPress: leave }}
      isShowNetWorkError={refusal !== undefined && list.pageList.length > 0}
      againRefresh={retry}
    >
      <RepayListView
        {...{ isToday, isLoading, refusal }}
        navigation={props.navigation}
        placeholder="请输入买家姓名或票号"
        tip={`总还款额：${amount}元  还款人数：${buyers}人  还款订单数：${orders}单`}
        startDate={list.startDate}
        endDate={list.endDate}
        pageList={list.pageList}
        onRefresh={() => void load({})}
        onLoadMore={loadNext}
        onSearch={(condition) => void load({ condition })}
      />
    </PageContainer>
  );
}
