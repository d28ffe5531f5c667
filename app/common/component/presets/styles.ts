/*
 * Holds the base styles for the dialog card, built from the setters and the shared flex presets.
 * `VRNDialog` lays its own props over them, so text colours and sizes given there win. In the
 * footer `cancelText` takes half the width and `confirmText` whatever is left, which is the whole
 * row when it stands alone.
 */
import { StyleSheet } from 'react-native';
import { styleSetters } from '@/base/common/components/VRNSearch/styleSetters';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';
import { stylePresets } from './stylePresets';

/**
 * Starts from no border and only fixes the colour. Each user spreads it first and then gives a
 * width to the one edge that should show.
 */
const border = { ...styleSetters.setBorderWidth(0), borderColor: color.border_common };

/** The look of the general dialog. */
export const styles = StyleSheet.create({
  dialogWrap: { width: sz.screenWidth, height: sz.screenHeight, ...stylePresets.rowCenterC },
  dialogContainer: {
    ...styleSetters.setWidth(600),
    overflow: 'hidden',
    backgroundColor: color.background_white_common,
  },
  dialogHeader: {
    ...stylePresets.columnCenterC,
    ...styleSetters.setPaddingTop(40),
    ...styleSetters.setPaddingHorizontal(32),
  },
  headerText: { ...styleSetters.setFont(40), width: '100%' },
  // Content that comes as a view fills the card; only a text has space around it.
  dialogContent: { ...stylePresets.columnCenterC },
  contentText: {
    width: '100%',
    ...styleSetters.setPaddingHorizontal(32),
    ...styleSetters.setPaddingVertical(40),
    textAlign: 'center',
    fontWeight: 'bold',
  },
  dialogFoother: {
    ...stylePresets.rowSbC,
    ...styleSetters.setHeight(96),
    ...border,
    ...styleSetters.setBorderTopWidth(1.5),
  },
  cancelText: {
    width: '50%',
    height: '100%',
    ...stylePresets.rowCenterC,
    ...border,
    ...styleSetters.setBorderRightWidth(1.5),
  },
  confirmText: { flex: 1, height: '100%', ...stylePresets.rowCenterC },
});
