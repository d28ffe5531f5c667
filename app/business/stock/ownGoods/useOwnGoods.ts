import { useCallback, useEffect, useMemo } from 'react';
import { Loading } from '../../../common/component/loading.screen/Loading';
import { STALL_SALE_METHOD } from '../../../core/enums';
import { useLoad } from '../../../core/useLoad';
import { appActionTypes } from '../../../login/appActionTypes';
import { getStockProductList, type StockProductRow } from '../requests';
import { useGoodsOrder } from '../useGoodsOrder';
import { findOwnGoods, prepareSearch } from './findOwnGoods';

const none: readonly StockProductRow[] = [];

/** The own goods of a category, below 0 of all, in the order that the user has chosen, and what a search finds there. */
export function useOwnGoods(categoryId: number, condition: string) {
  const {
    data = none,
    refusal,
    load,
  } = useLoad(
    () =>
      getStockProductList({
        saleType: STALL_SALE_METHOD.self_support,
        // 0 stands for goods without a category.
        ...(categoryId >= 0 ? { categoryId } : undefined),
        withStock: true,
      }),
    [categoryId],
  );
  const isLoading = data === none && !refusal;
  useEffect(() => (isLoading ? Loading.waitingTouch() : undefined), [isLoading]);
  const reload = useCallback(async () => {
    const endWait = Loading.waitingTouch();
    await load();
    endWait();
  }, [load]);

  const order = useGoodsOrder(appActionTypes.SORT_GOOS_KEY, data);
  const searched = useMemo(() => prepareSearch(order.shown), [order.shown]);
  const found = useMemo(
    () => (condition === '' ? none : findOwnGoods(searched, condition)),
    [searched, condition],
  );
  return { found, order, isLoading, refusal, load, reload };
}
