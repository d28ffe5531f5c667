/*
 * Describes the repayment records and sends the requests for them, one function per kind of list.
 * The paged duty and buyer lists go through `post`, mostly with a `queryTime` that is set on page
 * 1 and repeated for the pages after it, so page 1 has to be asked for first. The list for a
 * period is fetched in a single GET without pages.
 */
import type { Id, Maybe } from '@/core/api/types';
import { httpRequest } from '@/core/http/httpRequest';
import { serverNow } from '@/core/http/serverClock';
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

export interface RepayRecordPage {
  /**
   * Counts from 1; page 1 is what renews queryTime.
   */
  pageNo: number;
  pageSize: number;
}

/** Every page of a list tells how things stood when the first one was asked for. */
let queryTime = 0;

/**
 * If page 1 is asked for at 1000 and page 2 at 5000, both send 1000, so a repayment made in
 * between can't shift the rows from one page to the next.
 */
function stamp(page: RepayRecordPage) {
  // Server time is used because a slow phone clock would leave out what has just been repaid.
  if (page.pageNo === 1) queryTime = serverNow();
  return { ...page, queryTime };
}

const post = (path: string, body: object) => httpRequest.postWithoutChange<Maybe<RepayRecords>>(path, body);

export const requestRepayOrderList = (page: RepayRecordPage) =>
  post('vrnUser/custom/historyRepayBuyerList', stamp(page));

export const requestClassesRepayOrderList = (page: RepayRecordPage, handIdList?: Id[]) =>
  post('vrnStat/data/duty/hisReapList', { ...stamp(page), handIdList });

/**
 * Same path as requestClassesRepayOrderList, but it selects by employee instead of by shifts.
 */
export const requestClassesOnDutyEmployRepayOrderList = (page: RepayRecordPage, employUid?: Id) =>
  post('vrnStat/data/duty/hisReapList', { ...stamp(page), employUid });

/**
 * Sends the page without a queryTime, unlike the other paged lists.
 */
export const requestClassesCreditRepayOrderList = (
  page: RepayRecordPage,
  handIdList?: Id[],
  employUid?: Id,
) =>
  post('vrnStat/data/duty/todayRepayList', {
    ...page,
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
