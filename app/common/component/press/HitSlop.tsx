import type { TouchableOpacityProps } from 'react-native';

export interface HitSlopProps {
  size: NonNullable<TouchableOpacityProps['hitSlop']>;
}

/** Phones enlarge a press area by themselves. */
export function HitSlop(_props: HitSlopProps) {
  return null;
}
