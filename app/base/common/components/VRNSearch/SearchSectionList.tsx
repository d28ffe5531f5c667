/*
 * Draws search results as a sectioned list whose rows can slide open to a delete button. The list
 * owns one ref to the row that was opened last and shares it with its rows: a swipe on another row
 * closes that one, and so does scrolling. Row drawing goes through a memoized function, and the
 * edition tells it when records have changed in place.
 */
import { type ReactElement, type ReactNode, type RefObject, useCallback, useRef } from 'react';
import { type ListRenderItem, type ListRenderItemInfo, SectionList } from 'react-native';
import { useListRows } from '@/common/component/listView/ListRow';
import { listWindow } from '@/common/component/listView/listWindow';
import { SwipeDeleteRow } from '@/common/component/listView/SwipeDeleteRow';
import type { SwipeRowHandle } from '@/common/component/listView/SwipeRow';
import type { SearchEntry, SearchSection } from './filterEntries';

export interface SearchRowInfo extends ListRenderItemInfo<SearchEntry> {
  section: SearchSection;
}

export interface SearchSectionListProps {
  sections: readonly SearchSection[];
  /**
   * Without a renderer, or when it returns null, the row has no content.
   */
  renderItem?: (info: SearchRowInfo) => ReactElement | null;
  renderSectionHeader?: (info: { section: SearchSection }) => ReactElement | null;
  /** With it, rows slide open to a delete button. */
  getKey?: (entry: SearchEntry, index: number) => string;
  /**
   * Called from the delete button only; getKey alone decides whether rows can slide at all.
   */
  deleteItem?: (info: SearchRowInfo) => void;
  /** Another value draws all rows again. */
  edition: unknown;
}

const rowKey = (entry: SearchEntry, index: number) => `${entry}-${index}`;

/** Entries under the headers of their sections. One row at most stands open, until the list scrolls. */
export function SearchSectionList({
  sections,
  renderItem,
  renderSectionHeader,
  getKey,
  deleteItem,
  edition,
}: SearchSectionListProps) {
  // A ref and not state, so opening a row doesn't render the list again. It isn't emptied when a
  // row closes, so close may reach a row that is already shut.
  const opened = useRef<SwipeRowHandle>(null);
  const isDeletable = getKey !== undefined;

  // Depends on whether getKey exists and not on the function itself, so a new getKey on each
  // render leaves this callback as it was.
  const drawItem = useCallback(
    (info: SearchRowInfo) => {
      const content = renderItem?.(info) ?? null;
      if (!isDeletable) return content;
      return (
        <DeletableRow opened={opened} onDelete={() => deleteItem?.(info)}>
          {content}
        </DeletableRow>
      );
    },
    [renderItem, isDeletable, deleteItem],
  );
  // A section list gives each row its section as well.
  const drawRow = useListRows(drawItem as ListRenderItem<SearchEntry>, undefined, edition);

  // SectionList needs an array in data, so a missing one becomes empty. The caller's own section
  // travels along in the field section, which is why the callbacks below unwrap section.section.
  return (
    <SectionList
      {...listWindow}
      keyboardShouldPersistTaps="handled"
      sections={sections.map((section) => ({ ...section, data: section.data ?? [], section }))}
      renderItem={({ section, ...info }) => drawRow({ ...info, section: section.section } as SearchRowInfo)}
      renderSectionHeader={({ section }) => renderSectionHeader?.({ section: section.section }) ?? null}
      keyExtractor={getKey ?? rowKey}
      onScroll={() => opened.current?.close()}
    />
  );
}

interface DeletableRowProps {
  /** The row of the list that stands open. */
  opened: RefObject<SwipeRowHandle | null>;
  onDelete: () => void;
  children: ReactNode;
}

function DeletableRow({ opened, onDelete, children }: DeletableRowProps) {
  const row = useRef<SwipeRowHandle>(null);
  return (
    <SwipeDeleteRow
      ref={row}
      velocityContribution={10}
      onSwipe={() => {
        // Swiping the row that is open already must not close it under the finger.
        if (opened.current !== row.current) opened.current?.close();
      }}
      onOpen={() => {
        opened.current = row.current;
      }}
      onDelete={() => {
        // The caller hears of the delete first; the row then closes if it is still mounted.
        onDelete();
        row.current?.close();
      }}
    >
      {children}
    </SwipeDeleteRow>
  );
}
