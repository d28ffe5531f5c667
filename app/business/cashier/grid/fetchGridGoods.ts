import { apiService } from '@/core/api/apiService';
import { CashType } from '@/core/CashType';
import { STALL_SALE_TYPE } from '@/core/enums';
import type { ApiResult } from '@/core/http/ApiResult';
import { shelfRevision } from '@/core/http/booksRevision';
import { quietly } from '@/core/http/tellOfFailure';
import type { AppThunk } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { takeLoginTicket } from '@/login/loginTicket';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { ALL_BATCHES, type ColumnEntry, isAllEntry } from './columnEntries';
import { createGridGoods, type GridGoods } from './goodsList';

export type GoodsAnswer = Promise<ApiResult<GridGoods[]>>;

/** Which goods of the stall belong to the entry. */
function filterOf(entry: ColumnEntry) {
  if (isAllEntry(entry)) return {};
  return entry.categoryId
    ? { categoryId: entry.categoryId, saleType: STALL_SALE_TYPE.self_support_goods }
    : { batchId: entry.id, saleType: STALL_SALE_TYPE.consignment_sale_batch };
}

const load =
  (entry: ColumnEntry): AppThunk<GoodsAnswer> =>
  async (dispatch, getState) => {
    const isSameLogin = takeLoginTicket();
    const isReturn = getState().shop.cashType === CashType.returnGood;
    const shelf = shelfRevision();
    const result = await apiService.fetchSaleAllProductList({
      stockZoreUnShow: configManager.getGoodsIsStrongStock(),
      isMine: true,
      showSaleOut: isReturn,
      ...filterOf(entry),
    });
    if (result.code !== 200) return result;
    const data = createGridGoods(result.data?.pageList ?? []);
    // Also when the cashier has gone on to a category: spoken orders are compared with all goods. Those that only come
    // back aren't ordered.
    if (isAllEntry(entry) && !isReturn && isSameLogin()) {
      dispatch({ type: CASH_ACTION_TYPES.ALL_CASH_GOODS_DATA, data, shelf });
    }
    return { ...result, data };
  };

/** All goods, on their way. */
let coming: { shelf: number; answer: GoodsAnswer } | undefined;

/** The goods of an entry that can be sold. */
export const fetchGridGoods =
  (entry: ColumnEntry): AppThunk<GoodsAnswer> =>
  (dispatch) => {
    const answer = dispatch(load(entry));
    if (isAllEntry(entry)) {
      const own = { shelf: shelfRevision(), answer };
      coming = own;
      void answer.finally(() => {
        if (coming === own) coming = undefined;
      });
    }
    return answer;
  };

/**
 * For spoken orders: the counter may show one batch since, and load that alone again. Asks for nothing while all goods are
 * as new as what is on show, or will be in a moment.
 */
export const refreshAllGoods = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const shelf = shelfRevision();
  if (getState().audioCash.allGoodsShelf === shelf) return;
  await (coming?.shelf === shelf ? coming.answer : quietly(() => dispatch(fetchGridGoods(ALL_BATCHES))));
};
