import { Toast } from '@/base/common/components/VRNToast/Toast';
import { httpRequest } from '@/core/http/httpRequest';

/** Asks once: when the answer is lost, the document may lie in the printer already. */
export async function askServerToPrint(path: string, query: object): Promise<void> {
  const reply = await httpRequest.sassParamGetOnce(path, query);
  if (reply.code === 200) Toast.show('打印成功');
}
