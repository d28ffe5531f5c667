import type { BasketKind } from '@/core/api/cashierApi';
import type { ApiResult } from '@/core/http/ApiResult';
import type { GoodsCategoryModel, StallUnit } from '../models';
import {
  fetchAllUnitData,
  fetchBasketListData,
  fetchGoodsClassListData,
  requestGoodsDetail,
} from '../requests';
import type { GoodsAddParams } from './GoodsAddParams';
import { createForm, type GoodsForm, type NewGoods, openForm } from './goodsForm';

export interface LoadedForm {
  form: GoodsForm;
  /** Disabled goods are shown, and can't be changed. */
  isDisabled: boolean;
  categoryName: string;
  units: readonly StallUnit[];
  categories: readonly GoodsCategoryModel[];
  baskets: readonly BasketKind[];
}

/** What the form begins with. Only the goods themselves are needed: what else doesn't come can't be chosen. */
export async function loadGoodsForm(
  { productId, existLevel = false, routeSaleType }: GoodsAddParams,
  newGoods: NewGoods,
): Promise<ApiResult<LoadedForm>> {
  const [detail, units, categories, baskets] = await Promise.all([
    productId === undefined ? undefined : requestGoodsDetail({ id: productId, existLevel }),
    fetchAllUnitData(),
    fetchGoodsClassListData(false, false),
    fetchBasketListData(),
  ]);
  const lists = { units, categories, baskets };
  if (!detail) {
    const form = createForm(newGoods, units);
    return { code: 200, data: { ...lists, form, isDisabled: false, categoryName: '' } };
  }
  if (detail.code !== 200) return detail;
  const form = openForm(detail.data, units, routeSaleType);
  return {
    code: 200,
    data: {
      ...lists,
      form,
      isDisabled: detail.data.productStatus === 0,
      categoryName: detail.data.productVOList[0]?.categoryName ?? '',
    },
  };
}
