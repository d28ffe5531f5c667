import { type DimensionValue, Platform, type TextStyle } from 'react-native';

/** One style property, set to a value in design units. */
export const scaledBy =
  (unit: number) =>
  <K extends string>(property: K) =>
  (value: number) =>
    ({ [property]: value * unit }) as Record<K, number>;

/** One style property, set to a value in points or to a percentage. */
export const direct =
  <K extends string>(property: K) =>
  <V extends DimensionValue>(value: V) =>
    ({ [property]: value }) as Record<K, V>;

export const plain =
  <K extends string, V>(property: K) =>
  (value: V) =>
    ({ [property]: value }) as Record<K, V>;

/** Android centres a text by itself; elsewhere a line as high as the box does it. */
export const centredLine = (height: number): TextStyle =>
  Platform.OS === 'android' ? { textAlignVertical: 'center' } : { lineHeight: height };
