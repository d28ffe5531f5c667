import { httpRequest } from '@/core/http/httpRequest';
import type { AppThunk } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { createTurns } from '@/login/loginTicket';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { homeActionTypes } from './state';

const takeTurn = createTurns();

/** Counts the orders that wait in the small shop, if the stall has one and the person may see it. */
export const countShopOrders = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!configManager.getOpenOnlineShop() || !checkPermission(Permission.PERMISSION_MYSHOP)) return;
  const isCurrent = takeTurn();
  const result = await httpRequest.sassGetWithHideError<number>('index/pendingReserveOrderCount');
  if (result.code === 200 && isCurrent()) {
    dispatch({ type: homeActionTypes.RESERVE_ORDER_COUNT, data: { reserveOrderCount: result.data } });
  }
};
