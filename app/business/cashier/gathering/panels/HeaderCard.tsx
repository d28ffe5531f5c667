import type { ReactElement } from 'react';
import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { panelStyles } from './panelStyles';

interface HeaderCardProps {
  caption: string;
  value: string;
  valueStyle?: StyleProp<TextStyle>;
  /** Stands under the value. */
  note?: string;
  /** A control in the upper right corner. */
  corner?: ReactElement | null;
  /** Without it nothing can be chosen here. */
  onPress?: () => void;
}

/** One of the cards side by side at the top of the pay screen. */
export const HeaderCard = ({ caption, value, valueStyle, note, corner, onPress }: HeaderCardProps) => (
  <View style={styles.place}>
    <DimPressArea accessibilityRole="button" disabled={!onPress} style={styles.card} onPress={onPress}>
      <View style={styles.texts}>
        <Text style={styles.caption}>{caption}</Text>
        <Text numberOfLines={1} style={[styles.value, valueStyle]}>
          {value}
        </Text>
        {note && (
          <Text numberOfLines={1} style={styles.note}>
            {note}
          </Text>
        )}
      </View>
      {onPress && (
        <Image source={img.iconRightArrowGray} style={[panelStyles.arrow, corner && styles.lowArrow]} />
      )}
    </DimPressArea>
    {corner && <View style={styles.corner}>{corner}</View>}
  </View>
);

/** Three lines fit into the card. */
const line = (font: number, height: number) => ({
  ...bs.setFont(font),
  lineHeight: bs.setHeight(height).height,
});

const styles = StyleSheet.create({
  place: { flex: 1 },
  card: {
    ...bs.setHeight(128),
    ...bs.rowStartC,
    ...bs.setPaddingLeft(24),
    ...bs.setPaddingRight(12),
    ...bs.setBorderRadius(16),
    backgroundColor: color.background_white_common,
  },
  texts: { flex: 1 },
  caption: { ...line(24, 32), color: color.text_placeholder },
  value: { ...line(34, 44), fontWeight: '700', color: color.text_main_color },
  note: { ...line(24, 32), color: color.text_importantAmount },
  /** Level with the value, below the corner's control. */
  lowArrow: { alignSelf: 'flex-end', ...bs.setMarginBottom(30) },
  corner: { position: 'absolute', top: 0, right: 0 },
});
