import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';

export interface IconProps {
  /** One of the app's own pictures. */
  source: ImageSourcePropType;
  /** Gives its size. */
  style: StyleProp<ImageStyle>;
}

/** A small picture in a row of a list: lists that have one in each row scroll better with it than with an `Image`. */
export const Icon = ({ source, style }: IconProps) => (
  <Image source={source} resizeMode="contain" fadeDuration={0} style={style} />
);
