import { memo, useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { FlatList, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import type { BatchModel } from '@/business/stock/models';
import { listWindow } from '@/common/component/listView/listWindow';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { ApiFailure, ApiSuccess } from '@/core/http/ApiResult';
import { shelfRevision } from '@/core/http/booksRevision';
import { num } from '@/core/num';
import { sound } from '@/core/sound';
import { useAppDispatch } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { configManager } from '@/login/config/configManager';
import { type ColumnEntry, entryKeyOf, isCategory } from '../grid/columnEntries';
import type { GoodsAnswer } from '../grid/fetchGridGoods';
import { AddEntryButton } from './AddEntryButton';
import { BatchListItem, GroupListItem } from './BatchListItem';
import { CategoryListItem } from './CategoryListItem';
import { ColumnCell } from './ColumnCell';
import { type ColumnRow, chosenRowOf, createColumnRows, groupKeyOf } from './columnRows';
import { type Column, type ColumnAnswer, loadColumn } from './loadColumn';
import { startsWithOpenGroups } from './loadColumnEntries';

export interface BatchListViewProps {
  /** The first entries, if they are on their way already. */
  asked?: ColumnAnswer;
  /** Gets the goods of the entry, too, if they were asked for already. */
  onclickItem: (entry: ColumnEntry, index: number, goods?: GoodsAnswer) => void;
  /** The entries didn't come, and why; nothing once they are asked for again. */
  onRefused?: (refusal?: ApiFailure) => void;
  addBatchClick: () => void;
  addGoodClick: () => void;
  /** Chosen entries are spoken. */
  batchRefreshSpeech?: boolean;
  /** Goods are chosen for something else than the cart: what is in the cart isn't marked. */
  isSelectGoods?: boolean;
}

/** How long the column passes for new while nothing but sales is booked here, in ms. */
const LONGEST_USE = 300_000;

function spokenName(entry: ColumnEntry): string {
  const { categoryName, batchNumber, supplierName } = entry;
  return isCategory(entry)
    ? (categoryName ?? '')
    : `${batchNumber ? num.fillAtLeast4Number(batchNumber) : ''}${supplierName ?? ''}`;
}

/** The column on the left: what the goods are narrowed to. It loads by itself and chooses its first entry. */
export const BatchListView = memo(function BatchListView({
  asked,
  onclickItem,
  onRefused,
  addBatchClick,
  addGoodClick,
  batchRefreshSpeech = false,
  isSelectGoods = false,
}: BatchListViewProps) {
  const dispatch = useAppDispatch();
  /** The entries are on show, and only what has become of them is asked for. */
  const keepsChoice = useRef(false);
  const early = useRef(asked);
  const last = useRef<{ shelf: number; time: number; result: ApiSuccess<Column> }>(undefined);
  const {
    data: column = emptyColumn,
    refusal,
    load,
  } = useLoad(async () => {
    const shelf = shelfRevision();
    const time = performance.now();
    const { current: known } = last;
    // Whoever comes back from a sale has his column already, but for what others have brought since.
    if (keepsChoice.current && known?.shelf === shelf && time - known.time < LONGEST_USE) return known.result;
    const answer = early.current ?? dispatch(loadColumn(keepsChoice.current));
    early.current = undefined;
    const result = await answer;
    if (result.code === 200) last.current = { shelf, time, result };
    return result;
  });
  const { entries } = column;
  const [openGroups, setOpenGroups] = useState<ReadonlySet<string>>(new Set());
  const [chosen, setChosen] = useState<string>();
  const [showsPlates] = useState(() => configManager.getEnableCashierShowBatchDesc());

  const rows = useMemo(
    () => createColumnRows(entries, openGroups, showsPlates),
    [entries, openGroups, showsPlates],
  );
  const chosenRow = useMemo(() => chosenRowOf(rows, chosen), [rows, chosen]);

  const choose = useCallback(
    (entry: ColumnEntry, index: number, goods?: GoodsAnswer) => {
      if (batchRefreshSpeech && index > 0) sound.speech(spokenName(entry));
      setChosen(entryKeyOf(entry));
      onclickItem(entry, index, goods);
    },
    [batchRefreshSpeech, onclickItem],
  );

  // Effect events don't follow the drawings of a component in `memo`.
  const start = useSteady(({ entries: [first], goods }: Column) => {
    // The chosen batch may have been sold out meanwhile.
    if (!first || (keepsChoice.current && chosenRow >= 0)) return;
    choose(first, 0, goods);
    if (!keepsChoice.current) {
      setOpenGroups(
        new Set(startsWithOpenGroups() ? entries.filter(({ list }) => list).map(groupKeyOf) : []),
      );
    }
    keepsChoice.current = true;
  });
  // Before the entries are on show, or they would be seen without a choice.
  useLayoutEffect(() => start(column), [start, column]);
  useLayoutEffect(() => onRefused?.(refusal), [onRefused, refusal]);

  const chooseRow = useCallback((row: ColumnRow) => choose(row.entry, row.index), [choose]);
  const toggle = useCallback((row: ColumnRow) => {
    setOpenGroups((open) => {
      const next = new Set(open);
      if (!next.delete(row.key)) next.add(row.key);
      return next;
    });
  }, []);
  const startAfresh = () => {
    keepsChoice.current = false;
    return load();
  };
  const sort = useCallback(
    async ({ id }: BatchModel, top: boolean) => {
      const result = await apiService.productSort({ batchId: id, productId: 0, top });
      if (result.code !== 200) return;
      await load();
    },
    [load],
  );

  const nextTo = (position: number) =>
    chosenRow < 0
      ? undefined
      : position === chosenRow - 1
        ? 'below'
        : position === chosenRow + 1
          ? 'above'
          : undefined;

  const renderRow = ({ item: row, index }: ListRenderItemInfo<ColumnRow>) => {
    const look = { isChosen: index === chosenRow, next: nextTo(index) } as const;
    switch (row.kind) {
      case 'group':
        return <GroupListItem {...look} row={row} onToggle={toggle} />;
      case 'batch':
      case 'member':
        return (
          <BatchListItem
            {...look}
            row={row}
            showsMark={!isSelectGoods}
            showsPlate={showsPlates}
            onChoose={chooseRow}
            onSort={sort}
          />
        );
      default:
        return <CategoryListItem {...look} row={row} showsMark={!isSelectGoods} onChoose={chooseRow} />;
    }
  };

  return (
    <View testID="column" style={styles.column}>
      <FlatList
        {...listWindow}
        data={rows}
        extraData={chosenRow}
        renderItem={renderRow}
        keyExtractor={keyOf}
        getItemLayout={placeOf}
        style={styles.list}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        refreshControl={<PullRefresh refreshing={false} onRefresh={startAfresh} />}
        ListFooterComponent={
          rows.length > 0 ? (
            <ColumnCell height={spacerHeight} isChosen={false} next={nextTo(rows.length)}>
              {null}
            </ColumnCell>
          ) : null
        }
      />
      <AddEntryButton addBatchClick={addBatchClick} addGoodClick={addGoodClick} />
    </View>
  );
});

const emptyColumn: Column = { entries: [] };
const keyOf = (row: ColumnRow) => row.key;
const placeOf = (rows: ArrayLike<ColumnRow> | null | undefined, index: number) => {
  const { height = 0, top = 0 } = rows?.[index] ?? {};
  return { length: height, offset: top, index };
};
const spacerHeight = bs.setHeight(48).height;

const styles = StyleSheet.create({
  column: { ...bs.setWidth(160), backgroundColor: color.background_green_common },
  list: { flex: 1 },
});
