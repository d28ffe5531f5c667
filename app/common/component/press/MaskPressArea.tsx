import type { GestureResponderEvent } from 'react-native';
import { DimPressArea, type DimPressAreaProps } from './DimPressArea';
import { useIsSettled } from './useIsSettled';

/** The area around what an overlay shows. A press leaves it as it is; screen readers and the Tab key pass it over. */
export function MaskPressArea({ onPress, ...rest }: DimPressAreaProps) {
  const isSettled = useIsSettled();
  const press = (event: GestureResponderEvent) => {
    if (isSettled()) onPress?.(event);
  };
  return <DimPressArea accessible={false} focusable={false} activeOpacity={1} {...rest} onPress={press} />;
}
