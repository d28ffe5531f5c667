/*
 * Lets the user put together a sort order, some yes-or-no filters and a category in a copy of the
 * list's filter. The controls all write to that copy, `pending`, and the footer sends either the
 * copy or `noFilter` to the caller. The scrolling part and the footer share a body of fixed
 * height, so the buttons stay in view.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { YesOrNo } from '@/common/component/business/filter/FilterParts';
import { FilterFooter } from '@/common/component/popup/FilterFooter';
import { FilterSheet } from '@/common/component/popup/FilterSheet';
import { getSelectRows } from '@/common/component/popup/showPopupWithContent';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';
import { CategoryField } from '../categories/CategoryField';
import type { BuyerCategory } from '../state';
import { type CreditFilter, filterGroups, noFilter, type OrderBy, sorts } from './creditFilter';

interface CreditFilterSheetProps {
  /** What the list shows now. */
  filter: CreditFilter;
  /**
   * Not used while `missing` is set, since the notice then takes the place of the field.
   */
  categories: readonly BuyerCategory[];
  /** Says why there are none. */
  missing: ReactNode;
  onClose: () => void;
  /**
   * Gets a complete filter, not just the changed part. A reset calls it at once with `noFilter`,
   * without waiting for the confirm button.
   */
  onChange: (filter: CreditFilter) => void;
}

/** Sorts and filters the debtors. Nothing changes before the user confirms. */
export function CreditFilterSheet({
  filter,
  categories,
  missing,
  onClose,
  onChange,
}: CreditFilterSheetProps) {
  // `filter` is only the starting value; if it changes while the sheet is open, `pending` keeps
  // what it has. Closing the sheet sends nothing.
  const [pending, setPending] = useState(filter);
  // Merges into the latest state, so two quick changes both hold. The merge is shallow: `{ orderBy
  // }` leaves the category alone, but a `filterList` given here would replace the whole list,
  // which is why the groups spread theirs themselves.
  const change = (changed: Partial<CreditFilter>) => setPending((before) => ({ ...before, ...changed }));
  return (
    <FilterSheet autoScroll={false} bodyStyle={styles.body} onClose={onClose}>
      <ScrollView style={styles.scroll} alwaysBounceVertical={false}>
        <Text style={styles.title}>排序</Text>
        {getSelectRows<OrderBy>({
          data: sorts,
          value: pending.orderBy,
          // The choice is only marked here; the debtors are sorted anew after `onConfirm`.
          onChange: (orderBy) => change({ orderBy }),
        })}
        <View style={styles.section}>
          <Text style={styles.title}>筛选</Text>
          <View style={styles.groups}>
            {filterGroups.map(({ key, title, choices }) => (
              <YesOrNo
                key={key}
                isWide
                title={title}
                choices={choices}
                value={pending.filterList[key]}
                onChange={(value) =>
                  setPending((before) => ({ ...before, filterList: { ...before.filterList, [key]: value } }))
                }
              />
            ))}
          </View>
        </View>
        <View style={styles.section}>
          <Text style={styles.title}>买家分类</Text>
          <View style={styles.category}>
            {missing || (
              <CategoryField
                categories={categories}
                categoryId={pending.categoryId}
                onChange={(categoryId) => change({ categoryId })}
              />
            )}
          </View>
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <FilterFooter onReset={() => onChange(noFilter)} onConfirm={() => onChange(pending)} />
      </View>
    </FilterSheet>
  );
}

/** With its head row the sheet takes four fifths of the screen. */
const bodyHeight = sz.screenHeight * 0.8 - bs.setHeight(96).height;

/**
 * Equal `height` and `maxHeight` keep the body from following its content. On a screen 800 high it
 * gets 640 less the head row, and `scroll` takes what the footer leaves of that.
 */
const styles = StyleSheet.create({
  body: { height: bodyHeight, maxHeight: bodyHeight },
  scroll: { flex: 1 },
  title: {
    ...bs.setFont(32),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingTop(24),
    fontWeight: 'bold',
    color: color.text_normal_black,
  },
  section: { ...bs.setBorderTopWidth(16), borderTopColor: color.background_page_common },
  groups: bs.setPaddingHorizontal(32),
  category: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingVertical(24) },
  footer: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setBorderTopWidth(1.5),
    borderTopColor: color.border_common,
  },
});
