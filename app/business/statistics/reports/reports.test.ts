import dayjs from 'dayjs';
import { appContext } from '@/core/context/appContext';
import { setUpStall } from '@/testing/setUpStall';
import { getReportsAddress, getReportUrl } from './StatementCenter';
import { getStatisticsAddress } from './StatisticsWeb';
import { describePeriod, openedPeriod } from './sharedPeriod';

const queryOf = (address: string) => address.slice(address.indexOf('?') + 1);

test('the pages are told what they show, and of which stall', () => {
  appContext.type = 2;
  setUpStall({ onlineRepay: 'true' }, { saleType: 3, businessHours: 4 });
  expect(queryOf(getReportsAddress())).toBe('saleType=3&hasClasses=false&businessHours=4&onlineRepay=true');
  expect(queryOf(getStatisticsAddress({ time: 'month', tab: 'batch' }))).toBe(
    `saleType=3&newUser=false&chargeOrderFeeTitle=${encodeURIComponent('三轮车费')}&selectTime=month&tab=batch&businessHours=4&onlineRepayFlag=true&openType=app`,
  );
});

test.each([
  ['FinanceWeb', 'app-profit', 'app-profit?businessHours=4'],
  ['FinanceWeb', 'app-profit?a=1', 'app-profit?a=1&businessHours=4'],
  ['FinanceWeb', 'app-profit?businessHours=2', 'app-profit?businessHours=2'],
  ['PublicWeb', '', ''],
])('%s is opened with "%s" as "%s"', (routeName, url, expected) => {
  setUpStall({}, { businessHours: 4 });
  expect(getReportUrl(routeName, url)).toBe(expected);
});

test('a summary is shared for the stall’s day, a month, or not at all', () => {
  jest.useFakeTimers({ now: new Date('2026-02-01T03:00') });
  setUpStall({}, { businessHours: 4 });
  expect(describePeriod(openedPeriod() ?? {})).toBe('2026-01-31');
  expect(describePeriod(openedPeriod('month') ?? {})).toBe('2026-02-01至2026-02-28');
  expect(openedPeriod('year')).toBeUndefined();
  // The page has told of no period.
  expect(describePeriod({})).toBe(dayjs().format('YYYY-MM-DD'));
  jest.useRealTimers();
});
