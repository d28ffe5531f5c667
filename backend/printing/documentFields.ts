/*
 * Builds the fields that templates are filled with, for sales, memo slips, repayments and returned
 * baskets. Each exported function takes a record, brings it into printable shape where needed, and
 * adds the stall's head, the lines and the sums as finished texts. The stall's configuration
 * decides along the way which weights, sums and fee names appear. Small helpers for lines, fees,
 * payments and baskets are shared, so a change to one of them shows on several documents.
 */
import dayjs from 'dayjs';
import { asNumbers } from '@/core/api/asNumbers';
import type { PayMethodAmount } from '@/core/api/orderApi';
import type { MemoLine, OrderFee, SaleLine, SettledMemo } from '@/core/api/printRecords';
import { getStatusWaterMark, getTimeDesc, STATUS_WATER_MARK_TEXT } from '@/core/constants';
import { num, type Operand } from '@/core/num';
import { getShowAmount } from '@/printing/bluetooth/getShowAmount';
import { PrinterType } from '@/printing/PrinterType';
import { type Call, configuration, payMethodName, stallRecord } from '../call';
import { sumOf } from '../common/sumOf';
import type { JsonRecord } from '../protocol';
import type { Order, Repayment } from '../records';
import { balanceFields, showsSums, showsWeight } from './printSettings';
import { repaymentToPrint } from './repaymentToPrint';
import { saleToPrint, saleToReprint } from './saleToPrint';

// The backend's own documents, as fields of the templates that the cloud service lays out too.

const formatTime = (time: Operand): string => (time ? dayjs(Number(time)).format('YYYY-MM-DD HH:mm:ss') : '');
/**
 * 7 becomes 0007 and 12345 stays whole, while 0 or a missing number leaves the place blank.
 */
const fourDigits = (number: unknown): string => (number ? String(number).padStart(4, '0') : '');

function stallFields(call: Call) {
  const { name, address, stallPhone } = stallRecord(call, call.session.stallId);
  return { stallName: name, address, stallTelephone: stallPhone, printerTime: formatTime(call.now) };
}

/** 3箱(60斤) */
export function describeQuantity(call: Call, line: SaleLine): string {
  const { saleNumber, saleWeight, numberUnit, productWeightUnit } = line;
  const count = Number(saleNumber) ? `${saleNumber}${numberUnit ?? ''}` : '';
  // A weight of zero is never told. Without a count the weight stands alone, as 60斤, whatever the
  // stall has set; beside a count, showsWeight decides.
  const isWeightTold = Number(saleWeight) && (!count || showsWeight(call, line));
  const weight = isWeightTold ? `${saleWeight}${productWeightUnit ?? ''}` : '';
  return count && weight ? `${count}(${weight})` : count || weight;
}

/**
 * These keys name both the amounts on a line and the entries of the stall's configuration. Their
 * order is the order on paper.
 */
const FEES = ['tradeFee', 'packFee', 'billFee'] as const;
type Fees = Pick<SaleLine, (typeof FEES)[number]>;

/**
 * The configuration keeps each fee as JSON text. Parsing throws if the entry is missing, so the
 * stall needs one for every fee that gets printed.
 */
const feeName = (call: Call, key: (typeof FEES)[number] | 'chargeOrderFree'): string =>
  JSON.parse(configuration(call).config[key]).showName;

/** What was charged beside the goods, also if the stall has given it up since. */
const feeTexts = (call: Call, fees: Fees): string[] =>
  FEES.filter((key) => Number(fees[key])).map((key) => `${feeName(call, key)}:${fees[key]}`);

/**
 * Takes the call first and returns the function for map, which sales and the orders of a repayment
 * both use. The index counts from 0, so the first line reads 1. A line without baskets gets none
 * of the basket fields.
 */
const receiptLine = (call: Call) => (line: SaleLine, index: number) => ({
  goodsAttrName: `${index + 1}.${line.goodsAttrName}`,
  saleAmount: `小计:${line.originOrderSaleAmount}${line.isIncludeTrade ? '(包)' : ''}`,
  attrList: [
    {
      key1: `数量:${describeQuantity(call, line)}`,
      key2: `单价:${line.unitPrice ?? 0}`,
      key3: `货款:${line.goodsAmount}`,
    },
    { key1: feeTexts(call, line).join('  ') },
  ],
  remark: line.remark,
  ...(line.basketCount && {
    basket: '有筐子',
    basketName: line.basketName,
    basketCount: `数量:${line.basketCount}`,
    basketUnitPrice: `单价:${line.basketUnitPrice}`,
    subTotalDepositAmount: `筐金额:${line.subTotalDepositAmount}`,
  }),
});

/** The fee on the whole order, if the buyer pays it. */
const orderFee = (call: Call, { chargeOrderFree, chargeOrderFeeType }: OrderFee) =>
  chargeOrderFeeType === 0 && {
    chargeOrderFee: chargeOrderFree,
    chargeOrderFeeName: feeName(call, 'chargeOrderFree'),
  };

/**
 * Only the first payment carries the title; those after it start with ten blanks in its place.
 */
const paymentLines = (call: Call, payments: readonly PayMethodAmount[]) =>
  payments.map(({ payMethod, amount }, index) => ({
    paymentTitle: index ? ' '.repeat(10) : '实    付:',
    paymentAmount: amount,
    paymentMethod: `(${payMethodName(call, payMethod)})`,
  }));

/**
 * Asks for nothing but the list, so a sale's checkout, a repayment and a return of baskets can all
 * use it.
 */
const basketLines = ({ basketVoList }: Pick<Repayment, 'basketVoList'>) =>
  basketVoList.map(({ basketName, basketCount, basketUnitPrice, basketAmount }, index) => ({
    index: `${index + 1}.`,
    basketName,
    basketCount: `${basketCount}个`,
    basketUnitPrice: `${basketUnitPrice}元/个`,
    subTotalDepositAmount: `${basketAmount}元`,
  }));

export interface SaleCopy {
  /** Whom the copy is for. */
  billName: string;
  /**
   * Chooses the source of the data, saleToReprint or saleToPrint, and also the printer type by
   * which getShowAmount picks the amounts.
   */
  isReprint: boolean;
  /** How often the order was printed, with this time. */
  printerCount: number;
}

/**
 * Without a copy given, this is the first print of the buyer's own copy.
 */
export function saleFields(call: Call, order: Order, copy: Partial<SaleCopy> = {}): JsonRecord {
  const { billName = '买家联', isReprint = false, printerCount = 1 } = copy;
  const sale = isReprint ? saleToReprint(call, order) : saleToPrint(call, order);
  const state = asNumbers({ ...sale }, [
    'orderStatus',
    'payStatus',
    'createTime',
    'updateTime',
    'deliveryTime',
  ]);
  // Must be known before getTimeDesc, which reads it along with the state. It also picks the
  // title.
  const statusWatermark = getStatusWaterMark(state);
  const { timeDesc, time } = getTimeDesc({ ...state, statusWatermark });
  const { major_order_again, major_cash } = PrinterType;
  // Two amounts are taken out because they leave in another form: the payments as lines, the
  // discount as totalDiscountAmount. The others are passed on under their own names.
  const { paymentAmountList, orderDiscountAmount, ...amounts } = getShowAmount(
    sale,
    isReprint ? major_order_again : major_cash,
  );
  // Without a buyerUid the receipt greets a 贵宾客户 and tells no balance. Baskets are listed only if
  // the sale has a basketVO and the order a checkout. The amounts are spread after the total and
  // the order's fee, so a field of the same name would replace those.
  return {
    ...stallFields(call),
    orderTitle: STATUS_WATER_MARK_TEXT[statusWatermark],
    todayNo: fourDigits(sale.todayNo),
    memoNo: fourDigits(sale.extend5),
    billName,
    buyerName: sale.buyerUid ? sale.buyerName : '贵宾客户',
    remark: sale.remark,
    operation1: timeDesc.replace(':', ''),
    operateTime1: time,
    printerCount: `第${printerCount}次打印`,
    orderItemList: sale.orderItemLst?.map(receiptLine(call)),
    ...orderFee(call, sale),
    total: sale.originOrderSaleAmount,
    ...(showsSums(call) && {
      printSumSaleNum: sale.printSumSaleNum,
      printSumSaleWeight: sale.printSumSaleWeight,
    }),
    basketList: sale.basketVO && order.checkout ? basketLines(order.checkout) : [],
    ...amounts,
    totalDiscountAmount: orderDiscountAmount,
    paymentAmountList: paymentLines(call, paymentAmountList ?? []),
    ...(sale.buyerUid ? balanceFields(call, sale) : undefined),
    cashierName: sale.cashierName,
  };
}

/** What a slip tells beside the goods. */
export interface SlipKind {
  /**
   * Adds the unit price behind the quantity of each line.
   */
  hasPrices: boolean;
  /**
   * Adds the sums of goods and fees, the fee on the order and the final amount.
   */
  hasTotal: boolean;
  name?: string;
}

/**
 * With prices, 3箱(60斤) at 5 per 斤 reads "3箱(60斤) x 5元/斤"; without them it ends after the quantity.
 */
function slipLine(call: Call, line: SaleLine & MemoLine, index: number, { hasPrices }: SlipKind) {
  return {
    index: `${index + 1}.`,
    goodsAttrName: line.goodsAttrName,
    supplierName: line.supplierName,
    batchCarNo: fourDigits(line.batchCarNo),
    saleDetail: `${describeQuantity(call, line)}${hasPrices ? ` x ${line.unitPrice}${line.extend3}` : ''}`,
    remark: line.remark,
  };
}

/** The goods, and what the total holds beside them. */
function slipTotals(call: Call, { orderGoodsAmount, orderItemLst }: SettledMemo): JsonRecord {
  const lines = orderItemLst ?? [];
  // Adds up one field over all lines, a missing value counting as 0. Trade fees of 3 and 2 make
  // one entry of 5, deposits of 40 follow on a new line as 押筐:40, and sums of zero are left out.
  const total = (key: keyof Fees | 'subTotalDepositAmount') => sumOf(lines, (line) => Number(line[key] ?? 0));
  const fees = { tradeFee: total('tradeFee'), packFee: total('packFee'), billFee: total('billFee') };
  const deposits = total('subTotalDepositAmount');
  return {
    orderGoodsAmount: `${orderGoodsAmount}元`,
    orderTradeFee: [...feeTexts(call, fees), ...(deposits ? [`押筐:${deposits}`] : [])].join('\n'),
  };
}

/**
 * The heading is the name of the kind if it has one. Otherwise a memo with a number goes without,
 * and one that has none is called 码单.
 */
export const memoFields = (call: Call, memo: SettledMemo, kind: SlipKind): JsonRecord => ({
  ...stallFields(call),
  memoName: kind.name ?? (memo.extend5 ? undefined : '码单'),
  memoNo: fourDigits(memo.extend5),
  buyerName: memo.buyerUid ? memo.buyerName : undefined,
  remark: memo.remark,
  orderItemList: memo.orderItemLst?.map((line, index) => slipLine(call, line, index, kind)),
  ...(kind.hasTotal && { ...slipTotals(call, memo), ...orderFee(call, memo) }),
  // Whoever packs the goods counts them in any case.
  ...((showsSums(call) || !(kind.hasPrices || kind.hasTotal)) && { orderSaleNumber: memo.orderSaleNumber }),
  ...(showsSums(call) && { orderSaleWeight: memo.orderSaleWeight }),
  ...(kind.hasTotal && { orderSaleAmount: `${memo.orderSaleAmount}元` }),
  createName: memo.createName,
  createTime: formatTime(memo.createTime),
});

/**
 * The plain data is spread early, so that the entries written out below it, such as orderList,
 * replace the raw ones of the same name. Moving the spread down would undo the formatting. Any
 * refundable amount other than zero makes it a voucher for a refund.
 */
export function repaymentFields(call: Call, repayment: Repayment): JsonRecord {
  const data = repaymentToPrint(call, repayment);
  return {
    ...stallFields(call),
    ...data,
    ...balanceFields(call, data),
    orderTitle: data.refundableAmount ? '退款凭证' : '还款凭证',
    billName: '买家联',
    operation1: '支付时间',
    operateTime1: formatTime(data.cashierTime),
    printerTime: formatTime(call.now),
    orderList: data.orderList?.map((order, index) => ({
      index: `${index + 1}.`,
      todayNo: `票号: ${fourDigits(order.todayNo)}`,
      billTime: formatTime(order.orderCreateTime),
      saleAmount: `小计：${order.originOrderSaleAmount}`,
      repayAmount: order.lastRepayAmount,
      orderItemList: order.orderItemLst?.map(receiptLine(call)),
      ...orderFee(call, order),
    })),
    basketList: basketLines(repayment),
    paymentAmountList: paymentLines(call, repayment.payMethodAmountList),
  };
}

/**
 * Tells what returned baskets have brought the buyer. The part set against the debt is the
 * difference of two balances: 500 before and 380 after make a creditAmount of 120.
 */
export function basketFields(call: Call, collection: Repayment): JsonRecord {
  const { basketVO, actualRefundAmount, ...data } = repaymentToPrint(call, collection);
  return {
    ...stallFields(call),
    buyerName: data.buyerName,
    operateTime: formatTime(data.cashierTime),
    basketList: basketLines(collection),
    totalBasketAmount: basketVO?.totalBasketAmount,
    creditAmount: num.minus(data.beforeCreditAmount, data.buyerCreditAmount),
    refundAmount: actualRefundAmount,
    prestoreAmount: data.prestoreAmount,
    ...balanceFields(call, data),
    cashierName: data.cashierName,
  };
}
