/*
 * Draws the small word marks as SVG and lists them as `Picture` records: slightly turned stamps,
 * flat tags and round seals. `statusStamp` and `seal` compose their shapes around 0,0 and hand
 * them to `at` with the middle of the picture, while `tag` draws from the upper left corner. All
 * three end in `picture`, which adds the folder, the densities and the outer SVG.
 */
import type { Picture } from '../types';
import { at, box, c, dot, line, path, svg, times } from './kit';
import { text } from './lettering';

/**
 * The file argument may name a subfolder too, as 'goods/goods_stop_use' does.
 */
const images = 'app/common/resources/img';
const all = [1, 2, 3] as const;

/**
 * Sets no `table`, so collect.ts counts these pictures as 'img' and expects their keys in the key
 * table.
 */
function picture(key: string, file: string, width: number, height: number, body: string): Picture {
  return { key, file: `${images}/${file}.png`, width, height, densities: all, svg: svg(width, height, body) };
}

/**
 * The status stamp in the corner of an order row. Rows give it boxes of different proportions and fill
 * them, so the frame keeps away from the edges.
 */
function statusStamp(key: string, file: string, words: string, ink: string): Picture {
  // The frame is drawn twice, since the faint fill and the full outline need different opacities.
  // At 47 by 17 in a picture of 60 by 24 it leaves 6.5 at the sides and 3.5 above and below before
  // the turn.
  const body = [
    box(-23.5, -8.5, 47, 17, 4, ink, 'fill-opacity=".09"'),
    `<rect x="-23.5" y="-8.5" width="47" height="17" rx="4" fill="none" stroke="${ink}" stroke-width="1.3"/>`,
    text(0, 4.2, 11.5, words, { fill: ink, spacing: 60 }),
  ].join('');
  return picture(key, file, 60, 24, at(30, 12, body, 1, -3));
}

/** A small filled tag with white words. */
function tag(key: string, file: string, words: string, fill: string): Picture {
  // The width grows by 12 a character: two give 38, three give 50.
  const width = 14 + words.length * 12;
  // The path rounds three corners by 6 and leaves the upper left one square.
  const body =
    path(`M0 0H${width - 6}Q${width} 0 ${width} 6V12Q${width} 18 ${width - 6} 18H6Q0 18 0 12Z`, fill) +
    text(width / 2, 13.2, 11.5, words, { fill: c.white, spacing: 40 });
  return picture(key, file, width, 18, body);
}

/** A round seal with its words on a band across. */
function seal(key: string, file: string, size: number, words: string, ink: string): Picture {
  const star = (x: number, y: number) =>
    path(
      'M0-5L1.5-1.6L5-1.4L2.3 1L3.2 4.6L0 2.6L-3.2 4.6L-2.3 1L-5-1.4L-1.5-1.6Z',
      ink,
      `transform="translate(${x} ${y})"`,
    );
  // Draws the parts of a circle above and below the band. `x` is where the circle meets the height
  // `half`: radius 45 and half 17 give 41.67. `half` has to be positive, as the minus signs are
  // written into the path, and no larger than the radius, or the root is NaN.
  const arcOf = (radius: number, half: number) => {
    const x = Math.sqrt(radius * radius - half * half).toFixed(2);
    return (
      line(`M-${x}-${half}A${radius} ${radius} 0 0 1 ${x}-${half}`, ink, radius > 40 ? 3 : 1.4) +
      line(`M-${x} ${half}A${radius} ${radius} 0 0 0 ${x} ${half}`, ink, radius > 40 ? 3 : 1.4)
    );
  };
  // Later parts lie over earlier ones. The arcs end at 17 and the band at 14, so a gap stays
  // between them. `i * 28 - 14` puts the outer stars at -14 and 14.
  const body = [
    dot(0, 0, 45, ink, 'fill-opacity=".05"'),
    arcOf(45, 17),
    arcOf(38.5, 17),
    `<rect x="-48" y="-14" width="96" height="28" rx="5" fill="${ink}" fill-opacity=".08" stroke="${ink}" stroke-width="2.4"/>`,
    text(0, 8.6, words.length > 3 ? 20 : 23.5, words, { fill: ink, spacing: 90 }),
    star(0, -25),
    times(2, (i) => star(i * 28 - 14, -22.5)),
    star(0, 25),
    times(2, (i) => star(i * 28 - 14, 22.5)),
  ].join('');
  // The seal is laid out in a square of 104. The band's corners with their stroke lie less than 52
  // from the middle, so they stay inside at any turn.
  return picture(key, file, size, size, at(size / 2, size / 2, body, size / 104, -18));
}

const violet = '#8A5BD6';
const watermark = '#BFC5C2';

export const stamps: readonly Picture[] = [
  statusStamp('iconOrderCash', 'icon_order_cash', '已付款', c.green),
  statusStamp('iconCreditOrder', 'icon_credit_order', '已赊欠', c.orange),
  statusStamp('iconOrderRefound', 'icon_order_refund', '已退款', c.blue),
  statusStamp('iconOrderCancel', 'icon_order_cancel', '已作废', c.grey),
  statusStamp('iconOrderReturnedGoods', 'icon_order_returned_goods', '已退货', violet),
  tag('iconCashOrder', 'icon_cash_order', '现结', c.green),
  tag('iconCancleOrder', 'icon_cancel_order', '作废', c.grey),
  tag('iconRefoundOrder', 'icon_refund_order', '退款', c.blue),
  tag('iconHasModifyOrderMark', 'icon_has_modify_order_mark', '已改单', c.orange),
  seal('iconCancleOrderMark', 'icon_cancel_order_mark', 72, '已作废', '#E5484D'),
  seal('iconRefoundOrderMark', 'icon_refund_order_mark', 72, '已退款', c.blue),
  seal('iconCancelWatermarkGray', 'icon_cancel_watermark_gray', 88, '已作废', watermark),
  seal('iconRfoundWatermarkGray', 'icon_refund_watermark_gray', 88, '已退款', watermark),
  seal('allPackedImg', 'img_all_packed', 66, '已配完', c.green),
  seal('iconStoppedUsing', 'icon_stopped_using', 66, '已停用', watermark),
  seal('goodsStopUse', 'goods/goods_stop_use', 66, '已停用', '#E5484D'),
];
