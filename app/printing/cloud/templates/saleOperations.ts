/*
 * Builds the heading of a sale's receipt from the state that getSaleState finds: a title, and
 * labels with times for what was done. saleTemplate spreads the result before the amounts, so a
 * refund title that comes with the amounts replaces the one from here.
 */
import { DeliveryTimeShowFormat, ORDER_TYPE, PAY_STATUS } from '@/core/constants';
import type { Operand } from '@/core/num';
import { formatTime } from '@/printing/recordParts';
import type { SaleReceipt } from '../createPrinterData';
import { MINUTES } from '../receiptTime';
import { getSaleState, type SaleState } from './saleState';

/**
 * Record<SaleState, ...> makes the type check fail when a state is added without its title.
 */
const titles: Readonly<Record<SaleState, { orderTitle: string; operation1: string }>> = {
  void: { orderTitle: '作废凭证', operation1: '作废时间' },
  onCredit: { orderTitle: '赊欠凭证', operation1: '赊欠时间' },
  paid: { orderTitle: '付款凭证', operation1: '收银时间' },
  refunded: { orderTitle: '退款凭证', operation1: '退款时间' },
  returned: { orderTitle: '退货凭证', operation1: '退货时间' },
};

function getTime(sale: SaleReceipt, state: SaleState): Operand {
  // An empty time of cancelling or refunding falls back to the last update.
  if (state === 'void') return sale.cancelTime || sale.updateTime;
  if (state === 'refunded') return sale.refundTime || sale.updateTime;
  // Only a repaid order moves to its update time; credit sales and returns keep the time they were
  // created.
  const wasRepaid = state === 'paid' && Number(sale.payStatus) === PAY_STATUS.ORDER_PAY_STATUS_REPAY;
  return wasRepaid ? sale.updateTime : sale.createTime;
}

/** The title of a sale's receipt, and what was done when: up to two times. */
export function getSaleOperations(sale: SaleReceipt) {
  const state = getSaleState(sale);
  // A delivery date takes the place of the settling time, and returning here leaves out the memo
  // time too.
  if ((state === 'paid' || state === 'onCredit') && sale.deliveryTime) {
    const operateTime1 = formatTime(sale.deliveryTime, DeliveryTimeShowFormat);
    return { ...titles[state], operation1: '送达日期', operateTime1, operation2: '', operateTime2: '' };
  }
  // A return shows one time even if it began as a memo.
  const cameFromMemo = Number(sale.orderType) === ORDER_TYPE.memo && state !== 'returned';
  return {
    ...(state ? { ...titles[state], operateTime1: formatTime(getTime(sale, state), MINUTES) } : undefined),
    operation2: cameFromMemo ? '开单时间' : '',
    operateTime2: cameFromMemo ? formatTime(sale.orderCreateTime, MINUTES) : '',
  };
}
