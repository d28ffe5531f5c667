import { StyleSheet } from 'react-native';
import { bs } from '../../../../common/style/bs';
import { color } from '../../../../common/style/color';

/** What the panels of the pay screen share. */
export const panelStyles = StyleSheet.create({
  card: {
    ...bs.setMarginHorizontal(24),
    ...bs.setMarginTop(16),
    ...bs.setPaddingHorizontal(24),
    ...bs.setPaddingVertical(8),
    ...bs.setBorderRadius(16),
    backgroundColor: color.background_white_common,
  },
  amount: {
    ...bs.setFont(44),
    fontWeight: '700',
    color: color.text_main_color,
    fontVariant: ['tabular-nums'],
  },
  arrow: { ...bs.setSquareImageStyle(36), ...bs.setMarginLeft(8) },
});
