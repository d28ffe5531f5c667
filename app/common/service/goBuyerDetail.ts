import { Toast } from '@/base/common/components/VRNToast/Toast';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import type { CommonParams, RouteParams } from '@/core/navigation/RouteParams';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';

/** Callers know the buyer by one of two names. */
type BuyerToOpen = CommonParams & Partial<RouteParams['BuyerDetail']> & { buyerUid?: number | string };

/** Opens a buyer's page, for those who may see buyers. */
export function goBuyerDetail(params: BuyerToOpen, props: CallerProps): void {
  if (!checkPermission(Permission.PERMISSION_BUYER_MANAGER)) {
    Toast.show('暂无权限');
    return;
  }
  const buyerId = params.buyerId || params.buyerUid || 0;
  navigatorTool.setProps(props).push('BuyerDetail', { ...params, buyerId });
}
