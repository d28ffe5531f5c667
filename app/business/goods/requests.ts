import type { Page } from '../../core/api/types';
import { httpRequest } from '../../core/http/httpRequest';
import type { GoodsCategoryModel } from './models';

export const ALL_GOODS: GoodsCategoryModel = { categoryId: -1, categoryName: '全部货品' };

export const requestGoodsClassList = (withNone: boolean) =>
  httpRequest.sassParamGet<Page<GoodsCategoryModel> | null>('category/list', { withNone });

/** The stall's categories, after the entry for all goods if that is wanted; none when they can't be had. */
export async function fetchGoodsClassListData(
  withAll: boolean,
  withNone: boolean,
): Promise<GoodsCategoryModel[]> {
  const result = await requestGoodsClassList(withNone);
  if (result.code !== 200 || !result.data) return [];
  const categories = result.data.pageList ?? [];
  return withAll ? [ALL_GOODS, ...categories] : categories;
}
