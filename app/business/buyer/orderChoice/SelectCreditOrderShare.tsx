/*
 * Lets the user tick a buyer's credit orders and then either share them as a bill or repay them,
 * depending on the tag of the route. The loaded orders go into useOrderChoice, which yields the
 * filtered list and the ticks. The rows and the bar below share that one choice, and the filters
 * for dates and sub-buyers change it through changeFilter. The button at the foot leads to act,
 * which hands the ticked orders on.
 */
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { shareChosenOrders } from '@/common/component/business/billShare/shareCredit';
import { DateRangeSelect } from '@/common/component/business/dateRange/DateRangeSelect';
import { ROWS_AT_ONCE } from '@/common/component/business/orderRows/OrderListCell';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { LinkedBuyer } from '@/core/api/buyerApi';
import type { CreditOrder } from '@/core/api/creditApi';
import { analyticEvent, reportLog } from '@/core/api/serviceAnalytics';
import { useLoad } from '@/core/useLoad';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { CreditOrderRow } from './CreditOrderRow';
import { periodOf, sumOfCredit } from './creditOrders';
import { MOST_SHARED, OrderChoiceBar } from './OrderChoiceBar';
import { repayOrders } from './repayOrders';
import type { SelectCreditOrderSharePage } from './SelectCreditOrderShareParams';
import { MissingSubBuyers, SubBuyerField } from './SubBuyerField';
import { useOrderChoice } from './useOrderChoice';

/**
 * Keyed by the route's tag. Only sharing has a limit; any number of orders can be repaid at once.
 */
const purposes = {
  shareByOrder: { title: '选择赊欠订单分享', action: { title: '微信分享', limit: MOST_SHARED } },
  repaymentByOrder: { title: '选择订单还款', action: { title: '还款', backgroundColor: '#FF8003' } },
};

const Separator = () => <View style={styles.separator} />;

/** A buyer's orders on credit, to send some of them as a bill or to repay them. */
export function SelectCreditOrderShare({ navigation, route }: SelectCreditOrderSharePage) {
  const { params } = route;
  const { buyerId, buyerName, tag } = params;
  const isShare = tag === 'shareByOrder';
  // While a sending runs, another press doesn't start a second one, so a double tap asks for the
  // debt just once.
  const { send } = useSending();

  // The same load serves the refusal notice and repayOrders, which can thereby renew the list when
  // the debt has changed elsewhere.
  const { data, refusal, load } = useLoad(() => apiService.fetchCreditPurchase(buyerId), [buyerId]);
  // Loaded apart from the orders: if it fails, a notice takes the place of the field and the
  // orders remain usable.
  const family = useLoad(
    () => apiService.relevancyBuyerList({ buyerUid: buyerId, containsMasterFlag: true }),
    [buyerId],
  );
  const subBuyers = family.data?.pageList ?? [];
  // Memoized so that the choice gets the same array until another answer arrives. The sale amount
  // is repeated as orderSaleAmount for the cell that draws the order.
  const orders = useMemo(
    () => (data?.orderList ?? []).map((order) => ({ ...order, orderSaleAmount: order.saleAmount })),
    [data],
  );
  // The second argument decides the start: a share begins with all orders ticked, a repayment with
  // none.
  const { choice, filter, changeFilter } = useOrderChoice(orders, isShare);
  // Ticks don't pass through here, as each row subscribes to the choice itself. The function can
  // therefore stay the same while the user ticks.
  const renderItem = useCallback(
    ({ item }: { item: CreditOrder }) => (
      <CreditOrderRow order={item} choice={choice} navigation={navigation} />
    ),
    [choice, navigation],
  );

  const share = () => {
    // Read at the moment of the press, so it holds the latest ticks.
    const checked = choice.get();
    const chosen = choice.listed.filter(({ orderNo }) => checked.has(orderNo));
    // The numbers stand in the order of ticking, whereas sum and period are taken from the orders
    // as listed. If A0 is ticked again last, the bill names A1, A2, A0.
    const bill = { orderNoList: [...checked], amount: sumOfCredit(chosen), ...periodOf(chosen) };
    void shareChosenOrders({ buyerId, buyerName }, bill, navigation);
  };
  const act = () => {
    // The tag is compared on params itself: this tells TypeScript that in the last branch params
    // has the onChosen that repayOrders needs. The flag isShare wouldn't narrow it.
    if (params.tag === 'shareByOrder') share();
    else if (!checkPermission(Permission.PERMISSION_BUYER_REPAYMENT)) Toast.show('暂无权限');
    else void send(() => repayOrders(params, [...choice.get()], navigation, load));
  };
  const changeSubBuyer = (chosen: readonly LinkedBuyer[]) => {
    changeFilter({ subBuyers: chosen });
    // Clearing the filter also comes through here, with an empty list, and isn't reported as a
    // query.
    if (chosen.length > 0) void reportLog(analyticEvent.SUB_BUYER_QUERY);
  };

  // The loading state ends with an answer or a refusal. The bar waits for an answer, so nothing
  // can be shared or repaid before the orders are known.
  return (
    <PageContainer
      title={purposes[tag].title}
      leftItem={{ layout: 'back' }}
      loading={data === undefined && !refusal}
    >
      <View style={styles.filter}>
        <DateRangeSelect
          eventName="creditOrders"
          cleanTime
          placeholder="选择时间"
          icon={img.dateNewPng}
          iconStyle={styles.dateIcon}
          style={styles.dates}
          onSelectDate={(startDate, endDate) => changeFilter({ startDate, endDate })}
        />
        {family.data === undefined && family.refusal && <MissingSubBuyers load={family.load} />}
        {subBuyers.length > 1 && (
          <SubBuyerField subBuyers={subBuyers} checked={filter.subBuyers} onChange={changeSubBuyer} />
        )}
      </View>
      <AutoLoadFlatList
        data={choice.listed}
        keyExtractor={({ orderNo }) => String(orderNo)}
        renderItem={renderItem}
        maxToRenderPerBatch={ROWS_AT_ONCE}
        style={styles.list}
        contentContainerStyle={styles.content}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={refusal ? <RefusalNotice refusal={refusal} load={load} /> : <EmptyPage />}
      />
      {data !== undefined && (
        <OrderChoiceBar choice={choice} actions={[{ ...purposes[tag].action, onPress: act }]} />
      )}
    </PageContainer>
  );
}

/**
 * The list takes the height that filter and bar leave over, and its content grows to fill it,
 * which gives the empty page or the refusal the whole area.
 */
const styles = StyleSheet.create({
  filter: {
    ...bs.rowSbC,
    ...bs.setHeight(80),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  // Half a date says nothing; half a name does.
  dates: { flexShrink: 0, height: '100%' },
  dateIcon: bs.setSquareImageStyle(32),
  list: { flex: 1, backgroundColor: color.background_page_common },
  content: { flexGrow: 1 },
  separator: bs.setHeight(16),
});
