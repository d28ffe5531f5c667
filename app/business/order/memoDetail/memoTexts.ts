import { isAmount } from '@/common/component/business/orderRows/orderRowTexts';
import type { MemoDetailData } from '@/core/api/memoApi';
import type { Id, Maybe } from '@/core/api/types';
import { DeliveryTimeShowFormat, ORDER_TYPE } from '@/core/constants';
import { fixedZeroTo4Bit } from '@/core/orderDisplay';
import { readTime } from '@/core/readTime';

// What the page of a memo order says above its goods.

export const ticketText = ({ extend5 }: MemoDetailData): string =>
  extend5 ? `码单号：${fixedZeroTo4Bit(extend5, 4)}` : '';

const minuteOf = (time: Maybe<Id>): string => readTime(time)?.format('YYYY-MM-DD HH:mm') ?? '';

/** Who has booked the goods, and when it all was or will be. */
export function timeLines({ orderType, createTime, deliveryTime, ...booking }: MemoDetailData): string[] {
  const { reserverPersonName, reserverPersonPhone, reserverTime } = booking;
  const lines: string[] = [];
  if (Number(orderType) === ORDER_TYPE.booking) {
    lines.push(`预  订  人：${reserverPersonName ?? ''}  ${reserverPersonPhone ?? ''}`);
    lines.push(`预订时间：${minuteOf(reserverTime)}`);
  }
  const created = minuteOf(createTime);
  if (created) lines.push(`开单时间：${created}`);
  const delivered = readTime(deliveryTime)?.format(DeliveryTimeShowFormat);
  if (delivered) lines.push(`送达日期：${delivered}`);
  return lines;
}

/** How the amount differs from what the goods come to. */
export function amountNote({ orderDiscountAmount, orderOverchargeAmount }: MemoDetailData): string {
  const discount = isAmount(orderDiscountAmount) && `已优惠${orderDiscountAmount}元`;
  const overcharge = isAmount(orderOverchargeAmount) && `多收${orderOverchargeAmount}元`;
  if (discount && overcharge) return `(${discount}  ${overcharge})`;
  if (discount) return `(${discount})`;
  return overcharge ? `(已${overcharge})` : '';
}
