import { getUnitByRule } from '@/business/goods/units/packUnits';
import { getStockDescModel, getStockDiff } from '@/common/component/business/goodsEntry/stockText';
import { isOn } from '@/common/component/business/orderRows/orderRowTexts';
import type { CashGoods, CashGoodsUnit, PricedLine } from '@/core/api/cashierApi';
import type { Id, Maybe } from '@/core/api/types';
import { PACK_KIND } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { isSameKey } from '@/login/config/roleGroup';
import { cellValue, fetchItemWithKey, toOperand } from './cells';
import { getItemTemplates, type ItemTemplate, withAverageWeight, withoutBasket } from './itemTemplates';
import { getLastGoodsGrossWeight, setLastGoodsGrossWeight } from './lastGoodsGrossWeight';
import { type GoodsEditItemModel, GoodsEditItemType } from './state';

export {
  getStockDescModel,
  getStockDiff,
} from '@/common/component/business/goodsEntry/stockText';
export { fetchItemWithKey } from './cells';
export { getLastGoodsGrossWeight, setLastGoodsGrossWeight } from './lastGoodsGrossWeight';

/** Goods on their way into the cart: those of a list, a spoken line, or a line of the cart that is corrected. */
export interface EnteredGoods extends Partial<Omit<CashGoods, 'productResultVOList'>> {
  /** Where the cart files the goods; without it, under their batch or category. */
  mapId?: Maybe<Id>;
  /** The unit of split packs that was chosen. */
  unitName?: Maybe<string>;
  // The builder of the cells writes these: the line carries them on.
  /** The measure of the price, such as "元/斤". */
  extend3?: Maybe<string>;
  grossWeightUnit?: Maybe<string>;
}

/** How goods are sold: by the rule that the stall has set for them, else by the first one of their pack kind. */
export function saleRuleOf({ packKind, calculateId }: EnteredGoods) {
  const rules = configManager.getRules(Number(packKind));
  return rules.find(({ id }) => isSameKey(id, calculateId)) ?? rules[0];
}

const DEFAULT_COUNT_UNIT = '件';

/** The fee settings by which the stall names cells, and the goods' own amounts for them. */
const feeCells = {
  unitTradeFee: 'tradeFee',
  unitBillFee: 'billFee',
  unitPackPrice: 'packFee',
  ice_exclude: 'iceWeight',
} as const;
const isFeeKey = (key: string): key is keyof typeof feeCells => Object.hasOwn(feeCells, key);

/** Keys may be texts, which are no amounts. */
const isZero = (value: unknown): boolean => !value || Number(value) === 0;

const toCellValue = (value: unknown): GoodsEditItemModel['value'] =>
  typeof value === 'string' || typeof value === 'boolean' || typeof value === 'number' ? value : 0;

interface CountUnits {
  /** The goods' own count unit. */
  numberUnit?: string | null;
  /** The unit that split packs are counted in. */
  countUnit: string;
  /** Only with a chosen unit. */
  priceUnit?: string;
  averageUnit?: string | null;
  unitType: number;
}

/** The parts of a cell that hold for goods being added and for lines of the backend alike. */
function createCell(
  { key, unit = '', unitRule, desc = '', type }: ItemTemplate,
  value: GoodsEditItemModel['value'],
  packKind: number,
  units: CountUnits,
): GoodsEditItemModel {
  const cell: GoodsEditItemModel = {
    key,
    value,
    unit:
      unitRule === undefined || unitRule === null ? unit : getUnitByRule(unitRule, units.numberUnit ?? ''),
    desc,
    type: GoodsEditItemType.input,
    unitType: 0,
    expression: '',
  };
  if (isFeeKey(key)) cell.desc = configManager.customFreeConfigWithKey(feeCells[key]).showName || desc;
  switch (key) {
    case 'unitPrice':
      cell.unit = units.priceUnit ?? cell.unit;
      break;
    case 'saleNumber':
      if (packKind === PACK_KIND.chai_bao) {
        cell.unit = units.countUnit;
        cell.unitType = units.unitType;
      }
      break;
    case 'realPackWeight':
      cell.unit = `${configManager.getWeightUnit()}/${units.averageUnit ?? ''}`;
      break;
    case 'tareWeight':
    case 'grossWeight':
    case 'basketCount':
      cell.unit = unit;
      break;
    case 'basketType':
    case 'basketUnitPrice':
    case 'unitKey':
      cell.type = GoodsEditItemType.none;
      break;
    case 'remark':
      cell.type = GoodsEditItemType.remark;
      break;
    default:
  }
  // The stall may make a switch of any cell.
  if (type === 'java.lang.Boolean')
    Object.assign(cell, { type: GoodsEditItemType.switch, value: isOn(value) });
  return cell;
}

/** What a cell shows before anything is typed: the stall's default, else what the goods say. */
function startValue(
  { key, value }: ItemTemplate,
  goods: EnteredGoods,
  price: Operand,
): GoodsEditItemModel['value'] {
  if (key === 'remark') return '';
  if (!isZero(value)) return toCellValue(value);
  if (isFeeKey(key)) return toCellValue(goods[feeCells[key]]);
  switch (key) {
    case 'unitPrice':
      return toCellValue(price || 0);
    case 'isIncludeTrade':
      return isOn(goods.isIncludeTrade);
    case 'basketType':
    case 'basketUnitPrice':
      return toCellValue(goods[key]);
    default:
      return 0;
  }
}

/**
 * The cells of goods being added. Writes the units that the line carries on (`numberUnit`, `extend3`,
 * `grossWeightUnit`) onto the goods, so callers pass a copy.
 */
export function createAddGoodsInputItemList(
  goods: EnteredGoods,
  unit?: CashGoodsUnit | null,
  ruleId?: string | number | null,
  hideScaleWeights = false,
  averageWeightOn = false,
): GoodsEditItemModel[] {
  const { numberUnit } = goods;
  let templates = getItemTemplates(goods.packKind, ruleId).filter(({ key }) => key !== 'needDeposit');
  if (unit) {
    goods.numberUnit = unit.unitName;
    templates.push({ key: 'unitKey', value: unit.key });
  }
  if (hideScaleWeights) {
    templates = templates.filter(({ key }) => key !== 'tareWeight' && key !== 'grossWeight');
  }
  if (isZero(goods.basketType)) templates = withoutBasket(templates);
  templates.push({ key: 'remark' });
  if (averageWeightOn) templates = withAverageWeight(templates);

  const units: CountUnits = {
    numberUnit,
    countUnit: unit?.unitName ?? DEFAULT_COUNT_UNIT,
    priceUnit: unit ? `元/${unit.unitName}` : undefined,
    averageUnit: goods.numberUnit,
    unitType: Number(unit?.type ?? 0),
  };
  const isWeighed = templates.some(({ key }) => key === 'tareWeight' || key === 'grossWeight');
  const price = unit ? unit.price : goods.unitPrice;
  return templates.map((template) => {
    const cell = createCell(template, startValue(template, goods, price), Number(goods.packKind), units);
    if (
      cell.key === 'saleWeight' &&
      (isWeighed || averageWeightOn) &&
      cell.type === GoodsEditItemType.input
    ) {
      cell.type = GoodsEditItemType.label;
    }
    if (cell.key === 'unitPrice') goods.extend3 = cell.unit;
    if (cell.key === 'grossWeight') goods.grossWeightUnit = cell.unit;
    return cell;
  });
}

/** The cells of fees, and of what they depend on. */
export const carriedKeys = [...Object.keys(feeCells), 'weighing_fee', 'isIncludeTrade'];

/**
 * What a line was sold with and `cells` has no place for: the stall may have switched a fee off since. Such cells go along
 * out of sight, or the next pricing would ask for less.
 */
export const carriedFees = (
  cells: readonly GoodsEditItemModel[],
  soldWith: (key: string) => unknown,
): GoodsEditItemModel[] =>
  carriedKeys
    .filter((key) => !cells.some((cell) => cell.key === key))
    .map((key) => ({
      key,
      value: key === 'isIncludeTrade' ? isOn(toCellValue(soldWith(key))) : toCellValue(soldWith(key)),
    }))
    .filter(({ value }) => !isZero(value))
    .map((cell) => ({
      ...cell,
      unit: '',
      desc: '',
      type: GoodsEditItemType.none,
      unitType: 0,
      expression: '',
    }));

/** Puts a cell before the remark, once. */
export function insertCell(cells: GoodsEditItemModel[], cell: GoodsEditItemModel): void {
  if (cells.some(({ key }) => key === cell.key)) return;
  const remark = cells.findIndex(({ key }) => key === 'remark');
  cells.splice(remark < 0 ? cells.length : remark, 0, cell);
}

/** The cells of a line that comes from the backend: its own values, without defaults of the goods. */
export function createInputItemListWithData(lineData: PricedLine): GoodsEditItemModel[] {
  const fields = new Map(Object.entries(lineData));
  for (const { key, value } of lineData.goodsFieldsList ?? []) fields.set(key, value || 0);

  const { numberUnit, unitKey, expression } = lineData;
  let templates = getItemTemplates(lineData.packKind, lineData.calculationKey || lineData.extend2).filter(
    ({ key }) => key !== 'needDeposit',
  );
  if (unitKey) templates.push({ key: 'unitKey' });
  if (isZero(lineData.basketType)) templates = withoutBasket(templates);
  templates = withAverageWeight([...templates, { key: 'remark' }]);

  const units: CountUnits = {
    numberUnit,
    countUnit: unitKey ? (numberUnit ?? '') : DEFAULT_COUNT_UNIT,
    priceUnit: unitKey ? `元/${numberUnit ?? ''}` : undefined,
    averageUnit: numberUnit,
    unitType: Number(lineData.unitType ?? 0),
  };
  const isWeighed = !isZero(lineData.tareWeight) || !isZero(lineData.grossWeight);
  const cells = templates.map((template) => {
    const { key } = template;
    const value = key === 'remark' ? fields.get(key) || '' : fields.get(key);
    const cell = createCell(template, toCellValue(value), Number(lineData.packKind), units);
    if (key === 'saleNumber') cell.expression = expression?.saleNumberExpression ?? '';
    if (key === 'saleWeight') {
      cell.expression = expression?.saleWeightExpression ?? '';
      // The priced weight has its deductions off already: they must not come off a second time.
      if (!isZero(lineData.originSaleWeight)) cell.value = toCellValue(lineData.originSaleWeight);
      if (isWeighed && cell.type === GoodsEditItemType.input) cell.type = GoodsEditItemType.label;
    }
    return cell;
  });
  for (const cell of carriedFees(cells, (key) => fields.get(key))) insertCell(cells, cell);
  return cells;
}

const MOST_PIECES = 99999.99;
const HIGHEST_RETURN_COST = 9999999;

export function checkInputListValidate(items: readonly GoodsEditItemModel[]): {
  error: { msg: string } | null;
} {
  const exceeds = (key: string, limit: number) => num.minus(limit, toOperand(cellValue(items, key))) < 0;
  if (exceeds('saleNumber', MOST_PIECES)) return { error: { msg: '数量不能大于99999.99' } };
  if (exceeds('returnGood', HIGHEST_RETURN_COST)) return { error: { msg: '成本单价不能大于9999999' } };
  return { error: null };
}

export const goodsInputItemUtil = {
  createAddGoodsInputItemList,
  createInputItemListWithData,
  checkInputListValidate,
  fetchItemWithKey,
  getStockDescModel,
  getStockDiff,
  getLastGoodsGrossWeight,
  setLastGoodsGrossWeight,
};
