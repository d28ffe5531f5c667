import type { ColorValue, DimensionValue, TextStyle, ViewStyle } from 'react-native';
import { Platform } from 'react-native';
import { designMetrics } from './designMetrics';
import { flexPresets } from './flexPresets';

const { unitWidth } = designMetrics;

/** One style property, set to a value in design units. */
const scaled =
  <K extends string>(property: K) =>
  (value: number) =>
    ({ [property]: value * unitWidth }) as Record<K, number>;

/** One style property, set to a value in points or to a percentage. */
const direct =
  <K extends string>(property: K) =>
  <V extends DimensionValue>(value: V) =>
    ({ [property]: value }) as Record<K, V>;

const plain =
  <K extends string, V>(property: K) =>
  (value: V) =>
    ({ [property]: value }) as Record<K, V>;

// Android centres a text by itself; elsewhere a line as high as the box does it.
const centredLine = (height: number): TextStyle =>
  Platform.OS === 'android' ? { textAlignVertical: 'center' } : { lineHeight: height };

/** Layout presets and style setters. A setter scales design units by the window's width, heights too. */
export const bs = {
  ...flexPresets,

  setWidth: scaled('width'),
  setMaxWidth: scaled('maxWidth'),
  setMinWidth: scaled('minWidth'),
  setHeight: scaled('height'),
  setMaxHeight: scaled('maxHeight'),
  setMinHeight: scaled('minHeight'),
  setFont: scaled('fontSize'),
  setBorderTopWidth: scaled('borderTopWidth'),
  setBorderRightWidth: scaled('borderRightWidth'),
  setBorderBottomWidth: scaled('borderBottomWidth'),
  setBorderLeftWidth: scaled('borderLeftWidth'),
  setBorderWidth: scaled('borderWidth'),
  setBorderRadius: scaled('borderRadius'),
  setBorderTopLeftRadius: scaled('borderTopLeftRadius'),
  setBorderTopRightRadius: scaled('borderTopRightRadius'),
  setBorderBottomLeftRadius: scaled('borderBottomLeftRadius'),
  setBorderBottomRightRadius: scaled('borderBottomRightRadius'),
  setPaddingTop: scaled('paddingTop'),
  setPaddingRight: scaled('paddingRight'),
  setPaddingBottom: scaled('paddingBottom'),
  setPaddingLeft: scaled('paddingLeft'),
  setPadding: scaled('padding'),
  setPaddingHorizontal: scaled('paddingHorizontal'),
  setPaddingVertical: scaled('paddingVertical'),
  setMarginTop: scaled('marginTop'),
  setMarginRight: scaled('marginRight'),
  setMarginBottom: scaled('marginBottom'),
  setMarginLeft: scaled('marginLeft'),
  setMargin: scaled('margin'),
  setMarginHorizontal: scaled('marginHorizontal'),
  setMarginVertical: scaled('marginVertical'),
  setLeft: scaled('left'),
  setRight: scaled('right'),
  setTop: scaled('top'),
  setBottom: scaled('bottom'),

  setDirectWidth: direct('width'),
  setDirectMaxWidth: direct('maxWidth'),
  setDirectMinWidth: direct('minWidth'),
  setDirectHeight: direct('height'),
  setDirectMaxHeight: direct('maxHeight'),
  setDirectMinHeight: direct('minHeight'),
  setDirectFont: direct('fontSize'),
  setDirectBorderTopWidth: direct('borderTopWidth'),
  setDirectBorderRightWidth: direct('borderRightWidth'),
  setDirectBorderBottomWidth: direct('borderBottomWidth'),
  setDirectBorderLeftWidth: direct('borderLeftWidth'),
  setDirectBorderWidth: direct('borderWidth'),
  setDirectBorderRadius: direct('borderRadius'),
  setDirectBorderTopLeftRadius: direct('borderTopLeftRadius'),
  setDirectBorderTopRightRadius: direct('borderTopRightRadius'),
  setDirectBorderBottomLeftRadius: direct('borderBottomLeftRadius'),
  setDirectBorderBottomRightRadius: direct('borderBottomRightRadius'),
  setDirectPaddingTop: direct('paddingTop'),
  setDirectPaddingRight: direct('paddingRight'),
  setDirectPaddingBottom: direct('paddingBottom'),
  setDirectPaddingLeft: direct('paddingLeft'),
  setDirectPadding: direct('padding'),
  setDirectPaddingHorizontal: direct('paddingHorizontal'),
  setDirectPaddingVertical: direct('paddingVertical'),
  setDirectMarginTop: direct('marginTop'),
  setDirectMarginRight: direct('marginRight'),
  setDirectMarginBottom: direct('marginBottom'),
  setDirectMarginLeft: direct('marginLeft'),
  setDirectMargin: direct('margin'),
  setDirectMarginHorizontal: direct('marginHorizontal'),
  setDirectMarginVertical: direct('marginVertical'),
  setDirectLeft: direct('left'),
  setDirectRight: direct('right'),
  setDirectTop: direct('top'),
  setDirectBottom: direct('bottom'),

  setVerticalCenter: (height: number) => centredLine(height * unitWidth),
  setDirectVerticalCenter: (height: number) => centredLine(height),

  setSquareImageStyle: (size: number) => ({ width: size * unitWidth, height: size * unitWidth }),
  setRectangleImageStyle: (width: number, height: number) => ({
    width: width * unitWidth,
    height: height * unitWidth,
  }),
  setDirectImageStyle: <W extends DimensionValue, H extends DimensionValue>(width: W, height: H) => ({
    width,
    height,
  }),

  setBackgroundColor: plain<'backgroundColor', ColorValue>('backgroundColor'),
  setColor: plain<'color', ColorValue>('color'),
  setBorderTopColor: plain<'borderTopColor', ColorValue>('borderTopColor'),
  setBorderRightColor: plain<'borderRightColor', ColorValue>('borderRightColor'),
  setBorderBottomColor: plain<'borderBottomColor', ColorValue>('borderBottomColor'),
  setBorderLeftColor: plain<'borderLeftColor', ColorValue>('borderLeftColor'),
  setBorderColor: plain<'borderColor', ColorValue>('borderColor'),
  setBorderType: plain<'borderStyle', ViewStyle['borderStyle']>('borderStyle'),
  setTextAlign: plain<'textAlign', TextStyle['textAlign']>('textAlign'),
  setOpacity: plain<'opacity', number>('opacity'),
  setPosition: plain<'position', ViewStyle['position']>('position'),
  setZIndex: plain<'zIndex', number>('zIndex'),
  setDisplay: plain<'display', ViewStyle['display']>('display'),
  setElevation: plain<'elevation', number>('elevation'),
  setOverflow: plain<'overflow', ViewStyle['overflow']>('overflow'),
  setBold: (weight: number | string) => ({ fontWeight: String(weight) as TextStyle['fontWeight'] }),
};
