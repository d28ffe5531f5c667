import type { Call, Endpoint, Routes } from '../call';
import { memoToPrint } from '../printing/cartToPrint';
import { basketFields, memoFields, repaymentFields, saleFields } from '../printing/documentFields';
import { drawShareImage } from '../printing/drawShareImage';
import { findMemoToRead, findRepayment } from '../printing/findPrinted';
import { layOutTemplate, type TemplateCode } from '../printing/layOutTemplate';
import type { JsonRecord } from '../protocol';
import { findOrder } from './orderRoutes';

// Pictures of documents that the app hands to WeChat.

/** The printed document without what it says of the printing. */
const picture = (template: TemplateCode, fieldsOf: (call: Call) => JsonRecord): Endpoint => ({
  right: 'everybody',
  answer: (call) => {
    const fields = { ...fieldsOf(call), printerTime: '', printerCount: '' };
    return drawShareImage(layOutTemplate(template, fields));
  },
});

export const sharingRoutes: Routes = {
  'GET saas share/image/order/*': picture('ORDER_PAY_V640', (call) =>
    // Whenever it is shared: goods that have come back since count as a payment, as on a reprint.
    saleFields(call, findOrder(call, call.segments[0]), { isReprint: true }),
  ),
  'GET saas share/image/memo/*': picture('MEMO_V507', (call) =>
    memoFields(call, memoToPrint(call, findMemoToRead(call, call.segments[0])), {
      hasPrices: true,
      hasTotal: true,
    }),
  ),
  'GET saas share/image/repayment/*': picture('ORDER_REPAY_V640', (call) =>
    repaymentFields(call, findRepayment(call, call.segments[0])),
  ),
  'GET saas share/image/receive/basket': picture('BASKET_REPAY_V640', (call) =>
    basketFields(call, findRepayment(call, call.query.uuid)),
  ),
  'PUT saas order/share/*': {
    right: 'everybody',
    answer: (call) => {
      findOrder(call, call.segments[0]).isShared = true;
    },
  },
};
