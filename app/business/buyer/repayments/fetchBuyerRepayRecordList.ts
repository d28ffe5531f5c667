import type { Id, Maybe } from '@/core/api/types';
import type { ApiFailure } from '@/core/http/ApiResult';
import type { Operand } from '@/core/num';
import type { RepayEntryType } from './RepayEntryType';
import {
  type RepaidBuyer,
  type RepayRecordPage,
  type RepayRecordTotals,
  requestBusinessPerformanceRepayOrderList,
  requestClassesCreditRepayOrderList,
  requestClassesOnDutyEmployRepayOrderList,
  requestClassesRepayOrderList,
  requestRepayOrderList,
} from './repayRecordRequest';

export interface RepayRecordQuery {
  type?: RepayEntryType;
  /** Of shifts that were handed over. */
  handIdList?: Id[];
  /** The only one, where there is no list. */
  handId?: Maybe<Id>;
  employUid?: Id;
  /** A period in milliseconds. */
  startTime?: Operand;
  endTime?: Operand;
  /** Only repayments from buyers' phones. */
  onlineRepayFlag?: boolean;
}

function request(page: RepayRecordPage, query: RepayRecordQuery) {
  const { type, handId, employUid, startTime, endTime, onlineRepayFlag } = query;
  const handIdList = query.handIdList ?? (handId ? [handId] : undefined);
  switch (type) {
    case 'home':
      return requestRepayOrderList(page);
    case 'classesOnDutyEmploy':
      return requestClassesOnDutyEmployRepayOrderList(page, employUid);
    case 'statistic':
      return requestBusinessPerformanceRepayOrderList(startTime, endTime, onlineRepayFlag);
    case 'creditRepayment':
      return requestClassesCreditRepayOrderList(page, handIdList, employUid);
    default:
      return requestClassesRepayOrderList(page, handIdList);
  }
}

/** One page of repayments by buyer. `onHeader` gets the totals with the first one, `onRefusal` why there are no rows. */
export async function fetchBuyerRepayRecordList(
  page: RepayRecordPage,
  query: RepayRecordQuery,
  onHeader: (totals: RepayRecordTotals) => void,
  onRefusal?: (refusal: ApiFailure) => void,
): Promise<RepaidBuyer[]> {
  const reply = await request(page, query);
  if (reply.code !== 200) {
    onRefusal?.(reply);
    return [];
  }
  const { repayBuyerList, repayAmount, repayBuyers, startTime, endTime } = reply.data ?? {};
  if (page.pageNo === 1) onHeader({ repayAmount, repayBuyers, startTime, endTime });
  return repayBuyerList ?? [];
}
