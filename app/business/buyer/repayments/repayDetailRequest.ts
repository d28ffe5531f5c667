import type { Id, Maybe } from '@/core/api/types';
import { getRemovedEmptyKey, httpRequest } from '@/core/http/httpRequest';
import type { Operand } from '@/core/num';

/** An order or a credit slip that the repayment has paid something for. */
export interface SettledOrder {
  orderNo: string;
  /** The day's ticket number. */
  todayNo?: Maybe<Id>;
  createTime?: Operand;
  repayAmount?: Operand;
  /** Names of the goods. */
  attrNameList?: Maybe<string[]>;
}

export interface RepaymentDetail {
  buyerName?: Maybe<string>;
  buyerUid?: Maybe<Id>;
  repayTime?: Operand;
  totalRepayAmount?: Operand;
  totalDiscount?: Operand;
  remark?: Maybe<string>;
  /** Who has taken the repayment, and when. */
  createName?: Maybe<string>;
  createTime?: Operand;
  payMethodList?: Maybe<{ payType: Id; payAmount?: Operand }[]>;
  /** 0 once the repayment was taken back. */
  repayOrderCount?: Operand;
  repayOrderDetailList?: Maybe<SettledOrder[]>;
}

type Answer = Maybe<RepaymentDetail>;

/** Names one repayment. */
interface RepaymentKey {
  buyerUid?: Maybe<Id>;
  repayTime?: Operand;
  uuid?: Maybe<Id>;
}

interface ShiftRepaymentKey extends RepaymentKey {
  handId?: Maybe<Id>;
}

/** Asks for the whole repayment; without it, only what it has paid of older debts is told. */
const whole = (messageFlag: boolean) => (messageFlag ? { messageFlag } : undefined);

export const requestHomeRepayDetail = (key: RepaymentKey, messageFlag = false) =>
  httpRequest.postWithoutChange<Answer>('vrnUser/custom/v401/historyRepayDetail', {
    ...getRemovedEmptyKey(key),
    ...whole(messageFlag),
  });

export const requestIncomeAndExpandRepayDetail = (
  { handId, ...key }: ShiftRepaymentKey,
  messageFlag = false,
) =>
  httpRequest.postWithoutChange<Answer>('vrnStat/data/duty/v401/hisRepayDetail', {
    ...getRemovedEmptyKey(key),
    ...(Number(handId) ? { handId } : undefined),
    ...whole(messageFlag),
  });

export const requestCreditRepayDetail = (key: ShiftRepaymentKey) =>
  httpRequest.postWithoutChange<Answer>('vrnStat/data/duty/todayRepayDetail', getRemovedEmptyKey(key));

export const requestStatisticRepayDetail = (uuid: Maybe<Id>) =>
  httpRequest.sassGet<Answer>(`businessPerformance/repay/view/${uuid}`);
