/** What a stall sells and how it keeps its stock, in one code. */
export const STALL_SALE_TYPE = {
  /** Suppliers' goods on consignment, by batch. */
  consignment_sale_batch: 1,
  self_support_goods: 2,
  consignment_sale_batch_And_self_support_goods: 3,
  self_support_batch: 4,
  consignment_sale_batch_And_self_support_batch: 5,
} as const;

/** Whose goods the stall sells. */
export const STALL_SALE_METHOD = { consignment_sale: 1, self_support: 2, mixed: 3 } as const;
export type StallSaleMethod = (typeof STALL_SALE_METHOD)[keyof typeof STALL_SALE_METHOD];

/** How the stall keeps its stock. */
export const STALL_SALE_MANAGE_TYPE = { sale_batch: 1, sale_goods: 2, mixed: 3 } as const;
export type StallSaleManageType = (typeof STALL_SALE_MANAGE_TYPE)[keyof typeof STALL_SALE_MANAGE_TYPE];

/** Sale type of one batch or stock-in. */
export const BATCH_SALE_TYPE = {
  consignment_sale_and_sale_batch: 1,
  self_support_and_sale_goods: 2,
  self_support_and_sale_batch: 4,
} as const;

export const PACK_KIND = {
  /** Fixed pack. */
  ding_zhuang: 1,
  /** Non-fixed pack. */
  fei_ding_zhuang: 2,
  /** Bulk. */
  san_zhuang: 3,
  /** Suburban greens. */
  jiao_cai: 5,
  /** Split pack, with up to three unit levels. */
  chai_bao: 7,
} as const;

/** How a goods is priced. The backend sends these as texts. */
export const GOODS_SALE_TYPE = { byWeight: '1', byNumber: '2' } as const;

/** Under which folder the backend files an upload. */
export const FOLDER_TYPE = {
  contract: 1,
  stall: 2,
  order: 3,
  feedback: 4,
  goods: 5,
  payment: 6,
  signature: 7,
  stallLicense: 8,
  marketLicense: 9,
  sourceInfo: 10,
  fileDownload: 11,
  service: 12,
  ad: 13,
  identityVerification: 14,
  systemAnnouncement: 15,
  fee: 16,
} as const;
