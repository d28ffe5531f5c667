import { Image, StyleSheet, Text } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Maybe } from '@/core/api/types';
import { num, type Operand } from '@/core/num';
import { rowStyles } from './rowStyles';

interface MiniBuyerRowProps {
  buyerName?: Maybe<string>;
  /** What the buyer owes. */
  creditAmount?: Operand;
  goSelectBuyer: () => void;
}

/** Whose order or credit slip it is, and the way to choose another buyer. */
export function MiniBuyerRow({ buyerName, creditAmount, goSelectBuyer }: MiniBuyerRowProps) {
  const isChosen = buyerName !== undefined && buyerName !== null;
  return (
    <DimPressArea accessibilityRole="button" style={rowStyles.row} onPress={goSelectBuyer}>
      <Text style={rowStyles.title}>买家</Text>
      <Text style={[rowStyles.value, styles.name, !isChosen && styles.hint]} numberOfLines={1}>
        {isChosen ? buyerName : '请选择买家'}
      </Text>
      {num.isEqual(creditAmount, 0) ? null : <Text style={styles.credit}>{`下欠 ${creditAmount}`}</Text>}
      <Image source={img.iconRightArrowGray} style={rowStyles.arrow} />
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  name: { flex: 1, textAlign: 'right' },
  hint: { fontWeight: 'normal', color: color.text_placeholder },
  credit: { ...bs.setFont(28), ...bs.setMarginLeft(16), flexShrink: 0, color: color.text_importantAmount },
});
