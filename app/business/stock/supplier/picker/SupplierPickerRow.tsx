/*
 * Draws one row of the picker: an optional pencil that hands the row to `edit`, and beside it the
 * shortened name, which hands the same row to `choose`. The two press areas are siblings in a
 * plain View, so a tap belongs to one of them alone. The row keeps no state of its own; what
 * follows a tap is up to the callbacks.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { HighlightPressArea } from '@/common/component/press/HighlightPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { type PickerRow, shortName } from './pickerRows';

interface SupplierPickerRowProps {
  row: PickerRow;
  choose: (row: PickerRow) => void;
  /** Missing for who may not. */
  edit?: (row: PickerRow) => void;
}

/**
 * `memo` compares the props shallowly: a redraw of the list skips this row while `row`, `choose`
 * and `edit` stay the same objects, and fresh arrow functions from the parent would undo that.
 * With `edit` given, a row whose id isn't above 0 still gets the empty slot, so its name lines up
 * with the others.
 */
export const SupplierPickerRow = memo(({ row, choose, edit }: SupplierPickerRowProps) => (
  // Beside each other: in browsers a tap on the pencil would reach the row around it, too.
  <View style={styles.row}>
    {edit && (
      <View style={styles.slot}>
        {row.id > 0 && (
          <DimPressArea
            accessibilityRole="button"
            accessibilityLabel={`修改${row.name}`}
            style={styles.edit}
            onPress={() => edit(row)}
          >
            <Image source={img.iconModifyLine} style={styles.pencil} />
          </DimPressArea>
        )}
      </View>
    )}
    <HighlightPressArea
      accessibilityRole="button"
      testID="supplier-choice"
      underlayColor={color.background_page_gray}
      style={[styles.choice, !edit && styles.wholeRow]}
      onPress={() => choose(row)}
    >
      <Text numberOfLines={1} style={styles.name}>
        {shortName(row)}
      </Text>
    </HighlightPressArea>
  </View>
));

/**
 * The slot's 88 set the name off from the left edge. Without a slot `wholeRow` has to do it, with
 * the same 32 that stand before the pencil.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    ...bs.setHeight(108),
    ...bs.setBorderBottomWidth(1.5),
    borderColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  slot: bs.setWidth(88),
  edit: { flex: 1, justifyContent: 'center', ...bs.setPaddingLeft(32) },
  pencil: bs.setSquareImageStyle(36),
  choice: { flex: 1, justifyContent: 'center', ...bs.setPaddingRight(32) },
  wholeRow: bs.setPaddingLeft(32),
  name: { ...bs.setFont(32), fontWeight: 'bold', color: color.text_main_color },
});
