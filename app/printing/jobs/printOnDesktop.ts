import { Toast } from '@/base/common/components/VRNToast/Toast';
import { NoPrintTip } from '@/core/constants';
import { appContext } from '@/core/context/appContext';
import { toQuery } from '@/core/http/addressQuery';
import { envBaseUrls } from '@/core/http/envBaseUrls';
import { configManager } from '@/login/config/configManager';
import { printDocument } from '@/platform/printers';
import { PrintConfig } from '../PrintConfig';
import { PrinterType } from '../PrinterType';
import type { PrintRequest } from '../PrintRequest';
import { statisticsQuery } from './statisticsQuery';

/** The backend draws the page at this address. The address holds the login: it's never logged. */
async function printPage(path: string, query: object): Promise<void> {
  const { accessToken, appBaseConfigInfo } = appContext;
  const items = [
    toQuery({
      accessToken,
      appType: appBaseConfigInfo.appType,
      versionCode: appBaseConfigInfo.versionCode,
    }),
    // The phone fills in the size of its paper.
    'boxSize={model}',
    toQuery(query),
  ];
  await printDocument({
    filePath: `${envBaseUrls.getSassUrl()}pdf/print/${path}?${items.join('&')}`,
    pageTypeKey: PrintConfig.getA4PageTypeKey(),
  });
}

/** Prints on the A4 printer. Orders and memo orders have a switch for what prints on its own. */
export async function printOnDesktop({ printerType, orderNo, options, force }: PrintRequest): Promise<void> {
  const printsOrders = force || configManager.getPrintA4PrintOrder();
  switch (printerType) {
    case PrinterType.major_cash:
    case PrinterType.major_credit:
    case PrinterType.major_order_again: {
      const reprintFlag = printerType === PrinterType.major_order_again;
      if (printsOrders) await printPage('v640/order', { orderNo, reprintFlag });
      return;
    }
    case PrinterType.memo:
    case PrinterType.memoAgain:
      if (force || configManager.getPrintA4PrintMemo()) await printPage('memo', { orderNo });
      return;
    case PrinterType.buyer_collect_basket:
    case PrinterType.buyer_collect_basket_again:
      return printPage('v640/basket', { uuid: options.uuid ?? '' });
    case PrinterType.memo_statistics: {
      const { path, buyer, filters } = statisticsQuery(options);
      if (printsOrders) await printPage(path, { reprintFlag: false, ...buyer, ...filters });
      return;
    }
    case PrinterType.major_repayment:
    case PrinterType.major_repayment_again:
      Toast.show(NoPrintTip);
      return;
    // The phone minimal edition has no A4 printer.
    case PrinterType.cash:
    case PrinterType.credit:
      return;
    default:
      printerType satisfies never;
  }
}
