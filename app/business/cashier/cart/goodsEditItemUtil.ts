import { PACK_KIND } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { cellValue, fetchItemWithKey, toOperand } from './cells';
import { type GoodsEditItemModel, GoodsEditItemType } from './state';

export { fetchItemWithKey } from './cells';

/** What the cashier did to a cell. */
export interface GoodsEditItemChange {
  newValue: GoodsEditItemModel['value'];
  /** The sum that the value was typed as. */
  expression?: string;
}

export interface ChangedGoods {
  /** The pack kind. */
  goodsKindType?: number | string | null;
  packWeight?: Operand;
}

const JIN = '斤';
const KILOGRAM = '公斤';

/** Kilograms are raised to the next 0.01: the stall gives no weight away. */
function halfRaised(value: Operand): number {
  const half = num.divide(value, 2);
  const rounded = num.round(half, 2);
  return num.minus(half, rounded) > 0 ? num.plus(rounded, 0.01) : rounded;
}

export function changeSaleWeightValue(
  fromUnit: string | undefined,
  toUnit: string | undefined,
  value: number,
): number {
  if (fromUnit === JIN && toUnit === KILOGRAM) return halfRaised(value);
  if (fromUnit === KILOGRAM && toUnit === JIN) return num.times(value, 2);
  return value;
}

/** The net weight is a computed value: its text takes the place of a sum typed before. */
function setSaleWeight(items: GoodsEditItemModel[], weight: number): void {
  const cell = fetchItemWithKey(items, 'saleWeight');
  cell.value = weight;
  cell.expression = num.removeZero(weight);
}

function updateNetWeight(items: GoodsEditItemModel[]): void {
  const gross = fetchItemWithKey(items, 'grossWeight');
  const net = num.minus(toOperand(gross.value), toOperand(cellValue(items, 'tareWeight')));
  const unit = fetchItemWithKey(items, 'saleWeight').unit;
  setSaleWeight(items, changeSaleWeightValue(gross.unit, unit, Math.max(net, 0)));
}

/** Several packs weigh the count times the weight of one, to the hundredth. */
export const weightOfPacks = (count: Operand, packWeight: Operand): number =>
  num.round(num.times(count, packWeight), 2);

function followSaleNumber(
  items: GoodsEditItemModel[],
  { unitType, value }: GoodsEditItemModel,
  { goodsKindType, packWeight }: ChangedGoods,
  truckWeightOn: boolean,
  averageWeightOn: boolean,
): void {
  const count = toOperand(value);
  // The smallest unit of split packs leaves without baskets.
  if (Number(unitType) !== 3) fetchItemWithKey(items, 'basketCount').value = Math.trunc(num.plus(count, 0));
  const isNonFixedPack = Number(goodsKindType) === PACK_KIND.fei_ding_zhuang;
  if (!isNonFixedPack || truckWeightOn || configManager.getIsShouJiJiJianBan()) return;
  if (averageWeightOn) {
    const average = toOperand(cellValue(items, 'realPackWeight'));
    // One that nobody has entered isn't 0: a weight that was typed without it stays.
    if (!num.lessOrEqualZero(average)) setSaleWeight(items, weightOfPacks(count, average));
  } else if (num.plus(packWeight, 0) > 0) {
    setSaleWeight(items, weightOfPacks(count, packWeight));
  }
}

/** Changes a cell and, in place, those that follow from it. */
export function changeGoodsEditItemModelListItemValue(
  items: GoodsEditItemModel[],
  index: number,
  { newValue, expression = '' }: GoodsEditItemChange,
  goodsProps: ChangedGoods,
  truckWeightOn: boolean,
  averageWeightOn: boolean,
): void {
  const item = items[index];
  if (!item) return;
  item.value = newValue;
  item.expression = expression;
  switch (item.key) {
    case 'tareWeight':
    case 'grossWeight':
      updateNetWeight(items);
      break;
    case 'saleNumber':
      followSaleNumber(items, item, goodsProps, truckWeightOn, averageWeightOn);
      break;
    case 'realPackWeight':
      if (averageWeightOn) {
        setSaleWeight(items, weightOfPacks(toOperand(newValue), toOperand(cellValue(items, 'saleNumber'))));
      }
      break;
    default:
  }
}

function setSaleWeightType(items: GoodsEditItemModel[], computed: boolean): void {
  fetchItemWithKey(items, 'saleWeight').type = computed ? GoodsEditItemType.label : GoodsEditItemType.input;
}

/** For editing a line while truck weighing is off: the net weight is typed. */
export function fetchWithOutGrossWeightTareWeightGoodsEditItemModelList(
  items: GoodsEditItemModel[],
): GoodsEditItemModel[] {
  setSaleWeightType(items, false);
  return items.filter(({ key }) => key !== 'tareWeight' && key !== 'grossWeight');
}

export function updateSaleWeightItemStatusWithGoodsAndGoodsEditItemModelList(
  items: GoodsEditItemModel[],
  computed: boolean,
): GoodsEditItemModel[] {
  setSaleWeightType(items, computed);
  return items;
}

export function updateAvgWeightItemStatusWithGoodsAndGoodsEditItemModelList(
  items: GoodsEditItemModel[],
  averageWeightOn: boolean,
): GoodsEditItemModel[] {
  if (!averageWeightOn) return items.filter(({ key }) => key !== 'realPackWeight');
  setSaleWeightType(items, true);
  return items;
}

export const fetchGrossWeightValueWithItemList = (items: GoodsEditItemModel[]): number =>
  Math.max(num.plus(toOperand(cellValue(items, 'grossWeight')), 0), 0);

export function setTareWeightValueWithItemList(items: GoodsEditItemModel[], value: number): void {
  if (value > 0) fetchItemWithKey(items, 'tareWeight').value = value;
}

export const goodsEditItemUtil = {
  changeGoodsEditItemModelListItemValue,
  changeSaleWeightValue,
  fetchItemWithKey,
  fetchWithOutGrossWeightTareWeightGoodsEditItemModelList,
  updateSaleWeightItemStatusWithGoodsAndGoodsEditItemModelList,
  updateAvgWeightItemStatusWithGoodsAndGoodsEditItemModelList,
  fetchGrossWeightValueWithItemList,
  setTareWeightValueWithItemList,
};
