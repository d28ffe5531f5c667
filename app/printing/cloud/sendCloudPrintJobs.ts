import { Toast } from '@/base/common/components/VRNToast/Toast';
import { httpRequest } from '@/core/http/httpRequest';
import { isAnswer } from '@/core/http/isAnswer';
import { reasonOf } from '@/core/http/tellOfFailure';
import { PrintConfig } from '../PrintConfig';
import { MAYBE_PRINTED, tellOfReceipt } from '../tellOfReceipt';
import type { CloudPrintJob, DistributionSlip } from './createCloudPrintJobs';
import type { PrinterData } from './createPrinterData';
import { checkTavoCloudConnectRequest, tavoCloudRequest } from './tavoCloud';

/** What the service says of a receipt that came out, or is about to. */
const successes: Readonly<Record<string, string | undefined>> = {
  '0000': '打印成功',
  '0200': '打印机正常（恢复）',
  '0250': '票据已打印',
};
const faults: Readonly<Record<string, string | undefined>> = {
  '0010': '运营商授权失败',
  '0020': '运营商账户余额不足',
  '0100': '指定打印模板不存在',
  '0110': '打印内容与模板不符',
  '0120': '指定打印机不存在',
  '0210': '打印机离线',
  '0220': '打印机缺纸',
  '0230': '打印机故障',
  '0240': '票据未打印',
  '9000': '其他错误',
};
const OFFLINE = '0210';

interface Outcome {
  success?: string;
  /** What the cashier has to know of the receipt. */
  fault?: string;
}

const notPrinted = (reason: string | undefined): string | undefined => reason && `未打印：${reason}`;

/** Asks once: when the answer is lost, the slip may lie in the printer already. */
async function printDistributionSlip(slip: DistributionSlip, sn: string): Promise<Outcome> {
  const reply = await httpRequest.sassParamGetOnce('tavoCloud/print/printMemoDeliver', { ...slip, sn }, true);
  if (reply.code === 200) return {};
  return { fault: isAnswer(reply) ? notPrinted(reasonOf(reply)) : MAYBE_PRINTED };
}

async function print(job: CloudPrintJob, machineCode: string): Promise<Outcome> {
  if ('distributionSlip' in job) return printDistributionSlip(job.distributionSlip, machineCode);
  const state = await tavoCloudRequest(machineCode, job.template, job.copies);
  return state ? { success: successes[state], fault: notPrinted(faults[state]) } : { fault: MAYBE_PRINTED };
}

/** Prints on a net printer of the stall and tells how that went. */
export async function sendCloudPrintJobs(
  jobs: CloudPrintJob[],
  machineCode: string,
  receipt: PrinterData,
): Promise<void> {
  if (!jobs.length || PrintConfig.getPrinterDisable()) return;
  const state = await checkTavoCloudConnectRequest(machineCode);
  if (!state || state === OFFLINE) {
    tellOfReceipt(receipt.printerType, receipt, `未打印：${state ? faults[state] : '打印服务无应答'}`);
    return;
  }
  const outcomes = await Promise.all(jobs.map((job) => print(job, machineCode)));
  // The service also takes a receipt for a printer without paper. One slip that failed counts more than those that came out.
  const fault = outcomes.find((one) => one.fault)?.fault ?? notPrinted(faults[state]);
  const success = outcomes.find((one) => one.success)?.success;
  if (fault) tellOfReceipt(receipt.printerType, receipt, fault);
  else if (success) Toast.show(success);
}
