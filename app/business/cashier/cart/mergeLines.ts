import { PACK_KIND } from '../../../core/enums';
import { num } from '../../../core/num';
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
const goodsFields = ['batchItemId', 'batchId', 'packKind', 'calculationKey'] as const;
const returnCostFields = ['returnPurchaseUnitPrice', 'returnPurchaseUnitType', 'returnUnitKey'] as const;

export function shopGoodsModelMergeCompare(
  existing: ShopGoodsModel,
  candidate: ShopGoodsModel,
  isReturn: boolean,
): boolean {
  const [held, added] = [existing.productInputInfoList, candidate.productInputInfoList];
  const isOwnLine = (cells: GoodsEditItemModel[]) =>
    ownLineKeys.some((key) => num.plus(toOperand(cellValue(cells, key)), 0) > 0);
  if (isOwnLine(held) || isOwnLine(added)) return false;
  return (
    goodsFields.every((field) => existing[field] === candidate[field]) &&
    cellValue(held, 'isIncludeTrade', '') === cellValue(added, 'isIncludeTrade', '') &&
    pricedKeys.every((key) =>
      num.isEqual(toOperand(cellValue(held, key)), toOperand(cellValue(added, key))),
    ) &&
    num.isEqual(existing.packWeight, candidate.packWeight) &&
    (!isReturn || returnCostFields.every((field) => existing[field] === candidate[field]))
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

const enteredValues = ({ productInputInfoList }: ShopGoodsModel): string =>
  JSON.stringify(productInputInfoList.map(({ key, value }) => [key, value]));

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
