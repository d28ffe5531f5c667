import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { Operand } from '@/core/num';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { HomeBandFigure } from './HomeBandFigure';
import type { HomeBodyProps } from './HomeBodyProps';
import { HomeShareEnterButton } from './HomeShareEnterButton';

interface HomeCreditTotalProps extends HomeBodyProps {
  /** Undefined until it has come. */
  amount: Operand;
  /** Counts the taps beside the pill. */
  rowEvent?: string;
}

/** What all buyers owe. The whole row leads to them, and so does the pill from where bills are shared. */
export function HomeCreditTotal({ navigation, amount, rowEvent }: HomeCreditTotalProps) {
  const open = () => {
    umAnalyticOnEvent('homeTotalCreditClick');
    navigatorTool.setProps({ navigation }).push('TotalCreditList');
  };
  const openByRow = () => {
    if (rowEvent) umAnalyticOnEvent(rowEvent);
    open();
  };
  return (
    <HomeBandFigure label="赊欠总额" amount={amount} onClick={openByRow}>
      <HomeShareEnterButton type="homeCreditShare" onClick={open} />
    </HomeBandFigure>
  );
}
