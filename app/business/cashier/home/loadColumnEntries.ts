/*
 * Builds the list by which the goods at the counter can be narrowed: batches, categories or both,
 * as the stall's sale type demands. Each list that isn't empty begins with an entry that stands
 * for all goods. loadColumnEntries picks one of three loaders, which turn the backend's answers
 * into entries and pass a refusal on unchanged, so callers can tell it from a stall that has no
 * entries.
 */
import { ALL_GOODS, fetchGoodsClassListData, requestGoodsClassList } from '@/business/goods/requests';
import { requestBatchModelList } from '@/business/stock/requests';
import { STALL_SALE_TYPE } from '@/core/enums';
import type { ApiResult } from '@/core/http/ApiResult';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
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

/**
 * Undefined for a setting that the table doesn't hold; batches are then listed singly and no group
 * starts open.
 */
const groupingOfStall = () => groupings[configManager.getCashierBatchGroupType()];

export const startsWithOpenGroups = (): boolean => groupingOfStall()?.startOpen ?? false;

type Entries = ApiResult<ColumnEntry[]>;

const listed = (data: ColumnEntry[]): Entries => ({ code: 200, data });

async function loadCategories(): Promise<Entries> {
  const result = await requestGoodsClassList(false);
  return result.code === 200 ? listed([ALL_GOODS, ...result.data]) : result;
}

async function loadBatches(isReturn: boolean): Promise<Entries> {
  const result = await requestBatchModelList(isReturn);
  if (result.code !== 200) return result;
  const grouping = groupingOfStall();
  // Setting 3 or 4 sorts the groups by spelling, while 1 and 2 don't. This is the only loader that
  // groups.
  const batches = grouping ? groupBatchListBySupplierName(grouping.sortBySpell, result.data) : result.data;
  return listed([ALL_BATCHES, ...batches]);
}

/** Without its categories such a stall can still sell. */
async function loadBatchesAndCategories(isReturn: boolean, isSupplier: boolean): Promise<Entries> {
  // Both requests run side by side, but only the batches' code decides about success. A supplier
  // gets no categories, so none are asked for.
  const [result, categories] = await Promise.all([
    requestBatchModelList(isReturn),
    isSupplier ? [] : fetchGoodsClassListData(false, false),
  ]);
  return result.code === 200 ? listed([ALL_MIXED_GOODS, ...result.data, ...categories]) : result;
}

/** What the stall's goods can be narrowed to. */
export async function loadColumnEntries(isReturn: boolean): Promise<Entries> {
  const user = UserInfoManager.getInstance();
  const saleType = user.getStallSaleType();
  const isSupplier = user.isStallSupplier();
  // Comes before the switch because this edition gets goods categories whatever its sale type is.
  // A supplier gets just the entry for all goods, without a request.
  if (user.getShouJiJiJianBanVersion() || saleType === STALL_SALE_TYPE.self_support_goods) {
    return isSupplier ? listed([ALL_GOODS]) : loadCategories();
  }
  switch (saleType) {
    case STALL_SALE_TYPE.consignment_sale_batch:
    case STALL_SALE_TYPE.self_support_batch:
    case STALL_SALE_TYPE.consignment_sale_batch_And_self_support_batch:
      return loadBatches(isReturn);
    case STALL_SALE_TYPE.consignment_sale_batch_And_self_support_goods:
      return loadBatchesAndCategories(isReturn, isSupplier);
    // An unknown sale type counts as a success with nothing in it, not as a failure.
    default:
      return listed([]);
  }
}
