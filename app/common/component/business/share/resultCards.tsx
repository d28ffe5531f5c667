/*
 * Builds the card for the result of a sale, memo, repayment, return or basket collection. Each
 * component picks its fields out of params and gives PicShareUI the texts plus two callbacks, one
 * that prints and one that shares. Rendering alone neither prints nor fetches a picture. Sharing
 * runs through useSharePicture, which fetches the image, hands it to WeChat and only after that
 * reports the event and the order number, where a card supplies them.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { apiService } from '@/core/api/apiService';
import { analyticEvent } from '@/core/api/serviceAnalytics';
import { NoPrintTip, printerTypeConst } from '@/core/constants';
import { ToastType } from '@/core/ToastType';
import { getPrinter } from '@/login/config/savedPrinter';
import { PrinterType } from '@/printing/PrinterType';
import { startPrint4Memo, startPrinter } from '@/printing/startPrinter';
import type { PicShareParams } from './PicShareParams';
import { PicShareUI } from './PicShareUI';
import { useSharePicture } from './useSharePicture';

export interface ResultCardProps {
  shareType: ToastType;
  params: PicShareParams;
}

/** Of a sale that was paid or put on credit. */
export function OrderPicShare({ shareType, params }: ResultCardProps) {
  const { orderNo = '', orderSaleAmount, buyerName, payStatus, dispatch } = params;
  // It compares the objects it is given by identity to keep just the latest tap, so wxShare has to
  // build a new one on each call. With one constant object two taps would both go through.
  const sharePicture = useSharePicture();
  // Any type other than credit gets the cash title and the cash receipt.
  const isCredit = shareType === ToastType.credit;
  const receipt = isCredit ? PrinterType.major_credit : PrinterType.major_cash;
  return (
    <PicShareUI
      title={isCredit ? '赊欠成功' : '收银成功'}
      amountTitle="订单"
      continueTitle="继续开单"
      orderSaleAmount={orderSaleAmount}
      buyerName={buyerName}
      dispatch={dispatch}
      printOrder={() => startPrinter(orderNo, { payStatus }, receipt, true)}
      wxShare={() =>
        sharePicture({
          fetchPicture: () => apiService.getOrderShareImg(orderNo, false),
          event: analyticEvent.OrderImageShare,
          orderNo,
        })
      }
    />
  );
}

/**
 * Without an orderNo in the shared object, a memo's hand-over is counted as an event but
 * orderShare isn't called.
 */
export function MemoPicShare({ params: { orderNo = '', orderSaleAmount, buyerName } }: ResultCardProps) {
  const sharePicture = useSharePicture();
  return (
    <PicShareUI
      title="开码单成功"
      amountTitle="码单"
      continueTitle="继续开单"
      orderSaleAmount={orderSaleAmount}
      buyerName={buyerName}
      printOrder={() => startPrint4Memo(orderNo, PrinterType.memoAgain)}
      wxShare={() =>
        sharePicture({
          fetchPicture: () => apiService.getMemoShareImg(orderNo),
          event: analyticEvent.MemoImageShare,
        })
      }
    />
  );
}

/**
 * A repayment is identified by its uuid, so startPrinter gets no order number and finds the uuid
 * in the second argument.
 */
export function RepayPicShare({ params }: ResultCardProps) {
  const { uuid = '', orderSaleAmount, discountAmount, buyerName, dispatch } = params;
  const sharePicture = useSharePicture();
  return (
    <PicShareUI
      title="还款成功"
      amountTitle="还款"
      continueTitle="继续"
      orderSaleAmount={orderSaleAmount}
      discountAmount={discountAmount}
      buyerName={buyerName}
      dispatch={dispatch}
      printOrder={() => startPrinter(undefined, { uuid }, PrinterType.major_repayment_again, true)}
      wxShare={() =>
        sharePicture({
          fetchPicture: () => apiService.getRepayShareImg(uuid),
          event: analyticEvent.RepayImageShare,
        })
      }
    />
  );
}

/**
 * Typed as unknown so that includes also accepts the undefined of a missing printer, which then
 * goes on to startPrinter.
 */
const printsNoReturns: readonly unknown[] = [printerTypeConst.desktopPrinter, printerTypeConst.jiaboPrinter];

export function ReturnGoodPicShare({ params }: ResultCardProps) {
  const { orderNo = '', orderSaleAmount, buyerName, payStatus } = params;
  const sharePicture = useSharePicture();
  // Reads the saved printer at the tap, not at rendering, so a printer changed while the card is
  // open counts.
  const print = () => {
    if (printsNoReturns.includes(getPrinter()?.printerType)) Toast.show(NoPrintTip);
    else startPrinter(orderNo, { enablePrintCashMemo: false, payStatus }, PrinterType.major_cash, true);
  };
  return (
    <PicShareUI
      title="退货成功"
      amountTitle="退货"
      continueTitle="继续"
      orderSaleAmount={orderSaleAmount}
      buyerName={buyerName}
      printOrder={print}
      wxShare={() =>
        sharePicture({
          // The same picture call as for a sale; only the event tells the two apart.
          fetchPicture: () => apiService.getOrderShareImg(orderNo, false),
          event: analyticEvent.ReturnOrderImageShare,
          orderNo,
        })
      }
    />
  );
}

/**
 * The amount comes from data, not from orderSaleAmount, and sharing reports neither an event nor
 * an order.
 */
export function CollectBasketPicShare({ params: { data = {}, buyerName } }: ResultCardProps) {
  const sharePicture = useSharePicture();
  const uuid = data.uuid ?? '';
  return (
    <PicShareUI
      title="收筐成功"
      amountTitle="收筐"
      continueTitle="完成"
      orderSaleAmount={data.totalBasketAmount}
      buyerName={buyerName}
      printOrder={() => startPrinter(uuid, data, PrinterType.buyer_collect_basket_again, true)}
      wxShare={() => sharePicture({ fetchPicture: () => apiService.getBasketShareImg(uuid) })}
    />
  );
}
