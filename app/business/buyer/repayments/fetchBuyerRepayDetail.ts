import type { Id, Maybe } from '@/core/api/types';
import type { Operand } from '@/core/num';
import type { RepayEntryType } from './RepayEntryType';
import {
  type RepaymentDetail,
  requestCreditRepayDetail,
  requestHomeRepayDetail,
  requestIncomeAndExpandRepayDetail,
  requestStatisticRepayDetail,
} from './repayDetailRequest';

export interface RepayDetailParams {
  type?: RepayEntryType;
  /** Without it the repayment can't be taken back. */
  uuid?: Maybe<Id>;
  buyerUid?: Maybe<Id>;
  /** When the repayment was made, in milliseconds. */
  createTime?: Operand;
  /** The shift that it belongs to. */
  handId?: Maybe<Id>;
}

/** The repayment as the place knows it from which somebody looks at it. */
export function fetchBuyerRepayDetail(params: RepayDetailParams) {
  const { type, uuid, buyerUid, createTime: repayTime, handId } = params;
  const key = { buyerUid, repayTime, uuid };
  switch (type) {
    case 'home':
      return requestHomeRepayDetail(key);
    case 'message':
      return requestHomeRepayDetail(key, true);
    case 'incomeAndExpand':
      return Number(handId) > 0
        ? requestIncomeAndExpandRepayDetail({ ...key, handId }, true)
        : requestHomeRepayDetail(key, true);
    case 'buyerDetail':
    case 'discountDetail':
    case 'statistic':
    case 'onlineRepay':
      return requestStatisticRepayDetail(uuid);
    case 'creditRepayment':
      return requestCreditRepayDetail({ ...key, handId });
    default:
      return requestIncomeAndExpandRepayDetail({ ...key, handId });
  }
}

/** Nobody owes less for it any more. A record that doesn't count its orders says nothing of that. */
export const isUndone = ({ repayOrderCount }: RepaymentDetail): boolean =>
  repayOrderCount === 0 || repayOrderCount === '0';
