import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react';
import { Animated, PanResponder, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { clamp } from '@/core/clamp';
import { useLatest } from '@/core/useLatest';
import { animate } from '../layers/animate';
import { usePageFocus } from '../page/usePageFocus';
import { MaskPressArea } from '../press/MaskPressArea';

export interface CarouselProps<Item> {
  /** From the last one it goes on with the first. A single one stands still. */
  items: readonly Item[];
  renderItem: (item: Item) => ReactNode;
  /** Goes on by itself after so many milliseconds. */
  interval?: number;
  /** Must give it a height. */
  style?: StyleProp<ViewStyle>;
}

/** A smaller movement is a tap, or the start of a scroll. */
const SLOP = 8;
/** What a swipe's speed (points in a millisecond) counts for, in points. */
const PUSH = 200;
const NEIGHBOURS = [-1, 0, 1];

/** Shows one slide at a time, each as large as itself. */
export function Carousel<Item>({ items, renderItem, interval, style }: CarouselProps<Item>) {
  const [width, setWidth] = useState(0);
  // Counts on beyond both ends of the list, so that there is always a next slide on either side.
  const [place, setPlace] = useState(0);
  const [isMoving, setIsMoving] = useState(false);
  const [shift] = useState(() => new Animated.Value(0));
  const canMove = items.length > 1;
  // Under another page each movement would only hold up the keys there. The slides may come when it's open already.
  const navigation = useContext(NavigationContext);
  const [isCovered, setIsCovered] = useState(() => navigation?.isFocused() === false);
  usePageFocus({ willFocus: () => setIsCovered(false), didBlur: () => setIsCovered(true) });

  const moveTo = (target: number) => {
    setIsMoving(true);
    setPlace(target);
    animate(shift, { toValue: target, duration: 300 }).start(({ finished }) => {
      if (finished) setIsMoving(false);
    });
  };

  const goOn = useEffectEvent(() => moveTo(place + 1));
  useEffect(() => {
    if (!canMove || !interval || isMoving || isCovered) return;
    const timer = setTimeout(() => goOn(), interval);
    return () => clearTimeout(timer);
  }, [canMove, interval, isMoving, isCovered]);

  const latest = useLatest({ canMove, width, place, moveTo });
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
        latest.current.canMove && Math.abs(dx) > SLOP && Math.abs(dx) > 2 * Math.abs(dy),
      // Once it slides, the page around it must not start to scroll.
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => setIsMoving(true),
      onPanResponderMove: (_event, { dx }) =>
        shift.setValue(latest.current.place - clamp(dx / latest.current.width, -1, 1)),
      onPanResponderRelease(_event, { dx, vx }) {
        const { moveTo: settle, place: from, width: whole } = latest.current;
        settle(from - Math.round(clamp((dx + vx * PUSH) / whole, -1, 1)));
      },
      onPanResponderTerminate: () => latest.current.moveTo(latest.current.place),
    }),
  );

  return (
    <View
      {...panHandlers}
      style={[styles.frame, style]}
      // Browsers round it, and a neighbour must not show at the edge. On a hidden tab it has none, but will soon.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width + 1)}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, { transform: [{ translateX: Animated.multiply(shift, -width) }] }]}
      >
        {NEIGHBOURS.filter((offset) => canMove || offset === 0).map((offset) => {
          const item = items.at((place + offset) % items.length);
          return (
            <View
              key={place + offset}
              aria-hidden={offset !== 0}
              style={[styles.slide, { width, left: (place + offset) * width }]}
            >
              {item !== undefined && renderItem(item)}
            </View>
          );
        })}
      </Animated.View>
      {/* The end of a swipe is no tap on the slide. */}
      {isMoving && <MaskPressArea style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', touchAction: 'pan-y' } as ViewStyle,
  slide: { position: 'absolute', top: 0, bottom: 0 },
});
