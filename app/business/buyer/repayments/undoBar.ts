import type { Id } from '@/core/api/types';
import { getPayDescWithPayMethod } from '@/login/config/configManager';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { RepayDetailParams } from './fetchBuyerRepayDetail';
import type { RepaymentDetail } from './repayDetailRequest';

/** What buyers pay from their own phones. */
const ONLINE_METHODS = [10, 11];

/** From elsewhere repayments are only looked at. */
const isUndoPlace = ({ type }: RepayDetailParams): boolean =>
  type === 'statistic' || type === 'buyerDetail' || type === 'message';

export const offersUndo = (params: RepayDetailParams): params is RepayDetailParams & { uuid: Id } =>
  Boolean(params.uuid) && isUndoPlace(params) && checkPermission(Permission.PERMISSION_CANCEL_REPAY);

/** Why the repayment can't be taken back, if so. */
export function findUndoObstacle({ payMethodList }: RepaymentDetail): string | undefined {
  const online = (payMethodList ?? [])
    .map(({ payType }) => Number(payType))
    .filter((type) => ONLINE_METHODS.includes(type));
  const last = online.at(-1);
  return last === undefined ? undefined : `${getPayDescWithPayMethod(last)}无法撤销`;
}
