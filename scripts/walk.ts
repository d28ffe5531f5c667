import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { routes } from '../app/core/navigation/routes';
import { openApp } from '../e2e/support/app';
import { type Hooked, openPage, waitForHook } from '../e2e/support/hook';
import { logIn } from '../e2e/support/logIn';
import { settled } from '../e2e/support/stillness';
import { look, type Place, reach, type Sight } from './lib/look';

/**
 * Walks the built app as each person of the demo stalls, presses whatever can be pressed, and tells what nobody should
 * ever see. `npx tsx scripts/walk.ts --seconds 120 13800000002 13800000016` walks as these two; `--rough 1` has the
 * backend leave out what it may, `--tab 管理` begins at this tab of the first page, and
 * `--from GoodsManage,SupplierManage` has everybody begin at each of these pages. `--pictures folder` keeps a picture of
 * every fault, and one of every page.
 */
const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    seconds: { type: 'string', default: '120' },
    together: { type: 'string', default: '1' },
    tab: { type: 'string' },
    from: { type: 'string' },
    rough: { type: 'string' },
    pictures: { type: 'string' },
  },
});

const people = [
  ...['13800000001', '13800000002', '13800000003', '13800000004', '13800000005', '13800000006'],
  ...['13800000015', '13800000016', '13800000017', '13800000018'],
];

/** Ends the walk, or leads out of the app. */
const NEVER = /退出登录|注销|切换账号|^退出/;
/** What closes a page is pressed once nothing else is left on it, and what sends it off just before. */
const LAST = /返回|关闭|取消|^$/;
const LATE = /确定|保存|提交|下单|完成|收银$/;
/** Goes on to the next field, which there may not be. */
const STAYS = /^下一项$/;
const BAD = /undefined|\bNaN\b|\bnull\b|\[object|Invalid date|该功能暂未开放|页面出错了|演示后端|无操作权限/i;
const LONGEST_WAIT = 10_000;
/** Buttons that pay or open take no second tap for so long. */
const LONGEST_GUARD = 2000;
/** Rows of one list look alike: after so many that have led to one page, or have stayed, the others aren't pressed. */
const ALIKE = { leading: 3, staying: 8 };
/** After so many steps the walk begins anew at the home page, so that it sees something of everything; then of more. */
const FIRST_WAY = 8;

/** Runs in each page and frame. */
function keepFromCalling(): void {
  const { navigation } = globalThis as unknown as { navigation: EventTarget };
  navigation.addEventListener('navigate', (event) => {
    if (!(event as Event & { destination: { url: string } }).destination.url.startsWith('tel:')) return;
    event.preventDefault();
    console.log('A call');
  });
}

const order = ({ label }: Place) => (LAST.test(label) ? 2 : LATE.test(label) ? 1 : 0);

async function walk(phone: string, from?: string): Promise<number> {
  const lowest = from ? 2 : 1;
  const backendSays: string[] = [];
  const app = await openApp({
    orders: 60,
    rough: values.rough === undefined ? undefined : Number(values.rough),
    log: (line) => backendSays.push(line),
  });
  const { page, context } = app;
  const trail: string[] = [];
  const told = new Set<string>();
  const reached = new Set<string>();
  const seen = new Set<string>();
  const keepPicture = async (name: string) => {
    if (!values.pictures) return;
    mkdirSync(values.pictures, { recursive: true });
    const path = join(values.pictures, `${phone}-${name.replace(/[^\p{L}\d]+/gu, '-')}.png`);
    await page.screenshot({ path, scale: 'css' }).catch(() => undefined);
  };
  const tell = async (title: string, fault: string) => {
    const name = `${title}: ${fault.replace(/\d+/g, '#').slice(0, 200)}`;
    if (told.has(name)) return;
    told.add(name);
    console.log(`${phone} ${title}: ${fault.slice(0, 600)}\n    after ${trail.slice(-5).join(' > ')}`);
    await keepPicture(`fault ${told.size}`);
  };

  let pending = 0;
  const errors: string[] = [];
  let requests = 0;
  page.on('request', () => {
    pending++;
    requests++;
  });
  // The system's own window for pictures.
  page.on('filechooser', (chooser) => {
    requests++;
    void chooser.setFiles([]).catch(() => undefined);
  });
  page.on('requestfinished', () => pending--);
  page.on('requestfailed', () => pending--);
  // The question whether to call would keep the page from taking further taps.
  await context.addInitScript(keepFromCalling);
  await page.evaluate(keepFromCalling);
  page.on('console', (message) => {
    if (message.text() === 'A call') requests++;
    // Refusals are the app's to tell; the backend itself says what it doesn't know.
    if (message.type() === 'error' && !/status of (403|5)/.test(message.text())) errors.push(message.text());
  });
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  context.on('page', (opened) => void opened.close());
  page.on('dialog', (dialog) => void dialog.accept().catch(() => undefined));

  const rest = async () => {
    const end = Date.now() + LONGEST_WAIT;
    // What always moves never settles.
    await Promise.race([settled(page).catch(() => undefined), wait(LONGEST_WAIT)]);
    while (pending > 0 && Date.now() < end) await wait(30);
  };
  const see = async (): Promise<Sight> => {
    const end = Date.now() + LONGEST_WAIT;
    let sight = await page.evaluate(look);
    while (sight.isWaiting && Date.now() < end) {
      await wait(200);
      sight = await page.evaluate(look);
    }
    return sight;
  };
  const check = async ({ title, text, isWaiting }: Sight) => {
    if (isWaiting) await tell(title, 'waits for ever');
    const bad = text.includes('appBrand') ? null : BAD.exec(text);
    if (bad) await tell(title, `shows "${text.slice(Math.max(0, bad.index - 40), bad.index + 40)}"`);
    for (const error of errors.splice(0)) await tell(title, `console: ${error}`);
    for (const line of backendSays.splice(0)) {
      if (/没有这个接口|Error/.test(line)) await tell(title, `backend: ${line}`);
    }
  };

  /** One of the places that were seen last; false when something lies over it. */
  const press = async (index: number): Promise<boolean> => {
    const at = await page.evaluate(reach, index);
    if (at) await page.touchscreen.tap(at.x, at.y);
    return at !== undefined;
  };
  const leftBy = new Map<string, number>();
  /** Leaves page by page, each time in another way, until one asks first. */
  const leave = async () => {
    for (let { title, depth, drawing, places } = await see(); depth > lowest; ) {
      const arrow = places.findIndex(({ label }) => label === '返回');
      // A dialog lies over it.
      if (arrow < 0) return;
      const ways: Record<string, () => Promise<unknown>> = {
        // Text fields keep the key to themselves.
        'the back key': async () => {
          await page.evaluate(() => (document.activeElement as HTMLElement | null)?.blur());
          await page.keyboard.press('Escape');
        },
        // What a swipe does there.
        "the browser's way back": () => page.goBack(),
        'the arrow': () => press(arrow),
      };
      const times = leftBy.get(title) ?? 0;
      leftBy.set(title, times + 1);
      const [name, goBack] = Object.entries(ways)[times % Object.keys(ways).length];
      trail.push(name);
      await goBack();
      await rest();
      const after = await see();
      if (after.depth >= depth) {
        if (after.drawing === drawing) await tell(title, `isn't left by ${name}`);
        return;
      }
      ({ title, depth, drawing, places } = after);
    }
  };

  const pressed = new Map<string, number>();
  const alike = new Map<string, { target: string; times: number }>();
  const leadsTo = new Map<string, string>();
  const exhausted = new Set<string>();
  const begin = async () => {
    await rest();
    if (values.tab) await page.getByRole('tab', { name: values.tab }).tap();
    if (from) await openPage(app, from, {});
    await rest();
  };
  const start = async () => {
    await page.reload();
    await waitForHook(app);
    await begin();
  };
  const goHome = async () => {
    if (from) return start();
    await page.evaluate(() => (globalThis as Hooked).app.navigatorTool.popToTop());
    await rest();
    // Dialogs stay, and pages may ask before they are left.
    const { depth, places } = await page.evaluate(look);
    if (depth > 1 || !places.some(({ label }) => label === (values.tab ?? '首页'))) await start();
  };

  try {
    await logIn(app, phone);
    await waitForHook(app);
    await begin();
    const end = Date.now() + Number(values.seconds) * 1000;
    let stuck = 0;
    let way = 0;
    let longestWay = FIRST_WAY;
    while (Date.now() < end) {
      const sight = await see();
      await check(sight);
      const { title, route, depth, places } = sight;
      if (route) reached.add(route);
      if (!seen.has(title)) await keepPicture(title);
      seen.add(title);
      const keyOf = ({ label }: Place) => `${title}|${label}`;
      const kindOf = ({ kind }: Place) => `${title}|${kind}`;
      const next = places
        .filter((place) => {
          if (NEVER.test(place.label)) return false;
          const times = pressed.get(keyOf(place)) ?? 0;
          const target = leadsTo.get(keyOf(place));
          if (times > 0) return target !== undefined && !exhausted.has(target) && times < 12;
          const known = alike.get(kindOf(place));
          return !known || known.times < (known.target === title ? ALIKE.staying : ALIKE.leading);
        })
        .sort(
          (a, b) => order(a) - order(b) || (pressed.get(keyOf(a)) ?? 0) - (pressed.get(keyOf(b)) ?? 0),
        )[0];
      way = depth <= lowest ? 0 : way + 1;
      if (way > longestWay) {
        way = 0;
        trail.push('home');
        await leave();
        await goHome();
        continue;
      }
      if (!next) {
        exhausted.add(title);
        stuck += 1;
        if (stuck > 4) break;
        trail.push('back');
        // Some dialogs don't heed the back key.
        if (stuck === 3) await start();
        else await page.keyboard.press('Escape');
        await rest();
        continue;
      }
      if (depth <= lowest && pressed.has(keyOf(next))) longestWay += 1;
      pressed.set(keyOf(next), (pressed.get(keyOf(next)) ?? 0) + 1);
      trail.push(`${title}/${next.label || '?'}`);
      const asked = requests;
      if (!(await press(places.indexOf(next)))) continue;
      stuck = 0;
      await rest();
      let after = await page.evaluate(look).catch(() => undefined);
      // A message that comes again looks as it did.
      const isDead = () =>
        after?.drawing === sight.drawing && !sight.hasMessage && !next.isChosen && asked === requests;
      if (isDead() && !STAYS.test(next.label)) {
        // It may still have taken the tap for a second one.
        await wait(LONGEST_GUARD);
        await press(places.indexOf(next));
        await rest();
        after = await page.evaluate(look).catch(() => undefined);
        if (isDead()) await tell(title, `nothing happens: ${next.label}`);
      }
      if (!after) continue;
      if (after.title !== title) leadsTo.set(keyOf(next), after.title);
      const before = alike.get(kindOf(next));
      const times = before?.target === after.title ? before.times + 1 : 1;
      alike.set(kindOf(next), { target: after.title, times });
    }
  } catch (error) {
    await tell('walk', `ended by ${error instanceof Error ? error.stack : error}`);
  } finally {
    await app.close();
  }
  const missed = Object.keys(routes).filter((route) => !reached.has(route));
  console.log(
    `${phone}: ${trail.length} steps, ${told.size} faults, ${reached.size} routes; not ${missed.join(' ')}`,
  );
  return told.size;
}

async function main(): Promise<void> {
  let faults = 0;
  const waiting = (positionals.length > 0 ? positionals : people).flatMap((phone) =>
    (values.from?.split(',') ?? [undefined]).map((from) => ({ phone, from })),
  );
  const goOn = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift())
      faults += await walk(next.phone, next.from);
  };
  await Promise.all(Array.from({ length: Number(values.together) }, goOn));
  process.exitCode = faults > 0 ? 1 : 0;
}

void main();
