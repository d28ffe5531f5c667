/*
 * Shows a buyer's orders page by page, under a line with the sum that they came to. The list
 * drives both requests: it calls `loadPage` with a page number, and page 1 also asks for the sum.
 * `BuyerCreditList` mounts this view anew for other dates or another tap on a tab, so buyer and
 * dates stay the same while it lives.
 */
import { useCallback } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import { ROWS_AT_ONCE } from '@/common/component/business/orderRows/OrderListCell';
import { AutoListView } from '@/common/component/listView/AutoListView';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { PurchasedOrder } from '@/core/api/buyerApi';
import { num } from '@/core/num';
import { useLoadOnDemand } from '@/core/useLoad';
import { orderKey, PurchaseRow, PurchaseSeparator, type PurchasesProps } from './PurchaseRow';
import { readPurchases } from './readPurchases';

/** All that a buyer has bought, and what it came to. */
export function AllPurchases({ buyerId, startDate, endDate, navigation }: PurchasesProps) {
  // Doesn't load by itself; `loadPage` starts it. A known reply without an amount shows 0, an
  // unknown one '--'.
  const total = useLoadOnDemand(() => apiService.fetchAllPurchaseTotal(buyerId, startDate, endDate));

  const loadPage = async (pageNo: number, refuse: Refuse, pageSize: number) => {
    // Page 1 is where the list starts over, so the sum is asked for again with it and not with
    // pages 2, 3 and so on. It isn't awaited: the rows don't wait for it.
    if (pageNo === 1) void total.load();
    const page = { pageNo, pageSize };
    const period = { startTime: startDate, endTime: endDate };
    const reply = await apiService.fetchAllPurchaseList({ buyerUid: buyerId, ...page, ...period });
    // Code 200 alone counts as success. For another code the list is handed the reply through
    // `refuse` and gets no rows.
    if (reply.code === 200) return readPurchases(reply.data);
    refuse(reply);
    return [];
  };
  const renderItem = useCallback(
    (order: PurchasedOrder) => <PurchaseRow order={order} navigation={navigation} />,
    [navigation],
  );
  return (
    <>
      <View style={styles.total}>
        <Text style={styles.text}>
          采购金额：
          {/* Not 0 before it is known: that would be an answer. */}
          <Text style={styles.amount}>
            {total.data === undefined ? '--' : `${num.thousands(total.data?.saleAmount ?? 0)}元`}
          </Text>
        </Text>
      </View>
      <AutoListView
        netWork={loadPage}
        removeRepeatField="orderNo"
        keyExtractor={orderKey}
        renderItem={renderItem}
        separator={PurchaseSeparator}
        maxToRenderPerBatch={ROWS_AT_ONCE}
        emptyView={<EmptyDataView emptyType={2} />}
      />
    </>
  );
}

const styles = StyleSheet.create({
  total: { ...bs.rowStartC, ...bs.setHeight(88), ...bs.setPaddingHorizontal(32) },
  text: { ...bs.setFont(28), color: color.text_subtitle },
  amount: { ...bs.setFont(32), fontWeight: '500', color: color.text_normal_black },
});
