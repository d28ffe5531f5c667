import type { Flag, OrderItemLine, OrderListItem } from '@/core/api/orderLists';
import { num, type Operand } from '@/core/num';
import { cutOmit } from '@/printing/printTextUtil';

const MOST_NAMES = 14;
/** Buyer and main buyer share one line. */
const MOST_BUYER = 13;

export const isOn = (flag: Flag): boolean => flag === true || ['1', 'true'].includes(String(flag));

export const isAmount = (amount: Operand): boolean => !num.isEqual(amount, 0);

export const nameOf = ({ productName, goodsAttrName }: OrderItemLine): string =>
  productName || goodsAttrName || '';

/** The names of the goods, as far as they have room. */
export function getVegetableStr(items: OrderListItem['orderItemList']): string {
  const names = (items ?? []).map(nameOf).filter(Boolean).join('、');
  return names.length > MOST_NAMES ? `${names.slice(0, MOST_NAMES)}...` : names;
}

/** Follows the buyer's own name. */
export function mainBuyerText({ buyerName, mainBuyerName }: OrderListItem): string {
  if (!mainBuyerName) return '';
  return ` (${cutOmit(mainBuyerName, MOST_BUYER - (buyerName ?? '').length)})`;
}

/** Nothing when there is neither a text nor a picture. */
export function remarkText({ remark, imgs }: OrderListItem): string {
  const pictures = imgs?.length ?? 0;
  return remark || pictures > 0 ? `备注：${remark ?? ''}${'[图片]'.repeat(pictures)}` : '';
}
