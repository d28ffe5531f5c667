/*
 * Works out which fields a form for goods offers, by pack kind, from the stall's configuration.
 * For each pack kind getFields puts together four lists: the main fields, the fees, the stock
 * settings and the basket. The configuration is read on each call and nothing is remembered here,
 * so a result that a caller holds on to doesn't follow later changes. A pack kind without main
 * fields gets no fees either.
 */
import { PACK_KIND } from '@/core/enums';
import { configManager } from '@/login/config/configManager';
import type { InputItemConfig } from '@/login/config/roleGroup';
import type { GoodsFormLevel } from './GoodsFormLevel';
import { GoodsInputItemRenderType as Type } from './GoodsInputItemRenderType';

/** What goods of a pack kind have, and how it is edited. */
export interface GoodsField {
  /**
   * Being a key of GoodsFormLevel, it ties the field to the value it edits; a misspelt one doesn't
   * compile.
   */
  key: keyof GoodsFormLevel;
  desc: string;
  /**
   * The main and stock fields take it from GoodsInputItemRenderType; for a fee it is whatever the
   * configuration gives.
   */
  type?: string;
  unit?: string;
  /** Tells the unit of a fee, as the cells of a cart line have it. */
  unitRule?: number | string | null;
  placeholder?: string;
}

export interface GoodsFields {
  /** On the form itself. */
  mainConfigKeyList: readonly GoodsField[];
  /** Fees, in their fixed order. */
  additionConfigKeyList: readonly GoodsField[];
  stockConfigKeyList: readonly GoodsField[];
  basketConfigKeyList: readonly GoodsField[];
}

/** By pack kind. */
export type GoodsFieldConfig = Readonly<Record<number, GoodsFields | undefined>>;

const level: GoodsField = { key: 'level', desc: '货品等级', placeholder: '请输入货品等级' };

const priceIn = (unit: string): GoodsField => ({
  key: 'unitPrice',
  desc: '销售单价',
  placeholder: '请输入销售单价',
  unit: `元/${unit}`,
});

/**
 * Goods of ding_zhuang are priced by the piece, those of the next three kinds by the stall's
 * weight unit. With a weight unit of 斤, ding_zhuang has a packWeight in 斤/件 and a price in 元/件,
 * while san_zhuang has a price in 元/斤. A kind that is not listed gets an empty list, which
 * getFields takes as the sign to leave out the fees.
 */
function getMainFields(packKind: number): GoodsField[] {
  const weightUnit = configManager.getWeightUnit();
  switch (packKind) {
    case PACK_KIND.ding_zhuang:
      return [
        level,
        {
          key: 'packWeight',
          desc: '货品规格',
          type: Type.packWeight,
          placeholder: '请输入货品规格',
          unit: `${weightUnit}/件`,
        },
        priceIn('件'),
      ];
    case PACK_KIND.fei_ding_zhuang:
      return [
        level,
        { key: 'numberUnit', desc: '计数单位', type: Type.numberUnit },
        { key: 'packWeight', desc: '平均重量', type: Type.averageWeight },
        priceIn(weightUnit),
      ];
    case PACK_KIND.san_zhuang:
    case PACK_KIND.jiao_cai:
      return [level, priceIn(weightUnit)];
    case PACK_KIND.chai_bao:
      return [level, { key: 'unitList', desc: '', type: Type.unitList }];
    default:
      return [];
  }
}

/**
 * This order is the one in which getFees returns the fees. The type Fee is derived from it, so a
 * key added here doesn't compile until feeNames has a name for it.
 */
const FEES = ['tradeFee', 'billFee', 'packFee', 'iceWeight', 'isIncludeTrade'] as const;
type Fee = (typeof FEES)[number];

const feeNames: Readonly<Record<Fee, string>> = {
  tradeFee: '交易费',
  billFee: '票据费',
  packFee: '包装费',
  iceWeight: '去皮',
  isIncludeTrade: '包出门',
};

/** The stall names its fees itself, but not the switch. */
export const getFeeName = (key: Fee, desc?: string): string =>
  (key !== 'isIncludeTrade' && configManager.customFreeConfigWithKey(key).showName) || desc || feeNames[key];

/**
 * The configuration may hold null for the type or the unit rule; both become undefined here, as
 * does a rule that is neither number nor string.
 */
const toFee = (key: Fee, { desc, type, unit, unitRule }: InputItemConfig): GoodsField => ({
  key,
  desc: getFeeName(key, desc),
  type: type ?? undefined,
  unit,
  unitRule: typeof unitRule === 'number' || typeof unitRule === 'string' ? unitRule : undefined,
});

function getFees(packKind: number): GoodsField[] {
  const items = configManager.getBatchConfigItemKeyList(packKind);
  const isIced =
    packKind === PACK_KIND.fei_ding_zhuang && configManager.customFreeConfigWithKey('iceWeight').enable;
  // Walking FEES instead of the configured items keeps the order fixed and drops items with keys
  // that are unknown here.
  return FEES.flatMap((key) => {
    // The configuration spells this one key in snake case, so it is translated before the
    // comparison.
    const item = items.find((one) => (one.key === 'is_include_trade' ? 'isIncludeTrade' : one.key) === key);
    if (item) return [toFee(key, item)];
    // Where the configuration doesn't list iceWeight but the stall has it enabled, the field is
    // made from its key alone: getFeeName finds the name, and type and unit stay empty.
    return key === 'iceWeight' && isIced ? [toFee(key, { key })] : [];
  });
}

const stockFields: readonly GoodsField[] = [
  { key: 'storageType', desc: '是否允许库存超卖', type: Type.radioButton },
  { key: 'warningNum', desc: '库存预警值', type: Type.stockInput },
];
const basketFields: readonly GoodsField[] = [{ key: 'basketType', desc: '' }];

function getFields(packKind: number): GoodsFields {
  const mainConfigKeyList = getMainFields(packKind);
  if (configManager.getIsShouJiJiJianBan()) {
    return {
      mainConfigKeyList,
      additionConfigKeyList: [],
      stockConfigKeyList: [],
      basketConfigKeyList: [],
    };
  }
  return {
    mainConfigKeyList,
    additionConfigKeyList: mainConfigKeyList.length > 0 ? getFees(packKind) : [],
    stockConfigKeyList: stockFields,
    basketConfigKeyList: configManager.getEnableBasket() ? basketFields : [],
  };
}

/**
 * The fields of every pack kind, by the stall's configuration of now. Goods of a kind that the stall doesn't offer any
 * more keep theirs: a save would drop what has no field.
 */
export function getCustomBatchItemConfigObj(): GoodsFieldConfig {
  const offered = configManager.getSaleTypeData().map(({ key }) => key);
  // The set keeps a pack kind that is both offered and in PACK_KIND from being worked out twice.
  const packKinds = new Set([...offered, ...Object.values(PACK_KIND)]);
  return Object.fromEntries([...packKinds].map((packKind) => [packKind, getFields(packKind)]));
}
