import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { PACK_KIND } from '../../../core/enums';
import { bs } from '../../style/bs';
import { color } from '../../style/color';

const kinds: Record<number, { name: string; text: string; border: string } | undefined> = {
  [PACK_KIND.ding_zhuang]: { name: '定', text: '#00AB4F', border: '#6DDE96' },
  [PACK_KIND.fei_ding_zhuang]: { name: '非', text: '#F59A08', border: '#FFDC82' },
  [PACK_KIND.san_zhuang]: { name: '散', text: '#158FEE', border: '#91DAFF' },
  [PACK_KIND.jiao_cai]: { name: '郊', text: '#C15C04', border: '#F7C090' },
  [PACK_KIND.chai_bao]: { name: '拆', text: '#9837D8', border: '#DBB2F6' },
};

export interface GoodsLabelProps {
  /** The pack kind as a number; a text names none. */
  goodsKindType?: number | string | null;
  packWeight?: number | string | null;
  // Sizes are in design units.
  fontSize?: number;
  height?: number;
  width?: number;
  style?: StyleProp<ViewStyle>;
}

/** The tag of a pack kind. Any other kind leaves an empty place of the same size. */
export function GoodsLabel({
  goodsKindType,
  packWeight,
  fontSize = 24,
  height = 36,
  width = 36,
  style,
}: GoodsLabelProps) {
  const kind = typeof goodsKindType === 'number' ? kinds[goodsKindType] : undefined;
  const weight = goodsKindType === PACK_KIND.ding_zhuang && packWeight ? packWeight : '';
  return (
    <View
      style={[
        styles.tag,
        bs.setHeight(height),
        bs.setMinWidth(width),
        kind ? { backgroundColor: color.text_white, borderColor: kind.border } : styles.empty,
        style,
      ]}
    >
      <Text style={[styles.text, bs.setFont(fontSize), { color: kind?.text }]}>
        {kind ? `${kind.name}${weight}` : ''}
      </Text>
    </View>
  );
}

export interface GoodsLevelLabelProps {
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** The tag of goods that come in several quality levels. */
export function GoodsLevelLabel({ fontSize = 24, style }: GoodsLevelLabelProps) {
  return (
    <View style={[styles.tag, styles.level, style]}>
      <Text style={[styles.text, styles.levelText, bs.setFont(fontSize)]}>多等级</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    ...bs.rowCenterC,
    ...bs.setPaddingHorizontal(4),
    ...bs.setBorderRadius(4),
    ...bs.setBorderWidth(2),
  },
  empty: { borderColor: 'transparent' },
  text: { fontWeight: '600' },
  level: {
    ...bs.setHeight(36),
    ...bs.setPaddingHorizontal(8),
    backgroundColor: color.text_white,
    borderColor: '#9DC0FF',
  },
  levelText: { color: '#2170FF' },
});
