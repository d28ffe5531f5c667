import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import type { CDPSession, Locator, Page } from 'playwright-core';
import type { AppUnderTest } from './app';
import { settled, standStill } from './stillness';
import { timeEvents } from './timeEvents';

interface Point {
  x: number;
  y: number;
}

/** The thumbs of somebody who types on the number keyboard. */
export class Thumbs {
  private constructor(
    private readonly page: Page,
    readonly devtools: CDPSession,
    private readonly places: ReadonlyMap<string, Point>,
    private readonly areMoving: boolean,
  ) {}

  /** Looks where the keys are, once they stand still. */
  static async over(app: AppUnderTest, keyboard: Locator): Promise<Thumbs> {
    await standStill(keyboard);
    return Thumbs.find(app, keyboard, false);
  }

  /** Looks where the keys are now. */
  static overMoving(app: AppUnderTest, keyboard: Locator): Promise<Thumbs> {
    return Thumbs.find(app, keyboard, true);
  }

  private static async find(
    { context, page }: AppUnderTest,
    keyboard: Locator,
    areMoving: boolean,
  ): Promise<Thumbs> {
    const places = new Map<string, Point>();
    for (const key of await keyboard.getByRole('button').all()) {
      const box = await key.boundingBox();
      const label = await key.getAttribute('aria-label');
      if (box && label) places.set(label, { x: box.x + box.width / 2, y: box.y + box.height / 2 });
    }
    return new Thumbs(page, await context.newCDPSession(page), places, areMoving);
  }

  /**
   * Waits until the keys are what thumbs would meet there: for a moment after a page or a sheet has closed, the app
   * keeps the place of the last tap from a second one.
   */
  private async reach(labels: string[]): Promise<void> {
    await this.page.waitForFunction(
      (keys) =>
        keys.every(
          ({ x, y, label }) =>
            document.elementFromPoint(x, y)?.closest('[aria-label]')?.getAttribute('aria-label') === label,
        ),
      labels.map((label) => ({ ...this.placeOf(label), label })),
    );
  }

  private placeOf(label: string): Point {
    const place = this.places.get(label);
    assert(place, `There is no key ${label}`);
    return place;
  }

  /** Two thumbs in turn: each comes down while the other is still on its key. */
  async type(...labels: string[]): Promise<void> {
    if (!this.areMoving) await this.reach(labels);
    const touch = (type: 'touchStart' | 'touchEnd', ...touchPoints: (Point & { id: number })[]) =>
      this.devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
    let last: (Point & { id: number }) | undefined;
    for (const [index, label] of labels.entries()) {
      const thumb = { ...this.placeOf(label), id: index % 2 };
      if (last) {
        await touch('touchStart', last, thumb);
        await touch('touchEnd', last);
      } else await touch('touchStart', thumb);
      last = thumb;
    }
    if (last) await touch('touchEnd', last);
  }

  /** Runs on a phone a quarter as fast; gives the times from each touch to its picture, in order of length. */
  async onSlowPhone({ page }: AppUnderTest, run: () => Promise<void>): Promise<number[]> {
    const times = await timeEvents(page, 'pointer');
    await this.devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    await run();
    await this.devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    return (await times.jsonValue()).sort((a, b) => a - b);
  }
}

/** The counter takes goods that are tapped so soon after others for the second tap of a finger. */
const GOODS_PAUSE = 1000;

/** Types a goods line on the page that slides in, and waits until it has gone and the next one can be entered. */
export async function enterFigures(app: AppUnderTest, ...figures: string[]): Promise<void> {
  const pause = wait(GOODS_PAUSE);
  const keys = app.page.getByTestId('keys');
  const thumbs = await Thumbs.over(app, keys);
  await thumbs.type(...figures, '确定');
  await keys.waitFor({ state: 'detached' });
  await pause;
}

/** Types on the page that has just opened. It doesn't take what comes as soon as it's there for meant. */
export async function typeOnNewPage(app: AppUnderTest, ...figures: string[]): Promise<void> {
  const keys = app.page.getByTestId('keys').last();
  await keys.waitFor();
  await settled(app.page);
  const thumbs = await Thumbs.over(app, keys);
  await thumbs.type(...figures);
}
