import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { img } from './common/resources/images';
import { sz } from './common/style/sz';

/** Stands in the app's place until it knows what to show. */
export function LaunchScreen({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.window, style]}>
      <Image source={img.launchScreenImg} style={styles.picture} resizeMode="cover" />
    </View>
  );
}

const styles = StyleSheet.create({
  window: { width: sz.screenWidth, height: sz.screenHeight, backgroundColor: '#2DBE60' },
  picture: { width: '100%', height: '100%' },
});
