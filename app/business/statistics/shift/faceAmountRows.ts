import { num } from '@/core/num';
import { getChargedFees } from '@/login/config/chargedFees';
import { configManager } from '@/login/config/configManager';
import type { DutySale } from './ClassesCountDataModel';

/** One part of the face amount. */
export interface SaleAmountDetailRow {
  title: string;
  /** With 元 behind it. */
  amount: string;
  type?: 'chargeOrderFree';
}

interface Part extends Omit<SaleAmountDetailRow, 'amount'> {
  amount: number;
}

/** Halves of a cent go up, also below zero. */
const toCents = (amount: number): number => Math.round(num.times(amount, 100)) / 100;

const withSign = ({ amount, ...row }: Part): SaleAmountDetailRow => ({
  ...row,
  amount: `${amount > 0 ? '+' : ''}${amount}元`,
});

/** What the face amount is made of, with the total as the last row. */
export function createSaleCountDetailArray(sale: DutySale): SaleAmountDetailRow[] {
  const parts: Part[] = [
    { title: '货款零差', amount: sale.goodsExtraAmount },
    ...getChargedFees(sale, ['billFee', 'tradeFee', 'packFee']).map(({ name, amount }) => ({
      title: name,
      amount: num.plus(amount, 0),
    })),
    { title: '优惠', amount: num.times(sale.discountAmount, -1) },
    { title: '多收', amount: sale.overchargeAmount },
    {
      title: configManager.getChargeOrderFreeName().chargeOrderFeeTitle,
      amount: sale.chargeOrderFree,
      type: 'chargeOrderFree' as const,
    },
    { title: '押筐', amount: sale.basketAmount },
    { title: '历史赊欠', amount: sale.noteAmount },
  ].filter(({ amount }) => amount !== 0);
  const total = toCents(num.sum([sale.goodsAmount, ...parts.map(({ amount }) => amount)]));
  return [
    { title: '销售货款', amount: `${sale.goodsAmount}元` },
    ...parts.map(withSign),
    { title: '合计', amount: `${total}元` },
  ];
}
