import { isOn } from '@/common/component/business/orderRows/orderRowTexts';
import { inOnePiece } from '@/common/component/texts/inOnePiece';
import { ORDER_TYPE } from '@/core/constants';
import { STALL_SALE_METHOD, STALL_SALE_TYPE } from '@/core/enums';
import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { fetchItemWithKey, toOperand } from '../cart/cells';
import type { ShopGoodsModel } from '../cart/state';
import type { CartColumn } from './cartColumns';

// What a row of the cart says about its line.

const isAbove0 = (value: unknown) => !num.lessOrEqualZero(toOperand(value));
const isSet = (value: unknown) => !num.isEqual(toOperand(value), 0);

/** How much is sold, such as "3件 (45.5)" or "12斤". */
export function saleDescOf(line: ShopGoodsModel): string {
  const { saleNumber, saleWeight, unitName, productInputInfoList } = line;
  const unit = unitName || fetchItemWithKey(productInputInfoList, 'saleNumber').unit || '件';
  const count = isSet(saleNumber) ? `${saleNumber}${unit} ` : '';
  if (!isSet(saleWeight)) return count || '0';
  return count ? `${count}(${saleWeight})` : `${saleWeight}${inOnePiece(configManager.getWeightUnit())}`;
}

/** What stands in a column of the row. Where there is nothing to pay, a backend may leave the figure out. */
export const textOf = (line: ShopGoodsModel, key: CartColumn['key']): string =>
  key === 'saleDesc' ? saleDescOf(line) : String(line[key] || 0);

/** Gross weight, tare and what is deducted for ice; empty when nothing was weighed or deducted. */
export function weightTextOf(line: ShopGoodsModel): string {
  const { grossWeight, tareWeight, originSaleWeight, saleWeight } = line;
  const stallUnit = configManager.getWeightUnit();
  const ice = num.minus(toOperand(originSaleWeight), toOperand(saleWeight));
  const unit = line.grossWeightUnit ?? '';
  const texts: string[] = [];
  if (isAbove0(grossWeight) || isAbove0(tareWeight)) {
    texts.push(`毛:${grossWeight || 0}${unit} 皮:${tareWeight || 0}${unit}`);
  } else if (ice > 0) {
    texts.push(`毛:${originSaleWeight}${stallUnit}`);
  }
  if (ice > 0)
    texts.push(`${configManager.customFreeConfigWithKey('iceWeight').showName || '去皮'}:${ice}${stallUnit}`);
  return texts.join(' ');
}

const sellsOwnBatches: readonly number[] = [
  STALL_SALE_TYPE.self_support_batch,
  STALL_SALE_TYPE.consignment_sale_batch_And_self_support_batch,
];

const isSoldByBatch = ({ saleType }: ShopGoodsModel): boolean =>
  saleType === STALL_SALE_METHOD.consignment_sale ||
  (saleType === STALL_SALE_METHOD.self_support &&
    sellsOwnBatches.includes(UserInfoManager.getInstance().getStallSaleType()));

export interface LineBatch {
  text: string;
  /** Booked goods get their batch here. */
  isSelectable: boolean;
  isMissing: boolean;
}

/** The batch that the goods come from, where the row has to tell. */
export function batchOf(line: ShopGoodsModel, orderType?: number): LineBatch | undefined {
  if (!isSoldByBatch(line)) return undefined;
  const { supplierName, carNo } = line;
  const isSelectable = orderType === ORDER_TYPE.booking;
  if (supplierName && carNo) {
    return { text: `${supplierName} ${num.fillAtLeast4Number(carNo)}`, isSelectable, isMissing: false };
  }
  return isSelectable ? { text: '选择批次', isSelectable, isMissing: true } : undefined;
}

/** What is special about the line. */
export const flagsOf = ({ isIncludeTrade, basketCount, replenishFlag }: ShopGoodsModel) => ({
  includesTrade: isOn(isIncludeTrade),
  hasBaskets: isSet(basketCount),
  isReplenished: isOn(replenishFlag),
});

const shownFields = [
  'productName',
  'saleNumber',
  'saleWeight',
  'unitPrice',
  'goodsAmount',
  'tradeFee',
  'unitName',
  'originSaleWeight',
  'grossWeight',
  'tareWeight',
  'grossWeightUnit',
  'basketCount',
  'isIncludeTrade',
  'replenishFlag',
  'remark',
  'saleType',
  'supplierName',
  'carNo',
  // These tell whose last price it is.
  'batchItemId',
  'productId',
  'unitKey',
  'extend3',
] as const;

const unitOf = ({ productInputInfoList }: ShopGoodsModel) =>
  fetchItemWithKey(productInputInfoList, 'saleNumber').unit;

/** Pasted lines lack what the backend sends as 0. */
const readsAlike = (value: unknown, other: unknown): boolean => (value || 0) === (other || 0);

/** Every pricing builds all lines anew, though most of them say the same as before. */
export const looksLike = (line: ShopGoodsModel, other: ShopGoodsModel): boolean =>
  line === other ||
  (shownFields.every((field) => readsAlike(line[field], other[field])) && unitOf(line) === unitOf(other));
