/*
 * Maps each type of amount to the screen that explains it. openBusinessFigure looks the type up in
 * a table and calls the opener with the caller's navigation; the openers push either an app screen
 * or a backend page with today in its address. The performance page has its own check, since not
 * every stall has it, and can also be opened directly through goBusinessPerformancePage.
 */
import { PAY_TYPE_KEY, STALL_TYPE } from '@/core/constants';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { getBusinessToday } from '@/core/timeFormat';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { HomeBusinessType } from '../HomeBusinessType';

/**
 * The openers need nothing of the caller but its navigation, so a component can pass just that.
 */
type Host = Pick<CallerProps, 'navigation'>;

/** Today, as pages of the backend are told it. */
function dayQuery(): string {
  // Start and end carry the same moment, which names a single day.
  const day = getBusinessToday().getTime();
  return `startTime=${day}&endTime=${day}`;
}

/**
 * Spending and other income share one page; payType decides which of the two it lists.
 */
const openRecords = (host: Host, payType: string) =>
  navigatorTool.setProps(host).push('PublicWeb', {
    title: '收支记录',
    url: `app-sale-statistic-spend-record?payType=${payType}&${dayQuery()}`,
  });

/** The smallest of the full editions has the page only where its configuration says so. */
export const hasPerformancePage = (): boolean =>
  UserInfoManager.getInstance().getStallType() !== STALL_TYPE.BianJieBan ||
  configManager.getBianjieShowReport();

export function goBusinessPerformancePage(host: Host): void {
  // Asked again here because the opener for the stall's own profit calls this function without
  // asking first.
  if (!hasPerformancePage()) return;
  umAnalyticOnEvent('homeBatchSaleCountOnClick');
  navigatorTool.setProps(host).push('StatisticsWeb', { tab: 'batch' });
}

/**
 * Partial, because some types lead nowhere from here. The total receipt is among them:
 * HomeBusinessPanel handles it before it gets this far. A type without an entry is passed over
 * silently.
 */
const openers: Partial<Record<HomeBusinessType, (host: Host) => void>> = {
  [HomeBusinessType.total_revenue]: (host) => {
    umAnalyticOnEvent('homeTodayBusinessTotalFaceValueClick');
    navigatorTool.setProps(host).push('OrderManage', { type: 'day' });
  },
  [HomeBusinessType.total_spend]: (host) => openRecords(host, PAY_TYPE_KEY.OUTGOING),
  [HomeBusinessType.other_income]: (host) => openRecords(host, PAY_TYPE_KEY.INCOME),
  [HomeBusinessType.buyer_credit]: (host) => {
    umAnalyticOnEvent('homeTodayBusinessCreditValueClick');
    navigatorTool.setProps(host).push('TotalCreditList', { type: 1 });
  },
  [HomeBusinessType.history_repayment]: (host) => {
    umAnalyticOnEvent('homeToadyBusinessHistoryRepayClick');
    navigatorTool.setProps(host).push('RepayRecord', { type: 'home' });
  },
  // The page learns of the stall and the login as every page of the backend does.
  [HomeBusinessType.agency_earnings]: (host) => {
    umAnalyticOnEvent('agency_earnings_click');
    navigatorTool
      .setProps(host)
      .push('PublicWeb', { title: '代卖收益', url: `app-sale-statistic-dm-profit?${dayQuery()}` });
  },
  [HomeBusinessType.proprietary_earnings]: goBusinessPerformancePage,
};

/** Opens the screen that explains an amount of today. */
export const openBusinessFigure = (type: HomeBusinessType, host: Host): void => openers[type]?.(host);
