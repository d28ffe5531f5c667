import { useCallback, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { ClearButton } from '../../../common/component/form/ClearButton';
import { FilterFooter } from '../../../common/component/popup/FilterFooter';
import { PopupContainer } from '../../../common/component/popup/PopupContainer';
import { getSelectRows, showPopupWithContent } from '../../../common/component/popup/showPopupWithContent';
import { DimPressArea } from '../../../common/component/press/DimPressArea';
import { MaskPressArea } from '../../../common/component/press/MaskPressArea';
import { SwitchImage } from '../../../common/component/texts/SwitchImage';
import { img } from '../../../common/resources/images';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { useLatest } from '../../../core/useLatest';
import type { BuyerCategory } from '../state';
import type { BuyerListFilterProps } from './BuyerListFilter';

interface BuyerFilterSheetProps extends Omit<BuyerListFilterProps, 'showSortView'> {
  categories: readonly BuyerCategory[];
}

const withoutCategory = { label: '未分类', value: 0 };

export function BuyerFilterSheet({
  categories,
  value,
  categoryId: savedCategoryId,
  onClose,
  update,
}: BuyerFilterSheetProps) {
  // Only what the user has touched: the rest follows the list.
  const [choice, setChoice] = useState<{ checked?: boolean; categoryId?: number | null }>({});
  const { checked = value, categoryId = savedCategoryId } = choice;
  const choose = (id: number | null) => setChoice((before) => ({ ...before, categoryId: id }));

  const options = [
    withoutCategory,
    ...categories.map(({ id, categoryName }) => ({ label: categoryName, value: Number(id) })),
  ];
  const openCategories = () =>
    showPopupWithContent(
      <PopupContainer title="买家分类">
        {getSelectRows<number | null>({ data: options, value: categoryId, onChange: choose })}
      </PopupContainer>,
    );

  // The sheet would slide in again with another function.
  const latestClose = useLatest(onClose);
  const closer = useCallback(() => () => latestClose.current(), []);
  return (
    <MaskPressArea testID="filter-mask" style={styles.mask} onPress={onClose}>
      <PopupContainer title="筛选" closer={closer}>
        <View style={styles.body}>
          <View style={styles.row}>
            <Text style={styles.title}>显示停用买家</Text>
            <SwitchImage
              value={checked}
              accessibilityLabel="显示停用买家"
              style={styles.switch}
              valueChange={(next) => setChoice((before) => ({ ...before, checked: next }))}
            />
          </View>
          <Text style={[styles.title, styles.label]}>买家分类</Text>
          <DimPressArea accessibilityRole="button" style={styles.field} onPress={openCategories}>
            <Text numberOfLines={1} style={[styles.category, categoryId === null && styles.placeholder]}>
              {categoryId === null
                ? '请选择买家分类'
                : options.find((option) => option.value === categoryId)?.label}
            </Text>
            {categoryId === null ? (
              <Image source={img.iconRightArrowGray} resizeMode="contain" style={styles.arrow} />
            ) : (
              <ClearButton onClick={() => choose(null)} />
            )}
          </DimPressArea>
          <FilterFooter onReset={() => update(null, value)} onConfirm={() => update(categoryId, checked)} />
        </View>
      </PopupContainer>
    </MaskPressArea>
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)', overflow: 'hidden' },
  body: bs.setPaddingHorizontal(32),
  row: { ...bs.rowSbC, ...bs.setHeight(112) },
  title: { ...bs.setFont(32), color: color.text_normal_black },
  switch: bs.setRectangleImageStyle(80, 48),
  label: { ...bs.setMarginTop(8), ...bs.setMarginBottom(20) },
  field: {
    ...bs.rowSbC,
    ...bs.setHeight(88),
    ...bs.setPaddingHorizontal(24),
    ...bs.setMarginBottom(64),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(8),
    borderColor: color.border_gray,
  },
  category: { flex: 1, ...bs.setFont(32), color: color.text_normal_black },
  placeholder: { color: color.text_placeholder },
  arrow: bs.setSquareImageStyle(36),
});
