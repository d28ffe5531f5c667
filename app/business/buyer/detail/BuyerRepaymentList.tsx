/*
 * Lists a buyer's repayments page by page and opens one when its card is tapped. `AutoListView`
 * asks `loadPage` for the pages and draws a `RepaymentCard` for a record; a tap passes that record
 * on to the 'RepayDetail' page. Records are told apart by `uuid`, both for the keys and for
 * leaving out repeated ones.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { AutoListView } from '@/common/component/listView/AutoListView';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { PageContainer } from '@/common/component/page/PageContainer';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { RepaymentRecord } from '@/core/api/creditApi';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { RepaymentCard } from './RepaymentCard';
import './BuyerDetailParams';

const Separator = () => <View style={styles.separator} />;
/**
 * A record with a missing or empty `uuid` is keyed by its place, so the third one gets '2'. Such a
 * key holds only as long as the order of the records does.
 */
const recordKey = ({ uuid }: RepaymentRecord, index: number) => uuid || String(index);

/** What a buyer has paid back. */
export function BuyerRepaymentList({ navigation, route }: ScreenProps<'BuyerRepaymentList'>) {
  const { buyerId } = route.params;
  const loadPage = async (pageNo: number, refuse: Refuse, pageSize: number) => {
    const reply = await apiService.fetchRepayOrders({ pageNo, pageSize, buyerUid: buyerId });
    // `data` may be missing even with code 200; then the list is given undefined in place of rows.
    // Another code goes to `refuse`, with an empty page as the result.
    if (reply.code === 200) return reply.data?.pageList;
    refuse(reply);
    return [];
  };
  // Stays the same function until `navigation` changes, so a new rendering of the page alone
  // doesn't give the list a new one.
  const renderItem = useCallback(
    (repayment: RepaymentRecord) => (
      <RepaymentCard
        record={repayment}
        onPress={(record) =>
          navigatorTool.setProps({ navigation }).push('RepayDetail', { ...record, type: 'buyerDetail' })
        }
      />
    ),
    [navigation],
  );
  return (
    <PageContainer title="还款记录" showBottomLine leftItem={{ layout: 'back' }}>
      <AutoListView
        netWork={loadPage}
        removeRepeatField="uuid"
        keyExtractor={recordKey}
        renderItem={renderItem}
        separator={Separator}
        emptyView={<EmptyPage desc="该买家还没有还款记录哦" />}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
  content: bs.setPaddingVertical(16),
  separator: bs.setHeight(16),
});
