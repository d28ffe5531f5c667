import type { ReactNode } from 'react';
import { ActivityIndicator, Image, StyleSheet, Text, View } from 'react-native';
import { img } from '@/common/resources/images';
import { startAwakeTimer } from '@/core/startAwakeTimer';
import { getAppIsBellquin } from '@/platform/brand';
import { createSingleLayer } from '../layers/createSingleLayer';
import { DimPressArea } from '../press/DimPressArea';
import { PressBarrier } from '../press/PressBarrier';

const animationSize = getAppIsBellquin() ? 120 : 90;
const LONGEST_WAIT = 15000;

const layer = createSingleLayer('loading');

interface Wait {
  element: ReactNode;
  stopTimer?: () => void;
}

/** What runs, the latest last: that one is on show. When it ends, the one before it shows again. */
let waits: readonly Wait[] = [];

function setWaits(next: readonly Wait[]): void {
  const shown = waits.at(-1);
  waits = next;
  const latest = waits.at(-1);
  if (!latest) layer.hide();
  else if (latest !== shown) layer.show(latest.element, { leave: hidden });
}

function hidden(): void {
  for (const { stopTimer } of waits) stopTimer?.();
  setWaits([]);
}

/** Blocks the screens until the returned function is called, for `ms` milliseconds at most. */
function open(element: ReactNode, ms?: number): () => void {
  const wait: Wait = { element };
  const end = () => {
    wait.stopTimer?.();
    setWaits(waits.filter((other) => other !== wait));
  };
  if (ms !== undefined) wait.stopTimer = startAwakeTimer(end, ms);
  setWaits([...waits, wait]);
  return end;
}

export function LoadingAnimation() {
  return (
    <View style={styles.frame} accessible accessibilityRole="progressbar">
      <Image source={img.loadingGif} style={styles.animation} resizeMode="contain" />
    </View>
  );
}

/**
 * Blocks the screens while a request runs, with one layer for all that wait. Each way to show it returns what ends this
 * wait, and none that runs beside it.
 */
export const Loading = {
  show(text?: string): () => void {
    return open(
      <PressBarrier style={styles.mask}>
        <View accessible accessibilityRole="progressbar" style={styles.box}>
          <ActivityIndicator size="large" color="#ffffff" />
          <Text style={styles.text}>{text || '正在加载…'}</Text>
        </View>
      </PressBarrier>,
    );
  },

  waiting(ms = LONGEST_WAIT): () => void {
    return open(
      <PressBarrier style={styles.mask}>
        <LoadingAnimation />
      </PressBarrier>,
      ms,
    );
  },

  /** As `waiting`, but a tap anywhere ends it. */
  waitingTouch(ms = LONGEST_WAIT): () => void {
    const end = open(
      <DimPressArea activeOpacity={1} style={styles.mask} onPress={() => end()}>
        <LoadingAnimation />
      </DimPressArea>,
      ms,
    );
    return end;
  },

  /** Darkens the screens, 0 for not at all, and blocks them. */
  showBack(alpha = 0): () => void {
    return open(<PressBarrier style={[styles.mask, { backgroundColor: `rgba(0, 0, 0, ${alpha})` }]} />);
  },

  isShown: layer.isShown,
  /** Ends all waits. Only for whoever leaves the page that they belong to. */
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
