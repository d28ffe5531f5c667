import type { Id, Maybe } from '@/core/api/types';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { SavedProduct } from '../models';
import { ALL_GOODS } from '../requests';

// Which pages load again after something has happened on the form of goods. A later mark takes the place of an earlier.

interface GoodsPlace {
  /** 0 for the goods without one; none for all goods. */
  categoryId?: Maybe<Id>;
  /** A category was created on the form: the columns have to show it. */
  hasNewCategory: boolean;
}

export function markNewCategory(): void {
  const mark = { categoryId: ALL_GOODS.categoryId };
  navigatorTool.setPageNeedRefreshWithRouteName('GoodsManage', { ...mark, refreshGoodsClassList: true });
  navigatorTool.setPageNeedRefreshWithRouteName('GoodsSelect', mark);
  navigatorTool.setPageNeedRefreshWithRouteName('CashHome');
  navigatorTool.setPageNeedRefreshWithRouteName('SelectCashGood');
}

/** The list of goods shows the category in which the goods are. */
export const markGoodsList = ({ categoryId, hasNewCategory }: GoodsPlace, hasNewGoods?: boolean): void =>
  navigatorTool.setPageNeedRefreshWithRouteName('GoodsManage', {
    categoryId: Number(categoryId ?? ALL_GOODS.categoryId),
    refreshGoodsClassList: hasNewCategory,
    ...(hasNewGoods && { hasNewGoods }),
  });

/** Wherever new goods can be chosen. The picker chooses them at once if it is told which they are. */
export function markNewGoods(place: GoodsPlace, saved?: Maybe<SavedProduct>): void {
  markGoodsList(place, true);
  navigatorTool.setPageNeedRefreshWithRouteName('GoodsSelect', saved ?? { categoryId: ALL_GOODS.categoryId });
  navigatorTool.setPageNeedRefreshWithRouteName('CashHome', { refreshLeft: place.hasNewCategory });
  navigatorTool.setPageNeedRefreshWithRouteName('SelectCashGood', { refreshLeft: place.hasNewCategory });
}

/** Goods were deleted, disabled or enabled: the list stays where it is. */
export function markGoodsStatus(hasNewCategory: boolean): void {
  // A bare mark would take the place of the one that tells of the category.
  if (hasNewCategory) markGoodsList({ hasNewCategory });
  else navigatorTool.setPageNeedRefreshWithRouteName('GoodsManage');
}
