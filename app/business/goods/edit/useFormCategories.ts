import { useState } from 'react';
import { useLatest } from '@/core/useLatest';
import type { GoodsCategoryModel } from '../models';
import { requestGoodsClassList } from '../requests';
import type { GoodsForm } from './goodsForm';

const none: readonly GoodsCategoryModel[] = [];

/** The categories that the form offers: those that came with it, and later those made on the way. */
export function useFormCategories(
  loaded: readonly GoodsCategoryModel[] = none,
  chosenId: number | undefined,
  update: (change: (form: GoodsForm) => GoodsForm) => void,
) {
  const [reloaded, setReloaded] = useState<readonly GoodsCategoryModel[]>();
  const chosen = useLatest(chosenId);
  return {
    categories: reloaded ?? loaded,
    /** The stall has a new one, or may have it; the goods go there. Resolves with whether it is there. */
    async takeNewCategory(categoryName: string): Promise<boolean> {
      const before = chosen.current;
      const answer = await requestGoodsClassList(false);
      if (answer.code !== 200) return false;
      setReloaded(answer.data);
      const created = answer.data.find((category) => category.categoryName === categoryName);
      // On a slow line the user may have chosen another one meanwhile.
      if (created && chosen.current === before) {
        update((current) => ({ ...current, categoryId: created.categoryId }));
      }
      return created !== undefined;
    },
  };
}
