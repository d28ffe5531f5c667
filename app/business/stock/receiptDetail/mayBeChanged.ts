import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { StorageDetail } from '../models';

/** Says why a stock-in of own goods can't be changed any more; true if it can. */
export function mayBeChanged({
  costTimeCheckFlag,
  payStatus,
  personalBatchFinanceList,
}: StorageDetail): boolean {
  if (costTimeCheckFlag) {
    Toast.show('不能修改3个月前的数据');
    return false;
  }
  if (Number(payStatus)) {
    Toast.show('已打款,无法修改入库信息');
    return false;
  }
  if (!personalBatchFinanceList?.length) return true;
  const fees = personalBatchFinanceList.map(
    ({ supplierName, financeType, amount }) => `${supplierName ?? ''} ${financeType ?? ''} ${amount || 0}元`,
  );
  Modal.showTip({
    message: ['入库单存在货主费用', ...fees, '无法修改，请先在货主管理删除该费用', '后修改'].join('\n'),
  });
  return false;
}
