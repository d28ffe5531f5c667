/*
 * Draws memo slips as text and checks them by kind and by setting. In the drawn rows the letters
 * before the bar stand for the fonts used, B for big, M for middle, S for small and L for large,
 * in lower case where the text is not bold; BM is a row that mixes two. The tests share one memo
 * and change single fields or settings, so a new field in it shows up in several expectations.
 */
import type { MemoLine, MemoPrintData } from '@/core/api/printRecords';
import { at, cabbage, draw, potatoes, setUpIssuer } from '@/testing/receipts';
import { printMemoWithSetting } from './printMemoWithSetting';
import { MEMO_PRINT_TYPE, type MemoPrintType } from './receiptKinds';

const { withAll, withPrice, withOutAll, distributionWithOutAll } = MEMO_PRINT_TYPE;

/**
 * The amounts add up: goods 120, trade fee 1.5 and order fee 5 make 126.5.
 */
const memo: MemoPrintData = {
  extend5: '12',
  orderNo: '88',
  buyerName: '王小明',
  mainBuyerName: '王记',
  plateNumber1: '鄂A12345',
  remark: '走东门',
  productVOList: [
    { ...cabbage, extend3: '元/件', remark: '挑大的' },
    { ...potatoes, categoryName: '根茎', extend3: '元/斤' },
  ],
  orderSaleNumber: 5,
  orderSaleWeight: 110,
  orderGoodsAmount: 120,
  orderTradeFee: 1.5,
  orderSaleAmount: 126.5,
  chargeOrderFree: 5,
  chargeOrderFeeType: '0',
  createName: '周敏',
  createTime: at(3, 50),
};

test('a slip with prices and total', async () => {
  setUpIssuer({
    chargeOrderFree: JSON.stringify({ enable: true, showName: '装车费' }),
    enableMemoBarcode: 'true',
    adContent: '诚信经营',
  });
  expect(await draw(printMemoWithSetting(memo, withAll, false))).toBe(`
B |                            码单：0012
  |
B |            青禾蔬菜商行
  |                 [barCode 0188]
  |
M |买家：王小明(王记)
M |车牌：鄂A12345
M |备注：走东门
s |------------------------------------------------
BM|1.上海青         (老周0012)
M |备注：挑大的
  |
BM|         3件     X 20元/件
s |货款：60元
  |
BM|2.土豆       (根茎)
  |
BM|         2袋(50斤)           X 1.2元/斤
s |货款：60元
  |
s |------------------------------------------------
B |货  款：120元
B |交易费：1.5元
B |装车费：5元
B |总  计：126.5元
  |
s |开单员：周敏  2024-05-10 03:50
s |市场名称：江北农产品批发市场
  |
s |                    诚信经营
  |
`);
});

test('a table for whoever hands the goods out', async () => {
  setUpIssuer({ printShareHideMarketName: 'true' });
  // The placeholder name of an unknown buyer leaves out the buyer's row, and a delivery time
  // replaces the time of creation behind the clerk's name.
  const record = { ...memo, buyerName: '临时客户', deliveryTime: String(at(9, 0)) };
  expect(await draw(printMemoWithSetting(record, distributionWithOutAll, false))).toBe(`
L |                                    0012
  |
B |            青禾蔬菜商行
  |
M |车牌：鄂A12345
M |备注：走东门
s |------------------------------------------------
s |序  货品                 数量/重量
M |1   上海青               3件
s |    备注：挑大的
M |2   土豆                 2袋(50斤)
  |
s |------------------------------------------------
  |
s |开单员：周敏
s |送达日期：2024-05-10
  |
  |
`);
});

test('a line alone has no number; small letters and many lines save paper', async () => {
  const goodsOf = async (lines: MemoLine[], kind: MemoPrintType) => {
    const slip = await draw(printMemoWithSetting({ ...memo, productVOList: lines }, kind, false));
    // The goods stand between the first two rules, hence the second piece.
    return slip.split(/s \|-{48}\n/)[1].split('\n');
  };
  setUpIssuer();
  expect(await goodsOf([potatoes], withPrice)).toEqual([
    'B |土豆',
    '  |',
    'BM|2袋(50斤)          X 1.2',
    '  |',
    '',
  ]);
  setUpIssuer({ dockGoodsPrintSmallMode: 'true' });
  // Six lines are one more than a slip may have to be spread out, so the blank rows between them
  // disappear.
  const many = Array.from({ length: 6 }, () => potatoes);
  expect((await goodsOf(many, withOutAll)).slice(-3)).toEqual(['S |6.土豆', 'S |         2袋(50斤)', '']);
});

test('totals of 0 are left out, also as texts', async () => {
  setUpIssuer({ showPrintSumNumAndWeight: 'true' });
  // These come as texts, and '0' is truthy; a plain truth test would let them through.
  const none = { ...memo, orderSaleNumber: '0', orderSaleWeight: '0', orderTradeFee: '0' };
  expect(await draw(printMemoWithSetting(none, withAll, false))).not.toMatch(/[总费].*：0/);
});

test('a price that finds no room beside its quantity stands whole below', async () => {
  setUpIssuer();
  // With a tab, the quantity in the big font and the price, the row would exceed the paper. The
  // second product matters too: a line alone has no indent and would leave more room.
  const line = { ...potatoes, saleNumber: 100, saleWeight: 1050.55, unitPrice: 2.35, extend3: '元/斤' };
  const slip = await draw(
    printMemoWithSetting({ ...memo, productVOList: [line, potatoes] }, withPrice, false),
  );
  expect(slip).toMatch(/100袋\(1050.55斤\)\nM \| {10,}X 2.35元\/斤\n/);
});

test('a reprint always ends with the advertisement', async () => {
  setUpIssuer({ enableAd: 'false', adContent: '诚信经营' });
  expect(await draw(printMemoWithSetting(memo, withAll, false))).not.toContain('诚信经营');
  expect(await draw(printMemoWithSetting(memo, withAll, true))).toContain('诚信经营');
});
