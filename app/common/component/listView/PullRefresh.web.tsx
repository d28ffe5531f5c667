import { cloneElement, isValidElement, type ReactElement, useEffect, useRef } from 'react';
import {
  ActivityIndicator,
  Animated,
  type GestureResponderEvent,
  type RefreshControlProps,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { animate } from '../layers/animate';

const HEADER_HEIGHT = 60;
/** The list follows the finger at half its pace, as on phones. */
const RESISTANCE = 0.5;

const touchedAt = ({ nativeEvent }: GestureResponderEvent): number => nativeEvent.touches[0]?.pageY ?? 0;

/** Browsers have no pull to refresh for a part of a page. The list stands inside this as its only child. */
export function PullRefresh({
  refreshing,
  onRefresh,
  progressBackgroundColor,
  style,
  children,
}: RefreshControlProps) {
  const shift = useRef(new Animated.Value(0)).current;
  const frame = useRef<View>(null);
  const pull = useRef({ from: 0, distance: 0 }).current;

  useEffect(() => moveTo(shift, refreshing ? HEADER_HEIGHT : 0), [shift, refreshing]);

  const isAtTop = (): boolean => {
    // In a browser the handle of a view is its element.
    const element = frame.current as unknown as HTMLElement | null;
    return (element?.firstElementChild?.lastElementChild?.scrollTop ?? 0) <= 0;
  };
  const start = (event: GestureResponderEvent) => {
    pull.from = touchedAt(event);
  };
  const move = (event: GestureResponderEvent) => {
    if (refreshing) return;
    const at = touchedAt(event);
    // What the finger does while the list itself still scrolls doesn't count.
    if (!isAtTop()) pull.from = at;
    pull.distance = Math.max(0, at - pull.from) * RESISTANCE;
    shift.setValue(pull.distance);
  };
  const end = () => {
    const { distance } = pull;
    pull.distance = 0;
    // It comes down again when `refreshing` says so; some owners show another sign.
    if (distance > 0) moveTo(shift, 0);
    if (distance >= HEADER_HEIGHT) onRefresh?.();
  };

  const list = isValidElement(children) ? (children as ReactElement<ViewProps>) : undefined;
  return (
    <View
      ref={frame}
      style={[StyleSheet.flatten(style), styles.frame]}
      onTouchStart={start}
      onTouchMove={move}
      onTouchEnd={end}
      onTouchCancel={end}
    >
      <Animated.View style={[styles.body, { transform: [{ translateY: shift }] }]}>
        <View style={[styles.header, { backgroundColor: progressBackgroundColor }]}>
          <ActivityIndicator animating={refreshing} hidesWhenStopped={false} color={color.text_green} />
        </View>
        {/* The frame has the list's own style; inside it the list only scrolls. */}
        {list && cloneElement(list, { style: styles.list })}
      </Animated.View>
    </View>
  );
}

const moveTo = (shift: Animated.Value, place: number) =>
  animate(shift, { toValue: place, duration: 200 }).start();

const styles = StyleSheet.create({
  frame: { overflowX: 'hidden', overflowY: 'hidden' } as ViewStyle,
  body: { flex: 1 },
  header: {
    position: 'absolute',
    top: -HEADER_HEIGHT,
    left: 0,
    right: 0,
    height: HEADER_HEIGHT,
    ...bs.rowCenterC,
  },
  list: { flex: 1, overflowX: 'hidden', overflowY: 'auto', overscrollBehavior: 'contain' } as ViewStyle,
});
