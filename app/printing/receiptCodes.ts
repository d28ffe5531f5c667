import type { Id, Maybe } from '../core/api/types';
import { settings } from '../core/settings';
import { configManager } from '../login/config/configManager';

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
const getBillPageAddress = ({ stallId, buyerUid, orderNo }: BilledOrder): string =>
  `${settings.billPageHost}wx/credit?single=1&stallId=${stallId ?? ''}&buyerUid=${buyerUid ?? ''}&orderNoList=${orderNo ?? ''}`;

/** A QR code with the caption below it. */
interface MarkedCode {
  qrCode: string;
  mark: string;
}

/** The code that the stall has chosen for its receipts, if it has a caption too. */
export function getStallCode(): MarkedCode | undefined {
  const qrCode = configManager.getQrcodeForBasicApp();
  const mark = configManager.getAdContentForBasicApp();
  return qrCode && mark ? { qrCode, mark } : undefined;
}

/** What the buyer of an order can scan. */
export function getOrderCode(order: BilledOrder): MarkedCode | undefined {
  if (!configManager.getEnableOrderQrcode()) return getStallCode();
  const mark = configManager.getOpenTraceability() ? '货品扫码溯源' : '请微信扫码付款';
  return { qrCode: getBillPageAddress(order), mark };
}
