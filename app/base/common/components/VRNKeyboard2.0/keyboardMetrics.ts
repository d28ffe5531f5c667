import { screenMetrics } from '@/common/style/screenMetrics';
import { isPad } from '@/platform/flags';

const keyMarginScreen = isPad ? 50 : 20;
const boardWidth = screenMetrics.width - 2 * keyMarginScreen * screenMetrics.unitWidth;
const itemWidth = boardWidth / 4;
const itemHeight = itemWidth * (isPad ? 196 / 320 : 122 / 176);

/** The board's sizes in points; only the margin at each side is in design units. */
export const keyboardMetrics = {
  keyMarginScreen,
  boardWidth,
  itemWidth,
  itemHeight,
  numBoardWidth: 3 * itemWidth,
  rightBigHeight: 2 * itemHeight,
  rightTrippleHeight: 3 * itemHeight,
  boardHeight: 4 * itemHeight,
} as const;
