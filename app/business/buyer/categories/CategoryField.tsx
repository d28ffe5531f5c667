/*
 * Lets the user narrow a list of buyers to one category, to those without any, or not at all. The
 * parent owns the chosen id and hears of changes through `onChange`; the field itself keeps just
 * whether its sheet is open. The sheet is handed to `useLayer` anew at each drawing, so its rows
 * follow the current props.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { ClearButton } from '@/common/component/form/ClearButton';
import { useLayer } from '@/common/component/layers/useLayer';
import { FilterSheet } from '@/common/component/popup/FilterSheet';
import { getSelectRows } from '@/common/component/popup/showPopupWithContent';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { BuyerCategory } from '../state';

interface CategoryFieldProps {
  categories: readonly BuyerCategory[];
  /** null for all, 0 for buyers without a category. */
  categoryId: number | null;
  onChange: (categoryId: number | null) => void;
}

/**
 * 0 is a choice of its own, so the code below compares with `null`: a check for falsy values would
 * take it for "all".
 */
const withoutCategory = { label: '未分类', value: 0 };

/** In the filter of a list of buyers. */
export function CategoryField({ categories, categoryId, onChange }: CategoryFieldProps) {
  const options = [
    withoutCategory,
    ...categories.map(({ id, categoryName }) => ({ label: categoryName, value: Number(id) })),
  ];
  // `===` needs the numeric ids made above, as '2' wouldn't match 2. While the categories are
  // still loading, a `categoryId` of 2 finds nothing: the placeholder's text shows, but beside the
  // clear button, since the id isn't null.
  const chosen = options.find(({ value }) => value === categoryId);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  // For the rows of the sheet. The clear button calls `onChange` directly, as it has no sheet to
  // close.
  const choose = (id: number | null) => {
    close();
    onChange(id);
  };
  // On a slow line the categories come when it is open already.
  useLayer(
    'sheet',
    isOpen && (
      <FilterSheet title="买家分类" onClose={close}>
        {getSelectRows<number | null>({ data: options, value: categoryId, onChange: choose })}
      </FilterSheet>
    ),
    close,
  );
  return (
    <DimPressArea accessibilityRole="button" style={styles.field} onPress={() => setIsOpen(true)}>
      <Text numberOfLines={1} style={[styles.category, categoryId === null && styles.placeholder]}>
        {chosen?.label ?? '请选择买家分类'}
      </Text>
      {categoryId === null ? (
        <Image source={img.iconRightArrowGray} resizeMode="contain" style={styles.arrow} />
      ) : (
        <ClearButton focusable onClick={() => onChange(null)} />
      )}
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  field: {
    ...bs.rowSbC,
    ...bs.setHeight(88),
    ...bs.setPaddingHorizontal(24),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(8),
    borderColor: color.border_gray,
  },
  category: { flex: 1, ...bs.setFont(32), color: color.text_normal_black },
  placeholder: { color: color.text_placeholder },
  arrow: bs.setSquareImageStyle(36),
});
