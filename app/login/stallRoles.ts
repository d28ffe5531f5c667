export const Stall_Roles_Enum = {
  STALL_OWNER: 'stall_owner',
  STALL_FINANCE: 'stall_finance',
  STALL_CASHIER: 'stall_cashier',
  STALL_SELLGOODS: 'stall_sellGoods',
  STALL_SALER: 'stall_saler',
  STALL_SUPPLIER: 'stall_supplier',
} as const;

export type StallRole = (typeof Stall_Roles_Enum)[keyof typeof Stall_Roles_Enum];

/** Of several roles, the first one held in this order decides what a person sees. Finance staff have none. */
export const ROLE_PRIORITY: readonly StallRole[] = [
  Stall_Roles_Enum.STALL_OWNER,
  Stall_Roles_Enum.STALL_CASHIER,
  Stall_Roles_Enum.STALL_SELLGOODS,
  Stall_Roles_Enum.STALL_SALER,
  Stall_Roles_Enum.STALL_SUPPLIER,
];
