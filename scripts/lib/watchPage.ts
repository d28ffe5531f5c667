import { setTimeout as wait } from 'node:timers/promises';
import type { AppUnderTest } from '../../e2e/support/app';
import { settled } from '../../e2e/support/stillness';
import { look, reach, type Sight } from './look';

const LONGEST_WAIT = 10_000;

/** Runs in each page and frame. */
function keepFromCalling(): void {
  const { navigation } = globalThis as unknown as { navigation: EventTarget };
  navigation.addEventListener('navigate', (event) => {
    if (!(event as Event & { destination: { url: string } }).destination.url.startsWith('tel:')) return;
    event.preventDefault();
    console.log('A call');
  });
}

export type WatchedPage = Awaited<ReturnType<typeof watchPage>>;

/** Keeps a page to itself, whatever is pressed there, and hears what it asks for and complains about. */
export async function watchPage({ page, context }: AppUnderTest) {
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

  return {
    page,
    errors,
    /** Grows with whatever a press has set off and nobody sees. */
    countRequests: () => requests,

    async rest(): Promise<void> {
      const end = Date.now() + LONGEST_WAIT;
      // What always moves never settles.
      await Promise.race([settled(page).catch(() => undefined), wait(LONGEST_WAIT)]);
      while (pending > 0 && Date.now() < end) await wait(30);
    },

    async see(): Promise<Sight> {
      const end = Date.now() + LONGEST_WAIT;
      let sight = await page.evaluate(look);
      while (sight.isWaiting && Date.now() < end) {
        await wait(200);
        sight = await page.evaluate(look);
      }
      return sight;
    },

    /** One of the places that were seen last; false when something lies over it. */
    async press(index: number): Promise<boolean> {
      const at = await page.evaluate(reach, index);
      if (at) await page.touchscreen.tap(at.x, at.y);
      return at !== undefined;
    },
  };
}
