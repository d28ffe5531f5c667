import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { BuyerCategoryAction } from '../actions/BuyerCategoryAction';

/** None until they have come. The stall's buyer categories, loaded anew for each screen that opens. */
export function useCategories() {
  const dispatch = useAppDispatch();
  const categories = useAppSelector(({ buyerList }) => buyerList.cateList);
  const { refusal, load } = useLoad(() => dispatch(BuyerCategoryAction.getCategoryData()), [dispatch]);
  return { categories, refusal, load };
}
