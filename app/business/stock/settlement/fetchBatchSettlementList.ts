import type { Refuse } from '@/common/component/listView/PagedRows';
import type { AppThunk } from '@/core/store/types';
import { type BatchSettlementRow, getBatchSettlementList } from '../requests';
import { FETCH_BATCHSALECOUNT_TOTAL } from './state';

type Query = Parameters<typeof getBatchSettlementList>[0];

/** A page of batches. Their total goes to the store, unless another list is on show by then. */
export const fetchBatchSettlementList =
  (query: Query, refuse: Refuse, isShown: () => boolean): AppThunk<Promise<BatchSettlementRow[]>> =>
  async (dispatch) => {
    const reply = await getBatchSettlementList(query);
    if (reply.code !== 200) {
      refuse(reply);
      return [];
    }
    const rows = reply.data?.pageList ?? [];
    if (reply.data && isShown() && (query.pageNo === 1 || rows.length > 0)) {
      const totalSize = Number(reply.data.totalSize ?? 0);
      dispatch({ type: FETCH_BATCHSALECOUNT_TOTAL, data: { totalSize } });
    }
    return rows;
  };
