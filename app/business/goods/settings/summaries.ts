/*
 * Turns the settings of the levels into the short texts that the form's rows show. The functions
 * keep no state of their own, but findRule reads the rules from configManager, so describeRules
 * can change while the levels don't. findBasket and findRule look up what a level refers to, and
 * the describing functions join the results level by level. Keys and types may come as numbers or
 * texts, so they are compared after conversion.
 */
import type { BasketKind } from '@/core/api/cashierApi';
import { configManager } from '@/login/config/configManager';
import { isSameKey } from '@/login/config/roleGroup';
import { type GoodsFormLevel, getStockUnit } from '../fields/GoodsFormLevel';
import type { GoodsFieldConfig } from '../fields/goodsFields';

// What the rows of the form tell of the settings behind them. An empty text: nothing is set.

type Levels = readonly GoodsFormLevel[];

/** Levels are told apart by this bar. */
const BAR = '｜';

/** 1 as a number or a text lets goods be sold beyond their stock, 2 forbids it. */
export const forbidsOverselling = ({ storageType }: Pick<GoodsFormLevel, 'storageType'>): boolean =>
  Number(storageType) === 2;

/**
 * Which fees count, and in what order, is up to the configuration of the pack kind; a kind without
 * an entry has none.
 */
const describeFees = (level: GoodsFormLevel, config: GoodsFieldConfig): string =>
  (config[level.packKind ?? 0]?.additionConfigKeyList ?? [])
    .map(({ key, desc }) => {
      const value = level[key];
      if (key === 'isIncludeTrade') return value === true ? '包出门' : '';
      // The space at the end parts this fee from the next: a tradeFee of 1 followed by the flag
      // gives 上车费:1 包出门.
      return value ? `${desc}:${value} ` : '';
    })
    .join('');

export function describeAllFees(levels: Levels, config: GoodsFieldConfig): string {
  const fees = levels.map((level) => describeFees(level, config));
  // Without this check, levels that have names but no fees would give a text like 大-｜小- instead of
  // an empty one.
  if (fees.every((fee) => fee === '')) return '';
  return levels
    .flatMap((level, index) => {
      const hasFees = (config[level.packKind ?? 0]?.additionConfigKeyList ?? []).length > 0;
      const text = hasFees && `${level.level ? `${level.level}-` : ''}${fees[index]}`;
      // The bar depends on the level's place in the list, so it is there even if the levels before
      // it gave no text.
      return text ? [`${index > 0 ? BAR : ''}${text}`] : [];
    })
    .join('');
}

/**
 * The first level settles the opening words, while each warning also checks the storageType of its
 * own level. Level A with a warning of 10 件 gives 不允许库存超卖 | A-库存预警:10件.
 */
export function describeStock(levels: Levels, sharesStock: boolean): string {
  const [first] = levels;
  if (!first) return '';
  const warnings = (sharesStock ? [first] : levels).flatMap((level) => {
    if (!level.warningNum || !forbidsOverselling(level)) return [];
    const name = level.level && !sharesStock ? `${level.level}-` : '';
    return [`${name}库存预警:${level.warningNum}${getStockUnit(level)}`];
  });
  return [forbidsOverselling(first) ? '不允许库存超卖' : '允许库存超卖', ...warnings].join(' | ');
}

export const NO_BASKET = '不押筐';

/**
 * A level without a basketType counts as type 0, and the first basket of the same type wins.
 */
export const findBasket = (
  baskets: readonly BasketKind[],
  { basketType }: Pick<GoodsFormLevel, 'basketType'>,
): BasketKind | undefined => baskets.find((basket) => Number(basket.basketType) === Number(basketType ?? 0));

export const describeBaskets = (levels: Levels, baskets: readonly BasketKind[]): string =>
  levels
    .map((level) => {
      const basket = findBasket(baskets, level);
      // Type 0 reads 不押筐 even if the list has a named basket for it, as does a type that the list
      // lacks. A missing price shows as 0.
      const text =
        basket?.basketName && Number(basket.basketType) !== 0
          ? `${basket.basketName} ${basket.basketUnitPrice || 0}元/个`
          : NO_BASKET;
      return level.level ? `${level.level} ${text}` : text;
    })
    .join(BAR);

/** The sale rule of a level, unless the stall has dropped it. */
export const findRule = ({ packKind, calculateId }: Pick<GoodsFormLevel, 'packKind' | 'calculateId'>) =>
  configManager.getRules(packKind ?? 0).find(({ id }) => isSameKey(id, calculateId));

export const describeRules = (levels: Levels): string =>
  levels
    .flatMap((level) => {
      // A level whose rule isn't found is left out altogether, so no stray bar remains.
      const rule = findRule(level);
      return rule ? [level.level ? `${level.level} ${rule.desc}` : rule.desc] : [];
    })
    .join(BAR);
