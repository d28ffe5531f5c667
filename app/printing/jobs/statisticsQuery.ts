import { getRemovedEmptyKey } from '@/core/http/httpRequest';
import type { PrintJobOptions } from '../PrintRequest';

/** Where the backend prints memo statistics, behind the address of the printer's kind, and with which filters. */
export function statisticsQuery(options: PrintJobOptions) {
  const { printType, buyerUid, buyerUidList, productIdList, categoryIdList, orderType } = options;
  const list = (ids: unknown) => String(ids ?? '');
  const isByBuyer = printType === 'buyer';
  return {
    path: `memo/stat/${isByBuyer ? 'buyer' : 'product'}/sum`,
    buyer: isByBuyer ? { buyerUid: list(buyerUid) } : { buyerUidList: list(buyerUidList) },
    filters: getRemovedEmptyKey({
      productIdList: list(productIdList),
      categoryIdList: list(categoryIdList),
      orderType,
    }),
  };
}
