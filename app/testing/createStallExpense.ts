import { type BatchFeeEntry, FINANCE_TYPE } from '../business/stock/models';
import type { Counter } from './openCounter';

/** A fee of 30元 for goods that come in, as its form hands it over: the stall bears it. */
export function createStallExpense({ feeItems }: Pick<Counter['books'], 'feeItems'>): BatchFeeEntry {
  const item = feeItems.find(({ attribute, enable }) => attribute === '2' && enable);
  return {
    amount: 30,
    method: 1,
    categoryId: item?.id,
    value: item?.value,
    financeType: FINANCE_TYPE.stallExpense,
    supplierPersonIdList: [0],
    supplierNameList: ['无货主'],
    imgs: [],
  };
}
