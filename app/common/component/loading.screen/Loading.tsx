import { ActivityIndicator, Image, StyleSheet, Text, View } from 'react-native';
import { getAppIsBellquin } from '../../../platform/brand';
import { img } from '../../resources/images';
import { type Layer, openLayer } from '../layers/layers';
import { DimPressArea } from '../press/DimPressArea';

const animationSize = getAppIsBellquin() ? 120 : 90;
const longestWait = 15000;

let layer: Layer | null = null;
let hideTimer: ReturnType<typeof setTimeout> | undefined;

function hidden(): void {
  clearTimeout(hideTimer);
  layer?.close();
  layer = null;
}

const animation = () => (
  <View style={styles.frame} accessible accessibilityRole="progressbar">
    <Image source={img.loadingGif} style={styles.animation} resizeMode="contain" />
  </View>
);

/** Blocks the screens while a request runs. There is at most one loading layer, and one timer that ends it. */
export const Loading = {
  show(text?: string): void {
    hidden();
    layer = openLayer(
      'loading',
      <View style={styles.mask}>
        <View style={styles.box} accessible accessibilityRole="progressbar">
          <ActivityIndicator size="large" color="#ffffff" />
          <Text style={styles.text}>{text || '正在加载…'}</Text>
        </View>
      </View>,
    );
  },

  waiting(ms = longestWait): void {
    hidden();
    layer = openLayer('loading', <View style={styles.mask}>{animation()}</View>);
    hideTimer = setTimeout(hidden, ms);
  },

  /** As `waiting`, but a tap anywhere ends it. */
  waitingTouch(ms = longestWait): void {
    hidden();
    layer = openLayer(
      'loading',
      <DimPressArea activeOpacity={1} style={styles.mask} onPress={hidden}>
        {animation()}
      </DimPressArea>,
    );
    hideTimer = setTimeout(hidden, ms);
  },

  /** Darkens the screens, 0 for not at all, and blocks them. */
  showBack(alpha = 0): void {
    hidden();
    layer = openLayer(
      'loading',
      <View style={[styles.mask, { backgroundColor: `rgba(0, 0, 0, ${alpha})` }]} />,
    );
  },

  hidden,
};

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  frame: { width: 120, height: 120, alignItems: 'center', justifyContent: 'center' },
  animation: { width: animationSize, height: animationSize },
  box: {
    width: 120,
    height: 100,
    borderRadius: 5,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { marginTop: 8, color: '#ffffff', textAlign: 'center' },
});
