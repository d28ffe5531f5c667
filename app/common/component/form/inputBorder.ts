import type { ColorValue } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

export interface InputBorderProps {
  borderColor?: ColorValue;
  /** In design units. */
  borderWidth?: number;
  focusBorderWidth?: number;
}

/** The border of a text input: red for a wrong value, otherwise green while the user types. */
export function inputBorder(
  { focused, isWrong }: { focused: boolean; isWrong: boolean },
  { borderColor = color.text_gray, borderWidth = 2, focusBorderWidth = 2 }: InputBorderProps,
) {
  const calm = focused ? color.lightGreen01B755 : borderColor;
  return {
    ...bs.setBorderWidth(focused ? focusBorderWidth : borderWidth),
    borderColor: isWrong ? color.border_red_warning : calm,
  };
}
