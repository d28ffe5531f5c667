import { View } from 'react-native';
import type { HitSlopProps } from './HitSlop';

/** In browsers a press area reaches no further than what stands in it: so this does, around the rest. */
export function HitSlop({ size }: HitSlopProps) {
  const slop = typeof size === 'number' ? { top: size, right: size, bottom: size, left: size } : size;
  const { top = 0, right = 0, bottom = 0, left = 0 } = slop;
  return <View style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }} />;
}
