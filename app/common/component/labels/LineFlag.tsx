import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface FlagProps {
  visible?: boolean;
}

interface LineFlagProps extends FlagProps {
  character: string;
  backgroundColor: ColorValue;
}

/** A small square with one character, for what is special about a goods line. */
function LineFlag({ visible, character, backgroundColor }: LineFlagProps) {
  if (!visible) return null;
  return (
    <View style={[styles.flag, { backgroundColor }]}>
      <Text style={styles.text}>{character}</Text>
    </View>
  );
}

/** The trade fee is part of the price. */
export const IncludeTrade = (props: FlagProps) => (
  <LineFlag {...props} character="包" backgroundColor={color.bgIncludeTrade} />
);

/** The goods leave in baskets. */
export const BasketFlag = (props: FlagProps) => (
  <LineFlag {...props} character="筐" backgroundColor={color.background_orange} />
);

/** Weight or price was completed later. */
export const ReplenishFlag = (props: FlagProps) => (
  <LineFlag {...props} character="补" backgroundColor={color.bgReplenishFlag} />
);

const styles = StyleSheet.create({
  flag: { ...bs.setSquareImageStyle(28), ...bs.setBorderRadius(4), ...bs.rowCenterC },
  text: { ...bs.setFont(20), color: color.text_white },
});
