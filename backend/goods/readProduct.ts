/*
 * Turns the JSON of a goods form into a typed product, or throws at the first problem it finds.
 * readProduct checks the number of levels, takes name, sale type, category, pictures and remark
 * from the first record, and reads each record through readLevel, which adds the packing, prices
 * and fees from readTerms. Rules that span levels, such as unique names and shared stock, run once
 * all of them are read. Nothing here looks into the books, so whether a level or category exists
 * is checked by saveProduct.
 */
import { PACK_KIND } from '@/core/enums';
import { unitNamed, units } from '../demo/units';
import { badInput, declined, type JsonRecord } from '../protocol';
import type { GoodsTerms, SplitPackUnit } from '../records';
import type { Product, ProductLevel } from './Product';

/**
 * Holds for graded goods; without grades there must be exactly one level.
 */
const MOST_LEVELS = 35;
const MOST_UNITS = 3;
const packKinds: readonly number[] = Object.values(PACK_KIND);

/** A level as a save brings it: one that is new has no id, and only those of known goods have a status. */
export type ReadLevel = GoodsTerms & Pick<ProductLevel, 'level'> & { productId?: number; enabled?: boolean };

export type ReadProduct = Omit<Product, 'id' | 'levels'> & { levels: ReadLevel[] };

/**
 * A missing, null or empty field counts as 0, and "5.5" becomes 5.5. Text such as "abc" gives NaN
 * and is refused, as are negative and infinite values.
 */
function amount(record: JsonRecord, name: string, title: string): number {
  const value = Number(record[name] ?? 0);
  if (!Number.isFinite(value) || value < 0) throw declined(`${title}不正确`);
  return value;
}

/**
 * Anything but an array counts as empty, so the checks of length refuse it as well.
 */
const list = (value: unknown): JsonRecord[] => (Array.isArray(value) ? value : []);

/**
 * Keys are compared without conversion: the number 2 doesn't match "2".
 */
function readUnit(key: unknown) {
  const unit = units.find(({ unitKey }) => unitKey === key);
  if (!unit) throw declined('单位不存在');
  return unit;
}

function readUnits(record: JsonRecord): SplitPackUnit[] {
  const read = list(record.unitList).map((entry, index): SplitPackUnit => {
    const { unitKey: key, unitName, unitType: type } = readUnit(entry.key);
    // The first unit is the measure for the others, so its factor is 1 whatever was sent. With a
    // box first and pounds at factor 20, a box holds 20 pounds. A later unit without a factor
    // reads as 0 and is refused below.
    const factor = index === 0 ? 1 : amount(entry, 'factor', '拆包换算');
    if (factor === 0) throw declined('拆包换算应大于0');
    return { key, unitName, type, factor, level: index + 1, price: amount(entry, 'price', '销售单价') };
  });
  if (read.length === 0 || read.length > MOST_UNITS) throw declined('请设置拆包单位');
  if (new Set(read.map(({ key }) => key)).size < read.length) throw declined('拆包单位不能重复');
  return read;
}

function readTerms(record: JsonRecord): GoodsTerms {
  const packKind = Number(record.packKind);
  if (!packKinds.includes(packKind)) throw badInput('包装类型不存在');
  // Units sent with other kinds of packing are dropped unread.
  const unitList = packKind === PACK_KIND.chai_bao ? readUnits(record) : [];
  const { numberUnitKey } = record;
  const numberUnit = numberUnitKey ? readUnit(numberUnitKey) : units[0];
  // In a split pack the first unit gives both the counting unit and the price. A price of 0 there
  // stays 0, because only a missing unit falls back to the record's own unitPrice.
  const [mainUnit] = unitList;
  return {
    packKind,
    packWeight: amount(record, 'packWeight', '货品规格'),
    numberUnit: mainUnit?.unitName ?? numberUnit.unitName,
    unitList,
    unitPrice: mainUnit?.price ?? amount(record, 'unitPrice', '销售单价'),
    tradeFee: amount(record, 'tradeFee', '交易费'),
    billFee: amount(record, 'billFee', '票据费'),
    packFee: amount(record, 'packFee', '包装费'),
    iceWeight: amount(record, 'iceWeight', '去皮'),
    isIncludeTrade: record.isIncludeTrade === true,
    basketType: amount(record, 'basketType', '筐型'),
    storageType: Number(record.storageType) === 2 ? 2 : 1,
    warningNum: amount(record, 'warningNum', '库存预警值'),
    calculateId: String(record.calculateId ?? ''),
  };
}

function readLevel(record: JsonRecord, isGraded: boolean): ReadLevel {
  // Goods without grades get an empty level name, even if one was sent.
  const level = isGraded ? String(record.level ?? '').trim() : '';
  if (isGraded && level === '') throw declined('请输入货品等级');
  return {
    ...readTerms(record),
    level,
    productId: Number(record.productId) || undefined,
    enabled: record.productStatus === undefined ? undefined : Number(record.productStatus) === 1,
  };
}

function refuseSharedStock(levels: readonly ReadLevel[]): void {
  const kinds = new Set(levels.map(({ packKind }) => packKind));
  if (kinds.size > 1) throw declined('共用库存不支持多种包装类型');
  if (kinds.has(PACK_KIND.chai_bao)) throw declined('拆包货品不能共用库存');
  // The first level is the main one: it can be off only if all are. Off with a level of unknown
  // status is refused too, since undefined isn't false; on with others off passes.
  if (levels[0].enabled === false && levels.some(({ enabled }) => enabled !== false)) {
    throw declined('共用库存货品的主等级不可单独启用、停用');
  }
}

function readPictures({ goodsImgList }: JsonRecord): string[] {
  const addresses = Array.isArray(goodsImgList) ? goodsImgList.map(String) : [];
  // Addresses must be absolute: a bare path is refused here, and saveProduct shortens those of the
  // own origin later.
  if (!addresses.every((address) => URL.canParse(address))) throw badInput('图片地址不正确');
  return addresses;
}

/** Goods as their form sends them. Whatever they have in common stands on each level; the first one counts. */
export function readProduct({ existLevel, uniteStock, productLevelCmdList }: JsonRecord): ReadProduct {
  const isGraded = existLevel === true;
  const records = list(productLevelCmdList);
  if (records.length === 0 || records.length > (isGraded ? MOST_LEVELS : 1)) throw badInput('货品等级不正确');
  const [common] = records;
  const productName = String(common.productName ?? '').trim();
  if (productName === '') throw declined('请输入货品名称');
  const saleType = Number(common.saleType);
  if (saleType !== 1 && saleType !== 2) throw badInput('货品类型不存在');
  const levels = records.map((record) => readLevel(record, isGraded));
  if (new Set(levels.map(({ level }) => level)).size < levels.length) throw declined('货品等级名称不能重复');
  // A wish to share stock is ignored for goods without grades.
  const sharesStock = isGraded && uniteStock === true;
  if (sharesStock) refuseSharedStock(levels);
  return {
    productName,
    saleType,
    isGraded,
    uniteStock: sharesStock,
    levels,
    categoryId: Number(common.categoryId ?? 0),
    showStore: common.showStore !== false,
    pictures: readPictures(common),
    remark: String(common.remark ?? ''),
  };
}

/** What is known of goods by their name alone. */
export const readFreeProduct = ({ productName, unitPrice, numberUnitKey }: JsonRecord): ReadProduct =>
  readProduct({
    productLevelCmdList: [
      { productName, unitPrice, numberUnitKey, packKind: PACK_KIND.fei_ding_zhuang, saleType: 2 },
    ],
  });

export const unitKeyOf = ({ numberUnit }: GoodsTerms): string => unitNamed(numberUnit)?.unitKey ?? '';
