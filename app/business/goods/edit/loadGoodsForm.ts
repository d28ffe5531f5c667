import { apiService } from '@/core/api/apiService';
import type { BasketKind } from '@/core/api/cashierApi';
import type { Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { isWithoutAnswer } from '@/core/http/isAnswer';
import type { GoodsCategoryModel, StallUnit } from '../models';
import { requestGoodsClassList, requestGoodsDetail, requestGoodsUnitList } from '../requests';
import type { GoodsAddParams } from './GoodsAddParams';
import { createForm, type GoodsForm, type NewGoods, openForm } from './goodsForm';

export interface LoadedForm {
  form: GoodsForm;
  /** Disabled goods are shown, and can't be changed. */
  isDisabled: boolean;
  categoryName: string;
  // Lists that the backend has refused are missing.
  units?: readonly StallUnit[];
  categories?: readonly GoodsCategoryModel[];
  baskets?: readonly BasketKind[];
}

const listOf = <Row>(reply: ApiResult<Maybe<Row[]>>): Row[] | undefined =>
  reply.code === 200 ? (reply.data ?? []) : undefined;

/**
 * What the form begins with. The goods themselves are needed; what else the backend refuses, the form asks for
 * again where it is needed. What just hasn't arrived is waited for.
 */
export async function loadGoodsForm(
  { productId, existLevel = false, routeSaleType }: GoodsAddParams,
  newGoods: NewGoods,
): Promise<ApiResult<LoadedForm>> {
  const [detail, ...replies] = await Promise.all([
    productId === undefined ? undefined : requestGoodsDetail({ id: productId, existLevel }),
    requestGoodsUnitList(),
    requestGoodsClassList(false),
    apiService.getBasketConfigList(false),
  ]);
  if (detail && detail.code !== 200) return detail;
  for (const reply of replies) if (reply.code !== 200 && isWithoutAnswer(reply)) return reply;

  const [units, categories, baskets] = replies;
  const lists = { units: listOf(units), categories: listOf(categories), baskets: listOf(baskets) };
  if (!detail) {
    const form = createForm(newGoods, lists.units ?? []);
    return { code: 200, data: { ...lists, form, isDisabled: false, categoryName: '' } };
  }
  const form = openForm(detail.data, lists.units ?? [], routeSaleType);
  const category = lists.categories?.find(({ categoryId }) => categoryId === form.categoryId);
  return {
    code: 200,
    data: {
      ...lists,
      form,
      isDisabled: detail.data.productStatus === 0,
      categoryName: detail.data.productVOList[0]?.categoryName || category?.categoryName || '',
    },
  };
}
