/*
 * Drives the printing endpoints through `ask`, with a newly opened stall for each test, and checks
 * that the amounts agree with each other. Most figures come from apples at 85.5 apiece: 3 make
 * 256.5 and 2 make 171. `getShowAmount` is the app's own choice of amounts for a receipt, so a
 * balance checked through it covers the backend's fields and the app's reading of them together.
 */
import type { SalePrintData } from '@/core/api/printRecords';
import { num } from '@/core/num';
import { getShowAmount } from '@/printing/bluetooth/getShowAmount';
import { PrinterType } from '@/printing/PrinterType';
import { sumOf } from '../common/sumOf';
import { BLUE, by, CASH, openWatchedStall, PRESTORE, pay } from '../testing/testStall';

const blue = (basketCount: number) => ({ basketVoList: [{ ...BLUE, basketCount }] });

/** What the receipt asks for, less what it says was paid or is owed. */
function missingOn(sale: SalePrintData, printerType: PrinterType.major_cash | PrinterType.major_order_again) {
  const { totalAmount, payableAmount, paymentAmountList, creditAmount } = getShowAmount(sale, printerType);
  // 0 means that the receipt explains its whole sum. With 250 due, 150 on credit and 100 in cash,
  // 250 - 150 - 100 = 0.
  return num.minus(
    payableAmount ?? totalAmount,
    creditAmount,
    sumOf(paymentAmountList ?? [], ({ amount }) => Number(amount)),
  );
}

// Each case gives its name, what the checkout adds to the buyer, and the fields it must lead to.
// The discount case: 256.5 - 6.5 = 250, and 100 in cash leaves 150 on credit. In the basket case
// 256.5 + 3.5 = 260 is due and 230 comes in cash, so the two baskets have to cover 30.
test.each<[string, object, object]>([
  ['paid', by(CASH, 256.5), { orderStatus: 10, payStatus: 5, creditAmount: 0 }],
  ['put on credit', {}, { orderStatus: 1, payStatus: 15, creditAmount: 256.5 }],
  [
    'paid in part, less a discount',
    { ...by(CASH, 100), discountAmount: 6.5 },
    { orderStatus: 5, payStatus: 20, originOrderSaleAmount: 256.5, orderSaleAmount: 250, creditAmount: 150 },
  ],
  ['paid with baskets and more than it cost', { ...blue(2), ...by(CASH, 230), overchargeAmount: 3.5 }, {}],
])(
  'the receipt of an order that was %s adds up, printed at once or again',
  async (_name, checkout, expected) => {
    const { ask, orderApples, checkOut, withBaskets: buyer } = await openWatchedStall();
    // `before` is taken ahead of the order, while `buyer.creditAmount` is read again after the
    // checkout. In the credit case the two must differ by 256.5, so reading both at the end would
    // prove nothing.
    const { personId: buyerUid, creditAmount: before } = buyer;
    const orderNo = await orderApples(3, { buyerUid });
    await checkOut(orderNo, { buyerUid, ...checkout });
    const { data } = await ask(`GET saas orderPrint/orderPay/${orderNo}`);
    expect(data).toMatchObject({
      todayNo: 1,
      buyerName: buyer.name,
      cashierName: '陈立',
      beforeCreditAmount: before,
      ...expected,
      buyerCreditAmount: buyer.creditAmount,
      orderItemLst: [{ goodsAttrName: '苹果', saleNumber: 3, originOrderSaleAmount: 256.5 }],
    });
    expect(missingOn(data, PrinterType.major_cash)).toBe(0);
    // A reprint comes without `basketVO`, so here baskets can balance the sum only as one of the
    // payments.
    const again = (await ask(`GET main orderPrinter/v408/orderInfoReprint?orderNo=${orderNo}`)).data;
    expect(missingOn(again, PrinterType.major_order_again)).toBe(0);
  },
);

test('a reprint tells what was repaid since', async () => {
  const { ask, orderApples, checkOut, withPrestore: buyer } = await openWatchedStall();
  const buyerUid = buyer.personId;
  const orderNo = await orderApples(3, { buyerUid });
  // 256.5 - 56.5 leaves 200 open, which the repayment below lowers by 10 of discount and 50 of
  // prepaid money, to 140.
  await checkOut(orderNo, { buyerUid, ...by(CASH, 56.5) });
  const repayment = { buyerUid, orderNoList: [orderNo], discountAmount: 10, ...by(PRESTORE, 50) };
  const { uuid } = (await ask('POST saas repayment/add', repayment)).data;
  const again = (await ask(`GET main orderPrinter/v408/orderInfoReprint?orderNo=${orderNo}`)).data;
  // The later payment joins the one from the checkout. The discount isn't listed as a payment; it
  // lowers what is payable.
  expect(again).toMatchObject({
    creditAmount: 140,
    payMethodAmountList: [
      { payMethod: CASH, amount: 56.5 },
      { payMethod: PRESTORE, amount: 50 },
    ],
  });
  expect(missingOn(again, PrinterType.major_order_again)).toBe(0);
  // The repayment's own receipt starts from the debt of 200, not from the 256.5 that the goods
  // cost: 200 - 10 = 190 is payable. The order's full amount appears only in `orderList`.
  expect((await ask(`GET main orderPrinter/v330/orderRepay/${uuid}`)).data).toMatchObject({
    totalAmount: 200,
    totalDiscountAmount: 10,
    payableAmount: 190,
    usePrestoreAmount: 50,
    buyerName: buyer.name,
    cashierName: '陈立',
    remainPrestoreAmount: buyer.prestoreAmount,
    orderList: [{ todayNo: 1, originOrderSaleAmount: 256.5, orderItemLst: [{ goodsAttrName: '苹果' }] }],
  });
});

test('a return tells what it takes off the debt and what is paid out', async () => {
  const { ask, line, order, orderApples, checkOut, withBaskets: buyer } = await openWatchedStall();
  const buyerUid = buyer.personId;
  const sold = await orderApples(3, { buyerUid });
  await checkOut(sold, { buyerUid, ...by(CASH, 156.5) });
  // Read after the sale has left 100 on credit and before the return lowers it; later the same
  // field would already hold the new debt.
  const owed = buyer.creditAmount;
  const lines = [line('苹果', { saleNumber: 2 })];
  const fields = { strategyEnum: 'RETURN_ORDER', originOrderNo: sold, buyerUid, cartId: 2 };
  const { orderNo } = (await ask('POST saas order/add', order(lines, fields))).data;
  // Of the 171 that the two apples are worth, 71 is paid out, so the other 100 goes against the
  // debt.
  await ask('POST saas order/v650/returnCashier', { ...pay(71, orderNo), buyerUid, originOrderNo: sold });
  const { data } = await ask(`GET saas orderPrint/orderPay/${orderNo}`);
  expect(data).toMatchObject({
    orderStatus: 25,
    refundPayMethod: CASH,
    beforeCreditAmount: owed,
    buyerCreditAmount: owed - 100,
  });
  expect(getShowAmount(data, PrinterType.major_cash)).toMatchObject({
    refundableAmount: 171,
    returnPaymentAmount: 100,
    actualRefundAmount: 71,
  });
});

test('a settled memo order keeps its slips, and the next order has the next ticket', async () => {
  const { ask, line, order, orderApples, checkOut } = await openWatchedStall();
  // Months count from 0 in `Date.UTC`, so 4 is May. The time is sent as text and expected back as
  // a number.
  const deliveryTime = String(Date.UTC(2027, 4, 21));
  const memo = order([line('苹果', { saleNumber: 2, remark: '要红的' })], { deliveryTime, remark: '早送' });
  const { orderNo } = (await ask('POST saas order/memo/add', memo)).data;
  // These fields must come back three times: from the memo view, at the top of the receipt and in
  // its `memoOrderVoList`.
  const slip = { extend5: 1, remark: '早送', deliveryTime: Number(deliveryTime), createName: '陈立' };
  const goods = [{ goodsAttrName: '苹果', remark: '要红的', extend3: '元/箱', goodsAmount: 171 }];
  const view = await ask(`GET saas cartMemo/app/view?orderNo=${orderNo}`);
  expect(view.data).toMatchObject({ ...slip, orderSaleAmount: 171, productVOList: goods });
  // The memo is taken out for payment before the checkout, and the same `orderNo` serves for both
  // and for the receipt.
  await ask('POST saas cartMemo/forPay', { buyerUid: 0, orderNoList: [orderNo] });
  await checkOut(orderNo, by(CASH, 171));
  expect((await ask(`GET saas orderPrint/orderPay/${orderNo}`)).data).toMatchObject({
    ...slip,
    orderType: 7,
    todayNo: 1,
    memoOrderVoList: [{ ...slip, orderItemLst: goods }],
  });
  // The settled memo holds ticket 1, so an order made after it must get 2.
  expect((await ask(`GET saas orderPrint/orderPay/${await orderApples()}`)).data.todayNo).toBe(2);
});

test('the phone minimal edition gets the same sale under its own names', async () => {
  const { ask, line, order, checkOut } = await openWatchedStall();
  // 3 * 85.5 = 256.5 for the goods and 3 * 0.5 = 1.5 for the fee make the 258 paid below. The line
  // is expected without the fee, the order's total with it.
  const apples = line('苹果', { saleNumber: 3, unitTradeFee: 0.5 });
  const { orderNo } = (await ask('POST saas order/add', order([apples]))).data;
  await checkOut(orderNo, by(CASH, 258));
  expect((await ask(`GET main vrnOrder/sale/v3140/view/${orderNo}`)).data).toMatchObject({
    todayNo: 1,
    cashierName: '陈立',
    orderTradeFee: 1.5,
    orderSaleAmount: 258,
    creditAmount: 0,
    productVOList: [
      { attrName: '苹果', goodsKindType: 1, saleNumber: 3, unitPrice: 85.5, originOrderSaleAmount: 256.5 },
    ],
  });
});

test('every print of an order is counted', async () => {
  const { ask, orderApples } = await openWatchedStall();
  const body = { orderNo: await orderApples(), roleName: 'stall_cashier', payStatus: 5 };
  const count = async () =>
    (await ask('POST main orderPrinter/getSaleBillPrintCount', body)).data.printerCount;
  // The elements are awaited from left to right, so the second request starts after the first has
  // been counted.
  expect([await count(), await count()]).toEqual([1, 2]);
});
