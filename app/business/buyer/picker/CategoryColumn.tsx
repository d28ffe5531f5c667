/*
 * Draws the column beside the buyers in which one category is chosen. It keeps no state: the
 * active entry follows from `activeId`, and a press hands the whole entry to the parent, which
 * stores it and sends the new id back. Being memoized, it is drawn again just when a prop changes,
 * so typing in the search field leaves it alone as long as the parent passes steady values.
 */
import { memo } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { BuyerCategory } from '../state';
import { ALL_CATEGORIES, WITHOUT_CATEGORY } from './pickerRows';

interface CategoryColumnProps {
  categories: readonly BuyerCategory[];
  activeId: number;
  onChoose: (category: BuyerCategory) => void;
  /**
   * `BuyerSelectList` passes the reload of the buyers here, so a pull on this column fetches them
   * and not the categories.
   */
  onRefresh: () => void;
  /** Another try, while the stall's own categories are missing. */
  loadMissing?: () => void;
}

/** The stall's categories between those for all buyers and for buyers without one. */
export const CategoryColumn = memo(function CategoryColumn({
  categories,
  activeId,
  onChoose,
  onRefresh,
  loadMissing,
}: CategoryColumnProps) {
  // The two fixed entries have the shape of a category, so drawing, comparing and choosing need no
  // special case. Their ids must differ from those of real categories, as they serve as React keys
  // and as the mark of the active entry. With categories A and B the column reads 全部, A, B, 未分类.
  const entries = [
    { id: ALL_CATEGORIES, categoryName: '全部' },
    ...categories,
    { id: WITHOUT_CATEGORY, categoryName: '未分类' },
  ];
  // Taps are handled while the keyboard is up, so a category can be chosen in one press during a
  // search. If the categories are missing, both fixed entries still work and the retry stands
  // below them.
  return (
    <ScrollView
      testID="buyer-categories"
      style={styles.column}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      refreshControl={<PullRefresh refreshing={false} onRefresh={onRefresh} />}
    >
      {entries.map((entry) => {
        const isActive = entry.id === activeId;
        return (
          <DimPressArea
            key={entry.id}
            accessibilityRole="button"
            aria-selected={isActive}
            aria-pressed={isActive}
            style={[styles.entry, isActive && styles.active]}
            onPress={() => onChoose(entry)}
          >
            <Text numberOfLines={2} style={[styles.name, isActive && styles.activeName]}>
              {entry.categoryName}
            </Text>
          </DimPressArea>
        );
      })}
      {loadMissing && (
        <DimPressArea accessibilityRole="button" style={styles.entry} onPress={loadMissing}>
          <Text style={styles.missing}>{'分类未加载\n点击重试'}</Text>
        </DimPressArea>
      )}
    </ScrollView>
  );
});

/**
 * The column neither grows nor shrinks, so the buyers get the remaining width. An entry has a
 * least height and no fixed one, which leaves room for names of two lines.
 */
const styles = StyleSheet.create({
  column: { flexGrow: 0, flexShrink: 0, ...bs.setWidth(160), backgroundColor: color.background_gray },
  entry: { ...bs.setMinHeight(96), ...bs.rowCenterC, ...bs.setPaddingHorizontal(12) },
  active: { backgroundColor: color.background_green_common },
  name: { ...bs.setFont(28), textAlign: 'center', color: color.text_main_color },
  missing: { ...bs.setFont(26), textAlign: 'center', color: color.text_subtitle },
  activeName: { color: color.text_white },
});
