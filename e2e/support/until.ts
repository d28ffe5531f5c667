import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';

const LONGEST_WAIT = 30_000;

/** Waits for something that no element of its own tells. */
export async function until(what: string, isTrue: () => boolean | Promise<boolean>): Promise<void> {
  const end = Date.now() + LONGEST_WAIT;
  while (!(await isTrue())) {
    assert(Date.now() < end, `Never came: ${what}`);
    await wait(20);
  }
}
