import { navigatorTool } from '../../../core/navigation/navigatorTool';
import type { Operand } from '../../../core/num';
import { umAnalyticOnEvent } from '../../../platform/analytics';
import { HomeBandFigure } from './HomeBandFigure';
import type { HomeBodyProps } from './HomeBodyProps';
import { HomeShareEnterButton } from './HomeShareEnterButton';

/** What all buyers owe. The whole row leads to them, and so does the pill from where bills are shared. */
export function HomeCreditTotal({ navigation, amount }: HomeBodyProps & { amount?: Operand }) {
  const open = () => {
    umAnalyticOnEvent('homeTotalCreditClick');
    navigatorTool.setProps({ navigation }).push('TotalCreditList');
  };
  return (
    <HomeBandFigure label="赊欠总额" amount={amount} onClick={open}>
      <HomeShareEnterButton type="homeCreditShare" onClick={open} />
    </HomeBandFigure>
  );
}
