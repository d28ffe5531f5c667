import type { Goods } from '../records';

export interface GoodsOnSale {
  /**
   * Everything that a cart line can name, the grades of graded goods too, by `batchItemId`: the same goods have one in
   * all their batches.
   */
  goodsOnSale: Map<number, Goods[]>;
}

/** How a cart line, or a request, names goods. */
interface GoodsName {
  batchItemId?: unknown;
  batchId?: unknown;
}

/**
 * The goods of that batch. Who names none, as a buyer who has booked them by phone, means those that the stall had
 * first: that stays so whatever comes in later, and what was sold can be taken back.
 */
export function findGoods(
  { goodsOnSale }: GoodsOnSale,
  { batchItemId, batchId }: GoodsName,
): Goods | undefined {
  const known = goodsOnSale.get(Number(batchItemId));
  const batch = Number(batchId) || 0;
  return known?.find((goods) => goods.batchId === batch) ?? (batch === 0 ? known?.[0] : undefined);
}

/** Everything that can be named, batch by batch. */
export const allGoods = ({ goodsOnSale }: GoodsOnSale): Goods[] => [...goodsOnSale.values()].flat();

/** Puts goods, and the grades of graded ones, where cart lines find them. */
export function putOnSale({ goodsOnSale }: GoodsOnSale, head: Goods): void {
  for (const goods of [head, ...head.grades]) {
    const known = goodsOnSale.get(goods.batchItemId);
    if (known) known.push(goods);
    else goodsOnSale.set(goods.batchItemId, [goods]);
  }
}
