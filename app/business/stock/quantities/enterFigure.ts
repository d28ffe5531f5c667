import { PACK_KIND } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import type { StockInGoodsItem, StockInUnit } from '../models';
import { amountOf, pricedQuantity, twoDecimals, withAmount } from '../stockIn/purchaseAmounts';
import { isSplitPack } from '../stockIn/stockInRows';
import { type InputKey, inputType } from './inputType';

/** A figure as it was typed, or a sum together with its terms. */
export interface Figure {
  value: Operand;
  expression?: string;
}

/** An input of goods. Of split packs the line is the unit. */
export interface FigurePlace {
  line: number;
  type: InputKey;
}

/** 0 where nothing came in. */
const priceOf = (amount: Operand, quantity: Operand) => twoDecimals(num.divide(amount, quantity));

/** Whoever begins with the amount keeps it: the price comes with the quantity. */
const typedAmount = (quantity: Operand) => ({
  isAmountTyped: true,
  isAmountFirst: num.lessOrEqualZero(quantity) || undefined,
});

/** Price or amount, whichever follows from what was entered. */
export function settleGoods(goods: StockInGoodsItem, entered: InputKey): StockInGoodsItem {
  const quantity = pricedQuantity(goods);
  const purchaseUnitPrice = priceOf(goods.purchaseAmount, quantity);
  if (entered === inputType.procurementCost) return { ...goods, purchaseUnitPrice, ...typedAmount(quantity) };
  if (entered !== inputType.purchaseUnitPrice && goods.isAmountFirst) return { ...goods, purchaseUnitPrice };
  const isWithoutPrice = entered === inputType.number && goods.packKind !== PACK_KIND.ding_zhuang;
  return isWithoutPrice ? goods : withAmount(goods);
}

export function settleUnit(unit: StockInUnit, entered: InputKey): StockInUnit {
  const price = priceOf(unit.purchaseAmount, unit.stock);
  if (entered === inputType.purchaseAmount) return { ...unit, price, ...typedAmount(unit.stock) };
  if (entered === inputType.multi && unit.isAmountFirst) return { ...unit, price };
  return {
    ...unit,
    purchaseAmount: amountOf(unit.stock, unit.price),
    isAmountTyped: undefined,
    isAmountFirst: undefined,
  };
}

/**
 * The goods with a figure that was entered, and with the price or amount that follows from it. Where no costs are shown,
 * they stay as they are.
 */
export function enterFigure(
  goods: StockInGoodsItem,
  { line, type }: FigurePlace,
  { value, expression = '' }: Figure,
  showCost: boolean,
): StockInGoodsItem {
  if (isSplitPack(goods)) {
    const unitList = goods.unitList?.map((unit, place) => {
      if (place !== line) return unit;
      const entered = { ...unit, [type]: value, expression };
      return showCost ? settleUnit(entered, type) : entered;
    });
    return { ...goods, unitList };
  }
  const entered = {
    ...goods,
    [type]: value,
    ...(type === inputType.number && { numberExpression: expression }),
    ...(type === inputType.weight && { weightExpression: expression }),
  };
  return showCost ? settleGoods(entered, type) : entered;
}

/** Prices fixed packs by the piece or by weight, at the same price. */
export const setPurchasePriceType = (goods: StockInGoodsItem, purchaseUnitType: number): StockInGoodsItem =>
  settleGoods({ ...goods, purchaseUnitType }, inputType.number);

/** What an input shows, and what 累加 goes on from. */
export function readFigure(goods: StockInGoodsItem, { line, type }: FigurePlace): Figure {
  const unit = isSplitPack(goods) ? goods.unitList?.[line] : undefined;
  const figures: Partial<Record<InputKey, Operand>> = unit ?? goods;
  const ofGoods = type === inputType.weight ? goods.weightExpression : goods.numberExpression;
  return { value: figures[type], expression: unit ? unit.expression : ofGoods };
}
