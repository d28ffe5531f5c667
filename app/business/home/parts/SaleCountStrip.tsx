import { StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { UNKNOWN } from '@/core/figure';
import type { Operand } from '@/core/num';

export interface SaleCount {
  value?: Operand;
  /** Right behind the value, as 车. */
  unit?: string;
  desc: string;
}

interface SaleCountStripProps {
  items: readonly SaleCount[];
  /** Without it the strip leads nowhere, and has no arrow. */
  onPress?: () => void;
  /** The columns share the whole width. */
  isEven?: boolean;
}

/** What was sold today, side by side in one white strip that is a single button. */
export const SaleCountStrip = ({ items, onPress, isEven = false }: SaleCountStripProps) => (
  <DimPressArea
    accessibilityRole={onPress ? 'button' : undefined}
    disabled={!onPress}
    style={styles.strip}
    onPress={onPress && (() => onPress())}
  >
    {items.map(({ value, unit, desc }) => (
      <View key={desc} style={[styles.item, isEven && styles.evenItem]}>
        <FittingText style={styles.value}>
          {value}
          {value !== UNKNOWN && <Text style={styles.unit}>{unit}</Text>}
        </FittingText>
        <Text style={styles.desc}>{desc}</Text>
      </View>
    ))}
    {onPress && <Arrow style={styles.arrow} />}
  </DimPressArea>
);

const GREEN = '#1C9E5F';
const LINE = bs.setHeight(48);

const styles = StyleSheet.create({
  strip: {
    ...bs.rowStartC,
    ...bs.setPaddingLeft(31),
    ...bs.setPaddingRight(31),
    ...bs.setPaddingVertical(24),
    ...bs.setBorderTopWidth(1),
    borderTopColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  item: { ...bs.setWidth(176), ...bs.setPaddingRight(8), flexShrink: 1 },
  evenItem: { width: 'auto', flex: 1 },
  arrow: { marginLeft: 'auto' },
  // As high without a value.
  value: {
    ...bs.setFont(36),
    ...LINE,
    lineHeight: LINE.height,
    fontWeight: '700',
    color: GREEN,
  },
  unit: { ...bs.setFont(32), fontWeight: '700', color: GREEN },
  desc: { ...bs.setMarginTop(12), ...bs.setFont(28), color: color.text_subtitle },
});
