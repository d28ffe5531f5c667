/*
 * Checks a receipt's credit lines and the shortening of names, with both print switches stubbed
 * through `print`.
 */
import { configManager } from '../login/config/configManager';
import { showBeforeAndeNowCredit, strSplit } from './orderDisplay';

const print = (before: boolean, total: boolean) => {
  jest.spyOn(configManager, 'getShowPrintBeforeCredit').mockReturnValue(before);
  jest.spyOn(configManager, 'getEnablePrintBuyerTotalCredit').mockReturnValue(total);
};

// A missing credit now counts as 0, so 30 and undefined print the same as 30 and 0. Equal amounts
// drop the earlier line.
test.each([
  [0, 0, '', ''],
  [0, 50, '前欠金额：0', '总欠金额：50'],
  [80, 80, '', '总欠金额：80'],
  [30, 0, '前欠金额：30', '总欠金额：0'],
  [30, undefined, '前欠金额：30', '总欠金额：0'],
  [undefined, 12.5, '', '总欠金额：12.5'],
])('credit %p before and %p now', (before, now, previousCreditInfo, totalCreditInfo) => {
  print(true, true);
  const show = previousCreditInfo || totalCreditInfo;
  expect(showBeforeAndeNowCredit(before, now)).toEqual({ show, previousCreditInfo, totalCreditInfo });
});

test('each credit line has its own switch', () => {
  print(false, true);
  expect(showBeforeAndeNowCredit(30, 50).show).toBe('总欠金额：50');
  print(true, false);
  expect(showBeforeAndeNowCredit(30, 50)).toMatchObject({ show: '前欠金额：30', totalCreditInfo: '' });
});

test('shortens names', () => {
  expect(strSplit('一二三四五六七八九十', 10)).toBe('一二三四五六七八九十');
  // The mark comes on top of the length: eleven characters become ten and the dots.
  expect(strSplit('一二三四五六七八九十甲', 10)).toBe('一二三四五六七八九十...');
  expect(strSplit(undefined, 10)).toBe('');
});
