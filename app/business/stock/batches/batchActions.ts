import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import { PACK_KIND } from '@/core/enums';
import { isDisabled, isStopped } from '@/core/goodsState';
import { showLateChange } from '@/core/http/booksRevision';
import { RefusalCode } from '@/core/http/RefusalCode';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { isSameKey } from '@/login/config/roleGroup';
import { UserInfoManager } from '@/login/UserInfoManager';
import type { StockInUnit, StorageDetail, StorageDetailGoods } from '../models';
import { requestBatchProductUpdateStatus, requestStockSaleout } from '../requests';

/** Asks whether a batch is sold out. */
export function askToSellOut({ createUid, createName }: StorageDetail, sellOut: () => void): void {
  const isMine = isSameKey(createUid, UserInfoManager.getInstance().getPersonId());
  Modal.showConfirmModal({
    message: isMine ? '确定要售罄此批次吗？' : `此批次由${createName ?? ''}创建，确定要售罄吗？`,
    confirmTheme: 'danger',
    pressConfirm: sellOut,
  });
}

/** Takes a batch off the counter, and leaves its page. */
export async function sellOut(navigation: PageNavigation, batchId: Id): Promise<void> {
  const reply = await requestStockSaleout(batchId);
  const isDone = reply.code === 200 || reply.code === RefusalCode.DONE_ALREADY;
  if (!isDone) {
    // Somebody else may have changed it.
    showLateChange();
    return;
  }
  navigatorTool.close({ navigation });
  Toast.show('批次已被售罄');
}

/** Stops the sale of one goods of a batch, or starts it again; `load` brings what has come of it. */
export async function switchSale(
  batchId: Id,
  goods: StorageDetailGoods,
  load: () => Promise<void>,
): Promise<void> {
  if (isDisabled(goods)) {
    Toast.show(`${goods.productName}已停用，无法修改`);
    return;
  }
  const startSale = isStopped(goods);
  const reply = await requestBatchProductUpdateStatus({
    ...(!goods.uniteStock && { productId: goods.id }),
    batchId,
    headId: goods.headId,
    startSale,
  });
  // Whatever came back: without an answer it may be switched, and a refusal may come of what was done elsewhere.
  await load();
  if (reply.code === 200) Toast.show(startSale ? '开售成功' : '停售成功');
}

/** The row as a stock take wants it. The units of a stock-in hold what came in; what is counted is what is left. */
export async function readCountedGoods(
  batchId: Id,
  { supplierName, carNo }: StorageDetail,
  goods: StorageDetailGoods,
) {
  const counted = { ...goods, batchItemId: goods.id, batchId, supplierName, carNo };
  if (goods.packKind !== PACK_KIND.chai_bao) return counted;
  const reply = await apiService.getProductStockInfo(batchId, goods.id);
  if (reply.code !== 200) return undefined;
  const left = reply.data?.[0]?.unitList ?? [];
  const stockOf = (name: StockInUnit['unitName']) =>
    left.find(({ unitName }) => unitName === name)?.stock ?? 0;
  return {
    ...counted,
    unitList: goods.unitList?.map((unit) => ({ ...unit, stock: stockOf(unit.unitName) })),
  };
}
