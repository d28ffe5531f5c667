import { useEffect, useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { img } from './common/resources/images';
import { sz } from './common/style/sz';

/** A start that takes no longer than this has better things to draw. */
const PICTURE_AFTER = 200;

/** Stands in the app's place until it knows what to show. */
export function LaunchScreen({ style }: { style?: StyleProp<ViewStyle> }) {
  const [hasPicture, setHasPicture] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasPicture(true), PICTURE_AFTER);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={[styles.window, style]}>
      {hasPicture && <Image source={img.launchScreenImg} style={styles.picture} resizeMode="cover" />}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { width: sz.screenWidth, height: sz.screenHeight, backgroundColor: '#2DBE60' },
  picture: { width: '100%', height: '100%' },
});
