import type { ReactNode } from 'react';
import { ActivityIndicator, Image, StyleSheet, Text, View } from 'react-native';
import { getAppIsBellquin } from '../../../platform/brand';
import { img } from '../../resources/images';
import { createSingleLayer } from '../layers/createSingleLayer';
import { DimPressArea } from '../press/DimPressArea';
import { PressBarrier } from '../press/PressBarrier';

const animationSize = getAppIsBellquin() ? 120 : 90;
const LONGEST_WAIT = 15000;

const layer = createSingleLayer('loading');

function hidden(): void {
  layer.hide();
}

/** Takes the place of what is shown, for `ms` milliseconds at most. */
const open = (element: ReactNode, ms?: number) => layer.show(element, { lastsFor: ms });

const animation = () => (
  <View style={styles.frame} accessible accessibilityRole="progressbar">
    <Image source={img.loadingGif} style={styles.animation} resizeMode="contain" />
  </View>
);

/** Blocks the screens while a request runs. There is at most one loading layer. */
export const Loading = {
  show(text?: string): void {
    open(
      <PressBarrier style={styles.mask}>
        <View accessible accessibilityRole="progressbar" style={styles.box}>
          <ActivityIndicator size="large" color="#ffffff" />
          <Text style={styles.text}>{text || '正在加载…'}</Text>
        </View>
      </PressBarrier>,
    );
  },

  /** Returns what ends this one, and not one that has taken its place. */
  waiting(ms = LONGEST_WAIT): () => void {
    return open(<PressBarrier style={styles.mask}>{animation()}</PressBarrier>, ms).close;
  },

  /** As `waiting`, but a tap anywhere ends it. */
  waitingTouch(ms = LONGEST_WAIT): () => void {
    return open(
      <DimPressArea activeOpacity={1} style={styles.mask} onPress={hidden}>
        {animation()}
      </DimPressArea>,
      ms,
    ).close;
  },

  /** Darkens the screens, 0 for not at all, and blocks them. */
  showBack(alpha = 0): void {
    open(<PressBarrier style={[styles.mask, { backgroundColor: `rgba(0, 0, 0, ${alpha})` }]} />);
  },

  isShown: layer.isShown,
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
