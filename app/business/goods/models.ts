import type { WithNumbers } from '@/core/api/asNumbers';
import type { Id, Maybe } from '@/core/api/types';
import type { Operand } from '@/core/num';

export interface GoodsCategoryModel {
  categoryId: number;
  categoryName: string;
  /** How many goods it has; only in the list of the categories' own screen. */
  productNum?: Operand;
}

/** A unit of the stall's library. */
export interface StallUnit {
  unitKey: string;
  unitName: string;
  /** 1 counts, any other weighs. */
  unitType: number;
}

/** One unit of goods that are also sold in parts of a pack. */
export interface SplitPackUnit {
  /** 1 for the main unit, then 2 and 3. */
  level: number;
  /** The `unitKey` of the library. */
  key: string;
  /** How many of it are in one of the unit above; always 1 for the main unit. */
  factor?: Operand;
  price?: Operand;
  /** The `unitType` of the library. */
  type: number;
  unitName: string;
}

/** What the catalogue and a save have in common for one level of goods. */
interface GoodsLevelRecord {
  /** The same on every level. */
  productName: string;
  /** 0 for none. */
  categoryId?: Maybe<Id>;
  /** The sale rule. */
  calculateId?: Maybe<Id>;
  /** A `PACK_KIND`. */
  packKind?: Maybe<Id>;
  /** The online shop offers it. */
  showStore?: Maybe<boolean>;
  goodsImgList?: Maybe<string[]>;
  /** What the online shop says of it. */
  remark?: Maybe<string>;
  /** A `STALL_SALE_METHOD`: 1 on consignment, 2 the stall's own. */
  saleType?: Maybe<Id>;
  /** 1 enabled, 0 disabled. */
  productStatus?: Maybe<Id>;
  productId?: Maybe<Id>;
  /** Its name, for graded goods. */
  level?: Maybe<string>;
  numberUnitKey?: Maybe<string>;
  /** Weight of a fixed pack, or what a piece weighs on average. */
  packWeight?: Operand;
  unitPrice?: Operand;
  unitList?: Maybe<SplitPackUnit[]>;
  tradeFee?: Operand;
  billFee?: Operand;
  packFee?: Operand;
  /** Taken off for each piece. */
  iceWeight?: Operand;
  isIncludeTrade?: Maybe<boolean>;
  /** 1: may be sold beyond the stock; 2: may not. */
  storageType?: Operand;
  warningNum?: Operand;
  /** 0 for none. */
  basketType?: Operand;
}

/** One level of goods in a save. Fields that its pack kind doesn't have are absent. */
export interface ProductLevelCmd extends GoodsLevelRecord {
  packWeight?: number;
}

/** What creates goods, or changes them. */
export interface ProductSaveCmd {
  /** The goods come in levels, each with a name, a price and an id of its own. */
  existLevel: boolean;
  /** The levels share one stock. */
  uniteStock: boolean;
  /** In the order of the form; exactly one for goods without levels. */
  productLevelCmdList: ProductLevelCmd[];
}

/** One level of goods as the catalogue sends it. */
export interface ProductRow extends GoodsLevelRecord {
  /** Some lists name the goods by this. */
  id?: Maybe<Id>;
  /** Above 0 for graded goods: what holds the levels together. */
  headId?: Maybe<Id>;
  existLevel?: Maybe<boolean>;
  uniteStock?: Maybe<boolean>;
  /** The name of the unit in `numberUnitKey`. */
  numberUnit?: Maybe<string>;
  weightUnit?: Maybe<string>;
  basketName?: Maybe<string>;
  categoryName?: Maybe<string>;
  /** 1: it is in documents; 2: it has been sold. */
  sellFlag?: Maybe<Id>;
  /** The level whose stock all the others share: it can't be disabled alone. */
  mainStock?: Maybe<boolean>;
  /** Its stock has moved since it came in. */
  stockModifyFlag?: Maybe<boolean>;
}

type ComparedField =
  'id' | 'productId' | 'headId' | 'categoryId' | 'packKind' | 'saleType' | 'productStatus' | 'sellFlag';

export type ProductVO = WithNumbers<ProductRow, ComparedField>;

/** Goods with all their levels, as their form gets them. */
export interface ProductDetail {
  existLevel?: Maybe<boolean>;
  uniteStock?: Maybe<boolean>;
  /** Of the goods as a whole. */
  productStatus?: number;
  productVOList: ProductVO[];
}

/** Where a save has put the goods. */
export interface SavedProduct {
  categoryId?: Maybe<Id>;
  /** The new levels. */
  productIdList?: Maybe<Id[]>;
}
