import type { GoodsFormLevel } from '../fields/GoodsFormLevel';
import { isSold } from '../fields/GoodsFormLevel';
import { GoodsInputItemRenderType as Type } from '../fields/GoodsInputItemRenderType';
import { findFault, findNewFault, toText } from '../fields/goodsChecks';
import type { GoodsField, GoodsFieldConfig } from '../fields/goodsFields';
import type { ProductLevelCmd, ProductSaveCmd, SplitPackUnit } from '../models';
import type { GoodsForm } from './goodsForm';

/** What a save sends for one field of the form itself. */
function readMainField({ key }: GoodsField, level: GoodsFormLevel, existLevel: boolean) {
  switch (key) {
    case 'level':
      return existLevel ? { level: level.level } : undefined;
    case 'packWeight':
      return {
        packWeight: Number(level.packWeight || 0),
        numberUnitKey: level.numberUnit?.unitKey ?? '',
      };
    case 'unitPrice':
      return { unitPrice: level.unitPrice };
    case 'unitList':
      return { unitList: level.unitList };
    default:
      return undefined;
  }
}

/** Fields that the setting screens keep on the level under the names that a save has for them. */
const readSettings = (fields: readonly GoodsField[], level: GoodsFormLevel): Partial<ProductLevelCmd> =>
  Object.fromEntries(fields.map(({ key }) => [key, level[key]]));

/** What creates the goods, or changes them. Levels that the catalogue doesn't have yet go without an id. */
export function createSaveBody(form: GoodsForm, config: GoodsFieldConfig): ProductSaveCmd {
  const { productName, categoryId, showStore, goodsImgList, remark, saleType, existLevel, levels } = form;
  const [first] = levels;
  const sharesStock = existLevel && form.uniteStock === true;
  return {
    existLevel,
    uniteStock: sharesStock,
    productLevelCmdList: levels.map((level) => {
      const fields = config[level.packKind ?? 0];
      const body: ProductLevelCmd = {
        productName,
        categoryId,
        showStore,
        goodsImgList: [...goodsImgList],
        remark,
        saleType,
        calculateId: level.calculateId,
        packKind: level.packKind,
        productStatus: level.productStatus,
        productId: level.productId,
      };
      for (const field of fields?.mainConfigKeyList ?? []) {
        Object.assign(body, readMainField(field, level, existLevel));
      }
      const { additionConfigKeyList = [], stockConfigKeyList = [], basketConfigKeyList = [] } = fields ?? {};
      const settings = [...additionConfigKeyList, ...stockConfigKeyList, ...basketConfigKeyList];
      Object.assign(body, readSettings(settings, level));
      // The form tells the stock rule of the first level for all: a new one would be sold by another.
      if (stockConfigKeyList.length > 0) {
        body.storageType ||= first.storageType;
        if (sharesStock) body.warningNum = first.warningNum;
      }
      return body;
    }),
  };
}

/** Of a split pack. Units that were sold keep their factor. */
function hasUnitFault({ factor, price }: SplitPackUnit, place: number, level: GoodsFormLevel): boolean {
  const before = level.stored?.unitList[place];
  const isPart = place > 0;
  if (findNewFault(isPart ? 'splitPrice' : 'mainUnitPrice', toText(price), before?.price) !== '') return true;
  const isKept = isSold(level) || (before !== undefined && toText(factor) === toText(before.factor));
  return isPart && !isKept && findFault('factor', toText(factor), false) !== '';
}

function hasFault({ key, type }: GoodsField, level: GoodsFormLevel, existLevel: boolean): boolean {
  const { stored } = level;
  switch (key) {
    case 'level':
      return existLevel && findNewFault('level', level.level, stored?.level) !== '';
    case 'packWeight':
      return type === Type.averageWeight
        ? findNewFault('averageWeight', toText(level.packWeight), stored?.packWeight) !== ''
        : !isSold(level) &&
            findNewFault('packWeight', String(level.packWeight ?? ''), stored?.packWeight) !== '';
    case 'unitPrice':
      return findNewFault('price', toText(level.unitPrice), stored?.unitPrice) !== '';
    case 'unitList':
      return !level.hasUnits || level.unitList.some((unit, place) => hasUnitFault(unit, place, level));
    default:
      return false;
  }
}

/** New goods that lack a unit because the stall's units haven't come. */
export const lacksUnits = ({ levels }: GoodsForm, config: GoodsFieldConfig): boolean =>
  levels.some(
    ({ productId, packKind, numberUnit }) =>
      productId === undefined &&
      !numberUnit &&
      config[packKind ?? 0]?.mainConfigKeyList.some(({ key }) => key === 'packWeight' || key === 'unitList'),
  );

/** False while a field keeps the goods from being saved; the fields themselves say why. An empty name doesn't. */
export const canBeSaved = (
  { productName, storedName, existLevel, levels }: GoodsForm,
  config: GoodsFieldConfig,
): boolean =>
  levels.length > 0 &&
  findNewFault('name', productName, storedName) === '' &&
  levels.every(
    (level) =>
      !config[level.packKind ?? 0]?.mainConfigKeyList.some((field) => hasFault(field, level, existLevel)),
  );
