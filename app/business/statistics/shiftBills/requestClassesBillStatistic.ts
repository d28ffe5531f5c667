import type { OrderListItem, OrderSummary } from '@/core/api/orderLists';
import type { Id, Maybe } from '@/core/api/types';
import type { ApiFailure } from '@/core/http/ApiResult';
import { httpRequest } from '@/core/http/httpRequest';
import type { Operand } from '@/core/num';
import { closedIds, isOpenShift, type ShiftSelection } from '../shift/ShiftSelection';

export const PAGE_SIZE = 10;

/** What has become of the orders of some shifts. */
export interface BillStatistic {
  startTime?: Operand;
  endTime?: Operand;
  cancelledCount?: Operand;
  refundCount?: Operand;
  changeCount?: Operand;
  returnOrderCount?: Operand;
}

type Reply = Maybe<BillStatistic & Pick<OrderSummary, 'saleOrderPage'>>;

const request = (pageNo: number, shifts: { handIdList: Id[] } | { employUid: Id }) =>
  httpRequest.postWithoutChange<Reply>('vrnStat/data/duty/InvalidOrChangeOrderList', {
    pageNo,
    pageSize: PAGE_SIZE,
    ...shifts,
  });

export const requestClassesBillStatisticList = ({ pageNo }: { pageNo: number }, handIdList: Id[]) =>
  request(pageNo, { handIdList });

export const requestClassesEmployBillStatisticList = ({ pageNo }: { pageNo: number }, employUid: Id) =>
  request(pageNo, { employUid });

/** A page of the orders; `onFirstPage` gets the counts of all with the first one. */
export async function requestClassesBillStatistic(
  pageNo: number,
  selection: ShiftSelection,
  onFirstPage: (statistic: BillStatistic) => void,
  refuse?: (refusal: ApiFailure) => void,
): Promise<OrderListItem[]> {
  const reply = await (isOpenShift(selection)
    ? requestClassesEmployBillStatisticList({ pageNo }, selection.employUid)
    : requestClassesBillStatisticList({ pageNo }, closedIds(selection)));
  if (reply.code !== 200) {
    refuse?.(reply);
    return [];
  }
  if (pageNo === 1) onFirstPage(reply.data ?? {});
  return reply.data?.saleOrderPage?.pageList ?? [];
}
