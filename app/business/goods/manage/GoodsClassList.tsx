/*
 * Draws a column of goods categories, which it loads itself, and reports the one that is pressed.
 * The choice belongs to the parent: a press only calls onItemClick, and the highlight moves once
 * currentClassId comes back changed. The same prop makes the column scroll to the chosen row.
 * Until there are categories the column stays empty, or, when the load was refused, holds a row
 * that loads again on a press.
 */
import { memo, useCallback, useEffect, useMemo, useRef } from 'react';
import { type FlatList, type ListRenderItem, StyleSheet, Text, View } from 'react-native';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { useLoad } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import type { GoodsCategoryModel } from '../models';
import { ALL_GOODS, requestGoodsClassList } from '../requests';

export interface GoodsClassListProps {
  /** The category on show; the column scrolls to it. */
  currentClassId: number;
  /** Categories that carry a dot. */
  selectedClass?: readonly number[];
  onItemClick: (category: GoodsCategoryModel) => void;
}

/** The column of categories beside a list of goods: first all goods, last those without a category. */
export const GoodsClassList = memo(function GoodsClassList({
  currentClassId,
  selectedClass = none,
  onItemClick,
}: GoodsClassListProps) {
  const { data, refusal, load } = useLoad(() => requestGoodsClassList(true));

  // Stays undefined until the data is there, rather than holding ALL_GOODS alone, because the
  // drawing below tells by it whether the load succeeded.
  const categories = useMemo(() => data && [ALL_GOODS, ...data], [data]);
  const list = useRef<FlatList<GoodsCategoryModel>>(null);
  // It is -1 both before the categories have come and when the current one isn't among them; the
  // effect then leaves the list where it is.
  const place = categories?.findIndex(({ categoryId }) => categoryId === currentClassId) ?? -1;
  const hasScrolled = useRef(false);
  useEffect(() => {
    // A new list already stands at its top, so place 0 needs no scrolling at first. After a scroll
    // it does: going from place 0 to 8 and back to 0 scrolls twice, to 8 and to 0.
    if (place < 0 || (place === 0 && !hasScrolled.current)) return;
    hasScrolled.current = true;
    // A viewPosition of 0.5 puts the row in the middle. Rows that haven't been drawn yet can be
    // reached only because layOut tells where they are.
    list.current?.scrollToIndex({ index: place, viewPosition: 0.5 });
  }, [place]);

  const choose = useSteady(onItemClick);
  // The categories themselves don't change with the choice or the dots, so this function has to: a
  // new renderItem is what makes the list draw its rows again.
  const drawRow: ListRenderItem<GoodsCategoryModel> = useCallback(
    ({ item }) => {
      const isChosen = item.categoryId === currentClassId;
      return (
        <DimPressArea
          accessibilityRole="tab"
          aria-selected={isChosen}
          activeOpacity={0.8}
          style={[styles.row, isChosen && styles.chosen]}
          onPress={() => choose(item)}
        >
          <Text numberOfLines={2} style={[styles.name, isChosen && styles.chosenName]}>
            {item.categoryName}
          </Text>
          {selectedClass.includes(item.categoryId) && <View style={styles.dot} />}
        </DimPressArea>
      );
    },
    [currentClassId, selectedClass, choose],
  );

  return (
    <View style={styles.column}>
      {categories ? (
        <AutoLoadFlatList
          vrnRef={list}
          data={categories}
          renderItem={drawRow}
          keyExtractor={keyOf}
          getItemLayout={layOut}
          showsVerticalScrollIndicator={false}
        />
      ) : (
        // The list beside it says why nothing came.
        refusal && (
          <DimPressArea accessibilityRole="button" style={styles.row} onPress={load}>
            <Text style={[styles.name, styles.missing]}>{'分类未加载\n点击重试'}</Text>
          </DimPressArea>
        )
      )}
    </View>
  );
});

/**
 * One shared array as the default. A literal in the parameter list would be a new array at each
 * render and would make drawRow a new function each time.
 */
const none: number[] = [];
const keyOf = ({ categoryId }: GoodsCategoryModel) => String(categoryId);
/**
 * Both the row style and layOut use this height. If a row became taller than that, scrolling would
 * end at the wrong place.
 */
const { height } = bs.setHeight(104);
/**
 * Rows follow each other without gaps: the row with index 3 begins at 3 × height. A separator or
 * header would have to be counted in here.
 */
const layOut = (_: unknown, index: number) => ({ length: height, offset: index * height, index });

const styles = StyleSheet.create({
  column: {
    ...bs.setWidth(160),
    borderRightWidth: 1,
    borderRightColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  row: { height, justifyContent: 'center', ...bs.setPaddingHorizontal(12) },
  chosen: { backgroundColor: color.background_green_common },
  name: { ...bs.setFont(28), fontWeight: '600', textAlign: 'center', color: '#666666' },
  chosenName: { color: color.text_white },
  missing: bs.setFont(26),
  dot: {
    position: 'absolute',
    ...bs.setTop(12),
    ...bs.setRight(12),
    ...bs.setSquareImageStyle(12),
    ...bs.setBorderRadius(6),
    backgroundColor: '#FF8A00',
  },
});
