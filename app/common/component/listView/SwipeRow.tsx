import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Animated, PanResponder, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { clamp } from '@/core/clamp';
import { useLatest } from '@/core/useLatest';
import { animate } from '../layers/animate';
import { MaskPressArea } from '../press/MaskPressArea';

export interface SwipeRowHandle {
  close(): void;
}

export interface SwipeRowProps {
  ref?: Ref<SwipeRowHandle>;
  /** In points. */
  openDistance: number;
  /** How much of a swipe's speed (points in a millisecond) counts as distance. */
  velocityContribution?: number;
  /** Lies under the row and shows when it is open. */
  layer: ReactNode;
  onSwipe?: () => void;
  onOpen?: () => void;
  /** The row has come to rest closed after it was open. */
  onClosed?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A smaller movement is a tap, or the start of a scroll. */
const SLOP = 8;

/** A row that slides to the left off a layer under it. */
export function SwipeRow({ ref, layer, style, children, ...options }: SwipeRowProps) {
  const latest = useLatest(options);
  const [isCovered, setIsCovered] = useState(false);
  // Few rows are ever swiped, and a long list draws the others faster without it.
  const [hasLayer, setHasLayer] = useState(false);
  if (isCovered && !hasLayer) setHasLayer(true);
  const [{ shift, close, panHandlers }] = useState(() => createSwipe(() => latest.current, setIsCovered));
  useImperativeHandle(ref, () => ({ close }), [close]);
  return (
    <View style={styles.frame}>
      {hasLayer && <View style={StyleSheet.absoluteFill}>{layer}</View>}
      <Animated.View {...panHandlers} style={[styles.row, style, { transform: [{ translateX: shift }] }]}>
        {children}
        {/* A tap on an open row only closes it, and the end of a swipe is no tap on what the row holds. */}
        {isCovered && <MaskPressArea style={StyleSheet.absoluteFill} onPress={close} />}
      </Animated.View>
    </View>
  );
}

function createSwipe(
  options: () => Omit<SwipeRowProps, 'ref' | 'layer' | 'style' | 'children'>,
  setIsCovered: (covered: boolean) => void,
) {
  const shift = new Animated.Value(0);
  let isOpen = false;
  // A row that is closed again while it still closes comes to rest once.
  let wasOpen = false;

  const settle = (open: boolean) => {
    if (open && !isOpen) options().onOpen?.();
    wasOpen ||= open;
    isOpen = open;
    setIsCovered(open);
    animate(shift, { toValue: open ? -options().openDistance : 0, duration: 200 }).start(({ finished }) => {
      if (!finished || open || !wasOpen) return;
      wasOpen = false;
      options().onClosed?.();
    });
  };

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      Math.abs(dx) > SLOP && Math.abs(dx) > 2 * Math.abs(dy) && (isOpen || dx < 0),
    // Once a row slides, the list around it must not start to scroll.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      setIsCovered(true);
      options().onSwipe?.();
    },
    onPanResponderMove: (_event, { dx }) => {
      const { openDistance } = options();
      const place = dx - (isOpen ? openDistance : 0);
      shift.setValue(clamp(place, -openDistance, 0));
    },
    onPanResponderRelease: (_event, { dx, vx }) => {
      const { openDistance, velocityContribution = 0 } = options();
      const place = dx + vx * velocityContribution - (isOpen ? openDistance : 0);
      settle(place < -openDistance / 2);
    },
    onPanResponderTerminate: () => settle(isOpen),
  });

  const close = () => {
    if (isOpen) settle(false);
  };
  return { shift, close, panHandlers };
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  // The layer must not shine through.
  row: { backgroundColor: '#ffffff', touchAction: 'pan-y' } as ViewStyle,
});
