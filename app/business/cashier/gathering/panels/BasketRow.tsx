/*
 * Shows what returned baskets take off, or a plus image while that is zero or less. The row can be
 * pressed in both cases, but the arrow stands only beside an amount: 15 gives "- 15" with an
 * arrow, 0 the image alone.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { AmountRow } from './AmountRow';

interface BasketRowProps {
  /** What the baskets take off. */
  value: number;
  /**
   * Must stay the same function between renders, or memo can't skip the row.
   */
  onPress: () => void;
}

/** The way to the baskets that come back. */
export const BasketRow = memo(({ value, onPress }: BasketRowProps) => (
  <AmountRow caption="收筐抵扣" onPress={onPress} hidesArrow={value <= 0}>
    {value > 0 ? (
      <Text style={styles.value}>- {value}</Text>
    ) : (
      <Image source={img.greenAddImg} style={styles.add} />
    )}
  </AmountRow>
));

const styles = StyleSheet.create({
  value: { ...bs.setFont(38), fontWeight: '700', color: color.text_main_color },
  add: bs.setSquareImageStyle(44),
});
