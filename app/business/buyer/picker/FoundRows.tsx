import { memo, useEffect, useMemo, useRef, useState } from 'react';
import { type FlatList, type ListRenderItem, StyleSheet, Text } from 'react-native';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { useIsSettled } from '@/common/component/press/useIsSettled';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { executeOnce } from '@/core/executeOnce';
import type { ApiFailure } from '@/core/http/ApiResult';
import { useSteady } from '@/core/useSteady';
import type { ChosenBuyer } from '../actions/handOverBuyer';
import { BuyerSelectItem, pickerRowHeight } from './BuyerSelectItem';
import { listRows, type PickerEntry, type PickerRow, search } from './pickerRows';

interface FoundRowsProps {
  /** The buyers of the chosen category. */
  entries: readonly PickerEntry[];
  category: number;
  searched: string;
  hasTemporaryBuyer: boolean;
  isLoaded: boolean;
  refusal?: ApiFailure;
  reload: () => Promise<void>;
  selectBuyer: (buyer: ChosenBuyer) => void;
}

const placeAsKey = (_: PickerRow, index: number) => String(index);
const placeOf = (_: unknown, index: number) => ({
  length: pickerRowHeight,
  offset: pickerRowHeight * index,
  index,
});

/** The buyers whom a search has found. They stay as they are while a letter is typed. */
export const FoundRows = memo(
  ({
    entries,
    category,
    searched,
    hasTemporaryBuyer,
    isLoaded,
    refusal,
    reload,
    selectBuyer,
  }: FoundRowsProps) => {
    const [opened, setOpened] = useState<ReadonlySet<string>>(() => new Set());
    const rows = useMemo(
      () => listRows(search(entries, searched), opened, hasTemporaryBuyer),
      [entries, searched, opened, hasTemporaryBuyer],
    );

    // What a search finds is read from the top.
    const list = useRef<FlatList<PickerRow>>(null);
    // biome-ignore lint/correctness/useExhaustiveDependencies: whenever other buyers are shown
    useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searched, category]);

    const pickOnce = useMemo(() => executeOnce(selectBuyer, 1000), [selectBuyer]);
    const isSettled = useIsSettled();
    // The second thumb was on its way to a key of the page below: whoever it meets here would owe the sale.
    const pick = useSteady((buyer: ChosenBuyer) => {
      if (isSettled()) pickOnce(buyer);
    });

    const drawRow: ListRenderItem<PickerRow> = useMemo(() => {
      const toggle = (key: string) =>
        setOpened((before) => {
          const after = new Set(before);
          if (!after.delete(key)) after.add(key);
          return after;
        });
      return ({ item }) => <BuyerSelectItem row={item} onClickBuyerItem={pick} onToggle={toggle} />;
    }, [pick]);

    return (
      <AutoLoadFlatList
        vrnRef={list}
        data={rows}
        renderItem={drawRow}
        // Rows are kept for other buyers: a search then only changes their texts.
        keyExtractor={placeAsKey}
        getItemLayout={placeOf}
        keyboardShouldPersistTaps="handled"
        refreshControl={<PullRefresh refreshing={false} onRefresh={reload} />}
        ListEmptyComponent={
          isLoaded ? (
            <Text style={styles.empty}>
              {searched.trim() === '' ? '您还未添加任何买家' : '找不到您搜索的内容'}
            </Text>
          ) : null
        }
        ListFooterComponent={refusal ? <RefusalNotice refusal={refusal} load={reload} /> : null}
        contentContainerStyle={refusal && styles.filled}
        ListFooterComponentStyle={refusal && styles.filled}
      />
    );
  },
);

const styles = StyleSheet.create({
  filled: { flexGrow: 1 },
  empty: { ...bs.setMarginTop(200), ...bs.setFont(30), textAlign: 'center', color: color.text_subtitle },
});
