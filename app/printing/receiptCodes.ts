import type { Id, Maybe } from '../core/api/types';
import { settings } from '../core/settings';

// What the codes on receipts hold, whatever printer draws them.

/** Tells scanners what an order number belongs to. */
const SCAN_MEMEO = '01';

export const getMemoBarCodeWithOrderNo = (orderNo: Maybe<Id>): string => `${SCAN_MEMEO}${orderNo ?? ''}`;

interface BilledOrder {
  stallId?: Maybe<Id>;
  buyerUid?: Maybe<Id>;
  orderNo?: Maybe<Id>;
}

/** The page where a buyer sees the order and pays it. */
export const getBillPageAddress = ({ stallId, buyerUid, orderNo }: BilledOrder): string =>
  `${settings.billPageHost}wx/credit?single=1&stallId=${stallId ?? ''}&buyerUid=${buyerUid ?? ''}&orderNoList=${orderNo ?? ''}`;
