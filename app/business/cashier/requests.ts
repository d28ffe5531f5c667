import { httpRequest } from '../../core/http/httpRequest';
import type { StallRole } from '../../login/stallRoles';
import type { MemoForPay } from './cart/cashPayload';

/** A memo order as the pay screen needs it. */
export const requestCreateMemoOrderForPay = (buyerUid: number, memoOrderNo: string | number) =>
  httpRequest.sassPost<MemoForPay>('cartMemo/forPay', { buyerUid, orderNoList: [memoOrderNo] });

/** The employees with one of these roles, of whom one is named as the order's sales manager. */
export const requestSaleMangerList = (roleNames: readonly StallRole[] = []) =>
  httpRequest.sassParamGet<{ personId: number; name: string }[]>('employ/choose', {
    roleName: roleNames.join(','),
  });
