/*
 * Draws the goods categories in two ways: as a strip of tabs that scrolls sideways, and as a panel
 * with all of them over the list. Neither keeps the selection. A press only hands an id to select,
 * and the marks move once the parent passes that id back. The tabs write their left edges into a
 * map that the strip owns, and the strip reads it to bring the selected tab into view. Whether the
 * panel is open is up to the parent too, told through more and close.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { GoodsCategoryModel } from '@/business/goods/models';
import { useBackKey } from '@/common/component/layers/useBackKey';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { MaskPressArea } from '@/common/component/press/MaskPressArea';
import { PressBarrier } from '@/common/component/press/PressBarrier';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { NOT_LOADED } from '@/core/figure';

/**
 * Shared by the strip and the panel, so both mark the same category. An id that is in none of the
 * categories marks nothing.
 */
interface CategoriesProps {
  categories: readonly GoodsCategoryModel[];
  selected: number;
  select: (categoryId: number) => void;
}

/**
 * Room left before the selected tab, so that the end of its neighbour stays in sight. It is in
 * layout units, like the x it is taken from, and doesn't go through bs.
 */
const STRIP_MARGIN = 32;

interface CategoryTabProps {
  category: GoodsCategoryModel;
  isSelected: boolean;
  select: (categoryId: number) => void;
  /** Where the tabs begin. */
  places: Map<number, number>;
}

/**
 * Memoised, so that a new selection redraws just the tab that loses the mark and the one that gets
 * it. That needs a select and category objects that stay the same between drawings.
 */
const CategoryTab = memo(({ category, isSelected, select, places }: CategoryTabProps) => {
  const { categoryId, categoryName } = category;
  return (
    <DimPressArea
      accessibilityRole="tab"
      aria-selected={isSelected}
      style={styles.tab}
      onLayout={({ nativeEvent }) => places.set(categoryId, nativeEvent.layout.x)}
      onPress={() => select(categoryId)}
    >
      <Text style={[styles.tabName, isSelected && styles.selectedName]}>{categoryName}</Text>
      {isSelected && <View style={styles.mark} />}
    </DimPressArea>
  );
});

/** The categories side by side; 更多 opens all of them. */
export const CategoryStrip = memo(function CategoryStrip({
  categories,
  selected,
  select,
  more,
  retry,
}: CategoriesProps & {
  more: () => void;
  /** Given while the categories are missing. */
  retry?: () => void;
}) {
  const strip = useRef<ScrollView>(null);
  // Kept in a ref because a measured tab needn't redraw the strip. A tab that moves reports its
  // layout again and overwrites its entry.
  const places = useRef(new Map<number, number>()).current;
  // Hangs on the selected id and not on the press, so a category chosen in the panel is scrolled
  // to as well. A tab without a measured place leaves the strip where it is.
  useEffect(() => {
    const left = places.get(selected);
    // Compared with undefined because 0 is the place of the first tab. That one would give -32 and
    // is held at 0, while a tab at 200 scrolls the strip to 168.
    if (left !== undefined) strip.current?.scrollTo({ x: Math.max(0, left - STRIP_MARGIN), animated: true });
  }, [places, selected]);
  return (
    <View style={styles.bar}>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        accessibilityRole="tablist"
        style={styles.strip}
      >
        {categories.map((category) => (
          <CategoryTab
            key={category.categoryId}
            category={category}
            isSelected={category.categoryId === selected}
            select={select}
            places={places}
          />
        ))}
        {retry && (
          <DimPressArea accessibilityRole="button" style={styles.tab} onPress={retry}>
            <Text style={[styles.tabName, styles.missing]}>{`分类${NOT_LOADED}`}</Text>
          </DimPressArea>
        )}
      </ScrollView>
      <DimPressArea accessibilityRole="button" style={styles.more} onPress={more}>
        <Text style={styles.moreName}>更多</Text>
        <Arrow type="grayDown" style={styles.arrow} />
      </DimPressArea>
    </View>
  );
});

/** All categories, over the list. */
export function CategoryPanel({
  categories,
  selected,
  select,
  close,
}: CategoriesProps & { close: () => void }) {
  // The height of the mask, known only after its layout. Until then the list of choices may be 0
  // high. A mask of 600 then gives it up to 420, so that some mask can stay free below for a press
  // that closes the panel.
  const [height, setHeight] = useState(0);
  // The page mounts the panel only while it is open, so this hook lives just as long as there is
  // something to close.
  useBackKey(close);
  return (
    <MaskPressArea
      style={styles.mask}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onPress={close}
    >
      <PressBarrier style={styles.panel}>
        <View style={styles.head}>
          <Text style={styles.title}>全部分类</Text>
          <DimPressArea accessibilityRole="button" hitSlop={12} style={styles.close} onPress={close}>
            <Text style={styles.moreName}>收起</Text>
            <Arrow type="grayUp" style={styles.arrow} />
          </DimPressArea>
        </View>
        <ScrollView style={{ maxHeight: height * 0.7 }} contentContainerStyle={styles.grid}>
          {categories.map(({ categoryId, categoryName }) => {
            // Compared by id, as in the strip, so the choice stays marked when the categories
            // arrive as new objects.
            const isSelected = categoryId === selected;
            return (
              <DimPressArea
                key={categoryId}
                accessibilityRole="button"
                style={[styles.choice, isSelected && styles.chosen]}
                onPress={() => select(categoryId)}
              >
                <Text numberOfLines={1} style={[styles.choiceName, isSelected && styles.selectedName]}>
                  {categoryName}
                </Text>
              </DimPressArea>
            );
          })}
        </ScrollView>
      </PressBarrier>
    </MaskPressArea>
  );
}

/**
 * The mark is set in by 28 on both sides, the same as the padding of a tab, which makes it as wide
 * as the name: change them together. The mask fills the parent it is placed in, so where the panel
 * is mounted decides what it covers.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    ...bs.setHeight(88),
    ...bs.setBorderBottomWidth(1.5),
    borderColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  strip: { flex: 1 },
  tab: { ...bs.rowCenterC, height: '100%', ...bs.setPaddingHorizontal(28) },
  tabName: { ...bs.setFont(30), color: color.text_main_color },
  missing: { color: color.text_subtitle },
  selectedName: { fontWeight: 'bold', color: color.text_green },
  mark: {
    position: 'absolute',
    ...bs.setLeft(28),
    ...bs.setRight(28),
    bottom: 0,
    ...bs.setHeight(6),
    ...bs.setBorderRadius(3),
    backgroundColor: color.background_green_common,
  },
  more: { ...bs.rowCenterC, ...bs.setPaddingHorizontal(24), boxShadow: '-6px 0 8px rgba(0, 0, 0, 0.06)' },
  moreName: { ...bs.setFont(28), color: color.text_subtitle },
  arrow: { ...bs.setSquareImageStyle(20), ...bs.setMarginLeft(6) },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  panel: { ...bs.setPaddingHorizontal(32), backgroundColor: color.background_white_common },
  head: { ...bs.rowSbC, ...bs.setHeight(88) },
  title: { ...bs.setFont(30), fontWeight: 'bold', color: color.text_main_color },
  close: bs.rowCenterC,
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: bs.setWidth(16).width,
    ...bs.setPaddingBottom(32),
  },
  choice: {
    ...bs.rowCenterC,
    ...bs.setWidth(218),
    ...bs.setHeight(72),
    ...bs.setPaddingHorizontal(12),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_gray,
  },
  chosen: { backgroundColor: '#DFF7E6' },
  choiceName: { ...bs.setFont(28), color: color.text_main_color },
});
