import { screenMetrics } from './screenMetrics';

/** Common sizes in design units; the screen's own size is in points. */
export const sz = {
  unitWidth: screenMetrics.unitWidth,
  unitHeight: screenMetrics.unitHeight,
  screenWidth: screenMetrics.width,
  screenHeight: screenMetrics.height,
  sideMarginSize: 32,
  topMarginSize: 30,
  bottomMarginSize: 30,
  spacingSize: 66,
  cardPaddingValue: 24,
  statusBarHeight: 80,
  borderWidth: 1.5,
} as const;
