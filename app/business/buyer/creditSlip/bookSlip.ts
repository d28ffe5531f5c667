import { refreshBuyerPages } from '../../../common/service/refreshBuyerPages';
import { apiService } from '../../../core/api/apiService';
import type { BookedSlip, CreditSlip } from '../../../core/api/orderApi';
import type { Id, Maybe } from '../../../core/api/types';
import { FormManager } from '../../../core/form/FormManager';
import type { ApiResult } from '../../../core/http/ApiResult';
import { askToCheck } from '../../../core/once/askToCheck';
import { bookOnce } from '../../../core/once/bookOnce';
import { openTries } from '../../../core/once/openTries';

/** The field of a form that holds for whom it was sent so far; its user has no hand in it. */
export const SENT_FOR = 'sentFor';

interface Buyer {
  buyerUid: Id;
  buyerName: string;
  /** Tells his slips apart where the form forgets them with the app: the next one must not take the place of this one. */
  slipId?: number;
}

/** A draft may lie for days before it is sent again. */
const MONTH = 30 * 24 * 3_600_000;

const subjectOf = ({ buyerUid, slipId }: Buyer) =>
  `credit slip${slipId === undefined ? '' : ` ${slipId}`} of ${buyerUid}`;
const noticeOf = (names: string) => `“${names}”的赊欠提交后未收到回复，请到该买家的账单核对`;

/**
 * Books a new slip. Each buyer has a token of his own: under another's, his slip would take that one's place, and a debt
 * would be gone.
 */
export async function bookSlip(
  formName: string,
  buyer: Buyer,
  slip: CreditSlip,
  tell: (booked: Maybe<BookedSlip>) => void,
): Promise<ApiResult<Maybe<BookedSlip>>> {
  const others = (FormManager.getValue<Buyer[]>(formName, SENT_FOR) || []).filter(
    (other) => subjectOf(other) !== subjectOf(buyer),
  );
  FormManager.updateValue(formName, SENT_FOR, [...others, buyer]);
  return bookOnce({
    subject: subjectOf(buyer),
    content: slip,
    send: apiService.orderBTAddV680,
    tell: (booked) => {
      tell(booked);
      FormManager.updateValue(formName, SENT_FOR, '');
      const unanswered = others.filter((other) => openTries().find(subjectOf(other)));
      if (unanswered.length > 0)
        askToCheck(noticeOf([...new Set(unanswered.map(({ buyerName }) => buyerName))].join('、')));
    },
    // The later one has taken the place of the earlier, but it may have been meant as a second slip.
    toCheck: () => noticeOf(buyer.buyerName),
    refresh: refreshBuyerPages,
    lastsFor: MONTH,
  });
}

/** Changes a slip. Sent again, it is changed again. */
export const changeSlip = (
  slip: CreditSlip & { orderNo: string },
  tell: (orderNo: Maybe<Id>) => void,
): Promise<ApiResult<Maybe<Id>>> =>
  bookOnce({
    subject: `change of the slip ${slip.orderNo}`,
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
