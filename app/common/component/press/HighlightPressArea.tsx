import { StyleSheet, TouchableHighlight, type TouchableHighlightProps, View } from 'react-native';
import { type GuardedPressProps, useGuardedPress } from './useGuardedPress';

export type HighlightPressAreaProps = Omit<TouchableHighlightProps, 'onPress' | 'activeOpacity'> &
  GuardedPressProps;

/** A press area that shows a colour under its content while pressed. */
export function HighlightPressArea({
  onPress,
  clickInterval,
  isMeant,
  analyticTitle,
  style,
  children,
  ...rest
}: HighlightPressAreaProps) {
  const press = useGuardedPress({ onPress, clickInterval, isMeant, analyticTitle });
  return (
    <TouchableHighlight delayPressIn={0} {...rest} style={[styles.area, style]} onPress={press}>
      <View>{children}</View>
    </TouchableHighlight>
  );
}

const styles = StyleSheet.create({ area: { backgroundColor: 'transparent' } });
