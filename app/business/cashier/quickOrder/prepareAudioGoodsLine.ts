import type { CashGoodsUnit } from '@/core/api/cashierApi';
import { GOODS_SALE_TYPE, PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { cellValue } from '../cart/cells';
import {
  changeGoodsEditItemModelListItemValue,
  changeSaleWeightValue,
  weightOfPacks,
} from '../cart/goodsEditItemUtil';
import { createAddGoodsInputItemList, saleRuleOf } from '../cart/goodsInputItems';
import { getLastBuyerPriceFromStorage } from '../checkout/lastPrice';
import { isWeightUnit } from './parseOrderText';
import type { AudioGoodsModel } from './state';

/** The cells of a line that can be corrected in the list. */
export type LineCellKey = 'saleNumber' | 'saleWeight' | 'unitPrice';

/** The weight is that of the packs: nobody has said one. */
const weighsItsPacks = ({ saleNumber, saleWeight, packWeight }: AudioGoodsModel): boolean =>
  num.isEqual(saleWeight, weightOfPacks(saleNumber, packWeight));

/** The line with a corrected figure. Its weight goes with the count, as at goods entry, until somebody has said one. */
export function withFigure(line: AudioGoodsModel, key: LineCellKey, value: number | string): AudioGoodsModel {
  const { packKind, packWeight, saleWeight, goodsInputItemModelList = [] } = line;
  const cells = goodsInputItemModelList.map((cell) => ({ ...cell }));
  const index = cells.findIndex((cell) => cell.key === key);
  const goods = weighsItsPacks(line) ? { goodsKindType: packKind, packWeight } : {};
  changeGoodsEditItemModelListItemValue(cells, index, { newValue: value }, goods, false, false);
  return {
    ...line,
    saleWeight: Number(cellValue(cells, 'saleWeight', saleWeight)),
    [key]: value,
    goodsInputItemModelList: cells,
  };
}

/** What was said of a line, or corrected since, as it counts for other goods: as if they had been named. */
export function amountsForOther(
  line: AudioGoodsModel,
  unit: CashGoodsUnit | undefined,
): Pick<AudioGoodsModel, 'saleNumber' | 'saleWeight'> {
  const { packKind, numberUnit, saleNumber, saleWeight } = line;
  const stallUnit = configManager.getWeightUnit();
  // Split packs are counted, also in 斤. So is a line that several of them were meant with, which has no pack kind.
  const isSplitPack = Number(packKind ?? PACK_KIND.chai_bao) === PACK_KIND.chai_bao;
  const isCountedWeight = isSplitPack && isWeightUnit(numberUnit);
  const said = isCountedWeight
    ? { saleNumber: 0, saleWeight: changeSaleWeightValue(numberUnit ?? '', stallUnit, Number(saleNumber)) }
    : { saleNumber, saleWeight: weighsItsPacks(line) ? 0 : saleWeight };
  const weight = Number(said.saleWeight);
  if (!weight || !isWeightUnit(unit?.unitName)) return said;
  return { saleNumber: changeSaleWeightValue(stallUnit, unit?.unitName, weight), saleWeight: 0 };
}

async function findPrice(
  line: AudioGoodsModel,
  unit: CashGoodsUnit | undefined,
  buyerId: number,
): Promise<number> {
  if (configManager.getAutoSetBuyerLastPrice() && buyerId > 0) {
    const lastPrice = await getLastBuyerPriceFromStorage({ ...line, unitKey: unit?.key }, buyerId);
    if (lastPrice) return Number(lastPrice);
  }
  return Number(unit ? unit.price : line.unitPrice) || 0;
}

/**
 * Packs that the person puts on the scale, or that have an average of their own, are left to be weighed: what they usually
 * weigh mustn't be charged unseen.
 */
async function isLeftToWeigh({ packKind }: AudioGoodsModel, saleType: unknown): Promise<boolean> {
  if (saleType === GOODS_SALE_TYPE.byNumber) return false;
  const kind = Number(packKind);
  const choices = await Promise.all([
    configManager.getEnableTruckWeight(kind) && configManager.getLocalEnableTruckWeight(),
    configManager.getLocalNonFixedProductSupportPackWeight(kind),
  ]);
  return choices.includes(true);
}

/** Gives a line its cells, filled with what was said and with the price, so that it can be corrected and sold. */
export async function prepareAudioGoodsLine(
  line: AudioGoodsModel,
  unit: CashGoodsUnit | undefined,
  buyerId: number,
): Promise<AudioGoodsModel> {
  if (!line.batchItemId) return { ...line, saleNumberFlag: true, saleWeightFlag: true, unitPriceFlag: true };

  // The cells' builder writes the line's units onto it.
  const prepared = { ...line };
  const rule = saleRuleOf(line);
  const cells = createAddGoodsInputItemList(prepared, unit, rule?.id, true);
  const cellOf = (key: LineCellKey) => cells.find((cell) => cell.key === key);
  const number = cellOf('saleNumber');
  const weight = cellOf('saleWeight');
  const price = cellOf('unitPrice');
  if (number) prepared.numberUnit = number.unit;
  if (weight) prepared.weightUnit = weight.unit;

  const empty: AudioGoodsModel = {
    ...prepared,
    saleNumber: 0,
    saleWeight: 0,
    saleNumberFlag: Boolean(number),
    saleWeightFlag: Boolean(weight),
    unitPriceFlag: Boolean(price),
    goodsInputItemModelList: cells,
    calculate: rule?.id ?? null,
  };
  const counted = withFigure(empty, 'saleNumber', line.saleNumber || 0);
  const isGiven = Number(line.saleWeight) > 0 || (await isLeftToWeigh(line, rule?.goodsSaleType));
  const weighed = isGiven ? withFigure(counted, 'saleWeight', line.saleWeight || 0) : counted;
  return price ? withFigure(weighed, 'unitPrice', await findPrice(prepared, unit, buyerId)) : weighed;
}
