/*
 * Maps a theme name to the background, border and label colours that VRNButton draws. VRNButton
 * takes disabledTheme directly when it is disabled and asks buttonTheme otherwise.
 */
import type { ColorValue } from 'react-native';
import { color } from '@/common/style/color';

/**
 * VRNButton leaves out the style for a background or border that is undefined.
 */
export interface ButtonTheme {
  background?: ColorValue;
  border?: ColorValue;
  label: ColorValue;
}

export type ButtonThemeName =
  | 'green'
  | 'borderGreen'
  | 'borderRed'
  | 'borderBlue'
  | 'danger'
  | 'borderGray'
  | 'gray'
  | 'greenChecked'
  | 'disable'
  | 'white'
  | '';

const white = color.background_white_common;

const plain: ButtonTheme = { label: color.text_title };

export const disabledTheme: ButtonTheme = { background: color.text_gray, label: 'white' };

const themes: Record<ButtonThemeName, ButtonTheme> = {
  green: { background: color.background_green_common, label: color.text_white },
  borderGreen: { background: white, border: '#01B755', label: color.text_green },
  borderRed: { background: white, border: color.border_red_warning, label: color.text_red_warning },
  borderBlue: { background: white, border: '#158FEE', label: '#158FEE' },
  danger: { background: '#F21717', label: '#FFFFFF' },
  borderGray: { background: white, border: color.text_gray, label: color.text_title },
  gray: { background: '#F5F5F5', border: '#F5F5F5', label: color.text_main_color },
  greenChecked: { background: '#DFF7E6', border: '#01B755', label: color.text_green },
  disable: disabledTheme,
  white: plain,
  '': plain,
};

/** The colours of a button. The look of a button that isn't possible now can't be recoloured. */
export function buttonTheme(name: ButtonThemeName, backgroundColor?: ColorValue): ButtonTheme {
  // The fallback catches a name that gets past the type at run time.
  const theme = themes[name] ?? plain;
  // Compares by identity, so the disable entry must stay this very object: a copy of it could be
  // recoloured. Other themes are spread into a new object, which keeps the table unchanged; green
  // with a blue background keeps its own border and label settings.
  return backgroundColor && theme !== disabledTheme ? { ...theme, background: backgroundColor } : theme;
}
