import type { CashGoodsUnit } from '@/core/api/cashierApi';
import { configManager } from '@/login/config/configManager';
import { changeGoodsEditItemModelListItemValue } from '../cart/goodsEditItemUtil';
import { createAddGoodsInputItemList, saleRuleOf } from '../cart/goodsInputItems';
import type { GoodsEditItemModel } from '../cart/state';
import { getLastBuyerPriceFromStorage } from '../checkout/lastPrice';
import type { AudioGoodsModel } from './state';

/** The cells of a line that can be corrected in the list. */
const lineCells = ['saleNumber', 'saleWeight', 'unitPrice'] as const;
export type LineCellKey = (typeof lineCells)[number];

/** The cells with a new value in one of them, and in those that follow it. */
export function withCellValue(
  cells: readonly GoodsEditItemModel[],
  key: LineCellKey,
  newValue: GoodsEditItemModel['value'],
): GoodsEditItemModel[] {
  const changed = cells.map((cell) => ({ ...cell }));
  const index = changed.findIndex((cell) => cell.key === key);
  // Of no known goods: the weight that was said holds, whatever a pack weighs.
  changeGoodsEditItemModelListItemValue(changed, index, { newValue }, {}, false, false);
  return changed;
}

async function findPrice(line: AudioGoodsModel, unit: CashGoodsUnit | undefined, buyerId: number) {
  if (configManager.getAutoSetBuyerLastPrice() && buyerId > 0) {
    const lastPrice = await getLastBuyerPriceFromStorage({ ...line, unitKey: unit?.key }, buyerId);
    if (lastPrice) return Number(lastPrice);
  }
  return (unit ? Number(unit.price) : line.unitPrice) || 0;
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
  let cells = createAddGoodsInputItemList(prepared, unit, rule?.id, true);
  const cellOf = (key: LineCellKey) => cells.find((cell) => cell.key === key);
  const number = cellOf('saleNumber');
  const weight = cellOf('saleWeight');
  const price = cellOf('unitPrice');
  if (number) {
    prepared.numberUnit = number.unit;
    prepared.saleNumber ||= 0;
  }
  if (weight) {
    prepared.weightUnit = weight.unit;
    prepared.saleWeight ||= 0;
  }
  if (price) prepared.unitPrice = await findPrice(prepared, unit, buyerId);
  for (const key of lineCells) cells = withCellValue(cells, key, prepared[key] ?? 0);

  return {
    ...prepared,
    saleNumberFlag: Boolean(number),
    saleWeightFlag: Boolean(weight),
    unitPriceFlag: Boolean(price),
    goodsInputItemModelList: cells,
    calculate: rule?.id ?? null,
  };
}
