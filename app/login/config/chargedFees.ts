import type { OrderFee } from '@/core/api/printRecords';
import { num, type Operand } from '@/core/num';
import { configManager } from './configManager';

// What a record was charged beside its goods. The stall may have given a fee up since: it is still in the total, so it
// keeps its line wherever the total is told.

const feeNames = { tradeFee: '交易费', billFee: '票据费', packFee: '包装费' } as const;
export type FeeKey = keyof typeof feeNames;

export interface ChargedFee {
  /** The stall's own. */
  name: string;
  amount: Operand;
}

/** The fees on the goods that the record holds, of those that are asked for and in their order. */
export const getChargedFees = (
  record: Readonly<Partial<Record<FeeKey, Operand>>>,
  keys: readonly FeeKey[],
): ChargedFee[] =>
  keys
    .filter((key) => !num.isEqual(record[key], 0))
    .map((key) => ({
      name: configManager.customFreeConfigWithKey(key).showName || feeNames[key],
      amount: record[key],
    }));

/** The fee on the whole order, if the buyer pays it. */
export function getOrderFee({ chargeOrderFree, chargeOrderFeeType }: OrderFee): ChargedFee | undefined {
  const isCharged = !num.lessOrEqualZero(chargeOrderFree) && num.isEqual(chargeOrderFeeType, 0);
  return isCharged
    ? { name: configManager.getChargeOrderFreeName().chargeOrderFeeTitle, amount: chargeOrderFree }
    : undefined;
}
