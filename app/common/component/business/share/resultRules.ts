import { printerTypeConst } from '@/core/constants';
import { ToastType } from '@/core/ToastType';
import { configManager } from '@/login/config/configManager';
import { getPrinter } from '@/login/config/savedPrinter';
import { PrinterType } from '@/printing/PrinterType';
import { startPrinter } from '@/printing/startPrinter';
import type { PicShareParams } from './PicShareParams';

/** The stall's own choice for each kind. Historical credit always gets a card. */
export const wantsCard: Readonly<Record<ToastType, () => boolean>> = {
  [ToastType.cash]: () => configManager.getEnableShowShare(),
  [ToastType.credit]: () => configManager.getEnableShowShare(),
  [ToastType.repayment]: () => configManager.getEnableRepayShare(),
  [ToastType.returnGood]: () => configManager.getEnableReturnOrderShare(),
  [ToastType.memoCreate]: () => configManager.getEnableMemoShare(),
  [ToastType.collectBasket]: () => configManager.getEnableReceiveBasket(),
  [ToastType.importHistortCredit]: () => true,
};

/** What an A4 printer prints only when it is asked to on the card. */
const leftToCard: Partial<Record<ToastType, (params: PicShareParams) => void>> = {
  [ToastType.cash]: ({ orderNo, payStatus }) =>
    startPrinter(orderNo, { payStatus }, PrinterType.major_cash, false),
  [ToastType.credit]: ({ orderNo, payStatus }) =>
    startPrinter(orderNo, { payStatus }, PrinterType.major_credit, false),
  [ToastType.collectBasket]: ({ data }) =>
    startPrinter(
      data?.uuid,
      { ...data, uuid: data?.uuid ?? undefined },
      PrinterType.buyer_collect_basket,
      true,
    ),
};

/** Whether a document waits for 打印 on the card. Otherwise it follows the transaction by itself. */
export const isPrintLeftToCard = (type: ToastType): boolean =>
  type in leftToCard && getPrinter()?.printerType === printerTypeConst.desktopPrinter && wantsCard[type]();

/** There is no card after all. */
export const printWithoutCard = (type: ToastType, params: PicShareParams): void => leftToCard[type]?.(params);
