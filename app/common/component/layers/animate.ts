import { Animated } from 'react-native';
import { useNativeDriver } from './nativeDriver';

type Movement = Omit<Animated.TimingAnimationConfig, 'useNativeDriver' | 'isInteraction'>;

/** Moves a value over time, once it is started. Lists go on drawing meanwhile. */
export const animate = (value: Animated.Value, movement: Movement): Animated.CompositeAnimation =>
  Animated.timing(value, { ...movement, useNativeDriver, isInteraction: false });
