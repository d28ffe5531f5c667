/*
 * Gathers plain style objects under fixed names, partly taken from `bs` and partly built here by
 * `text` and `flex`. The objects are made once when the module loads and then shared by whoever
 * imports them, so they are to be spread or referenced, not changed. `as const` makes them
 * readonly for the type checker only; nothing is frozen at run time. The dialog's `styles` spreads
 * several of the flex records, so a change here reaches that card as well.
 */
import type { ColorValue, TextStyle, ViewStyle } from 'react-native';
import { styleSetters } from '@/base/common/components/VRNSearch/styleSetters';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { ThemeColors } from './ThemeColors';

/**
 * Short names for the palette used in the table below. They are read once at load, so a later
 * change to `color` would not reach the presets.
 */
const gray = color.listThreeLevelTextGrayColor;
const green = color.text_green;
const red = color.text_red_warning;
const blue = color.creditAmountButtonBackgroundBlueColoe;
const orange = color.text_importantAmount;
const black = color.text_normal_black;
const white = color.text_white;
const plain = color.text_main_title;

/**
 * The weight is added only when given, because spreading `undefined` adds no key. `text(32, plain,
 * '700')` carries `fontWeight`, while `text(32, plain)` has none and so leaves the weight of a
 * style merged before it in force. The colour follows the font setter and therefore wins over any
 * colour set there.
 */
const text = (size: number, textColor: ColorValue, fontWeight?: TextStyle['fontWeight']) => ({
  ...bs.setFont(size),
  color: textColor,
  ...(fontWeight && { fontWeight }),
});

/**
 * One object under two names, `BottomBorder` and `grayLine`, so both change together.
 */
const bottomLine = { ...bs.setBorderBottomWidth(1.5), borderBottomColor: color.border_common };

/**
 * Without `alignItems` the key is left out, and the React Native default, stretch, applies unless
 * another style sets it. `flex('column', 'space-between')` thus yields two keys, and `flex('row',
 * 'space-around', 'center')` yields three.
 */
const flex = (
  flexDirection: 'row' | 'column',
  justifyContent: ViewStyle['justifyContent'],
  alignItems?: ViewStyle['alignItems'],
) => ({ flexDirection, justifyContent, ...(alignItems && { alignItems }) });

/** Style records that older screens share, complete: no screen uses all of them. */
export const stylePresets = {
  myFlex: bs.myFlex,
  rowStartS: bs.rowStartS,
  rowStartC: bs.rowStartC,
  rowStartE: bs.rowStartE,
  rowCenterS: bs.rowCenterS,
  rowCenterC: bs.rowCenterC,
  rowCenterE: bs.rowCenterE,
  rowSbC: bs.rowSbC,
  rowSbS: bs.rowSbS,
  rowSaC: bs.rowSaC,
  rowEndC: bs.rowEndC,
  columnStartS: bs.columnStartS,
  columnCenterS: bs.columnCenterS,
  columnCenterC: bs.columnCenterC,
  columnCenterE: bs.columnCenterE,
  // Screens are laid out by what these do, not by what their names say.
  rowStartES: flex('row', 'flex-end', 'flex-end'),
  rowSbE: flex('row', 'space-between', 'center'),
  rowSaE: flex('row', 'space-around', 'center'),
  columnStartE: flex('column', 'flex-end', 'flex-end'),
  columnStartC: flex('column', 'flex-end', 'center'),
  columnSBC: flex('column', 'space-between'),
  columnSstart: flex('column', 'center', 'flex-start'),

  Font80: text(80, plain),
  Font50: text(50, plain),
  Font40: text(40, plain),
  Font35: text(35, plain),
  Font34: text(34, plain),
  Font32: text(32, plain),
  Font28: text(28, plain),
  Font27: text(27, plain),
  Font24: text(24, plain),
  boldFont32: text(32, plain, '700'),
  BoldFont27: text(27, plain, '700'),
  BoldFont24: text(24, plain, '700'),
  whiteFont40: text(40, white, '600'),
  whiteFont35: text(35, white, '600'),
  whiteFont32: text(32, white),
  FontWhite28: text(28, white),
  whiteFont24: text(24, white),
  whiteFont20: text(20, white),
  GrayFont32: text(32, gray),
  FontGray32: text(32, gray),
  grayFont30: text(30, gray),
  GrayFont28: text(28, gray),
  grayFont28: text(28, gray),
  FontGray27: text(27, gray),
  GrayFont24: text(24, gray),
  grayFont20: text(20, gray),
  GreenFont35: text(35, green),
  GreenFont32: text(32, green),
  GreenFont30: text(30, green),
  GreenFont28: text(28, green),
  greenFont24: text(24, green),
  RedFontBold40: text(40, red, '700'),
  RedFont35: text(35, red),
  FontRed28: text(28, red),
  redFont24: text(24, red),
  BlueFont32: text(32, blue),
  FontBlue28: text(28, blue),
  blueFont24: text(24, blue),
  orangeFont32: text(32, orange),
  orangeFont28: text(28, orange),
  blackFont36: text(36, black),
  blackFont30: text(30, black, '600'),
  blackFont28: text(28, black),
  blackFont24: text(24, black),
  blackFont20: text(20, black),

  BottomBorder: bottomLine,
  grayLine: bottomLine,
  grayTopLine: { ...bs.setBorderTopWidth(1.5), borderTopColor: color.border_common },
  HcenterVcenter: styleSetters.verticalAndHorizontalCenterStyle(88),
  loginBtn: {
    ...bs.setWidth(686),
    ...styleSetters.setHeight(100),
    ...bs.setBorderRadius(50),
    ...bs.rowCenterC,
  },
  loginBtnText: text(34, white),
  Icon32: bs.setSquareImageStyle(32),
  Icon24: bs.setSquareImageStyle(25),
  Icon16: bs.setSquareImageStyle(18),
  width100: bs.setDirectWidth('100%'),
  fontWeight: { fontWeight: 'bold' },
  marginRight20: bs.setMarginRight(20),
  marginRight16: bs.setMarginRight(20),
  marginBottom20: bs.setMarginBottom(20),
  marginBottom15: bs.setMarginBottom(15),
  marginLeft32: bs.setMarginLeft(32),
  borderRadius18: bs.setBorderRadius(18),
  cardView: {
    ...bs.setBorderRadius(12),
    backgroundColor: color.background_white_common,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.08)',
  },
  tag: { ...bs.setBorderRadius(18), ...bs.rowCenterC, backgroundColor: ThemeColors.background_green_light },
  keybord: {
    ...bs.setWidth(160),
    ...bs.setHeight(128),
    ...bs.rowCenterC,
    backgroundColor: color.background_white_common,
  },
  keybordText: text(40, plain),
} as const;
