import type { MemoPrintData } from '@/core/api/printRecords';
import { PrinterType } from '@/printing/PrinterType';
import { at, cabbage, potatoes, setUpIssuer } from '@/testing/receipts';
import { createCloudPrintJobs } from '../createCloudPrintJobs';
import { createPrinterData } from '../createPrinterData';
import { memoGoodsTemplate, memoPriceTemplate, memoTemplate, memoTotalAmountTemplate } from './memoTemplate';

const stallName = '青禾蔬菜商行';

/** The fields of the first receipt that a document gets, without those that have no value and so don't travel. */
function lay(job: Parameters<typeof createPrinterData>[0]) {
  const [first] = createCloudPrintJobs(createPrinterData(job));
  return JSON.parse(JSON.stringify('template' in first ? first.template : first));
}

beforeEach(() => setUpIssuer({ adContent: '诚信经营' }));

test('the receipt of a repayment', () => {
  const receipt = lay({
    printerType: PrinterType.major_repayment,
    data: {
      stallName,
      buyerName: '王小明',
      buyerUid: '3',
      cashierTime: at(5, 1, 2),
      cashierName: '陈立',
      orderList: [
        {
          todayNo: 7,
          orderCreateTime: at(4, 12),
          cashierTime: at(4, 13),
          orderItemLst: [cabbage],
          originOrderSaleAmount: 61.5,
          orderSaleAmount: 60,
          lastRepayAmount: 60,
        },
      ],
      basketVO: {
        basketList: [
          { basketName: '蓝筐', basketType: 1, basketCount: 1, basketUnitPrice: 10, basketAmount: 10 },
        ],
        totalBasketAmount: 10,
      },
      totalAmount: 60,
      discountAmount: 2,
      totalDiscountAmount: 2,
      payableAmount: 58,
      actualPaymentAmount: 48,
      payMethodAmountList: [{ payMethod: 1, amount: 48 }],
      beforeCreditAmount: '60',
      buyerCreditAmount: 0,
      printerTime: at(5, 1, 3),
    },
  });
  expect(receipt).toEqual({
    tmpcode: 'ORDER_REPAY_V640',
    orderTitle: '还款凭证',
    cashierName: '陈立',
    address: 'A区12号',
    stallTelephone: '',
    key: '诚信经营',
    marketName: '江北农产品批发市场',
    actualRefundAmount: '',
    alreadyRepayAmount: '',
    billName: '买家联',
    endDate: '2024-05-10 05:01:03',
    beforeCreditAmount: '60',
    buyerCreditAmount: '0',
    buyerName: '王小明',
    operateTime1: '2024-05-10 05:01:02',
    operation1: '支付时间',
    payableAmount: 58,
    paymentAmount: 48,
    paymentAmount1: 48,
    paymentAmountList: [{ paymentTitle: '实    付：', paymentAmount: 48, paymentMethod: '(现金)' }],
    printerTime: '2024-05-10 05:01:03',
    stallName,
    totalAmount: 60,
    totalDiscountAmount: 2,
    totalBasketAmount: 10,
    showBasket: '收筐记录',
    basketList: [
      {
        basketCount: 1,
        basketName: '蓝筐',
        basketType: 1,
        basketUnitPrice: 10,
        index: '1.',
        subTotalDepositAmount: 10,
      },
    ],
    prestoreAmount: '',
    orderList: [
      {
        index: '1.',
        amount: 60,
        billTime: '2024-05-10 04:12:00',
        orderTime: '2024-05-10 04:13:00',
        saleAmount: '小计：61.5',
        repayAmount: 60,
        showItem: '购货列表',
        todayNo: '票号: 0007',
        total: 61.5,
        orderItemList: [
          {
            goodsAttrName: '1.上海青',
            saleAmount: '小计:61.5',
            key11: '数量:3件',
            key12: '单价:20',
            key13: '货款:60',
            key21: '交易费:1.5',
          },
        ],
      },
    ],
  });
});

test('the receipt for collected baskets', () => {
  setUpIssuer({ qrcodeForBasicApp: 'https://shop', adContentForBasicApp: '欢迎再来' });
  jest.useFakeTimers({ now: at(6, 0, 1) });
  const receipt = lay({
    printerType: PrinterType.buyer_collect_basket,
    data: {
      stallName,
      buyerName: '临时客户',
      operaTime: at(6, 0),
      basketVoList: [
        { basketName: '蓝筐', basketType: 1, basketCount: 3, basketUnitPrice: 10, basketAmount: 30 },
      ],
      totalBasketAmount: 30,
      creditAmount: 20,
      refundAmount: 10,
      refundPayMethod: '1',
      beforeCreditAmount: 20,
      buyerCreditAmount: 20,
    },
  });
  jest.useRealTimers();
  expect(receipt).toEqual({
    tmpcode: 'BASKET_REPAY_V640',
    address: 'A区12号',
    stallTelephone: '',
    qrCode: 'https://shop',
    mark: '欢迎再来',
    marketName: '江北农产品批发市场',
    totalBasketAmount: 30,
    buyerName: '贵宾客户',
    cashierName: '陈立',
    operateTime: '2024-05-10 06:00:00',
    printerTime: '2024-05-10 06:00:01',
    stallName,
    creditAmount: 20,
    refundAmount: 10,
    refundPayMethod: '现金',
    basketList: [
      {
        basketCount: '3个',
        basketName: '蓝筐',
        basketType: 1,
        basketUnitPrice: '10元/个',
        index: '1.',
        subTotalDepositAmount: '30元',
      },
    ],
    endDate: '2024-05-10 06:00:01',
    beforeCreditAmount: '',
    buyerCreditAmount: '20',
  });
});

describe('memo slips', () => {
  const memo: MemoPrintData = {
    orderNo: 'M1',
    extend5: 12,
    buyerUid: 3,
    buyerName: '王小明',
    plateNumber1: '鄂A12345',
    personName: '周敏',
    createTime: at(4, 12),
    productVOList: [
      { ...cabbage, batchId: 4, extend3: '元/件' },
      { ...potatoes, categoryName: '根茎', remark: '大的' },
    ],
    orderGoodsAmount: 120,
    orderTradeFee: 1.5,
    orderSaleAmount: 121.5,
    orderSaleNumber: 5,
    orderSaleWeight: 110,
  };
  const read = (data: MemoPrintData) => {
    const slip = createPrinterData({ printerType: PrinterType.memo, data: { stallName, ...data } });
    if (slip.printerType !== PrinterType.memo) throw new Error('This is no memo order');
    return slip;
  };

  test('with prices and totals', () => {
    setUpIssuer({ enableMemoBarcode: 'true' });
    expect(JSON.parse(JSON.stringify(memoTemplate(read(memo))))).toEqual({
      tmpcode: 'MEMO_V507',
      small: '1',
      barCode: '01M1',
      orderTradeFee: '交易费：1.5元',
      orderSaleAmount: '121.5元',
      orderGoodsAmount: '120元',
      memoNo: '0012',
      stallName,
      buyerName: '王小明(鄂A12345)',
      orderItemList: [
        {
          index: '1.',
          goodsAttrName: '上海青',
          supplierName: '老周',
          batchCarNo: '0012',
          saleDetail: '3件x20元/件',
          orderGoodsAmount: '货款: 60元',
        },
        {
          index: '2.',
          goodsAttrName: '土豆',
          batchCarNo: '根茎',
          saleDetail: '2袋(50斤)x1.2',
          remark: '大的',
          orderGoodsAmount: '货款: 60元',
        },
      ],
      createName: '周敏',
      createTime: '2024-05-10 04:12:00',
      marketName: '江北农产品批发市场',
    });
  });

  test('each show their part of the money', () => {
    const slip = read({ ...memo, deliveryTime: at(15, 0) });
    const show = (template: typeof memoTemplate) => {
      const { orderItemList, ...fields } = template(slip);
      return { saleDetail: orderItemList[0].saleDetail, ...fields };
    };
    expect(show(memoPriceTemplate)).toMatchObject({ saleDetail: '3件x20元/件', small: '1' });
    expect(show(memoPriceTemplate)).not.toHaveProperty('orderSaleAmount');
    expect(show(memoTotalAmountTemplate)).toMatchObject({ saleDetail: '3件', orderSaleAmount: '121.5元' });
    expect(show(memoGoodsTemplate)).toMatchObject({
      memoName: '[货品联]',
      saleDetail: '3件',
      big: '0012',
      orderSaleNumber: 5,
      createTime: '\n送达日期:2024-05-10',
    });
    expect(show(memoGoodsTemplate)).not.toHaveProperty('orderSaleAmount');
  });

  test('after a sale show the memo order that it was, or else the sale', () => {
    setUpIssuer({ dockGoodsPrintSmallMode: 'true' });
    const sold = { orderItemLst: [cabbage], buyerUid: 3, buyerPlateNumber: '鄂A12345', createName: '陈立' };
    const print = (orderType: number) =>
      createPrinterData({
        printerType: PrinterType.cashMemo,
        data: {
          ...sold,
          stallName,
          orderNo: 'A1',
          buyerName: '王小明',
          orderType,
          memoOrderVoList: [{ ...sold, orderNo: 'M1', extend5: 12, buyerName: '小王' }],
        },
      });
    expect(print(7)).toMatchObject({ orderNo: 'M1', extend5: 12, buyerName: '小王(鄂A12345)', stallName });
    expect(print(1)).toMatchObject({ orderNo: 'A1', buyerName: '王小明(鄂A12345)', createdBy: '陈立' });
  });
});

test.each([
  [{}, { key: '诚信经营' }],
  [
    { qrcodeForBasicApp: 'https://a.example', adContentForBasicApp: '扫码' },
    { qrCode: 'https://a.example', mark: '扫码' },
  ],
  [{ qrcodeForBasicApp: 'https://a.example' }, {}],
  [{ adContentForBasicApp: '扫码' }, {}],
])('the foot of a basket receipt with the settings %j is %j', (config, foot) => {
  setUpIssuer({ adContent: '诚信经营', ...config });
  const data = { stallName, buyerName: '王小明', key: '诚信经营' };
  const { qrCode, mark, key } = lay({ printerType: PrinterType.buyer_collect_basket, data });
  expect(JSON.parse(JSON.stringify({ qrCode, mark, key }))).toEqual(foot);
});
