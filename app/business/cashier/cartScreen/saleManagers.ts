import { Stall_Roles_Enum, type StallRole } from '@/login/stallRoles';

/** Device event: the order needs a sale manager, and the cashier has named none. */
export const CHOOSE_SALE_MANAGER = 'CHOOSE_SALE_MANAGER';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    [CHOOSE_SALE_MANAGER]: undefined;
  }
}

/** Who may be named as an order's sale manager. */
export const saleManagerRoles: readonly StallRole[] = [
  Stall_Roles_Enum.STALL_SALER,
  Stall_Roles_Enum.STALL_SUPPLIER,
  Stall_Roles_Enum.STALL_SELLGOODS,
];
