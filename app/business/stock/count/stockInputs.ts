import { PACK_KIND } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { lostStock, type StockCountItem, takeStock } from '../requests';
import type { CountedGoods } from './EditStockParams';

export const typeList = {
  takeStock: { title: '实际', confirmText: '确定盘点', request: takeStock },
  lostStock: { title: '报损', confirmText: '确定报损', request: lostStock },
} as const;
export type CountType = keyof typeof typeList;

/** One figure that is entered. */
export interface StockInputItem {
  /** "number", "weight", or the level of a split pack's unit. */
  key: 'number' | 'weight' | number;
  /** As typed, or a sum. */
  value: string | number;
  unit: string;
  /** The sum that the value came from. */
  expression: string;
  desc: string;
}

const WEIGHED = 3;

const createCell = (title: string, key: StockInputItem['key'], isWeight: boolean, unit: string) =>
  ({ key, value: 0, unit, expression: '', desc: `${title}${isWeight ? '重量' : '数量'}` }) as const;

/** What is counted of the goods, by their pack kind. */
export function createCells(goods: CountedGoods, type: CountType): StockInputItem[] {
  const { title } = typeList[type];
  const count = createCell(title, 'number', false, goods.numberUnit || '件');
  const weight = createCell(title, 'weight', true, configManager.getWeightUnit());
  switch (Number(goods.packKind)) {
    case PACK_KIND.ding_zhuang:
      return [count];
    case PACK_KIND.fei_ding_zhuang:
      return [count, weight];
    case PACK_KIND.san_zhuang:
    case PACK_KIND.jiao_cai:
      return [weight];
    case PACK_KIND.chai_bao:
      return (goods.unitList ?? []).map(({ level, unitName, type: unitType }) =>
        createCell(title, Number(level), Number(unitType) === WEIGHED, unitName ?? ''),
      );
    default:
      return [];
  }
}

export function createCountItem(
  { packKind, batchItemId, batchId, headId, uniteStock }: CountedGoods,
  cells: readonly StockInputItem[],
  remark: string,
): StockCountItem {
  const hasHead = Number(headId) > 0;
  const values: Partial<Record<string, Operand>> = Object.fromEntries(
    cells.map(({ key, value }) => [key, value || 0]),
  );
  return {
    // Levels with one heap are counted together.
    ...(hasHead && uniteStock ? undefined : { batchItemId }),
    ...(Number(batchId) ? { batchId } : undefined),
    ...(hasHead ? { headId: Number(headId) } : undefined),
    remark,
    ...(Number(packKind) === PACK_KIND.chai_bao
      ? { unitChangeVOS: cells.map(({ key, value }) => ({ level: Number(key), number: value || 0 })) }
      : values),
  };
}

export const hasFigure = (cells: readonly StockInputItem[]): boolean =>
  cells.some(({ value }) => num.minus(value, 0) > 0);
