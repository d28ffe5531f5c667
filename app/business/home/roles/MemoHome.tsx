/*
 * Builds the page that sale managers and suppliers share; what differs between them comes in as
 * props. One request feeds the memo card, the strip and the row of waiting orders, while the
 * setting for memo orders decides what can be tapped. With memo orders off, the figures still
 * show, but the card and the row lose their handlers, and the cash button is hidden.
 */
import { StyleSheet, Text } from 'react-native';
import { bs } from '@/common/style/bs';
import type { SaleFigures } from '@/core/api/statisticsApi';
import type { Maybe } from '@/core/api/types';
import { ORDER_STATUS_ENUM } from '@/core/constants';
import { createFigureReader } from '@/core/figure';
import type { ApiResult } from '@/core/http/ApiResult';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppSelector } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { configManager } from '@/login/config/configManager';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { type SaleCount, SaleCountStrip } from '../parts/SaleCountStrip';
import { HomeMemoStatisticsCardView, MEMO_FIGURE } from './HomeMemoStatisticsCardView';
import { HomeUncollectedMemoStatisticsCardView } from './HomeUncollectedMemoStatisticsCardView';
import { RoleHome } from './RoleHome';

interface MemoHomeProps extends HomeBodyProps {
  /**
   * Gets called without the object it was taken from, so it must not rely on "this". The callers
   * hand over a function that exists already and don't make a new one in each render.
   */
  request: () => Promise<ApiResult<Maybe<SaleFigures>>>;
  /** What the strip tells of today's sales. */
  createSaleCounts: (figures: Maybe<SaleFigures> | undefined) => readonly SaleCount[];
  /**
   * Passed on to the strip as it is; when left out, the strip gets undefined.
   */
  hasEvenColumns?: boolean;
  /** Of the page behind the strip. */
  statisticsTitle: string;
}

/** The home page of those who write memo orders, which a cashier turns into sales. */
export function MemoHome({
  navigation,
  request,
  createSaleCounts,
  hasEvenColumns,
  statisticsTitle,
}: MemoHomeProps) {
  const figures = useLoad(request);
  const read = createFigureReader(figures.data);
  const enableCreateMemo = useAppSelector(() => configManager.getEnableCreateMemo());
  // The notice waits for the configuration, so that it doesn't claim something about the stall
  // that isn't known yet. The hook has to stay on the left of &&: on the right it would be skipped
  // whenever enableCreateMemo is true, and React needs the same hooks in each render.
  const enableShowNoMemoTip = useAppSelector(() => configManager.havConfig()) && !enableCreateMemo;
  const tool = () => navigatorTool.setProps({ navigation });
  // The strip has this one target, and it doesn't depend on memo orders, so it can be opened even
  // while the notice shows.
  const openStatistics = () =>
    tool().push('PublicWeb', {
      title: statisticsTitle,
      url: 'app-sale-manager-statistic?selectTime=today',
    });
  // Spreading false adds nothing, so a tap on the sales cell (mark 1) pushes { type: 'day' }
  // alone, while one on the credit cell (mark 3) adds the searchType for credit.
  return (
    <RoleHome navigation={navigation} figures={figures} hideCashButton={!enableCreateMemo}>
      {enableShowNoMemoTip && <Text style={styles.notice}>商行未开通码单功能</Text>}
      <HomeMemoStatisticsCardView
        saleAmount={read(({ saleAmount }) => saleAmount)}
        saleCount={read(({ saleCount }) => saleCount)}
        creditAmount={read(({ creditAmount }) => creditAmount)}
        creditCount={read(({ creditCount }) => creditCount)}
        onclickItem={
          enableCreateMemo
            ? ({ type }) =>
                tool().push('OrderManage', {
                  type: 'day',
                  ...(type === MEMO_FIGURE.credit && { searchType: ORDER_STATUS_ENUM.CREDIT }),
                })
            : undefined
        }
      />
      <SaleCountStrip
        items={createSaleCounts(figures.data)}
        isEven={hasEvenColumns}
        onPress={openStatistics}
      />
      <HomeUncollectedMemoStatisticsCardView
        count={read(({ memoCount }) => memoCount)}
        rightClick={enableCreateMemo ? () => tool().push('OrderManage', { tabIndex: 0 }) : undefined}
        style={styles.waiting}
      />
    </RoleHome>
  );
}

const styles = StyleSheet.create({
  notice: {
    ...bs.setPaddingHorizontal(24),
    ...bs.setPaddingVertical(16),
    ...bs.setFont(28),
    color: '#E88A00',
    backgroundColor: '#FFF6E5',
  },
  waiting: bs.setMarginTop(24),
});
