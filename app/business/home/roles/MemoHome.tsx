import { StyleSheet, Text } from 'react-native';
import { bs } from '@/common/style/bs';
import type { SaleFigures } from '@/core/api/statisticsApi';
import type { Maybe } from '@/core/api/types';
import { ORDER_STATUS_ENUM } from '@/core/constants';
import type { ApiResult } from '@/core/http/ApiResult';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { type SaleCount, SaleCountStrip } from '../parts/SaleCountStrip';
import { HomeMemoStatisticsCardView, MEMO_FIGURE } from './HomeMemoStatisticsCardView';
import { HomeUncollectedMemoStatisticsCardView } from './HomeUncollectedMemoStatisticsCardView';
import { RoleHome } from './RoleHome';
import { useRoleFigures } from './useRoleFigures';

interface MemoHomeProps extends HomeBodyProps {
  request: () => Promise<ApiResult<Maybe<SaleFigures>>>;
  /** What the strip tells of today's sales. */
  createSaleCounts: (figures: SaleFigures) => readonly SaleCount[];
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
  const { figures, load } = useRoleFigures(request);
  const enableCreateMemo = useAppSelector(() => configManager.getEnableCreateMemo());
  const enableShowNoMemoTip = useAppSelector(() => configManager.havConfig()) && !enableCreateMemo;
  const tool = () => navigatorTool.setProps({ navigation });
  const openStatistics = () =>
    tool().push('PublicWeb', {
      title: statisticsTitle,
      url: 'app-sale-manager-statistic?selectTime=today',
    });
  return (
    <RoleHome
      navigation={navigation}
      totalCreditAmount={figures.totalCreditAmount}
      reload={load}
      hideCashButton={!enableCreateMemo}
    >
      {enableShowNoMemoTip && <Text style={styles.notice}>商行未开通码单功能</Text>}
      <HomeMemoStatisticsCardView
        saleAmount={figures.saleAmount}
        saleCount={figures.saleCount}
        creditAmount={figures.creditAmount}
        creditCount={figures.creditCount}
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
      <SaleCountStrip items={createSaleCounts(figures)} isEven={hasEvenColumns} onPress={openStatistics} />
      <HomeUncollectedMemoStatisticsCardView
        count={figures.memoCount}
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
