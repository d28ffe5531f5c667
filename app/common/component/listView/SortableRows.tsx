import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  type GestureResponderHandlers,
  PanResponder,
  Platform,
  type RefreshControlProps,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { clamp } from '../../../core/clamp';
import { useLatest } from '../../../core/useLatest';
import { color } from '../../style/color';
import { animate } from '../layers/animate';
import { moveRow } from './moveRow';

interface SortableRowsProps<Row extends { id: number }> {
  data: readonly Row[];
  /** In points. */
  rowHeight: number;
  gap: number;
  /** Free at both sides: a held row grows. */
  inset?: number;
  /** `handle` belongs on the view by which the row is dragged. */
  drawRow: (row: Row, handle: GestureResponderHandlers) => ReactNode;
  /** Gets the new order once a row was let go. From then on the owner's `data` counts again. */
  onSorted: (rows: readonly Row[]) => void;
  refreshControl?: ReactElement<RefreshControlProps>;
  style?: StyleProp<ViewStyle>;
}

/** A short list whose rows the user drags into another order. */
export function SortableRows<Row extends { id: number }>({
  data,
  rowHeight,
  gap,
  inset = 0,
  drawRow,
  onSorted,
  refreshControl,
  style,
}: SortableRowsProps<Row>) {
  const [held, setHeld] = useState<{ id: number; rows: readonly Row[] }>();
  const order = useRef(data);
  const rows = held?.rows ?? data;
  const pitch = rowHeight + gap;

  const hold = (id: number) => {
    order.current = data;
    setHeld({ id, rows: data });
  };
  const move = (id: number, place: number) => {
    const moved = moveRow(order.current, id, place);
    if (moved === order.current) return;
    order.current = moved;
    setHeld({ id, rows: moved });
  };
  const drop = () => {
    setHeld(undefined);
    if (order.current.some(({ id }, place) => id !== data[place]?.id)) onSorted(order.current);
  };

  return (
    <ScrollView refreshControl={refreshControl} style={style}>
      <View style={{ height: data.length * pitch + gap }}>
        {/* In the order of `data`: a browser drops the touch on an element that it moves in the page. */}
        {data.map((row) => (
          <SortableRow
            key={row.id}
            place={rows.findIndex(({ id }) => id === row.id)}
            lastPlace={data.length - 1}
            pitch={pitch}
            style={[
              { top: gap, left: inset, right: inset, height: rowHeight },
              row.id === held?.id && styles.above,
            ]}
            draw={(handle) => drawRow(row, handle)}
            onHold={() => hold(row.id)}
            onMove={(place) => move(row.id, place)}
            onDrop={drop}
          />
        ))}
      </View>
    </ScrollView>
  );
}

interface Drag {
  place: number;
  lastPlace: number;
  /** From one row to the next. */
  pitch: number;
  onHold: () => void;
  onMove: (place: number) => void;
  onDrop: () => void;
}

interface SortableRowProps extends Drag {
  style: StyleProp<ViewStyle>;
  draw: (handle: GestureResponderHandlers) => ReactNode;
}

function SortableRow({ style, draw, ...drag }: SortableRowProps) {
  const latest = useLatest(drag);
  const [{ top, lift, settle, panHandlers }] = useState(() => createDrag(drag, () => latest.current));
  const { place, pitch } = drag;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the row goes to its place whenever that is another one
  useEffect(settle, [settle, place, pitch]);
  const scale = lift.interpolate({ inputRange: [0, 1], outputRange: [1, 1.07] });
  return (
    <Animated.View style={[styles.row, style, { transform: [{ translateY: top }, { scale }] }]}>
      <Animated.View style={[styles.card, shadowOf(10, 6), { opacity: lift }]} />
      <View style={[styles.card, shadowOf(2, 2)]}>{draw(panHandlers)}</View>
    </Animated.View>
  );
}

function createDrag(first: Drag, latest: () => Drag) {
  const top = new Animated.Value(first.place * first.pitch);
  const lift = new Animated.Value(0);
  let isHeld = false;
  let heldAt = 0;

  const settle = () => {
    const { place, pitch } = latest();
    if (!isHeld) animate(top, { toValue: place * pitch, duration: 150 }).start();
  };
  const hold = (isNowHeld: boolean) => {
    isHeld = isNowHeld;
    animate(lift, { toValue: isHeld ? 1 : 0, duration: 300, easing: Easing.bounce }).start();
  };
  const drop = () => {
    hold(false);
    latest().onDrop();
    settle();
  };

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Once a row is held, the list around it must not start to scroll.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      const { place, pitch, onHold } = latest();
      heldAt = place * pitch;
      hold(true);
      onHold();
    },
    onPanResponderMove: (_event, { dy }) => {
      const { lastPlace, pitch, onMove } = latest();
      const y = clamp(heldAt + dy, 0, lastPlace * pitch);
      top.setValue(y);
      onMove(Math.round(y / pitch));
    },
    onPanResponderRelease: drop,
    onPanResponderTerminate: drop,
  });
  return { top, lift, settle, panHandlers };
}

const shadowOf = (radius: number, elevation: number): ViewStyle =>
  Platform.select<ViewStyle>({
    web: { boxShadow: `0 1px ${radius}px rgba(0, 0, 0, 0.2)` },
    default: {
      elevation,
      shadowOpacity: 0.2,
      shadowRadius: radius,
      shadowOffset: { width: 0, height: 1 },
    },
  });

const styles = StyleSheet.create({
  row: { position: 'absolute' },
  above: { zIndex: 1 },
  card: {
    ...StyleSheet.absoluteFill,
    borderRadius: 4,
    backgroundColor: color.background_white_common,
  },
});
