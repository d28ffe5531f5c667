/*
 * Loads a buyer and his open orders side by side, and shows them once both are there. The orders
 * go into useOrderChoice, which holds the ticks and the date filter; the cards toggle that choice,
 * and the bar below repays or shares what is ticked. The actions get reload, which fetches both
 * again, and the new sum of debts then decides whether the ticks start afresh.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { sumOfCredit } from '@/business/buyer/orderChoice/creditOrders';
import { MOST_SHARED, OrderChoiceBar } from '@/business/buyer/orderChoice/OrderChoiceBar';
import { useOrderChoice } from '@/business/buyer/orderChoice/useOrderChoice';
import { DateRangeSelect } from '@/common/component/business/dateRange/DateRangeSelect';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { BuyerRecord } from '@/core/api/buyerApi';
import type { CreditOrder } from '@/core/api/creditApi';
import type { Id } from '@/core/api/types';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useLoad } from '@/core/useLoad';
import { BuyerCard } from './BuyerCard';
import { CreditOrderCard } from './CreditOrderCard';
import { useBuyerActions } from './useBuyerActions';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    MiniBuyerDetail: { buyerId: Id };
  }
}

/** Stays on top when the buyer's card has scrolled away: it is a row like the orders. */
const DATES = 'dates';
/**
 * The text marks the one row that is no order, so a comparison with DATES is enough to tell the
 * two kinds apart.
 */
type Row = typeof DATES | CreditOrder;

const keyOf = (row: Row) => (row === DATES ? DATES : String(row.orderNo));

interface CreditOrdersProps {
  buyer: BuyerRecord;
  orders: readonly CreditOrder[];
  navigation: PageNavigation;
  reload: () => void;
}

/**
 * A component of its own, so that the choice starts with the loaded orders and not with an empty
 * list.
 */
function CreditOrders({ buyer, orders, navigation, reload }: CreditOrdersProps) {
  // After a repayment, or one that was undone, all are ticked again.
  const debt = useMemo(() => sumOfCredit(orders), [orders]);
  // The debt tells a repayment from a mere reload. Orders of 500 and 80 make 580; if 200 and 80
  // come back, the sum is 280 and both are ticked again, while another 580 leaves the ticks alone.
  const { choice, filter, changeFilter } = useOrderChoice(orders, true, debt);
  const { startDate, endDate } = filter;
  // A startDate of 0 means that no range is set, so isFiltered is true only when dates narrow the
  // list.
  const { repay, share } = useBuyerActions({
    buyer,
    choice,
    navigation,
    reload,
    isFiltered: startDate > 0,
  });
  // The dates must stay the first row: the list counts its header as index 0, so the sticky index
  // 1 is this row.
  const rows = useMemo((): Row[] => [DATES, ...choice.listed], [choice]);
  const openRepayments = () =>
    navigatorTool.setProps({ navigation }).push('BuyerRepaymentList', { buyerId: buyer.buyerId });

  // The dates row keeps the list from ever being empty, so the notice for a buyer without open
  // orders is a footer that depends on choice.listed.
  return (
    <>
      <AutoLoadFlatList
        style={styles.page}
        data={rows}
        extraData={choice}
        keyExtractor={keyOf}
        stickyHeaderIndices={[1]}
        ListHeaderComponent={<BuyerCard buyer={buyer} openRepayments={openRepayments} />}
        renderItem={({ item }) =>
          item === DATES ? (
            <View style={styles.dates}>
              <DateRangeSelect
                eventName="miniBuyerDetail"
                cleanTime
                startDate={startDate}
                endDate={endDate}
                onSelectDate={(start, end) => changeFilter({ startDate: start, endDate: end })}
              />
            </View>
          ) : (
            <CreditOrderCard order={item} choice={choice} />
          )
        }
        ListFooterComponent={
          choice.listed.length === 0 ? <EmptyPage style={styles.empty} desc="该买家没有赊欠哦" /> : null
        }
      />
      <OrderChoiceBar
        choice={choice}
        actions={[
          { title: '分享欠账', limit: MOST_SHARED, onPress: share },
          { title: '还款', backgroundColor: '#FF8003', onPress: repay },
        ]}
      />
    </>
  );
}

/** A buyer of the smallest edition, with all that he hasn't paid off. */
export function MiniBuyerDetail({ navigation, route }: ScreenProps<'MiniBuyerDetail'>) {
  const { buyerId } = route.params;
  const buyer = useLoad(() => apiService.fetchBuyerDetail(buyerId), [buyerId]);
  const credit = useLoad(() => apiService.fetchCreditPurchase(buyerId), [buyerId]);
  // Without the memo, a reply without orders would give a new empty array on each render, and with
  // it a new sum and new input for the choice.
  const orders = useMemo(() => credit.data?.orderList ?? [], [credit.data]);
  const reload = () => {
    void buyer.load();
    void credit.load();
  };
  // Only a load without data counts as missing. One that has data stays on show even if it also
  // carries a refusal.
  const missing = [buyer, credit].filter(({ data }) => data === undefined);
  // The buyer comes first, so his refusal is shown if both loads fail. Any refusal also ends the
  // loading state, and its notice loads both again.
  const refusal = missing.find((load) => load.refusal)?.refusal;
  const edit = () => navigatorTool.setProps({ navigation }).push('MiniAddBuyer', { buyerId });

  // Missing tests for undefined only, so a reply of null gets through; the buyer is then a bare
  // record with his id.
  return (
    <PageContainer
      title="买家详情"
      leftItem={{ layout: 'back' }}
      rightItem={{ title: '修改', onPress: edit }}
      loading={missing.length > 0 && !refusal}
    >
      <View style={styles.body}>
        {refusal && <RefusalNotice refusal={refusal} load={reload} />}
        {missing.length === 0 && (
          <CreditOrders
            buyer={buyer.data ?? { buyerId }}
            orders={orders}
            navigation={navigation}
            reload={reload}
          />
        )}
      </View>
    </PageContainer>
  );
}

/**
 * The dates need a solid background, since the orders scroll away beneath them.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { flex: 1, backgroundColor: color.background_page_common },
  dates: {
    ...bs.setHeight(80),
    ...bs.setPaddingHorizontal(32),
    justifyContent: 'center',
    backgroundColor: color.background_white_common,
  },
  empty: { height: 'auto' },
});
