/*
 * Checks for generated stalls that the stock of all goods agrees with their documents, and that no
 * stock-in line holds a negative quantity.
 */
import { createBackend } from '../createBackend';
import { openBooks } from '../openBooks';
import { MORNING } from '../testing/testStall';
import { unexplainedStock } from '../testing/watchBooks';

it.each([101, 102, 105, 106, 107, 108])('all goods of stall %i lie there as its documents say', (stallId) => {
  const { state } = createBackend({ orders: 60, goods: 150, now: () => MORNING });
  const books = openBooks(state, stallId, MORNING);
  expect([...unexplainedStock(books)].filter(([, amount]) => amount !== 0)).toEqual([]);
  const lines = [...books.stockIns.values()].flatMap((stockIn) => stockIn.lines);
  // With few or no lines, the loop below would pass without proving much.
  expect(lines.length).toBeGreaterThan(100);
  for (const { number, weight, units } of lines) {
    expect(Math.min(number, weight, ...units.map((unit) => unit.number))).toBeGreaterThanOrEqual(0);
  }
});
