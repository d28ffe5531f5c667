import { readFileSync } from 'node:fs';
import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';
import { type AppUnderTest, type OpenOptions, openApp } from '../e2e/support/app';
import { logIn } from '../e2e/support/logIn';
import { openEntry, openTab } from '../e2e/support/openEntry';
import { settled } from '../e2e/support/stillness';
import { enterFigures, Thumbs } from '../e2e/support/thumbs';
import { timeEvents } from '../e2e/support/timeEvents';
import { afterTap, type Sight, slowDown, tapUntil, type Visit, visit, watchedPage } from './lib/timing';

const RUNS = 5;
/** In milliseconds. */
const ANSWERS_AFTER = 150;
const webFolder = process.env.WEB_FOLDER ?? join(__dirname, '..', 'dist', 'web');

const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1] ?? Number.NaN;

interface Start {
  /** The browser has just been started; otherwise the page was open before and is loaded again. */
  isCold: boolean;
  rate: number;
  /** Somebody who has logged in before, and the figure that his home page ends with. */
  home?: { phone: string; figure: RegExp };
}

/** The login screen, or the home of somebody who has logged in before. */
async function firstScreen({ isCold, rate, home }: Start): Promise<Visit> {
  const app = await openApp({ orders: 60 });
  const sight: Sight = { selector: '[placeholder="请输入验证码"]' };
  if (home) {
    await logIn(app, home.phone);
    sight.selector = '#root';
    sight.text = (await app.page.getByText(home.figure).first().textContent()) ?? '';
  }
  const page = await watchedPage(app, sight);
  // The browser keeps compiled scripts from the third visit on.
  if (!isCold) for (let before = 1; before <= 3; before += 1) await visit(app, page);
  await slowDown(app, page, rate);
  const time = await visit(app, page);
  await app.close();
  return time;
}

const button = ({ page }: AppUnderTest, name: string) => page.getByRole('button', { name, exact: true });

/** From the tap on 开单 to the goods on show. */
async function counter(options: OpenOptions): Promise<number> {
  const app = await openApp(options);
  await logIn(app, '13800000001');
  const time = await afterTap(app, button(app, '开单'), { selector: '[data-testid="goods"]' });
  await app.close();
  return time;
}

interface Way {
  phone: string;
  tab?: '管理' | '我的';
  /** The last one is measured. */
  taps: (string | RegExp)[];
  /** What it has been tapped for. */
  text: string;
  options?: OpenOptions;
  /** What the tap itself moves has come to rest before the answer is there, as with a real backend. */
  isFar?: boolean;
}

function moveAway({ backend }: AppUnderTest): void {
  const { fetch } = backend;
  backend.fetch = async (request) => {
    await wait(ANSWERS_AFTER);
    return fetch(request);
  };
}

/** From the tap that opens a page to what it shows. */
async function wayTo({ phone, tab, taps, text, options, isFar }: Way): Promise<number> {
  const app = await openApp(options);
  await logIn(app, phone);
  if (tab) await openTab(app.page, tab);
  const targets = taps.map((name) =>
    app.page
      .getByRole('button', { name })
      .or(app.page.getByRole('tab', { name }))
      .or(app.page.getByRole('search', { name }))
      .first(),
  );
  const last = targets.pop();
  if (!last) throw new Error('Nothing is tapped');
  for (const target of targets) {
    await target.tap();
    await settled(app.page);
  }
  await last.waitFor();
  await settled(app.page);
  if (isFar) moveAway(app);
  const time = await afterTap(app, last, { selector: '#root', text });
  await app.close();
  return time;
}

/** From the tap on 开单 to goods that can be tapped, with a backend as far away as a real one. */
async function wayToGoods(): Promise<number> {
  const app = await openApp();
  await logIn(app, '13800000001');
  await button(app, '开单').waitFor();
  // The home page has its own data by then, and the code of the counter.
  await app.page.waitForLoadState('networkidle');
  moveAway(app);
  const { whole } = await tapUntil(app, button(app, '开单'), {
    selector: '[data-testid="goods"]',
    isInReach: true,
  });
  await app.close();
  return whole;
}

/** A sale: from 下单 to the pay screen, a key there, and from 收银 to the next customer. */
async function sale(): Promise<Record<'order' | 'key' | 'payment', number>> {
  const app = await openApp();
  await logIn(app, '13800000001');
  await button(app, '开单').tap();
  await app.page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0', '0');
  await app.page.getByRole('button', { name: /选好了/ }).tap();
  const order = await afterTap(app, button(app, '下单'), {
    selector: '[data-testid="keys"]',
    path: '/order/add',
  });
  await app.page.waitForTimeout(500);
  const thumbs = await Thumbs.over(app, app.page.getByTestId('keys'));
  const key = median(await thumbs.onSlowPhone(app, () => thumbs.type(...'1234567')));
  // What the goods cost.
  await thumbs.type('AC', '9', '0');
  const payment = await afterTap(app, button(app, '收银'), {
    selector: 'button',
    text: '(0种)',
    path: '/normalCashier',
  });
  await app.close();
  return { order, key, payment };
}

/** From a letter of a search in the own stock of a large stall to what it finds: the first one, and those after it. */
async function search(): Promise<Record<'first' | 'next', number>> {
  const app = await openApp(goods);
  const { page } = app;
  await logIn(app, stockOwner.phone);
  await openTab(page, '管理');
  await page.getByRole('button', { name: /^入库-货品/ }).tap();
  await page.getByText('搜货品', { exact: true }).tap();
  await settled(page);
  const times = await timeEvents(page, 'input');
  await slowDown(app, page, 4);
  for (const letter of '白菜1') {
    await page.keyboard.insertText(letter);
    await page.waitForTimeout(500);
  }
  const [first = Number.NaN, ...next] = await times.jsonValue();
  await app.close();
  return { first, next: median(next) };
}

/** How many tasks of more than 50 ms there are while a finger goes through the orders of a large stall. */
async function longTasks(): Promise<number> {
  const app = await openApp({ orders: 5000 });
  const { page } = app;
  await logIn(app, '13800000001');
  await openEntry(page, '管理', '订单管理');
  await page.getByTestId('order-row').first().waitFor();
  await page.waitForTimeout(1000);
  const tasks = await page.evaluateHandle(() => {
    const durations: number[] = [];
    new PerformanceObserver((list) => {
      for (const { duration } of list.getEntries()) durations.push(duration);
    }).observe({ type: 'longtask' });
    return durations;
  });
  await slowDown(app, page, 4);
  const finger = await app.context.newCDPSession(page);
  for (let swipe = 0; swipe < 20; swipe += 1) {
    await finger.send('Input.synthesizeScrollGesture', {
      x: 200,
      y: 750,
      yDistance: -500,
      speed: 1500,
      gestureSourceType: 'touch',
    });
  }
  const count = await tasks.evaluate(({ length }) => length);
  await app.close();
  return count;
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

async function repeat<Value>(measure: () => Promise<Value>, runs: number): Promise<Value[]> {
  const values: Value[] = [];
  for (let run = 0; run < runs; run += 1) values.push(await measure());
  return values;
}

const print = (name: string, unit: string, goal: string, values: number[]) =>
  console.log(`${name.padEnd(62)}${`${Math.round(median(values))} ${unit}`.padStart(9)}   ${goal}`);

/** For runs that measure several times at once. */
const partPrinter =
  <Part extends string>(runs: readonly Record<Part, number>[]) =>
  (name: string, goal: string, part: Part) =>
    print(
      name,
      'ms',
      goal,
      runs.map((run) => run[part]),
    );

const wholeOf = async (start: Start): Promise<number> => (await firstScreen(start)).whole;

const row = async (
  name: string,
  unit: string,
  goal: string,
  measure: () => Promise<number>,
  runs = RUNS,
): Promise<void> => print(name, unit, goal, await repeat(measure, runs));

const homes = {
  "an owner's": { phone: '13800000001', figure: /^\([1-9]\d*单\)$/ },
  "the smallest edition's": { phone: '13800000011', figure: /\([1-9]\d*人\)$/ },
};

const goods = { goods: 5000 };
const orders = { orders: 5000 };
const stockOwner = { phone: '13800000015', options: goods };

/** Each after its data, with the CPU slowed four times. */
const ways: Record<string, Way> = {
  'Catalogue of 5,000 goods': { ...stockOwner, tab: '我的', taps: [/^货品管理/], text: '大白菜' },
  'Form of its first goods': {
    ...stockOwner,
    tab: '我的',
    text: '包装类型',
    taps: [/^货品管理/, /^小白菜/],
  },
  'Own stock of 5,000 goods': { ...stockOwner, tab: '管理', taps: [/^入库-货品/], text: '大白菜' },
  'Form for what has come in': {
    ...stockOwner,
    tab: '管理',
    text: '总成本',
    taps: [/^入库-货品/, '新增入库'],
  },
  'Batch after 5,000 orders': {
    phone: '13800000001',
    options: orders,
    tab: '管理',
    text: '合计总数',
    taps: [/^入库-批次/, /0004/],
  },
  'Shift with its share of 5,000 orders': {
    phone: '13800000002',
    options: orders,
    text: '班次实收',
    taps: [/票面总额/],
  },
};

/** The same way, to what is narrowed down on the page. */
const searches: Record<string, Way> = {
  'Search among the 5,000 goods of the catalogue': {
    ...stockOwner,
    tab: '我的',
    isFar: true,
    text: '山东黄心土豆精品',
    taps: [/^货品管理/, '搜索', /^黄$/],
  },
  'Category of 5,000 own goods': {
    ...stockOwner,
    tab: '管理',
    isFar: true,
    text: '1.土豆',
    taps: [/^入库-货品/, '根茎'],
  },
};

async function main() {
  console.log(`Medians of ${RUNS} runs${' '.repeat(52)}now   goal`);
  await row('Login screen on show, browser just started', 'ms', '', () => wholeOf({ isCold: true, rate: 1 }));
  await row('The same, CPU slowed 4 times', 'ms', '', () => wholeOf({ isCold: true, rate: 4 }));
  await row('Login screen loaded again, slowed 4 times', 'ms', '400 ms', () =>
    wholeOf({ isCold: false, rate: 4 }),
  );
  for (const [whose, home] of Object.entries(homes)) {
    const printHome = partPrinter(await repeat(() => firstScreen({ isCold: false, rate: 4, home }), RUNS));
    printHome(`Figures of ${whose} home, loaded again, slowed 4 times`, '', 'whole');
    printHome('The same after their data', '400 ms', 'afterData');
  }
  await row('Counter on show after its data, slowed 4 times', 'ms', '400 ms', () => counter({}));
  await row('The same with 5,000 goods and 20,000 buyers', 'ms', '400 ms', () =>
    counter({ goods: 5000, buyers: 20_000 }),
  );
  await row(
    `From 开单 to goods in reach, answers after ${ANSWERS_AFTER} ms, slowed`,
    'ms',
    '600 ms',
    wayToGoods,
  );
  for (const [name, way] of Object.entries(ways)) await row(name, 'ms', '400 ms', () => wayTo(way));
  for (const [name, way] of Object.entries(searches)) await row(name, 'ms', '100 ms', () => wayTo(way));
  const sales = await repeat(sale, RUNS);
  const printSale = partPrinter(sales);
  printSale('From 下单 to the pay screen after the answer, slowed 4 times', '400 ms', 'order');
  printSale('From 收银 to the next customer, the same way', '400 ms', 'payment');
  printSale('Key on show at the pay screen, slowed 4 times', '50 ms', 'key');
  const printSearch = partPrinter(await repeat(search, RUNS));
  printSearch('First letter of a search among 5,000 own goods, slowed 4 times', '100 ms', 'first');
  printSearch('Each letter after it', '100 ms', 'next');
  await row('Key on show, slowed 4 times', 'ms', '50 ms', key);
  await row('Tasks over 50 ms while 5,000 orders scroll, slowed 4 times', '', '0', longTasks);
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
