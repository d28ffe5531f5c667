/*
 * Opens pages first with no reply form set and then in each of the other forms, and compares what
 * `readScreen` finds on the page. The counter and `sendAs` are set up once and shared, so `read`
 * sets the form anew each time.
 */
import { fakeTime } from '@/testing/fakeTime';
import { type Counter, openCounter } from '@/testing/openCounter';
import { firstPages, type Opening, openingsOf, openPage, pageNames } from '@/testing/pageOpenings';
import { readScreen } from '@/testing/readScreen';
import { bareForms, fullForms, isGarbage, type ReplyForm, reshapeReplies } from '@/testing/replyForms';
import type { RouteName } from './routes';

// Each page shows the same in whichever form the backend sends it.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/platform/contacts', () => ({ phoneContacts: { readAll: async () => undefined } }));
jest.mock('@/platform/webView', () => ({
  WebView: jest.requireActual('@/testing/HostedPage').HostedPage,
}));

const time = fakeTime();
let counter: Counter;
let sendAs: ReturnType<typeof reshapeReplies>;
beforeAll(async () => {
  counter = await openCounter({ orders: 60 });
  sendAs = reshapeReplies();
});

async function read(name: RouteName, opening: Opening, form?: ReplyForm): Promise<string[]> {
  // Drops the form left by the read before; the new one is set only in the callback given to
  // `openPage`.
  sendAs();
  await openPage(counter, time, name, opening, () => sendAs(form));
  return readScreen().page;
}

async function expectSamePages(name: RouteName, openings: Opening[]): Promise<void> {
  for (const opening of openings) {
    const good = await read(name, opening);
    for (const form of fullForms) expect(await read(name, opening, form)).toEqual(good);
    // Bare replies aren't held against `good`: the first, once free of garbage, is the measure for
    // the others.
    const [first, ...others] = bareForms;
    const bare = await read(name, opening, first);
    expect(bare.filter(isGarbage)).toEqual([]);
    for (const form of others) expect(await read(name, opening, form)).toEqual(bare);
  }
}

test.each(firstPages)('Tabbar, %s', (_, opening) => expectSamePages('Tabbar', [opening]));
// Openings are worked out inside the test, as `counter` is still unset while the table is built.
test.each(pageNames)('%s', (name) => expectSamePages(name, openingsOf(counter, name)));
