/*
 * Times the built web app in a browser and prints the median of each figure beside its goal. Three
 * tables, `starts`, `times` and `counts`, map a word for the command line to a function that
 * returns figures under their labels. `main` picks the wanted entries, `repeat` runs each of them
 * several times, and `judge` compares the median with the goal of the same label. Starts are
 * multiples of a bare page already, times are divided by one that `main` measures first, and
 * counts are taken as they are. Each timing opens an app of its own and closes it.
 */
import { readFileSync } from 'node:fs';
import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';
import { type AppUnderTest, type OpenOptions, openApp } from '../e2e/support/app';
import { logIn } from '../e2e/support/logIn';
import { openTab } from '../e2e/support/openEntry';
import { settled } from '../e2e/support/stillness';
import { enterFigures, Thumbs } from '../e2e/support/thumbs';
import { timeEvents } from '../e2e/support/timeEvents';
import { countGoals, startGoals, timeGoals } from './lib/goals';
import { longTasks } from './lib/longTasks';
import { afterTap, type Sight, slowDown, tapUntil, type Visit, visit, watchedPage } from './lib/timing';

const RUNS = 5;
/** In milliseconds. */
const ANSWERS_AFTER = 150;
const webFolder = process.env.WEB_FOLDER ?? join(__dirname, '..', 'dist', 'web');
const barePageFolder = join(__dirname, '..', 'dist', 'bare');

/**
 * Sorts the given array in place. Of an even number it takes the upper middle: the sixth smallest
 * of ten. An empty array gives NaN.
 */
const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1] ?? Number.NaN;

/** The browser has just been started; otherwise the page was open before and is loaded again. */
interface Start {
  isCold: boolean;
  rate: number;
}

/**
 * Uses up the app: it's closed at the end, so a caller can only read the returned times.
 */
async function start(app: AppUnderTest, sight: Sight, { isCold, rate }: Start): Promise<Visit> {
  const page = await watchedPage(app, sight);
  // It would fetch the code of all other pages meanwhile.
  await app.page.close();
  // The browser keeps compiled scripts from the third visit on.
  if (!isCold) for (let before = 1; before <= 3; before += 1) await visit(app, page);
  // The three visits before run at full speed; only the fourth, which is timed, is slowed.
  await slowDown(app, page, rate);
  const time = await visit(app, page);
  await app.close();
  return time;
}

/**
 * Shared by the bare page and the screens that are loaded again, so that dividing one by the other
 * compares like with like.
 */
const again: Start = { isCold: false, rate: 4 };

const barePage = async (how: Start): Promise<number> =>
  (await start(await openApp({ folder: barePageFolder }), { selector: '#root', text: '99' }, how)).whole;

const loginScreen = async (how: Start): Promise<number> =>
  (await start(await openApp({ orders: 60 }), { selector: '[placeholder="请输入验证码"]' }, how)).whole;

/** The first start of the login screen as a multiple of a bare page's, one right after the other. */
async function firstStart(rate: number): Promise<number> {
  const first: Start = { isCold: true, rate };
  const times: number[] = [];
  for (const open of [barePage, loginScreen]) {
    // The browser of the one before has closed by then.
    await wait(500);
    times.push(await open(first));
  }
  // The loop fills both in this order; NaN is there for the type. A bare page of 300 ms and a
  // login screen of 900 ms give 3.
  const [bare = Number.NaN, login = Number.NaN] = times;
  return login / bare;
}

/** The home of somebody who has logged in before, up to the figure that it ends with. */
async function home(phone: string, figure: RegExp): Promise<Visit> {
  const app = await openApp({ orders: 60 });
  await logIn(app, phone);
  // What the figure reads in this first visit is the text that the later ones wait for, so the
  // pattern must not match a figure that is still empty.
  const text = (await app.page.getByText(figure).first().textContent()) ?? '';
  return start(app, { selector: '#root', text }, again);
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
  // The old function is kept in a local, or the new one would call itself without end. Only
  // requests made after this are held back, so it's called just before the tap that counts.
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
  // A name may belong to a button, a tab or a search field. Locators look for their element only
  // when used, so those of pages not yet open can be made here.
  const targets = taps.map((name) =>
    app.page
      .getByRole('button', { name })
      .or(app.page.getByRole('tab', { name }))
      .or(app.page.getByRole('search', { name }))
      .first(),
  );
  // Taken off the list, so that the loop taps only the way there. With 货品管理 and 小白菜 the first tap
  // leads to the catalogue and the second is timed.
  const last = targets.pop();
  if (!last) throw new Error('Nothing is tapped');
  for (const target of targets) {
    await target.tap();
    await settled(app.page);
  }
  // The target has to be there and the page still before the clock starts, or the way there would
  // be part of the time.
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
async function sale(): Promise<Times> {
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
  // These digits serve the timing alone. The amount typed after them is the one that gets paid.
  const key = median(await thumbs.onSlowPhone(app, () => thumbs.type(...'1234567')));
  // What the goods cost.
  await thumbs.type('AC', '9', '0');
  const payment = await afterTap(app, button(app, '收银'), {
    selector: 'button',
    text: '(0种)',
    path: '/normalCashier',
  });
  await app.close();
  return {
    'From 下单 to the pay screen after the answer, slowed 4 times': order,
    'From 收银 to the next customer, the same way': payment,
    'Key on show at the pay screen, slowed 4 times': key,
  };
}

/** From a letter of a search in the own stock of a large stall to what it finds: the first one, and those after it. */
async function search(): Promise<Times> {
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
    // Gives the work of one letter time to end, so that it isn't counted with the next.
    await page.waitForTimeout(500);
  }
  // Read once, after the last letter. The first stands alone; of the two that follow, the median
  // is the slower one.
  const [first = Number.NaN, ...next] = await times.jsonValue();
  await app.close();
  return {
    'First letter of a search among 5,000 own goods, slowed': first,
    'Each letter after it': median(next),
  };
}

/**
 * Times the keyboard by itself in the gallery, without a login; `sale` times keys on the pay
 * screen.
 */
async function key(): Promise<number> {
  const app = await openApp({ query: '?gallery' });
  await app.page.getByText('Number keyboard', { exact: true }).click();
  const thumbs = await Thumbs.over(app, app.page.getByTestId('keyboard'));
  const times = await thumbs.onSlowPhone(app, () => thumbs.type(...'1234567890'));
  await app.close();
  return median(times);
}

/**
 * Adds up the scripts that the page loads by `src`, each gzipped by itself, in units of 1,024
 * bytes. The shared code, which the build moves into a meta tag, has no `src` and isn't counted.
 */
async function firstDownload(): Promise<number> {
  const page = readFileSync(join(webFolder, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/src="([^"]+\.js)"/g)].map(([, path]) => path ?? '');
  return scripts.reduce((sum, path) => sum + gzipSync(readFileSync(join(webFolder, path))).length, 0) / 1024;
}

/**
 * Takes in scripts that are loaded later, too. The names are relative to `_expo`, so that folder
 * is joined on again for reading.
 */
async function wholeApp(): Promise<number> {
  const files = await readdir(join(webFolder, '_expo'), { recursive: true });
  const scripts = files.filter((name) => name.endsWith('.js'));
  return (
    scripts.reduce((sum, name) => sum + gzipSync(readFileSync(join(webFolder, '_expo', name))).length, 0) /
    1024
  );
}

/**
 * Functions further up use these as well. That works because `main` is called at the end of the
 * file, when they have their values.
 */
const goods = { goods: 5000 };
const orders = { orders: 5000 };
const stockOwner = { phone: '13800000015', options: goods };

/**
 * The labels come from the goals, as `main` looks up a goal by the label of its figure. Rename one
 * in both places. A measurement returns just some of them, hence `Partial`.
 */
type Starts = Partial<Record<keyof typeof startGoals, number>>;
type Times = Partial<Record<keyof typeof timeGoals, number>>;
type Counts = Partial<Record<keyof typeof countGoals, number>>;

const starts: Record<string, () => Promise<Starts>> = {
  start: async () => ({
    'Login screen on show, browser just started': await firstStart(1),
    'The same, CPU slowed 4 times': await firstStart(4),
  }),
};

/**
 * Inside an entry the figures are awaited one by one, so that no two of them share the processor.
 */
const times: Record<string, () => Promise<Times>> = {
  login: async () => ({
    'Login screen loaded again, slowed 4 times': await loginScreen(again),
  }),
  homes: async () => {
    // The number must not begin with 0, so a home that still reads (0单) isn't taken for loaded,
    // while (12单) is.
    const owner = await home('13800000001', /^\([1-9]\d*单\)$/);
    const smallest = await home('13800000011', /\([1-9]\d*人\)$/);
    return {
      "Figures of an owner's home, loaded again, slowed 4 times": owner.whole,
      "An owner's home after its data": owner.afterData,
      "Figures of the smallest edition's home, loaded again, slowed": smallest.whole,
      "The smallest edition's home after its data": smallest.afterData,
    };
  },
  counter: async () => ({
    'Counter on show after its data, slowed 4 times': await counter({}),
    'The same with 5,000 goods and 20,000 buyers': await counter({ goods: 5000, buyers: 20_000 }),
    'From 开单 to goods in reach, answers after 150 ms, slowed': await wayToGoods(),
  }),
  // Taps before the last only lead to the page. So the catalogue is timed from 货品管理, and the form
  // from 小白菜 within it.
  pages: async () => ({
    'Catalogue of 5,000 goods': await wayTo({
      ...stockOwner,
      tab: '我的',
      taps: [/^货品管理/],
      text: '大白菜',
    }),
    'Form of its first goods': await wayTo({
      ...stockOwner,
      tab: '我的',
      taps: [/^货品管理/, /^小白菜/],
      text: '包装类型',
    }),
    'Own stock of 5,000 goods': await wayTo({
      ...stockOwner,
      tab: '管理',
      taps: [/^入库-货品/],
      text: '大白菜',
    }),
    'Form for what has come in': await wayTo({
      ...stockOwner,
      tab: '管理',
      taps: [/^入库-货品/, '新增入库'],
      text: '总成本',
    }),
    'Batch after 5,000 orders': await wayTo({
      phone: '13800000001',
      options: orders,
      tab: '管理',
      taps: [/^入库-批次/, /0004/],
      text: '合计总数',
    }),
    'Shift with its share of 5,000 orders': await wayTo({
      phone: '13800000002',
      options: orders,
      taps: [/票面总额/],
      text: '班次实收',
    }),
  }),
  /** What is narrowed down on a page. */
  filters: async () => ({
    'Search among the 5,000 goods of the catalogue': await wayTo({
      ...stockOwner,
      tab: '我的',
      taps: [/^货品管理/, '搜索', /^黄$/],
      text: '山东黄心土豆精品',
      isFar: true,
    }),
    'Category of 5,000 own goods': await wayTo({
      ...stockOwner,
      tab: '管理',
      taps: [/^入库-货品/, '根茎'],
      text: '1.土豆',
      isFar: true,
    }),
  }),
  sale,
  search,
  keys: async () => ({ 'Key on show, slowed 4 times': await key() }),
};

const counts: Record<string, () => Promise<Counts>> = {
  scrolling: async () => ({
    'Tasks over 50 ms while 5,000 orders scroll, slowed 4 times': await longTasks(),
  }),
  size: async () => ({
    'KB of scripts before the first screen, gzipped': await firstDownload(),
    'KB of all scripts, gzipped': await wholeApp(),
  }),
};

/**
 * Runs the measurement `count` times in turn and gives one median for each label: five objects
 * with two labels become two pairs. The labels and their order come from the first run, and one
 * that a later run lacks counts as NaN there.
 */
async function repeat<Name extends string>(
  measure: () => Promise<Partial<Record<Name, number>>>,
  count = RUNS,
): Promise<[Name, number][]> {
  const runs: Partial<Record<Name, number>>[] = [];
  for (let run = 0; run < count; run += 1) runs.push(await measure());
  const names = Object.keys(runs[0] ?? {}) as Name[];
  return names.map((name) => [name, median(runs.map((figures) => figures[name] ?? Number.NaN))]);
}

/**
 * Names fill 62 characters, and columns are set right in 9. Longer text isn't cut but pushes the
 * rest along.
 */
const print = (name: string, ...columns: string[]): void =>
  console.log(name.padEnd(62) + columns.map((text) => text.padStart(9)).join(''));

const inMultiples = (multiple: number): string => `${multiple.toFixed(2)} ×`;

/** The goal, and whether it was missed. */
const judge = (figure: number, goal: number, tell: (goal: number) => string = String): string[] => [
  tell(goal),
  figure > goal ? 'missed' : '',
];

async function main() {
  const wanted = process.argv.slice(2);
  // Checked before anything is measured, so that a mistyped word fails at once.
  const names = [starts, times, counts].flatMap(Object.keys);
  const unknown = wanted.find((name) => !names.includes(name));
  if (unknown) throw new Error(`Nothing is called ${unknown}. There are ${names.join(', ')}.`);
  const isWanted = ([name]: [string, unknown]) => wanted.length === 0 || wanted.includes(name);

  print(`Medians of ${RUNS} runs`, 'now', 'to bare', 'goal');
  for (const [, measure] of Object.entries(starts).filter(isWanted)) {
    for (const [name, multiple] of await repeat(measure)) {
      print(name, '', inMultiples(multiple), ...judge(multiple, startGoals[name], inMultiples));
    }
  }
  // Runs whichever entries are wanted. Every time below is divided by this one, so an error here
  // would shift them all; it gets fifteen runs instead of five.
  const [[, bare]] = await repeat(async () => ({ bare: await barePage(again) }), 3 * RUNS);
  print('Bare page of the same toolkits, loaded again, slowed 4 times', `${Math.round(bare)} ms`);
  for (const [, measure] of Object.entries(times).filter(isWanted)) {
    for (const [name, time] of await repeat(measure)) {
      // 1,200 ms beside a bare page of 400 ms is 3.00 ×. The goal is set for this multiple, not
      // for the milliseconds.
      const multiple = time / bare;
      const goal = judge(multiple, timeGoals[name], inMultiples);
      print(name, `${Math.round(time)} ms`, inMultiples(multiple), ...goal);
    }
  }
  for (const [, measure] of Object.entries(counts).filter(isWanted)) {
    for (const [name, count] of await repeat(measure)) {
      // Without a third argument the goal is printed as a plain number. A count equal to its goal
      // isn't missed.
      print(name, `${Math.round(count)}`, '', ...judge(count, countGoals[name]));
    }
  }
}

// Exits outright instead of waiting for what is still open, such as an app whose measurement threw
// before closing it.
main().then(
  () => process.exit(0),
  (error: unknown) => {
    console.error(error);
    process.exit(1);
  },
);
