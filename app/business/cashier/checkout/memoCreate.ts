import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import type { SubmittedOrder } from '@/core/api/orderApi';
import { orderAddStrategyEnum } from '@/core/constants';
import type { ApiResult } from '@/core/http/ApiResult';
import { createNoAnswerResult } from '@/core/http/httpClient';
import { RefusalCode } from '@/core/http/RefusalCode';
import { quietly } from '@/core/http/tellOfFailure';
import { watchForNewPage } from '@/core/navigation/pageEntries';
import type { AppThunk } from '@/core/store/types';
import { appActionTypes } from '@/login/appActionTypes';
import { takeLoginTicket } from '@/login/loginTicket';
import { PrinterType } from '@/printing/PrinterType';
import { startPrint4Memo } from '@/printing/startPrinter';
import { getTimestampForLog } from '../cart/cartIdentity';
import { createOrderParams, type OrderParams } from '../cart/cashPayload';
import { keepSubmission } from '../cart/submissionToken';
import { cleanCart, soldIn } from './cleanCart';
import { intoLostMemo } from './lostMemo';
import { checkEarlierOrder } from './paidBefore';
import { explainLateChange, explainRefusal } from './refusal';
import { chooseToken } from './tokens';

/**
 * The memo order's number, what the cart came to when it was sent, and the reply; nulls after an exception. There is no
 * number either when the cart has changed meanwhile: it stays, and writes the memo order anew when it is sent again.
 */
export type MemoCallback = (
  orderNo: string | null | undefined,
  orderSaleAmount: number | null | undefined,
  reply: ApiResult<SubmittedOrder> | null,
) => void;

let isIdle = true;

/** Sends the cart. A memo order that the token has made before, though its answer was lost, is written anew. */
async function submit(
  body: OrderParams & Parameters<typeof apiService.orderAdd>[0],
  screenToken: string | null | undefined,
): Promise<ApiResult<SubmittedOrder>> {
  const isLoggedIn = takeLoginTicket();
  // It would be sold by whoever is logged in by now, maybe in another stall.
  const send: typeof apiService.orderAdd = async (...order) =>
    isLoggedIn() ? quietly(() => apiService.orderAdd(...order)) : createNoAnswerResult();
  const chosen = await chooseToken(body, screenToken);
  if (chosen.code !== 200) return chosen;
  const token = chosen.data;
  if (isLoggedIn()) keepSubmission(body, token);
  const refusal = await checkEarlierOrder(body);
  if (refusal) return refusal;
  const reply = await send(body, token);
  if (reply.code !== RefusalCode.ORDER_EXISTS) return reply;
  const sent = await intoLostMemo(body, token);
  if (sent.code !== 200) return sent;
  // Without a number it may be on its way still, and would be made twice.
  if (!sent.data.orderNo) return reply;
  const fresh = await quietly(() => apiService.getIdempotentToken());
  return fresh.code === 200 ? send(sent.data, fresh.data) : reply;
}

/** Makes a memo order of the cart, or saves the one that it edits. Does nothing while another one is on its way. */
export const memoCreate =
  (idempotentToken?: string | null, onResult?: MemoCallback): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isIdle) return;
    isIdle = false;
    const endWait = Loading.waitingTouch();
    const isLoggedIn = takeLoginTicket();
    const hasGoneOn = watchForNewPage();
    const { shop, cash } = getState();
    const { orderSaleAmount } = shop;
    const cartId = getTimestampForLog(shop, cash);
    const sold = dispatch(soldIn(cartId));
    let reply: ApiResult<SubmittedOrder>;
    try {
      const body = {
        ...createOrderParams(shop, cash, false),
        strategyEnum: orderAddStrategyEnum.CARTMEMO_ORDER,
      };
      reply = await submit(body, idempotentToken);
    } catch (error) {
      console.error('The memo order was not sent', error);
      onResult?.(null, null, null);
      return;
    } finally {
      isIdle = true;
      dispatch({ type: appActionTypes.CLEAN_IDEMPOTENT_TOKEN });
      endWait();
    }
    if (!isLoggedIn()) return;
    // The cashier may have gone on adding goods: they must not go with those that were sent.
    const isSame = (dispatch(soldIn(cartId)) ?? sold) === sold;
    const made = reply.code === 200 && isSame ? reply.data : undefined;
    if (made) {
      if (!shop.isEditMemo)
        startPrint4Memo(made.orderNo, PrinterType.memo, { buyerName: cash.buyer.buyerName });
      dispatch(cleanCart(cartId));
    } else if (reply.code !== 200) {
      const isOpen = () => getTimestampForLog(getState().shop, getState().cash) === cartId;
      const submitAgain = () => dispatch(memoCreate(idempotentToken, onResult));
      dispatch(explainRefusal(reply, { isOpen, hasGoneOn, submitAgain }));
    } else {
      dispatch(explainLateChange(cartId));
    }
    onResult?.(made?.orderNo, orderSaleAmount, reply);
  };
