import { setTimeout as wait } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { routes } from '@/core/navigation/routes';
import { type AppUnderTest, openApp } from '../e2e/support/app';
import { type Hooked, openPage, waitForHook } from '../e2e/support/hook';
import { logIn } from '../e2e/support/logIn';
import { createLeave } from './lib/createLeave';
import { look, type Place, type Sight } from './lib/look';
import { PressedPlaces } from './lib/PressedPlaces';
import { WalkNotes } from './lib/WalkNotes';
import { type WatchedPage, watchPage } from './lib/watchPage';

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
  ...['13800000011', '13800000015', '13800000016', '13800000017', '13800000018'],
];

/** Goes on to the next field, which there may not be. */
const STAYS = /^下一项$/;
/** Buttons that pay or open take no second tap for so long. */
const LONGEST_GUARD = 2000;
/** After so many steps the walk begins anew at the home page, so that it sees something of everything; then of more. */
const FIRST_WAY = 8;

/** Where a walk begins: at the home page, or at the page `from`. */
function createBeginnings(app: AppUnderTest, { page, rest }: WatchedPage, from: string | undefined) {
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
    await page.evaluate(() =>
      (globalThis as Hooked).app.navigatorTool.caller?.navigation.dispatch({ type: 'POP_TO_TOP' }),
    );
    await rest();
    // Dialogs stay, and pages may ask before they are left.
    const { depth, places } = await page.evaluate(look);
    if (depth > 1 || !places.some(({ label }) => label === (values.tab ?? '首页'))) await start();
  };
  return { begin, start, goHome };
}

/** Presses a place and tells if nothing comes of it. Answers what is on show then; nothing if that can't be seen. */
async function pressPlace(
  { page, press, rest, countRequests }: WatchedPage,
  notes: WalkNotes,
  sight: Sight,
  place: Place,
): Promise<{ isPressed: boolean; after?: Sight }> {
  const index = sight.places.indexOf(place);
  const asked = countRequests();
  if (!(await press(index))) return { isPressed: false };
  await rest();
  let after = await page.evaluate(look).catch(() => undefined);
  // A message that comes again looks as it did.
  const isDead = () =>
    after?.drawing === sight.drawing && !sight.hasMessage && !place.isChosen && asked === countRequests();
  if (isDead() && !STAYS.test(place.label)) {
    // It may still have taken the tap for a second one.
    await wait(LONGEST_GUARD);
    await press(index);
    await rest();
    after = await page.evaluate(look).catch(() => undefined);
    if (isDead()) await notes.tell(sight.title, `nothing happens: ${place.label}`);
  }
  return { isPressed: true, after };
}

/** Presses one thing after the other until the time is over or nothing is left. */
async function roam(
  app: AppUnderTest,
  watched: WatchedPage,
  notes: WalkNotes,
  from: string | undefined,
): Promise<void> {
  const lowest = from ? 2 : 1;
  const { begin, start, goHome } = createBeginnings(app, watched, from);
  const leave = createLeave(watched, notes, lowest);
  const pressed = new PressedPlaces();
  await begin();
  const end = Date.now() + Number(values.seconds) * 1000;
  let stuck = 0;
  let way = 0;
  let longestWay = FIRST_WAY;
  while (Date.now() < end) {
    const sight = await watched.see();
    await notes.take(sight, watched.errors);
    const { title, depth } = sight;
    const next = pressed.choose(sight);
    way = depth <= lowest ? 0 : way + 1;
    if (way > longestWay) {
      way = 0;
      notes.trail.push('home');
      await leave();
      await goHome();
      continue;
    }
    if (!next) {
      pressed.exhaust(title);
      stuck += 1;
      if (stuck > 4) break;
      notes.trail.push('back');
      // Some dialogs don't heed the back key.
      if (stuck === 3) await start();
      else await watched.page.keyboard.press('Escape');
      await watched.rest();
      continue;
    }
    if (depth <= lowest && pressed.countOf(title, next) > 0) longestWay += 1;
    pressed.add(title, next);
    notes.trail.push(`${title}/${next.label || '?'}`);
    const { isPressed, after } = await pressPlace(watched, notes, sight, next);
    if (isPressed) stuck = 0;
    if (after) pressed.learn(title, next, after.title);
  }
}

async function walk(phone: string, from?: string): Promise<number> {
  const backendSays: string[] = [];
  const app = await openApp({
    orders: 60,
    rough: values.rough === undefined ? undefined : Number(values.rough),
    log: (line) => backendSays.push(line),
  });
  const notes = new WalkNotes(phone, app.page, backendSays, values.pictures);
  const watched = await watchPage(app);
  try {
    await logIn(app, phone);
    await waitForHook(app);
    await roam(app, watched, notes, from);
  } catch (error) {
    await notes.tell('walk', `ended by ${error instanceof Error ? error.stack : error}`);
  } finally {
    await app.close();
  }
  const { trail, faults, routes: reached } = notes;
  const missed = Object.keys(routes).filter((route) => !reached.has(route));
  console.log(
    `${phone}: ${trail.length} steps, ${faults} faults, ${reached.size} routes; not ${missed.join(' ')}`,
  );
  return faults;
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
