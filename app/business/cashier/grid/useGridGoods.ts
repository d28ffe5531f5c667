import { useCallback, useEffect, useState } from 'react';
import { apiService } from '../../../core/api/apiService';
import { CashType } from '../../../core/CashType';
import { STALL_SALE_TYPE } from '../../../core/enums';
import { useAppDispatch, useAppSelector } from '../../../core/store/hooks';
import { configManager } from '../../../login/config/configManager';
import { network } from '../../../platform/network';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { type ColumnEntry, isAllEntry } from './columnEntries';
import { createGridGoods, type GridGoods } from './goodsList';

/** Which goods of the stall belong to the entry. */
function filterOf(entry: ColumnEntry) {
  if (isAllEntry(entry)) return {};
  return entry.categoryId
    ? { categoryId: entry.categoryId, saleType: STALL_SALE_TYPE.self_support_goods }
    : { batchId: entry.id, saleType: STALL_SALE_TYPE.consignment_sale_batch };
}

/** The goods of an entry that can be sold. They come when `netWork` is called. */
export function useGridGoods(batch?: ColumnEntry) {
  const dispatch = useAppDispatch();
  const isReturn = useAppSelector(({ shop }) => shop.cashType === CashType.returnGood);
  const [productData, setProductData] = useState<readonly GridGoods[]>([]);
  const [isLoading, setIsLoading] = useState(true);

  const netWork = useCallback(async () => {
    if (!batch) return;
    setIsLoading(true);
    const result = await apiService.fetchSaleAllProductList({
      stockZoreUnShow: configManager.getGoodsIsStrongStock(),
      isMine: true,
      showSaleOut: isReturn,
      ...filterOf(batch),
    });
    if (result.code !== 200) return;
    const loaded = createGridGoods(result.data?.pageList ?? []);
    if (isAllEntry(batch)) dispatch({ type: CASH_ACTION_TYPES.ALL_CASH_GOODS_DATA, data: loaded });
    setProductData(loaded);
    setIsLoading(false);
  }, [batch, isReturn, dispatch]);

  // Goods that never came are loaded once there is a network again.
  const isWaiting = isLoading && productData.length === 0;
  useEffect(
    () => (isWaiting ? network.subscribe((isConnected) => void (isConnected && netWork())) : undefined),
    [isWaiting, netWork],
  );
  return { productData, isLoading, netWork };
}
