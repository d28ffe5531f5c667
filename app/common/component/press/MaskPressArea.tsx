import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { DimPressArea, type DimPressAreaProps } from './DimPressArea';

/** Whoever opens an overlay with a double tap doesn't mean to close it again. */
const DOUBLE_TAP = 300;

/** The area around what an overlay shows. A press leaves it as it is; screen readers and the Tab key pass it over. */
export function MaskPressArea({ onPress, ...rest }: DimPressAreaProps) {
  const [shownAt] = useState(() => performance.now());
  const press = (event: GestureResponderEvent) => {
    if (performance.now() - shownAt > DOUBLE_TAP) onPress?.(event);
  };
  return <DimPressArea accessible={false} focusable={false} activeOpacity={1} {...rest} onPress={press} />;
}
