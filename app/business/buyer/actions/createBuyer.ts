import { addOnce } from '@/core/addOnce';
import { apiService } from '@/core/api/apiService';
import type { CreatedBuyer } from '@/core/api/buyerApi';
import type { Maybe } from '@/core/api/types';
import { answerInTime } from '@/core/http/answerInTime';

async function findBuyer(name: string, phone: string): Promise<CreatedBuyer | undefined> {
  const reply = await answerInTime(() => apiService.fetchBuyerLst(name));
  if (reply.code !== 200) return undefined;
  const found = reply.data?.pageList?.find(
    (buyer) => buyer.buyerName === name && (buyer.buyerPhone ?? '') === phone,
  );
  return found && { personId: found.buyerId, name, enable: found.enable !== false };
}

/** Creates a buyer. One who is there already, but disabled, is answered as he is. */
export const createBuyer = <Body extends { name: string; phone: string }>(body: Body) =>
  addOnce<Maybe<CreatedBuyer>>({
    kind: 'buyer',
    entered: body,
    add: () => apiService.addBuyer(body),
    find: () => findBuyer(body.name, body.phone),
  });
