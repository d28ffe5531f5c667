import { StyleSheet, Text, View } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { PagesEnd } from '@/common/component/listView/PagesEnd';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { TipArea } from '@/common/component/listView/TipArea';
import { FetchingView } from '@/common/component/page/FetchingView';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { RepaidOrder } from '@/core/api/statisticsApi';
import type { ApiFailure } from '@/core/http/ApiResult';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { isPad } from '@/platform/flags';
import { describePeriod } from './describePeriod';
import { RepaidOrderRow } from './RepaidOrderRow';
import type { RepayListState } from './state';

export interface RepayListViewProps extends Pick<RepayListState, 'startDate' | 'endDate' | 'pageList'> {
  navigation: CallerProps['navigation'];
  /** Whoever looks at today needs no period. */
  isToday: boolean;
  placeholder: string;
  tip: string;
  /** A page is on its way. */
  isLoading: boolean;
  /** Why the last load brought nothing. */
  refusal?: ApiFailure;
  onRefresh: () => void;
  onLoadMore: () => void;
  onSearch: (condition: string) => void;
}

const drawRow = ({ item }: { item: RepaidOrder }) => <RepaidOrderRow order={item} />;
const Separator = () => <View style={styles.separator} />;

export function RepayListView({
  navigation,
  isToday,
  placeholder,
  tip,
  startDate,
  endDate,
  pageList,
  isLoading,
  refusal,
  onRefresh,
  onLoadMore,
  onSearch,
}: RepayListViewProps) {
  const isEmpty = pageList.length === 0;
  const emptyView = () => {
    if (isLoading) return <FetchingView />;
    if (refusal) return <RefusalNotice refusal={refusal} load={onRefresh} />;
    return (
      <View style={styles.empty}>
        <Text style={styles.emptyText}>暂无订单信息</Text>
      </View>
    );
  };
  return (
    <View style={styles.page}>
      <SearchHeader placeholderText={placeholder} onValueChange={onSearch} navigation={navigation} />
      <TipArea>
        <FittingText style={styles.tip}>{tip}</FittingText>
      </TipArea>
      <AutoLoadFlatList
        data={pageList}
        renderItem={drawRow}
        ItemSeparatorComponent={Separator}
        contentContainerStyle={styles.content}
        ListHeaderComponent={
          isEmpty || isToday ? null : <Text style={styles.period}>{describePeriod(startDate, endDate)}</Text>
        }
        ListEmptyComponent={emptyView()}
        ListFooterComponent={
          isEmpty && (isLoading || refusal) ? null : <PagesEnd {...{ isLoading, refusal }} />
        }
        refreshControl={<PullRefresh refreshing={false} onRefresh={onRefresh} />}
        onLoadMore={onLoadMore}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  content: { flexGrow: 1 },
  tip: { ...f.h1, color: color.tipTextOrangeColor },
  period: {
    ...f.h1,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    color: color.text_subtitle,
  },
  separator: bs.setHeight(16),
  empty: { ...bs.setHeight(780), ...bs.columnCenterC },
  emptyText: { ...bs.setFont(isPad ? 32 : 42), color: color.listThreeLevelTextGrayColor },
});
