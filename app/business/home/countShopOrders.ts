import type { AppThunk } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { getMyShopNumber } from '@/login/homeActions';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';

/** Counts the orders that wait in the small shop, if the stall has one and the person may see it. */
export const countShopOrders = (): AppThunk => (dispatch) => {
  if (configManager.getOpenOnlineShop() && checkPermission(Permission.PERMISSION_MYSHOP)) {
    dispatch(getMyShopNumber());
  }
};
