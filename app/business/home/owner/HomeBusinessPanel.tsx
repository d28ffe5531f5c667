/*
 * Turns the home figures in the store into the card of today's amounts and the strip of sale
 * counts below it. A tap on an amount goes to openBusinessFigure, except for the total receipt,
 * which is explained by a breakdown on the spot. The strip can be tapped where the stall has the
 * performance page.
 */
import { useAppSelector } from '@/core/store/hooks';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { HomeBusinessType } from '../HomeBusinessType';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { SaleCountStrip } from '../parts/SaleCountStrip';
import {
  type BusinessItem,
  createHomeBusinessDataWithData,
  createSaleCountDataListWithData,
} from './businessFigures';
import { HomeBusinessOverview } from './HomeBusinessOverview';
import { goBusinessPerformancePage, hasPerformancePage, openBusinessFigure } from './openBusinessFigure';
import { showReceiptBreakdown } from './showReceiptBreakdown';

/** Today's business: amounts that lead to what is behind them, and what was sold. */
export function HomeBusinessPanel({ navigation }: HomeBodyProps) {
  const figures = useAppSelector(({ home }) => home.figures);
  // Until the configuration is there, no handler is passed and taps on the amounts do nothing.
  const haveConfig = useAppSelector(({ config }) => config.haveConfig);
  // What is shown depends on the stall and its configuration, too, which the figures don't hold.
  useAppSelector(({ config }) => config);
  useAppSelector(({ user }) => user.userInfo);

  const openItem = ({ type, value }: BusinessItem) => {
    // The receipt has no opener in openBusinessFigure, as its breakdown needs the payTypeResults
    // held here.
    if (type !== HomeBusinessType.total_receipt) return openBusinessFigure(type, { navigation });
    umAnalyticOnEvent('homeTodayBusinessIncomeValueClick');
    // Compared as a number because the value may be text: '0.00' becomes 0 and opens nothing,
    // '1234.5' opens the breakdown. Text that is no plain number gives NaN, which differs from 0
    // and opens it as well.
    if (Number(value) !== 0) showReceiptBreakdown(figures?.payTypeResults ?? []);
  };
  return (
    <>
      <HomeBusinessOverview
        data={createHomeBusinessDataWithData(figures)}
        onclickItem={haveConfig ? openItem : undefined}
      />
      <SaleCountStrip
        items={createSaleCountDataListWithData(figures)}
        onPress={hasPerformancePage() ? () => goBusinessPerformancePage({ navigation }) : undefined}
      />
    </>
  );
}
