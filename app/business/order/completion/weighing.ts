import { createAddGoodsInputItemList } from '@/business/cashier/cart/goodsInputItems';
import type { GoodsEditItemModel } from '@/business/cashier/cart/state';
import type { MemoReplenishItem } from '@/core/api/memoApi';
import { AUDIO_ORDER_KEYBOARD_TYPE } from '@/core/constants';
import { PACK_KIND } from '@/core/enums';
import { num, type Operand } from '@/core/num';

/** How weights are entered now. At most one of the two is on. */
export interface WeighingModes {
  /** 地磅: gross and tare. */
  isTruckOn: boolean;
  /** 均重: what one piece weighs on average. */
  isAverageOn: boolean;
}

/** The cells beside the net weight that the sale rule gives a line. */
export interface WeighingCells {
  gross?: GoodsEditItemModel;
  tare?: GoodsEditItemModel;
  ice?: GoodsEditItemModel;
}

const { ding_zhuang, fei_ding_zhuang, san_zhuang, jiao_cai } = PACK_KIND;

export const isCounted = ({ packKind }: MemoReplenishItem): boolean =>
  ![san_zhuang, jiao_cai].some((kind) => kind === Number(packKind));

export const isWeighed = ({ packKind }: MemoReplenishItem): boolean =>
  [fei_ding_zhuang, san_zhuang, jiao_cai].some((kind) => kind === Number(packKind));

export const isFixedPack = ({ packKind }: MemoReplenishItem): boolean => Number(packKind) === ding_zhuang;
export const isNonFixedPack = ({ packKind }: MemoReplenishItem): boolean =>
  Number(packKind) === fei_ding_zhuang;

export function getWeighingCells(item: MemoReplenishItem): WeighingCells {
  if (!isWeighed(item)) return {};
  const { packKind, numberUnit, calculationKey } = item;
  const cells = createAddGoodsInputItemList({ packKind: Number(packKind), numberUnit }, null, calculationKey);
  const find = (key: string) => cells.find((cell) => cell.key === key);
  return { gross: find('grossWeight'), tare: find('tareWeight'), ice: find('ice_exclude') };
}

/** The weight can't be typed into the table: the popup takes it, with all that it follows from. */
export function getDisabled(
  item: MemoReplenishItem,
  { gross, tare, ice }: WeighingCells,
  { isTruckOn, isAverageOn }: WeighingModes,
): boolean {
  if (isTruckOn && (gross || tare)) return true;
  return Boolean(ice) || (isAverageOn && isNonFixedPack(item));
}

/** The keyboard's way through the cells: three a line (count, weight, price), "disable" for one to skip. */
export const getTouchList = (
  items: readonly MemoReplenishItem[],
  cells: readonly WeighingCells[],
  modes: WeighingModes,
): string[] =>
  items.flatMap((item, row) =>
    [isCounted(item), isWeighed(item) && !getDisabled(item, cells[row] ?? {}, modes), true].map(
      (isTyped, column) => (isTyped ? `${AUDIO_ORDER_KEYBOARD_TYPE}-${row}-${column}` : 'disable'),
    ),
  );

/** What is paid for once the ice is off: nothing before the goods were weighed, and never less. */
export const netWeight = (originSaleWeight: Operand, iceWeight: Operand): number =>
  Math.max(0, num.minus(originSaleWeight, iceWeight));

const part = (label: string, weight: Operand, unit = ''): string =>
  `${label}${num.removeZero(weight || 0)}${unit} `;

/** What the net weight came from, such as "毛32斤 皮2斤 "; empty when there is nothing to tell. */
export function getWeightDescription(
  { grossWeight, tareWeight, originSaleWeight, iceExclude, saleNumber }: MemoReplenishItem,
  { gross, tare, ice }: WeighingCells,
  weightUnit: string,
): string {
  if (!gross && !tare && !ice) return '';
  const iceWeight = num.times(iceExclude, saleNumber);
  const iceText = iceWeight > 0 ? part(ice?.desc ?? '', iceWeight, weightUnit) : '';
  if (!num.lessOrEqualZero(grossWeight) || !num.lessOrEqualZero(tareWeight)) {
    return part('毛', grossWeight, gross?.unit) + part('皮', tareWeight, tare?.unit) + iceText;
  }
  return iceText && part('毛', originSaleWeight, weightUnit) + iceText;
}
