/*
 * Shows a picture with a line of text under it, in the middle of the page's width. Both have
 * defaults, so a page can use it without any props.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { stylePresets } from '../presets/stylePresets';

export interface EmptyPageProps {
  icon?: ImageSourcePropType;
  imgStyle?: StyleProp<ImageStyle>;
  desc?: string;
  style?: StyleProp<ViewStyle>;
}

/** Fills its parent when there is nothing to show. */
export function EmptyPage({
  icon = img.imgDefaultEmptyData,
  imgStyle,
  desc = '暂无数据',
  style,
}: EmptyPageProps) {
  // The caller's styles come after the own ones, so `imgStyle` can replace the square of 400
  // units.
  return (
    <View style={[styles.page, style]}>
      <View style={stylePresets.columnCenterC}>
        <Image source={icon} resizeMode="contain" style={[styles.picture, imgStyle]} />
        <Text style={styles.text}>{desc}</Text>
      </View>
    </View>
  );
}

/**
 * The height is a share of the parent's, so a parent without a definite height gives nothing to
 * fill.
 */
const styles = StyleSheet.create({
  page: {
    height: '100%',
    ...bs.setPaddingTop(120),
    flexDirection: 'column',
    justifyContent: 'space-around',
    alignItems: 'center',
  },
  picture: bs.setSquareImageStyle(400),
  // The pictures have free space at their foot.
  text: { ...bs.setFont(32), ...bs.setMarginTop(-32), color: '#A6A6A6', textAlign: 'center' },
});
