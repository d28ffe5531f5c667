import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import type { ApiFailure } from '@/core/http/ApiResult';
import { RefusalNotice } from '../page/RefusalNotice';
import { AutoLoadFlatList, type AutoLoadFlatListProps } from './AutoLoadFlatList';
import { PullRefresh } from './PullRefresh';

interface FoundListProps<Row> extends AutoLoadFlatListProps<Row> {
  /** What the rows were searched for. */
  condition?: string;
  /** In place of the words that fit any search. */
  emptyView?: ReactElement;
  isLoading: boolean;
  /** Why there are no rows to search. */
  refusal: ApiFailure | undefined;
  reload: () => void;
}

/** The rows that a search has found. Without any it says why. */
export const FoundList = <Row,>({
  condition = '',
  emptyView = <EmptyDataView emptyType={condition === '' ? 0 : 1} />,
  isLoading,
  refusal,
  reload,
  style,
  ...list
}: FoundListProps<Row>) => {
  const reason = refusal ? <RefusalNotice refusal={refusal} load={reload} /> : emptyView;
  return (
    <AutoLoadFlatList
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      ListEmptyComponent={isLoading ? null : reason}
      refreshControl={<PullRefresh refreshing={false} onRefresh={reload} />}
      style={[styles.list, style]}
      contentContainerStyle={styles.content}
      {...list}
    />
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1 },
});
