import { Animated, Platform } from 'react-native';

type Movement = Omit<Animated.TimingAnimationConfig, 'useNativeDriver' | 'isInteraction'>;

/** Phones run animations beside the app's logic, so they stay smooth while it is busy. Browsers can't. */
const useNativeDriver = Platform.OS !== 'web';

/** Moves a value over time, once it is started. Lists go on drawing meanwhile. */
export const animate = (value: Animated.Value, movement: Movement): Animated.CompositeAnimation =>
  Animated.timing(value, { ...movement, useNativeDriver, isInteraction: false });
