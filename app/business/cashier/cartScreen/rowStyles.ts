import { StyleSheet } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** The rows above the goods: a label on the left, what was chosen on the right. */
export const rowStyles = StyleSheet.create({
  row: {
    ...bs.setHeight(102),
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  label: { ...bs.setFont(32), ...bs.setMarginRight(24), color: color.text_main_color },
  value: {
    flex: 1,
    ...bs.setFont(36),
    fontWeight: '700',
    color: color.text_main_color,
    textAlign: 'right',
  },
  missing: { fontWeight: '400', color: color.text_placeholder },
  note: { ...bs.setFont(28), ...bs.setMarginLeft(16) },
  arrow: { ...bs.setSquareImageStyle(40), ...bs.setMarginLeft(8) },
});
