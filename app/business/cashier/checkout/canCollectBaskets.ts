import { configManager } from '@/login/config/configManager';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';

/** Whether the stall lends baskets and this person may take them back. */
export const canCollectBaskets = (): boolean =>
  configManager.getEnableBasket() && checkPermission(Permission.PERMISSION_BASKET_RETURN);
