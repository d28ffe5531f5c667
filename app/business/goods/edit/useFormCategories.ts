import type { Send } from '@/common/component/loading.screen/useSending';
import { useLatest } from '@/core/useLatest';
import { useSideList } from '../fields/useSideList';
import type { GoodsCategoryModel } from '../models';
import { requestGoodsClassList } from '../requests';
import type { GoodsForm } from './goodsForm';

/** The categories that the form offers: those that came with it, and later those made on the way. */
export function useFormCategories(
  loaded: readonly GoodsCategoryModel[] | undefined,
  chosenId: number | undefined,
  update: (change: (form: GoodsForm) => GoodsForm) => void,
  send: Send,
) {
  const request = () => requestGoodsClassList(false);
  const { list, replace } = useSideList({ name: '货品分类', loaded, request, send });
  const chosen = useLatest(chosenId);
  return {
    categories: list,
    /** The stall has a new one; the goods go there. */
    async takeNewCategory(categoryName: string): Promise<void> {
      const before = chosen.current;
      const answer = await request();
      if (answer.code !== 200) return;
      replace(answer.data);
      const created = answer.data.find((category) => category.categoryName === categoryName);
      // On a slow line the user may have chosen another one meanwhile.
      if (created && chosen.current === before) {
        update((current) => ({ ...current, categoryId: created.categoryId }));
      }
    },
  };
}
