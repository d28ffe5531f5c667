import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import type { RepaymentReply } from '@/core/api/creditApi';
import type { PayMethodAmount, SettledOrder } from '@/core/api/orderApi';
import type { Maybe } from '@/core/api/types';
import { CashType } from '@/core/CashType';
import { check } from '@/core/check';
import { ORDER_STATUS } from '@/core/constants';
import type { ApiFailure, ApiResult } from '@/core/http/ApiResult';
import { RefusalCode } from '@/core/http/RefusalCode';
import { tellOfFailure } from '@/core/http/tellOfFailure';
import type { Operand } from '@/core/num';
import { askToCheck } from '@/core/once/askToCheck';
import { bookOnce } from '@/core/once/bookOnce';
import { openTries, type Subject } from '@/core/once/openTries';
import type { Amount, CashierParams, RepaymentParams, ReturnGoodParams } from './amounts/types';

type Token = string | null | undefined;

/** The parameters with the fields of the backend's answer laid over them. */
export interface CheckoutRecord extends SettledOrder {
  /** Names a repayment. */
  uuid?: Maybe<string>;
  /** What the pay screen has said aloud. */
  speechAmount?: Amount;
  /** Of a repayment: what was booked. */
  currentRepayAmount?: Operand;
  payMethodAmountList?: Maybe<PayMethodAmount[]>;
}
/** Somebody has looked the order up and undone it: what it sold isn't sold any more. */
export const isVoid = ({ enable, orderStatus }: CheckoutRecord): boolean =>
  enable === false || Number(orderStatus) === ORDER_STATUS.ORDER_STATUS_ALL_REFUND;

/** The app's own: to the backend the order is paid. */
const paidAndVoid: ApiFailure = { code: RefusalCode.WITH_REASON, msg: '该订单已作废，请重新下单' };

type OnResult = (success: boolean, record: CheckoutRecord) => void;

const LONGEST_WAIT = 90_000;

const merge = (params: object, reply: ApiResult<Maybe<object>>): CheckoutRecord => ({
  ...params,
  ...(reply.code === 200 ? reply.data : undefined),
});

type OrderNumbers = Partial<Pick<CashierParams, 'orderNo' | 'orderNoList'>>;

/**
 * The order that a checkout, or a submission under this token, has made already; only the parameters when there is
 * none, and nothing when it can't be found out.
 */
export async function findExistingOrder(
  params: OrderNumbers,
  idempotentToken?: Token,
): Promise<CheckoutRecord | undefined> {
  const orderNo = params.orderNoList?.[0] || params.orderNo;
  if (orderNo) return merge(params, await apiService.requestMajorCashPrintData(orderNo));
  if (!idempotentToken) return undefined;
  const found = await apiService.getOrderNoByIdempotentToken(idempotentToken);
  if (found.code !== 200) return undefined;
  if (!found.data) return { ...params };
  const order = await apiService.requestMajorCashPrintData(found.data);
  return order.code === 200 ? merge(params, order) : undefined;
}

/** Calls back with the order that exists. Does not call back when it can't be found out. */
export async function orderHaveCashException(
  params: OrderNumbers,
  idempotentToken: Token,
  onResult: OnResult,
): Promise<void> {
  const order = await whileWaiting(() => findExistingOrder(params, idempotentToken));
  if (order) onResult(true, order);
}

/** Blocks the screens until the answer is there. */
export async function whileWaiting<T>(request: () => Promise<T>): Promise<T> {
  const endWait = Loading.waiting(LONGEST_WAIT);
  try {
    return await request();
  } finally {
    endWait();
  }
}

function paymentOf(params: CashierParams) {
  const { isCredit, isRefund, refundPayMethod, refundAmount, payMethodAmountList = [] } = params;
  if (isRefund && !isCredit) return { refundPayMethod, refundAmount };
  const paid = payMethodAmountList.filter(({ amount }) => Number(amount) > 0);
  return paid.length > 0 ? { payMethodAmountList: paid } : {};
}

export function basketsOf({ basketVoList = [] }: Pick<CashierParams, 'basketVoList'>) {
  if (basketVoList.length === 0) return {};
  return {
    basketVoList: basketVoList.map(({ basketType, basketCount, basketUnitPrice, basketName }) => ({
      basketType,
      basketCount: Number(basketCount || 0),
      basketUnitPrice: Number(basketUnitPrice || 0),
      basketName,
    })),
  };
}

/** The same for amounts that were typed and for those that stood there: 60, "60." and "60.0" are one payment. */
export const withFigures = (money: object): object =>
  JSON.parse(JSON.stringify(money), (_name, value: unknown) =>
    typeof value === 'string' && Number.isFinite(Number(value)) ? Number(value) : value,
  );

const paymentOfOrder = (orderNo: unknown): Subject => ({ kind: 'payment', id: String(orderNo || '') });
const METHODS_TO_CHECK = '这笔订单此前已收银，请到订单列表核对收款方式';

/** An order turns out to be paid when its cart comes again. Where several payments had gone out, any of them may be booked. */
export function endUnheardPayment(orderNo: unknown): void {
  const tries = openTries();
  const payment = tries.find(paymentOfOrder(orderNo));
  if (!payment) return;
  if (payment.sent.length > 1) askToCheck(METHODS_TO_CHECK);
  tries.endTold(payment.token);
}

type Pay = (idempotentToken: Token) => Promise<ApiResult<Maybe<SettledOrder>>>;

/**
 * An order is paid once. Where it was paid already, and an answer to this device is missing, that was its own payment: it
 * may have been made in another way than the one that was entered last. Else somebody else has the money.
 */
async function payOnce(
  params: OrderNumbers & object,
  money: object,
  idempotentToken: Token,
  pay: Pay,
  onResult: OnResult,
): Promise<ApiResult<Maybe<SettledOrder>>> {
  const payment = paymentOfOrder(params.orderNoList?.[0] || params.orderNo);
  let isOwn = false;
  let isTold = false;
  const end = (order: Maybe<SettledOrder>) => {
    isTold = true;
    onResult(true, { ...params, ...order });
  };
  const reply = await whileWaiting(() =>
    bookOnce<Maybe<SettledOrder>>({
      ...payment,
      knownBy: String(payment.id),
      entered: withFigures(money),
      send: async (_token, isRepeated) => {
        let reply = await pay(idempotentToken);
        isOwn = reply.code === RefusalCode.CHECKED_OUT && isRepeated;
        if (isOwn) {
          await orderHaveCashException(params, idempotentToken, (_isFound, data) => {
            reply = isVoid(data) ? paidAndVoid : { code: 200, data };
          });
        }
        return reply;
      },
      tell: end,
      refuse: (refusal) => {
        if (refusal.code === RefusalCode.CHECKED_OUT && !isOwn)
          askToCheck('该订单已在别处收银，请勿重复收款');
        else tellOfFailure(refusal);
        onResult(false, { ...params });
      },
      toCheck: () => (isOwn ? METHODS_TO_CHECK : undefined),
    }),
  );
  // Somebody else may be logged in by now: the cart that was paid has to go all the same.
  if (reply.code === 200 && !isTold) end(reply.data);
  return reply;
}

/** Takes the money for a new order, a changed one or a memo order. */
export async function gatheringCashierRequest(
  params: CashierParams,
  remark: string | undefined,
  idempotentToken: Token,
  onResult: OnResult,
): Promise<ApiResult<Maybe<SettledOrder>>> {
  const { orderNoList, discountAmount, overchargeAmount, buyerUid, prestoreAmount } = params;
  const isNew = check.isEmpty(params.orderNo) || params.type === CashType.cashMemo;
  const orderNo = orderNoList[0];
  const money = {
    ...paymentOf(params),
    ...basketsOf(params),
    discountAmount,
    overchargeAmount,
    prestoreAmount: prestoreAmount || 0,
  };
  const body = {
    ...money,
    buyerUid,
    ...(orderNo ? { orderNo } : undefined),
    ...(isNew ? { orderNoList } : undefined),
    ...(remark ? { remark } : undefined),
    ...(params.replenishCreateTime ? { replenishCreateTime: params.replenishCreateTime } : undefined),
  };
  const send = isNew ? apiService.orderSalePay : apiService.orderSaleModifyPay;
  return payOnce(params, money, idempotentToken, (token) => send(body, token), onResult);
}

/** Pays a return out, or lowers what the buyer owes. */
export async function gatheringReturnGoodRequest(
  params: ReturnGoodParams,
  idempotentToken: Token,
  onResult: OnResult,
): Promise<ApiResult<Maybe<SettledOrder>>> {
  const pay: Pay = (token) => apiService.orderReturnGood(params, token);
  return payOnce(params, params.payMethodAmountList, idempotentToken, pay, onResult);
}

/** Books what a buyer repays. Of what a form sends, the books keep the first. */
export function gatheringRepaymentRequest(
  formId: number,
  buyerName: string,
  params: RepaymentParams,
  tell: (record: CheckoutRecord) => void,
): Promise<ApiResult<Maybe<RepaymentReply>>> {
  return whileWaiting(() =>
    bookOnce<Maybe<RepaymentReply>>({
      kind: 'repayment',
      of: params.buyerUid,
      id: formId,
      entered: withFigures({ ...params, ...basketsOf(params) }),
      send: (token) => apiService.orderSaleRepay(params, token),
      unheard: `“${buyerName}”有一笔还款提交后未收到回复，可能已入账，请到还款记录核对，以免漏记或重复`,
      toCheck: (booked) =>
        `几次提交只入账了一笔还款：${booked?.currentRepayAmount || 0}元。\n此前未收到回复，请与实收金额核对。\n如果这是另一笔还款，请重新录入`,
      tell: (booked) => tell({ ...params, ...booked }),
    }),
  );
}
