import { STALL_SALE_TYPE } from '../../../core/enums';
import { configManager } from '../../../login/config/configManager';
import { UserInfoManager } from '../../../login/UserInfoManager';
import { ALL_GOODS, fetchGoodsClassListData } from '../../goods/goodsRequests';
import { requestBatchModelList } from '../../stock/batchRequests';
import {
  ALL_BATCHES,
  ALL_MIXED_GOODS,
  type ColumnEntry,
  groupBatchListBySupplierName,
} from '../grid/columnEntries';

/** How a stall wants its batches grouped by supplier. */
const groupings: Readonly<Record<string, { sortBySpell: boolean; startOpen: boolean } | undefined>> = {
  1: { sortBySpell: false, startOpen: false },
  2: { sortBySpell: false, startOpen: true },
  3: { sortBySpell: true, startOpen: false },
  4: { sortBySpell: true, startOpen: true },
};

const groupingOfStall = () => groupings[configManager.getCashierBatchGroupType()];

export const startsWithOpenGroups = (): boolean => groupingOfStall()?.startOpen ?? false;

const loadCategories = (withAll: boolean) => fetchGoodsClassListData(withAll, false);

/** What the stall's goods can be narrowed to; nothing when its batches can't be had. */
export async function loadColumnEntries(isReturn: boolean): Promise<ColumnEntry[] | undefined> {
  const user = UserInfoManager.getInstance();
  const saleType = user.getStallSaleType();
  const isSupplier = user.isStallSupplier();
  if (user.getShouJiJiJianBanVersion() || saleType === STALL_SALE_TYPE.self_support_goods) {
    return isSupplier ? [ALL_GOODS] : loadCategories(true);
  }
  switch (saleType) {
    case STALL_SALE_TYPE.consignment_sale_batch:
    case STALL_SALE_TYPE.self_support_batch:
    case STALL_SALE_TYPE.consignment_sale_batch_And_self_support_batch: {
      const batches = await requestBatchModelList(isReturn);
      const grouping = groupingOfStall();
      return (
        batches && [
          ALL_BATCHES,
          ...(grouping ? groupBatchListBySupplierName(grouping.sortBySpell, batches) : batches),
        ]
      );
    }
    case STALL_SALE_TYPE.consignment_sale_batch_And_self_support_goods: {
      const [batches, categories] = await Promise.all([
        requestBatchModelList(isReturn),
        isSupplier ? [] : loadCategories(false),
      ]);
      return batches && [ALL_MIXED_GOODS, ...batches, ...categories];
    }
    default:
      return [];
  }
}
