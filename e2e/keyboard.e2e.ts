/*
 * Types on the gallery's number keyboard with simulated thumbs, mouse and bare click events, and
 * checks what the fields show. One app and one pair of thumbs are shared by the tests, so the
 * chosen field and its text carry over from one test to the next. Input goes to the keyboard, and
 * the outcome is read by polling a field's text until it has the expected number.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Locator } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { hear } from './support/messages';
import { settled } from './support/stillness';
import { Thumbs } from './support/thumbs';
import { until, untilEqual } from './support/until';
import { watchRedraws } from './support/watchRedraws';

let app: AppUnderTest;
let thumbs: Thumbs;

const field = (name: string): Locator => app.page.getByTestId(`field-${name}`);
/**
 * Takes the first run of digits and dots from the field's text, so '12.5 kg' would give '12.5'. A
 * text without a number gives undefined, which simply differs from the expected value.
 */
const numberIn = async (name: string) => (await field(name).innerText()).match(/[\d.]+/)?.[0];

before(async () => {
  app = await openApp({ query: '?gallery' });
  await app.page.getByText('Number keyboard', { exact: true }).click();
  thumbs = await Thumbs.over(app, app.page.getByTestId('keyboard'));
});

// When opening failed there is no app, and the hook must not add an error of its own.
after(() => app?.close());

/** The same digits in each run, so that a failure can be looked into. */
function digits(count: number, seed: number): string[] {
  // A multiplicative generator: the product stays far below 2^53, so the remainder is exact. Seed
  // 1 gives the states 48271 and 182605794, hence the digits 5 and 4.
  let state = seed;
  return Array.from({ length: count }, (_, index) => {
    state = (state * 48271) % 2147483647;
    return String(index === 0 ? 1 + (state % 9) : state % 10);
  });
}

test('no key is lost, doubled or out of turn with two thumbs at full speed on a slow phone', async (t) => {
  await app.page.getByTestId('keyboard').getByText('确定').tap();
  const times = await thumbs.onSlowPhone(app, async () => {
    for (let round = 1; round <= 8; round += 1) {
      const number = digits(12, round);
      // The first digit after 下一项 replaces the number; three times leads back to this field.
      await thumbs.type('下一项', '下一项', '下一项', ...number);
      // Each round waits for its whole number before the next one begins to replace it.
      await untilEqual(() => numberIn('quantity'), number.join(''));
    }
  });
  // Median and worst are picked by position, so the times must come sorted in ascending order.
  t.diagnostic(
    `From touch to paint, CPU slowed four times: median ${times[times.length >> 1]} ms, worst ${times.at(-1)} ms`,
  );
});

test('a key redraws its field and itself only', async () => {
  const redraws = await watchRedraws(app, '[data-testid^="field-"], [aria-label]');
  await thumbs.type('下一项', '4');
  await settled(app.page);
  // Takes the redraws caused by the change of field off the record, so that the list below holds
  // those of the 7 alone.
  await redraws();
  await thumbs.type('7');
  await untilEqual(() => numberIn('weight'), '47');
  assert.deepEqual(await redraws(), ['7', 'field-weight']);
});

test('a mouse click types one digit, and so does the click of a screen reader', async () => {
  await field('price').click();
  const keyboard = app.page.getByTestId('keyboard');
  await keyboard.getByText('3', { exact: true }).click();
  // The bare click event comes without the pointer and touch events that precede it under a mouse
  // or a finger.
  await keyboard.getByRole('button', { name: '6' }).dispatchEvent('click');
  await untilEqual(() => numberIn('price'), '36');
});

test('a number that is longer than its field is shown whole, in smaller letters', async () => {
  await field('narrow').click();
  await thumbs.type(...'1234567.89');
  const number = field('narrow').getByText('1234567.89').last();
  // The number is whole when the line around it has nothing to scroll. A hidden line has zero for
  // both widths and would pass, hence the check for a width above 0.
  const isWhole = () =>
    number.evaluate(({ parentElement }) => {
      const line = parentElement as HTMLElement;
      return line.clientWidth > 0 && line.scrollWidth <= line.clientWidth;
    });
  await until('the whole number', isWhole);
  const small = await number.boundingBox();
  // Leaving the field and choosing it again makes the next digit replace the long number instead
  // of extending it.
  await thumbs.type('下一项', '下一项');
  await field('narrow').click();
  await thumbs.type('1', '2');
  const large = await field('narrow').getByText('12', { exact: true }).last().boundingBox();
  assert(small && large && large.height > small.height, 'the letters grow again');

  const show = (display: string) =>
    field('narrow').evaluate((element, value) => {
      element.style.display = value;
    }, display);
  // The field still holds 12, so these keys make 1234567.89 again, typed this time while nothing
  // can be measured. The number can only be awaited as attached, not as visible.
  await show('none');
  await thumbs.type(...'34567.89');
  await number.waitFor({ state: 'attached' });
  await show('');
  await until('the whole number once its page is no longer covered', isWhole);
});

test('累加 adds up in a popup of its own', async () => {
  const behind = await field('price').innerText();
  await app.page.getByTestId('keyboard').getByText('累加').tap();
  // The keyboard underneath has digits as well; the parent of the plus key confines the search to
  // the popup.
  const keys = app.page.getByRole('button', { name: '+', exact: true }).locator('..');
  await settled(app.page);
  // The popup starts from 12.5, and these keys add 13 and 11.8, which makes 37.3.
  for (const label of ['+', '1', '3', '+', '1', '1', '.', '8']) {
    await keys.getByRole('button', { name: label, exact: true }).tap();
  }
  await app.page.getByText('= 37.3').waitFor();
  await keys.getByText('确定').tap();
  await hear(app, '12.5+13+11.8 = 37.3');
  assert.equal(await field('price').innerText(), behind);
});
