import { Platform } from 'react-native';
import { designMetrics } from './designMetrics';
import { fonts } from './fonts';

/** A line height in points. Without `scaled` false, `size` is in points of a window 375 wide. */
function lineHeight(size = 1, factor = 1, scaled?: boolean): number {
  const base = scaled === false ? size : Math.round((size * designMetrics.width) / 375);
  return Math.round(Platform.OS === 'ios' ? base : base * factor);
}

/** Text size presets, also those that no screen uses yet; the `hb` ones are bold. */
export const f = {
  h1: fonts.font24,
  h2: fonts.font28,
  h3: fonts.font32,
  h4: fonts.font36,
  h5: fonts.font30,
  h6: fonts.font20,
  h7: fonts.font64,
  h8: fonts.font42,
  h9: fonts.font60,
  h10: fonts.font48,
  hb1: fonts.font24Bold500,
  hb2: fonts.font28Bold500,
  hb3: fonts.font32Bold500,
  hb4: fonts.font36Bold500,
  hb4x: fonts.font36Bold900,
  hb5: fonts.font30Bold500,
  hb6: fonts.font20Bold500,
  hb7: fonts.font64Bold500,
  hb8: fonts.font42Bold500,
  hb9: fonts.font60Bold500,
  hb10: fonts.font48Bold500,
  lineHeight,
};
