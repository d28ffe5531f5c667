import { Toast } from '@/base/common/components/VRNToast/Toast';
import { httpRequest } from '@/core/http/httpRequest';
import { isAnswer } from '@/core/http/isAnswer';
import { quietly, reasonOf } from '@/core/http/tellOfFailure';
import type { PrintRequest } from '../PrintRequest';
import { MAYBE_PRINTED, tellOfReceipt } from '../tellOfReceipt';

/** Asks once: when the answer is lost, the document may lie in the printer already. */
export async function askServerToPrint(
  { printerType, options }: PrintRequest,
  path: string,
  query: object,
): Promise<void> {
  const reply = await quietly(() => httpRequest.sassParamGetOnce(path, query));
  if (reply.code === 200) Toast.show('打印成功');
  else tellOfReceipt(printerType, options, isAnswer(reply) ? `未打印：${reasonOf(reply)}` : MAYBE_PRINTED);
}
