import { Toast } from '../base/common/components/VRNToast/Toast';
import { Loading } from '../common/component/loading.screen/Loading';
import type { Id, Maybe } from '../core/api/types';
import { explainMissingCode } from '../core/missingCode';
import { configManager } from '../login/config/configManager';
import { PrintConfig } from './PrintConfig';
import { type PrintedDocument, PrinterType } from './PrinterType';
import type { PrintJobOptions, PrintRequest } from './PrintRequest';
import { tellOfReceipt } from './tellOfReceipt';

/** Why nothing can be printed now, if that is so. */
function findObstacle(): string | undefined {
  if (PrintConfig.getPrinterDisable()) return '打印机已关闭';
  return PrintConfig.getPrinter()?.printerType ? undefined : '请连接打印机';
}

/** Everything behind it is loaded with the first document. */
async function print(request: PrintRequest): Promise<void> {
  // Whoever has asked for a document waits for it; one that follows a sale must not hold up the next.
  const hideLoading = request.force ? Loading.waitingTouch() : undefined;
  try {
    const { printDocument } = await import('./jobs/printDocument');
    await printDocument(request);
  } catch (error) {
    console.error('The document was not printed', error);
    const reason = await explainMissingCode(error, '请重试');
    tellOfReceipt(request.printerType, request.options, `未打印：${reason}`);
  } finally {
    hideLoading?.();
  }
}

/** The way to paper for everything but memo slips. Nobody waits for it: the outcome is paper or a toast. */
export function startPrinter(
  orderNo: Maybe<Id>,
  options: PrintJobOptions | undefined,
  printerType: PrintedDocument,
  force: boolean,
): void {
  // The phone minimal edition has no settings for printers, and phones that have one built in.
  const obstacle = configManager.getIsShouJiJiJianBan() ? undefined : findObstacle();
  if (!obstacle) void print({ orderNo: orderNo ?? '', options: options ?? {}, printerType, force });
  else if (force) Toast.show(obstacle);
}

/** Prints the slips of a memo order: on their own when it is made, and again for a print button. */
export function startPrint4Memo(
  orderNo: Id,
  printerType: PrinterType.memo | PrinterType.memoAgain,
  options: PrintJobOptions = {},
): void {
  const force = printerType === PrinterType.memoAgain;
  const obstacle = findObstacle();
  if (!obstacle) void print({ orderNo, options, printerType, force });
  else if (force) Toast.show(obstacle);
}
