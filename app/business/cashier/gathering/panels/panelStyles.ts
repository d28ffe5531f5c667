import { StyleSheet } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { screenMetrics } from '@/common/style/screenMetrics';
import { isPad } from '@/platform/flags';

/** In design units: below this height the ways to pay would lie behind the keyboard. */
const LOW_WINDOW = 1460;

function heightsOfWindow() {
  if (isPad) return { row: 52, field: 48, received: 72 };
  return screenMetrics.height / bs.setHeight(1).height < LOW_WINDOW
    ? { row: 72, field: 62, received: 88 }
    : { row: 88, field: 72, received: 104 };
}

/**
 * Heights in design units. A pad's window is low for its width, so that all rows fit only if they are lower; they are
 * larger for a thumb all the same.
 */
export const panelHeights = heightsOfWindow();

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
