/** The place from which repayments are looked at. It decides what the backend is asked for, and what can be done. */
export type RepayEntryType =
  | 'home'
  | 'message'
  | 'incomeAndExpand'
  | 'buyerDetail'
  | 'discountDetail'
  | 'statistic'
  | 'onlineRepay'
  | 'creditRepayment'
  | 'classesOnDutyEmploy';
