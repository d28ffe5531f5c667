import { PACK_KIND } from '@/core/enums';
import { configManager } from '@/login/config/configManager';
import type { StockInGoodsItem } from '../models';

/** The fields of goods, and of a unit of split packs, that a stock-in fills in. */
export const inputType = {
  number: 'purchaseNumber',
  weight: 'purchaseWeight',
  /** Of one unit. */
  multi: 'stock',
  procurementCost: 'purchaseAmount',
  purchaseUnitPrice: 'purchaseUnitPrice',
  /** Of one unit. */
  price: 'price',
  /** Of one unit. */
  purchaseAmount: 'purchaseAmount',
} as const;
export type InputKey = (typeof inputType)[keyof typeof inputType];

/** One input of the form. */
export interface StockInInputField {
  desc: string;
  unit: string;
  type: InputKey;
}

const quantityKeys: readonly InputKey[] = [inputType.number, inputType.weight, inputType.multi];

/** Quantities and weights can be added up. */
export const isQuantity = ({ type }: StockInInputField): boolean => quantityKeys.includes(type);

const priceField = (unit: string, type: InputKey): StockInInputField => ({
  desc: '采购单价',
  unit: `元/${unit}`,
  type,
});
const amountField: StockInInputField = { desc: '采购金额', unit: '元', type: inputType.purchaseAmount };

/** What can be entered of goods, line by line. Split packs have a line for each of their units. */
export function getInputByGoodsKindType(showCost: boolean, goods: StockInGoodsItem): StockInInputField[][] {
  const { packKind, unitList } = goods;
  const numberUnit = goods.numberUnit || '件';
  const weightUnit = goods.weightUnit || configManager.getWeightUnit();
  const number = { desc: '进货数量', unit: numberUnit, type: inputType.number };
  const weight = { desc: '进货重量', unit: weightUnit, type: inputType.weight };
  const withMoney = (pricedUnit: string, ...quantities: StockInInputField[]) =>
    showCost
      ? [[...quantities, priceField(pricedUnit, inputType.purchaseUnitPrice)], [amountField]]
      : [quantities];

  switch (packKind) {
    case PACK_KIND.ding_zhuang:
      return withMoney(numberUnit, number);
    case PACK_KIND.fei_ding_zhuang:
      return withMoney(weightUnit, number, weight);
    case PACK_KIND.san_zhuang:
    case PACK_KIND.jiao_cai:
      return withMoney(weightUnit, weight);
    case PACK_KIND.chai_bao:
      return (unitList ?? []).map(({ type, unitName: unit }) => [
        { desc: Number(type) === 1 ? '进货数量' : '进货重量', unit, type: inputType.multi },
        ...(showCost ? [priceField(unit, inputType.price), amountField] : []),
      ]);
    default:
      return showCost ? [[amountField]] : [];
  }
}
