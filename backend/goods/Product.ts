import type { GoodsTerms } from '../records';

/** One level of goods in the stall's catalogue; ungraded goods have exactly one. */
export interface ProductLevel extends GoodsTerms {
  productId: number;
  /** Its name; empty for ungraded goods. */
  level: string;
  enabled: boolean;
}

/** Goods as the stall keeps them, whether or not there are any to sell. */
export interface Product {
  /** The id of the head for graded goods, else that of the only level. */
  id: number;
  productName: string;
  /** 0 for none. */
  categoryId: number;
  /** 1 on consignment, 2 the stall's own. */
  saleType: number;
  isGraded: boolean;
  /** All levels are taken from one heap, that of the first. */
  uniteStock: boolean;
  /** The online shop offers it. */
  showStore: boolean;
  /** Addresses, without the host for files of this backend. */
  pictures: string[];
  remark: string;
  levels: ProductLevel[];
}

export function termsOf(record: GoodsTerms): GoodsTerms {
  const { packKind, packWeight, numberUnit, unitList, unitPrice, calculateId } = record;
  const { tradeFee, billFee, packFee, iceWeight, isIncludeTrade } = record;
  const { basketType, storageType, warningNum } = record;
  return {
    packKind,
    packWeight,
    numberUnit,
    unitList,
    unitPrice,
    calculateId,
    tradeFee,
    billFee,
    packFee,
    iceWeight,
    isIncludeTrade,
    basketType,
    storageType,
    warningNum,
  };
}
