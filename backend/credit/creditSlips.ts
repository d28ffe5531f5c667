import type { Books } from '../books';
import { priceCart } from '../orders/pricing';
import type { Buyer, CreditSlip, Order } from '../records';

interface SlipEntry {
  orderNo: string;
  amount: number;
  /** When the debt was made. */
  createTime: number;
  enteredAt: number;
  createUid?: number;
  remark?: string;
  imgs?: unknown[];
  idempotentToken?: string;
  earlierTokens?: string[];
}

export function createSlip(
  { personId, name }: Buyer,
  {
    amount,
    enteredAt,
    createUid = 0,
    remark = '',
    imgs = [],
    idempotentToken = '',
    earlierTokens = [],
    ...entry
  }: SlipEntry,
): CreditSlip {
  return {
    ...priceCart({ calculationItemList: [] }, () => undefined),
    ...entry,
    createUid,
    remark,
    imgs,
    idempotentToken,
    earlierTokens,
    isSlip: true,
    orderSaleAmount: amount,
    buyerUid: personId,
    buyerName: name,
    salerUid: createUid,
    cartId: '',
    todayNo: 0,
    isReturn: false,
    originOrderNo: '',
    keepsPayments: false,
    memoOrderNo: '',
    checkout: {
      time: enteredAt,
      payMethodAmountList: [],
      discountAmount: 0,
      overchargeAmount: 0,
      basketVoList: [],
      refundAmount: 0,
      refundPayMethod: 0,
      prestoreAmount: 0,
      settled: [],
      createUid,
      creditAmount: amount,
    },
  };
}

/** Since when an order or a credit slip counts. */
export const documentTime = ({ isSlip, checkout, createTime }: Order): number =>
  isSlip ? createTime : (checkout?.time ?? createTime);

/** Credit slips tell of earlier debts, whenever they are dated. */
export const isDebtFromBefore = (document: Order, time: number): boolean =>
  document.isSlip === true || documentTime(document) < time;

/** The order or the credit slip of that number: either may be what a buyer owes for. */
export const findCreditDocument = ({ orders, slips }: Books, orderNo: string): Order | undefined =>
  orders.get(orderNo) ?? slips.get(orderNo);
