/*
 * Turns goods of the demo into a cart line. The pack kind leads to a sale rule, which decides on
 * the price label and on which extra cells the line may have. Count and weight come from the index
 * and depend on how the goods are packed.
 */
import { GOODS_SALE_TYPE, PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import type { JsonRecord } from '../protocol';
import type { Batch, Goods } from '../records';
import { basketKinds } from './buyers';
import { saleRules } from './saleRules';
import { spread } from './spread';

const isLoose = ({ packKind }: Goods) => packKind === PACK_KIND.san_zhuang || packKind === PACK_KIND.jiao_cai;

/** The cells that a line has under its sale rule. Whatever else it held would be gone once the order is changed. */
function keepOffered(ruleId: string, cells: JsonRecord): JsonRecord {
  // An unknown rule offers nothing, so all the cells are dropped.
  const offered = saleRules.find(({ id }) => id === ruleId)?.items ?? [];
  return Object.fromEntries(
    Object.entries(cells).filter(([name]) => offered.some(({ key }) => key === name)),
  );
}

function weigh(goods: Goods, saleNumber: number, index: number): number {
  // Split packs are only counted.
  if (goods.unitList.length > 0) return 0;
  // Loose goods have a count of 0, so a weight worked out from the count would be 0 as well.
  if (isLoose(goods) || goods.packWeight === 0) return spread(index, 15, 160);
  // Every pack weighs one more than it should say: three packs of 20 come to 63.
  return num.plus(num.times(goods.packWeight, saleNumber), saleNumber);
}

/** A cart line as the counter sends it. The batch is that of the goods, if they have one. */
export function createLine(
  goods: Goods,
  batch: Batch | undefined,
  index: number,
  weightUnit: string,
): JsonRecord {
  const { batchItemId, batchId, categoryId, productId, productName, packKind, packWeight, saleType } = goods;
  const saleNumber = isLoose(goods) ? 0 : spread(index, 1, 9);
  // Split packs are sold in their first unit, whose price and name replace those of the goods.
  const unit = goods.unitList[0];
  // Pack kind 2 gives the key "201", which is looked up among the ids of the sale rules.
  const calculationKey = `${packKind}01`;
  const rule = saleRules.find(({ id }) => id === calculationKey);
  const isByWeight = rule?.goodsSaleType === GOODS_SALE_TYPE.byWeight;
  return {
    batchItemId,
    batchId,
    categoryId,
    productId,
    productName,
    packKind,
    packWeight,
    saleType,
    ...(batch && { supplierName: batch.supplierName, carNo: batch.carNo }),
    calculationKey,
    saleNumber,
    saleWeight: weigh(goods, saleNumber, index),
    unitPrice: unit?.price ?? goods.unitPrice,
    numberUnit: unit?.unitName ?? goods.numberUnit,
    extend3: `元/${isByWeight ? weightUnit : (unit?.unitName ?? goods.numberUnit)}`,
    ...(unit && { unitKey: unit.key, unitType: unit.type }),
    ...keepOffered(calculationKey, {
      unitTradeFee: goods.tradeFee,
      unitPackPrice: goods.packFee,
      ice_exclude: goods.iceWeight,
      ...basketKinds.find(({ basketType }) => basketType > 0 && basketType === goods.basketType),
      basketCount: goods.basketType ? saleNumber : 0,
    }),
  };
}
