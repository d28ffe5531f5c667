/*
 * Collects style functions that turn design units or ready values into style fragments. Two scales
 * from the design metrics do the work: one for widths, side distances, fonts, borders and radii,
 * the other for heights and vertical distances. The setters with Direct or Indirect in their names
 * are built without either scale. The flex presets are spread first, so a setter of the same name
 * below would replace a preset.
 */
import type { ColorValue, DimensionValue, TextStyle, ViewStyle } from 'react-native';
import { designMetrics } from '@/common/style/designMetrics';
import { flexPresets } from '@/common/style/flexPresets';
import { centredLine, direct, plain, scaledBy } from '@/common/style/setters';

/**
 * Both units are read once, when the module loads; a later change of the metrics doesn't reach
 * these setters.
 */
const { unitWidth, unitHeight } = designMetrics;

/**
 * Also used for padding, margin and border width on all sides at once, so those stay even around a
 * box although their vertical variants use the other scale.
 */
const across = scaledBy(unitWidth);
const down = scaledBy(unitHeight);
/**
 * Scales the height before handing it on, so callers give design units: with a unitHeight of 0.5,
 * a height of 80 becomes 40.
 */
const setVerticalStyle = (height: number) => centredLine(height * unitHeight);

/** Style functions of the search widgets. Unlike `bs` they scale heights and vertical distances by the height. */
export const styleSetters = {
  ...flexPresets,

  setIndirectWidth: direct('width'),
  setIndirectHeight: direct('height'),
  // Takes points or percentages as they are. The type parameters keep the exact types of the
  // arguments in the result.
  userDefinedImageStyle: <W extends DimensionValue, H extends DimensionValue>(width: W, height: H) => ({
    width,
    height,
  }),
  setDirectPadding: direct('padding'),
  setDirectPaddingTop: direct('paddingTop'),
  setDirectPaddingRight: direct('paddingRight'),
  setDirectPaddingBottom: direct('paddingBottom'),
  setDirectPaddingLeft: direct('paddingLeft'),
  setDirectPaddingHorizontal: direct('paddingHorizontal'),
  setDirectPaddingVertical: direct('paddingVertical'),
  setDirectMargin: direct('margin'),
  setDirectMarginTop: direct('marginTop'),
  setDirectMarginRight: direct('marginRight'),
  setDirectMarginBottom: direct('marginBottom'),
  setDirectMarginLeft: direct('marginLeft'),
  setDirectMarginHorizontal: direct('marginHorizontal'),
  setDirectMarginVertical: direct('marginVertical'),
  setDirectTop: direct('top'),
  setDirectRight: direct('right'),
  setDirectBottom: direct('bottom'),
  setDirectLeft: direct('left'),

  setWidth: across('width'),
  // Both sides use the width unit, so a square stays square on screens of other proportions. With
  // units of 0.5 across and 0.6 down, a size of 100 gives 50 by 50.
  squareImageStyle: (size: number) => ({ width: size * unitWidth, height: size * unitWidth }),
  // Each side follows its own unit, so with the same 0.5 and 0.6 a rectangle of 100 by 100 comes
  // out as 50 by 60. Use squareImageStyle where the proportions must hold.
  rectangleImageStyle: (width: number, height: number) => ({
    width: width * unitWidth,
    height: height * unitHeight,
  }),
  setFont: across('fontSize'),
  setBorderWidth: across('borderWidth'),
  setBorderTopWidth: across('borderTopWidth'),
  setBorderRightWidth: across('borderRightWidth'),
  setBorderBottomWidth: across('borderBottomWidth'),
  setBorderLeftWidth: across('borderLeftWidth'),
  setBorderRadius: across('borderRadius'),
  setBorderTopLeftRadius: across('borderTopLeftRadius'),
  setBorderTopRightRadius: across('borderTopRightRadius'),
  setBorderBottomLeftRadius: across('borderBottomLeftRadius'),
  setBorderBottomRightRadius: across('borderBottomRightRadius'),
  setPadding: across('padding'),
  setPaddingRight: across('paddingRight'),
  setPaddingLeft: across('paddingLeft'),
  setPaddingHorizontal: across('paddingHorizontal'),
  setMargin: across('margin'),
  setMarginRight: across('marginRight'),
  setMarginLeft: across('marginLeft'),
  setMarginHorizontal: across('marginHorizontal'),
  setLeft: across('left'),
  setRight: across('right'),

  setHeight: down('height'),
  setPaddingTop: down('paddingTop'),
  setPaddingBottom: down('paddingBottom'),
  setPaddingVertical: down('paddingVertical'),
  setMarginTop: down('marginTop'),
  setMarginBottom: down('marginBottom'),
  setMarginVertical: down('marginVertical'),
  setTop: down('top'),
  setBottom: down('bottom'),

  setBackgroundColor: plain<'backgroundColor', ColorValue>('backgroundColor'),
  setColor: plain<'color', ColorValue>('color'),
  setBold: plain<'fontWeight', TextStyle['fontWeight']>('fontWeight'),
  setBorderStyle: plain<'borderStyle', ViewStyle['borderStyle']>('borderStyle'),
  setBorderColor: plain<'borderColor', ColorValue>('borderColor'),
  setBorderTopColor: plain<'borderTopColor', ColorValue>('borderTopColor'),
  setBorderRightColor: plain<'borderRightColor', ColorValue>('borderRightColor'),
  setBorderBottomColor: plain<'borderBottomColor', ColorValue>('borderBottomColor'),
  setBorderLeftColor: plain<'borderLeftColor', ColorValue>('borderLeftColor'),
  setTextAlign: plain<'textAlign', TextStyle['textAlign']>('textAlign'),
  setOpacity: plain<'opacity', number>('opacity'),
  // Without the const assertion the position would widen to string, which the style types reject.
  absolutePosition: () => ({ position: 'absolute' as const }),
  setZIndex: plain<'zIndex', number>('zIndex'),
  setDisplay: plain<'display', ViewStyle['display']>('display'),

  // The height is in design units and is scaled inside setVerticalStyle, so it must not be scaled
  // beforehand.
  verticalAndHorizontalCenterStyle: (height: number): TextStyle => ({
    textAlign: 'center',
    ...setVerticalStyle(height),
  }),
  setVerticalStyle,
};
