import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Operand } from '@/core/num';

export interface GoodDetailCellFooterProps {
  number?: Operand;
  weight?: Operand;
  /** For the cell and each of its texts. */
  style?: StyleProp<TextStyle>;
  /** For the cell alone. */
  viewStyle?: StyleProp<TextStyle>;
  /** Puts each figure on a line of its own. */
  showLine?: boolean;
}

/** The totals under a column of `GoodDetailCell`s. */
export function GoodDetailCellFooter({
  number,
  weight,
  style,
  viewStyle,
  showLine,
}: GoodDetailCellFooterProps) {
  const totals = [
    ['总数', `${number || 0}`],
    ['总重', `${weight || 0}`],
  ];
  return (
    <View style={[style, viewStyle]}>
      {(showLine ? totals.flat() : totals.map((parts) => parts.join(''))).map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the texts have places, not names
        <Text key={index} style={[styles.text, style]}>
          {text}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ text: { ...bs.setFont(24), color: color.text_normal_black } });
