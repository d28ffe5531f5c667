import {
  type GestureResponderEvent,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
} from 'react-native';
import { endHold } from './endHold';
import { HitSlop } from './HitSlop';
import { usePressGround } from './PressGround';
import { type GuardedPressProps, useGuardedPress } from './useGuardedPress';

export type DimPressAreaProps = Omit<TouchableOpacityProps, 'onPress'> & GuardedPressProps;

/** The app's usual press area: it dims while pressed. An `activeOpacity` of 1 keeps it as it is. */
export function DimPressArea({
  onPress,
  clickInterval,
  isMeant,
  analyticTitle,
  activeOpacity,
  style,
  onLongPress,
  hitSlop,
  children,
  ...rest
}: DimPressAreaProps) {
  const press = useGuardedPress({ onPress, clickInterval, isMeant, analyticTitle });
  const { isOpen } = usePressGround();
  const hold = (event: GestureResponderEvent) => {
    endHold();
    if (!isOpen()) return;
    onLongPress?.(event);
  };
  return (
    <TouchableOpacity
      delayPressIn={0}
      {...rest}
      hitSlop={hitSlop}
      // Without a handler a long press counts as a press.
      onLongPress={onLongPress && hold}
      activeOpacity={activeOpacity || 0.5}
      style={[styles.area, style]}
      onPress={press}
    >
      {hitSlop ? <HitSlop size={hitSlop} /> : null}
      {children}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ area: { backgroundColor: 'transparent' } });
