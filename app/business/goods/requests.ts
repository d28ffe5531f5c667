import { withNumbers } from '../../core/api/asNumbers';
import type { Id, Maybe, Page } from '../../core/api/types';
import type { ApiResult } from '../../core/http/ApiResult';
import { httpRequest } from '../../core/http/httpRequest';
import type { GoodsCategoryModel } from './models';

export const ALL_GOODS: GoodsCategoryModel = { categoryId: -1, categoryName: '全部货品' };

type CategoryPage = Page<{ categoryId: Id; categoryName: string }>;

export async function requestGoodsClassList(withNone: boolean): Promise<ApiResult<GoodsCategoryModel[]>> {
  const result = await httpRequest.sassParamGet<Maybe<CategoryPage>>('category/list', { withNone });
  return result.code === 200
    ? withNumbers({ ...result, data: result.data?.pageList }, ['categoryId'])
    : result;
}

/** The stall's categories, after the entry for all goods if that is wanted; none when they can't be had. */
export async function fetchGoodsClassListData(
  withAll: boolean,
  withNone: boolean,
): Promise<GoodsCategoryModel[]> {
  const result = await requestGoodsClassList(withNone);
  if (result.code !== 200) return [];
  return withAll ? [ALL_GOODS, ...result.data] : result.data;
}
