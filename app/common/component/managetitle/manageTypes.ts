/** The management lists that can show disabled records, each with the stall's setting for it. */
export const manageTypes = {
  BUYER: {
    config: 'SHOW_DISABLED_CUSTOMER_FALSE',
    title: '买家管理',
    switchTitle: '显示停用买家',
    switchNote: '控制买家列表、赊欠和欠筐统计，全商行同步',
  },
  PRODUCT: {
    config: 'SHOW_DISABLED_PRODUCT_FALSE',
    title: '货品管理',
    switchTitle: '显示停用货品',
    switchNote: '控制货品列表，自营货品库存，全商行同步',
  },
  SUPPLIER: {
    config: 'SHOW_DISABLED_SUPPLIER_FALSE',
    title: '货主管理',
    switchTitle: '显示停用货主',
    switchNote: '控制货主列表，全商行同步',
  },
} as const;

export type ManageType = keyof typeof manageTypes;
