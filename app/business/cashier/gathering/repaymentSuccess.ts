/*
 * Runs what follows a successful repayment as one thunk, in a fixed order: print, show the result,
 * take back the counter, close the screen. One configuration flag shortens the path: with it set
 * nothing is printed and the counter isn't taken back.
 */
import type { ShowResult } from '@/common/component/business/share/PicShareParams';
import { CashType } from '@/core/CashType';
import type { AppThunk } from '@/core/store/types';
import { ToastType } from '@/core/ToastType';
import { configManager } from '@/login/config/configManager';
import { PrinterType } from '@/printing/PrinterType';
import { startPrinter } from '@/printing/startPrinter';
import type { RepaymentParams } from '../checkout/amounts/types';
import type { CheckoutRecord } from '../checkout/checkoutRequests';
import { takeBackCounter } from '../checkout/lentCounter';

/** Ends a repayment: feedback, receipt, and the sale that waited at the counter comes back. */
export const repaymentSuccess =
  (
    result: CheckoutRecord,
    { buyerUid, discountAmount, orderNoList }: RepaymentParams,
    cashType: CashType,
    showResult: ShowResult,
    /** Closes the pay screen, and the page on which the orders were chosen. */
    leave: (withOrders: boolean) => void,
  ): AppThunk =>
  (dispatch, getState) => {
    const isMinimal = configManager.getIsShouJiJiJianBan();
    const uuid = result.uuid ?? undefined;
    if (!isMinimal) startPrinter(undefined, { ...result, uuid }, PrinterType.major_repayment, false);
    // A missing amount counts as 0. The one figure serves both as amount and as orderSaleAmount.
    const amount = result.speechAmount ?? 0;
    showResult(ToastType.repayment, {
      amount,
      orderSaleAmount: amount,
      buyerUid,
      discountAmount,
      uuid,
      buyerName: getState().cash.buyer.buyerName,
    });
    // Closes the pay screen alone here, whatever orderNoList holds.
    if (isMinimal) {
      leave(false);
      return;
    }
    dispatch(takeBackCounter());
    // Only undefined means that no orders were chosen; an empty list still closes their page,
    // unless cashType is orderRepayment.
    leave(orderNoList !== undefined && cashType !== CashType.orderRepayment);
  };
