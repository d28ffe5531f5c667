import type { PaymentAmounts } from '../../checkout/amounts/types';
import { AmountField } from './AmountField';
import { AmountRow, RowWarning } from './AmountRow';
import { CashField } from './types';

interface PrestoreRowProps {
  /** What the buyer has prepaid. */
  balance: number;
  model: PaymentAmounts;
  onChange: (typed: string) => void;
}

/** What is taken from the buyer's prepaid balance. */
export const PrestoreRow = ({ balance, model, onChange }: PrestoreRowProps) => (
  <>
    <AmountRow caption="预存抵扣" note={`余额 ${balance}`}>
      <AmountField
        level={CashField.prestore}
        textMark="- "
        value={model.prestoreAmountDeduct}
        warning={model.prestoreWarning}
        onChange={onChange}
      />
    </AmountRow>
    {model.prestoreWarning && <RowWarning text={model.prestoreWarningTip} />}
  </>
);
