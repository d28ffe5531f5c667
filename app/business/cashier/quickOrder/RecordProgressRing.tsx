import { useEffect, useRef } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { animate } from '@/common/component/layers/animate';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface RecordProgressRingProps {
  /** In points. */
  size: number;
  /** Seconds until the ring is full. */
  duration: number;
}

const arc = bs.setWidth(6).width;
const track = bs.setWidth(2).width;
const trackInset = (arc - track) / 2;

/** A ring that fills clockwise from the top, starting when it is first drawn. */
export function RecordProgressRing({ size, duration }: RecordProgressRingProps) {
  const progress = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const fill = animate(progress, {
      toValue: 1,
      duration: duration * 1000,
      easing: Easing.linear,
    });
    fill.start();
    return () => fill.stop();
  }, [progress, duration]);

  /** A half of the arc turns out of the half where it can't be seen into the one where it can. */
  const half = (side: 'left' | 'right', from: number) => {
    const isLeft = side === 'left';
    const rotate = progress.interpolate({
      inputRange: [from, from + 0.5],
      outputRange: ['0deg', '180deg'],
      extrapolate: 'clamp',
    });
    const window = {
      position: 'absolute',
      top: 0,
      width: size / 2,
      height: size,
      overflow: 'hidden',
    } as const;
    const whole = { position: 'absolute', top: 0, width: size, height: size } as const;
    return (
      <View style={[window, { left: isLeft ? 0 : size / 2 }]}>
        <Animated.View style={[whole, { left: isLeft ? 0 : -size / 2, transform: [{ rotate }] }]}>
          <View style={[window, { left: isLeft ? size / 2 : 0 }]}>
            <View style={[whole, styles.arc, { left: isLeft ? -size / 2 : 0, borderRadius: size / 2 }]} />
          </View>
        </Animated.View>
      </View>
    );
  };

  return (
    <View pointerEvents="none" style={[styles.ring, { width: size, height: size }]}>
      <View style={[styles.track, { borderRadius: size / 2 }]} />
      {half('right', 0)}
      {half('left', 0.5)}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { position: 'absolute', left: 0, top: 0 },
  // In the middle of the wider arc.
  track: {
    position: 'absolute',
    left: trackInset,
    top: trackInset,
    right: trackInset,
    bottom: trackInset,
    borderWidth: track,
    borderColor: color.border_gray,
  },
  arc: { borderWidth: arc, borderColor: color.text_green },
});
