import { createContext, type ReactNode, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { DimPressArea } from '../press/DimPressArea';

export type PopoverValue = string | number;

/** Takes the choice of an item; the open popover provides it. */
export const PopoverSelectContext = createContext<(value: PopoverValue, index: number) => void>(
  () => undefined,
);

export interface PopoverItemProps {
  value: PopoverValue;
  index: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A choice in a popover. A tap closes the popover and reports the choice. */
export function PopoverItem({ value, index, style, children }: PopoverItemProps) {
  const select = useContext(PopoverSelectContext);
  return (
    <DimPressArea accessibilityRole="menuitem" style={style} onPress={() => select(value, index)}>
      {children}
    </DimPressArea>
  );
}
