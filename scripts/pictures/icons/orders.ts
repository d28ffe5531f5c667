/*
 * Draws the pictures around orders, goods and payments as one flat list. Small builders return SVG
 * markup for framed characters and labels; other drawings combine line, disc, tile or marked. SVG
 * paints in the order of the text, so the markup written here puts a background before the
 * character or icon on it. Each group passes its folder and, where needed, a size, a grid or a
 * file name of its own.
 */
import { black, blue, green, grey6, greyA, orange, paleGreen, paleOrange, red, white } from '../colours';
import { circle, common, disc, line, marked, pictures, scale, text, tile } from '../shapes';

/** One character in a frame, as goods lines show the kind of pack. */
function badge(character: string, colour: string, border: string, background = white): string {
  // Half of the stroke lies outside the rectangle: 1.5 less 0.9 puts the outer edge at 0.6, and
  // 22.5 plus 0.9 puts the far one at 23.4. A thicker border grows outwards too, so it needs a
  // smaller rectangle.
  return `<rect x="1.5" y="1.5" width="21" height="21" rx="4" fill="${background}" stroke="${border}" stroke-width="1.8"/>${text(character, colour, 15)}`;
}

function fullBadge(character: string, colour: string): string {
  // Without a stroke the rectangle itself runs from 0.6 to 23.4, the outer edges of a badge, so
  // both kinds come out equally large.
  return `<rect x=".6" y=".6" width="22.8" height="22.8" rx="4.6" fill="${colour}"/>${text(character, white, 15.5)}`;
}

function pill(value: string, colour: string, width: number): string {
  // The text sits at half the width and half the fixed height of 18: for a width of 30 that is 15,
  // 9. The width has to equal that of the grid, or the label is cut off or leaves a gap.
  return `<rect width="${width}" height="18" rx="4" fill="${colour}"/>${text(value, white, 12, width / 2, 9)}`;
}

/**
 * The arms meet the stem at 12, 12 and both bars run from 7.5 to 16.5, so the sign is symmetric
 * about x 12.
 */
const yuan = 'M12 19v-7M7 5l5 7l5 -7M7.5 13h9M7.5 16.5h9';
const cross = 'M6 6l12 12M18 6l-12 12';

/**
 * render fits a drawing to the width and throws if the height is off by more than one pixel, so a
 * picture that isn't square needs a grid in the proportions of its size, such as 160 by 56.
 */
export const orders = [
  ...pictures(
    { folder: common },
    {
      iconHasBasket: badge('筐', grey6, '#9EA7BB'),
      iconSupplyGoods: badge('代', '#158FEE', '#91DAFF'),
      iconGoodsKindType7: badge('拆', '#9837D8', '#DBB2F6'),
      iconHistoryCredit: line('history', orange),
      iconFastRefondGreen: line('receipt-refund', green),
      cancelRepayIcon: marked(line('receipt-yuan', red), line(cross, red, 4)),
      repayRecordImg: marked(line('receipt-yuan', green), line('clock', green, 3.2), 0.54),
      iconCashWhite: line('cash-banknote', white),
      iconCashOrderWhite: line('receipt-yuan', white),
      iconEntryCreditListWhite: line('list-details', white),
      goOrderIcon: line('clipboard-list', grey6),
      iconChangeModel: line('switch-horizontal', green),
      iconMoreFunction: line('apps', grey6),
      myshopImg: line('building-store', green),
      tipOrange: disc(orange, 'M12 5v9M12 19v.01', white, 0.62, 3),
    },
  ),
  ...pictures(
    { folder: common, size: 30, height: 18, grid: [30, 18] },
    { onlineRepayFlag: pill('线上', blue, 30) },
  ),
  ...pictures({ folder: common, size: 64 }, { orderSuccessIcon: disc(green, 'M5 12.5l4.5 4.5l9.5 -10') }),
  ...pictures(
    { folder: common, size: 32 },
    {
      iconBuyerRepay: tile(paleOrange, yuan, orange),
      iconOrderList: tile(paleGreen, 'clipboard-list', green),
    },
  ),
  ...pictures(
    { folder: common, size: 160, height: 56, grid: [160, 56] },
    {
      iconMiniCredit: `<defs><linearGradient id="face" x2="0" y2="1"><stop stop-color="#1CC96B"/><stop offset="1" stop-color="${green}"/></linearGradient></defs><rect x="4" y="3" width="152" height="48" rx="24" fill="#017A39" opacity=".18" transform="translate(0 3)"/><rect x="4" y="2" width="152" height="48" rx="24" fill="url(#face)"/><g transform="translate(27 14)">${line('pencil-plus', white, 2.2)}</g>${text('记赊欠', white, 20, 91, 26)}`,
    },
  ),
  ...pictures(
    { folder: `${common}/card`, size: 18, files: { goodsKindType2: 'icon_goods_nonfixedpack.png' } },
    {
      goodsKindType1: badge('定', '#00AB4F', '#6DDE96'),
      goodsKindType2: badge('非', '#F59A08', '#FFDC82'),
      goodsKindType3: badge('散', '#158FEE', '#91DAFF'),
      goodsKindType5: badge('郊', '#C15C04', '#F7C090'),
      goodsKindTypeDark1: fullBadge('定', '#00AB4F'),
      goodsKindTypeDark2: fullBadge('非', '#E98B00'),
      goodsKindTypeDark3: fullBadge('散', '#158FEE'),
    },
  ),
  ...pictures(
    { folder: `${common}/card` },
    {
      cardNumber: line('list-numbers', grey6),
      cardCashGreen: line('cash-banknote', green),
      cardCashGary: line('cash-banknote', greyA),
    },
  ),
  ...pictures(
    { folder: `${common}/cash` },
    {
      cash_add_basket: line('basket-plus', green),
      selectBatchItem: `<path d="M24 0v24H0z" fill="${green}"/>${scale(0.44, line('M5 12.5l4.5 4.5l9.5 -10', white, 4), 5, 5)}`,
      batchListNormalIcon: line('packages', grey6),
      batchListSelectedIcon: line('packages', green),
    },
  ),
  ...pictures(
    { folder: `${common}/printer` },
    {
      iconPrinter: line('printer', grey6),
      icon_printer_green: line('printer', green),
      iconBlueTooth: `${circle(blue)}${scale(0.64, line('bluetooth', white, 2.4))}`,
      iconPrinterConnected: marked(
        line('printer', black),
        disc(green, 'M5 12.5l4.5 4.5l9.5 -10', white, 0.62, 4),
        0.42,
      ),
    },
  ),
];
