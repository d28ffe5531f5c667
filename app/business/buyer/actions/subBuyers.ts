import { Toast } from '@/base/common/components/VRNToast/Toast';
import { addOnce } from '@/core/addOnce';
import { apiService } from '@/core/api/apiService';
import { asNumbers } from '@/core/api/asNumbers';
import type { Id } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import type { AppThunk } from '@/core/store/types';
import { takeLoginTicket } from '@/login/loginTicket';
import { BUYER_ACTION_TYPES, type RelevancyBuyer } from '../state';

export const getRelevancyList =
  ({
    buyerUid = '',
    containsMasterFlag = false,
  }: {
    buyerUid?: Id;
    containsMasterFlag?: boolean;
  }): AppThunk<Promise<ApiResult<RelevancyBuyer[]>>> =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const reply = await apiService.relevancyBuyerList({ buyerUid, containsMasterFlag });
    if (reply.code !== 200) return reply;
    const relevancyBuyerList = (reply.data?.pageList ?? []).map((buyer) => asNumbers(buyer, ['personID']));
    if (isCurrent()) dispatch({ type: BUYER_ACTION_TYPES.RELEVANCY_BUYER, relevancyBuyerList });
    return { ...reply, data: relevancyBuyerList };
  };

export const deleteRelevancy =
  (masterId: Id, personId: Id): AppThunk<Promise<void>> =>
  async () => {
    const reply = await apiService.deleteMergeBuyer(masterId, personId);
    if (reply.code === 200) Toast.show('解绑成功');
  };

export const mergeBuyerName =
  (masterId: Id, personIdList: Id[], onDone: () => void): AppThunk<Promise<void>> =>
  async () => {
    const reply = await addOnce({
      kind: 'sub-buyers',
      entered: { masterId, personIdList },
      add: (): Promise<ApiResult<unknown>> => apiService.mergeBuyer(masterId, personIdList),
      list: () => apiService.relevancyBuyerList({ buyerUid: masterId, containsMasterFlag: false }),
      find(subBuyers) {
        const linked = new Set(subBuyers?.pageList?.map(({ personID }) => Number(personID)));
        return personIdList.every((id) => linked.has(Number(id))) || undefined;
      },
    });
    if (reply.code !== 200) return;
    Toast.show('关联成功');
    onDone();
  };
