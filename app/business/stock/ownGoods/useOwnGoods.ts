import { useMemo } from 'react';
import { useLoadSign } from '@/common/component/loading.screen/useLoadSign';
import { STALL_SALE_METHOD } from '@/core/enums';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useLoad } from '@/core/useLoad';
import { appActionTypes } from '@/login/appActionTypes';
import { getStockProductList, type StockProductRow } from '../requests';
import { useGoodsOrder } from '../useGoodsOrder';
import { findOwnGoods, prepareSearch } from './findOwnGoods';

const none: readonly StockProductRow[] = [];

/** The own goods of a category, below 0 of all, in the order that the user has chosen, and what a search finds there. */
export function useOwnGoods(
  navigation: Pick<PageNavigation, 'isFocused'>,
  categoryId: number,
  condition: string,
) {
  const loaded = useLoad(
    () =>
      getStockProductList({
        saleType: STALL_SALE_METHOD.self_support,
        // 0 stands for goods without a category.
        ...(categoryId >= 0 ? { categoryId } : undefined),
        withStock: true,
      }),
    [categoryId],
  );
  const { data = none, isLoading, refusal, reload } = useLoadSign(navigation, loaded);

  const order = useGoodsOrder(appActionTypes.SORT_GOOS_KEY, data);
  const searched = useMemo(() => prepareSearch(order.shown), [order.shown]);
  const found = useMemo(
    () => (condition === '' ? none : findOwnGoods(searched, condition)),
    [searched, condition],
  );
  return { found, order, isLoading, refusal, reload };
}
