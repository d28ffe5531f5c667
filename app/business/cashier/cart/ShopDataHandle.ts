/*
 * Answers questions about the cart's lines and makes new ones, gathered in one object with the
 * groups check, data and fetch. Goods that were entered become a line here, with a place in the
 * content map and a pricing rule. Two searches flatten the map into its lines and pick out those
 * that lack an entry or a batch. The rest is passed on from the neighbouring modules. Nothing is
 * remembered between calls: whoever asks hands in the map each time.
 */
import { asNumbers } from '@/core/api/asNumbers';
import type { Id, Maybe } from '@/core/api/types';
import { STALL_SALE_METHOD, STALL_SALE_TYPE } from '@/core/enums';
import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { toOperand } from './cells';
import {
  addLine,
  fetchBatchMapWithBatchId,
  fetchContentMap,
  fetchGoodsArrayFromContentMap,
  fetchGoodsArrayWithBatchIdAndGoodsId,
  fetchGoodsArrayWithGoods,
  fetchGoodsTotalNumberWithBatchIdAndGoodsId,
  fetchGoodsWithBatchIdAndGoodsId,
  type GoodsKeys,
  mapIdOf,
} from './contentMap';
import type { EnteredGoods } from './goodsInputItems';
import { updateShopCountDataWitShop, updateShopModelWithData } from './rebuildCart';
import {
  COMPARED_GOODS_FIELDS,
  type GoodsEditItemModel,
  GoodsEditItemType,
  type ShopContentMap,
  type ShopGoodsModel,
} from './state';
import { fetchRequestGoodsArrayFromContentMap, fetchRequestModelWithShopGoodsModel } from './wireForm';

export { shopGoodsModelMergeCompare } from './mergeLines';
export type { CalculationItem } from './wireForm';

type MaybeMap = ShopContentMap | null | undefined;

/** A line with what the cashier entered; without a rule it takes the first one of its pack kind. */
export function createShopGoodsModelWithGoodsModel(
  goods: EnteredGoods,
  items: GoodsEditItemModel[],
  ruleId?: Maybe<Id>,
): ShopGoodsModel {
  const line = asNumbers({ ...goods }, COMPARED_GOODS_FIELDS);
  // The fields after the spread replace what the line brought along, so the spread has to stay
  // first. A map id that the goods already carry wins over a derived one, even 0, while a rule of
  // 0 counts as none and leaves the choice to the pack kind.
  return {
    ...line,
    productName: goods.productName ?? '',
    batchItemId: line.batchItemId ?? 0,
    mapId: Number(goods.mapId ?? mapIdOf(goods)),
    productInputInfoList: items,
    calculationKey: ruleId || configManager.getCalculateId(Number(goods.packKind)),
  };
}

/** Cells that are 0 on most lines. */
const optionalKeys = ['ice_exclude', 'basketCount', 'tareWeight', 'grossWeight', 'realPackWeight'];

/**
 * A switch or a missing value becomes 0 in toOperand, so an input cell that nobody touched counts
 * as empty. A saleNumber of 0 is reported, a tareWeight of 0 is not.
 */
const isLeftEmpty = ({ key, type, value }: GoodsEditItemModel): boolean =>
  type === GoodsEditItemType.input && !optionalKeys.includes(key) && num.isEqual(toOperand(value), 0);

/** The lines with cells that the cashier may have forgotten. */
async function fetchValueEmptyList(
  map: MaybeMap,
): Promise<{ attrName: string | undefined; list: GoodsEditItemModel[] }[]> {
  // A line with saleNumber 0 and tareWeight 0 comes back with its saleNumber cell alone; a line
  // without such cells is dropped in the second step.
  return fetchGoodsArrayFromContentMap(map)
    .map((line) => ({ attrName: line.productName, list: line.productInputInfoList.filter(isLeftEmpty) }))
    .filter(({ list }) => list.length > 0);
}

const sellsOwnBatches: readonly number[] = [
  STALL_SALE_TYPE.self_support_batch,
  STALL_SALE_TYPE.consignment_sale_batch_And_self_support_batch,
];

/** The lines that can't be sold without a batch and have none. */
function getEmptyBatchGoodsList(map: MaybeMap): ShopGoodsModel[] {
  // Consigned goods need a batch at whatever stall; the stall's own goods need one only if its
  // sale type is in the list above. A batchId of 0 counts as none.
  const ownGoodsNeedBatch = sellsOwnBatches.includes(UserInfoManager.getInstance().getStallSaleType());
  return fetchGoodsArrayFromContentMap(map).filter(
    ({ batchId, saleType }) =>
      !batchId &&
      (saleType === STALL_SALE_METHOD.consignment_sale ||
        (saleType === STALL_SALE_METHOD.self_support && ownGoodsNeedBatch)),
  );
}

/** Everything that is asked of the cart's lines. The map may be missing: that is a cart without lines. */
export const ShopDataHandle = {
  check: {
    /** Of graded goods the cart holds the grades. */
    shoppingCardContentMapHasGoods: (
      map: MaybeMap,
      { productResultVOList: grades, ...goods }: GoodsKeys & { productResultVOList?: Maybe<GoodsKeys[]> },
    ): boolean => [goods, ...(grades ?? [])].some((one) => fetchGoodsArrayWithGoods(map, one) !== null),
    shoppingCardContentMapHasBatch: (map: MaybeMap, mapId: number | string): boolean =>
      fetchBatchMapWithBatchId(map, mapId) !== undefined,
  },
  data: {
    addShopGoodsModelWithGoodsModel: addLine,
    createShopGoodsModelWithGoodsModel,
    updateShopModelWithData,
    updateShopCountDataWitShop,
  },
  fetch: {
    fetchContentMap,
    fetchBatchMapWithBatchId,
    fetchGoodsArrayWithGoods,
    fetchGoodsArrayWithBatchIdAndGoodsId,
    fetchGoodsWithBatchIdAndGoodsId,
    fetchGoodsTotalNumberWithBatchIdAndGoodsId,
    fetchGoodsArrayFromContentMap,
    fetchRequestModelWithShopGoodsModel,
    fetchRequestGoodsArrayFromContentMap,
    fetchValueEmptyList,
    getEmptyBatchGoodsList,
  },
};
