import { withNumbers } from '@/core/api/asNumbers';
import type { Id, Maybe } from '@/core/api/types';
import { httpRequest } from '@/core/http/httpRequest';
import type { StallRole } from '@/login/stallRoles';
import type { MemoForPay } from './cart/cashPayload';

/** A memo order as the pay screen needs it. */
export const requestCreateMemoOrderForPay = (buyerUid: number, memoOrderNo: string | number) =>
  httpRequest.sassPost<MemoForPay>('cartMemo/forPay', { buyerUid, orderNoList: [memoOrderNo] });

/** The employees with one of these roles, of whom one is named as the order's sales manager. */
export async function requestSaleMangerList(roleNames: readonly StallRole[] = []) {
  const query = { roleName: roleNames.join(',') };
  const answer = await httpRequest.sassParamGet<Maybe<{ personId: Id; name: string }[]>>(
    'employ/choose',
    query,
  );
  return withNumbers(answer, ['personId']);
}
