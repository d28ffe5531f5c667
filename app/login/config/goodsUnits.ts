import { PACK_KIND } from '@/core/enums';
import type { Operand } from '@/core/num';
import { type InputItemConfig, isSameKey, type Key, type RoleGroup } from './roleGroup';

/** What the units and quantities of goods, cart lines and order lines are read from. */
export interface SoldGoods {
  // The pack kind, by the name that the record has for it.
  goodsKindType?: Key | null;
  goodsPackId?: Key | null;
  packKind?: Key | null;
  numberUnit?: string | null;
  productNumberUnit?: string | null;
  /** Unit text of the price, such as "元/件". */
  extend3?: string | null;
  saleNumber?: Operand;
  saleWeight?: Operand;
}

export interface UnitDescription {
  /** The unit that the goods are sold by. */
  saleUnit?: string;
  weightUnit: string;
  numberUnit: string;
}

export interface SaleDescription {
  /** The quantity that the line is sold by. */
  number: number;
  weight?: number;
  /** The pack kind's name. */
  type: string;
  // Only above 0.
  saleWeight?: number;
  saleNumber?: number;
  packKind?: Key | null;
}

export interface KeyValue {
  /** The position, from 0. */
  key: number;
  value: string;
}

const getPackKind = (goods: SoldGoods): Key | null | undefined =>
  goods.goodsKindType || goods.goodsPackId || goods.packKind;

const soldByWeight: readonly number[] = [PACK_KIND.fei_ding_zhuang, PACK_KIND.san_zhuang, PACK_KIND.jiao_cai];

export function describeUnits(goods: SoldGoods, weightUnit: string): UnitDescription {
  const numberUnit = goods.numberUnit || goods.productNumberUnit || '';
  const kindUnit = soldByWeight.includes(Number(getPackKind(goods))) ? weightUnit : numberUnit;
  // The price's own unit wins: goods can be priced otherwise than their kind is.
  return { saleUnit: goods.extend3 ? goods.extend3.split('/')[1] : kindUnit, weightUnit, numberUnit };
}

const readFigure = (value: Operand): number | undefined =>
  value === undefined || value === null || value === '' ? undefined : Number(value);

export function describeSale(line: SoldGoods, showFixedPackWeight: boolean): SaleDescription {
  const packKind = getPackKind(line);
  const saleNumber = readFigure(line.saleNumber);
  const saleWeight = readFigure(line.saleWeight);
  const common = {
    saleWeight: saleWeight && saleWeight > 0 ? saleWeight : undefined,
    saleNumber: saleNumber && saleNumber > 0 ? saleNumber : undefined,
    packKind,
  };
  const number = saleNumber || 0;
  switch (Number(packKind)) {
    case PACK_KIND.ding_zhuang:
      return { ...common, number, weight: showFixedPackWeight ? saleWeight : undefined, type: '定装' };
    case PACK_KIND.fei_ding_zhuang:
      return { ...common, number, weight: saleWeight, type: '非定装' };
    case PACK_KIND.san_zhuang:
      return { ...common, number: saleWeight || 0, weight: saleWeight, type: '散装' };
    case PACK_KIND.jiao_cai:
      return { ...common, number: saleWeight || 0, weight: saleWeight, type: '郊菜' };
    case PACK_KIND.chai_bao:
      return { ...common, number, type: '多单位' };
    default:
      return { ...common, number, type: '定装' };
  }
}

interface GoodsUnit {
  numberUnit: string;
  packWeight?: string[];
  unitPrice?: string;
}

const toKeyValues = (values: readonly string[]): KeyValue[] => values.map((value, key) => ({ key, value }));

const weightUnits = (roleGroup: RoleGroup): string[] => roleGroup.unitMap?.productWeightUnit ?? [];

/** Of several groups with the key the last one holds. */
const findGroup = (roleGroup: RoleGroup, ruleGroupKey: Key) =>
  roleGroup.batchItemConfigVoLst?.filter((group) => isSameKey(group.ruleGroupKey, ruleGroupKey)).at(-1);

/** The units that goods of a pack kind can have. */
function getGoodsUnits(roleGroup: RoleGroup, ruleGroupKey: Key): GoodsUnit[] {
  const numberUnits = roleGroup.unitMap?.productNumberUnit ?? [];
  switch (Number(findGroup(roleGroup, ruleGroupKey)?.ruleGroupKey)) {
    case PACK_KIND.ding_zhuang:
      return numberUnits.map((numberUnit) => ({
        numberUnit,
        packWeight: weightUnits(roleGroup).map((weightUnit) => `${weightUnit}/${numberUnit}`),
        unitPrice: `元/${numberUnit}`,
      }));
    case PACK_KIND.fei_ding_zhuang:
      return numberUnits.map((numberUnit) => ({ numberUnit }));
    case PACK_KIND.san_zhuang:
      return weightUnits(roleGroup).map((weightUnit) => ({
        numberUnit: weightUnit,
        unitPrice: `元/${weightUnit}`,
      }));
    default:
      return [];
  }
}

export const getUiRenderList = (
  roleGroup: RoleGroup,
  ruleGroupKey: Key,
): Pick<InputItemConfig, 'desc' | 'key' | 'order' | 'type'>[] =>
  (findGroup(roleGroup, ruleGroupKey)?.itemKeyLst ?? []).map(({ desc, key, order, type }) => ({
    desc,
    key,
    order,
    type,
  }));

export const getUnitList = (roleGroup: RoleGroup, ruleGroupKey: Key): KeyValue[] =>
  toKeyValues(getGoodsUnits(roleGroup, ruleGroupKey).map(({ numberUnit }) => numberUnit));

export const getPackWeightList = (roleGroup: RoleGroup, ruleGroupKey: Key, index: number): KeyValue[] =>
  toKeyValues(getGoodsUnits(roleGroup, ruleGroupKey)[index]?.packWeight ?? []);

export const getWeightUnitList = (roleGroup: RoleGroup): KeyValue[] => toKeyValues(weightUnits(roleGroup));

export function getUnitPrice(roleGroup: RoleGroup, ruleGroupKey: Key, index: number): KeyValue {
  if (!isSameKey(ruleGroupKey, PACK_KIND.fei_ding_zhuang)) {
    return { key: 0, value: getGoodsUnits(roleGroup, ruleGroupKey)[index]?.unitPrice ?? '' };
  }
  // Non-fixed packs are counted but priced by weight.
  const weightUnit = weightUnits(roleGroup)[index];
  return { key: 0, value: weightUnit ? `元/${weightUnit}` : '' };
}
