import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { isRepayment } from '@/base/common/components/VRNKeyboard2.0/rightColumn';
import { Loading } from '@/common/component/loading.screen/Loading';
import { CashType } from '@/core/CashType';
import type { AppThunk } from '@/core/store/types';
import { waitAtMost } from '@/core/waitAtMost';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { initTemporaryBuyerData } from '../cart/buyerData';
import { type BaseBuyerModel, parkedBuyer } from '../cart/buyerModel';
import { isOrderEditingCart } from '../cart/cartIdentity';
import { ShopAction } from '../cart/ShopAction';
import { shopDB } from '../cart/shopDB';
import { createCashOrder, type OrderCallback } from './createCashOrder';
import { type BuyerAccount, fetchBuyerAccount } from './fetchBuyerAccount';
import { lendCounter } from './lentCounter';
import { reCreateMemoOrder } from './reCreateMemoOrder';

/** In ms. */
const LONGEST_WAIT = 20_000;
/** In ms: so long the queue waits for what a buyer owes, may owe and has prepaid. Until it comes, that is unknown. */
export const LONGEST_LOOK_UP = 3000;

/** The cart keeps its buyer also while it is parked. */
const park =
  (buyer: BaseBuyerModel, cashType: CashType): AppThunk =>
  (dispatch) => {
    if (cashType !== CashType.cash && cashType !== CashType.changeBuyerCash) return;
    dispatch(ShopAction.updateLocalShopDataBuyerData(parkedBuyer(buyer), buyer.timestamp));
  };

/**
 * Asks what the buyer owes, may owe and has prepaid. The answer may come when another cart is open, or another buyer
 * chosen: it goes where its buyer is.
 */
export const loadFigures =
  (buyer: BaseBuyerModel, cashType: CashType): AppThunk<Promise<BuyerAccount | undefined>> =>
  async (dispatch, getState) => {
    const account = await fetchBuyerAccount(buyer.buyerId);
    const isSame = (other: BaseBuyerModel) =>
      other.buyerId === buyer.buyerId && other.timestamp === buyer.timestamp;
    const { cash } = getState();
    const held = isSame(cash.buyer) ? cash.buyer : cash.buyerList.find(isSame);
    // Another look-up may have brought them before this one has failed.
    if (!held || (!account && !held.lookUp)) return account;
    const next: BaseBuyerModel = { ...held, ...account, lookUp: account ? undefined : 'failed' };
    if (held === cash.buyer) dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_BUYER, data: next });
    else {
      const data = cash.buyerList.map((other) => (other === held ? next : other));
      dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_BUYER_LIST, data });
    }
    if (account) dispatch(park(next, cashType));
    return account;
  };

/** At the pay screen the order, or the memo order's payment, is made anew for the buyer. */
const recreate =
  (cashType: CashType, onOrderResult?: OrderCallback): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (cashType === CashType.changeBuyerCash) {
      await dispatch(createCashOrder(getState().cash.idempotentToken, onOrderResult));
    } else if (cashType === CashType.changeBuyerMemoCash) {
      await dispatch(reCreateMemoOrder(() => {}));
    }
  };

export const changeBuyer =
  (
    buyerName: string,
    buyerId: number | null | undefined,
    cashType: CashType = CashType.cash,
    mainBuyerName?: string,
    onOrderResult?: OrderCallback,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isRepayment(cashType)) dispatch(lendCounter());
    const { buyer: before, buyerList } = getState().cash;
    const { timestamp } = before;
    if (!buyerId || buyerId < 0) {
      // The tab's own number is free for it: it must not get one that another tab has.
      const others = buyerList.filter((other) => other.timestamp !== timestamp);
      const temporary = initTemporaryBuyerData(timestamp, others);
      dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_BUYER, data: temporary });
      dispatch(park(temporary, cashType));
      return;
    }
    // Should the request fail, the limit that is known of the same buyer still holds.
    const known = before.buyerId === buyerId ? before : undefined;
    const buyer: BaseBuyerModel = {
      ...known,
      buyerName,
      buyerId,
      mainBuyerName,
      timestamp,
      lookUp: 'running',
    };
    dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_BUYER, data: buyer });
    // At once: without the figures, too, the cart is this buyer's after a restart.
    dispatch(park(buyer, cashType));
    const recreated = dispatch(recreate(cashType, onOrderResult));
    const endWait = Loading.waiting(LONGEST_WAIT);
    await Promise.all([recreated, waitAtMost(LONGEST_LOOK_UP, dispatch(loadFigures(buyer, cashType)))]);
    endWait();
  };

/** A buyer has one parked cart at most. */
export const canChangeBuyer =
  (buyerId: number | null | undefined, proceed: () => void): AppThunk =>
  (_dispatch, getState) => {
    const { shop, cash } = getState();
    const hasOtherCart =
      Boolean(buyerId) &&
      buyerId !== cash.buyer.buyerId &&
      cash.buyerList.some((buyer) => buyer.buyerId === buyerId);
    if (isOrderEditingCart(shop) || !hasOtherCart) proceed();
    else Modal.showConfirmModal({ message: '请先处理购物车内相同买家订单' });
  };

export const changeSaleManager =
  (name: string, saleId: number): AppThunk =>
  (dispatch, getState) => {
    const { shop, cash } = getState();
    const data = { name, saleId };
    if (!isOrderEditingCart(shop)) {
      // Before the first goods nothing is parked yet that could name him.
      dispatch(ShopAction.updateLocalShopDataAction());
      shopDB.updateLocalSaleManager(data, cash.buyer.timestamp);
    }
    dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_SALE_MANAGER, data });
  };
