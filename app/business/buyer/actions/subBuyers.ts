import { Toast } from '@/base/common/components/VRNToast/Toast';
import { apiService } from '@/core/api/apiService';
import { asNumbers } from '@/core/api/asNumbers';
import type { Id } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import type { AppThunk } from '@/core/store/types';
import { createTurns } from '@/login/loginTicket';
import { BUYER_ACTION_TYPES } from '../state';

const takeTurn = createTurns();

export const getRelevancyList =
  ({
    buyerUid = '',
    containsMasterFlag = false,
  }: {
    buyerUid?: Id;
    containsMasterFlag?: boolean;
  }): AppThunk<Promise<ApiResult>> =>
  async (dispatch) => {
    const isLatest = takeTurn();
    const reply = await apiService.relevancyBuyerList({ buyerUid, containsMasterFlag });
    if (reply.code === 200 && isLatest()) {
      const rows = reply.data?.pageList ?? [];
      const relevancyBuyerList = rows.map((buyer) => asNumbers(buyer, ['personID']));
      dispatch({ type: BUYER_ACTION_TYPES.RELEVANCY_BUYER, relevancyBuyerList, masterId: buyerUid });
    }
    return reply;
  };

// Whatever came back, the list is loaded again: without an answer the change may have been made all the same, and a
// refusal may come of one made elsewhere.

export const deleteRelevancy =
  (masterId: Id, personId: Id): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await apiService.deleteMergeBuyer(masterId, personId);
    if (reply.code === 200) Toast.show('解绑成功');
    void dispatch(getRelevancyList({ buyerUid: masterId }));
  };

export const mergeBuyerName =
  (masterId: Id, personIdList: Id[], onDone: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await apiService.mergeBuyer(masterId, personIdList);
    if (reply.code === 200) Toast.show('关联成功');
    void dispatch(getRelevancyList({ buyerUid: masterId }));
    if (reply.code === 200) onDone();
  };
