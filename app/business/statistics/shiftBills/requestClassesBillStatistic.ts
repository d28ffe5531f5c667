/*
 * Asks the backend for one page of the orders of the chosen shifts, named either by the employee
 * whose shift is still open or by the ids of closed ones. Both ways share one endpoint and one
 * reply, which carries the counts and the orders together. The counts leave through a callback and
 * the orders are returned.
 */
import type { OrderListItem, OrderSummary } from '@/core/api/orderLists';
import type { Id, Maybe } from '@/core/api/types';
import type { ApiFailure } from '@/core/http/ApiResult';
import { httpRequest } from '@/core/http/httpRequest';
import type { Operand } from '@/core/num';
import { closedIds, isOpenShift, type ShiftSelection } from '../shift/ShiftSelection';

/** What has become of the orders of some shifts. */
export interface BillStatistic {
  startTime?: Operand;
  endTime?: Operand;
  cancelledCount?: Operand;
  refundCount?: Operand;
  changeCount?: Operand;
  returnOrderCount?: Operand;
}

interface Page {
  pageNo: number;
  pageSize: number;
}

type Reply = Maybe<BillStatistic & Pick<OrderSummary, 'saleOrderPage'>>;

const request = (page: Page, shifts: { handIdList: Id[] } | { employUid: Id }) =>
  httpRequest.postWithoutChange<Reply>('vrnStat/data/duty/InvalidOrChangeOrderList', {
    ...page,
    ...shifts,
  });

export const requestClassesBillStatisticList = (page: Page, handIdList: Id[]) =>
  request(page, { handIdList });

export const requestClassesEmployBillStatisticList = (page: Page, employUid: Id) =>
  request(page, { employUid });

/** A page of the orders; `onFirstPage` gets the counts of all with the first one. */
export async function requestClassesBillStatistic(
  page: Page,
  selection: ShiftSelection,
  onFirstPage: (statistic: BillStatistic) => void,
  refuse?: (refusal: ApiFailure) => void,
): Promise<OrderListItem[]> {
  const reply = await (isOpenShift(selection)
    ? requestClassesEmployBillStatisticList(page, selection.employUid)
    : requestClassesBillStatisticList(page, closedIds(selection)));
  // A refusal and a page without orders both give an empty list, so only `refuse` lets the caller
  // tell them apart.
  if (reply.code !== 200) {
    refuse?.(reply);
    return [];
  }
  // A reply without data still reports `{}`, so the callback runs for each first page that was
  // answered with 200.
  if (page.pageNo === 1) onFirstPage(reply.data ?? {});
  return reply.data?.saleOrderPage?.pageList ?? [];
}
