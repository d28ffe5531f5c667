import { type ImageURISource, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { IconProps } from './Icon';

/**
 * As on phones. In browsers an `Image` is drawn three times, to tell how far it has loaded, and each time React walks
 * through the whole list around it.
 */
export function Icon({ source, style }: IconProps) {
  // Pictures of the app are addresses here.
  const { uri } = source as ImageURISource;
  const picture = { backgroundImage: `url("${uri}")` } as ViewStyle;
  return <View style={[styles.picture, style as StyleProp<ViewStyle>, picture]} />;
}

const styles = StyleSheet.create({
  picture: {
    backgroundPosition: 'center',
    backgroundRepeat: 'no-repeat',
    backgroundSize: 'contain',
  } as ViewStyle,
});
