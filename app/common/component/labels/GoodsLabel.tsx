import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { PACK_KIND } from '@/core/enums';

/** Made once: lists show a tag in each of their rows. */
const createKind = (name: string, text: string, border: string) => ({
  name,
  ...StyleSheet.create({
    tag: { backgroundColor: color.text_white, borderColor: border },
    text: { color: text },
  }),
});

const kinds: Record<number, ReturnType<typeof createKind> | undefined> = {
  [PACK_KIND.ding_zhuang]: createKind('定', '#00AB4F', '#6DDE96'),
  [PACK_KIND.fei_ding_zhuang]: createKind('非', '#F59A08', '#FFDC82'),
  [PACK_KIND.san_zhuang]: createKind('散', '#158FEE', '#91DAFF'),
  [PACK_KIND.jiao_cai]: createKind('郊', '#C15C04', '#F7C090'),
  [PACK_KIND.chai_bao]: createKind('拆', '#9837D8', '#DBB2F6'),
};

const FONT = 24;
const SIDE = 36;
const sizes = {
  normal: { font: FONT, side: SIDE },
  /** Beside a name in a heading. */
  big: { font: 28, side: 44 },
};

export interface GoodsLabelProps {
  /** The pack kind as a number; a text names none. */
  goodsKindType?: number | string | null;
  packWeight?: number | string | null;
  size?: keyof typeof sizes;
  /** Paler, for goods that are disabled. */
  disable?: boolean;
  // For another size, in design units.
  fontSize?: number;
  height?: number;
  width?: number;
  style?: StyleProp<ViewStyle>;
}

/** The tag of a pack kind. Any other kind leaves an empty place of the same size. */
export const GoodsLabel = memo(function GoodsLabel({
  goodsKindType,
  packWeight,
  size = 'normal',
  disable = false,
  fontSize = sizes[size].font,
  height = sizes[size].side,
  width = sizes[size].side,
  style,
}: GoodsLabelProps) {
  const kind = typeof goodsKindType === 'number' ? kinds[goodsKindType] : undefined;
  const weight = goodsKindType === PACK_KIND.ding_zhuang && packWeight ? packWeight : '';
  return (
    <View
      style={[
        styles.tag,
        height !== SIDE && bs.setHeight(height),
        width !== SIDE && bs.setMinWidth(width),
        kind ? kind.tag : styles.empty,
        disable && styles.pale,
        style,
      ]}
    >
      <Text style={[styles.text, fontSize !== FONT && bs.setFont(fontSize), kind?.text]}>
        {kind ? `${kind.name}${weight}` : ''}
      </Text>
    </View>
  );
});

export interface GoodsLevelLabelProps {
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** The tag of goods that come in several quality levels. */
export function GoodsLevelLabel({ fontSize = FONT, style }: GoodsLevelLabelProps) {
  return (
    <View style={[styles.tag, styles.level, style]}>
      <Text style={[styles.text, styles.levelText, fontSize !== FONT && bs.setFont(fontSize)]}>多等级</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    ...bs.rowCenterC,
    ...bs.setHeight(SIDE),
    ...bs.setMinWidth(SIDE),
    ...bs.setPaddingHorizontal(4),
    ...bs.setBorderRadius(4),
    ...bs.setBorderWidth(2),
  },
  empty: { borderColor: 'transparent' },
  pale: { opacity: 0.45 },
  text: { ...bs.setFont(FONT), fontWeight: '600' },
  level: {
    ...bs.setPaddingHorizontal(8),
    backgroundColor: color.text_white,
    borderColor: '#9DC0FF',
  },
  levelText: { color: '#2170FF' },
});
