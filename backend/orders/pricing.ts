import type { Id, Maybe } from '@/core/api/types';
import { GOODS_SALE_TYPE, PACK_KIND } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import { badInput, type JsonRecord } from '../protocol';

// What a cart comes to. Pricing, orders and memo orders all ask here, so an order costs what the cart showed.

/** Cells that hold figures. The app sends what was typed, texts included; priced lines carry numbers. */
const figureKeys = [
  'packWeight',
  'saleNumber',
  'saleWeight',
  'unitPrice',
  'tareWeight',
  'grossWeight',
  'ice_exclude',
  'realPackWeight',
  'basketCount',
  'basketType',
  'basketUnitPrice',
  'unitTradeFee',
  'unitBillFee',
  'unitPackPrice',
  'weighing_fee',
] as const;
type Figures = Partial<Record<(typeof figureKeys)[number], number>>;

/** The line as it was sent, with what was computed. A cell that wasn't sent stays away. */
export interface PricedLine extends Figures, JsonRecord {
  /** With the batch, it names the goods: `findGoods` looks them up. */
  batchItemId?: Maybe<Id>;
  batchId?: Maybe<Id>;
  /** The weight before deductions. */
  originSaleWeight: number;
  /** The weight that is paid for. */
  saleWeight: number;
  goodsAmount: number;
  tradeFee: number;
  billFee: number;
  packFee: number;
}

export interface CartTotals {
  orderGoodsAmount: number;
  orderTradeFee: number;
  orderBillFee: number;
  orderPackFee: number;
  orderDepositAmount: number;
  orderDiscountAmount: number;
  orderOverchargeAmount: number;
  orderSaleAmount: number;
  /** The fee on the whole order. */
  chargeOrderFee: number;
  chargeOrderFeeRemark: string;
  /** Then it isn't in what the buyer pays. */
  sellerPaysOrderFee: boolean;
}

export interface PricedCart extends CartTotals {
  calculationItemList: PricedLine[];
}

/** `GOODS_SALE_TYPE` by the id of a sale rule. */
export type SaleTypeOfRule = (ruleId: string) => string | undefined;

const cents = (value: Operand) => num.round(value, 2);
const sum = (values: number[]) => values.reduce((total, value) => num.plus(total, value), 0);

function readFigure(record: JsonRecord, key: string): number {
  const value = record[key];
  const figure = typeof value === 'string' || typeof value === 'number' ? num.plus(value, 0) : 0;
  if (figure < 0) throw badInput('数量、重量和金额不能小于 0');
  return figure;
}

const readFigures = (item: JsonRecord): Figures =>
  Object.fromEntries(figureKeys.filter((key) => key in item).map((key) => [key, readFigure(item, key)]));

/** A line under a rule that the stall no longer has is sold by what its price says. */
export function isSoldByWeight(item: JsonRecord, saleTypeOfRule: SaleTypeOfRule): boolean {
  const saleType = saleTypeOfRule(String(item.calculationKey ?? ''));
  return saleType
    ? saleType === GOODS_SALE_TYPE.byWeight
    : item.extend3 === '元/斤' || item.extend3 === '元/公斤';
}

const returnCostKeys = ['returnPurchaseUnitPrice', 'returnPurchaseUnitType', 'returnUnitKey'];

/** Only returned goods say what they had cost. On other lines the app sends back null and empty texts that it got. */
const withoutEmptyCosts = (item: JsonRecord): JsonRecord =>
  Object.fromEntries(
    Object.entries(item).filter(([key, value]) => !returnCostKeys.includes(key) || (value ?? '') !== ''),
  );

function priceLine(item: JsonRecord, saleTypeOfRule: SaleTypeOfRule): PricedLine {
  const figures = readFigures(item);
  const { saleNumber = 0, packWeight = 0, ice_exclude: iceWeight = 0 } = figures;
  const isFixedPack = Number(item.packKind) === PACK_KIND.ding_zhuang;
  const originSaleWeight = isFixedPack ? num.times(packWeight, saleNumber) : (figures.saleWeight ?? 0);
  const saleWeight = Math.max(0, num.minus(originSaleWeight, num.times(iceWeight, saleNumber)));
  const quantity = isSoldByWeight(item, saleTypeOfRule) ? saleWeight : saleNumber;
  const isFeeIncluded = item.isIncludeTrade === true || item.isIncludeTrade === 'true';
  return {
    ...withoutEmptyCosts(item),
    ...figures,
    originSaleWeight,
    saleWeight,
    goodsAmount: cents(num.times(quantity, figures.unitPrice)),
    tradeFee: isFeeIncluded ? 0 : cents(num.times(quantity, figures.unitTradeFee)),
    billFee: cents(num.times(quantity, figures.unitBillFee)),
    packFee: cents(num.times(saleNumber, figures.unitPackPrice)),
  };
}

/** Prices the lines of a request body and the fee on the whole order. */
export function priceCart(
  body: JsonRecord,
  saleTypeOfRule: SaleTypeOfRule,
  sellerPaysOrderFee = false,
): PricedCart {
  const items = body.calculationItemList;
  if (!Array.isArray(items)) throw badInput('缺少参数 calculationItemList');
  const lines = items.map((item: JsonRecord) => priceLine(item, saleTypeOfRule));
  const orderGoodsAmount = sum(lines.map(({ goodsAmount }) => goodsAmount));
  const orderTradeFee = sum(lines.map(({ tradeFee }) => tradeFee));
  const orderBillFee = sum(lines.map(({ billFee }) => billFee));
  const orderPackFee = sum(lines.map(({ packFee }) => packFee));
  const orderDepositAmount = sum(
    lines.map(({ basketCount, basketUnitPrice }) => cents(num.times(basketCount, basketUnitPrice))),
  );
  const chargeOrderFee = cents(readFigure(body, 'chargeOrderFee'));
  return {
    calculationItemList: lines,
    orderGoodsAmount,
    orderTradeFee,
    orderBillFee,
    orderPackFee,
    orderDepositAmount,
    orderDiscountAmount: 0,
    orderOverchargeAmount: 0,
    orderSaleAmount: sum([
      orderGoodsAmount,
      orderTradeFee,
      orderBillFee,
      orderPackFee,
      orderDepositAmount,
      sellerPaysOrderFee ? 0 : chargeOrderFee,
    ]),
    sellerPaysOrderFee,
    chargeOrderFee,
    chargeOrderFeeRemark: chargeOrderFee > 0 ? String(body.chargeOrderFeeRemark ?? '') : '',
  };
}
