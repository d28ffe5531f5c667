import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { ApiResult } from '@/core/http/ApiResult';
import type { GoodsCategoryModel } from '../models';
import { requestAddGoodsCategory, requestDeleteGoodsCategory, requestUpdateGoodsCategory } from '../requests';

async function withToast(request: Promise<ApiResult<unknown>>, text: string): Promise<ApiResult<unknown>> {
  const result = await request;
  if (result.code === 200) Toast.show(text);
  return result;
}

export const addGoodsCategory = (categoryName: string) =>
  withToast(requestAddGoodsCategory(categoryName), '添加成功');

export const updateGoodsCategory = (category: GoodsCategoryModel) =>
  withToast(requestUpdateGoodsCategory(category), '修改成功');

export const deleteGoodsCategory = (categoryId: number) =>
  withToast(requestDeleteGoodsCategory(categoryId), '删除成功');
