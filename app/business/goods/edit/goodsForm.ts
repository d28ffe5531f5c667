import { PACK_KIND, STALL_SALE_METHOD } from '@/core/enums';
import type { Operand } from '@/core/num';
import { type GoodsFormLevel, isSold } from '../fields/GoodsFormLevel';
import type { ProductDetail, ProductVO, StallUnit } from '../models';
import { getInitUnits } from '../units/splitUnits';

// The goods on their form, and what the user can do with them. Nothing here changes a form: each function gives a new
// one, or the reason why it can't be done.

/** What all levels have in common stands here once. */
export interface GoodsForm {
  productName: string;
  /** As the catalogue has it, whatever the form says of such a name today. */
  storedName?: string;
  categoryId?: number;
  showStore: boolean;
  goodsImgList: readonly string[];
  remark: string;
  saleType: number;
  /** The goods are graded. */
  existLevel: boolean;
  /** The levels share one stock. Nothing while nobody has chosen, neither here nor for the last goods. */
  uniteStock?: boolean;
  levels: readonly GoodsFormLevel[];
  /** Those that come back when the user grades the goods, or stops doing so. */
  otherLevels: readonly GoodsFormLevel[];
}

/** The form after a step, or why there can't be one. */
export type Step = GoodsForm | string;

const MOST_LEVELS = 35;
const SPLIT_PACK_SHARED = '拆包货品不能共用库存';
const KINDS_SHARED = '共用库存不支持多种包装类型';

let lastFormId = 0;
const createFormId = () => ++lastFormId;

function getDefaultUnit(units: readonly StallUnit[]) {
  const unit = units.find(({ unitType }) => unitType === 1);
  return unit && { unitKey: unit.unitKey, unitName: unit.unitName };
}

export interface NewGoods {
  productName?: string;
  categoryId?: number;
  saleType: number;
  packKind?: number;
}

export function createForm(
  { productName = '', categoryId, saleType, packKind }: NewGoods,
  units: readonly StallUnit[],
): GoodsForm {
  const level: GoodsFormLevel = {
    formId: createFormId(),
    level: '',
    packKind,
    numberUnit: getDefaultUnit(units),
    unitList: getInitUnits(units),
    hasUnits: false,
  };
  return {
    productName,
    categoryId,
    saleType,
    showStore: true,
    goodsImgList: [],
    remark: '',
    existLevel: false,
    levels: [level],
    otherLevels: [{ ...level, formId: createFormId() }],
  };
}

/** Figures that are empty come as 0, now and then as a text, which would look like one that was typed. */
const toFigure = (value: Operand): Operand => (value && Number(value) === 0 ? 0 : value);

function toFormLevel(row: ProductVO, units: readonly StallUnit[]): GoodsFormLevel {
  const unitList = (row.unitList ?? []).map((unit) => ({
    ...unit,
    level: Number(unit.level),
    type: Number(unit.type),
    unitName: unit.unitName ?? '',
    factor: toFigure(unit.factor),
    price: toFigure(unit.price),
  }));
  const known = units.find(({ unitKey }) => unitKey === row.numberUnitKey);
  const stored = {
    unitList,
    level: row.level ?? '',
    unitPrice: toFigure(row.unitPrice),
    // Only a fixed pack has to have one: goods that become one are asked for it.
    packWeight: toFigure(row.packWeight) || (row.packKind === PACK_KIND.ding_zhuang ? 0 : undefined),
  };
  return {
    ...stored,
    stored,
    formId: createFormId(),
    productId: row.productId,
    productStatus: row.productStatus,
    sellFlag: row.sellFlag,
    saleType: row.saleType,
    mainStock: row.mainStock,
    packKind: row.packKind,
    calculateId: row.calculateId,
    tradeFee: toFigure(row.tradeFee),
    billFee: toFigure(row.billFee),
    packFee: toFigure(row.packFee),
    iceWeight: toFigure(row.iceWeight),
    isIncludeTrade: row.isIncludeTrade,
    storageType: row.storageType,
    warningNum: toFigure(row.warningNum),
    basketType: row.basketType,
    basketName: row.basketName,
    numberUnit: row.numberUnitKey
      ? { unitKey: row.numberUnitKey, unitName: row.numberUnit || known?.unitName || '' }
      : getDefaultUnit(units),
    unitList: unitList.length > 0 ? unitList : getInitUnits(units),
    hasUnits: unitList.length > 0,
  };
}

/** The form of goods that the catalogue has. `saleType` is whose goods the page was opened for. */
export function openForm(
  { existLevel, uniteStock, productVOList }: ProductDetail,
  units: readonly StallUnit[],
  saleType?: number,
): GoodsForm {
  const [first] = productVOList;
  const levels = productVOList.map((row) => toFormLevel(row, units));
  return {
    productName: first?.productName ?? '',
    storedName: first?.productName ?? '',
    categoryId: first?.categoryId,
    showStore: first?.showStore === true,
    goodsImgList: first?.goodsImgList ?? [],
    remark: first?.remark ?? '',
    saleType: saleType ?? first?.saleType ?? STALL_SALE_METHOD.consignment_sale,
    existLevel: existLevel === true,
    // A copy may be graded.
    uniteStock: existLevel === true ? uniteStock === true : undefined,
    levels,
    // For a copy that isn't graded any more: it has no use for the name of a level.
    otherLevels: levels.slice(0, 1).map((level) => ({ ...level, formId: createFormId(), level: '' })),
  };
}

/** The form once the units have come that it had to begin without: levels that have none get the first ones. */
export function giveUnits(form: GoodsForm, units: readonly StallUnit[]): GoodsForm {
  const isBare = ({ numberUnit, unitList }: GoodsFormLevel) => !numberUnit || unitList.length === 0;
  if (units.length === 0 || ![...form.levels, ...form.otherLevels].some(isBare)) return form;
  const give = (levels: readonly GoodsFormLevel[]) =>
    levels.map((level) =>
      isBare(level)
        ? {
            ...level,
            numberUnit: level.numberUnit ?? getDefaultUnit(units),
            unitList: level.unitList.length > 0 ? level.unitList : getInitUnits(units),
          }
        : level,
    );
  return { ...form, levels: give(form.levels), otherLevels: give(form.otherLevels) };
}

/** The same goods once more, as new ones. */
export function copyForm(form: GoodsForm): GoodsForm {
  const asNew = (levels: readonly GoodsFormLevel[]) =>
    levels.map((level) => ({ ...level, productId: undefined, sellFlag: undefined, mainStock: undefined }));
  return { ...form, levels: asNew(form.levels), otherLevels: asNew(form.otherLevels) };
}

export const withLevel = (form: GoodsForm, formId: number, change: Partial<GoodsFormLevel>): GoodsForm => ({
  ...form,
  levels: form.levels.map((level) => (level.formId === formId ? { ...level, ...change } : level)),
});

/** Graded goods and others each have levels of their own, which wait while the other way is on show. */
export function gradeGoods(form: GoodsForm, existLevel: boolean): GoodsForm {
  if (form.existLevel === existLevel) return form;
  const basketType = form.levels[0]?.basketType;
  const graded = {
    ...form,
    existLevel,
    levels: form.otherLevels.map((level) => ({ ...level, basketType })),
    otherLevels: form.levels,
  };
  // The last goods may have chosen for levels that can't have it.
  const isShareable = !existLevel || typeof shareStock(graded, true) !== 'string';
  return form.uniteStock && !isShareable ? { ...graded, uniteStock: undefined } : graded;
}

/** A further level begins as the last one, without a name, prices and settings. */
export function addLevel(form: GoodsForm): Step {
  if (form.levels.length >= MOST_LEVELS) return `最多添加${MOST_LEVELS}条`;
  const last = form.levels.at(-1);
  if (!last) return form;
  const unitList = last.unitList.map((unit, index) => ({
    ...unit,
    price: 0,
    factor: index === 0 ? unit.factor : 0,
  }));
  const { packKind, numberUnit } = last;
  const level = { formId: createFormId(), level: '', packKind, numberUnit, unitList, hasUnits: false };
  return { ...form, levels: [...form.levels, level] };
}

/** Documents name it. The stock-ins of the stall's own goods don't count. */
const isBound = ({ saleType, sellFlag }: GoodsFormLevel): boolean =>
  isSold({ sellFlag }) && !(saleType === STALL_SALE_METHOD.self_support && sellFlag === 1);

/** Why the level has to stay, if it has. */
export function whyLevelStays({ levels }: GoodsForm, level: GoodsFormLevel): string | undefined {
  if (levels.length <= 1) return '至少需要保留一个货品等级';
  return isBound(level) ? '该货品等级已产生数据,无法删除' : undefined;
}

export const removeLevel = (form: GoodsForm, level: GoodsFormLevel): Step =>
  whyLevelStays(form, level) ?? {
    ...form,
    levels: form.levels.filter(({ formId }) => formId !== level.formId),
  };

/** Why the level can't be disabled or enabled alone, if it can't. */
export const whyStatusStays = (
  { existLevel, uniteStock }: GoodsForm,
  { mainStock }: GoodsFormLevel,
): string | undefined =>
  existLevel && uniteStock && mainStock ? '共用库存货品的主等级不可单独启用、停用' : undefined;

export const switchLevelStatus = (form: GoodsForm, level: GoodsFormLevel): Step =>
  whyStatusStays(form, level) ??
  withLevel(form, level.formId, { productStatus: level.productStatus === 1 ? 0 : 1 });

/** `places` holds the former places of the levels in their new order. */
export const sortLevels = (form: GoodsForm, places: readonly number[]): GoodsForm => ({
  ...form,
  levels: places.flatMap((place) => form.levels[place] ?? []),
});

/** Whether the levels share a stock can't be changed any more. */
export const isStockSettled = ({ levels }: GoodsForm): boolean => levels.some(isBound);

export function shareStock(form: GoodsForm, uniteStock: boolean): Step {
  if (uniteStock) {
    const kinds = new Set(form.levels.map(({ packKind }) => packKind));
    if (kinds.size > 1) return KINDS_SHARED;
    if (kinds.has(PACK_KIND.chai_bao)) return SPLIT_PACK_SHARED;
  }
  return { ...form, uniteStock };
}

/** What the stall has chosen for its last goods, unless the user has chosen already or the levels can't have it. */
export function presetStock(form: GoodsForm, uniteStock: boolean): GoodsForm {
  if (form.uniteStock !== undefined) return form;
  const next = form.existLevel ? shareStock(form, uniteStock) : { ...form, uniteStock };
  return typeof next === 'string' ? form : next;
}

/** Levels with one stock are packed alike: the first one decides for all. */
export const followsFirstLevel = ({ existLevel, uniteStock, levels }: GoodsForm, index: number): boolean =>
  existLevel && uniteStock === true && levels.length > 1 && index > 0;

export function changePackKind(form: GoodsForm, formId: number, packKind: number): Step {
  const sharesStock = form.existLevel && form.uniteStock;
  const index = form.levels.findIndex((level) => level.formId === formId);
  if (followsFirstLevel(form, index)) return KINDS_SHARED;
  if (sharesStock && packKind === PACK_KIND.chai_bao) return SPLIT_PACK_SHARED;
  const isFixed = (level: GoodsFormLevel) => isSold(level) && level.packKind !== packKind;
  if (sharesStock && form.levels.some(isFixed)) return KINDS_SHARED;
  if (!sharesStock) return withLevel(form, formId, { packKind });
  return { ...form, levels: form.levels.map((level) => ({ ...level, packKind })) };
}
