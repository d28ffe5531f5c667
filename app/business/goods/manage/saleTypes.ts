/*
 * Builds the two sale type options, value and label, in either order, with a suffix that says what
 * is being sorted.
 */
import { STALL_SALE_METHOD, type StallSaleMethod } from '@/core/enums';

export interface SaleTypeOption {
  value: StallSaleMethod;
  label: string;
}

/** Goods or suppliers, on consignment or the stall's own. */
export function getSaleTypeList(isAscending = true, suffix = '货品'): SaleTypeOption[] {
  const options: SaleTypeOption[] = [
    { value: STALL_SALE_METHOD.consignment_sale, label: `代卖${suffix}` },
    { value: STALL_SALE_METHOD.self_support, label: `自营${suffix}` },
  ];
  // reverse() turns the array in place; that reaches no other caller, because options is built
  // anew on each call.
  return isAscending ? options : options.reverse();
}
