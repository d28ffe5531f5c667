import { Dimensions, PixelRatio, Platform, StatusBar } from 'react-native';

// The app runs in portrait only, so the window is read once and every style can be a constant.
const { width, height } = Dimensions.get('window');

const isIphoneX = (): boolean => Platform.OS === 'ios' && width === 375 && height === 812;

const getStatusBarHeight = (): number => {
  if (Platform.OS === 'ios') return isIphoneX() ? 44 : 20;
  // A browser has no status bar of its own and reports none.
  return StatusBar.currentHeight ?? 0;
};

export interface WindowMetrics {
  width: number;
  height: number;
  unitWidth: number;
  unitHeight: number;
  isIphoneX(): boolean;
  getStatusBarHeight(): number;
  statusBarHeight: number;
  safeAreaViewHeight: number;
  titleHeight: number;
  fontscale: number;
}

/** The window measured on a canvas of the given number of design units. */
export function measureWindow(canvasWidth: number, canvasHeight: number): WindowMetrics {
  const unitWidth = width / canvasWidth;
  const statusBarHeight = getStatusBarHeight();
  return {
    width,
    height,
    unitWidth,
    unitHeight: height / canvasHeight,
    isIphoneX,
    getStatusBarHeight,
    statusBarHeight,
    safeAreaViewHeight: isIphoneX() ? 34 : 0,
    titleHeight: 100 * unitWidth + statusBarHeight,
    fontscale: PixelRatio.getFontScale(),
  };
}
