import { Text, type TextProps } from 'react-native';

export type FittingTextProps = Omit<TextProps, 'numberOfLines' | 'adjustsFontSizeToFit'>;

/** One line for what must be read to its end: where room is short, the letters get smaller. */
export const FittingText = (props: FittingTextProps) => (
  <Text {...props} numberOfLines={1} adjustsFontSizeToFit />
);
