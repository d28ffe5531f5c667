import { join } from 'node:path';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { type Backend, type BackendOptions, createBackend } from '../../backend/createBackend';
import { startServer } from '../../backend/server';
import moveToNoon, { noonZone } from '../../scripts/lib/noonZone';
import { noteMessages } from './messages';
import { steadyTaps } from './steadyTaps';

moveToNoon();

/** `ROUGH=0 npx tsx --test e2e/…` runs tests against a backend that leaves out what it may. */
const rough = process.env.ROUGH ? Number(process.env.ROUGH) : undefined;
export const webFolder = process.env.WEB_FOLDER ?? join(__dirname, '..', '..', 'dist', 'web');

export interface AppUnderTest {
  page: Page;
  context: BrowserContext;
  backend: Backend;
  address: string;
  /** The SMS code that was sent last to a phone number. */
  smsCode: (phone: string) => string;
  close: () => Promise<void>;
}

export interface OpenOptions extends BackendOptions {
  width?: number;
  height?: number;
  query?: string;
  /** Where the built app lies. */
  folder?: string;
}

let browser: Promise<Browser> | undefined;
let users = 0;

/** The tests of a file share a browser; each has a profile of its own in it. */
function takeBrowser(): Promise<Browser> {
  users += 1;
  browser ??= chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: [
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      '--no-first-run',
    ],
  });
  return browser;
}

/** Closes the browser unless the next test takes it in a moment. */
function leaveBrowser(): void {
  users -= 1;
  setTimeout(async () => {
    if (users > 0) return;
    const unused = browser;
    browser = undefined;
    await (await unused)?.close();
  }, 200);
}

/** What a phone tells the app about itself. */
const phone = { deviceScaleFactor: 2, hasTouch: true, isMobile: true, locale: 'zh-CN', timezoneId: noonZone };

/** A page on which tests can run functions and tap. */
export async function newPage(context: BrowserContext): Promise<Page> {
  context.setDefaultTimeout(30_000);
  // Functions that run in the page keep the marks of names that the TypeScript loader gave them.
  await context.addInitScript('globalThis.__name ??= (named) => named');
  await context.addInitScript(noteMessages);
  const page = await context.newPage();
  await steadyTaps(context, page);
  return page;
}

/** Opens the built browser app in a phone-sized window, against a backend of its own. */
export async function openApp({
  width = 390,
  height = 844,
  query = '',
  folder = webFolder,
  ...options
}: OpenOptions = {}): Promise<AppUnderTest> {
  const backend = createBackend({ rough, ...options });
  const server = await startServer(backend, folder, 0);
  const context = await (await takeBrowser()).newContext({
    ...phone,
    viewport: { width, height },
  });
  const page = await newPage(context);
  const close = async () => {
    await context.close();
    leaveBrowser();
    await server.close();
  };
  try {
    await page.goto(`${server.address}/index.html${query}`);
  } catch (error) {
    // An open browser would keep the test run from ending.
    await close();
    throw error;
  }
  return {
    page,
    context,
    backend,
    address: server.address,
    smsCode: (phone) => {
      const sent = backend.state.smsCodes.get(phone);
      if (!sent) throw new Error(`No SMS code was sent to ${phone}`);
      return sent.code;
    },
    close,
  };
}

/** The phone of somebody else at the same stall. */
export async function openOtherPhone(app: AppUnderTest): Promise<AppUnderTest> {
  const context = await app.context.browser()?.newContext({ ...phone, viewport: app.page.viewportSize() });
  if (!context) throw new Error('The browser is closed');
  const page = await newPage(context);
  await page.goto(`${app.address}/index.html`);
  return { ...app, page, context, close: () => context.close() };
}
