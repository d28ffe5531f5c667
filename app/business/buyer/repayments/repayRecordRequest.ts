import type { Id, Maybe } from '@/core/api/types';
import { httpRequest } from '@/core/http/httpRequest';
import type { Operand } from '@/core/num';

/** One repayment in the list. */
export interface RepaymentEntry {
  uuid?: Maybe<string>;
  buyerUid?: Maybe<Id>;
  handId?: Maybe<Id>;
  /** In milliseconds. */
  createTime?: Operand;
  amount?: Operand;
  discountAmount?: Operand;
  /** It was made from the buyer's phone. */
  onlineRepayFlag?: Maybe<boolean | string>;
}

export interface RepaidBuyer {
  buyerName?: Maybe<string>;
  buyerRepayAmount?: Operand;
  repayList?: Maybe<RepaymentEntry[]>;
}

export interface RepayRecordTotals {
  repayAmount?: Operand;
  repayBuyers?: Operand;
  /** The period in milliseconds. */
  startTime?: Operand;
  endTime?: Operand;
}

export interface RepayRecords extends RepayRecordTotals {
  repayBuyerList?: Maybe<RepaidBuyer[]>;
}

export const PAGE_SIZE = 10;

/** Every page of a list tells how things stood when the first one was asked for. */
let queryTime = Date.now();

function page(pageNo: number) {
  if (pageNo === 1) queryTime = Date.now();
  return { pageNo, pageSize: PAGE_SIZE };
}

const post = (path: string, body: object) => httpRequest.postWithoutChange<Maybe<RepayRecords>>(path, body);

export const requestRepayOrderList = (pageNo: number) =>
  post('vrnUser/custom/historyRepayBuyerList', { ...page(pageNo), queryTime });

export const requestClassesRepayOrderList = (pageNo: number, handIdList?: Id[]) =>
  post('vrnStat/data/duty/hisReapList', { ...page(pageNo), handIdList, queryTime });

export const requestClassesOnDutyEmployRepayOrderList = (pageNo: number, employUid?: Id) =>
  post('vrnStat/data/duty/hisReapList', { ...page(pageNo), employUid, queryTime });

export const requestClassesCreditRepayOrderList = (pageNo: number, handIdList?: Id[], employUid?: Id) =>
  post('vrnStat/data/duty/todayRepayList', {
    ...page(pageNo),
    handIdList,
    employUid: employUid || undefined,
  });

/** All at once. */
export const requestBusinessPerformanceRepayOrderList = (
  startTime: Operand,
  endTime: Operand,
  onlineRepayFlag = false,
) =>
  httpRequest.sassParamGet<Maybe<RepayRecords>>(`businessPerformance/repay/list/${startTime}/${endTime}`, {
    onlineRepayFlag,
  });
