import dayjs from 'dayjs';
import { fakeTime } from '@/testing/fakeTime';
import { type Counter, openCounter } from '@/testing/openCounter';
import { firstPages, type Opening, openingsOf, openPage, pageNames } from '@/testing/pageOpenings';
import { readScreen } from '@/testing/readScreen';
import type { RouteName } from './routes';

// Backends that grew over the years send nothing as null, as an empty text or not at all, numbers and times as texts, and a
// null in a list where a record got lost. No page tells these forms apart, fails, or shows what no user should read.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/platform/contacts', () => ({ phoneContacts: { readAll: async () => undefined } }));
jest.mock('@/platform/webView', () => ({
  WebView: jest.requireActual('@/testing/HostedPage').HostedPage,
}));

const time = fakeTime();

/** What a field is sent as; undefined leaves it out. */
type Form = (value: unknown, name: string) => unknown;

/** They are always there, also where there is nothing else to tell, and so are the rights of whoever is logged in. */
const isNeeded = (name: string) => /(^id|Id|ID|Uid|uuid|No|Key|code|Code|CodeList|packKind)$/.test(name);

/** Without all that isn't needed. An empty list is never sent as a text. */
const withNothingAs =
  (nothing: unknown): Form =>
  (value, name) => {
    const isFull = typeof value === 'object' && value !== null && Object.keys(value).length > 0;
    if (isFull || isNeeded(name)) return value;
    return nothing === '' && Array.isArray(value) ? value : nothing;
  };
const asText: Form = (value) => (typeof value === 'number' ? String(value) : value);
const asDate: Form = (value, name) =>
  typeof value === 'number' && value > 1e12 && /time|date/i.test(name)
    ? dayjs(value).format('YYYY-MM-DD HH:mm:ss')
    : value;
const withNull: Form = (value) => (Array.isArray(value) ? [null, ...value, null] : value);

function reshape(value: unknown, form: Form): unknown {
  if (Array.isArray(value)) return value.map((entry) => reshape(entry, form));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [name, form(reshape(member, form), name)]),
  );
}

let counter: Counter;
let form: Form | undefined;
beforeAll(async () => {
  counter = await openCounter({ orders: 60 });
  const network = jest.mocked(fetch);
  const answer = network.getMockImplementation() as typeof fetch;
  network.mockImplementation(async (...request) => {
    const response = await answer(...request);
    if (!form || !response.headers.get('Content-Type')?.includes('json')) return response;
    const { data, ...reply } = await response.json();
    return Response.json({ ...reply, ...(reshape({ data }, form) as object) });
  });
});

async function read(name: RouteName, opening: Opening, as?: Form): Promise<string[]> {
  form = undefined;
  await openPage(counter, time, name, opening, () => {
    form = as;
  });
  return readScreen().page;
}

async function expectSamePages(name: RouteName, openings: Opening[]): Promise<void> {
  for (const opening of openings) {
    const good = await read(name, opening);
    expect(await read(name, opening, asText)).toEqual(good);
    expect(await read(name, opening, withNull)).toEqual(good);
    expect(await read(name, opening, asDate)).toEqual(good);
    const bare = await read(name, opening, withNothingAs(undefined));
    expect(bare.filter((text) => /undefined|null|NaN|\[object|Invalid|页面出错了/.test(text))).toEqual([]);
    expect(await read(name, opening, withNothingAs(null))).toEqual(bare);
    expect(await read(name, opening, withNothingAs(''))).toEqual(bare);
  }
}

test.each(firstPages)('Tabbar, %s', (_, opening) => expectSamePages('Tabbar', [opening]));
test.each(pageNames)('%s', (name) => expectSamePages(name, openingsOf(counter, name)));
