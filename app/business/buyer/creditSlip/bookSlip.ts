import { refreshBuyerPages } from '@/common/service/refreshBuyerPages';
import { apiService } from '@/core/api/apiService';
import type { BookedSlip, CreditSlip } from '@/core/api/orderApi';
import type { Id, Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { bookOnce } from '@/core/once/bookOnce';

const SLIPS = 'credit slip ';

/**
 * Books a new slip. Each buyer has a token of his own: under another's, his slip would take that one's place, and a debt
 * would be gone.
 */
export function bookSlip(
  formId: number,
  buyerName: string,
  slip: CreditSlip,
  tell: (booked: Maybe<BookedSlip>) => void,
): Promise<ApiResult<Maybe<BookedSlip>>> {
  const { buyerUid, creditAmount } = slip;
  const unheard = `“${buyerName}”的赊欠提交后未收到回复，请到该买家的账单核对`;
  return bookOnce({
    subject: `${SLIPS}${formId} of ${buyerUid}`,
    forms: SLIPS,
    unheard,
    content: slip,
    entered: { buyerUid, creditAmount: Number(creditAmount) },
    send: apiService.orderBTAddV680,
    tell,
    // The later one has taken the place of the earlier, but it may have been meant as a second slip.
    toCheck: () => unheard,
    refresh: refreshBuyerPages,
  });
}

/** Changes a slip. Sent again, it is changed again. */
export const changeSlip = (
  slip: CreditSlip & { orderNo: string },
  tell: (orderNo: Maybe<Id>) => void,
): Promise<ApiResult<Maybe<Id>>> =>
  bookOnce({
    subject: `change of the slip ${slip.orderNo}`,
    forms: SLIPS,
    isChange: true,
    content: slip,
    send: async (content, token) => {
      const reply = await apiService.orderBTEdit(content, token);
      // Somebody else may have changed the slip or made it void, and its page shows what it was.
      if (reply.code !== 200) refreshBuyerPages();
      return reply;
    },
    tell,
    toCheck: null,
    refresh: refreshBuyerPages,
  });
