import type { Locator, Page } from 'playwright-core';

/** What every page of a test gets before its own scripts run. */
interface Still {
  standsStill: (element: Element) => Promise<void>;
  settled: () => Promise<void>;
}

/** With the page's own timers: a test may put others in their place. */
export function installStillness(): void {
  /** Frames, as a machine that stands still for a while draws none. */
  const LONGEST_COVER = 900;
  const nextFrame = requestAnimationFrame.bind(globalThis);
  const now = performance.now.bind(performance);
  /** Counts the frames, too: on a busy machine there may be none for a while. */
  const startRest = () => {
    let since = now();
    let frames = 0;
    return {
      moved: () => {
        since = now();
        frames = 0;
      },
      nextFrame: () => {
        frames += 1;
        return new Promise(nextFrame);
      },
      lasted: (ms: number) => now() - since > ms && frames > ms / 30,
    };
  };

  /** An element and the frames around it, which may slide in with it. */
  const withFrames = (element: Element): Element[] => {
    const frame = element.ownerDocument.defaultView?.frameElement;
    return frame ? [element, ...withFrames(frame)] : [element];
  };
  const placeOf = (element: Element) => {
    const { left, top, right, bottom } = element.getBoundingClientRect();
    const { innerWidth = 0, innerHeight = 0 } = element.ownerDocument.defaultView ?? {};
    const isInWindow = right > 0 && bottom > 0 && left < innerWidth && top < innerHeight;
    return { isInWindow, text: [left, top, right, bottom].join() };
  };

  /**
   * The browser driver doesn't see what lies over a hosted page, such as the sign that it still loads, which would take
   * the tap.
   */
  const isFrameCovered = (element: Element) => {
    const frame = element.ownerDocument.defaultView?.frameElement;
    if (!frame) return false;
    const [own, around] = [element.getBoundingClientRect(), frame.getBoundingClientRect()];
    const x = around.left + own.left + own.width / 2;
    const y = around.top + own.top + own.height / 2;
    const met = frame.ownerDocument.elementFromPoint(x, y);
    return met !== null && met !== frame;
  };

  const standsStill = async (element: Element) => {
    const rest = startRest();
    let covered = 0;
    let last = '';
    let hasScrolled = false;
    while (element.isConnected) {
      const places = withFrames(element).map(placeOf);
      const text = places.map((place) => place.text).join();
      if (text !== last) rest.moved();
      last = text;
      // Pages wait beside the window before they slide in; what has to be scrolled to stays outside.
      if (rest.lasted(places.every(({ isInWindow }) => isInWindow) ? 100 : 500)) {
        if (hasScrolled && (!isFrameCovered(element) || covered > LONGEST_COVER)) return;
        covered += 1;
        // The browser driver would do it with the tap, and what turns by itself would turn on under the finger.
        if (!hasScrolled) (element as Element & { scrollIntoViewIfNeeded(): void }).scrollIntoViewIfNeeded();
        hasScrolled = true;
      }
      await rest.nextFrame();
    }
  };

  const settled = async () => {
    const start = now();
    const rest = startRest();
    const styles = new MutationObserver(rest.moved);
    styles.observe(document, { subtree: true, attributes: true, attributeFilter: ['style'] });
    document.addEventListener('scroll', rest.moved, true);
    while (!rest.lasted(100) || now() - start < 400) await rest.nextFrame();
    document.removeEventListener('scroll', rest.moved, true);
    styles.disconnect();
  };

  Object.assign(globalThis, { standsStill, settled } satisfies Still);
}

/** Waits until something has slid in and is in sight, however long that takes on this machine. */
export async function standStill(target: Locator): Promise<void> {
  try {
    await target.evaluate((element) => (globalThis as unknown as Still).standsStill(element));
  } catch (error) {
    // It was still in the page that is being loaded again; the new one will have it, too.
    if (!String(error).includes('Execution context was destroyed')) throw error;
    await standStill(target);
  }
}

/**
 * Waits until pages and sheets have slid in or away, and the app takes the next tap for one that is meant, not for the
 * second one of a double tap.
 */
export const settled = (page: Page): Promise<void> =>
  page.evaluate(() => (globalThis as unknown as Still).settled());
