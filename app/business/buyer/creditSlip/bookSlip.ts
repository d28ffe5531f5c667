import { apiService } from '@/core/api/apiService';
import type { BookedSlip, CreditSlip } from '@/core/api/orderApi';
import type { Id, Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { bookOnce } from '@/core/once/bookOnce';
import { deviceEvents } from '@/platform/deviceEvents';

/** Books a new slip. What a form sends again for the same buyer takes the place of what it sent before. */
export function bookSlip(
  formId: number,
  buyerName: string,
  slip: CreditSlip,
  tell: (booked: Maybe<BookedSlip>) => void,
): Promise<ApiResult<Maybe<BookedSlip>>> {
  const { buyerUid, creditAmount, creditTime, remark, imgs } = slip;
  const unheard = `“${buyerName}”此前有一笔赊欠未收到回复，可能已入账，请到该买家的账单核对`;
  return bookOnce({
    kind: 'credit slip',
    of: buyerUid,
    id: formId,
    entered: { creditAmount: Number(creditAmount), creditTime, remark, imgs },
    send: (token) => apiService.orderBTAddV680(slip, token),
    tell,
    unheard,
    // The later one has taken the place of the earlier, but it may have been meant as a second slip.
    toCheck: () => unheard,
  });
}

/** Changes a slip. Sent again, it is changed again. */
export function changeSlip(
  slip: CreditSlip & { orderNo: string },
  tell: (orderNo: Maybe<Id>) => void,
): Promise<ApiResult<Maybe<Id>>> {
  return bookOnce({
    kind: 'slip change',
    id: slip.orderNo,
    entered: slip,
    send: (token) => apiService.orderBTEdit(slip, token),
    tell: (orderNo) => {
      deviceEvents.emit('orderRenumbered', { from: slip.orderNo, to: orderNo });
      tell(orderNo);
    },
  });
}
