/*
 * Compares repayment receipts with the text that draw makes of them: two as a whole, one by a
 * pattern. In the drawings "s" marks rows from printSmallRow and "M" those from printBoldRow. Each
 * test calls setUpIssuer first, because the receipt reads the stall's settings while it is being
 * built.
 */
import { at, cabbage, draw, potatoes, setUpIssuer } from '@/testing/receipts';
import { printRepayMentWithSetting } from './printRepayMentWithSetting';

// The first order pads its number 7 to 0007, the second has none and loses the label too. 应付 is
// shown because 110 differs from the total of 121.5. The second payment is indented by 7 columns,
// the width of its label.
test('a repayment of two orders, with baskets', async () => {
  // Both advertisements are set, so the drawing proves which one is printed: the one for the basic
  // app.
  setUpIssuer({ adContent: '诚信经营', adContentForBasicApp: '欢迎再来' });
  const receipt = printRepayMentWithSetting({
    buyerName: '王小明',
    buyerUid: '3',
    buyerPlateNumber: '鄂A12345',
    cashierTime: at(5, 1, 2),
    orderList: [
      { createTime: at(4, 12), todayNo: 7, orderItemLst: [cabbage], originOrderSaleAmount: 61.5 },
      { createTime: at(4, 15), todayNo: null, orderItemLst: [potatoes], originOrderSaleAmount: 60 },
    ],
    basketVO: {
      basketList: [{ basketName: '蓝筐', basketCount: 1, basketUnitPrice: 10, basketAmount: 10 }],
      totalBasketAmount: 10,
    },
    totalAmount: 121.5,
    totalDiscountAmount: 1.5,
    payableAmount: 110,
    payMethodAmountList: [
      { payMethod: 2, amount: 100 },
      { payMethod: 8, amount: 10 },
    ],
    beforeCreditAmount: '121.5',
    buyerCreditAmount: 0,
    printerTime: at(5, 1, 3),
    cashierName: '陈立',
  });
  // The potatoes show how the figures hang together: 52.5 less 2.5 leaves 50, and 50 at 1.2 makes
  // 60.
  expect(await draw(receipt)).toBe(`
B |还款凭证
S |[买家联]
  |
M |               江北农产品批发市场
  |
B |            青禾蔬菜商行
  |
M |买家：王小明
M |车牌：鄂A12345
s |还款时间:2024-05-10 05:01:02
  |
s |--------------------货品信息--------------------
s |赊欠时间:2024-05-10 04:12:00 票号:0007
M |1.上海青                              小计:61.5
s |数量:3件       单价:20        货款:60
s |交易费:1.5
M |                                       合计:61.5
  |
s |--------------------货品信息--------------------
s |赊欠时间:2024-05-10 04:15:00
M |1.土豆                              小计:60(包)
s |数量:2袋       毛重:52.5      皮重:2.5
s |净重:50        单价:1.2       货款:60
M |                                         合计:60
  |
  |
s |--------------------收筐信息--------------------
s |1.蓝筐      1个         10元/个     10元
  |
M |                                         合计:10
s |------------------------------------------------
M |总  计:121.5
M |总优惠:1.5
M |应  付:110
M |实  付:100(微信)
M |       10(其他)
s |------------------------------------------------
s |截止 2024-05-10 05:01:03 您在本商行:
M |前欠:121.5
M |总欠:0
  |
s |收 银 员:陈立
s |销售经理:周敏
s |商行地址:A区12号
s |打印时间:2024-05-10 05:01:03
s |                    欢迎再来
  |
`);
});

// A refundable amount other than 0 turns 还款 into 退款 in both the title and the time row. Without
// orders there is no goods section, and without a buyerUid the buyer is a guest.
test('money that goes back', async () => {
  setUpIssuer();
  const receipt = printRepayMentWithSetting({
    refundableAmount: 30,
    actualRefundAmount: 30,
    refundPayMethod: 1,
    cashierTime: at(5, 1),
  });
  expect(await draw(receipt)).toBe(`
B |退款凭证
S |[买家联]
  |
M |               江北农产品批发市场
  |
B |            青禾蔬菜商行
  |
M |买家：贵宾客户
s |退款时间:2024-05-10 05:01:00
  |
  |
s |------------------------------------------------
M |应  退:30
M |实  退:30(现金)
s |------------------------------------------------
s |商行地址:A区12号
  |
  |
`);
});

// '0' and '0.00' are truthy, so a plain truth test would take them for money. 应付 appears only if
// the prestored amount counts as 0 and 90 differs from 100.
test('a repayment whose record has zeros as texts is no refund', async () => {
  setUpIssuer();
  const amounts = { refundableAmount: '0', prestoreAmount: '0.00', totalAmount: '100', payableAmount: '90' };
  const paper = await draw(printRepayMentWithSetting({ ...amounts, cashierTime: at(5, 1) }));
  expect(paper).toMatch(/还款凭证[\s\S]*还款时间:[\s\S]*应 {2}付:90\n/);
});
