import { withNumbers } from '@/core/api/asNumbers';
import { buyerApi } from '@/core/api/buyerApi';
import type { Id, Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { httpRequest } from '@/core/http/httpRequest';
import type { BuyerCategory } from '../state';

/** Requests for buyers' categories, and for the baskets that a buyer holds. */
export const buyerRequest = {
  requestBuyerCreditBasketInfo: buyerApi.requestBuyerCreditBasketInfo,
  /** In the order that the stall has given them. */
  getCategoryList: async (): Promise<ApiResult<BuyerCategory[]>> =>
    withNumbers(
      await httpRequest.sassGetWithHideError<Maybe<{ id: Id; categoryName: string }[]>>(
        'customerCategory/list',
      ),
      ['id'],
    ),
  /** Answers the new category's id. */
  addCategory: (body: Pick<BuyerCategory, 'categoryName'>) =>
    httpRequest.sassPost<number>('customerCategory/add', body),
  updateCategory: (category: BuyerCategory) =>
    httpRequest.sassPut<unknown>('customerCategory/update', category),
  deleteCategory: (id: Id) => httpRequest.sassDelete<unknown>(`customerCategory/delete/${id}`),
  /** Whether buyers belong to the category. */
  existRelation: (id: Id) =>
    httpRequest.sassGetWithHideError<boolean>(`customerCategory/existRelation/${id}`),
  /** Takes the ids of all categories in their new order. */
  cateOrderUpdate: (body: { idList: Id[] }) =>
    httpRequest.sassPut<unknown>('customerCategory/order/update', body),
};
