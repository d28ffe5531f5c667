import { UNKNOWN } from '@/core/figure';
import { num, type Operand } from '@/core/num';

interface Debt {
  /** Undefined until it has come. */
  amount: Operand;
  /** It was asked for in vain: nobody knows what has been booked since. */
  isOld?: boolean;
  unit?: string;
}

/** What a buyer owes, as the rows with his name say it: nothing only when it is known that he owes nothing. */
export function debtText(caption: string, { amount, isOld, unit = '' }: Debt): string | undefined {
  const isNothing = num.isEqual(amount, 0);
  if (amount === undefined || (isOld && isNothing)) return `${caption} ${UNKNOWN}`;
  return isNothing ? undefined : `${isOld ? '上次' : ''}${caption} ${amount}${unit}`;
}
