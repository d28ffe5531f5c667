/*
 * Draws a stepper for each of the five slips of a memo. The table gives the order of the rows and
 * ties each title to its count; a press hands the caller a full copy of `counts` with one field
 * replaced.
 */
import type { MemoPrintCounts } from '../printSettings';
import { CountStepper } from './CountStepper';
import { SettingRow } from './SettingSection';

/**
 * Some titles repeat, so rows are keyed by `field`, and the stepper's name joins title and
 * subtitle to stay distinct.
 */
const slips: readonly { field: keyof MemoPrintCounts; title: string; subTitle: string }[] = [
  { field: 'memoPrintCount', title: '码单联', subTitle: '显示单价和总价' },
  { field: 'memoPricePrintCount', title: '码单联', subTitle: '仅显示单价' },
  { field: 'memoTotalAmountCount', title: '码单联', subTitle: '仅显示总价' },
  { field: 'memoGoodsPrintCount', title: '货物联', subTitle: '不显示单价和总价' },
  { field: 'memoGoodsDistributionPrintCount', title: '配货联', subTitle: '不显示单价和总价' },
];

interface MemoSlipRowsProps {
  counts: MemoPrintCounts;
  /** Of each slip. */
  highest: number;
  onChange: (counts: MemoPrintCounts) => void;
}

export const MemoSlipRows = ({ counts, highest, onChange }: MemoSlipRowsProps) =>
  slips.map(({ field, title, subTitle }) => (
    <SettingRow key={field} title={title} subTitle={subTitle}>
      <CountStepper
        name={`${title} ${subTitle}`}
        count={counts[field]}
        highest={highest}
        onChange={(count) => onChange({ ...counts, [field]: count })}
      />
    </SettingRow>
  ));
