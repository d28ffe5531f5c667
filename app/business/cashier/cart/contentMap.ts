import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import { cellValue, toOperand } from './cells';
import type { ShopContentMap, ShopGoodsModel } from './state';

// The lines of the cart by batch (or category) and goods. Nothing here changes a map but `addLine`.

type Id = number | string | null | undefined;
type MaybeMap = ShopContentMap | null | undefined;

/** What tells whose lines are meant: goods of a list or a line of the cart. */
export interface GoodsKeys {
  mapId?: Id;
  batchId?: Id;
  categoryId?: Id;
  batchItemId?: Id;
}

/** Where the cart files goods: under their batch, or without one under their category. */
export const mapIdOf = ({ batchId, categoryId }: GoodsKeys): number =>
  Number(batchId) || Number(categoryId) || 0;

/** The goods lists file goods with a batch and a category under the latter, so both places are looked at. */
export function fetchGoodsArrayWithGoods(map: MaybeMap, goods: GoodsKeys): ShopGoodsModel[] | null {
  return (
    fetchGoodsArrayWithBatchIdAndGoodsId(map, goods.mapId, goods.batchItemId) ??
    fetchGoodsArrayWithBatchIdAndGoodsId(map, mapIdOf(goods), goods.batchItemId)
  );
}

export const fetchContentMap = (map: MaybeMap): ShopContentMap => map ?? new Map();

export const fetchBatchMapWithBatchId = (
  map: MaybeMap,
  mapId: Id,
): Map<string, ShopGoodsModel[]> | undefined => map?.get(String(mapId));

export const fetchGoodsArrayWithBatchIdAndGoodsId = (
  map: MaybeMap,
  mapId: Id,
  batchItemId: Id,
): ShopGoodsModel[] | null => fetchBatchMapWithBatchId(map, mapId)?.get(String(batchItemId)) ?? null;

export const fetchGoodsWithBatchIdAndGoodsId = (
  map: MaybeMap,
  mapId: Id,
  batchItemId: Id,
  id: Id,
): ShopGoodsModel | null =>
  fetchGoodsArrayWithBatchIdAndGoodsId(map, mapId, batchItemId)?.find((line) => line.id === id) ?? null;

const soldByWeight: readonly unknown[] = [PACK_KIND.san_zhuang, PACK_KIND.jiao_cai];

/** How much of the goods is in the cart, not counting the line with the id `exceptId`. */
export function fetchGoodsTotalNumberWithBatchIdAndGoodsId(
  map: MaybeMap,
  mapId: Id,
  batchItemId: Id,
  exceptId?: Id,
): number {
  const lines = fetchGoodsArrayWithBatchIdAndGoodsId(map, mapId, batchItemId) ?? [];
  const key = soldByWeight.includes(lines[0]?.packKind) ? 'saleWeight' : 'saleNumber';
  return lines
    .filter(({ id }) => !exceptId || id !== exceptId)
    .reduce(
      (sum, { productInputInfoList }) => num.plus(sum, toOperand(cellValue(productInputInfoList, key))),
      0,
    );
}

/** All lines as the cart shows them. */
export const fetchGoodsArrayFromContentMap = (map: MaybeMap): ShopGoodsModel[] =>
  [...fetchContentMap(map).values()]
    .flatMap((goods) => [...goods.values()].flat())
    .sort((a, b) => (a.order ?? 0) - (b.order ?? 0));

/** Puts a line at the end of those of its goods, in place. */
export function addLine(map: MaybeMap, line: ShopGoodsModel): ShopContentMap {
  const lines = fetchContentMap(map);
  const [mapId, batchItemId] = [String(line.mapId), String(line.batchItemId)];
  const batch = lines.get(mapId) ?? new Map<string, ShopGoodsModel[]>();
  batch.set(batchItemId, [...(batch.get(batchItemId) ?? []), line]);
  return lines.set(mapId, batch);
}

/** The cart with other lines for the goods of `line`; goods without lines leave the map. */
export function withGoodsLines(map: MaybeMap, line: GoodsKeys, lines: ShopGoodsModel[]): ShopContentMap {
  const isUnderOwnKey = fetchGoodsArrayWithBatchIdAndGoodsId(map, line.mapId, line.batchItemId) !== null;
  const mapId = String(isUnderOwnKey ? line.mapId : mapIdOf(line));
  const batch = new Map(map?.get(mapId));
  if (lines.length > 0) batch.set(String(line.batchItemId), lines);
  else batch.delete(String(line.batchItemId));
  const changed = new Map(map);
  if (batch.size > 0) changed.set(mapId, batch);
  else changed.delete(mapId);
  return changed;
}
