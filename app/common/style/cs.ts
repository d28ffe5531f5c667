/*
 * Joins the one-property results of the `bs` setters into style records by spreading them. The
 * fixed entries are computed once, when the module loads, while the function entries build a new
 * object at each call. Sizes are in design units unless a setter with `Direct` in its name takes
 * them.
 */
import type { ColorValue, DimensionValue } from 'react-native';
import { bs } from './bs';
import { color } from './color';
import { sz } from './sz';

/**
 * Size and weight are both numbers, so swapping them would still pass the type check.
 */
const text = (size: number, weight: number, textColor: ColorValue) => ({
  ...bs.setFont(size),
  ...bs.setBold(weight),
  ...bs.setColor(textColor),
});

/**
 * Shared by the `borderStyle` entry and `buttonWhiteStyle`, so a change here alters both.
 */
const borderStyle = { ...bs.setBorderWidth(1), ...bs.setBorderColor(color.border_common) };

/** Composed styles that many screens share. The set is complete: it holds some that no screen uses yet. */
export const cs = {
  borderVerticalStyle: {
    ...bs.setBorderTopWidth(1.5),
    ...bs.setBorderBottomWidth(1.5),
    ...bs.setBorderColor(color.border_common),
  },
  borderBottomStyle: { ...bs.setBorderBottomWidth(1.5), ...bs.setBorderBottomColor(color.border_common) },
  borderTopStyle: { ...bs.setBorderTopWidth(1), ...bs.setBorderTopColor(color.border_common) },
  borderStyle,
  tagStyle: {
    ...bs.setBackgroundColor(color.background_green_light),
    ...bs.setBorderRadius(18),
    ...bs.rowCenterC,
  },
  tagText: { ...bs.setFont(24), ...bs.setColor(color.text_green_light) },
  nameBoldTextStyle: text(32, 500, color.text_normal_black),
  list_item_title_bold: text(32, 700, color.text_normal_black),
  list_item_title: text(32, 400, color.text_normal_black),
  list_item_desc: text(28, 400, '#666666'),
  list_item_desc_bold: text(28, 500, '#F98940'),
  list_item_sub_title: text(28, 400, '#666666'),
  list_item_repayment: text(28, 500, '#FFFFFF'),
  list_item_box: {
    ...bs.setPaddingVertical(24),
    ...bs.setPaddingHorizontal(32),
    ...bs.setBackgroundColor('#FFFFFFF2'),
    ...bs.setDirectWidth('100%'),
  },
  oweText: text(24, 400, '#666666'),
  moneyText: text(24, 400, color.text_importantAmount),
  specificationsText: text(26, 500, color.text_green),
  absoluteStyle: { position: 'absolute' as const },

  // No weight is set here, so one given elsewhere in a style list stays in force.
  mainTextStyle: (size: number) => ({ ...bs.setFont(size), ...bs.setColor(color.text_main_title) }),
  normalTextStyle: (size: number) => ({ ...bs.setFont(size), ...bs.setColor(color.text_title) }),
  subTextStyle: (size: number) => ({ ...bs.setFont(size), ...bs.setColor(color.text_subtitle) }),
  fontAndColor: (size: number, textColor: ColorValue) => ({
    ...bs.setFont(size),
    ...bs.setColor(textColor),
  }),
  // Both sides scale by the window's width, so a square stays square: on a window 375 wide, 88 by
  // 88 becomes 44 by 44.
  boxWH: (width: number, height: number) => ({ ...bs.setWidth(width), ...bs.setHeight(height) }),
  // The width passes through unscaled and the height does not: on a window 375 wide, `'100%'` and
  // 88 give `'100%'` and 44.
  boxDierextWInDirectH: <W extends DimensionValue>(width: W, height: number) => ({
    ...bs.setDirectWidth(width),
    ...bs.setHeight(height),
  }),
  // `sz.screenWidth` is already in points, hence the direct setter; scaling it again would make
  // 375 into 187.5.
  boxCommonStyle: (height: number, side: number) => ({
    ...bs.setDirectWidth(sz.screenWidth),
    ...bs.setHeight(height),
    ...bs.setPaddingHorizontal(side),
    ...bs.setBackgroundColor(color.background_white_common),
    ...bs.setOverflow('hidden'),
  }),
  buttonWhiteStyle: (width: number, height: number, radius: number) => ({
    ...bs.setWidth(width),
    ...bs.setHeight(height),
    ...borderStyle,
    ...bs.setBackgroundColor(color.background_white_common),
    ...bs.setBorderRadius(radius),
    ...bs.rowCenterC,
  }),
  // Has no border, yet comes out as large as the white button, since React Native draws borders
  // inside the given width and height.
  buttonGreenStyle: (width: number, height: number, radius: number) => ({
    ...bs.setWidth(width),
    ...bs.setHeight(height),
    ...bs.setBackgroundColor(color.background_green_common),
    ...bs.setBorderRadius(radius),
    ...bs.rowCenterC,
  }),
  borderLeftTopAndLeftBottom: (topLeft: number, bottomLeft: number) => ({
    ...bs.setBorderTopLeftRadius(topLeft),
    ...bs.setBorderBottomLeftRadius(bottomLeft),
  }),
};
