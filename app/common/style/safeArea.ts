import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { designMetrics } from './designMetrics';

const insets = initialWindowMetrics?.insets;

/**
 * Points at the window's edges that belong to the system: status bar, home bar, navigation keys. Read once,
 * like the window itself, so that layers outside the navigators have them too.
 */
export const safeArea = {
  top: Platform.OS === 'ios' ? (insets?.top ?? designMetrics.statusBarHeight) : designMetrics.statusBarHeight,
  bottom: insets?.bottom ?? designMetrics.safeAreaViewHeight,
};
