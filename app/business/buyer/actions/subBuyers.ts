/*
 * Lists, links and unlinks the buyers who buy for a main buyer. Linking goes through `addOnce`,
 * which gets the list request along to look up links that are there already. Both changes show a
 * toast once the backend has answered 200.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { addOnce } from '@/core/addOnce';
import { apiService } from '@/core/api/apiService';
import { asNumbers } from '@/core/api/asNumbers';
import type { Id } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import type { RelevancyBuyer } from '../state';

/** Those who buy for the main buyer. */
export async function getRelevancyList(buyerUid: Id): Promise<ApiResult<RelevancyBuyer[]>> {
  const reply = await apiService.relevancyBuyerList({ buyerUid, containsMasterFlag: false });
  if (reply.code !== 200) return reply;
  // A 200 reply without a `pageList` gives an empty list.
  return { ...reply, data: (reply.data?.pageList ?? []).map((buyer) => asNumbers(buyer, ['personID'])) };
}

export async function deleteRelevancy(masterId: Id, personId: Id): Promise<void> {
  const reply = await apiService.deleteMergeBuyer(masterId, personId);
  if (reply.code === 200) Toast.show('解绑成功');
}

export async function mergeBuyerName(masterId: Id, personIdList: Id[], onDone: () => void): Promise<void> {
  const reply = await addOnce({
    kind: 'sub-buyers',
    entered: { masterId, personIdList },
    add: (): Promise<ApiResult<unknown>> => apiService.mergeBuyer(masterId, personIdList),
    list: () => apiService.relevancyBuyerList({ buyerUid: masterId, containsMasterFlag: false }),
    find(subBuyers) {
      const linked = new Set(subBuyers?.pageList?.map(({ personID }) => Number(personID)));
      // Both sides go through `Number`, as a Set holds '3' and 3 apart. With 3 and 5 asked for and
      // 3 linked, `every` gives false, which becomes undefined: not found.
      return personIdList.every((id) => linked.has(Number(id))) || undefined;
    },
  });
  if (reply.code !== 200) return;
  Toast.show('关联成功');
  onDone();
}
