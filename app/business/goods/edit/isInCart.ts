import type { AppThunk } from '@/core/store/types';
import type { GoodsFormLevel } from '../fields/GoodsFormLevel';

/** Whether the open cart holds one of the levels. Its lines name goods by batch, or as the catalogue does. */
export const isInCart =
  (levels: readonly Pick<GoodsFormLevel, 'productId'>[]): AppThunk<boolean> =>
  (_dispatch, getState) => {
    // Levels that are new have no id yet, and neither have some lines: that doesn't make them the same.
    const ids = new Set(levels.map(({ productId }) => Number(productId || 0)));
    ids.delete(0);
    const places = [...(getState().shop.contentMap?.values() ?? [])];
    return places
      .flatMap((goods) => [...goods.values()].flat())
      .some(({ batchItemId, productId }) => ids.has(Number(batchItemId)) || ids.has(Number(productId)));
  };
