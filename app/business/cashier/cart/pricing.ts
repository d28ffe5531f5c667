import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import type { CartRecord } from '@/core/api/cashierApi';
import type { ApiFailure } from '@/core/http/ApiResult';
import { noteBooksChange } from '@/core/http/booksRevision';
import { RefusalCode } from '@/core/http/RefusalCode';
import { quietly, tellOfFailure } from '@/core/http/tellOfFailure';
import { topPage, watchForNewPage } from '@/core/navigation/pageEntries';
import { num } from '@/core/num';
import type { AppDispatch, AppThunk } from '@/core/store/types';
import { isSameKey } from '@/login/config/roleGroup';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import type { CashState } from '../checkout/state';
import { getTimestampForLog } from './cartIdentity';
import { emptyCart, updateLocalShopDataAction, updateShopModelWithData } from './cartUpdates';
import { fetchGoodsArrayWithGoods, withGoodsLines } from './contentMap';
import { correctTruckWeight } from './lastGoodsGrossWeight';
import { messageContent } from './messageContent';
import { updateShopCountDataWitShop } from './rebuildCart';
import { SHOP_ACTION_TYPES, type ShopGoodsModel, type ShopModel } from './state';
import { type CalculationItem, fetchRequestModelWithShopGoodsModel } from './wireForm';

// The backend prices the whole cart after every change, one change at a time.

export type SuccessCallback = () => void;
export type FailureCallback = (reply: ApiFailure) => void;

export interface CalculationBody {
  calculationItemList: CalculationItem[];
  orderNo?: string | number;
  chargeOrderFee: number;
  chargeOrderFeeRemark: string;
  cartId?: number;
}

let pricing = false;

/** While it is, the cart takes no other change: the reply would undo it. */
export const isPricing = (): boolean => pricing;

function createBody(cart: ShopModel, cash: CashState, list: readonly CalculationItem[]): CalculationBody {
  const fee = Math.max(cart.chargeOrderFree ?? 0, 0);
  const cartId = getTimestampForLog(cart, cash);
  return {
    calculationItemList: list.map(({ id, ...item }) => (id ? item : { ...item, id })),
    ...(cart.orderNo ? { orderNo: cart.orderNo } : undefined),
    chargeOrderFee: fee,
    chargeOrderFeeRemark: fee > 0 ? (cart.chargeOrderFeeRemark ?? '') : '',
    ...(cartId ? { cartId } : undefined),
  };
}

/** Another cart, another stall and another person all have another key. */
const openCartKey = (): AppThunk<string> => (_dispatch, getState) => {
  const { shop, cash } = getState();
  return getLocalStorageKey(String(getTimestampForLog(shop, cash)));
};

/** The backend does not send the typed sums back. */
function withExpressions(record: CartRecord, sent: readonly CalculationItem[]): CartRecord {
  const calculationItemList = record.calculationItemList?.map((item, position) => {
    const { expression, productName } = sent[position] ?? {};
    return expression && productName === item.productName ? { ...item, expression } : item;
  });
  return { ...record, calculationItemList };
}

/** They show the cart. The one of an order opens while the order is priced for the first time. */
const cartPages: readonly unknown[] = ['ShopCar', 'MiniChangeOrder'];

/**
 * Goods that can't be sold: the cashier checks the cart, or goes on without them. Whoever `hasGoneOn` to another page only
 * hears of it: the dialog would take the first digit of what he types there.
 */
export function askToGoOnWithout(
  reply: ApiFailure,
  hasGoneOn: () => boolean,
  goOn: (abnormal: unknown[]) => void,
): void {
  // Somebody has changed them: the counter must not offer them as they were.
  noteBooksChange();
  if (hasGoneOn() && !cartPages.includes(topPage()?.name)) {
    tellOfFailure(reply);
    return;
  }
  Modal.showSquareConfirmModal({
    title: '提示',
    message: messageContent(reply.msg),
    cancelTitle: '返回检查',
    confirmTitle: '继续下单',
    pressConfirm: () => {
      Modal.hidden();
      goOn(Array.isArray(reply.data) ? reply.data : []);
    },
  });
}

export const withoutGoods = (
  list: readonly CalculationItem[],
  batchItemIds: readonly unknown[],
): CalculationItem[] =>
  list.filter(({ batchItemId }) => !batchItemIds.some((id) => isSameKey(String(id), batchItemId)));

/** Prices the cart as the body has it. Does nothing at all while another pricing runs. */
export async function calculateRequest(
  body: CalculationBody,
  dispatch: AppDispatch,
  onSuccess?: SuccessCallback,
  onFailure?: FailureCallback,
): Promise<void> {
  if (pricing) return;
  const cartKey = dispatch(openCartKey());
  const hasGoneOn = watchForNewPage();
  const isOpen = () => dispatch(openCartKey()) === cartKey;
  const send = async () => {
    pricing = true;
    const endWait = Loading.waiting();
    try {
      return await quietly(() => apiService.orderSaleCalculate(body));
    } finally {
      endWait();
      pricing = false;
    }
  };
  const result = await send();
  // The lines of a cart that was left must not end up in the one that took its place.
  if (!isOpen()) return;
  if (result.code === 200) {
    dispatch(updateShopModelWithData(withExpressions(result.data, body.calculationItemList)));
    onSuccess?.();
  } else if (result.code === RefusalCode.ABNORMAL) {
    askToGoOnWithout(result, hasGoneOn, (abnormal) => {
      if (!isOpen()) return;
      const calculationItemList = withoutGoods(body.calculationItemList, abnormal);
      calculateRequest({ ...body, calculationItemList }, dispatch, onSuccess, onFailure);
    });
  } else if (onFailure) {
    onFailure(result);
  } else {
    tellOfFailure(result);
  }
}

/** Prices these lines as the open cart. */
export const priceLines =
  (
    list: readonly CalculationItem[],
    onSuccess?: SuccessCallback,
    onFailure?: FailureCallback,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (pricing) return;
    if (list.length === 0) {
      dispatch(emptyCart());
      return;
    }
    const { shop, cash } = getState();
    await calculateRequest(createBody(shop, cash, list), dispatch, onSuccess, onFailure);
  };

/** The totals less what the last pricing asked for a line. */
function totalsWithout(cart: ShopModel, line: ShopGoodsModel): Partial<ShopModel> {
  const parts = {
    orderGoodsAmount: Number(line.goodsAmount ?? 0),
    orderTradeFee: Number(line.tradeFee ?? 0),
    orderBillFee: Number(line.billFee ?? 0),
    orderPackFee: Number(line.packFee ?? 0),
    orderDepositAmount: num.times(Number(line.basketCount ?? 0), Number(line.basketUnitPrice ?? 0)),
  };
  const less = (total: number | undefined, ...amounts: number[]) =>
    Math.max(0, num.round(num.minus(total, ...amounts), 2));
  return {
    orderGoodsAmount: less(cart.orderGoodsAmount, parts.orderGoodsAmount),
    orderTradeFee: less(cart.orderTradeFee, parts.orderTradeFee),
    orderBillFee: less(cart.orderBillFee, parts.orderBillFee),
    orderPackFee: less(cart.orderPackFee, parts.orderPackFee),
    orderDepositAmount: less(cart.orderDepositAmount, parts.orderDepositAmount),
    orderSaleAmount: less(cart.orderSaleAmount, ...Object.values(parts)),
  };
}

/**
 * The cashier sees a deletion at once, and reads the total to the buyer. Should the reply never come, the line must
 * not come back with the parked cart, nor be charged for.
 */
const publishDeletion =
  (line: ShopGoodsModel): AppThunk =>
  (dispatch, getState) => {
    const { shop } = getState();
    const lines = fetchGoodsArrayWithGoods(shop.contentMap, line) ?? [];
    const contentMap = withGoodsLines(
      shop.contentMap,
      line,
      lines.filter(({ id }) => id !== line.id),
    );
    dispatch({
      type: SHOP_ACTION_TYPES.SHOP_UPDATE,
      data: updateShopCountDataWitShop({ ...shop, ...totalsWithout(shop, line), contentMap }),
    });
    dispatch(updateLocalShopDataAction());
    // Before it was loaded.
    correctTruckWeight(line, line.tareWeight);
  };

/** Prices the list with the line added to it, or taken out of it. */
export const calculate =
  (
    list: readonly CalculationItem[],
    line?: ShopGoodsModel | null,
    isAdd = true,
    onSuccess?: SuccessCallback,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (pricing) return;
    if (!line) return dispatch(priceLines(list, onSuccess));
    if (isAdd) {
      const isListed = Boolean(line.id) && list.some(({ id }) => id === line.id);
      const added = isListed ? [] : [fetchRequestModelWithShopGoodsModel(line)];
      return dispatch(priceLines([...list, ...added], onSuccess));
    }
    const rest = list.filter(({ id }) => id !== line.id);
    if (rest.length > 0) dispatch(publishDeletion(line));
    return dispatch(priceLines(rest, onSuccess));
  };
