import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** The ground of the goods area, which the chosen entry grows into. */
export const GOODS_GROUND = '#F5F5F5';

export interface ColumnCellProps {
  height: number;
  isChosen: boolean;
  /** The chosen row is the next one above or below: the corner at its edge is round. */
  next?: 'above' | 'below';
  /** Of a batch in an open group. */
  isMember?: boolean;
  children: ReactNode;
}

/** The ground of a row. */
export function ColumnCell({ height, isChosen, next, isMember, children }: ColumnCellProps) {
  const cell = (
    <View
      style={[
        styles.cell,
        { height },
        isMember && styles.member,
        isChosen && styles.chosen,
        next === 'above' && styles.roundAbove,
        next === 'below' && styles.roundBelow,
      ]}
    >
      {children}
    </View>
  );
  return next ? <View style={styles.ground}>{cell}</View> : cell;
}

export interface CashTextLabelProps {
  color: ColorValue;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** A line of a row's text. */
export function CashTextLabel({ color: textColor, numberOfLines = 1, style, children }: CashTextLabelProps) {
  return (
    <Text numberOfLines={numberOfLines} style={[styles.text, { color: textColor }, style]}>
      {children}
    </Text>
  );
}

export const textColorOf = (isChosen: boolean): ColorValue =>
  isChosen ? color.text_green : color.text_white;

const styles = StyleSheet.create({
  ground: { backgroundColor: GOODS_GROUND },
  cell: {
    ...bs.columnCenterStretch,
    ...bs.setPaddingHorizontal(14),
    backgroundColor: color.background_green_common,
  },
  member: { backgroundColor: '#2BD26D' },
  chosen: { backgroundColor: GOODS_GROUND },
  roundAbove: bs.setBorderTopRightRadius(24),
  roundBelow: bs.setBorderBottomRightRadius(24),
  text: { ...bs.setFont(28), fontWeight: '600' },
});
