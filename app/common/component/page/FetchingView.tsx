/*
 * Shows a loading animation near the top of the area it fills, with a line of text below it unless
 * the app runs as the Bellquin brand.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { sz } from '@/common/style/sz';
import { getAppIsBellquin } from '@/platform/brand';

/**
 * Read once when the module loads; the size and the text both follow from it.
 */
const isBellquin = getAppIsBellquin();
const size = isBellquin ? 120 : 90;

/** Stands in for a page's body while the page loads. */
export function FetchingView({ style }: { style?: StyleProp<ViewStyle> }) {
  // `accessible` joins image and text into one element, so a screen reader meets a single progress
  // bar. The caller's style comes last and can override the padding at the top.
  return (
    <View accessible accessibilityRole="progressbar" style={[styles.area, style]}>
      <Image source={img.loadingGif} resizeMode="contain" style={styles.animation} />
      {!isBellquin && <Text style={styles.text}>正在加载...</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, ...bs.columnStartC, ...bs.setPaddingTop(80) },
  animation: { width: size, height: size },
  text: { ...f.h2, ...bs.setMarginTop(sz.topMarginSize), color: color.text_subtitle },
});
