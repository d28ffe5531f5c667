import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewProps {
  uri: string;
  style?: StyleProp<ViewStyle>;
  /** The page has loaded, or has failed to. */
  onLoadEnd?: () => void;
  /**
   * Asked before an address is loaded; false leaves the view as it is. The browser can ask only for links of
   * pages that come from the app's own host.
   */
  shouldLoad?: (address: string) => boolean;
}
