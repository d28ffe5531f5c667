import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { PACK_KIND } from '@/core/enums';
import { type GoodDetailData, quantityTexts } from './quantityTexts';

export interface GoodDetailCellProps {
  data: GoodDetailData;
  /** For the cell and each of its texts. */
  style?: StyleProp<TextStyle>;
  /** For the texts alone. */
  styleStop?: StyleProp<TextStyle>;
  /** Lists the unit levels of a split pack. */
  splitPack?: boolean;
  /** False puts the weight under the count. */
  horizontal?: boolean;
}

/** The quantity of one goods line: count, weight and units, as its pack kind wants them. */
export function GoodDetailCell({
  data,
  style,
  styleStop,
  splitPack = false,
  horizontal = true,
}: GoodDetailCellProps) {
  const texts = quantityTexts(data, { splitPack, horizontal });
  const listsUnits = splitPack && Number(data.packKind) === PACK_KIND.chai_bao;
  return (
    <View style={[horizontal && !listsUnits && styles.line, style, listsUnits && styles.units]}>
      {texts.map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the texts have places, not names
        <Text key={index} style={[styles.text, style, styleStop]}>
          {text}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  units: { alignItems: 'flex-end' },
  text: { ...bs.setFont(24), lineHeight: bs.setHeight(34).height, color: color.text_normal_black },
});
