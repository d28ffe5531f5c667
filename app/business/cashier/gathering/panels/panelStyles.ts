import { StyleSheet } from 'react-native';
import { bs } from '../../../../common/style/bs';
import { color } from '../../../../common/style/color';
import { isPad } from '../../../../platform/flags';

/**
 * Heights in design units. A pad's window is low for its width, so that all rows fit only if they are lower; they are
 * larger for a thumb all the same.
 */
export const panelHeights = isPad
  ? { row: 64, field: 56, received: 84 }
  : { row: 88, field: 72, received: 104 };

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
