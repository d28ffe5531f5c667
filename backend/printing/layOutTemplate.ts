/*
 * Turns a record of loosely typed fields into the rows of a receipt or slip. `layOutTemplate`
 * picks a builder by its code, and the builder lists its rows in the order of the paper, with
 * undefined wherever a field has nothing to say. Those gaps are filtered out at the end, so a
 * builder can name fields that only some documents carry. The small helpers decide what counts as
 * nothing, and nearly every value passes through them, as nothing checks the fields beforehand.
 */
import type { JsonRecord } from '../protocol';
import type { PlainRow } from './PlainRow';

// The templates of the cloud service. Each lays out the fields that come with it; what is missing leaves no trace.

type Rows = (PlainRow | undefined)[];

/**
 * Null, booleans and objects become empty text, so they count as missing. The number 0 becomes
 * '0', which is not empty and stays; only `labelled` drops it.
 */
const toText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value).trim() : '';
/**
 * A missing or malformed list acts as an empty one. What stands inside an array is not checked.
 */
const toList = (value: unknown): JsonRecord[] => (Array.isArray(value) ? value : []);

/**
 * Either side is enough for a row: an empty `text` with an `end` still prints, as the fee of a
 * receipt does.
 */
const row = (text: string, end?: string): PlainRow | undefined => (text || end ? { text, end } : undefined);
const bold = (text: string, end?: string): PlainRow | undefined =>
  text || end ? { text, end, look: 'bold' } : undefined;
/**
 * One object shared by all documents, so whoever gets the rows must not change it.
 */
const rule: PlainRow = { text: '', look: 'rule' };
const centered = (text: unknown): PlainRow | undefined =>
  toText(text) ? { text: toText(text), look: 'centered' } : undefined;

/** A value behind its label. Amounts of 0 say nothing. */
const labelled = (label: string, value: unknown): string =>
  toText(value) && toText(value) !== '0' ? `${label}${toText(value)}` : '';

/**
 * Stands in every template, below the row that names the document. The stall name is the only row
 * with the look of a title.
 */
const heading = (fields: JsonRecord): Rows => [
  centered(fields.title),
  centered(fields.titleMarketName),
  fields.stallName ? { text: toText(fields.stallName), look: 'title' } : undefined,
];

/**
 * The two blanks matter: `fitRow` breaks a long row there and keeps the figures whole. Empty
 * values leave no gap, so '3', '' and 85.5 give '3  85.5'.
 */
const texts = (...values: unknown[]): string => values.map(toText).filter(Boolean).join('  ');

/** The figures of a line stand in `attrList`, or in the line itself as key11, key12 and so on. */
function figuresOf(line: JsonRecord): string[] {
  const rows = toList(line.attrList).map(({ key1, key2, key3 }) => texts(key1, key2, key3));
  // Up to five rows of three figures: `key11` to `key13` make the first, `key21` to `key23` the
  // second.
  const own = ['1', '2', '3', '4', '5'].map((index) =>
    texts(line[`key${index}1`], line[`key${index}2`], line[`key${index}3`]),
  );
  // Both sources are read and joined, those of `attrList` first. Rows without a figure drop out
  // here.
  return [...rows, ...own].filter(Boolean);
}

/**
 * Takes up to five kinds of rows for one line of goods. The name and its amount share a row, so a
 * long name pushes the amount to a row below. Basket rows depend on `basket` being set, not on the
 * figures of the baskets.
 */
const goodsOfReceipt = (lines: unknown): Rows =>
  toList(lines).flatMap((line) => [
    bold(toText(line.goodsAttrName), toText(line.saleAmount)),
    ...figuresOf(line).map((figures) => row(figures)),
    row(labelled('备注：', line.remark)),
    line.basket ? row(texts(line.basketName, line.basketCount, line.basketUnitPrice)) : undefined,
    line.basket ? row(toText(line.subTotalDepositAmount)) : undefined,
  ]);

/**
 * The index is put right before the name without a blank, so it has to bring its own separator,
 * such as '1.'.
 */
const baskets = (fields: JsonRecord): Rows =>
  toList(fields.basketList).map((basket) =>
    row(
      texts(
        `${toText(basket.index)}${toText(basket.basketName)}`,
        basket.basketCount,
        basket.basketUnitPrice,
      ),
      toText(basket.subTotalDepositAmount),
    ),
  );

/** What was due, and how it was paid. */
const payments = (fields: JsonRecord): Rows => [
  bold(labelled('总    计:', fields.totalAmount)),
  bold(labelled('总 优 惠:', fields.totalDiscountAmount)),
  bold(labelled('应    付:', fields.payableAmount)),
  ...toList(fields.paymentAmountList).map(({ paymentTitle, paymentAmount, paymentMethod }) =>
    // The later ones are indented.
    bold(`${paymentTitle}${toText(paymentAmount)}${toText(paymentMethod)}`),
  ),
];

/**
 * The date is checked on its own, since the words around it would otherwise be printed without
 * one. The amounts need no check: a debt of 0 drops its row through `labelled`.
 */
const balance = (fields: JsonRecord): Rows => [
  row(fields.endDate ? `截止 ${toText(fields.endDate)} 您在本商行:` : ''),
  bold(labelled('前欠:', fields.beforeCreditAmount)),
  bold(labelled('总欠:', fields.buyerCreditAmount)),
  bold(labelled('预存余额:', fields.remainPrestoreAmount)),
];

/**
 * `key` steps in only where `mark` is null or undefined. An empty `mark` suppresses both.
 */
const foot = (fields: JsonRecord): Rows => [
  row(labelled('收 银 员:', fields.cashierName)),
  row(labelled('销售经理:', fields.salerName)),
  row(labelled('商行地址:', fields.address)),
  row(labelled('联系方式:', fields.stallTelephone)),
  row(labelled('市场名称:', fields.marketName)),
  row(labelled('打印时间:', fields.printerTime)),
  fields.qrCode ? { qrCode: toText(fields.qrCode) } : undefined,
  centered(fields.mark ?? fields.key),
];

/**
 * The name of the fee is part of the label, so it shows only together with an amount: '三轮车费' and 5
 * give '三轮车费:5', while a fee of 0 gives empty text and thus no row.
 */
const fee = (fields: JsonRecord): string => labelled(`${fields.chargeOrderFeeName}:`, fields.chargeOrderFee);

/**
 * The same builder serves sales on credit and refunds, because amounts that are missing or 0 drop
 * their rows. With 100 paid of 256.5, the row 本单下欠:156.5 appears, and refund rows only if their
 * fields hold an amount.
 */
const saleReceipt = (fields: JsonRecord): Rows => [
  bold(toText(fields.orderTitle), `${toText(fields.reopenOrder)}票号：${toText(fields.todayNo)}`),
  row(`[${toText(fields.billName)}]`, labelled('码单：', fields.memoNo)),
  ...heading(fields),
  bold(labelled('买家：', fields.buyerName)),
  row(labelled('备注：', fields.remark)),
  row(labelled(`${fields.operation1}:`, fields.operateTime1), toText(fields.printerCount)),
  row(labelled(`${fields.operation2}:`, fields.operateTime2)),
  rule,
  ...goodsOfReceipt(fields.orderItemList),
  row('', fee(fields)),
  row(texts(labelled('总数:', fields.printSumSaleNum), labelled('总重:', fields.printSumSaleWeight))),
  bold('', `合计:${toText(fields.total ?? fields.printSumTotal)}`),
  ...baskets(fields),
  rule,
  ...payments(fields),
  bold(labelled('本单下欠:', fields.creditAmount)),
  bold(labelled('应    退:', fields.refundableAmount)),
  bold(labelled('抵扣赊欠:', fields.returnPaymentAmount)),
  bold(labelled('实    退:', fields.actualRefundAmount)),
  bold(labelled('转入预存:', fields.prestoreAmount)),
  rule,
  ...balance(fields),
  ...foot(fields),
];

/**
 * One order within a repayment. Its goods look as they do on the receipt of a sale, followed by
 * what this repayment put towards it.
 */
const repaidOrder = (order: JsonRecord): Rows => [
  row(texts(`${toText(order.index)}${toText(order.todayNo)}`, order.billTime)),
  ...goodsOfReceipt(order.orderItemList),
  row('', fee(order)),
  row(labelled('本次还款:', order.repayAmount), toText(order.saleAmount)),
];

const repaymentReceipt = (fields: JsonRecord): Rows => [
  bold(toText(fields.orderTitle)),
  row(`[${toText(fields.billName)}]`),
  ...heading(fields),
  bold(labelled('买家：', fields.buyerName)),
  row(labelled(`${fields.operation1}:`, fields.operateTime1)),
  rule,
  ...toList(fields.orderList).flatMap(repaidOrder),
  ...baskets(fields),
  rule,
  ...payments(fields),
  bold(labelled('实    退:', fields.actualRefundAmount)),
  bold(labelled('转入预存:', fields.prestoreAmount)),
  rule,
  ...balance(fields),
  ...foot(fields),
];

const basketReceipt = (fields: JsonRecord): Rows => [
  bold('收筐凭证'),
  ...heading(fields),
  bold(labelled('买家：', fields.buyerName)),
  row(labelled('收筐时间:', fields.operateTime)),
  rule,
  ...baskets(fields),
  rule,
  bold(labelled('收筐合计:', fields.totalBasketAmount)),
  bold(labelled('抵扣赊欠:', fields.creditAmount)),
  bold(labelled('实    退:', fields.refundAmount), toText(fields.refundPayMethod)),
  bold(labelled('转入预存:', fields.prestoreAmount)),
  ...balance(fields),
  ...foot(fields),
];

/**
 * Goods on a slip take two rows, the second indented by four blanks. `fitRow` splits only at
 * blanks between other characters, so the indent is no place to break.
 */
const memoLine = (line: JsonRecord): Rows => [
  bold(`${toText(line.index)}${toText(line.goodsAttrName)}`, texts(line.supplierName, line.batchCarNo)),
  bold(`    ${toText(line.saleDetail)}`, toText(line.orderGoodsAmount)),
  row(labelled('    备注：', line.remark)),
];

/**
 * `orderTradeFee` holds several fees in one text, a line for each. Without fees the split yields
 * one empty line, which `bold` turns into a gap.
 */
const memoSlip = (fields: JsonRecord): Rows => [
  bold(toText(fields.memoName), labelled('码单：', fields.memoNo)),
  ...heading(fields),
  fields.barCode ? { barCode: toText(fields.barCode) } : undefined,
  bold(labelled('买家：', fields.buyerName)),
  bold(labelled('备注：', fields.remark)),
  rule,
  ...toList(fields.orderItemList).flatMap(memoLine),
  rule,
  bold(labelled('总数量：', fields.orderSaleNumber)),
  bold(labelled('总重量：', fields.orderSaleWeight)),
  bold(labelled('货款：', fields.orderGoodsAmount)),
  ...toText(fields.orderTradeFee)
    .split('\n')
    .map((line) => bold(line)),
  bold(fee(fields)),
  bold(labelled('总计：', fields.orderSaleAmount)),
  row(labelled('开单员：', fields.createName), toText(fields.createTime)),
  row(labelled('市场名称：', fields.marketName)),
  centered(fields.key),
];

const simpleSale = (fields: JsonRecord): Rows => [
  bold(toText(fields.orderTitle), labelled('票号:', fields.memoNo)),
  ...heading(fields),
  bold(labelled('买家:', fields.buyerName)),
  rule,
  ...toList(fields.orderItemList).map((line) =>
    row(texts(line.goodsAttrName, line.saleDesc, line.unitPrice), toText(line.originOrderSaleAmount)),
  ),
  rule,
  bold(labelled('附加费:', fields.tradeFee)),
  bold(labelled('总计:', fields.orderSaleAmount)),
  bold(labelled('优惠:', fields.orderDiscountAmount)),
  bold(labelled('下欠:', fields.creditAmount)),
  row(labelled('备注:', fields.remark)),
  row(labelled('收银员:', fields.cashierName)),
  row(labelled(`${fields.timeDesc}:`, fields.time)),
];

/**
 * The details arrive as finished text here, unlike in `repaymentReceipt`, which builds them from
 * the lines of goods. `goodsDetail` may span several lines, and empty ones drop out.
 */
const simpleRepayment = (fields: JsonRecord): Rows => [
  bold(toText(fields.orderTitle)),
  ...heading(fields),
  bold(labelled('买家:', fields.buyerName)),
  rule,
  ...toList(fields.orderList).flatMap(({ repayDetail, title, goodsDetail }) => [
    row(toText(repayDetail)),
    row(toText(title)),
    ...toText(goodsDetail)
      .split('\n')
      .map((line) => row(line)),
  ]),
  rule,
  bold(labelled('还款票数:', fields.repayOrderCount)),
  bold(labelled('还款:', fields.currentRepayAmount)),
  bold(labelled('还款优惠:', fields.discountAmount)),
  bold(labelled('总欠:', fields.buyerCreditAmount)),
  row(labelled('收银员:', fields.cashierName)),
  row(labelled('还款时间:', fields.repayTime)),
];

/**
 * The keys are the codes that requests name, so renaming one breaks its callers. Two codes may
 * share a builder, as those of the memo slips do.
 */
const templates = {
  ORDER_PAY_V640: saleReceipt,
  ORDER_REPAY_V640: repaymentReceipt,
  BASKET_REPAY_V640: basketReceipt,
  MEMO_V507: memoSlip,
  LITTLE_MEMO_V602: memoSlip,
  app_sale_order: simpleSale,
  app_repay_order: simpleRepayment,
};
export type TemplateCode = keyof typeof templates;

/**
 * Looks at own keys only: a plain `in` would also accept inherited names such as 'constructor'.
 */
export const isTemplate = (code: string): code is TemplateCode => Object.hasOwn(templates, code);

/**
 * Expects a known code; text from a request has to pass `isTemplate` first, or there is no builder
 * to call.
 */
export const layOutTemplate = (code: TemplateCode, fields: JsonRecord): PlainRow[] =>
  templates[code](fields).filter((one) => one !== undefined);
