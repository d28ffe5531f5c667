/*
 * Draws receipts of sales and checks layout, figures and money. Two tests pin whole receipts, one
 * for the buyer and one for the stall; the rest vary single fields of a shared sale and look at a
 * part of the result. Many inputs mix numbers and texts on purpose of the case, such as an order
 * status of '5' beside 10, because both forms have to give the same paper. Settings are global, so
 * each test sets up the stall before it prints.
 */
import type { SalePrintData } from '@/core/api/printRecords';
import { at, cabbage, draw, potatoes, setUpIssuer } from '@/testing/receipts';
import { PrinterType } from '../PrinterType';
import { getGoodItemList } from './getGoodItemList';
import { printOrderWithSetting } from './printOrderWithSetting';
import { RECEIPT_COPY, type SaleReceiptType } from './receiptKinds';

const { major_cash, major_credit, major_order_again } = PrinterType;
const { buyerPrint, stallPrint } = RECEIPT_COPY;

/**
 * The figures fit together: 121.5 less a discount of 1.5 is 120, paid with 20 in cash, 50 by
 * WeChat and 50 on credit. The debt of 100 thereby grows to 150.
 */
const partlyPaid: SalePrintData = {
  orderNo: '2024051007',
  stallId: 9,
  todayNo: 7,
  enable: true,
  orderStatus: '5',
  payStatus: 20,
  buyerName: '王小明',
  buyerUid: 3,
  createTime: at(4, 12),
  printerTime: String(at(4, 12, 35)),
  orderItemLst: [cabbage, potatoes],
  originOrderSaleAmount: 121.5,
  orderSaleAmount: 120,
  orderDiscountAmount: 1.5,
  payableAmount: 120,
  payMethodAmountList: [
    { payMethod: 1, amount: 20 },
    { payMethod: 2, amount: 50 },
  ],
  creditAmount: 50,
  beforeCreditAmount: 100,
  buyerCreditAmount: '150.00',
  cashierName: '陈立',
};

/** The rows between the first two rules: the money of the sale. */
async function drawAmounts(data: SalePrintData, type: SaleReceiptType = major_cash) {
  const receipt = await draw(printOrderWithSetting(data, type, buyerPrint));
  // The piece after the first rule holds the amounts. The font mark is removed so that cases can
  // list the bare texts.
  return receipt
    .split(/\ns \|-{48}\n/)[1]
    .replace(/M \|/g, '')
    .split('\n');
}

test('the buyer of a sale on credit', async () => {
  setUpIssuer();
  // For the potatoes, 52.5 gross less 2.5 tare is 50 net, and 50 at 1.2 makes 60. The cabbage adds
  // a trade fee of 1.5 to its 60, hence 61.5.
  expect(await draw(printOrderWithSetting(partlyPaid, major_credit, buyerPrint))).toBe(`
BM|赊欠凭证                            票号：0007
S |[买家联]
  |
M |               江北农产品批发市场
  |
B |            青禾蔬菜商行
  |
M |买家：王小明
s |赊欠时间:2024-05-10 04:12   第1次打印
  |
s |--------------------货品信息--------------------
M |1.上海青                              小计:61.5
s |数量:3件       单价:20        货款:60
s |交易费:1.5
M |2.土豆                              小计:60(包)
s |数量:2袋       毛重:52.5      皮重:2.5
s |净重:50        单价:1.2       货款:60
M |                                      合计:121.5
  |
s |------------------------------------------------
M |总    计:121.5
M |总 优 惠:1.5
M |应    付:120
M |实    付:20(现金)
M |         50(微信)
M |本单下欠:50
s |------------------------------------------------
s |截止 2024-05-10 04:12:35 您在本商行:
M |前欠:100
M |总欠:150.00
  |
s |收 银 员:陈立
s |销售经理:周敏
s |商行地址:A区12号
s |打印时间:2024-05-10 04:12:35
  |
`);
});

test('the stall’s copy of a memo order that was changed, with all that a stall can print', async () => {
  setUpIssuer({
    chargeOrderFree: JSON.stringify({ enable: true, showName: '装车费', attribute: '0' }),
    showPrintSumNumAndWeight: 'true',
    printTxtSimpleShowTraceability: 'true',
    enablePrintMarketTitle: 'true',
    printHeaderStyle: '1',
    enablePrintBuyerPhone: 'true',
    adContent: '诚信经营',
  });
  const collected = { basketName: '蓝筐', basketCount: 3, basketUnitPrice: 10, basketAmount: 30 };
  // An empty plateNumber1 lets buyerPlateNumber step in. The total of 116.5 is given, not worked
  // out here; it agrees with goods 121.5, loading fee 5 and deposit 20, less 30 for returned
  // baskets.
  const sale: SalePrintData = {
    ...partlyPaid,
    orderStatus: 10,
    payStatus: 5,
    changeFlag: 2,
    extend5: '12',
    orderType: 7,
    orderCreateTime: at(3, 50),
    mainBuyerName: '王记',
    buyerPhone: '13812345678',
    plateNumber1: '',
    buyerPlateNumber: '鄂A12345',
    remark: '走东门',
    orderItemLst: [
      {
        ...cabbage,
        growingRegion: '云南通海',
        remark: '挑大的',
        basketName: '蓝筐',
        basketCount: 2,
        basketUnitPrice: 10,
        subTotalDepositAmount: 20,
      },
      {
        ...potatoes,
        goodsAttrName: '滕州精品黄心土豆大果特级(沙地)',
        replenishFlag: true,
        salerPhone: '139',
      },
    ],
    chargeOrderFree: 5,
    chargeOrderFeeType: 0,
    printSumSaleNum: 5,
    printSumSaleWeight: 0,
    basketVO: { basketList: [collected], totalBasketAmount: 30 },
    totalAmount: 116.5,
    payMethodAmountList: [{ payMethod: 1, amount: 116.5 }],
    orderDiscountAmount: 0,
    creditAmount: 0,
    beforeCreditAmount: 0,
    buyerCreditAmount: 0,
  };
  // The stall's copy names the supplier and adds the customer's signature, but has neither the
  // address nor a balance. The sum of weights is printed although it is 0, unlike a discount of 0.
  // The long product name wraps within its 60 percent of the row while the sum stays on the first
  // one.
  expect(await draw(printOrderWithSetting(sale, major_cash, stallPrint))).toBe(`
BM|付款凭证                      (改单)票号：0007
SM|[留存联]                            码单：0012
  |
B |                  放心菜
B |      江北农产品批发市场
  |
m |                  青禾蔬菜商行
  |
M |买家：王小明(王记) 138****5678
M |车牌：鄂A12345
M |备注：走东门
s |支付时间:2024-05-10 04:12   第1次打印
s |开票时间:2024-05-10 03:50
  |
s |--------------------货品信息--------------------
M |1.上海青(老周0012)                    小计:61.5
s |产地：云南通海
s |数量:3件       单价:20        货款:60
s |交易费:1.5
s |备注：挑大的
M |蓝筐                                    小计:20
s |数量:2         单价:10        筐金额:20
M |2.滕州精品黄心土豆大果特级(     小计:60(包)(补)
M |沙地)
s |数量:2袋       毛重:52.5      皮重:2.5
s |净重:50        单价:1.2       货款:60
M |                                        装车费:5
M |                        总数:5 总重:0 合计:121.5
  |
s |--------------------收筐信息--------------------
s |1.蓝筐      3个         10元/个     30元
  |
M |                                         合计:30
s |------------------------------------------------
M |总    计:116.5
M |实    付:116.5(现金)
s |------------------------------------------------
S |客户签字:
S |( √ )已查验承诺达标合格证
S |(    )已抽样检验或者快速检测
s |------------------------------------------------
s |收 银 员:陈立
s |销售经理:周敏 周敏(139)
s |打印时间:2024-05-10 04:12:35
s |                    诚信经营
  |
`);
});

test('gross less tare is net, also where the scale has another unit', () => {
  setUpIssuer();
  // Without a number of pieces the weights move up into the first row, which is the one compared.
  const weights = { ...potatoes, saleNumber: 0, grossWeight: 28, tareWeight: 3 };
  // 28 less 3 is 25公斤, which equals the 50斤 told as net.
  expect(getGoodItemList({ ...weights, weightUnit: '公斤' })[0]).toEqual([
    '毛重:28公斤',
    '皮重:3公斤',
    '净重:50',
  ]);
  // The same figures in 斤 still give 50, so the net weight is not worked out from gross and tare.
  expect(getGoodItemList({ ...weights, weightUnit: '斤' })[0]).toEqual(['毛重:28', '皮重:3', '净重:50']);
});

test('a time that comes as a date is told, too', async () => {
  setUpIssuer();
  // The sale is partly on credit, so the time is labelled 赊欠 although the type is major_cash.
  const sale = { ...partlyPaid, createTime: '2024-05-10 04:12:00' };
  const receipt = await draw(printOrderWithSetting(sale, major_cash, buyerPrint));
  expect(receipt).toContain('赊欠时间:2024-05-10 04:12 ');
});

test('figures of 0 are left out, also as texts', () => {
  setUpIssuer();
  const none = { saleNumber: '0', packWeight: '0', tareWeight: '0', iceWeight: '0.00', tradeFee: '0' };
  const weighed = {
    ...potatoes,
    ...none,
    grossWeight: '52',
    saleWeight: '52',
    unitPrice: '1.2',
    goodsAmount: '62.4',
  };
  // With nothing to deduct, gross and net are both 52 and shrink to one 重量. 52 at 1.2 makes 62.4.
  expect(getGoodItemList(weighed)).toEqual([['重量:52', '单价:1.2', '货款:62.4']]);
});

describe('the money', () => {
  beforeEach(() => setUpIssuer());

  // Method 9 is the one that a first print leaves out and a reprint shows as 其他; the last two
  // cases compare the two.
  const payments = [
    { payMethod: 1, amount: 20 },
    { payMethod: 9, amount: 100 },
  ];
  // The plain, fully paid sale. Each case below overrides just the fields that lead to another set
  // of rows.
  const paid: SalePrintData = { enable: true, orderStatus: 10, payStatus: 5, originOrderSaleAmount: 120 };

  // The state of the order picks the rows. A void order shows 0 to give back despite its payments,
  // and a return adds 100 against the debt and 20 in money to 120. Where money goes to the prepaid
  // balance, that row replaces total and payments. Baskets worth 30 bring goods of 120 down to 90.
  test.each<[string, SalePrintData, PrinterType.major_cash | PrinterType.major_order_again, string[]]>([
    [
      'a void order',
      { ...paid, enable: false, payMethodAmountList: payments },
      major_cash,
      ['应    退:0', '实    退:0'],
    ],
    [
      'a refunded order',
      { ...paid, orderStatus: 20, refundAmount: 120, refundPayMethod: '2' },
      major_order_again,
      ['应    退:120', '实    退:120(微信)'],
    ],
    [
      'a return against the debt',
      { ...paid, orderStatus: 25, returnPaymentAmount: 100, actualRefundAmount: 20 },
      major_cash,
      ['应    退:120', '抵扣赊欠:100', '实    退:20'],
    ],
    [
      'baskets that were worth more than the goods',
      { ...paid, refundableAmount: 30, actualRefundAmount: 30, refundPayMethod: 1 },
      major_cash,
      ['应    退:30', '实    退:30(现金)'],
    ],
    [
      'baskets that were worth less',
      { ...paid, totalAmount: 90, basketVO: { totalBasketAmount: 30 } },
      major_cash,
      ['总    计:90'],
    ],
    [
      'money for the prepaid balance',
      { ...paid, prestoreAmount: 80, remainPrestoreAmount: 80, payMethodAmountList: payments },
      major_cash,
      ['转入预存:80'],
    ],
    [
      'amounts of 0 that come as texts',
      { ...paid, payMethodAmountList: payments, orderDiscountAmount: '0', creditAmount: '0.00' },
      major_cash,
      ['总    计:120', '实    付:20(现金)'],
    ],
    [
      'a payment method of reprints, first',
      { ...paid, payMethodAmountList: payments },
      major_cash,
      ['总    计:120', '实    付:20(现金)'],
    ],
    [
      'a payment method of reprints, again',
      { ...paid, payMethodAmountList: payments },
      major_order_again,
      ['总    计:120', '实    付:20(现金)', '         100(其他)'],
    ],
  ])('%s', async (_case, data, type, rows) => {
    // Compares the complete list, so an additional row fails a case just as a missing one does.
    expect(await drawAmounts(data, type)).toEqual(rows);
  });
});

test('a sale that leaves money in the prepaid balance tells how much there is', async () => {
  setUpIssuer();
  // Both debts are 0 and give no rows. The prepaid rest is also 0 but is told, since printBalance
  // tests it as a text, and '0' is not empty.
  const data = {
    ...partlyPaid,
    beforeCreditAmount: 0,
    buyerCreditAmount: 0,
    usePrestoreAmount: 20,
    remainPrestoreAmount: 0,
  };
  expect(await draw(printOrderWithSetting(data, major_cash, buyerPrint))).toContain(`
s |截止 2024-05-10 04:12:35 您在本商行:
M |预存余额:0
  |
`);
});

test.each([
  [
    'the bill',
    { enableOrderQrcode: 'true', adContent: '广告' },
    'wx/credit?single=1&stallId=9&buyerUid=3&orderNoList=2024051007]\ns |                 请微信扫码付款\n',
  ],
  [
    'a code of the stall’s own',
    { qrcodeForBasicApp: 'https://shop', adContentForBasicApp: '进店看看' },
    '[qrCode https://shop]\ns |                    进店看看\n',
  ],
  ['an advertisement', { adContent: '诚信经营' }, 's |                    诚信经营\n'],
])('the buyer finds %s below', async (_what, config, foot) => {
  setUpIssuer(config);
  // The blank row right behind the foot proves that nothing else follows: with the code for the
  // bill, the advertisement 广告 is not printed.
  expect(await draw(printOrderWithSetting(partlyPaid, major_cash, buyerPrint))).toContain(`${foot}  |\n`);
});

test.each([
  [30, 0],
  [61, 2],
])('within %i lines a slow printer gets %i pauses', (count, pauses) => {
  // Pauses after products 30 and 60 make two for 61. Exactly 30 gives none, as nothing follows
  // that the printer would have to catch up for.
  const orderItemLst = Array.from({ length: count }, () => cabbage);
  // Receipts record their calls by name, so pauses can be counted without a printer.
  const { calls } = printOrderWithSetting({ ...partlyPaid, orderItemLst }, major_cash, buyerPrint);
  expect(calls.filter(([name]) => name === 'catchUp')).toHaveLength(pauses);
});
