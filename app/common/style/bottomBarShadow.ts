import { Platform } from 'react-native';

/** The soft edge above a bar at the bottom of a page. */
export const bottomBarShadow = Platform.select({
  web: { boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.1)' },
  default: { elevation: 8, shadowOpacity: 0.1, shadowRadius: 8, shadowOffset: { width: 0, height: -2 } },
});
