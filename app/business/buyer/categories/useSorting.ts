import { useRef, useState } from 'react';
import { useAppDispatch } from '@/core/store/hooks';
import { BuyerCategoryAction } from '../actions/BuyerCategoryAction';
import { buyerRequest } from '../actions/buyerRequest';
import type { BuyerCategory } from '../state';

/** Saves the order in which the user puts the categories. It shows until the answer; a refusal brings the old one back. */
export function useSorting(categories: readonly BuyerCategory[]) {
  const dispatch = useAppDispatch();
  const [sorted, setSorted] = useState<readonly BuyerCategory[]>();
  const latest = useRef(0);

  const sort = async (rows: readonly BuyerCategory[]) => {
    const own = ++latest.current;
    setSorted(rows);
    await buyerRequest.cateOrderUpdate({ idList: rows.map(({ id }) => id) });
    // Without an answer the new order may hold all the same.
    await dispatch(BuyerCategoryAction.getCategoryData());
    // The user may have moved another row meanwhile.
    if (own === latest.current) setSorted(undefined);
  };
  return { shown: sorted ?? categories, sort };
}
