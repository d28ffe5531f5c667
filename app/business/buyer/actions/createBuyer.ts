import { addOnce } from '@/core/addOnce';
import { apiService } from '@/core/api/apiService';
import type { CreatedBuyer } from '@/core/api/buyerApi';

/** Creates a buyer. One who is there already, but disabled, is answered as he is. */
export const createBuyer = <Body extends { name: string; phone: string }>(body: Body) =>
  addOnce({
    kind: 'buyer',
    entered: body,
    add: () => apiService.addBuyer(body),
    list: () => apiService.fetchBuyerLst(body.name),
    find(buyers): CreatedBuyer | undefined {
      const found = buyers?.pageList?.find(
        ({ buyerName, buyerPhone }) => buyerName === body.name && (buyerPhone ?? '') === body.phone,
      );
      return found && { personId: found.buyerId, name: body.name, enable: found.enable !== false };
    },
  });
