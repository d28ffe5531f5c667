import type { EnteredGoods } from '../business/cashier/cart/goodsInputItems';
import type { ShopGoodsModel } from '../business/cashier/cart/state';
import type { FreeStallProduct } from '../core/api/cashierApi';
import type { Id } from '../core/api/types';
import type { CashType } from '../core/CashType';

// Each entry moves beside its screen once that is built.

declare module '../core/navigation/RouteParams' {
  interface RouteParams {
    MiniBuyerDetail: { buyerId: Id };
    MiniBuyerList: object;
    MiniCashProduct: object;
    /** The goods to change; without any the form creates some. */
    MiniAddProduct: { product?: FreeStallProduct };
    /** Goods of the picker, or a line of the cart. */
    MiniCashGoodsAdd: { goods: EnteredGoods | ShopGoodsModel; callBack?: () => void };
    MiniProductManage: object;
    MiniChangeOrder: { cashType?: CashType };
    /** `isChange`: the slip that is in the store is changed; without it a new one is written. */
    MiniChangeWhiteOrder: { isChange?: boolean };
    VideoTutorial: object;
  }
}

declare module '../core/navigation/RefreshMarks' {
  interface RefreshMarks {
    /** "detail": only the buyer himself has changed, not what he owes. */
    MiniBuyerDetail: { refresh: 'detail' };
  }
}
