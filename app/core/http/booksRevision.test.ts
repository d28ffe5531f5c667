/*
 * Checks whom a finished change wakes and how it moves the shelf's count; both live in module
 * state that the tests share, so counts are compared, not fixed.
 */
import { beginBooksChange, notePageShown, shelfRevision } from './booksRevision';

test('a page that came on show before the answer looks once more; the one that has sent it looks after itself', () => {
  const [list, cart] = [jest.fn(), jest.fn()];
  notePageShown(cart);
  const own = beginBooksChange(false);
  own();
  // The list appears between start and end, so its callback, the latest one, runs.
  const late = beginBooksChange(false);
  notePageShown(list);
  late();
  expect([cart.mock.calls.length, list.mock.calls.length]).toEqual([0, 1]);
});

test('a sale leaves the shelf as it is', () => {
  const before = shelfRevision();
  // Revision and sales both grow by one, so their difference stays.
  beginBooksChange(true)();
  expect(shelfRevision()).toBe(before);
  beginBooksChange(false)();
  expect(shelfRevision()).toBeGreaterThan(before);
});
