import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '../../../../common/component/press/DimPressArea';
import { HighlightPressArea } from '../../../../common/component/press/HighlightPressArea';
import { img } from '../../../../common/resources/images';
import { bs } from '../../../../common/style/bs';
import { color } from '../../../../common/style/color';
import { type PickerRow, shortName } from './pickerRows';

interface SupplierPickerRowProps {
  row: PickerRow;
  choose: (row: PickerRow) => void;
  /** Missing for who may not. */
  edit?: (row: PickerRow) => void;
}

export const SupplierPickerRow = memo(({ row, choose, edit }: SupplierPickerRowProps) => (
  <HighlightPressArea
    accessibilityRole="button"
    testID="supplier-choice"
    underlayColor={color.background_page_gray}
    style={styles.row}
    onPress={() => choose(row)}
  >
    <View style={styles.content}>
      {edit && (
        <View style={styles.slot}>
          {row.id > 0 && (
            <DimPressArea
              accessibilityRole="button"
              accessibilityLabel={`修改${row.name}`}
              hitSlop={12}
              onPress={() => edit(row)}
            >
              <Image source={img.iconModifyLine} style={styles.pencil} />
            </DimPressArea>
          )}
        </View>
      )}
      <Text numberOfLines={1} style={styles.name}>
        {shortName(row)}
      </Text>
    </View>
  </HighlightPressArea>
));

const styles = StyleSheet.create({
  row: {
    ...bs.setMinHeight(108),
    ...bs.setPaddingHorizontal(32),
    ...bs.setBorderBottomWidth(1.5),
    justifyContent: 'center',
    borderColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  content: bs.rowStartC,
  slot: { ...bs.setWidth(56) },
  pencil: bs.setSquareImageStyle(36),
  name: { flex: 1, ...bs.setFont(32), fontWeight: 'bold', color: color.text_main_color },
});
