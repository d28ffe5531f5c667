import { PACK_KIND } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import { PURCHASE_UNIT, type StockInGoodsItem } from '../models';

export const twoDecimals = (value: number): string => num.round(value, 2).toFixed(2);

export const amountOf = (quantity: Operand, price: Operand): string =>
  twoDecimals(num.times(quantity, price));

/** How much there is of what the price is for. Split packs have a price for each unit instead. */
export function pricedQuantity(goods: StockInGoodsItem): Operand {
  const { packKind, packWeight, purchaseNumber, purchaseWeight, purchaseUnitType } = goods;
  if (packKind !== PACK_KIND.ding_zhuang) return purchaseWeight;
  return purchaseUnitType === PURCHASE_UNIT.weight ? num.times(purchaseNumber, packWeight) : purchaseNumber;
}

export const withAmount = (goods: StockInGoodsItem): StockInGoodsItem => ({
  ...goods,
  purchaseAmount: amountOf(pricedQuantity(goods), goods.purchaseUnitPrice),
  isAmountTyped: undefined,
  isAmountFirst: undefined,
});
