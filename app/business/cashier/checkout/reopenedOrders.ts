import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import type { PricedLine } from '@/core/api/cashierApi';
import type { ReopenedOrder } from '@/core/api/orderApi';
import type { Id, Maybe } from '@/core/api/types';
import { CashType } from '@/core/CashType';
import { PAY_STATUS, TimeHourFormat } from '@/core/constants';
import type { ApiResult } from '@/core/http/ApiResult';
import { RefusalCode } from '@/core/http/RefusalCode';
import { reasonOf } from '@/core/http/tellOfFailure';
import { watchPage } from '@/core/navigation/pageEntries';
import type { Operand } from '@/core/num';
import { readTime } from '@/core/readTime';
import type { AppThunk } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';
import { ShopAction } from '../cart/ShopAction';
import { SHOP_ACTION_TYPES } from '../cart/state';
import { mustWaitForOrder, openOrderCart } from './openOrderCart';

// Orders that are changed, or that goods come back from.

type OnAbnormal = (message: string) => void;

/** By then the cart is open. */
const WAIT_FOR_CART = 500;

/** Blocks a second tap. Gives nothing when the page that asked has been left meanwhile. */
async function ask<T>(request: () => Promise<ApiResult<T>>): Promise<ApiResult<T> | undefined> {
  const isHere = watchPage();
  const endWait = Loading.waitingTouch();
  const reply = await request();
  endWait();
  return isHere() ? reply : undefined;
}

/** From now on the person's scale cells are as this order needs them. Tells whether its cart shows none. */
function followTruckWeight({ productVOList }: ReopenedOrder): boolean {
  const lines = productVOList ?? [];
  if (lines.length === 0) return false;
  const isWeighed = lines.some(({ grossWeight, tareWeight }) => Number(grossWeight) || Number(tareWeight));
  configManager.setEnableTruckWeight(isWeighed);
  return !isWeighed;
}

/** Opens an order in the cart to be changed. `handId` is 0 for an order that the app has made. */
export const changeOrder =
  (orderNo: Id, handId: Maybe<Id>, onReady: () => void, onAbnormal: OnAbnormal): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (dispatch(mustWaitForOrder())) return;
    const isHandOrder = Number(handId ?? 0) !== 0;
    const request = isHandOrder ? apiService.checkCanChangeHandOrder : apiService.checkCanChangeOrder;
    const reply = await ask(() => request(orderNo));
    if (reply?.code === 200) {
      const { buyerUid, buyerName, ...order } = reply.data;
      const [first] = order.productVOList ?? [];
      dispatch(
        openOrderCart({
          order,
          kind: CashType.orderChange,
          buyerUid,
          buyerName,
          manager: { name: first?.salerName, id: first?.salerUid },
          isHideTruckWeight: followTruckWeight(order),
        }),
      );
      onReady();
    } else if (reply?.code === RefusalCode.ABNORMAL && !isHandOrder) {
      onAbnormal(reasonOf(reply));
    }
  };

/**
 * What discount and payment begin with when an order is changed: without a later payment it is paid anew, and whoever
 * corrects only its goods must not make a debt of what was paid.
 */
function paidAtFirst({ payStatus, orderDiscountAmount, paymentAmount }: ReopenedOrder) {
  const staysPaid = Number(payStatus) === PAY_STATUS.ORDER_PAY_STATUS_REPAY;
  const typed = (amount: Operand) => (staysPaid || !Number(amount) ? '' : String(Number(amount)));
  return { discountAmount: typed(orderDiscountAmount), payAmount: typed(paymentAmount) };
}

/** Opens an order to be changed in the phone minimal edition. */
export const changeBasicOrder =
  (orderNo: Id, onReady: () => void, onAbnormal: OnAbnormal): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await ask(() => apiService.checkCanChangeOrder(orderNo));
    if (reply?.code === 200) {
      const { createTime, paymentAmount, payMethodAmountList, remark, ...order } = reply.data;
      const cashType = CashType.orderChange;
      dispatch({ type: SHOP_ACTION_TYPES.SHOP_CASH_TYPE, data: cashType });
      void dispatch(ShopAction.updateCalculateShopModelWithData({ ...order, remark, cashType }));
      dispatch({
        type: MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_UPDATE,
        data: {
          buyerInfo: { personId: Number(order.buyerUid) || 0, name: order.buyerName ?? '' },
          remark: remark ?? '',
          replenishCreateTime: readTime(createTime)?.format(TimeHourFormat) ?? null,
          paymentAmount: Number(paymentAmount ?? 0),
          overchargeAmount: Number(order.orderOverchargeAmount ?? 0),
          payments: payMethodAmountList ?? [],
          ...paidAtFirst(reply.data),
        },
      });
      onReady();
    } else if (reply?.code === RefusalCode.ABNORMAL) {
      onAbnormal(reasonOf(reply));
    }
  };

const quantities = [
  'saleNumber',
  'saleWeight',
  'originSaleWeight',
  'grossWeight',
  'tareWeight',
  'basketCount',
];

/** The cashier enters how much comes back. Whatever is left of the sale would be paid out, too. */
const withoutQuantities = (line: PricedLine): PricedLine => ({
  ...line,
  ...Object.fromEntries(quantities.map((key) => [key, 0])),
  goodsFieldsList: line.goodsFieldsList?.filter(({ key }) => !quantities.includes(key)),
  expression: undefined,
  remark: '',
});

/** Where goods come back from: an order, or a buyer without one. */
export type ReturnSource = { orderNo: Id } | { orderNo?: undefined; buyerUid: Id; buyerName: string };

/** Opens the cart for goods that come back. */
export const returnGood =
  (source: ReturnSource, onReady: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (dispatch(mustWaitForOrder())) return;
    const kind = CashType.returnGood;
    if (source.orderNo === undefined) {
      const { buyerUid, buyerName } = source;
      dispatch(openOrderCart({ order: { calculationItemList: [] }, kind, buyerUid, buyerName }));
      onReady();
      return;
    }
    const reply = await ask(() => apiService.returnOrderRelation(source.orderNo));
    if (reply?.code !== 200) return;
    const { buyerUid, buyerName, checkMessage, calculationItemList, ...order } = reply.data;
    const lines = configManager.getReturnWithoutItem() ? (calculationItemList ?? []) : [];
    const [first] = lines;
    dispatch(
      openOrderCart({
        order: {
          ...order,
          // With a number of its own the cart would change the order.
          orderNo: undefined,
          originOrderNo: order.originOrderNo || String(source.orderNo),
          calculationItemList: lines.map(withoutQuantities),
        },
        kind,
        buyerUid,
        buyerName,
        manager: { name: first?.salerName, id: first?.salerUid },
      }),
    );
    if (checkMessage) setTimeout(() => Modal.showTip({ message: checkMessage }), WAIT_FOR_CART);
    onReady();
  };
