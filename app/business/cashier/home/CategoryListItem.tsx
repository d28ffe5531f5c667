/*
 * Draws a category, or the entry for all goods, as a row of the column. The parent decides which
 * row is chosen and gets the row back on a press; the dot for goods in the cart comes from the
 * store through a hook.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { isSaleManageMixed } from '@/core/saleType';
import { CashTextLabel, ColumnCell, textColorOf } from './ColumnCell';
import type { ColumnRow } from './columnRows';
import { HaveProductMark, useHaveProduct } from './HaveProductMark';

export interface ColumnItemProps<Row extends ColumnRow = ColumnRow> {
  row: Row;
  isChosen: boolean;
  next?: 'above' | 'below';
  showsMark: boolean;
  onChoose: (row: ColumnRow) => void;
}

// Whoever holds a category expects to move it, as batches do.
const hold = () => {
  // Stays silent unless sales are mixed.
  if (isSaleManageMixed()) Toast.show('仅可操作批次顺序');
};

/**
 * Narrows the union to the two kinds drawn here, so that their entry's fields can be read without
 * further checks.
 */
type CategoryRow = Extract<ColumnRow, { kind: 'all' | 'category' }>;

/** A category, or the entry for all goods. */
export const CategoryListItem = memo(function CategoryListItem({
  row,
  isChosen,
  next,
  showsMark,
  onChoose,
}: ColumnItemProps<CategoryRow>) {
  const { entry, kind, height } = row;
  const isCategory = kind === 'category';
  // Hooks must run in each render, so the condition sits in the argument: undefined yields false
  // and thus no dot.
  const haveProduct = useHaveProduct(isCategory && showsMark ? entry.categoryId : undefined);
  return (
    <DimPressArea
      accessibilityRole="tab"
      aria-selected={isChosen}
      activeOpacity={0.8}
      onPress={() => onChoose(row)}
      onLongPress={isCategory ? hold : undefined}
    >
      <ColumnCell height={height} isChosen={isChosen} next={next}>
        <View style={styles.line}>
          <CashTextLabel color={textColorOf(isChosen)} numberOfLines={2} style={styles.name}>
            {entry.categoryName ?? entry.supplierName}
          </CashTextLabel>
          <HaveProductMark haveProduct={haveProduct} />
        </View>
      </ColumnCell>
    </DimPressArea>
  );
});

const styles = StyleSheet.create({
  line: bs.rowSbC,
  name: { flexShrink: 1 },
});
