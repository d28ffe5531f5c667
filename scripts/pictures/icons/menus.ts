/*
 * Lists the icons of menus, settings, management pages and tabs, grouped by folder and size, and
 * apart from them the round icons of the message centre. Small helpers give a look to whole
 * groups: `greenTile` for the menu entries, `person` and `avatar` for filled figures. `messages`
 * isn't part of `menus`, since its pictures are of table 'other'; kit.ts imports it, so importing
 * kit.ts here would close a circle.
 */
import {
  black,
  blue,
  green,
  grey6,
  grey9,
  orange,
  paleBlue,
  paleGreen,
  paleOrange,
  violet,
  white,
} from '../colours';
import { circle, common, disc, line, pictures, scale, solid, tile } from '../shapes';

/**
 * Gives the menu entries one look; an entry that needs another colour calls `tile` itself, as
 * `iconIncomeTrendOrange` does.
 */
const greenTile = (shape: string) => tile(paleGreen, shape, green);

/**
 * A filled figure, unlike the outlined `user` icon. It serves both the avatar and the selected
 * person tab.
 */
function person(colour: string): string {
  // The head ends at 12.1 and the shoulders start at 14, so a narrow gap parts them. The whole
  // figure lies between 2.9 and 21.5 in height.
  return `<g fill="${colour}"><circle cx="12" cy="7.5" r="4.6"/><path d="M12 14c5 0 8.5 2.8 8.5 5.8c0 1 -.7 1.7 -1.7 1.7H5.2c-1 0 -1.7 -.7 -1.7 -1.7C3.5 16.8 7 14 12 14z"/></g>`;
}

/** A head and shoulders in a round frame. */
function avatar(background: string, colour: string): string {
  // The clip sits on a group around the scaled figure, so the circle itself isn't scaled and
  // matches the background. Both radii are 11 and have to change together, or the shoulders would
  // stick out or end short of the rim. The clip's id is fixed, which allows one avatar in an SVG.
  return `<clipPath id="frame"><circle cx="12" cy="12" r="11"/></clipPath>${circle(background, 11)}<g clip-path="url(#frame)">${scale(0.8, person(colour), 0, 2.6)}</g>`;
}

/**
 * Selected tabs are green and the others grey, but the names don't follow one pattern:
 * `icon_order` is the grey picture beside `icon_order_select`, while `icon_person` is the green
 * one beside `icon_person_dark`. The order icons also differ in weight, 2.2 against 1.8, and the
 * person changes from filled to outlined. Keys ending in `_new` live in the manage folder and put
 * white shapes on full colour, where the tiles of the first group put coloured shapes on a pale
 * ground.
 */
export const menus = [
  ...pictures(
    { folder: common, size: 32 },
    {
      iconOrderMangementGreen: greenTile('clipboard-list'),
      iconBuyerMangmentGreen: greenTile('users'),
      iconGoodsMangementGreen: greenTile('carrot'),
      iconSupplierMangementGreen: greenTile('truck-delivery'),
      iconBatchMangementGreen: greenTile('packages'),
      iconStockManagement: greenTile('building-warehouse'),
      iconDataCountGreen: greenTile('chart-bar'),
      iconClassesCountGreen: greenTile('clock-dollar'),
      iconProductDayPrice: greenTile('tag'),
      iconSaleCountGreen: greenTile('chart-line'),
      iconCashCountGreen: greenTile('cash-banknote'),
      iconCreditCountGreen: greenTile('notebook'),
      iconRealInConmeGreen: greenTile('coin-yuan'),
      iconRealInComeGreen: greenTile('wallet'),
      iconSaleBatchGreen: greenTile('package-export'),
      iconIncomeTrendOrange: tile(paleOrange, 'trending-up', orange),
      iconEmployeeGreen: greenTile('id-badge-2'),
      iconAccessoriesGreen: greenTile('shopping-bag'),
      iconGoodsCarGreen: greenTile('truck'),
      iconServeMore: greenTile('dots'),
    },
  ),
  ...pictures(
    { folder: common },
    {
      iconEmployeeMan: avatar(paleBlue, blue),
      iconMenuGreen: line('menu-2', green),
      iconShopping: line('shopping-bag', green),
      iconMore: line('dots', grey6, 2.6),
      iconPerson: line('user', grey6),
      personIcon: line('user', white),
      telIcon: line('phone', white),
      telGreenImg: solid('phone', green),
      telephone: line('phone', grey6),
      iconSettingGray: line('settings', grey9),
      iconSettingGreen: line('settings', green),
      settingIcon: line('settings', black),
      iconNotice: line('speakerphone', orange),
      iconRefreshGreen: line('refresh', green),
    },
  ),
  ...pictures(
    { folder: common, size: 48 },
    {
      iconStallAvatarGreen: `${circle(green, 11)}${scale(0.56, line('building-store', white))}`,
      iconUpdateMajorApp: tile(green, 'M12 19V6M6 12l6 -6l6 6', white),
    },
  ),
  ...pictures(
    { folder: `${common}/manage`, size: 32 },
    {
      iconStockManagement_new: tile(green, 'building-warehouse', white),
      iconClassesCount_new: tile(blue, 'clock-dollar', white),
      iconBuyerActive_new: tile(orange, 'user-heart', white),
      iconBusinessPerformance_new: tile(violet, 'chart-bar', white),
      icon_sales_manager_statistics: tile(green, 'user-dollar', white),
      icon_procurement_statistics: tile(blue, 'truck-delivery', white),
    },
  ),
  ...pictures(
    { folder: `${common}/tab`, size: 25 },
    {
      icon_cashRegister_selete: line('cash-register', green, 2.2),
      icon_cashRegister: line('cash-register', grey6, 1.8),
      icon_order_select: line('clipboard-list', green, 2.2),
      icon_order: line('clipboard-list', grey6, 1.8),
      icon_person: person(green),
      icon_person_dark: line('user', grey6, 1.8),
    },
  ),
];

/** The message centre's round icons and the bell of the home page. */
export const messages = [
  ...pictures(
    { folder: 'app/business/message/img', size: 30, table: 'other' },
    {
      icon_repay_message: disc(green, 'coin-yuan', white, 0.6, 2.2),
      'online-pay': disc(blue, 'device-mobile-dollar', white, 0.6, 2.2),
      icon_nitice: disc(orange, 'speakerphone', white, 0.58, 2.2),
      icon_booking: disc(green, 'shopping-bag', white, 0.6, 2.2),
      icon_sign: disc(blue, 'writing-sign', white, 0.6, 2.2),
      icon_data: disc(violet, 'chart-bar', white, 0.6, 2.2),
      icon_notice_service: disc(orange, 'headset', white, 0.6, 2.2),
    },
  ),
];
