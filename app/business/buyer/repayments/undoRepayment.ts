import { Toast } from '../../../base/common/components/VRNToast/Toast';
import { apiService } from '../../../core/api/apiService';
import type { Id } from '../../../core/api/types';
import { fetchBuyerRepayDetail, isUndone, type RepayDetailParams } from './fetchBuyerRepayDetail';

/**
 * Takes a repayment back; true once it is gone. When no answer comes, the repayment itself tells what has become of the
 * request: whoever believed that it still counts would hand out money, or take it, twice.
 */
export async function undoRepayment(params: RepayDetailParams & { uuid: Id }): Promise<boolean> {
  const reply = await apiService.undoRepayment(params.uuid);
  if (reply.code === 200) return true;
  const detail = await fetchBuyerRepayDetail(params);
  if (detail.code === 200 && detail.data && isUndone(detail.data)) return true;
  Toast.show(reply.msg);
  return false;
}
