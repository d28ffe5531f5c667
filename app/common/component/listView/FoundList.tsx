import { StyleSheet } from 'react-native';
import { EmptyDataView } from '../../../base/common/components/VRNSearch/EmptyDataView';
import type { ApiFailure } from '../../../core/http/ApiResult';
import { RefusalNotice } from '../page/RefusalNotice';
import { AutoLoadFlatList, type AutoLoadFlatListProps } from './AutoLoadFlatList';
import { PullRefresh } from './PullRefresh';

interface FoundListProps<Row> extends AutoLoadFlatListProps<Row> {
  /** What the rows were searched for. */
  condition: string;
  isLoading: boolean;
  /** Why there are no rows to search. */
  refusal: ApiFailure | undefined;
  reload: () => void;
}

/** The rows that a search has found. Without any it says why. */
export const FoundList = <Row,>({ condition, isLoading, refusal, reload, ...list }: FoundListProps<Row>) => {
  const emptyView = refusal ? (
    <RefusalNotice refusal={refusal} load={reload} />
  ) : (
    <EmptyDataView emptyType={condition === '' ? 0 : 1} />
  );
  return (
    <AutoLoadFlatList
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      ListEmptyComponent={isLoading ? null : emptyView}
      refreshControl={<PullRefresh refreshing={false} onRefresh={reload} />}
      style={styles.list}
      contentContainerStyle={styles.content}
      {...list}
    />
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1 },
});
