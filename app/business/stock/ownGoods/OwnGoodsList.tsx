import { memo, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { EmptyPage } from '../../../common/component/display/EmptyPage';
import { AutoLoadFlatList } from '../../../common/component/listView/AutoLoadFlatList';
import { PullRefresh } from '../../../common/component/listView/PullRefresh';
import { RefusalNotice } from '../../../common/component/page/RefusalNotice';
import type { ApiFailure } from '../../../core/http/ApiResult';
import type { StockProductRow } from '../requests';
import { type OwnGoodsActions, OwnGoodsRow } from './OwnGoodsRow';

const rowKey = ({ productId, headId }: StockProductRow) => `${headId}-${productId}`;

interface OwnGoodsListProps extends OwnGoodsActions {
  goods: readonly StockProductRow[];
  /** As many as can be seen at first. */
  firstRows: number;
  isHidden?: boolean;
  isLoading: boolean;
  /** Why the goods haven't come. */
  refusal: ApiFailure | undefined;
  load: () => void;
  /** The same at the user's wish: he sees that it goes on. */
  reload: () => void;
}

export const OwnGoodsList = memo((props: OwnGoodsListProps) => {
  const { goods, firstRows, isHidden, isLoading, refusal, load, reload, open, count } = props;
  const renderItem = useCallback(
    ({ item, index }: { item: StockProductRow; index: number }) => (
      <OwnGoodsRow goods={item} place={index} open={open} count={count} />
    ),
    [open, count],
  );
  const emptyView = refusal ? (
    <RefusalNotice refusal={refusal} load={load} />
  ) : (
    <EmptyPage desc="暂无入库信息，点击下方按钮新增吧" />
  );
  return (
    <AutoLoadFlatList
      data={goods}
      initialNumToRender={firstRows}
      renderItem={renderItem}
      keyExtractor={rowKey}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      ListEmptyComponent={isLoading ? null : emptyView}
      refreshControl={<PullRefresh refreshing={false} onRefresh={reload} />}
      style={isHidden ? styles.hidden : styles.list}
      contentContainerStyle={styles.content}
    />
  );
});

const styles = StyleSheet.create({
  list: { flex: 1 },
  hidden: { display: 'none' },
  content: { flexGrow: 1 },
});
