import { CashType } from '@/core/CashType';
import type { ApiResult } from '@/core/http/ApiResult';
import { isWithoutAnswer } from '@/core/http/isAnswer';
import type { AppThunk } from '@/core/store/types';
import { ALL_BATCHES, type ColumnEntry } from '../grid/columnEntries';
import { fetchGridGoods, type GoodsAnswer } from '../grid/fetchGridGoods';
import { loadColumnEntries } from './loadColumnEntries';

export interface Column {
  entries: readonly ColumnEntry[];
  /** The goods of the first entry, on their way. */
  goods?: GoodsAnswer;
}

export type ColumnAnswer = Promise<ApiResult<Column>>;

/**
 * The entries, and beside them the goods of the first one, which is chosen then and always stands for all of them. A
 * column that keeps its choice loads the entries only.
 */
export const loadColumn =
  (keepsChoice: boolean): AppThunk<ColumnAnswer> =>
  async (dispatch, getState) => {
    // Asked for first: they are drawn while the goods are still on their way.
    const entries = loadColumnEntries(getState().shop.cashType === CashType.returnGood);
    let goods = keepsChoice ? undefined : dispatch(fetchGridGoods(ALL_BATCHES));
    void goods?.then((answer) => {
      // On a bad line the entries may come at another try. So may the goods, once they are asked for again.
      if (isWithoutAnswer(answer)) goods = undefined;
    });
    const result = await entries;
    return result.code === 200 ? { ...result, data: { entries: result.data, goods } } : result;
  };
