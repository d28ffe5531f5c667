/*
 * Draws a small arrow picture picked by colour and direction; the keys of the map are also the
 * allowed values of `type`.
 */
import { Image, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';

const arrows = {
  greenRight: img.iconRightArrowGreen,
  greenUp: img.topArrowGreen,
  greenDown: img.bottomArrowGreen,
  grayRight: img.iconRightArrowGray,
  grayUp: img.topArrow,
  grayDown: img.bottomArrow,
  whiteRight: img.iconRightArrowWhite,
};

export interface ArrowProps {
  type?: keyof typeof arrows;
  style?: StyleProp<ImageStyle>;
}

export function Arrow({ type = 'grayRight', style }: ArrowProps) {
  const source = arrows[type];
  // A name outside the map, as untyped data may bring, draws nothing. The caller's style comes
  // last and can change the size.
  return source ? <Image source={source} resizeMode="contain" style={[styles.arrow, style]} /> : null;
}

const styles = StyleSheet.create({ arrow: bs.setSquareImageStyle(32) });
