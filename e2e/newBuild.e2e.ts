/*
 * Checks when the app fetches its scripts and icons, and what it does when they are gone. Each
 * test gets an app of its own and logs in only after its measuring or its routes are set up, since
 * the login sets off much of the fetching. What has arrived is read from the browser's resource
 * timing and compared with the build folder or with a list of icons. The last test breaks one
 * script and alters the index page, as if another build had been put in place.
 */
import assert from 'node:assert/strict';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { type AppUnderTest, openApp, webFolder } from './support/app';
import { logIn } from './support/logIn';
import { openTab } from './support/openEntry';
import { settled } from './support/stillness';
import { untilEqual } from './support/until';

// The app stays open for days, and overnight a new build takes the place of its files.

const SCRIPTS = '/_expo/static/js/web/';

let app: AppUnderTest;
let page: Page;
/** Without the mark of its content. */
const nameOf = (address: string) =>
  address
    .split('/')
    .at(-1)
    ?.replace(/-[0-9a-f]+\.js$/, '') ?? '';
const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * File names without their folders, of everything the page has loaded so far.
 */
const fetched = () =>
  page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name.split('/').at(-1)));

beforeEach(async () => {
  app = await openApp({ orders: 5 });
  page = app.page;
});
afterEach(() => app.close());

test('all code is there before anybody needs it, but for what only others use', async () => {
  const all = readdirSync(join(webFolder, SCRIPTS)).filter((file) => file.endsWith('.js'));
  // The browser keeps a limited number of these entries and drops the rest, which would make
  // fetched files look missing.
  await page.evaluate(() => performance.setResourceTimingBufferSize(1000));
  await logIn(app, '13800000001');
  await untilEqual(async () => {
    const there = new Set(await fetched());
    // Compared with the mark of the content still on; it is taken off only for the list of what is
    // missing.
    return all.filter((file) => !there.has(file)).map(nameOf);
  }, ['CashierHome', 'Gallery', 'MiniHomeServices', 'SaleManagerHome', 'SupplierManagerHome']);
});

test('the icons of pages that nobody has opened are there, too, though the configuration comes late', async () => {
  await page.evaluate(() => performance.setResourceTimingBufferSize(1000));
  const icons = ['icon_stall_avatar_green.', 'icon_employee_green.', 'bg_num_default.'];
  const areThere = (...names: string[]) =>
    untilEqual(async () => {
      const there = await fetched();
      return names.filter((icon) => !there.some((name) => name?.startsWith(icon)));
    }, []);
  // The configuration is held back until the icons have arrived. If they needed it, each would
  // wait for the other and the test would fail.
  await page.route('**/config/app', async (route) => {
    await areThere(...icons);
    await route.continue();
  });
  await logIn(app, '13800000001');
  // It names those of the ways to pay.
  await areThere('wechat_chosen.');
  const late: string[] = [];
  // Listens only from here on, so the early fetches don't count as late ones.
  page.on('request', (request) => {
    if (icons.some((icon) => request.url().includes(`/${icon}`))) late.push(request.url());
  });
  await openTab(page, '我的');
  await page.getByText('人员管理').waitFor();
  await settled(page);
  assert.deepEqual(late, []);
});

test('the app opens anew once its files have been replaced', async () => {
  // The new build has none of the old files, and its page names others.
  await page.route(`**${SCRIPTS}*`, (route) =>
    /goToCounter/.test(route.request().url()) ? route.abort() : route.continue(),
  );
  await page.route('**/index.html*', async (route) => {
    // Loading the page as a document gets the real one. Only a request made by the running app is
    // told of `index-0.js`, a script it doesn't know.
    if (route.request().resourceType() === 'document') return route.continue();
    const answer = await route.fetch();
    return route.fulfill({
      response: answer,
      body: (await answer.text()).replace(/index-\w+\.js/, 'index-0.js'),
    });
  });
  await logIn(app, '13800000001');
  // Waits from before the tap, as the page may have loaded again by the time the tap is done.
  const openedAnew = page.waitForEvent('load');
  await button('开单').tap();
  await openedAnew;
  // The app that has opened anew needs the script that was blocked, or this tap would fail like
  // the first.
  await page.unrouteAll();
  await button('开单').tap();
  await page.getByPlaceholder(/搜/).waitFor();
  assert.equal(await page.getByText('网络异常,请稍后重试').count(), 0);
});
