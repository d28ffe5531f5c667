import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';

interface BandProps {
  /** A gradient from left to right, instead of the plain colour. */
  colors?: readonly ColorValue[];
  backgroundColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const left = { x: 0, y: 0.5 };
const right = { x: 1, y: 0.5 };

/** The ground of the header and of the status bar above it. */
export function Band({ colors, backgroundColor, style, children }: BandProps) {
  const [first, second = first, ...others] = colors ?? [];
  if (first === undefined || second === undefined) {
    return <View style={[{ backgroundColor }, style]}>{children}</View>;
  }
  return (
    <LinearGradient colors={[first, second, ...others]} start={left} end={right} style={style}>
      {children}
    </LinearGradient>
  );
}
