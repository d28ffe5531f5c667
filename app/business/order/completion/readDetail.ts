/*
 * Turns the backend's answer, or none at all, into the record that the screen edits, and tells
 * whether all its lines are packed. Defaults go in first, the answer over them, and last the lines
 * with their gaps filled.
 */
import { isOn } from '@/common/component/business/orderRows/orderRowTexts';
import type { MemoReplenishDetail, MemoReplenishItem } from '@/core/api/memoApi';
import type { Maybe } from '@/core/api/types';
import { getWeighingCells } from './weighing';

export interface CompletionDetail extends MemoReplenishDetail {
  /**
   * Required here, so that users of the record can map it without a check.
   */
  itemList: MemoReplenishItem[];
}

export const emptyDetail: CompletionDetail = {
  orderNo: '',
  memoNo: 0,
  buyerName: '',
  masterName: '',
  packStatus: false,
  itemList: [],
};

/**
 * Null and empty weights become 0, while a text such as '0.5' stays text. The scale's unit comes
 * from the gross cell if the line has one, and prepareDetail later sends it as weightUnit.
 */
function readItem(item: MemoReplenishItem): MemoReplenishItem {
  const { grossWeight, tareWeight, iceExclude, saleWeight, originSaleWeight } = item;
  return {
    ...item,
    grossWeight: grossWeight || 0,
    tareWeight: tareWeight || 0,
    iceExclude: iceExclude || 0,
    saleWeight: saleWeight || 0,
    originSaleWeight: originSaleWeight || 0,
    grossWeightUnit: getWeighingCells(item).gross?.unit ?? item.grossWeightUnit,
  };
}

/** The memo order as the screen works on it. */
export const readDetail = (detail: Maybe<MemoReplenishDetail>): CompletionDetail => ({
  ...emptyDetail,
  ...detail,
  itemList: (detail?.itemList ?? []).map(readItem),
});

/** Everything is packed. */
export const getAllChecked = ({ itemList }: CompletionDetail): boolean =>
  itemList.length > 0 && itemList.every(({ packStatus }) => isOn(packStatus));
