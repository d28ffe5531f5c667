import { Toast } from '@/base/common/components/VRNToast/Toast';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { bookOnce } from '@/core/once/bookOnce';
import { foundInBooks } from '@/core/once/openTries';
import { addBatchFinance, addZYBatchFinance, type SingleFee, updateBatchFinance } from '../requests';
import type { FeeParams } from './readFeeParams';

type EnteredFee = Pick<SingleFee, 'amount' | 'code' | 'remark' | 'imgs'>;

/** Adds a fee to a stored stock-in, or changes one. What a form sends again takes the place of what it sent before. */
export function saveFee(formId: number, place: FeeParams, fee: EnteredFee, leave: () => void) {
  const { id, batchId, uuid, supplierPersonId, path, routeName } = place;
  const content = {
    ...fee,
    ...(batchId && { batchId }),
    ...(uuid && { uuid, supplierPersonId }),
    ...(id && { id }),
  };
  const request = id ? updateBatchFinance : batchId ? addBatchFinance : addZYBatchFinance;
  const of = batchId || uuid || undefined;
  if (id) foundInBooks('fee', of);
  return bookOnce({
    kind: id ? 'fee change' : 'fee',
    of,
    id: formId,
    entered: content,
    send: (token) => request(content, token),
    isRepeatable: id ? true : undefined,
    unheard: id ? undefined : '上次提交的费用未收到回复，可能已入账，请核对，以免重复',
    tell: () => {
      if (batchId || uuid) Toast.show('录入成功');
      // The hosted page below wants to hear which of its pages it was.
      if (routeName) navigatorTool.setPageNeedRefreshWithRouteName(routeName, { path });
      leave();
    },
  });
}
