import type { Maybe } from '@/core/api/types';
import type { RowKey } from '@/core/mergeChanges';
import { num } from '@/core/num';
import type { BatchFeeEntry, StockInGoodsItem, StockInUnit } from '../models';
import { settleGoods, settleUnit } from '../quantities/enterFigure';
import { inputType } from '../quantities/inputType';
import { goodsIdOf, supplierOf, takeRows } from './stockInRows';
import type { EnteredStockIn } from './storedStockIn';

// Two people may change one stock-in at the same time.

type Named<Row> = Row & { rowName: string };

export interface NamedStockIn extends EnteredStockIn {
  goods: readonly Named<StockInGoodsItem>[];
  fees: readonly Named<BatchFeeEntry>[];
}

/** From the surest: the same goods may come from several suppliers, or at several prices. */
const likenesses = [
  (row: StockInGoodsItem) => [goodsIdOf(row), supplierOf(row).personId, Number(row.purchaseUnitPrice)].join(),
  (row: StockInGoodsItem) => [goodsIdOf(row), supplierOf(row).personId].join(),
  (row: StockInGoodsItem) => String(goodsIdOf(row)),
];

/** The goods, each under the name that it has in `known`, whatever has become of it since. */
function nameGoods(
  rows: readonly StockInGoodsItem[],
  known: readonly Named<StockInGoodsItem>[],
): Named<StockInGoodsItem>[] {
  const names = new Map<StockInGoodsItem, string>();
  const left = new Set(known);
  for (const likeness of likenesses) {
    const alike = new Map<string, Named<StockInGoodsItem>[]>();
    for (const one of left) alike.set(likeness(one), [...(alike.get(likeness(one)) ?? []), one]);
    for (const row of rows) {
      const before = names.has(row) ? undefined : alike.get(likeness(row))?.shift();
      if (!before) continue;
      left.delete(before);
      names.set(row, before.rowName);
    }
  }
  const added = new Map<string, number>();
  return rows.map((row) => {
    const goods = likenesses[1](row);
    const count = added.get(goods) ?? 0;
    if (!names.has(row)) added.set(goods, count + 1);
    return { ...row, rowName: names.get(row) ?? `new ${goods} ${count}` };
  });
}

/** `known` is the stock-in as the form has loaded it; nothing for that one itself. */
export const nameRows = (stockIn: EnteredStockIn, known?: NamedStockIn): NamedStockIn => ({
  ...stockIn,
  goods: known
    ? nameGoods(stockIn.goods, known.goods)
    : stockIn.goods.map((row, place) => ({ ...row, rowName: `${place}` })),
  fees: stockIn.fees.map((fee, place) => ({ ...fee, rowName: fee.id ? `${fee.id}` : `new ${place}` })),
});

export const rowKey: RowKey = (row, list) => (list === 'unitList' ? row.key : row.rowName) as string;

/** What an amount follows from. */
const basisOf = (row: StockInGoodsItem | undefined): string =>
  [row?.purchaseNumber, row?.purchaseWeight, row?.purchaseUnitPrice, row?.purchaseUnitType]
    .map((figure) => num.plus(figure, 0))
    .join();
const unitBasisOf = (unit: StockInUnit | undefined): string =>
  [unit?.stock, unit?.price].map((figure) => num.plus(figure, 0)).join();

/** The figures of this row come from two people: what the one has typed doesn't fit what the other has. */
const isMixed = <Row>(basis: (row: Row | undefined) => string, merged: Row, mine?: Row, before?: Row) =>
  basis(mine) !== basis(before) && basis(merged) !== basis(mine);

/** The merged stock-in with the amounts, or the prices, that follow from its figures. */
export function settleMerged(
  merged: NamedStockIn,
  entered: NamedStockIn,
  loaded: NamedStockIn,
): EnteredStockIn {
  const findIn = ({ goods }: NamedStockIn, name: string) => goods.find(({ rowName }) => rowName === name);
  const goods = merged.goods.map((row) => {
    const [mine, before] = [entered, loaded].map((stockIn) => findIn(stockIn, row.rowName));
    const unitOf = (one: StockInGoodsItem | undefined, key: Maybe<string>) =>
      one?.unitList?.find((unit) => unit.key === key);
    const unitList = row.unitList?.map((unit) =>
      isMixed(unitBasisOf, unit, unitOf(mine, unit.key), unitOf(before, unit.key))
        ? settleUnit(unit, unit.isAmountTyped ? inputType.purchaseAmount : inputType.price)
        : unit,
    );
    const [taken] = takeRows([{ ...row, ...(unitList && { unitList }) }]);
    if (!isMixed(basisOf, taken, mine, before)) return taken;
    return settleGoods(taken, row.isAmountTyped ? inputType.procurementCost : inputType.purchaseUnitPrice);
  });
  return { ...merged, goods, fees: merged.fees.map(({ rowName, ...fee }) => fee) };
}
