/*
 * Puts a clash into words: a label of the form with the value that the stored stock-in has now.
 * The first step of the clash's path picks the part, the second a field of the batch or a row by
 * its `rowName`, and what is left of a goods path goes on to `tellGoods`. The user's own entry
 * serves to name rows that are gone from the stored one and to see whether an amount was typed. A
 * path without words here gives undefined.
 */
import { tellField } from '@/common/component/form/tellField';
import { PACK_KIND } from '@/core/enums';
import type { Clash } from '@/core/mergeChanges';
import { num } from '@/core/num';
import { capitationWayName } from '../fees/showCapitationWayPicker';
import type { StockInGoodsItem } from '../models';
import type { NamedStockIn } from './mergeStockIn';
import { supplierOf } from './stockInRows';

/**
 * The path within a row: a field, and for units also the unit's key and its field, such as
 * `unitList`, `U2`, `stock`.
 */
function tellGoods(
  row: StockInGoodsItem,
  mine: StockInGoodsItem | undefined,
  [field, key, ofUnit]: readonly string[],
): string | undefined {
  const tell = (title: string, value: Parameters<typeof tellField>[1], unit?: string) =>
    tellField(`${row.productName}${title}`, value, unit);
  switch (field) {
    case 'purchaseNumber':
      return tell('进货数量', row.purchaseNumber, row.numberUnit || '件');
    case 'purchaseWeight':
      // That of fixed packs follows from their number.
      return row.packKind === PACK_KIND.ding_zhuang
        ? undefined
        : tell('进货重量', row.purchaseWeight, row.weightUnit || '');
    // A price and its type are told alike, by the stored price.
    case 'purchaseUnitPrice':
    case 'purchaseUnitType':
      return tell('采购单价', row.purchaseUnitPrice, '元');
    // Told only if this user typed an amount for the row; otherwise it is passed over.
    case 'purchaseAmount':
      return mine?.isAmountTyped ? tell('采购金额', row.purchaseAmount, '元') : undefined;
    case 'remark':
      return tell('备注', row.remark);
    case 'selectedSupplier':
      return tell('货主', supplierOf(row).name);
    case 'unitList': {
      const unit = row.unitList?.find((one) => one.key === key);
      if (ofUnit === 'stock') return tell('进货数量', unit?.stock, unit?.unitName ?? '');
      return ofUnit === 'price' ? tell('采购单价', unit?.price, `元/${unit?.unitName ?? ''}`) : undefined;
    }
    default:
      return undefined;
  }
}

/** What somebody else has made of a stock-in, in the words of its form. `entered` is what this user has made of it. */
export function tellStockInChange(
  { path: [part, name, ...place] }: Clash,
  stored: NamedStockIn,
  entered: NamedStockIn,
): string | undefined {
  const { batch } = stored;
  // Rows are matched by name and not by place, so added or removed rows don't shift the match.
  const rowIn = <Row extends { rowName: string }>(rows: readonly Row[]) =>
    rows.find(({ rowName }) => rowName === name);
  switch (part) {
    case 'remark':
      return tellField('备注', stored.remark);
    case 'capitationWay':
      return tellField('成本均摊方式', capitationWayName(stored.capitationWay));
    case 'batch':
      if (name === 'supplierId') return tellField('货主', batch?.supplierName);
      if (name === 'carNo') return tellField('批次号', num.fillAtLeast4Number(batch?.carNo ?? 0));
      return name === 'plateNumber' ? tellField('批次说明/车牌号', batch?.plateNumber) : undefined;
    case 'goods': {
      const [row, mine] = [stored, entered].map(({ goods }) => rowIn(goods));
      // The stored row is gone, so only the user's own can still tell what the goods were called.
      if (!row) return tellField(mine?.productName ?? '货品', '已删除');
      // A path that ends at the row names no field, so the row is told as changed on the whole.
      return place.length > 0 ? tellGoods(row, mine, place) : tellField(row.productName ?? '货品', '已修改');
    }
    case 'fees': {
      const fee = rowIn(stored.fees);
      if (!fee) return tellField(rowIn(entered.fees)?.value ?? '费用', '已删除');
      return place[0] === 'amount'
        ? tellField(fee.value ?? '费用', fee.amount, '元')
        : tellField(fee.value ?? '费用', '已修改');
    }
    default:
      return undefined;
  }
}
