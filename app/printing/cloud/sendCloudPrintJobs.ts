import { Toast } from '@/base/common/components/VRNToast/Toast';
import { createNoAnswerResult } from '@/core/http/httpClient';
import { httpRequest } from '@/core/http/httpRequest';
import { reasonOf } from '@/core/http/tellOfFailure';
import { PrintConfig } from '../PrintConfig';
import type { CloudPrintJob, DistributionSlip } from './createCloudPrintJobs';
import { checkTavoCloudConnectRequest, tavoCloudRequest } from './tavoCloud';

const PRINTED = '打印成功';
const OFFLINE = '0210';

const stateTexts: Readonly<Record<string, string | undefined>> = {
  '0000': PRINTED,
  '0010': '运营商授权失败',
  '0020': '运营商账户余额不足',
  '0100': '指定打印模板不存在',
  '0110': '打印内容与模板不符',
  '0120': '指定打印机不存在',
  '0200': '打印机正常（恢复）',
  [OFFLINE]: '打印机离线',
  '0220': '打印机缺纸',
  '0230': '打印机故障',
  '0240': '票据未打印',
  '0250': '票据已打印',
  '9000': '其他错误',
};

/** What to tell of a state. Without a state there was no answer. */
const describe = (state: string | undefined): string | undefined =>
  state ? stateTexts[state] : createNoAnswerResult().msg;

/** Asks once: when the answer is lost, the slip may lie in the printer already. */
async function printDistributionSlip(slip: DistributionSlip, sn: string): Promise<string | undefined> {
  const reply = await httpRequest.sassParamGetOnce('tavoCloud/print/printMemoDeliver', { ...slip, sn }, true);
  return reply.code === 200 ? undefined : reasonOf(reply);
}

const print = async (job: CloudPrintJob, machineCode: string) =>
  'template' in job
    ? describe(await tavoCloudRequest(machineCode, job.template, job.copies))
    : printDistributionSlip(job.distributionSlip, machineCode);

/** Prints on a net printer of the stall and tells how that went. */
export async function sendCloudPrintJobs(jobs: CloudPrintJob[], machineCode: string): Promise<void> {
  if (!jobs.length || PrintConfig.getPrinterDisable()) return;
  const state = await checkTavoCloudConnectRequest(machineCode);
  if (!state || state === OFFLINE) {
    Toast.show(describe(state) ?? '');
    return;
  }
  const texts = await Promise.all(jobs.map((job) => print(job, machineCode)));
  // One slip that failed counts more than those that were printed.
  const text = texts.find((told) => told && told !== PRINTED) ?? texts.find(Boolean);
  if (text) Toast.show(text);
}
