import { asNumbers, type WithNumbers } from '@/core/api/asNumbers';
import type { BatchRow } from '@/core/api/goodsApi';
import type { Id, Maybe } from '@/core/api/types';
import type { Operand } from '@/core/num';
import type { ProductVO, SplitPackUnit } from '../goods/models';

/** A batch as the cashier's column shows it. Fields beyond these come along unchanged. */
export interface BatchModel
  extends Omit<WithNumbers<BatchRow, 'id' | 'supplierId'>, 'carNo' | 'batchCarNo' | 'createUid'> {
  batchNumber?: Maybe<Id>;
}

/** 0 stands for none, also as a text. */
const isGiven = (id: Maybe<Id>): boolean => Number(id) > 0;

function createBatchModel({ carNo, batchCarNo, createUid, supplierId, ...row }: BatchRow): BatchModel {
  const batch = {
    ...row,
    batchNumber: isGiven(batchCarNo) ? batchCarNo : carNo,
    supplierId: isGiven(supplierId) ? supplierId : createUid,
  };
  return asNumbers(batch, ['id', 'supplierId']);
}

/** Anything that is no list gives an empty one. */
export const createBatchModelListWithDataList = (rows?: readonly BatchRow[] | null): BatchModel[] =>
  Array.isArray(rows) ? rows.map(createBatchModel) : [];

/** A batch in which goods are on sale now. */
export interface InSaleBatch {
  id: number;
  supplierId?: Maybe<Id>;
  /** The supplier. */
  personName?: Maybe<string>;
  carNo?: Maybe<Id>;
}

/** The supplier of goods or of a fee. */
export interface SupplierRef {
  personId: number;
  name: string;
}

/** Goods of the stall's own that came from nobody in particular. */
export const NO_SUPPLIER: SupplierRef = { personId: 0, name: '无货主' };

/** How the fees of a stock-in are spread over its goods. */
export const CAPITATION_WAY = { byAmount: 1, byNumber: 2, byWeight: 3, none: 4 } as const;
export type CapitationWay = (typeof CAPITATION_WAY)[keyof typeof CAPITATION_WAY];

/** What the price of a fixed pack is for. */
export const PURCHASE_UNIT = { piece: 0, weight: 2 } as const;

/** 1: the supplier paid the fee and gets it back; 2: the stall paid it. */
export const FINANCE_TYPE = { supplierAdvance: 1, stallExpense: 2 } as const;
export type FinanceType = (typeof FINANCE_TYPE)[keyof typeof FINANCE_TYPE];

/** A fee of a stock-in. */
export interface BatchFeeEntry {
  /** Of a stored fee. */
  id?: number;
  amount: Operand;
  /** The pay method. */
  method?: Maybe<Id>;
  /** The `id` of its fee item, and the item's name. */
  categoryId: Maybe<Id>;
  value: Maybe<string>;
  financeType: FinanceType;
  /** The suppliers who share it, in two lists of one order; none stand for all suppliers. */
  supplierPersonIdList: number[];
  supplierNameList: string[];
  imgs: string[];
  remark?: string;
  /** Above 0 once it belongs to a shift that is handed over. */
  handId?: Maybe<Id>;
  /** Who has entered it. */
  createUid?: Maybe<Id>;
  /** It is settled with the supplier. */
  sendBack?: Maybe<boolean>;
  /** It is in the costs of the goods. */
  costFlag?: Maybe<boolean>;
  /** While a stored stock-in is changed: whether more of the stored fee was changed than its suppliers. */
  updateFlag?: boolean;
}

/** One unit of split packs in a stock-in. */
export interface StockInUnit extends SplitPackUnit {
  /** How many came in. */
  stock?: Operand;
  purchaseAmount?: Operand;
  /** The price follows from the amount, not the other way round. */
  isAmountTyped?: boolean;
  /** It was typed before there was any quantity. */
  isAmountFirst?: boolean;
  /** The sum that the quantity was typed as. */
  expression?: string;
  /** `price` is a purchase price: it stays when the goods are chosen again. */
  noNeedZeroPrice?: boolean;
  costUnitPrice?: Operand;
  costAmount?: Operand;
}

/** One goods of a stock-in while it is entered. Figures are texts as typed, or numbers. */
export interface StockInGoodsItem
  extends Pick<
    ProductVO,
    | 'productId'
    | 'id'
    | 'headId'
    | 'uniteStock'
    | 'productName'
    | 'packKind'
    | 'packWeight'
    | 'numberUnit'
    | 'weightUnit'
    | 'productStatus'
    | 'categoryId'
    | 'basketName'
    | 'basketType'
    | 'level'
    | 'stockModifyFlag'
  > {
  unitList?: Maybe<StockInUnit[]>;
  /** 6: its sale is stopped in this batch. */
  status?: number;
  purchaseNumber?: Operand;
  purchaseWeight?: Operand;
  purchaseUnitPrice?: Operand;
  purchaseAmount?: Operand;
  /** The price follows from the amount, not the other way round. */
  isAmountTyped?: boolean;
  /** It was typed before there was any quantity. */
  isAmountFirst?: boolean;
  /** A `PURCHASE_UNIT`. */
  purchaseUnitType?: Maybe<number>;
  /** The sums that the quantities were typed as. */
  numberExpression?: string;
  weightExpression?: string;
  remark?: Maybe<string>;
  /** Of goods that don't come with a batch. */
  selectedSupplier?: SupplierRef;
}

/** One goods, or one unit of split packs, in `StorageSaveParams`. */
export interface StorageGoodsEntry {
  productId?: number;
  headId?: number;
  purchaseNumber: number;
  purchaseWeight: number;
  purchaseUnitPrice: number;
  purchaseAmount: number;
  purchaseUnitType?: number;
  unitKey?: string;
  /** 0 for none. Only for goods that don't come with a batch. */
  supplierId?: number;
  remark: string;
}

interface StorageSaveRecord {
  capitationWay: CapitationWay;
  productList: StorageGoodsEntry[];
  financeList: BatchFeeEntry[];
  remark: string;
  /** Absent for now. */
  createTime?: number;
  /** Of the stock-in that is changed. */
  uuid?: string;
}

/** What books a stock-in: a batch with its supplier (1), or the stall's own goods (2). */
export type StorageSaveParams = StorageSaveRecord &
  ({ managerType: 1; carNo: number; plateNumber: string; supplierId: number } | { managerType: 2 });

/** One goods of a stored stock-in. */
export interface StorageDetailGoods
  extends Omit<StockInGoodsItem, 'id' | 'selectedSupplier' | 'numberExpression' | 'weightExpression'> {
  /** Names the goods in their batch. */
  id: number;
  purchaseDesc?: Maybe<string>;
  costUnitPrice?: Operand;
  costAmount?: Operand;
  saleNumber?: Operand;
  saleWeight?: Operand;
  saleDesc?: Maybe<string>;
  stockNumber?: Operand;
  stockWeight?: Operand;
  stockDesc?: Maybe<string>;
  /** Of goods that don't come with a batch; `code` "系统默认" marks those without supplier. */
  supplier?: Maybe<StoredSupplier>;
}

export interface StoredSupplier {
  code?: Maybe<string>;
  personId?: Maybe<Id>;
  personName?: Maybe<string>;
}

/** A stored fee. Lists that nobody has are absent or null. */
export interface StoredFee
  extends Omit<BatchFeeEntry, 'supplierPersonIdList' | 'supplierNameList' | 'imgs' | 'remark'> {
  supplierPersonIdList?: Maybe<number[]>;
  supplierNameList?: Maybe<string[]>;
  supplierList?: Maybe<StoredSupplier[]>;
  imgs?: Maybe<string[]>;
  remark?: Maybe<string>;
}

/** Goods that went back to the supplier. */
export interface PurchaseReturnRecord {
  id: Id;
  returnTime?: Operand;
  returnNumber?: Operand;
  returnWeight?: Operand;
  returnAmount?: Operand;
  operator?: Maybe<string>;
  remark?: Maybe<string>;
}

/** A stored stock-in. */
export interface StorageDetail {
  supplierId?: Maybe<Id>;
  supplierName?: Maybe<string>;
  carNo?: Maybe<Id>;
  plateNumber?: Maybe<string>;
  remark?: Maybe<string>;
  createTime?: Operand;
  createUid?: Maybe<Id>;
  createName?: Maybe<string>;
  /** A `BATCH_SALE_TYPE`. */
  batchSaleType?: number;
  capitationWay?: number;
  sumFinanceAmount?: Operand;
  /** Goods and fees together. */
  sumPurchaseAmount?: Operand;
  financeList?: Maybe<StoredFee[]>;
  /** Fees that suppliers have entered; a stock-in with any can't be changed. */
  personalBatchFinanceList?: Maybe<
    { supplierName?: Maybe<string>; financeType?: Maybe<string>; amount?: Operand }[]
  >;
  /** Older than three months: it can't be changed. */
  costTimeCheckFlag?: Maybe<boolean>;
  /** Set once the supplier was paid: it can't be changed. */
  payStatus?: Maybe<Id>;
  purchaseReturnRecordVOList?: Maybe<PurchaseReturnRecord[]>;
  totalReturnAmount?: Operand;
  totalPurchaseNumber?: Operand;
  totalPurchaseWeight?: Operand;
  totalPurchaseAmount?: Operand;
  totalCostAmount?: Operand;
  totalSaleNumber?: Operand;
  totalSaleWeight?: Operand;
  totalStockNumber?: Operand;
  totalStockWeight?: Operand;
  productList: StorageDetailGoods[];
}
