/*
 * Loads sections through `netWork` when it mounts and again on each pull, and draws them in the
 * platform's list. Until a first load succeeds, `sections` is undefined and a waiting view stands
 * in for the list. A later load replaces all sections at once; one that fails leaves the old ones
 * in place.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { SectionList, type SectionListProps } from 'react-native';
import { useListRows } from '../listView/ListRow';
import { listWindow } from '../listView/listWindow';
import { PullRefresh } from '../listView/PullRefresh';
import { FetchingView } from '../page/FetchingView';
import { useHasLeft } from '../page/useHasLeft';

export interface ListSection<Row> {
  title?: string;
  data: readonly Row[];
}

type Sections<Row> = readonly ListSection<Row>[];
type Drawing<Row> = Pick<SectionListProps<Row, ListSection<Row>>, 'renderItem' | 'renderSectionHeader'>;

export interface AutoSectionListViewHandle<Row> {
  /** The sections loaded last. */
  readonly data: Sections<Row>;
  /** The platform's list; none before the first load has ended. */
  readonly sectionList: SectionList<Row, ListSection<Row>> | null;
}

export interface AutoSectionListViewProps<Row> extends Drawing<Row> {
  ref?: Ref<AutoSectionListViewHandle<Row>>;
  /**
   * Without it nothing is ever loaded, and the waiting view stays.
   */
  netWork?: () => Promise<Sections<Row>>;
}

/**
 * The index keeps equal rows of a section apart: "a" at 0 and 1 gives "a0" and "a1".
 */
const rowKey = (row: unknown, index: number) => `${row}${index}`;

/** A list in sections that loads itself. */
export function AutoSectionListView<Row>({
  ref,
  netWork,
  renderItem,
  renderSectionHeader,
}: AutoSectionListViewProps<Row>) {
  const [sections, setSections] = useState<Sections<Row>>();
  const [refreshing, setRefreshing] = useState(false);
  const list = useRef<SectionList<Row, ListSection<Row>>>(null);
  const hasLeft = useHasLeft();

  useImperativeHandle(
    ref,
    () => ({
      data: sections ?? [],
      // A getter, because the list mounts later than the handle's first version: it is looked up
      // when asked for.
      get sectionList() {
        return list.current;
      },
    }),
    [sections],
  );

  const load = async () => {
    if (!netWork) return;
    try {
      const loaded = await netWork();
      // The page may have been left during the request; its answer is dropped then.
      if (hasLeft.current) return;
      setSections(loaded);
      setRefreshing(false);
    } catch (error) {
      // The view stays as it is; whoever sends the request has told the user.
      console.warn('The sections of a list could not be loaded', error);
    }
  };
  // Lets the effect run once and still call the current `load`. A new `netWork` therefore causes
  // no load by itself, but the next pull uses it.
  const loadFirst = useEffectEvent(load);
  useEffect(() => {
    loadFirst();
  }, []);

  const refresh = () => {
    setRefreshing(true);
    load();
  };

  // Has to stay above the early return, since hooks must run in the same order on each render.
  const drawRow = useListRows(renderItem as Parameters<typeof useListRows<Row>>[0], undefined, sections);
  if (!sections) return <FetchingView />;
  return (
    <SectionList
      {...listWindow}
      ref={list}
      sections={sections}
      renderItem={drawRow}
      renderSectionHeader={renderSectionHeader}
      keyExtractor={rowKey}
      refreshControl={<PullRefresh refreshing={refreshing} onRefresh={refresh} />}
    />
  );
}
