import type { Locator, Page } from 'playwright-core';
import type { AppUnderTest } from '../../e2e/support/app';

export async function slowDown({ context }: AppUnderTest, page: Page, rate: number): Promise<void> {
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate });
}

export interface Sight {
  selector: string;
  text?: string;
  /** The requests whose answers it needs; all by default. */
  path?: string;
  /** Nothing lies over it, and it has come into the window. */
  isInReach?: boolean;
}

/** A page that tells when something is on show. To ask it would take its time. */
export async function watchedPage({ context }: AppUnderTest, sight: Sight): Promise<Page> {
  const page = await context.newPage();
  await page.addInitScript(({ selector, text = '' }) => {
    const look = () =>
      requestAnimationFrame(() => {
        if (!document.querySelector(selector)?.textContent?.includes(text)) look();
        else
          requestAnimationFrame(() => {
            const shown = performance.now();
            const answered = performance
              .getEntriesByType('resource')
              .filter(({ name }) => name.includes('/vrn-'))
              .map((entry) => (entry as PerformanceResourceTiming).responseEnd);
            console.debug(
              `shown ${shown} ${shown - Math.max(0, ...answered.filter((time) => time < shown))}`,
            );
          });
      });
    look();
  }, sight);
  return page;
}

export interface Visit {
  /** From the page's first byte until that is on show. */
  whole: number;
  /** From the last answer before that. */
  afterData: number;
}

export async function visit({ address }: AppUnderTest, page: Page): Promise<Visit> {
  const shown = page.waitForEvent('console', (message) => message.text().startsWith('shown '));
  await page.goto(`${address}/index.html`, { waitUntil: 'commit' });
  const [whole, afterData] = (await shown).text().split(' ').slice(1).map(Number);
  return { whole, afterData };
}

/** What Playwright keeps to itself. */
interface Attached {
  _connection: {
    toImpl(page: Page): {
      delegate: { _mainFrameSession: { _client: { send(method: 'Network.disable'): Promise<void> } } };
    };
  };
}

/**
 * Playwright has the browser keep a copy of each answer, which takes it longer than all that the app does with the
 * goods of a large stall.
 */
const keepNoAnswers = (page: Page) =>
  (page as unknown as Attached)._connection
    .toImpl(page)
    .delegate._mainFrameSession._client.send('Network.disable');

/** From a tap until something is on show on a slow phone. */
export async function tapUntil(app: AppUnderTest, target: Locator, sight: Sight): Promise<Visit> {
  await target.waitFor();
  await keepNoAnswers(app.page);
  const devTools = await app.context.newCDPSession(app.page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await app.page.evaluate(({ selector, text = '', isInReach }) => {
    performance.clearMarks();
    // A browser notes 250 at most, and the app has fetched its code and icons ahead.
    performance.clearResourceTimings();
    document.addEventListener('pointerdown', () => performance.mark('tapped'), { once: true, capture: true });
    const isUncovered = (element: Element) => {
      const { left, top, width, height } = element.getBoundingClientRect();
      return element.contains(document.elementFromPoint(left + width / 2, top + height / 2));
    };
    const isShown = () =>
      [...document.querySelectorAll(selector)].some(
        (element) => element.textContent?.includes(text) && (!isInReach || isUncovered(element)),
      );
    const look = () => {
      if (isShown()) requestAnimationFrame(() => performance.mark('shown'));
      else requestAnimationFrame(look);
    };
    look();
  }, sight);
  await target.tap();
  await app.page.waitForFunction(() => performance.getEntriesByName('shown').length > 0);
  const times = await app.page.evaluate((path) => {
    const at = (name: string) => performance.getEntriesByName(name)[0]?.startTime ?? Number.NaN;
    const answers = performance
      .getEntriesByType('resource')
      .filter(
        (entry) =>
          entry.name.includes(path) && entry.startTime >= at('tapped') && entry.startTime < at('shown'),
      );
    const waited = Math.max(0, ...answers.map((entry) => (entry as PerformanceResourceTiming).responseEnd));
    return { whole: at('shown') - at('tapped'), afterData: at('shown') - Math.max(at('tapped'), waited) };
  }, sight.path ?? '/vrn-');
  // Ends the slowness, too.
  await devTools.detach();
  return times;
}

/** Without the time that the backend's answers take to arrive. */
export const afterTap = async (...tap: Parameters<typeof tapUntil>): Promise<number> =>
  (await tapUntil(...tap)).afterData;
