import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import { isDeepStrictEqual } from 'node:util';

const LONGEST_WAIT = 30_000;

/** Waits for something that no element of its own tells. */
export async function until(what: string, isTrue: () => boolean | Promise<boolean>): Promise<void> {
  const end = Date.now() + LONGEST_WAIT;
  while (!(await isTrue())) {
    assert(Date.now() < end, `Never came: ${what}`);
    await wait(20);
  }
}

/** Waits until something reads as it should, and says what it read instead if it never does. */
export async function untilEqual<T>(read: () => Promise<T>, expected: T): Promise<void> {
  const end = Date.now() + LONGEST_WAIT;
  let actual = await read();
  while (!isDeepStrictEqual(actual, expected) && Date.now() < end) {
    await wait(20);
    actual = await read();
  }
  assert.deepEqual(actual, expected);
}
