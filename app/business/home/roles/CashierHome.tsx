import { StyleSheet } from 'react-native';
import { bs } from '@/common/style/bs';
import { apiService } from '@/core/api/apiService';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { HomeQuickEntry } from '../parts/HomeQuickEntry';
import { HomeCashierStatisticsCardView } from './HomeCashierStatisticsCardView';
import { HomeUncollectedMemoStatisticsCardView } from './HomeUncollectedMemoStatisticsCardView';
import { RoleHome } from './RoleHome';
import { useRoleFigures } from './useRoleFigures';

const requestFigures = () =>
  UserInfoManager.getInstance().isStallSellGoods()
    ? apiService.requestSellGoodsHomeData()
    : apiService.requestCashierHomeData();

/** The home page of cashiers and sellers: what they have taken in on their shift, and what waits to be paid. */
export function CashierHome({ navigation }: HomeBodyProps) {
  const { figures, load } = useRoleFigures(requestFigures);
  const hasShifts = useAppSelector(() => configManager.havConfig() && !configManager.getDisableHandAcc());
  const enableCreateMemo = useAppSelector(() => configManager.getEnableCreateMemo());
  const { orderSaleAmount, workCount, paymentAmount } = figures.dutySaleVO ?? {};
  const tool = () => navigatorTool.setProps({ navigation });
  const openShift = () =>
    tool().push('EmployeeClassesDetail', {
      type: 'classesOnDutyEmploy',
      employUid: UserInfoManager.getInstance().getPersonId(),
    });
  return (
    <RoleHome
      navigation={navigation}
      totalCreditAmount={figures.totalCreditAmount}
      creditEvent="fastRefond"
      overBand={<HomeQuickEntry navigation={navigation} isCashier />}
      reload={load}
    >
      {hasShifts && (
        <HomeCashierStatisticsCardView
          saleAmount={orderSaleAmount}
          saleCount={workCount}
          income={paymentAmount}
          onclick={openShift}
          style={styles.card}
        />
      )}
      {enableCreateMemo && (
        <HomeUncollectedMemoStatisticsCardView
          count={figures.memoTotalCount}
          rightClick={() => tool().push('OrderManage', { tabIndex: 0 })}
        />
      )}
    </RoleHome>
  );
}

const styles = StyleSheet.create({ card: bs.setMarginBottom(24) });
