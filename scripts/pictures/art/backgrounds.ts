/*
 * Draws the app's still backgrounds and small marks as SVG and lists them as `Picture` entries.
 * `picture` wraps a body of SVG parts with its key, file and size; `fade` writes the gradients
 * that some bodies fill their shapes with, and the other helpers draw what more than one picture
 * needs. Everything is put together while the module loads, so the constants that the list uses
 * have to stand above it.
 */
import type { Picture } from '../types';
import { at, box, c, dot, line, path, svg, times } from './kit';
import { text } from './lettering';
import { cabbage, tomato } from './produce';
import { bill, redEnvelope, sparkle } from './props';

const images = 'app/common/resources/img';

/**
 * The body is drawn in units of `width` and `height`, which needn't be whole: the small bill is
 * 18.5 wide. `file` is a path below the image folder without its ending, and may name a subfolder,
 * as in `share/bill`. Pictures that pass no densities get 1, 2 and 3; some larger ones ask for 1
 * and 2 only.
 */
function picture(
  key: string,
  file: string,
  width: number,
  height: number,
  body: string,
  densities: Picture['densities'] = [1, 2, 3],
): Picture {
  return { key, file: `${images}/${file}.png`, width, height, densities, svg: svg(width, height, body) };
}

/**
 * Gives the markup of a gradient, from left to right or, if `turned`, from top to bottom. It
 * paints nothing by itself: the caller puts it into `<defs>` and fills a shape with `url(#id)`.
 * The id has to be unique within one picture only, which is why so many can call theirs `g`.
 */
function fade(id: string, from: string, to: string, turned = false): string {
  const stop = (offset: number, colour: string) => {
    // A colour may carry its opacity after a slash: `#000/.1` becomes a black stop with an opacity
    // of .1. Without a slash the second part is undefined and the attribute is left out, which
    // makes the stop opaque. An opacity of 0, as in `#fff/0`, is a string here and so is still
    // written.
    const [fill, opacity] = colour.split('/');
    return `<stop offset="${offset}" stop-color="${fill}"${opacity === undefined ? '' : ` stop-opacity="${opacity}"`}/>`;
  };
  // The ends are 0 and 1, shares of the filled shape's own box, so the same call fits a shape of
  // any size.
  return `<linearGradient id="${id}" x1="0" y1="0" x2="${turned ? 0 : 1}" y2="${turned ? 1 : 0}">${stop(0, from)}${stop(1, to)}</linearGradient>`;
}

/** The small bill before a buyer's name, in the colours of its card. */
function billIcon(dark: string, light: string): string {
  // Fills 18.5 × 24, the size its picture is listed with, so change both together. The lower edge
  // runs in teeth between 24 and 21.6. The faint black shape repeats that edge and must follow the
  // bill to darken it; the sign and the line come last, on top of both.
  return [
    path('M0 3Q0 0 3 0H15.5Q18.5 0 18.5 3V24L15.4 21.6L12.3 24L9.25 21.6L6.2 24L3.1 21.6L0 24Z', dark),
    path('M18.5 12V24L15.4 21.6L12.3 24L9.25 21.6L6.2 24L3.1 21.6L0 24V20Z', '#000', 'opacity=".06"'),
    text(9.25, 12.4, 10.5, '¥', { fill: '#fff' }),
    line('M4.4 16.2H14.1', light, 1.7),
  ].join('');
}

/** The ground of the words 自营 and 代卖 before a goods name. */
const saleTypeMark = (fill: string) =>
  box(0, 0, 34, 18, 4, fill) + path('M0 4Q0 0 4 0H17L8 18H4Q0 18 0 14Z', '#fff', 'opacity=".08"');

/** Where a poster of the app invites by a code: a ticket, whole and in two parts. */
const ticket = [
  picture(
    'iconShareAppCodeAreaBg',
    'icon_share_app_code_area_bg',
    300,
    320,
    path(
      'M0 14Q0 0 14 0H286Q300 0 300 14V208A12 12 0 0 0 300 232V306Q300 320 286 320H14Q0 320 0 306V232A12 12 0 0 0 0 208Z',
      '#fff',
    ) + line('M24 220H276', '#CFE3D6', 1.6, 'stroke-dasharray="1 7"'),
    [1, 2, 3],
  ),
  picture(
    'iconShareAppCodeAreaBgTop',
    'icon_share_app_code_area_bg_top',
    300,
    160,
    path('M0 14Q0 0 14 0H286Q300 0 300 14V148A12 12 0 0 0 288 160H12A12 12 0 0 0 0 148Z', '#fff') +
      line('M24 159H276', '#CFE3D6', 1.6, 'stroke-dasharray="1 7"'),
  ),
  picture(
    'iconShareAppCodeAreaBgBottom',
    'icon_share_app_code_area_bg_bottom',
    300,
    100,
    path('M12 0H288A12 12 0 0 0 300 12V86Q300 100 286 100H14Q0 100 0 86V12A12 12 0 0 0 12 0Z', '#fff'),
  ),
];

/**
 * Parts of a body are painted in the order they are joined, so a ground comes first. A group
 * opened with `clip-path` needs its `</g>` at the end; the blurred box opens two and closes two.
 * In the data card, four columns start at x 268, 286, 304 and 322 and at y 46, 38, 30 and 22; all
 * are 200 tall and are cut off by the clip at 132. The ticket's two parts each have notches of a
 * quarter circle, which together make the half circles of the whole one.
 */
export const backgrounds: readonly Picture[] = [
  picture('creditBillBg', 'share/credit_bill_bg', 18.5, 24, billIcon('#00B578', '#9BE6CB')),
  picture(
    'creditBillBg2',
    'share/credit_bill_bg2',
    24,
    21,
    [
      path('M3 2.5Q3 0 5.5 0H18.5Q21 0 21 2.5V15H3Z', '#8FA8F6'),
      box(6, 3, 12, 1.8, 0.9, '#fff'),
      box(6, 6.4, 7.5, 1.8, 0.9, '#fff'),
      path(
        'M0 10.5Q0 9 1.5 9H8L10 11.4H14L16 9H22.5Q24 9 24 10.5V18.5Q24 21 21.5 21H2.5Q0 21 0 18.5Z',
        '#3662EC',
      ),
      text(12, 19.4, 7.6, '¥', { fill: '#fff' }),
    ].join(''),
  ),
  picture(
    'billPng',
    'share/bill',
    219,
    57.5,
    [
      box(0, 0, 219, 57.5, 7, '#E8F8F1'),
      times(3, (i) => box(58, 13 + i * 12, [74, 58, 66][i] ?? 60, 6, 3, '#B5E6D0')),
      times(3, (i) => box([178, 184, 172][i] ?? 178, 13 + i * 12, [28, 22, 34][i] ?? 28, 6, 3, '#00B578')),
      at(30, 30, cabbage(), 0.42),
      at(42, 42, tomato(), 0.2),
    ].join(''),
    [1, 2],
  ),
  picture('redEnvelope', 'share/red_envelope', 15, 15, at(7.5, 7.5, redEnvelope(), 0.17)),
  picture(
    'invitecodeBackground',
    'mine/invitecode_background',
    343,
    150,
    [
      `<defs>${fade('g', '#01B755', '#4BD07C')}<clipPath id="k"><rect width="343" height="150" rx="12"/></clipPath></defs>`,
      '<g clip-path="url(#k)">',
      box(0, 0, 343, 150, 0, 'url(#g)'),
      dot(318, 8, 74, '#fff', 'opacity=".1"'),
      dot(20, 156, 58, '#fff', 'opacity=".08"'),
      at(290, 92, redEnvelope(), 0.92, 12),
      at(246, 112, bill(), 0.62, -12),
      at(326, 42, sparkle('#FFE08A'), 0.9),
      at(236, 62, sparkle('#FFE08A'), 0.6),
      '</g>',
    ].join(''),
    [1, 2],
  ),
  picture('ziyingBg', 'mix/ziying_bg', 34, 18, saleTypeMark(c.green)),
  picture('daimaiBg', 'mix/daimai_bg', 34, 18, saleTypeMark(c.orange)),
  picture(
    'signatureShareBg',
    'signature_share_bg',
    250,
    200,
    [
      box(0, 0, 250, 200, 0, '#FFF3E8'),
      dot(125, 108, 82, '#FFE4CC'),
      at(112, 98, bill('#fff', c.orange), 1.62, -5),
      at(112, 98, box(-24, 12, 48, 18, 3, '#fff'), 1.62, -5),
      line('M84 138Q94 118 101 134T118 132T138 126', '#FF7000', 3),
      at(
        160,
        108,
        path('M-6-44H6V24L0 40L-6 24Z', '#37423C') +
          path('M-6 24H6L0 40Z', '#FFD9A8') +
          path('M-2 34.6H2L0 40Z', '#37423C') +
          box(-6, -44, 12, 12, 3, '#FF7000'),
        1,
        38,
      ),
      at(42, 52, sparkle(), 0.9),
      at(212, 40, sparkle(c.orange), 0.7),
    ].join(''),
    [1, 2],
  ),
  picture(
    'riskBgImg',
    'risk_bg',
    360,
    80,
    [
      `<defs>${fade('g', '#FFE9E6', '#FFFFFF', true)}</defs>`,
      box(0, 0, 360, 80, 8, 'url(#g)'),
      path('M322 10L344 48Q347 54 340 54H304Q297 54 300 48Z', '#F21717', 'opacity=".06"'),
    ].join(''),
    [1, 2, 3],
  ),
  picture(
    'iconShareAppBgArea',
    'icon_share_app_bg_area',
    375,
    560,
    [
      `<defs>${fade('g', '#06B95A', '#5AD58A', true)}</defs>`,
      box(0, 0, 375, 560, 0, 'url(#g)'),
      dot(330, 40, 110, '#fff', 'opacity=".08"'),
      dot(20, 210, 70, '#fff', 'opacity=".07"'),
      path('M0 470Q188 420 375 470V560H0Z', '#fff', 'opacity=".16"'),
      path('M0 512Q188 470 375 512V560H0Z', '#fff', 'opacity=".2"'),
    ].join(''),
    [1, 2],
  ),
  ...ticket,
  picture(
    'saleButtonBg',
    'sale_button_bg',
    160,
    48,
    `<defs>${fade('g', '#2DC968', '#01B755')}</defs>${box(0, 0, 160, 48, 24, 'url(#g)')}${path('M24 0H136A24 24 0 0 1 160 24Q80 8 0 24A24 24 0 0 1 24 0Z', '#fff', 'opacity=".1"')}`,
  ),
  picture(
    'dataDisplayCard',
    'data_display_card',
    351,
    132,
    [
      `<defs>${fade('g', '#00B25A', '#35C97A')}<clipPath id="k"><rect width="351" height="132" rx="10"/></clipPath></defs>`,
      '<g clip-path="url(#k)">',
      box(0, 0, 351, 132, 0, 'url(#g)'),
      path('M0 112C60 84 98 118 152 94S250 60 351 84V132H0Z', '#fff', 'opacity=".1"'),
      path('M0 124C80 104 140 128 210 108S300 84 351 104V132H0Z', '#fff', 'opacity=".12"'),
      times(4, (i) => box(268 + i * 18, 46 - i * 8, 10, 200, 3, '#fff', 'opacity=".1"')),
      '</g>',
    ].join(''),
    [1, 2],
  ),
  picture(
    'blurBox',
    'blur_box',
    96,
    32,
    [
      '<defs><filter id="b" x="-20%" y="-60%" width="140%" height="220%"><feGaussianBlur stdDeviation="3.4"/></filter><clipPath id="k"><rect width="96" height="32" rx="6"/></clipPath></defs>',
      '<g clip-path="url(#k)">',
      box(0, 0, 96, 32, 0, '#F1F3F2'),
      '<g filter="url(#b)">',
      times(5, (i) => box(10 + i * 16, 8 + (i % 2) * 2, 10, 15, 4, '#9DA6A1')),
      '</g></g>',
    ].join(''),
  ),
  picture(
    'shadowGray',
    'shadow_gray',
    375,
    8,
    `<defs>${fade('g', '#000/.1', '#000/0', true)}</defs>${box(0, 0, 375, 8, 0, 'url(#g)')}`,
    [1, 2],
  ),
  picture(
    'batchRightCover',
    'card/batch_right_cover',
    40,
    44,
    `<defs>${fade('g', '#fff/0', '#fff')}</defs>${box(0, 0, 40, 44, 0, 'url(#g)')}`,
  ),
  picture(
    'homePayTypeSelectShadow',
    'home/home_pay_type_select_shadow',
    120,
    24,
    [
      '<defs><radialGradient id="g"><stop offset="0" stop-color="#0A7A3E" stop-opacity=".34"/><stop offset=".55" stop-color="#0A7A3E" stop-opacity=".12"/><stop offset="1" stop-color="#0A7A3E" stop-opacity="0"/></radialGradient></defs>',
      '<ellipse cx="60" cy="12" rx="60" ry="12" fill="url(#g)"/>',
    ].join(''),
  ),
];
