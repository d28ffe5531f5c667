/*
 * Builds the home page for those who take in money at the stall. One request, chosen by the
 * person's role, feeds everything: the whole load goes to the common page, and the reader made
 * from its data gives the cards their texts. Two settings of the configuration decide which cards
 * appear, independently of the figures. Taps go out through the navigator tool, which is given
 * this page's navigation first.
 */
import { StyleSheet } from 'react-native';
import { bs } from '@/common/style/bs';
import { apiService } from '@/core/api/apiService';
import type { ShiftFigures } from '@/core/api/statisticsApi';
import type { Maybe } from '@/core/api/types';
import { createFigureReader } from '@/core/figure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppSelector } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { HomeQuickEntry } from '../parts/HomeQuickEntry';
import { HomeCashierStatisticsCardView } from './HomeCashierStatisticsCardView';
import { HomeUncollectedMemoStatisticsCardView } from './HomeUncollectedMemoStatisticsCardView';
import { RoleHome } from './RoleHome';

/**
 * The role is looked up at each call, not when the module loads, so a later login gets the request
 * that fits it. Being outside the component, the function stays the same one from render to
 * render.
 */
const requestFigures = () =>
  UserInfoManager.getInstance().isStallSellGoods()
    ? apiService.requestSellGoodsHomeData()
    : apiService.requestCashierHomeData();

/** The home page of cashiers and sellers: what they have taken in on their shift, and what waits to be paid. */
export function CashierHome({ navigation }: HomeBodyProps) {
  const figures = useLoad<Maybe<ShiftFigures>>(requestFigures);
  const read = createFigureReader(figures.data);
  // Both halves must hold: until a configuration has come the shift card stays away, whatever the
  // setting about hand-overs would answer. With handAccType '1' the card shows, with '3' it
  // doesn't.
  const hasShifts = useAppSelector(() => configManager.havConfig() && !configManager.getDisableHandAcc());
  const enableCreateMemo = useAppSelector(() => configManager.getEnableCreateMemo());
  // The tool is one shared object, so the navigation is set anew right before each push and not
  // once at the start.
  const tool = () => navigatorTool.setProps({ navigation });
  const openShift = () =>
    tool().push('EmployeeClassesDetail', {
      type: 'classesOnDutyEmploy',
      employUid: UserInfoManager.getInstance().getPersonId(),
    });
  return (
    <RoleHome
      navigation={navigation}
      figures={figures}
      creditEvent="fastRefond"
      overBand={<HomeQuickEntry navigation={navigation} isCashier />}
    >
      {hasShifts && (
        <HomeCashierStatisticsCardView
          saleAmount={read(({ dutySaleVO }) => dutySaleVO?.orderSaleAmount)}
          saleCount={read(({ dutySaleVO }) => dutySaleVO?.workCount)}
          income={read(({ dutySaleVO }) => dutySaleVO?.paymentAmount)}
          onclick={openShift}
          style={styles.card}
        />
      )}
      {enableCreateMemo && (
        <HomeUncollectedMemoStatisticsCardView
          count={read(({ memoTotalCount }) => memoTotalCount)}
          rightClick={() => tool().push('OrderManage', { tabIndex: 0 })}
        />
      )}
    </RoleHome>
  );
}

const styles = StyleSheet.create({ card: bs.setMarginBottom(24) });
