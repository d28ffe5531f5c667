import { Toast } from '@/base/common/components/VRNToast/Toast';
import { addOnce } from '@/core/addOnce';
import type { ApiResult } from '@/core/http/ApiResult';
import { answerInTime } from '@/core/http/answerInTime';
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

async function findCategory(categoryName: string): Promise<GoodsCategoryModel | undefined> {
  const reply = await answerInTime(() => requestGoodsClassList(false));
  return reply.code === 200
    ? reply.data.find((category) => category.categoryName === categoryName)
    : undefined;
}

export const addGoodsCategory = (categoryName: string) =>
  withToast(
    addOnce<unknown>({
      kind: 'goods category',
      entered: { categoryName },
      add: () => requestAddGoodsCategory(categoryName),
      find: () => findCategory(categoryName),
    }),
    '添加成功',
  );

export const updateGoodsCategory = (category: GoodsCategoryModel) =>
  withToast(requestUpdateGoodsCategory(category), '修改成功');

export const deleteGoodsCategory = (categoryId: number) =>
  withToast(requestDeleteGoodsCategory(categoryId), '删除成功');
