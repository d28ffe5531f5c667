import { Toast } from '@/base/common/components/VRNToast/Toast';
import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import { forgetTriesFor } from '@/core/once/openTries';
import { fetchBuyerRepayDetail, isUndone, type RepayDetailParams } from './fetchBuyerRepayDetail';

/**
 * Takes a repayment back; true once it is gone. When no answer comes, the repayment itself tells what has become of the
 * request: whoever believed that it still counts would hand out money, or take it, twice.
 */
export async function undoRepayment(params: RepayDetailParams & { uuid: Id }): Promise<boolean> {
  const reply = await apiService.undoRepayment(params.uuid);
  const isGone = reply.code === 200 || (await isFoundUndone(params));
  if (isGone) forgetTriesFor(params.buyerUid, 'repayment', 'baskets');
  else Toast.show(reply.msg);
  return isGone;
}

async function isFoundUndone(params: RepayDetailParams): Promise<boolean> {
  const detail = await fetchBuyerRepayDetail(params);
  return detail.code === 200 && Boolean(detail.data && isUndone(detail.data));
}
