/*
 * Turns one value into one place of a row. An element is shown as it is, a text or number goes
 * into a `Text` with the remaining props, and the box around it takes its size from the props or a
 * share of the row.
 */
import { isValidElement, type ReactNode } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { bs } from '@/common/style/bs';
import { isText } from '../texts/isText';

export interface CellProps extends Omit<TextProps, 'style' | 'children'> {
  /** A view, or what to write. */
  data?: unknown;
  // Sizes are in design units.
  width?: number;
  height?: number;
  flex?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Lines at the top and at the right. */
  borderStyle?: { borderWidth?: number; borderColor?: ColorValue };
}

/** One place of a table. Without any size it takes its share of the row. */
export function Cell({ data, width, height, flex, style, textStyle, borderStyle, ...text }: CellProps) {
  // One given size is enough to drop the share: a cell with only `height` or `style` no longer
  // grows to fill the row.
  const isSized = [width, height, flex, style].some((size) => size !== undefined);
  // Data that is neither an element nor text leaves the box empty, yet it still takes its place,
  // so later cells stay under their heads.
  let content: ReactNode = null;
  if (isValidElement(data)) content = data;
  else if (isText(data as ReactNode)) {
    content = (
      <Text {...text} style={[styles.text, textStyle]}>
        {data as string | number}
      </Text>
    );
  }
  return (
    <View
      style={[
        styles.cell,
        !isSized && styles.share,
        width !== undefined && bs.setWidth(width),
        height !== undefined && bs.setHeight(height),
        flex !== undefined && { flex },
        borderStyle && linesOf(borderStyle),
        style,
      ]}
    >
      {content}
    </View>
  );
}

/**
 * With no left or bottom line here, neighbours don't draw a shared edge twice; the outer left and
 * bottom edges have to come from the container.
 */
const linesOf = ({ borderWidth = 0, borderColor = 'black' }: NonNullable<CellProps['borderStyle']>) => ({
  ...bs.setBorderTopWidth(borderWidth),
  ...bs.setBorderRightWidth(borderWidth),
  borderColor,
});

const styles = StyleSheet.create({
  cell: { justifyContent: 'center' },
  share: { flex: 1 },
  text: { backgroundColor: 'transparent' },
});
