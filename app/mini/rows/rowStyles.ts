import { StyleSheet } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** What the rows above the goods or the amount have in common. */
export const rowStyles = StyleSheet.create({
  row: {
    ...bs.rowStartC,
    ...bs.setHeight(120),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  title: {
    ...bs.setFont(32),
    ...bs.setMarginRight(24),
    flexShrink: 0,
    fontWeight: 'normal',
    color: color.text_main_color,
  },
  value: { ...bs.setFont(32), fontWeight: 'bold', color: color.text_main_color },
  arrow: { ...bs.setSquareImageStyle(36), ...bs.setMarginLeft(12) },
});
