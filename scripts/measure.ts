import { readFileSync } from 'node:fs';
import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Page } from 'playwright-core';
import { type AppUnderTest, type OpenOptions, openApp } from '../e2e/support/app';
import { logIn } from '../e2e/support/logIn';
import { Thumbs } from '../e2e/support/thumbs';

const RUNS = 5;
const webFolder = process.env.WEB_FOLDER ?? join(__dirname, '..', 'dist', 'web');

const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1] ?? Number.NaN;

async function slowDown({ context }: AppUnderTest, page: Page, rate: number): Promise<void> {
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate });
}

/** A page that tells when a text is on show. To ask it would take its time. */
async function watchedPage({ context }: AppUnderTest, text: string): Promise<Page> {
  const page = await context.newPage();
  await page.addInitScript((wanted) => {
    const look = () =>
      requestAnimationFrame(() => {
        if (!document.getElementById('root')?.textContent?.includes(wanted)) look();
        else requestAnimationFrame(() => console.debug(`shown ${performance.now()}`));
      });
    look();
  }, text);
  return page;
}

/** From the page's first byte until its text is on show. */
async function visit({ address }: AppUnderTest, page: Page): Promise<number> {
  const shown = page.waitForEvent('console', (message) => message.text().startsWith('shown '));
  await page.goto(`${address}/index.html`, { waitUntil: 'commit' });
  return Number((await shown).text().slice(6));
}

interface Start {
  /** The browser has just been started; otherwise the page was open before and is loaded again. */
  isCold: boolean;
  rate: number;
  phone?: string;
}

/** The login screen, or the home of somebody who has logged in before. */
async function firstScreen({ isCold, rate, phone }: Start): Promise<number> {
  const app = await openApp();
  if (phone) await logIn(app, phone);
  const text = phone ? '开单' : '获取验证码';
  await app.page.getByText(text, { exact: true }).waitFor();
  const page = await watchedPage(app, text);
  // The browser keeps compiled scripts from the third visit on.
  if (!isCold) for (let before = 1; before <= 3; before += 1) await visit(app, page);
  await slowDown(app, page, rate);
  const time = await visit(app, page);
  await app.close();
  return time;
}

/** From the tap on 开单 to the goods on show, without the time that the backend's answers take to arrive. */
async function counter(options: OpenOptions): Promise<number> {
  const app = await openApp(options);
  await logIn(app, '13800000001');
  const button = app.page.getByRole('button', { name: '开单', exact: true });
  await button.waitFor();
  await slowDown(app, app.page, 4);
  await app.page.evaluate(() => {
    document.addEventListener('pointerdown', () => performance.mark('tapped'), { once: true, capture: true });
    const look = () => {
      if (document.querySelector('[data-testid="goods"]'))
        requestAnimationFrame(() => performance.mark('goods'));
      else requestAnimationFrame(look);
    };
    look();
  });
  await button.tap();
  await app.page.waitForFunction(() => performance.getEntriesByName('goods').length > 0);
  const time = await app.page.evaluate(() => {
    const at = (name: string) => performance.getEntriesByName(name)[0]?.startTime ?? Number.NaN;
    const answers = performance
      .getEntriesByType('resource')
      .filter(
        (entry) =>
          entry.name.includes('/vrn-') && entry.startTime >= at('tapped') && entry.startTime < at('goods'),
      );
    const waited = Math.max(0, ...answers.map((entry) => (entry as PerformanceResourceTiming).responseEnd));
    return at('goods') - Math.max(at('tapped'), waited);
  });
  await app.close();
  return time;
}

async function key(): Promise<number> {
  const app = await openApp({ query: '?gallery' });
  await app.page.getByText('Number keyboard', { exact: true }).click();
  const thumbs = await Thumbs.over(app, app.page.getByTestId('keyboard'));
  const times = await thumbs.onSlowPhone(app, () => thumbs.type(...'1234567890'));
  await app.close();
  return median(times);
}

async function firstDownload(): Promise<number> {
  const page = readFileSync(join(webFolder, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/src="([^"]+\.js)"/g)].map(([, path]) => path ?? '');
  return scripts.reduce((sum, path) => sum + gzipSync(readFileSync(join(webFolder, path))).length, 0) / 1024;
}

async function wholeApp(): Promise<number> {
  const files = await readdir(join(webFolder, '_expo'), { recursive: true });
  const scripts = files.filter((name) => name.endsWith('.js'));
  return (
    scripts.reduce((sum, name) => sum + gzipSync(readFileSync(join(webFolder, '_expo', name))).length, 0) /
    1024
  );
}

async function row(name: string, unit: string, goal: string, measure: () => Promise<number>, runs = RUNS) {
  const values: number[] = [];
  for (let run = 0; run < runs; run += 1) values.push(await measure());
  console.log(`${name.padEnd(62)}${`${Math.round(median(values))} ${unit}`.padStart(9)}   ${goal}`);
}

async function main() {
  console.log(`Medians of ${RUNS} runs${' '.repeat(52)}now   goal`);
  await row('Login screen on show, browser just started', 'ms', '', () =>
    firstScreen({ isCold: true, rate: 1 }),
  );
  await row('The same, CPU slowed 4 times', 'ms', '', () => firstScreen({ isCold: true, rate: 4 }));
  await row('Login screen loaded again, slowed 4 times', 'ms', '400 ms', () =>
    firstScreen({ isCold: false, rate: 4 }),
  );
  await row('Home of a saved login loaded again, slowed 4 times', 'ms', '400 ms', () =>
    firstScreen({ isCold: false, rate: 4, phone: '13800000001' }),
  );
  await row('Counter on show after its data, slowed 4 times', 'ms', '400 ms', () => counter({}));
  await row('The same with 5,000 goods and 20,000 buyers', 'ms', '400 ms', () =>
    counter({ goods: 5000, buyers: 20_000 }),
  );
  await row('Key on show, slowed 4 times', 'ms', '50 ms', key);
  await row('Scripts before the first screen, gzipped', 'KB', '', firstDownload, 1);
  await row('All scripts, gzipped', 'KB', '', wholeApp, 1);
}

main().then(
  () => process.exit(0),
  (error: unknown) => {
    console.error(error);
    process.exit(1);
  },
);
