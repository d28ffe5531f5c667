/*
 * Shows the filter's two settings, the switch for disabled buyers and the category, as a draft
 * over what the list currently uses. Touching a control changes the draft alone; values reach the
 * list through `update` when the user confirms or resets. Until the switch's value is known, a
 * text stands in its place, which can be pressed for another try if `loadValue` is given.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FilterFooter } from '@/common/component/popup/FilterFooter';
import { FilterSheet } from '@/common/component/popup/FilterSheet';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { NOT_LOADED, UNKNOWN } from '@/core/figure';
import { CategoryField } from '../categories/CategoryField';
import type { BuyerCategory } from '../state';
import type { BuyerListFilterProps } from './BuyerListFilter';

interface BuyerFilterSheetProps extends Omit<BuyerListFilterProps, 'showSortView'> {
  categories: readonly BuyerCategory[];
  /** Says why there are none. */
  missing: ReactNode;
}

export function BuyerFilterSheet({
  categories,
  missing,
  value,
  loadValue,
  categoryId: savedCategoryId,
  onClose,
  update,
}: BuyerFilterSheetProps) {
  // Only what the user has touched: the rest follows the list.
  const [choice, setChoice] = useState<{ checked?: boolean; categoryId?: number | null }>({});
  // These defaults step in for undefined, not for null. With a saved category 3 and a chosen null
  // the result is null, so choosing all categories isn't undone by the saved one.
  const { checked = value, categoryId = savedCategoryId } = choice;
  // Spreading the earlier draft keeps a switch that was touched before the category.
  const choose = (id: number | null) => setChoice((before) => ({ ...before, categoryId: id }));
  // Reset asks for all categories but hands back the list's own `value`, so a switch flipped in
  // the draft is dropped and not saved. Confirm sends the draft merged with the list's values;
  // `checked` may still be undefined there, which the receiver has to accept.
  return (
    <FilterSheet onClose={onClose}>
      <View style={styles.body}>
        <View style={styles.row}>
          <Text style={styles.title}>显示停用买家</Text>
          {checked === undefined ? (
            <DimPressArea accessibilityRole="button" disabled={!loadValue} hitSlop={16} onPress={loadValue}>
              <Text style={styles.missing}>{loadValue ? NOT_LOADED : UNKNOWN}</Text>
            </DimPressArea>
          ) : (
            <SwitchImage
              value={checked}
              accessibilityLabel="显示停用买家"
              style={styles.switch}
              valueChange={(next) => setChoice((before) => ({ ...before, checked: next }))}
            />
          )}
        </View>
        <Text style={[styles.title, styles.label]}>买家分类</Text>
        {missing || <CategoryField categories={categories} categoryId={categoryId} onChange={choose} />}
        <View style={styles.footer}>
          <FilterFooter onReset={() => update(null, value)} onConfirm={() => update(categoryId, checked)} />
        </View>
      </View>
    </FilterSheet>
  );
}

const styles = StyleSheet.create({
  body: bs.setPaddingHorizontal(32),
  row: { ...bs.rowSbC, ...bs.setHeight(112) },
  title: { ...bs.setFont(32), color: color.text_normal_black },
  missing: { ...bs.setFont(28), color: color.text_subtitle },
  switch: bs.setRectangleImageStyle(80, 48),
  label: { ...bs.setMarginTop(8), ...bs.setMarginBottom(20) },
  footer: bs.setMarginTop(64),
});
