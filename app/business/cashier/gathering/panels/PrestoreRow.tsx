import { memo } from 'react';
import type { Amount } from '@/business/cashier/checkout/amounts/types';
import { AmountField } from './AmountField';
import { AmountRow, RowWarning } from './AmountRow';
import { CashField } from './types';

interface PrestoreRowProps {
  /** What the buyer has prepaid. */
  balance: number;
  value: Amount;
  /** What is wrong with the value, if something is. */
  warning?: string;
  onChange: (typed: string) => void;
}

/** What is taken from the buyer's prepaid balance. */
export const PrestoreRow = memo(({ balance, value, warning, onChange }: PrestoreRowProps) => (
  <>
    <AmountRow caption="预存抵扣" note={`余额 ${balance}`}>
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
));
