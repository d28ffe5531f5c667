/*
 * Sends changes of goods categories and confirms them with a toast. withToast shows its text for
 * code 200 only and passes the result on unchanged, so callers still handle a refusal themselves.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { addOnce } from '@/core/addOnce';
import type { ApiResult } from '@/core/http/ApiResult';
import type { GoodsCategoryModel } from '../models';
import {
  requestAddGoodsCategory,
  requestDeleteGoodsCategory,
  requestGoodsClassList,
  requestUpdateGoodsCategory,
} from '../requests';

async function withToast(request: Promise<ApiResult<unknown>>, text: string): Promise<ApiResult<unknown>> {
  const result = await request;
  if (result.code === 200) Toast.show(text);
  return result;
}

export const addGoodsCategory = (categoryName: string) =>
  withToast(
    addOnce({
      kind: 'goods category',
      entered: { categoryName },
      add: (): Promise<ApiResult<unknown>> => requestAddGoodsCategory(categoryName),
      list: () => requestGoodsClassList(false),
      // Matches by name, because the id of a category whose answer was lost isn't known here. The
      // comparison is exact, including case and spaces.
      find: (categories) => categories.find((category) => category.categoryName === categoryName),
    }),
    '添加成功',
  );

export const updateGoodsCategory = (category: GoodsCategoryModel) =>
  withToast(requestUpdateGoodsCategory(category), '修改成功');

export const deleteGoodsCategory = (categoryId: number) =>
  withToast(requestDeleteGoodsCategory(categoryId), '删除成功');
