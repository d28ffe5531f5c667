import { screen } from '@testing-library/react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { comparePages } from '@/testing/comparePages';
import { fakeTime } from '@/testing/fakeTime';
import { type Counter, neverAnswer, openCounter, refuse } from '@/testing/openCounter';
import { firstPages, type Opening, openingsOf, openPage, pageNames } from '@/testing/pageOpenings';
import { readScreen } from '@/testing/readScreen';
import { UNKNOWN } from '../figure';
import { noteBooksChange } from '../http/booksRevision';
import { pageStack } from './pageEntries';
import type { RouteName } from './routes';

// What hasn't come is unknown: each page, with each of the requests that it sends while it opens refused or never
// answered, states nothing that it wouldn't state on a good network, and doesn't hide that something is missing.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/platform/contacts', () => ({ phoneContacts: { readAll: async () => undefined } }));
jest.mock('@/platform/webView', () => ({
  WebView: jest.requireActual('@/testing/HostedPage').HostedPage,
}));

const time = fakeTime();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
/** Longer than the client waits and tries again. */
const GIVEN_UP = 40_000;

/** Nobody misses what they bring. */
const trifles = [
  /^app\/log\//,
  // A bell or a shop without a number promises nothing.
  /^index\/(unReadCount|pendingReserveOrderCount)$|^sysNotice\/first$/,
  // Who may not know how the last fees were shared is asked to choose.
  /^storage\/last\/batch\/capitationWay\//,
  // The system's own view gives up some time, and then the app says so.
  /^\/privacy\.html$/,
];
/** They say themselves that something new couldn't be had. */
const hostedPages = /^\/(app|h5)-/;

/** What stands beside something else may come a moment later without a word. */
const sideShows = /^(category|customerCategory)\/list$|^index\/trend$|^stock\/batchProductStock$/;

const WAITING = 'nobody learns that something is on its way';
const SILENT = 'nobody learns that something is missing';
const OLD = 'nobody learns that it may be old';

let counter: Counter;
beforeAll(async () => {
  counter = await openCounter({ orders: 60 });
});

const open = (name: RouteName, opening: Opening, breakDown = () => {}) =>
  openPage(counter, time, name, opening, () => {
    toast.mockClear();
    breakDown();
  });

const isNotice = (text: string) => /系统繁忙|网络|加载|刷新|重试|稍候/.test(text);

/** Somebody who looks at the page learns that something hasn't come, or was told. */
function isTold(good: string[]): boolean {
  const { page, above } = readScreen();
  const isSign = (text: string) => isNotice(text) || text.includes(UNKNOWN);
  return (
    toast.mock.calls.length > 0 || [...page, ...above].some((text) => isSign(text) && !good.includes(text))
  );
}

/** What is wrong with the page that is open, held against the good one. */
function findFaults(name: RouteName, good: string[]): string[] {
  const { wrong, isLess } = comparePages(readScreen().page, good);
  const isOpen = pageStack().some(({ routeName }) => routeName === name);
  const lies = isOpen ? wrong.filter((text) => !isNotice(text)) : [];
  return isLess && !isTold(good) ? [...lies, SILENT] : lies;
}

/** The same while the answer may still come: then a sign that the page loads will do. */
function findEarlyFaults(path: string, name: RouteName, good: string[]): string[] {
  const faults = findFaults(name, good);
  if (!faults.includes(SILENT)) return faults;
  const isLate =
    sideShows.test(path) || hostedPages.test(path) || screen.queryAllByRole('progressbar').length > 0;
  return [...faults.filter((fault) => fault !== SILENT), ...(isLate ? [] : [WAITING])];
}

async function findFaultsWithout(path: string, name: RouteName, opening: Opening, good: string[]) {
  const faults: string[] = [];
  await open(name, opening, () => counter.breakDown(path, refuse));
  faults.push(...findFaults(name, good));
  const isShown = readScreen().page.join() !== good.join();
  await open(name, opening, () => counter.breakDown(path, neverAnswer));
  faults.push(...findEarlyFaults(path, name, good));
  await time.pass(counter, GIVEN_UP);
  faults.push(...findFaults(name, good));
  if (!isShown || hostedPages.test(path)) return faults;
  // What was true before something else was booked may stay, if the page says so.
  const { comeBack } = await open(name, opening);
  const sent = counter.requests.length;
  counter.breakDown(path, neverAnswer);
  noteBooksChange();
  await comeBack();
  await time.pass(counter, GIVEN_UP);
  const isAsked = counter.requests.slice(sent).some((request) => request.path === path);
  if (isAsked && !isTold(good)) faults.push(OLD);
  return faults;
}

async function expectNoFaults(name: RouteName, openings: Opening[]): Promise<void> {
  const faults = new Map<string, string[]>();
  for (const opening of openings) {
    const { asked } = await open(name, opening);
    const good = readScreen().page;
    expect(good).not.toContain('页面出错了');
    for (const path of asked) {
      if (trifles.some((trifle) => trifle.test(path))) continue;
      const found = await findFaultsWithout(path, name, opening, good);
      if (found.length > 0) faults.set(path, [...new Set([...(faults.get(path) ?? []), ...found])]);
    }
  }
  expect(Object.fromEntries(faults)).toEqual({});
}

test.each(firstPages)('Tabbar, %s', (_, opening) => expectNoFaults('Tabbar', [opening]));
test.each(pageNames)('%s', (name) => expectNoFaults(name, openingsOf(counter, name)));
