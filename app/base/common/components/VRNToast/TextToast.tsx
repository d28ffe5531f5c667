/*
 * Draws a text on a translucent ground at the top, in the centre or at the bottom of the window.
 * The component only fades itself out. Toast.tsx gives the layer the same time as `lastsFor`, so
 * the fade and the layer end together.
 */
import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { animate } from '@/common/component/layers/animate';
import { bs } from '@/common/style/bs';
import { designMetrics } from '@/common/style/designMetrics';

export type ToastPosition = 'top' | 'center' | 'bottom';

interface TextToastProps {
  text: string;
  position: ToastPosition;
  /** Points by which the toast stands lower than its position. */
  offset: number;
  duration: number;
}

/**
 * Milliseconds taken from the end of `duration`, not added to it: of 2000, the text stands for
 * 1800 and fades for 200. A shorter `duration` than this would make the delay negative.
 */
const FADE_OUT = 200;

/** The text is there at once and fades shortly before its time is up. Touches go through it. */
export function TextToast({ text, position, offset, duration }: TextToastProps) {
  const opacity = useRef(new Animated.Value(1)).current;
  useEffect(() => {
    const fade = animate(opacity, { toValue: 0, delay: duration - FADE_OUT, duration: FADE_OUT });
    fade.start();
    return () => fade.stop();
  }, [opacity, duration]);

  // `offset` is a transform, so it shifts the box without changing the layout; a negative one
  // moves it up.
  return (
    <View style={[styles.area, styles[position]]} pointerEvents="none">
      <Animated.View
        accessible
        accessibilityLiveRegion="polite"
        accessibilityRole="alert"
        style={[styles.box, { opacity, transform: [{ translateY: offset }] }]}
      >
        <Text style={styles.text}>{text}</Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, alignItems: 'center', ...bs.setPaddingHorizontal(64) },
  top: { justifyContent: 'flex-start', paddingTop: designMetrics.titleHeight },
  center: { justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end', ...bs.setPaddingBottom(160) },
  box: {
    borderRadius: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(20),
  },
  text: {
    ...bs.setFont(30),
    lineHeight: 44 * designMetrics.unitWidth,
    color: '#ffffff',
    textAlign: 'center',
  },
});
