/*
 * Builds the address of the web page for one buyer, with two of the user's permissions written
 * into the query as 1 or 0. They are read at each call, so an address that was built earlier keeps
 * the earlier answers.
 */
import type { Id } from '@/core/api/types';
import { toQuery } from '@/core/http/addressQuery';
import { envBaseUrls } from '@/core/http/envBaseUrls';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';

const REFRESH_ID = 1;
const flag = (permission: Parameters<typeof checkPermission>[0]) => (checkPermission(permission) ? 1 : 0);

/** The page that shows a buyer. It offers what the user may do. */
export function getBuyerPageAddress(buyerId: Id): string {
  const query = {
    refreshId: REFRESH_ID,
    buyerId,
    repayPermission: flag(Permission.PERMISSION_BUYER_REPAYMENT),
    inputCreditPermission: flag(Permission.PERMISSION_INPUT_CREDIT_ORDER),
  };
  return `${envBaseUrls.getStatisticsH5Host()}h5-buyer-detail-730?${toQuery(query)}`;
}
