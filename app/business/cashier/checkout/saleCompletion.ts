import type { ShowResult } from '@/common/component/business/share/PicShareParams';
import { isPrintLeftToCard } from '@/common/component/business/share/resultRules';
import { CashType } from '@/core/CashType';
import { check } from '@/core/check';
import { ORDER_STATUS, printerTypeConst, TemporaryBuyerName } from '@/core/constants';
import { navigatorTool, type PlacedPage } from '@/core/navigation/navigatorTool';
import { askToCheck } from '@/core/once/askToCheck';
import type { AppThunk } from '@/core/store/types';
import { ToastType } from '@/core/ToastType';
import { configManager } from '@/login/config/configManager';
import { getPrinter } from '@/login/config/savedPrinter';
import { deviceEvents } from '@/platform/deviceEvents';
import { type PrintedDocument, PrinterType } from '@/printing/PrinterType';
import { startPrinter } from '@/printing/startPrinter';
import type { CheckoutRecord } from './checkoutRequests';
import { cleanCart, dropCart } from './cleanCart';
import { saveOrderCache } from './lastPrice';
import { type OpenSale, openSale } from './openSale';

interface SaleResult {
  toast: ToastType;
  amount: CheckoutRecord['payAmount'];
  receipt: PrintedDocument;
}

/** What the sale has come to, for the feedback and the receipt; nothing for an order in another state. */
function resultOf({ orderStatus, payAmount, creditAmount }: CheckoutRecord): SaleResult | undefined {
  const isMinimal = configManager.getIsShouJiJiJianBan();
  switch (Number(orderStatus)) {
    case ORDER_STATUS.ORDER_STATUS_ALL_PAYMENT:
      return {
        toast: ToastType.cash,
        amount: payAmount,
        receipt: isMinimal ? PrinterType.cash : PrinterType.major_cash,
      };
    case ORDER_STATUS.ORDER_STATUS_WAIT_PAYMENT:
    case ORDER_STATUS.ORDER_STATUS_PORTION_PAYMENT:
      return {
        toast: ToastType.credit,
        amount: creditAmount,
        receipt: isMinimal ? PrinterType.credit : PrinterType.major_credit,
      };
    default:
      return undefined;
  }
}

/**
 * Whose sale it is in the books. After a lost answer the cashier may have chosen another buyer, who must not be taken for
 * the one that owes it.
 */
function buyerOf(
  { buyerUid, buyerName }: CheckoutRecord,
  { buyerId, buyerName: chosen }: Pick<OpenSale, 'buyerId' | 'buyerName'>,
) {
  const booked = Number(buyerUid ?? buyerId);
  if (booked === buyerId) return { buyerId, buyerName: chosen };
  const name = buyerName || TemporaryBuyerName;
  askToCheck(`这笔订单此前已收银，记在“${name}”名下，请核对买家`);
  return { buyerId: booked, buyerName: name };
}

/** The way back from a sale: to the order that was changed or the shop page above it, else to the first page. */
function leaveSale(page: PlacedPage): void {
  if (!navigatorTool.isBelow(page, 'OrderDetail')) navigatorTool.goBackToFirst(page);
  else navigatorTool.goBackTo(page, [navigatorTool.isBelow(page, 'MyShop') ? 'MyShop' : 'OrderDetail']);
}

/** Ends what the page has sent. Without a `sale` it was the one that is open now. */
type EndCheckout = (
  result: CheckoutRecord,
  cashType: CashType,
  showResult: ShowResult,
  /** The page that has sent the checkout. */
  page: PlacedPage,
  sale?: OpenSale,
) => AppThunk;

/** Ends a sale that was paid or put on credit: feedback, receipt, the next cart and the way back. */
export const gatheringSuccess: EndCheckout = (result, cashType, showResult, page, sent) => (dispatch) => {
  const sale = sent ?? dispatch(openSale());
  if (!sale.isLoggedIn()) {
    dropCart(sale);
    return;
  }
  const { buyerId, buyerName } = buyerOf(result, sale);
  const { orderSaleAmount, payStatus, itemList, todayNo } = result;
  const orderNo = result.orderNo ?? undefined;
  const done = resultOf(result);
  if (done) {
    showResult(done.toast, {
      amount: done.amount ?? 0,
      orderSaleAmount: orderSaleAmount ?? 0,
      orderNo,
      buyerName,
      payStatus: payStatus ?? undefined,
    });
    if (!isPrintLeftToCard(done.toast))
      startPrinter(orderNo, { payStatus, todayNo, buyerName }, done.receipt, false);
  } else if (check.isEmpty(result.orderStatus)) {
    // The payment had been booked unheard, and the order couldn't be looked up now.
    askToCheck('该订单已收银，请到订单列表核对金额');
  }
  if (cashType !== CashType.returnGood) saveOrderCache(itemList ?? [], buyerId);
  dispatch(cleanCart(sale.cartId));
  const { changedOrderNo } = sale;
  if (changedOrderNo) deviceEvents.emit('orderRenumbered', { from: changedOrderNo, to: orderNo });
  leaveSale(page);
};

const printsReturns: readonly unknown[] = [
  printerTypeConst.bluetoothPrinter,
  printerTypeConst.cloudPrinter,
  printerTypeConst.huangshengPrinter,
];

/** Ends a return. `speechAmount` of the result is what the returned goods came to. */
export const returnGoodSuccess: EndCheckout = (result, _cashType, showResult, page, sale) => (dispatch) => {
  const { cartId, buyerName, isLoggedIn } = sale ?? dispatch(openSale());
  if (!isLoggedIn()) return;
  const { payStatus, todayNo } = result;
  const orderNo = result.orderNo ?? undefined;
  const amount = result.speechAmount ?? 0;
  if (printsReturns.includes(getPrinter()?.printerType)) {
    const options = { payStatus, todayNo, buyerName, enablePrintCashMemo: false };
    startPrinter(orderNo, options, PrinterType.major_cash, false);
  }
  showResult(ToastType.returnGood, {
    amount,
    orderSaleAmount: amount,
    orderNo,
    buyerName,
    payStatus: payStatus ?? undefined,
  });
  dispatch(cleanCart(cartId));
  const callers = ['BuyerDetail', 'OrderDetail'] as const;
  const caller = callers.find((route) => navigatorTool.isBelow(page, route));
  if (caller) navigatorTool.goBackTo(page, [caller]);
  else navigatorTool.closeThrough(page, 'ShopCar');
};
