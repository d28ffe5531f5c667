import { Toast } from '@/base/common/components/VRNToast/Toast';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { bookOnce } from '@/core/once/bookOnce';
import { addBatchFinance, addZYBatchFinance, type SingleFee, updateBatchFinance } from '../requests';
import type { FeeParams } from './readFeeParams';

type EnteredFee = Pick<SingleFee, 'amount' | 'code' | 'remark' | 'imgs'>;

/** Adds a fee to a stored stock-in, or changes one. What a form sends again takes the place of what it sent before. */
export function saveFee(formId: number, place: FeeParams, fee: EnteredFee, leave: () => void) {
  const { id, batchId, uuid, supplierPersonId, path, routeName } = place;
  return bookOnce({
    subject: id ? `change of fee ${id} in ${formId}` : `fee ${formId}`,
    forms: 'fee ',
    isChange: id !== '',
    unheard: '上次提交的费用未收到回复，可能已入账，请核对，以免重复',
    content: {
      ...fee,
      ...(batchId && { batchId }),
      ...(uuid && { uuid, supplierPersonId }),
      ...(id && { id }),
    },
    send: id ? updateBatchFinance : batchId ? addBatchFinance : addZYBatchFinance,
    // The same change twice is one.
    canLackToken: id !== '',
    refresh: () => {
      if (routeName) navigatorTool.markByName(routeName, { path });
      // What the supplier gets.
      navigatorTool.setPageNeedRefreshWithRouteName('SupplierDetails');
      navigatorTool.setPageNeedRefreshWithRouteName('SupplierManage');
    },
    toCheck: null,
    tell: () => {
      if (batchId || uuid) Toast.show('录入成功');
      leave();
    },
  });
}
