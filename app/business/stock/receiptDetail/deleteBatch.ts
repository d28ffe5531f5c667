import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BATCH_SALE_TYPE } from '@/core/enums';
import { showLateChange } from '@/core/http/booksRevision';
import { RefusalCode } from '@/core/http/RefusalCode';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { foundInBooks } from '@/core/once/openTries';
import type { StorageDetail } from '../models';
import { deleteBatchById } from '../requests';

/** Asks whether a stock-in is deleted. */
export const askToDelete = (
  { batchSaleType }: Pick<StorageDetail, 'batchSaleType'>,
  pressConfirm: () => void,
): void =>
  Modal.showConfirmModal({
    message:
      batchSaleType === BATCH_SALE_TYPE.self_support_and_sale_goods
        ? '删除入库单后，将同时变更货主账\n确认删除？'
        : '确定要删除批次吗？',
    confirmTheme: 'danger',
    pressConfirm,
  });

/** Deletes a stock-in, and leaves its page. */
export async function deleteBatch(navigation: PageNavigation, uuid: string): Promise<void> {
  foundInBooks('stock-in');
  const reply = await deleteBatchById(uuid);
  const isDone = reply.code === 200 || reply.code === RefusalCode.DONE_ALREADY;
  if (!isDone) {
    // Somebody else may have changed it.
    showLateChange();
    return;
  }
  navigatorTool.close({ navigation });
  Toast.show('入库单已被删除');
}
