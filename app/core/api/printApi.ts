import { httpRequest } from '../http/httpRequest';
import type { Operand } from '../num';
import type { SettledOrder } from './orderApi';
import type { RepayPrintData, SalePrintData } from './printRecords';
import type { Id, Maybe } from './types';

/** Credit of a buyer that no signature covers yet. */
export interface UnsignedCredit {
  amount?: Operand;
  count?: Operand;
  buyerName?: Maybe<string>;
  buyerUid?: Maybe<Id>;
  unsignedStartTime?: Maybe<Id>;
  unsignedEndTime?: Maybe<Id>;
}

/** Data of receipts, and pictures to share; a picture arrives as a text. */
export const printApi = {
  requestMajorCashPrintData: (orderNo: Id) =>
    httpRequest.sassGetWithHideError<Maybe<SalePrintData & SettledOrder>>(`orderPrint/orderPay/${orderNo}`),
  /** An order as it is printed again. */
  requestSearchOrderForPrint: (orderNo: Id) =>
    httpRequest.paramGet<Maybe<SalePrintData>>('orderPrinter/v408/orderInfoReprint', { orderNo }),
  /** Counts a print of the order and tells how many there have been. */
  countSalePrint: (body: { orderNo: Id; roleName: string; payStatus?: Operand }) =>
    httpRequest.postWithoutChange<Maybe<{ printerCount?: Operand }>>(
      'orderPrinter/getSaleBillPrintCount',
      body,
    ),
  requestMajorRepayPrintData: (uuid: string) =>
    httpRequest.get<Maybe<RepayPrintData>>(`orderPrinter/v330/orderRepay/${uuid}`),
  fetchRepayOrdersPrinterData: (orderNoList: Id[]) =>
    httpRequest.postWithoutChange<unknown>('vrnOrder/sale/printer/repay', { orderNoList }, true),
  requestOrderShareData: (orderNo: Id) => httpRequest.sassGet<unknown>(`order/share/image/order/${orderNo}`),
  getOrderShareImg: (orderNo: Id, shareFlag: boolean) =>
    httpRequest.sassParamGet<string>(`share/image/order/${orderNo}`, { shareFlag }),
  getMemoShareImg: (orderNo: Id) => httpRequest.sassGet<string>(`share/image/memo/${orderNo}`),
  getRepayShareImg: (uuid: string) => httpRequest.sassGet<string>(`share/image/repayment/${uuid}`),
  getBasketShareImg: (uuid: string) =>
    httpRequest.sassParamGet<string>('share/image/receive/basket', { uuid }),
  /** Tells the backend that the buyer's bill was shared today. */
  customerCreditShare: ({ buyerUid }: { buyerUid: Id }) =>
    httpRequest.sassGetWithHideError<unknown>(`customer/credit/share/${buyerUid}`),
  fetchShareBuyerCodeContentUrl: (buyerUid: Id, type: Id) =>
    httpRequest.post<unknown>('vrnUser/custom/order/share', { buyerUid, type }),
  getCreditOrders: (buyerUid: Id) =>
    httpRequest.sassParamGet<Maybe<UnsignedCredit>>(`sign/calculate/${buyerUid}`),
};
