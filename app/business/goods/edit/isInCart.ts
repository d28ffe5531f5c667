import type { AppThunk } from '../../../core/store/types';
import type { GoodsFormLevel } from '../fields/GoodsFormLevel';

/** Whether the open cart holds one of the levels. Its lines name goods by batch, or as the catalogue does. */
export const isInCart =
  (levels: readonly Pick<GoodsFormLevel, 'productId'>[]): AppThunk<boolean> =>
  (_dispatch, getState) => {
    const ids = levels.map(({ productId }) => Number(productId));
    const places = [...(getState().shop.contentMap?.values() ?? [])];
    return places
      .flatMap((goods) => [...goods.values()].flat())
      .some(
        ({ batchItemId, productId }) =>
          ids.includes(batchItemId) || ids.includes(Number(productId || Number.NaN)),
      );
  };
