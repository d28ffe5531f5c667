import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import { isSameKey } from '@/login/config/roleGroup';
import { cellValue, toOperand } from './cells';
import type { GoodsEditItemModel, ShopGoodsModel } from './state';

// Equal lines of one goods become one.

/** A line with any of these was weighed or packed by itself and stays by itself. */
const ownLineKeys = [
  'grossWeight',
  'tareWeight',
  'ice_exclude',
  'basketCount',
  'weighing_fee',
  'realPackWeight',
];
const pricedKeys = ['unitPrice', 'unitTradeFee', 'unitPackPrice', 'unitBillFee'];
const goodsFields = ['batchItemId', 'batchId', 'packKind', 'packWeight'] as const;
const returnCostFields = ['returnPurchaseUnitPrice', 'returnPurchaseUnitType'] as const;

/** Replies leave out what is 0, false or empty, and have numbers as texts. A line still equals itself after a pricing. */
export function shopGoodsModelMergeCompare(
  existing: ShopGoodsModel,
  candidate: ShopGoodsModel,
  isReturn: boolean,
): boolean {
  const [held, added] = [existing.productInputInfoList, candidate.productInputInfoList];
  const isOwnLine = (cells: GoodsEditItemModel[]) =>
    ownLineKeys.some((key) => num.plus(toOperand(cellValue(cells, key)), 0) > 0);
  if (isOwnLine(held) || isOwnLine(added)) return false;
  const isSameCost = () =>
    returnCostFields.every((field) => num.isEqual(existing[field], candidate[field])) &&
    isSameKey(existing.returnUnitKey ?? '', candidate.returnUnitKey ?? '');
  return (
    goodsFields.every((field) => num.isEqual(existing[field], candidate[field])) &&
    isSameKey(existing.calculationKey, candidate.calculationKey) &&
    Boolean(cellValue(held, 'isIncludeTrade')) === Boolean(cellValue(added, 'isIncludeTrade')) &&
    pricedKeys.every((key) =>
      num.isEqual(toOperand(cellValue(held, key)), toOperand(cellValue(added, key))),
    ) &&
    (!isReturn || isSameCost())
  );
}

/** These are priced line by line, whatever the stall wants merged. */
const neverMerged: readonly unknown[] = [PACK_KIND.jiao_cai, PACK_KIND.chai_bao];
export const canMerge = ({ packKind }: ShopGoodsModel): boolean => !neverMerged.includes(packKind);

const LONGEST_REMARK = 200;

/** A wish for one of the lines holds for the whole: every remark stays, each once. */
function joinedRemarks(lines: readonly ShopGoodsModel[]): string {
  const remarks = lines.flatMap(({ productInputInfoList }) =>
    String(cellValue(productInputInfoList, 'remark', '')).split('；'),
  );
  return [...new Set(remarks.filter(Boolean))].join('；').slice(0, LONGEST_REMARK);
}

/** A copy of `line` with the quantities of the equal lines added, in the place of the first of them. */
export function mergedLine(line: ShopGoodsModel, equalLines: readonly ShopGoodsModel[]): ShopGoodsModel {
  const lines = [...equalLines, line];
  const sum = (key: string) =>
    lines.reduce((total, { productInputInfoList }) => {
      return num.plus(total, toOperand(cellValue(productInputInfoList, key)));
    }, 0);
  const productInputInfoList = line.productInputInfoList.map((cell): GoodsEditItemModel => {
    switch (cell.key) {
      case 'saleNumber':
      case 'saleWeight':
        return { ...cell, value: sum(cell.key), expression: '' };
      case 'remark':
        return { ...cell, value: joinedRemarks(lines) };
      default:
        return { ...cell };
    }
  });
  return { ...line, productInputInfoList, order: equalLines[0].order };
}

/** The same for each reply: one may have a number as a text, and leave out what is 0. */
const enteredValues = ({ productInputInfoList }: ShopGoodsModel): string =>
  JSON.stringify(
    productInputInfoList
      .filter(({ value }) => value && Number(value) !== 0)
      .map(({ key, value }) => [key, Number(value) || value]),
  );

/**
 * The line as the cart holds it now. Every pricing gives the lines new ids, so a screen that opened before a late
 * reply may hold an old one; a line of the goods with the same entries is then as good.
 */
export const findHeldLine = (
  lines: readonly ShopGoodsModel[] | null,
  line: ShopGoodsModel,
): ShopGoodsModel | undefined =>
  lines?.find(({ id }) => id === line.id) ??
  lines?.find((held) => enteredValues(held) === enteredValues(line));
