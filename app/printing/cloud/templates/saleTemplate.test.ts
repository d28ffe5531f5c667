/*
 * Checks the way from a sale's record to the fields of its receipt, with createPrinterData and
 * saleTemplate run together by lay. The tests vary one base sale by spreading changes over it, and
 * name the printer type where a reprint should differ from a first print. Settings of the stall
 * are set up before a receipt is laid out, because the template reads them while it runs.
 */
import type { SalePrintData } from '@/core/api/printRecords';
import { PrinterType } from '@/printing/PrinterType';
import { at, cabbage, potatoes, setUpIssuer } from '@/testing/receipts';
import { createPrinterData, type SaleReceipt } from '../createPrinterData';
import { saleTemplate } from './saleTemplate';

const { major_cash, major_credit, major_order_again } = PrinterType;

/**
 * The amounts fit together: goods of 121.5 less a discount of 1.5 leave 120, of which 20 and 50
 * were paid and 50 stays on credit, so the buyer's debt grows from 100 to 150. The 5 by method 9
 * is outside the 70 paid. Some numbers and times are strings on purpose of the checks, since the
 * code has to convert them.
 */
const sale: SalePrintData = {
  orderNo: '2024051007',
  stallId: 9,
  todayNo: 7,
  enable: true,
  orderStatus: '5',
  payStatus: 15,
  buyerName: '王小明',
  mainBuyerName: '王记',
  buyerUid: 3,
  remark: '走东门\r\n下午送',
  createTime: String(at(4, 12)),
  printerTime: at(4, 12, 35),
  orderItemLst: [cabbage, potatoes],
  originOrderSaleAmount: 121.5,
  orderSaleAmount: 120,
  orderDiscountAmount: 1.5,
  totalDiscountAmount: 1.5,
  payableAmount: 120,
  paymentAmount: 70,
  payMethodAmountList: [
    { payMethod: 1, amount: 20 },
    { payMethod: 2, amount: 50 },
    { payMethod: 9, amount: 5 },
  ],
  creditAmount: 50,
  beforeCreditAmount: 100,
  buyerCreditAmount: '150.00',
  cashierName: '陈立',
};

/** The fields of the receipt, without those that have no value and so don't travel. */
function lay(record: SalePrintData, printerType: SaleReceipt['printerType'] = major_cash) {
  // The record is spread last, so a stall name of its own would win.
  const data = createPrinterData({ printerType, data: { stallName: '青禾蔬菜商行', ...record } });
  // The round trip through JSON drops undefined fields, which lets toEqual list just what is sent.
  // It also turns NaN into null, so a broken number shows up in the result.
  return JSON.parse(JSON.stringify(saleTemplate(data as SaleReceipt)));
}

// A test that needs other settings calls setUpIssuer again with its own.
beforeEach(() => setUpIssuer());

test('the buyer of a sale on credit', () => {
  setUpIssuer({ adContent: '诚信经营' });
  // The full receipt is compared, so a field that is added or lost anywhere in the template fails
  // here. The remark has lost its line break, the payment by method 9 is absent, and only the
  // first payment line carries the title, with blanks below it.
  expect(lay(sale, major_credit)).toEqual({
    tmpcode: 'ORDER_PAY_V640',
    orderTitle: '赊欠凭证',
    operation1: '赊欠时间',
    operateTime1: '2024-05-10 04:12',
    operation2: '',
    operateTime2: '',
    stallName: '青禾蔬菜商行',
    todayNo: '0007',
    marketName: '江北农产品批发市场',
    billName: '买家联',
    buyerName: '王小明(王记)',
    remark: '走东门下午送',
    orderItemList: [
      {
        goodsAttrName: '1.上海青',
        saleAmount: '小计：61.5',
        attrList: [{ key1: '数量:3件', key2: '单价:20', key3: '货款:60' }, { key1: '交易费:1.5' }],
      },
      {
        goodsAttrName: '2.土豆',
        saleAmount: '小计：60(包)',
        attrList: [
          { key1: '数量:2袋', key2: '毛重:52.5', key3: '皮重:2.5' },
          { key1: '净重:50斤', key2: '单价:1.2', key3: '货款:60' },
        ],
      },
    ],
    salerName: '周敏 ',
    totalBasketAmount: 0,
    basketList: [],
    payableAmount: 120,
    totalAmount: 121.5,
    paymentAmount: 70,
    creditAmount: 50,
    totalDiscountAmount: 1.5,
    orderDiscountAmount: 1.5,
    paymentAmountList: [
      { paymentTitle: '实    付：', paymentAmount: 20, paymentMethod: '(现金)' },
      { paymentTitle: '          ', paymentAmount: 50, paymentMethod: '(微信)' },
    ],
    prestoreAmount: '',
    endDate: '2024-05-10 04:12:35',
    beforeCreditAmount: '100',
    buyerCreditAmount: '150.00',
    orderSaleAmount: 120,
    printerCount: '第1次打印',
    printerTime: '2024-05-10 04:12:35',
    cashierName: '陈立',
    address: 'A区12号',
    stallTelephone: '',
    stallId: 9,
    buyerUid: 3,
    orderNo: '2024051007',
    total: 121.5,
    key: '诚信经营',
  });
});

describe('the title tells how the order stands', () => {
  // Three different minutes after nine show which of the times was picked; the sale itself was
  // created at 04:12.
  const changed = { updateTime: at(9, 0), cancelTime: at(9, 1), refundTime: at(9, 2) };
  const delivered = { deliveryTime: String(at(15, 0)) };
  // The order type is a string here, as the code compares it by number.
  const wasMemo = { orderType: '7', orderCreateTime: at(3, 50) };
  // Each row holds a name, the printer type, the changes to the sale, and the expected title,
  // first label, first time and second label. The returned row is a first cash print, which shows
  // that the order status outranks the printer type. It and the delivered row start from a memo
  // and still have no second label.
  test.each<[string, SaleReceipt['printerType'], SalePrintData, string[]]>([
    ['paid', major_cash, { orderStatus: 10 }, ['付款凭证', '收银时间', '2024-05-10 04:12', '']],
    [
      'repaid',
      major_order_again,
      { orderStatus: 10, payStatus: '20' },
      ['付款凭证', '收银时间', '2024-05-10 09:00', ''],
    ],
    ['open', major_order_again, { orderStatus: 1 }, ['赊欠凭证', '赊欠时间', '2024-05-10 04:12', '']],
    ['void', major_order_again, { enable: false }, ['作废凭证', '作废时间', '2024-05-10 09:01', '']],
    ['refunded', major_order_again, { orderStatus: 20 }, ['退款凭证', '退款时间', '2024-05-10 09:02', '']],
    ['a memo order once', major_cash, wasMemo, ['付款凭证', '收银时间', '2024-05-10 04:12', '开单时间']],
    [
      'returned',
      major_cash,
      { ...wasMemo, orderStatus: 25 },
      ['退货凭证', '退货时间', '2024-05-10 04:12', ''],
    ],
    ['delivered later', major_cash, { ...wasMemo, ...delivered }, ['付款凭证', '送达日期', '2024-05-10', '']],
  ])('%s', (_state, printerType, state, [orderTitle, operation1, operateTime1, operation2]) => {
    // The row's changes come last so that they win over the base sale.
    const receipt = lay({ ...sale, ...changed, ...state }, printerType);
    expect(receipt).toMatchObject({ orderTitle, operation1, operateTime1, operation2 });
  });

  // For status 30 a reprint finds no state, so no title is spread in at all, while the amounts
  // take the default branch and still give the total of 121.5.
  test('an order in a state without a receipt has no title', () => {
    const receipt = lay({ ...sale, orderStatus: 30 }, major_order_again);
    expect(receipt).toMatchObject({ totalAmount: 121.5, operation2: '' });
    expect(receipt.orderTitle).toBeUndefined();
  });
});

describe('the amounts', () => {
  const baskets = {
    totalBasketAmount: 30,
    basketList: [
      { basketName: '蓝筐', basketType: 1, basketCount: 0, basketUnitPrice: 10, basketAmount: 0 },
      { basketName: '红筐', basketType: 2, basketCount: 3, basketUnitPrice: 10, basketAmount: 30 },
    ],
  };

  // The zeros are strings that the code sets itself; nothing of the sale's own 121.5 or its
  // payments gets through.
  test('of a void order are nothing', () => {
    expect(lay({ ...sale, enable: false }, major_order_again)).toMatchObject({
      refundableAmount: '0',
      actualRefundAmount: '0',
      paymentAmountList: [],
    });
  });

  // The same record gives two refunds: a first cash print takes actualRefundAmount, 80, and a
  // reprint takes refundAmount, 100. The refundable amount is the original 121.5 in both.
  test('of a return tell what was paid out', () => {
    const record = {
      ...sale,
      orderStatus: 25,
      refundAmount: 100,
      actualRefundAmount: 80,
      returnPaymentAmount: 20,
    };
    const amounts = { refundableAmount: 121.5, returnPaymentAmount: 20, paymentAmountList: [] };
    expect(lay(record)).toMatchObject({ ...amounts, actualRefundAmount: 80 });
    expect(lay(record, major_order_again)).toMatchObject({ ...amounts, actualRefundAmount: 100 });
  });

  // On a first print the 30 put into the balance blanks the total and empties the payments, which
  // works because those fields are spread last in getSaleAmounts.
  test('that went into the prepaid balance take the place of the payment', () => {
    const record = { ...sale, prestoreAmount: '30', remainPrestoreAmount: 80 };
    expect(lay(record)).toMatchObject({
      totalAmount: '',
      paymentAmountList: [],
      prestoreAmount: '30',
      remainPrestoreAmount: 80,
      endDate: '2024-05-10 04:12:35',
    });
    // A reprint skips the prepaid balance, so the total is back.
    expect(lay(record, major_order_again)).toMatchObject({ totalAmount: 121.5 });
  });

  // An actual refund of '0' is not above zero but not empty either. Together with baskets worth
  // 30, that makes a first print take totalAmount, 90, instead of the original 121.5.
  test('with baskets, which a reprint knows by their amount alone', () => {
    const record = {
      ...sale,
      basketVO: baskets,
      receiveBasketAmount: 30,
      actualRefundAmount: '0',
      totalAmount: 90,
    };
    // The blue baskets have a count of 0 and drop out before the rows are numbered, so the red
    // ones become number 1.
    expect(lay(record)).toMatchObject({
      showBasket: '收筐记录',
      basketList: [
        {
          index: '1.',
          basketCount: '3个',
          goodsAttrName: '红筐',
          subTotalDepositAmount: '30元',
          basketUnitPrice: '10元/个',
        },
      ],
      totalBasketAmount: 30,
      totalAmount: 90,
    });
    // The 30 now comes from receiveBasketAmount, as the basket list isn't used for a reprint.
    const reprint = lay(record, major_order_again);
    expect(reprint).toMatchObject({ basketList: [], totalBasketAmount: 30, totalAmount: 121.5 });
    // A reprint keeps the payment by method 9 that a first print hides, hence three lines and not
    // two.
    expect(reprint.paymentAmountList).toHaveLength(3);
  });

  // The state is still paid here. The refund title comes from getTotals, as the actual refund of
  // 12 is above zero, and replaces the title that getSaleOperations gave.
  test('of baskets that are worth more than the goods make it a refund', () => {
    const record = { ...sale, basketVO: baskets, refundableAmount: 12, actualRefundAmount: 12 };
    expect(lay(record)).toMatchObject({
      orderTitle: '退款凭证',
      refundableAmount: 12,
      actualRefundAmount: 12,
    });
  });
});

// Turns on the optional parts together, to see that they fit in one receipt and that the fields
// they replace are gone.
test('all that a stall can print', () => {
  setUpIssuer({
    chargeOrderFree: JSON.stringify({ enable: true, showName: '装车费', attribute: '0' }),
    packFee: JSON.stringify({ enable: true, showName: '包装费' }),
    iceWeight: JSON.stringify({ enable: true, showName: '去冰' }),
    showPackWeightByShareAndPrint: '1',
    showPrintSumNumAndWeight: 'true',
    showPrintNum: 'false',
    enablePrintMarketTitle: 'true',
    enable_print_goods_weight: 'true',
    enableOrderQrcode: 'true',
    openTraceability: 'true',
  });
  // A gross weight of 62 less 2 of ice leaves the net 60 that the rows show, and extend5 of 12
  // becomes the memo number 0012.
  const receipt = lay({
    ...sale,
    changeFlag: '2',
    extend5: 12,
    buyerName: '临时客户',
    mainBuyerName: null,
    chargeOrderFree: 8,
    chargeOrderFeeType: 0,
    printSumSaleNum: 5,
    orderItemLst: [
      {
        ...cabbage,
        packWeight: 20,
        grossWeight: 62,
        iceWeight: 2,
        weightUnit: '斤',
        packFee: '3',
        basketCount: 2,
        basketName: '蓝筐',
        basketUnitPrice: 10,
        subTotalDepositAmount: 20,
      },
      { ...potatoes, replenishFlag: true },
    ],
  });
  // The missing sum of the weight prints as empty text, not as zero. The empty first row of the
  // potatoes matches whatever is there; only their net weight matters.
  expect(receipt).toMatchObject({
    reopenOrder: '(改单)',
    memoNo: '0012',
    title: '放心菜',
    titleMarketName: '江北农产品批发市场',
    buyerName: '贵宾客户',
    chargeOrderFee: 8,
    chargeOrderFeeName: '装车费',
    printSumSaleNum: 5,
    printSumSaleWeight: '',
    printSumTotal: 121.5,
    mark: '货品扫码溯源',
    orderItemList: [
      {
        attrList: [
          { key1: '数量:3件', key2: '规格:20', key3: '毛重:62斤' },
          { key1: '去冰:2斤', key2: '净重:60斤', key3: '单价:20' },
          { key1: '货款:60', key2: '交易费:1.5', key3: '包装费:3' },
        ],
        basket: '有筐子',
        basketCount: '数量:2',
        basketUnitPrice: '单价:10',
        subTotalDepositAmount: '筐金额:20',
        subHeaderTotalDepositAmount: '小计：20',
      },
      { saleAmount: '小计：60(补货)', attrList: [{}, { key1: '净重:50斤' }] },
    ],
  });
  // Only the end of the address is compared, so the test doesn't depend on the host.
  expect(receipt.qrCode).toMatch(/\/wx\/credit\?single=1&stallId=9&buyerUid=3&orderNoList=2024051007$/);
  // Each of these gives way to a setting: the count of prints is off, the market's name moves to
  // the title, the sum fields hold the total, and the code takes the place of the key.
  for (const hidden of ['printerCount', 'marketName', 'total', 'key'])
    expect(receipt).not.toHaveProperty(hidden);
});

test('a credit slip has no goods, and what is missing never prints as a word', () => {
  expect(lay({ ...sale, orderType: 5 }).orderItemList).toEqual([]);
  // A line, a basket and a payment list without content stand for a record with gaps. The basket
  // has no count, so it is filtered out.
  const text = JSON.stringify(
    lay({ orderItemLst: [{}], payMethodAmountList: null, basketVO: { basketList: [{}] } }),
  );
  // Searching the whole text finds such a word in a field that no other test looks at; null also
  // stands for a NaN that JSON has converted.
  expect(text).not.toMatch(/undefined|null|NaN|Invalid/);
});
