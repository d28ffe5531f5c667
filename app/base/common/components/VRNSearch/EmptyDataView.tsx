/*
 * Shows a picture with a line of text under it, both chosen by `emptyType`.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { isPad } from '@/platform/flags';

export interface EmptyDataViewProps {
  /** 1 for a search without results, 2 for a picture without words. */
  emptyType?: number;
  /**
   * Takes the place of the type's text; the picture still follows `emptyType`.
   */
  emptyContent?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * A type without an entry, such as the default 0, reads 暂无数据.
 */
const texts: Record<number, string> = { 1: '找不到您搜索的内容', 2: '' };

/** Stands in for a list that has no rows. */
export function EmptyDataView({ emptyType = 0, emptyContent, style }: EmptyDataViewProps) {
  return (
    <View style={[styles.area, style]}>
      <Image
        source={emptyType === 1 ? img.imgDefaultSearchEmptyData : img.imgDefaultEmptyData}
        resizeMode="contain"
        style={styles.image}
      />
      <Text style={styles.text}>{emptyContent || (texts[emptyType] ?? '暂无数据')}</Text>
    </View>
  );
}

/**
 * Except on a pad, the picture is pushed down by 200; there the spread of null adds nothing and it
 * starts at the top of the area.
 */
const styles = StyleSheet.create({
  area: { flex: 1, ...bs.columnStartC, ...(isPad ? null : bs.setMarginTop(200)) },
  image: bs.setSquareImageStyle(400),
  text: { ...bs.setFont(32), color: color.text_disable, textAlign: 'center' },
});
