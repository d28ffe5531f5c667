import { memo, type ReactElement, type ReactNode, useEffect, useMemo, useRef } from 'react';
import { type FlatList, type ListRenderItem, StyleSheet, View } from 'react-native';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import type { ApiFailure } from '@/core/http/ApiResult';
import { type SearchedRow, searchDebtors } from './searchDebtors';

export interface DebtorListProps<Row> {
  /** Nothing until the first answer. */
  rows: readonly Row[] | undefined;
  /** Finds some of them. */
  text: string;
  /** Another one shows other rows, or the same in another order. */
  filter?: unknown;
  refusal?: ApiFailure;
  reload: () => void;
  /** Stands above the rows that were found. */
  header?: (found: readonly Row[]) => ReactNode;
  renderItem: ListRenderItem<Row>;
  waitingView?: ReactElement;
  emptyView: (text: string) => ReactElement;
}

const noRows: readonly never[] = [];

// A row that goes leaves its place to the next: to write another name into it is much faster than to build a row.
const rowKey = (_row: unknown, index: number) => String(index);

function Debtors<Row extends SearchedRow>({
  rows,
  text,
  filter,
  refusal,
  reload,
  header,
  renderItem,
  waitingView,
  emptyView,
}: DebtorListProps<Row>) {
  const found = useMemo(() => searchDebtors(rows ?? noRows, text), [rows, text]);
  const nothingYet = refusal ? <RefusalNotice refusal={refusal} load={reload} /> : waitingView;
  // What is found is read from the top.
  const list = useRef<FlatList<Row>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever something else was looked for
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [text, filter]);
  return (
    <View style={styles.page}>
      {rows && header?.(found)}
      <AutoLoadFlatList
        vrnRef={list}
        // Each letter of a search writes all rows anew that are drawn, also those beside the screen.
        windowSize={2}
        data={found}
        renderItem={renderItem}
        keyExtractor={rowKey}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        ListEmptyComponent={rows ? emptyView(text) : nothingYet}
        refreshControl={<PullRefresh refreshing={false} onRefresh={reload} />}
        style={styles.page}
        contentContainerStyle={styles.content}
      />
    </View>
  );
}

/** The rows of a list of debtors, which `useSearchText` searches. */
export const DebtorList = memo(Debtors) as typeof Debtors;

const styles = StyleSheet.create({ page: { flex: 1 }, content: { flexGrow: 1 } });
