import { Toast } from '../../../base/common/components/VRNToast/Toast';
import { Loading } from '../../../common/component/loading.screen/Loading';
import { apiService } from '../../../core/api/apiService';
import type { PayMethodAmount, SettledOrder } from '../../../core/api/orderApi';
import type { Maybe } from '../../../core/api/types';
import { CashType } from '../../../core/CashType';
import { check } from '../../../core/check';
import type { ApiResult } from '../../../core/http/ApiResult';
import { RefusalCode } from '../../../core/http/RefusalCode';
import type { Operand } from '../../../core/num';
import { askToCheck } from '../../../core/once/askToCheck';
import type { Amount, CashierParams, RepaymentParams, ReturnGoodParams } from './amounts/types';
import { bookOnce, isDoubtful } from './bookOnce';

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

function report(reply: ApiResult<Maybe<object>>, params: object, onResult: OnResult): void {
  if (reply.code !== 200 && reply.msg) Toast.show(reply.msg);
  onResult(reply.code === 200, merge(params, reply));
}

function paymentOf(params: CashierParams) {
  const { isCredit, isRefund, refundPayMethod, refundAmount, payMethodAmountList = [] } = params;
  if (isRefund && !isCredit) return { refundPayMethod, refundAmount };
  const paid = payMethodAmountList.filter(({ amount }) => Number(amount) > 0);
  return paid.length > 0 ? { payMethodAmountList: paid } : {};
}

function basketsOf({ basketVoList = [] }: CashierParams) {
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

/** While the answer was missing, the buyer may have paid in another way than is booked: the till wouldn't add up. */
function checkPayMethods(entered: readonly PayMethodAmount[] = [], { payMethodAmountList }: CheckoutRecord) {
  const booked = payMethodAmountList ?? [];
  const isBooked = ({ payMethod, amount }: PayMethodAmount) =>
    booked.some((one) => Number(one.payMethod) === payMethod && Number(one.amount) === Number(amount));
  if (booked.length > 0 && !entered.filter(({ amount }) => Number(amount) > 0).every(isBooked)) {
    askToCheck('这笔订单此前已收银，请到订单列表核对收款方式');
  }
}

/** Takes the money for a new order, a changed one or a memo order. */
export async function gatheringCashierRequest(
  params: CashierParams,
  remark: string | undefined,
  idempotentToken: Token,
  onResult: OnResult,
): Promise<void> {
  const { orderNoList, discountAmount, overchargeAmount, buyerUid, prestoreAmount } = params;
  const isNew = check.isEmpty(params.orderNo) || params.type === CashType.cashMemo;
  const orderNo = orderNoList[0];
  const body = {
    ...paymentOf(params),
    ...basketsOf(params),
    discountAmount,
    overchargeAmount,
    buyerUid,
    prestoreAmount: prestoreAmount || 0,
    ...(orderNo ? { orderNo } : undefined),
    ...(isNew ? { orderNoList } : undefined),
    ...(remark ? { remark } : undefined),
    ...(params.replenishCreateTime ? { replenishCreateTime: params.replenishCreateTime } : undefined),
  };
  const send = isNew ? apiService.orderSalePay : apiService.orderSaleModifyPay;
  const reply = await whileWaiting(() => send(body, idempotentToken));
  if (reply.code === RefusalCode.CHECKED_OUT) {
    await orderHaveCashException(params, idempotentToken, (success, record) => {
      onResult(success, record);
      // A changed order keeps its earlier payments.
      if (isNew) checkPayMethods(params.payMethodAmountList, record);
    });
  } else report(reply, params, onResult);
}

export async function gatheringRepaymentRequest(params: RepaymentParams, onResult: OnResult): Promise<void> {
  const subject = `repayment ${params.buyerUid}`;
  const wasDoubtful = isDoubtful(subject, params);
  const reply = await whileWaiting(() => bookOnce(subject, params, apiService.orderSaleRepay));
  report(reply, params, onResult);
  if (reply.code === 200 && wasDoubtful) {
    const booked = reply.data?.currentRepayAmount ?? 0;
    askToCheck(`上次提交的还款未收到回复，实际入账${booked}元，请与实收金额核对`);
  }
}

export async function gatheringReturnGoodRequest(
  params: ReturnGoodParams,
  idempotentToken: Token,
  onResult: OnResult,
): Promise<void> {
  const reply = await whileWaiting(() => apiService.orderReturnGood(params, idempotentToken));
  if (reply.code === RefusalCode.CHECKED_OUT) await orderHaveCashException(params, idempotentToken, onResult);
  else report(reply, params, onResult);
}
