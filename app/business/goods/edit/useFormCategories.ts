import { useState } from 'react';
import type { GoodsCategoryModel } from '../models';
import { requestGoodsClassList } from '../requests';
import type { GoodsForm } from './goodsForm';
import { markNewCategory } from './goodsMarks';

const none: readonly GoodsCategoryModel[] = [];

/** The categories that the form offers: those that came with it, and later those made on the way. */
export function useFormCategories(
  loaded: readonly GoodsCategoryModel[] = none,
  update: (change: (form: GoodsForm) => GoodsForm) => void,
) {
  const [reloaded, setReloaded] = useState<readonly GoodsCategoryModel[]>();
  const [hasNewCategory, setHasNewCategory] = useState(false);
  return {
    categories: reloaded ?? loaded,
    hasNewCategory,
    /** The stall has a new one, or may have it; the goods go there. Resolves with whether it is there. */
    async takeNewCategory(categoryName: string): Promise<boolean> {
      setHasNewCategory(true);
      markNewCategory();
      const answer = await requestGoodsClassList(false);
      if (answer.code !== 200) return false;
      setReloaded(answer.data);
      const created = answer.data.find((category) => category.categoryName === categoryName);
      if (created) update((current) => ({ ...current, categoryId: created.categoryId }));
      return created !== undefined;
    },
  };
}
