import { showSaleMethodPopup } from '@/business/stock/showSaleMethodPopup';
import { STALL_SALE_METHOD, STALL_SALE_TYPE } from '@/core/enums';
import { UserInfoManager } from '@/login/UserInfoManager';

/** Opens the form of a new batch. A stall that also has goods of its own is asked which of the two forms it wants. */
export function addBatch(open: (route: 'SaleBatchAdd' | 'SaleGoodAdd') => void): void {
  const user = UserInfoManager.getInstance();
  const hasOwnGoods =
    user.getStallSaleType() === STALL_SALE_TYPE.consignment_sale_batch_And_self_support_goods;
  if (!hasOwnGoods || user.isStallSupplier()) {
    open('SaleBatchAdd');
    return;
  }
  showSaleMethodPopup({
    title: '选择批次类型',
    onPress: (method) => open(method === STALL_SALE_METHOD.consignment_sale ? 'SaleBatchAdd' : 'SaleGoodAdd'),
  });
}
