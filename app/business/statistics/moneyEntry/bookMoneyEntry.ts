import { requestAddAgentPay } from '@/business/stock/requests';
import type { Id } from '@/core/api/types';
import { bookOnce } from '@/core/once/bookOnce';

export interface MoneyEntryBody {
  amount: string;
  method: number;
  /** The item: it tells an income from an expense. */
  categoryId: number;
  imgs: string[];
  batchId?: Id;
  remark?: string;
  /** For an entry that is dated back, in milliseconds. */
  replenishCreateTime?: number;
}

const UNHEARD = '上次提交的收支未收到回复，可能已按上次的内容入账，请在收支记录中核对，以免漏记或重复';

/** `tell` learns whether it is booked as it was entered last: the books keep what a form has sent first. */
export const bookMoneyEntry = (formId: number, content: MoneyEntryBody, tell: (isSure: boolean) => void) =>
  bookOnce({
    kind: 'money entry',
    id: formId,
    entered: content,
    send: (token) => requestAddAgentPay(content, token),
    unheard: UNHEARD,
    toCheck: () => UNHEARD,
    tell: (_booked, isDoubtful) => tell(!isDoubtful),
  });
