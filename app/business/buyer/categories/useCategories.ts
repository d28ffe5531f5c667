import { useCallback, useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '../../../core/store/hooks';
import { BuyerCategoryAction } from '../actions/BuyerCategoryAction';

/** None until they have come. The stall's buyer categories, loaded anew for each screen that opens. */
export function useCategories() {
  const dispatch = useAppDispatch();
  const categories = useAppSelector(({ buyerList }) => buyerList.cateList);
  const load = useCallback(() => void dispatch(BuyerCategoryAction.getCategoryData()), [dispatch]);
  useEffect(load, [load]);
  return { categories, load };
}
