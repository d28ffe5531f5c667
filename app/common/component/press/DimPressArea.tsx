import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { type GuardedPressProps, useGuardedPress } from './useGuardedPress';

export type DimPressAreaProps = Omit<TouchableOpacityProps, 'onPress'> & GuardedPressProps;

/** The app's usual press area: it dims while pressed. An `activeOpacity` of 1 keeps it as it is. */
export function DimPressArea({
  onPress,
  clickInterval,
  analyticTitle,
  activeOpacity,
  style,
  ...rest
}: DimPressAreaProps) {
  const press = useGuardedPress({ onPress, clickInterval, analyticTitle });
  return (
    <TouchableOpacity
      delayPressIn={0}
      {...rest}
      activeOpacity={activeOpacity || 0.5}
      style={[styles.area, style]}
      onPress={press}
    />
  );
}

const styles = StyleSheet.create({ area: { backgroundColor: 'transparent' } });
