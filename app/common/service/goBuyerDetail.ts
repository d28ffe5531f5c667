import { Toast } from '../../base/common/components/VRNToast/Toast';
import { type CallerProps, navigatorTool, type PushParams } from '../../core/navigation/navigatorTool';
import { checkPermission } from '../../login/permissions/checkPermission';
import { Permission } from '../../login/permissions/permissionKeys';

/** Opens a buyer's page, for those who may see buyers. Callers know the buyer by one of two names. */
export function goBuyerDetail(params: PushParams, props: CallerProps): void {
  if (!checkPermission(Permission.PERMISSION_BUYER_MANAGER)) {
    Toast.show('暂无权限');
    return;
  }
  const buyerId = params.buyerId || params.buyerUid || 0;
  navigatorTool.setProps(props).push('BuyerDetail', { ...params, buyerId });
}
