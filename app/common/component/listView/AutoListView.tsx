import {
  type ComponentType,
  memo,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import {
  type ColorValue,
  FlatList,
  type FlatListProps,
  type ListRenderItemInfo,
  StyleSheet,
  View,
} from 'react-native';
import { bs } from '@/common/style/bs';
import { usePageLoad } from '@/core/navigation/OpenPage';
import { useReconnection } from '@/core/useReconnection';
import { FetchingView } from '../page/FetchingView';
import { RefusalNotice } from '../page/RefusalNotice';
import { AllLoadedView } from './AllLoadedView';
import { EmptyView } from './EmptyView';
import { ListCell, useListRows } from './ListRow';
import { listWindow } from './listWindow';
import { type LoadPage, PagedRows, type PagingStage } from './PagedRows';
import { PullRefresh } from './PullRefresh';
import { useListEnd } from './useListEnd';
import { WaitingView } from './WaitingView';

/** A view, or the function that draws it. */
type Drawn = ReactNode | (() => ReactNode);

const draw = (view: Drawn): ReactNode => (typeof view === 'function' ? view() : view);

type ListProps<Row> = Omit<
  FlatListProps<Row>,
  | 'data'
  | 'renderItem'
  | 'keyExtractor'
  | 'refreshing'
  | 'onRefresh'
  | 'onScroll'
  | 'onLayout'
  | 'onContentSizeChange'
  | 'onEndReached'
>;

export interface AutoListViewHandle<Row> {
  /** The rows loaded so far. After changing them, hand them back through `updateDataSource`. */
  readonly data: Row[];
  /** Loads from page 1 again; the old rows stay on show until the new ones are there. */
  refresh(): void;
  /** The next page to be loaded is the one after `page`. */
  setPage(page: number): void;
  /** Shows these rows without loading anything. */
  updateDataSource(rows: readonly Row[]): void;
  endFetch(): void;
  scrollToIndex(index: number): void;
}

export interface AutoListViewProps<Row> extends ListProps<Row> {
  ref?: Ref<AutoListViewHandle<Row>>;
  /**
   * Gives the rows of a page, counted from 1. One that is shorter than `pageSize` is the last one. What it hands to
   * `refuse` is shown in the page's place, with another try; the list tries again when the network is back, too. A
   * refused refresh leaves the rows. All that are there load again once the page is back on show and may be old.
   */
  netWork?: LoadPage<Row>;
  canPage?: boolean;
  pageSize?: number;
  /** Name of a field: a row whose value of it was there before is left out. */
  removeRepeatField?: string;
  renderItem?: (row: Row, index: number) => ReactNode;
  keyExtractor?: (row: Row, index: number) => string;
  separator?: ComponentType;
  header?: () => ReactNode;
  emptyView?: Drawn;
  paginationFetchingView?: Drawn;
  paginationWaitingView?: Drawn;
  paginationAllLoadedView?: Drawn;
  /** Loads page 1 as soon as the list is shown. */
  firstLoader?: boolean;
  /** Rows that are there already, as the pages up to `defaultPage`. */
  defaultPage?: number;
  defaultData?: readonly Row[];
  refreshHeaderBackgroundColor?: ColorValue;
}

const rowKey = (row: unknown, index: number) => `${row} - ${index}`;

/** A list that loads its rows page by page. Another `key` starts it afresh. */
export function AutoListView<Row>({
  ref,
  netWork,
  canPage = true,
  pageSize = 10,
  removeRepeatField,
  renderItem,
  keyExtractor = rowKey,
  separator,
  header,
  emptyView = <EmptyView />,
  paginationFetchingView = <FetchingView />,
  paginationWaitingView,
  paginationAllLoadedView,
  firstLoader = true,
  defaultPage = 0,
  defaultData = [],
  refreshHeaderBackgroundColor,
  contentContainerStyle,
  ...rest
}: AutoListViewProps<Row>) {
  const isPreloaded = defaultPage > 0 && defaultData.length > 0;
  const startsByItself = useState(firstLoader && !isPreloaded)[0];
  const options = { netWork, canPage, pageSize, removeRepeatField };
  const onPage = usePageLoad(() => paging.reload());
  const [paging] = useState(() => {
    const rows = new PagedRows<Row>(options, startsByItself ? 'first' : 'idle', onPage);
    if (isPreloaded) rows.preload(defaultPage, defaultData);
    return rows;
  });
  const view = useSyncExternalStore(paging.subscribe, paging.getView, paging.getView);

  // Loaders are written in place and read the owner's latest state.
  useLayoutEffect(() => {
    paging.options = options;
  });
  // In turn with what the page loads around it: a column of categories is drawn before thousands of goods arrive.
  useEffect(() => {
    if (startsByItself) paging.loadFirst();
  }, [paging, startsByItself]);

  const list = useRef<FlatList<Row>>(null);
  const { numColumns = 1 } = rest;
  useImperativeHandle(
    ref,
    () => ({
      get data() {
        return paging.data;
      },
      refresh: () => paging.refresh(),
      setPage: (page) => paging.setPage(page),
      updateDataSource: (rows) => paging.updateDataSource(rows),
      endFetch: () => paging.endFetch(),
      scrollToIndex: (index) => {
        if (paging.data[index] === undefined) return;
        list.current?.scrollToIndex({ index: Math.floor(index / numColumns), animated: true });
      },
    }),
    [paging, numColumns],
  );

  const drawItem = useCallback(
    ({ item, index }: ListRenderItemInfo<Row>) => <>{renderItem?.(item, index)}</>,
    [renderItem],
  );
  const drawRow = useListRows(drawItem, rest.extraData, view.edition);
  const Separator = useSeparator(separator);
  const listEnd = useListEnd((hasScrolled) => paging.loadNext(hasScrolled), view);

  useReconnection(() => paging.reconnect());

  const { rows, stage, missing } = view;
  const isEmpty = rows.length === 0;
  const isOutdated = !isEmpty && missing?.page === 1;
  // Seen from the eightieth row, too.
  const isToldAbove = isOutdated && onPage.page.hasFrame;
  const notice = missing && <RefusalNotice refusal={missing.refusal} load={paging.retry} />;
  const noticeAtRows = notice && <View style={styles.missingPage}>{notice}</View>;

  const footers: Record<PagingStage, Drawn> = {
    idle: null,
    first: null,
    open: paginationWaitingView ?? (isEmpty ? null : <WaitingView />),
    closed: paginationAllLoadedView ?? (isEmpty ? null : <AllLoadedView />),
  };
  const placeholders: Record<PagingStage, Drawn> = {
    idle: null,
    first: paginationFetchingView,
    open: emptyView,
    closed: emptyView,
  };

  return (
    <FlatList
      {...listWindow}
      CellRendererComponent={ListCell}
      {...rest}
      {...listEnd}
      ref={list}
      data={rows}
      renderItem={drawRow}
      keyExtractor={keyExtractor}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      ItemSeparatorComponent={Separator}
      ListHeaderComponent={
        <View>
          {isOutdated && !isToldAbove && noticeAtRows}
          {header?.()}
        </View>
      }
      ListEmptyComponent={<View style={styles.placeholder}>{notice ?? draw(placeholders[stage])}</View>}
      ListFooterComponent={
        missing && !isEmpty && !isOutdated ? noticeAtRows : <View>{draw(footers[stage])}</View>
      }
      refreshControl={
        <PullRefresh
          refreshing={view.refreshing}
          progressBackgroundColor={refreshHeaderBackgroundColor}
          onRefresh={() => paging.pull()}
        />
      }
      // Rows that were never drawn have no known place: go near by, and then exactly there.
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
        requestAnimationFrame(() => list.current?.scrollToIndex({ index, animated: true }));
      }}
    />
  );
}

/**
 * Lists take separators as components. One that were new at every drawing would be built anew between all rows, and
 * each few rows that scrolling brings in would draw it again.
 */
function useSeparator(separator?: ComponentType) {
  const latest = useRef(separator);
  latest.current = separator;
  const [Separator] = useState(() =>
    memo(() => {
      const Latest = latest.current;
      return Latest && <Latest />;
    }),
  );
  return separator && Separator;
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  placeholder: { flex: 1 },
  missingPage: bs.setPaddingVertical(32),
});
