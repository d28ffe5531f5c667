import type { Id } from '@/core/api/types';
import type { StallSaleMethod } from '@/core/enums';
import type { SavedProduct } from '../models';

/** Goods as the form leaves them. */
interface SavedGoods extends SavedProduct {
  isNew: boolean;
}

/** What opens the form of goods. */
export interface GoodsAddParams {
  /** The goods to change, as the list of goods names them; without it the form creates some. */
  productId?: Id;
  /** The goods are graded. */
  existLevel?: boolean;
  /** Whose goods they are; without it the user chooses where the stall sells both. */
  routeSaleType?: StallSaleMethod;
  /** The category of new goods. */
  categoryId?: Id;
  /** The name that new goods begin with. */
  addName?: string;
  /** Opened by the goods picker: goods of the same name are offered instead. */
  tag?: 'GoodsSelect';
  /** Gets what was saved, or the goods that were offered instead. */
  onSaved?: (goods: SavedGoods) => void;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    GoodsAdd: GoodsAddParams;
  }
}
