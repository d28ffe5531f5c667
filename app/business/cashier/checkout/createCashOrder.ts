import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import type { SubmittedOrder } from '@/core/api/orderApi';
import { CashType } from '@/core/CashType';
import { orderAddStrategyEnum } from '@/core/constants';
import type { ApiResult } from '@/core/http/ApiResult';
import { createNoAnswerResult } from '@/core/http/httpClient';
import { RefusalCode } from '@/core/http/RefusalCode';
import { quietly } from '@/core/http/tellOfFailure';
import { watchForNewPage } from '@/core/navigation/pageEntries';
import { askToCheck } from '@/core/once/askToCheck';
import type { AppThunk } from '@/core/store/types';
import { appActionTypes } from '@/login/appActionTypes';
import { createOrderParams } from '../cart/cashPayload';
import type { ShopModel } from '../cart/state';
import { getSubmissionToken, isOutgrown, keepSubmission } from '../cart/submissionToken';
import { type CheckoutRecord, endUnheardPayment, findExistingOrder } from './checkoutRequests';
import { soldIn } from './cleanCart';
import { createCashData } from './createCashData';
import { intoLostMemo } from './lostMemo';
import { openSale } from './openSale';
import { isSettled, refusePaid } from './paidBefore';
import { explainLateChange, explainRefusal } from './refusal';
import { chooseToken } from './tokens';

type Token = string | null | undefined;
type Reply = ApiResult<SubmittedOrder>;

/**
 * `isReady` tells that the order is there and can be paid. It is false too when the cart has changed, or another one
 * has taken its place, since the order was sent. With `ORDER_EXISTS` the reply's `data` is the order that was settled
 * before, if it could be found.
 */
export type OrderCallback = (isReady: boolean, reply: Reply, code: Reply['code']) => void;

function strategyOf({ orderNo, isEditMemo, cashType }: ShopModel) {
  if (orderNo && !isEditMemo) return orderAddStrategyEnum.MODIFY_ORDER;
  return cashType === CashType.returnGood
    ? orderAddStrategyEnum.RETURN_ORDER
    : orderAddStrategyEnum.ADD_ORDER;
}

const createBody =
  (): AppThunk<ReturnType<typeof createOrderParams> & { strategyEnum: ReturnType<typeof strategyOf> }> =>
  (_dispatch, getState) => {
    const { shop, cash } = getState();
    return { ...createOrderParams(shop, cash, false), strategyEnum: strategyOf(shop) };
  };

/** The open cart as it is sent: tells whether it still is the one that an answer belongs to. */
const openCart = (): AppThunk<string> => (dispatch) => JSON.stringify(dispatch(createBody()));

/** The order that had been paid already when the cart came again; only the answer to that was lost. */
export const settledOrderOf = (reply: Reply): CheckoutRecord | undefined =>
  reply.code === RefusalCode.ORDER_EXISTS ? (reply.data as CheckoutRecord | undefined) : undefined;

/** The order that is being made. */
let underWay: { cart: string; endWait: () => void; onResult?: OrderCallback } | undefined;

/**
 * Sends the cart. Where the token has made an order before that nobody has paid for, the cashier has come back to
 * correct it, so the cart goes out once more under a fresh one.
 */
const submit =
  (firstToken: Token): AppThunk<Promise<{ reply: Reply; token: Token }>> =>
  async (dispatch) => {
    const body = dispatch(createBody());
    const cart = JSON.stringify(body);
    const sold = dispatch(soldIn(body.cartId));
    const { isLoggedIn } = dispatch(openSale());
    const chosen = await chooseToken(body, firstToken);
    if (chosen.code !== 200) return { reply: chosen, token: undefined };
    const token = chosen.data;
    const lostMemo = getSubmissionToken({ ...body, strategyEnum: orderAddStrategyEnum.CARTMEMO_ORDER });
    const sent = await intoLostMemo(body, lostMemo);
    if (sent.code !== 200) return { reply: sent, token };
    const send = async (token: Token) => {
      // It would be sold by whoever is logged in by now, maybe in another stall.
      if (!isLoggedIn()) return createNoAnswerResult();
      keepSubmission(body, token);
      const reply = await quietly(() => apiService.orderAdd(sent.data, token));
      if (reply.code === 200) keepSubmission(body, token, true);
      return reply;
    };
    const reply = await send(token);
    if (reply.code !== RefusalCode.ORDER_EXISTS) return { reply, token };
    const order = await findExistingOrder({}, token);
    const isPaid = order && isSettled(order);
    // Goods that were added while the answer was on its way must not go with those that are paid for.
    const isSame = (dispatch(soldIn(body.cartId)) ?? sold) === sold;
    if (isPaid && isSame && !isOutgrown(body)) {
      // The books keep the one that the order was paid with.
      if ((order.remark || '') !== body.remark) {
        askToCheck('这笔订单此前已收银，备注未更新，请核对');
      }
      endUnheardPayment(order.orderNo);
      return { reply: { ...reply, data: order }, token };
    }
    if (isPaid) return { reply: refusePaid(body), token };
    // Without a number it may be on its way still, and would be made twice.
    const fresh = order?.orderNo ? await quietly(() => apiService.getIdempotentToken()) : undefined;
    if (fresh?.code !== 200 || dispatch(openCart()) !== cart) {
      return { reply: { ...reply, data: undefined }, token };
    }
    return { reply: await send(fresh.data), token: fresh.data };
  };

/** Makes an order of the cart, changes the one that it came from, or takes its goods back. */
export const createCashOrder =
  (idempotentToken?: Token, onResult?: OrderCallback): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const cart = dispatch(openCart());
    const { cartId, isLoggedIn } = dispatch(openSale());
    // The same cart is on its way: whoever asked last gets the answer, and no second order is made.
    if (underWay?.cart === cart) {
      underWay.endWait();
      underWay.endWait = Loading.waitingTouch();
      underWay.onResult = onResult;
      return;
    }
    const hasGoneOn = watchForNewPage();
    const submission: NonNullable<typeof underWay> = { cart, endWait: Loading.waitingTouch(), onResult };
    underWay = submission;
    let answer: { reply: Reply; token: Token };
    try {
      answer = await dispatch(submit(idempotentToken));
    } finally {
      if (underWay === submission) underWay = undefined;
      dispatch({ type: appActionTypes.CLEAN_IDEMPOTENT_TOKEN });
      submission.endWait();
    }
    if (!isLoggedIn()) return;
    const { reply, token } = answer;
    const isOpen = () => dispatch(openCart()) === cart;
    const isReady = reply.code === 200 && isOpen();
    if (isReady) {
      const order = { ...reply.data, idempotentToken: token ?? undefined };
      const { cashType, returnOrderNo } = getState().shop;
      if (cashType === CashType.returnGood) {
        dispatch(createCashData({ ...order, buyerId: order.buyerUid, returnOrderNo }, cashType));
      } else {
        dispatch(createCashData(order));
      }
    } else if (reply.code === 200) {
      dispatch(explainLateChange(cartId));
    } else if (!settledOrderOf(reply) || !submission.onResult) {
      // An order that was paid before is no refusal to whoever has asked: he ends its sale, and says so.
      const submitAgain = () => dispatch(createCashOrder(token, submission.onResult));
      dispatch(explainRefusal(reply, { isOpen, hasGoneOn, submitAgain }));
    }
    submission.onResult?.(isReady, reply, reply.code);
  };
