import { type ReactNode, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { safeArea } from '@/common/style/safeArea';
import { MaskPressArea } from '../press/MaskPressArea';
import {
  ARROW_ROOM,
  type Box,
  type PopoverPlacement,
  type PopoverSide,
  placeBubble,
  type Size,
} from './placeBubble';

export interface PopoverStyles {
  arrow?: StyleProp<ViewStyle>;
  /** The panel with the choices. */
  content?: StyleProp<ViewStyle>;
  /** The panel together with its arrow. */
  popoverStyle?: StyleProp<ViewStyle>;
  /** The area around the bubble, which closes it. */
  background?: StyleProp<ViewStyle>;
}

export interface PopoverBubbleProps {
  /** The anchor's place in the window. */
  anchor: Box;
  placement: PopoverPlacement;
  styles?: PopoverStyles;
  close: () => void;
  children: ReactNode;
}

/** The open bubble with its arrow, over an area that closes it. */
export function PopoverBubble({ anchor, placement, styles: look = {}, close, children }: PopoverBubbleProps) {
  const area = useRef<View>(null);
  const [frame, setFrame] = useState<Box>();
  const [size, setSize] = useState<Size>();

  const place =
    frame &&
    size &&
    placeBubble({ ...anchor, x: anchor.x - frame.x, y: anchor.y - frame.y }, size, inside(frame), placement);
  return (
    <View
      ref={area}
      style={StyleSheet.absoluteFill}
      onLayout={() =>
        area.current?.measureInWindow((x, y, width, height) => setFrame({ x, y, width, height }))
      }
    >
      <MaskPressArea
        testID="popover-background"
        style={[StyleSheet.absoluteFill, look.background]}
        onPress={close}
      />
      <View
        accessibilityRole="menu"
        style={[
          styles.bubble,
          place ? { left: place.left, top: place.top } : styles.unplaced,
          look.popoverStyle,
        ]}
        onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
      >
        {place && <View style={[styles.arrow, arrowPlace(place.side, place.arrow), look.arrow]} />}
        <View style={look.content}>{children}</View>
      </View>
    </View>
  );
}

const inside = ({ width, height }: Size): Box => ({
  x: 0,
  y: safeArea.top,
  width,
  height: height - safeArea.top - safeArea.bottom,
});

/** Side of the square whose corner is the arrow. */
const ARROW = ARROW_ROOM * 1.2;

const arrowPlace = (side: PopoverSide, middle: number): ViewStyle => {
  const along = middle - ARROW / 2;
  const out = -ARROW / 2;
  return {
    top: { left: along, bottom: out },
    bottom: { left: along, top: out },
    left: { top: along, right: out },
    right: { top: along, left: out },
  }[side];
};

const styles = StyleSheet.create({
  bubble: { position: 'absolute' },
  // It has to be laid out before there is a place for it.
  unplaced: { left: 0, top: 0, opacity: 0 },
  arrow: { position: 'absolute', width: ARROW, height: ARROW, transform: [{ rotate: '45deg' }] },
});
