/*
 * Turns the state of a memo order into coloured tags, in a fixed order: booking, incomplete,
 * packed.
 */
import type { TagTextProps } from '@/common/component/texts/ListTexts';
import { color } from '@/common/style/color';
import type { OrderListItem } from '@/core/api/orderLists';
import { ORDER_TYPE } from '@/core/constants';
import { isOn } from './orderRowTexts';

type MemoState = Pick<OrderListItem, 'orderType' | 'completeStatus' | 'packStatus'>;

/** How a memo order stands. */
export function memoTags({ orderType, completeStatus, packStatus }: MemoState): TagTextProps[] {
  const tags: TagTextProps[] = [];
  if (Number(orderType) === ORDER_TYPE.booking) tags.push({ children: '预', backgroundColor: '#357BF5' });
  // The one tag that stands for a flag being off: an order without any `completeStatus` counts as
  // incomplete, too.
  if (!isOn(completeStatus)) tags.push({ children: '不完善', backgroundColor: color.tipTextOrangeColor });
  if (isOn(packStatus)) tags.push({ children: '已配货', backgroundColor: color.background_green_common });
  return tags;
}
