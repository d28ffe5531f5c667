import { apiService } from '../../../core/api/apiService';
import { CashType } from '../../../core/CashType';
import { STALL_SALE_TYPE } from '../../../core/enums';
import type { ApiResult } from '../../../core/http/ApiResult';
import { useAppDispatch, useAppSelector } from '../../../core/store/hooks';
import { useLoadOnDemand } from '../../../core/useLoad';
import { configManager } from '../../../login/config/configManager';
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

/** The goods of an entry that can be sold. */
export function useGridGoods(batch: ColumnEntry = {}) {
  const dispatch = useAppDispatch();
  const isReturn = useAppSelector(({ shop }) => shop.cashType === CashType.returnGood);

  return useLoadOnDemand(async (): Promise<ApiResult<GridGoods[]>> => {
    const result = await apiService.fetchSaleAllProductList({
      stockZoreUnShow: configManager.getGoodsIsStrongStock(),
      isMine: true,
      showSaleOut: isReturn,
      ...filterOf(batch),
    });
    if (result.code !== 200) return result;
    const data = createGridGoods(result.data?.pageList ?? []);
    // Also when the cashier has gone on to a category: spoken orders are compared with all goods.
    if (isAllEntry(batch)) dispatch({ type: CASH_ACTION_TYPES.ALL_CASH_GOODS_DATA, data });
    return { ...result, data };
  });
}
