/*
 * Splits a sale type into what a stall manages (batches, goods or both) and by which method it
 * sells. The stall questions go through `ofStall`, which looks the code up in one table and turns
 * to the logged-in stall when no code is given. Batch codes are a separate set with their own
 * switch and never reach that table.
 */
import { UserInfoManager } from '../login/UserInfoManager';
import {
  BATCH_SALE_TYPE,
  STALL_SALE_MANAGE_TYPE,
  STALL_SALE_METHOD,
  STALL_SALE_TYPE,
  type StallSaleManageType,
  type StallSaleMethod,
} from './enums';

type Code = number | null | undefined;

/**
 * Both enums have a `mixed`, so each gets a name of its own here.
 */
const { sale_batch, sale_goods, mixed: mixedStock } = STALL_SALE_MANAGE_TYPE;
const { consignment_sale, self_support, mixed: mixedMethod } = STALL_SALE_METHOD;

/**
 * A code that is not listed leads to undefined, and then every yes-or-no question about stock
 * answers no.
 */
const bySaleType = new Map<number, { manage: StallSaleManageType; method: StallSaleMethod }>([
  [STALL_SALE_TYPE.consignment_sale_batch, { manage: sale_batch, method: consignment_sale }],
  [STALL_SALE_TYPE.self_support_goods, { manage: sale_goods, method: self_support }],
  [
    STALL_SALE_TYPE.consignment_sale_batch_And_self_support_goods,
    { manage: mixedStock, method: mixedMethod },
  ],
  [STALL_SALE_TYPE.self_support_batch, { manage: sale_batch, method: self_support }],
  [
    STALL_SALE_TYPE.consignment_sale_batch_And_self_support_batch,
    { manage: sale_batch, method: mixedMethod },
  ],
]);

/** Without a sale type (0 counts as none) the logged-in stall's own answers. */
const ofStall = (saleType: Code) =>
  bySaleType.get(saleType || UserInfoManager.getInstance().getStallSaleType());

export const getStallSaleManageType = (saleType?: Code): StallSaleManageType | undefined =>
  ofStall(saleType)?.manage;

/**
 * Mixed stock counts as batch and as goods, so this and `isSaleManageGood` can both be true.
 */
export const isSaleManageBatch = (saleType?: Code): boolean => {
  const manage = getStallSaleManageType(saleType);
  return manage === sale_batch || manage === mixedStock;
};

export const isSaleManageGood = (saleType?: Code): boolean => {
  const manage = getStallSaleManageType(saleType);
  return manage === sale_goods || manage === mixedStock;
};

export const isSaleManageMixed = (saleType?: Code): boolean =>
  getStallSaleManageType(saleType) === mixedStock;

export const getStallSaleMethod = (saleType?: Code): StallSaleMethod | undefined => ofStall(saleType)?.method;

/** A batch belongs to a supplier or to the stall; the stall's own sale type says nothing about it. */
export const getStallSaleMethodByBatchSaleType = (batchSaleType?: Code): StallSaleMethod | undefined => {
  switch (batchSaleType) {
    case BATCH_SALE_TYPE.consignment_sale_and_sale_batch:
      return consignment_sale;
    case BATCH_SALE_TYPE.self_support_and_sale_goods:
    case BATCH_SALE_TYPE.self_support_and_sale_batch:
      return self_support;
    default:
      return undefined;
  }
};

/**
 * Takes a method, not a sale type. A missing one or 0 is replaced by the stall's: with a stall of
 * type 4 that is 2, self-support.
 */
export const isStallSaleMethodSelfSupport = (method?: Code): boolean =>
  (method || getStallSaleMethod()) === self_support;

export const isStallSaleMethodMixed = (method?: Code): boolean =>
  (method || getStallSaleMethod()) === mixedMethod;
