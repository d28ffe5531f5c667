import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import { quietly, tellOfFailure } from '@/core/http/tellOfFailure';
import { foundInBooks } from '@/core/once/openTries';
import { fetchBuyerRepayDetail, isUndone, type RepayDetailParams } from './fetchBuyerRepayDetail';

/**
 * Takes a repayment back; true once it is gone. When no answer comes, the repayment itself tells what has become of the
 * request: whoever believed that it still counts would hand out money, or take it, twice.
 */
export async function undoRepayment(params: RepayDetailParams & { uuid: Id }): Promise<boolean> {
  const buyerUid = params.buyerUid ?? 0;
  foundInBooks('repayment', buyerUid);
  foundInBooks('baskets', buyerUid);
  const reply = await quietly(() => apiService.undoRepayment(params.uuid));
  if (reply.code === 200 || (await isFoundUndone(params))) return true;
  tellOfFailure(reply);
  return false;
}

async function isFoundUndone(params: RepayDetailParams): Promise<boolean> {
  const detail = await quietly(() => fetchBuyerRepayDetail(params));
  return detail.code === 200 && Boolean(detail.data && isUndone(detail.data));
}
