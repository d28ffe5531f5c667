/*
 * Stacks a picture over a message, `暂无数据` unless the caller gives another. The caller's styles
 * come last and win.
 */
import { Image, type ImageStyle, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';

export interface EmptyStateProps {
  text?: string;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** Fills the place of a list that has no rows. */
export function EmptyState({ text = '暂无数据', style, iconStyle }: EmptyStateProps) {
  return (
    <View style={[styles.area, style]}>
      <Image source={img.iconEmpty} resizeMode="contain" style={[styles.icon, iconStyle]} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

/**
 * The full height needs a parent with a height of its own. The picture is set down from the top by
 * its margin, not centred.
 */
const styles = StyleSheet.create({
  area: { height: '100%', ...bs.columnStartC },
  icon: { ...bs.setSquareImageStyle(128), ...bs.setMarginTop(300) },
  text: { ...bs.setFont(32), ...bs.setMarginTop(32), color: '#999' },
});
