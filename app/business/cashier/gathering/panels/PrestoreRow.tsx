import { memo } from 'react';
import type { Amount } from '@/business/cashier/checkout/amounts/types';
import { UNKNOWN } from '@/core/figure';
import { AmountField } from './AmountField';
import { AmountRow, RowWarning } from './AmountRow';
import { CashField } from './types';

interface PrestoreRowProps {
  /** What the buyer has prepaid; undefined until it is known. */
  balance: number | undefined;
  value: Amount;
  /** What is wrong with the value, if something is. */
  warning?: string;
  onChange: (typed: string) => void;
  /** For a balance that was asked for in vain: asks once more. */
  reload?: () => void;
}

/**
 * What is taken from the buyer's prepaid balance. The row is there before the balance is, or a thumb that looks for it
 * would meet the discount.
 */
export const PrestoreRow = memo(({ balance, value, warning, onChange, reload }: PrestoreRowProps) => {
  const text = `余额 ${balance ?? UNKNOWN}`;
  if (balance === undefined && !(Number(value) > 0)) {
    const note = reload ? '余额未加载，点击重试' : text;
    return (
      <AmountRow caption="预存抵扣" note={note} onPress={reload} hidesArrow>
        {UNKNOWN}
      </AmountRow>
    );
  }
  return (
    <>
      <AmountRow caption="预存抵扣" note={reload && balance !== undefined ? `上次${text}` : text}>
        <AmountField
          level={CashField.prestore}
          textMark="- "
          value={value}
          warning={warning !== undefined}
          onChange={onChange}
        />
      </AmountRow>
      {warning !== undefined && <RowWarning text={warning} />}
    </>
  );
});
