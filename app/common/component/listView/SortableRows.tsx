import { memo, type ReactElement, type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderHandlers,
  Platform,
  type RefreshControlProps,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { color } from '@/common/style/color';
import { useLatest } from '@/core/useLatest';
import { useSteady } from '@/core/useSteady';
import { blockScroll } from './blockScroll';
import { moveRow } from './moveRow';
import { createRowDrag, type RowDragOwner } from './rowDrag';
import { useDrawnRows } from './useDrawnRows';
import { useEdgeScroll } from './useEdgeScroll';

interface SortableRowsProps<Row extends { id: number }> {
  data: readonly Row[];
  /** In points. */
  rowHeight: number;
  gap: number;
  /** Free at both sides: a held row grows. */
  inset?: number;
  /** A long press anywhere picks a row up. Otherwise its handle does, at the first touch. */
  byLongPress?: boolean;
  /**
   * `handle` belongs on the view by which the row is dragged; with `byLongPress` nothing has to take it. Rows are drawn
   * again when this is another function.
   */
  drawRow: (row: Row, handle: GestureResponderHandlers) => ReactNode;
  /** Gets the new order once a row was let go. From then on the owner's `data` counts again. */
  onSorted?: (rows: readonly Row[]) => void;
  /** Gets the order whenever a row was let go, even at its old place. */
  onReleased?: (rows: readonly Row[]) => void;
  refreshControl?: ReactElement<RefreshControlProps>;
  style?: StyleProp<ViewStyle>;
}

/** A list whose rows the user drags into another order. It scrolls while one is held near its edge. */
export function SortableRows<Row extends { id: number }>({
  data,
  rowHeight,
  gap,
  inset = 0,
  byLongPress = false,
  drawRow,
  onSorted,
  onReleased,
  refreshControl,
  style,
}: SortableRowsProps<Row>) {
  const [held, setHeld] = useState<{ id: number; rows: readonly Row[] }>();
  const order = useRef(data);
  const rows = held?.rows ?? data;
  const places = new Map(rows.map(({ id }, place) => [id, place]));
  const drawn = useDrawnRows(data.length);
  const pitch = rowHeight + gap;
  const contentHeight = data.length * pitch + gap;
  const { near, stop, scrolled, scrollProps } = useEdgeScroll(contentHeight);

  const hold = useSteady((id: number) => {
    order.current = data;
    setHeld({ id, rows: data });
  });
  const move = useSteady((id: number, top: number, dy: number, follow: () => void) => {
    near(top, top + pitch, dy, follow);
    const moved = moveRow(order.current, id, Math.round(top / pitch));
    if (moved === order.current) return;
    order.current = moved;
    setHeld({ id, rows: moved });
  });
  const drop = useSteady(() => {
    stop();
    setHeld(undefined);
    if (order.current.some(({ id }, place) => id !== data[place]?.id)) onSorted?.(order.current);
    onReleased?.(order.current);
  });

  const isHeld = useLatest(held !== undefined);
  const keepStill = useCallback((view: View | null) => blockScroll(view, () => isHeld.current), []);

  return (
    <ScrollView {...scrollProps} scrollEnabled={!held} refreshControl={refreshControl} style={style}>
      <View ref={keepStill} style={{ height: contentHeight }}>
        {/* In the order of `data`: a browser drops the touch on an element that it moves in the page. */}
        {data.slice(0, drawn).map((row) => (
          <SortableRow
            key={row.id}
            row={row}
            place={places.get(row.id) ?? 0}
            lastPlace={data.length - 1}
            rowHeight={rowHeight}
            gap={gap}
            inset={inset}
            isHeld={row.id === held?.id}
            byLongPress={byLongPress}
            drawRow={drawRow}
            scrolled={scrolled}
            onHold={hold}
            onMove={move}
            onDrop={drop}
          />
        ))}
      </View>
    </ScrollView>
  );
}

interface SortableRowProps<Row>
  extends Pick<RowDragOwner, 'place' | 'lastPlace' | 'byLongPress' | 'scrolled'> {
  row: Row;
  rowHeight: number;
  gap: number;
  inset: number;
  isHeld: boolean;
  drawRow: (row: Row, handle: GestureResponderHandlers) => ReactNode;
  onHold: (id: number) => void;
  onMove: (id: number, top: number, dy: number, follow: () => void) => void;
  onDrop: () => void;
}

function PlainSortableRow<Row extends { id: number }>(props: SortableRowProps<Row>) {
  const { row, place, rowHeight, gap, inset, isHeld, byLongPress, drawRow, onHold, onMove, onDrop } = props;
  const pitch = rowHeight + gap;
  const owner: RowDragOwner = {
    ...props,
    pitch,
    onHold: () => onHold(row.id),
    onMove: (y, dy) => onMove(row.id, y, dy, follow),
    onDrop,
  };
  const latest = useLatest(owner);
  const [{ top, lift, settle, follow, panHandlers, stop }] = useState(() =>
    createRowDrag(owner, () => latest.current),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the row goes to its place whenever that is another one
  useEffect(settle, [settle, place, pitch]);
  useEffect(() => stop, [stop]);
  const scale = lift.interpolate({ inputRange: [0, 1], outputRange: [1, 1.07] });
  return (
    <Animated.View
      {...(byLongPress && panHandlers)}
      style={[
        styles.row,
        { top: gap, left: inset, right: inset, height: rowHeight },
        isHeld && styles.above,
        { transform: [{ translateY: top }, { scale }] },
      ]}
    >
      <Animated.View style={[styles.card, shadowOf(10, 6), { opacity: lift }]} />
      <View style={[styles.card, shadowOf(2, 2), byLongPress && styles.whole]}>
        {drawRow(row, byLongPress ? noHandle : panHandlers)}
      </View>
    </Animated.View>
  );
}

const SortableRow = memo(PlainSortableRow) as typeof PlainSortableRow;

const noHandle: GestureResponderHandlers = {};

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
  // A browser's long press would mark the words.
  whole: { userSelect: 'none' } as ViewStyle,
  card: {
    ...StyleSheet.absoluteFill,
    borderRadius: 4,
    backgroundColor: color.background_white_common,
  },
});
