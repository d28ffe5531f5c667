/*
 * Checks that roughened replies vary in form but not in meaning. Small records go through
 * `roughen` with successive turns, and the results are gathered in sets, so the tests don't depend
 * on which turn gives which form.
 */
import { roughen } from './roughen';

/**
 * `stockNumber` marks the record as goods: `supplierName` is then a detail, and the 0 in `batchId`
 * means nothing to tell.
 */
const goods = (batchItemId: number) => ({
  batchItemId,
  productName: '苹果',
  stockNumber: 5,
  unitPrice: 85.5,
  supplierName: '王建军',
  batchId: 0,
});
/**
 * Four turns in a row meet each of the four forms once, whatever offset a field's name adds.
 */
const turns = [0, 1, 2, 3];

test('what may be absent takes every form in turn; what must be there stays', () => {
  const rows = roughen(turns.map(goods), 0) as ReturnType<typeof goods>[];
  const forms = (name: 'supplierName' | 'batchId') => new Set(rows.map((row) => row[name]));
  expect(forms('supplierName')).toEqual(new Set(['王建军', null, '', undefined]));
  // The id of no batch is 0, null, empty or missing; a text now and then.
  for (const batchId of forms('batchId')) expect(Number(batchId ?? 0)).toBe(0);
  expect(rows.map(({ batchItemId, unitPrice }) => [Number(batchItemId), Number(unitPrice)])).toEqual(
    turns.map((id) => [id, 85.5]),
  );
  // Numbers become texts at every third turn, so four rows in a row hold both types.
  expect(new Set(rows.map((row) => typeof row.batchItemId))).toEqual(new Set(['number', 'string']));
  expect(roughen(turns.map(goods), 0)).toEqual(rows);
});

test('in a long list one record lacks its name, and so does a list of names', () => {
  // The changed record is the middle one, index 15. Its `alias` takes form (15 + 522) % 4 = 1,
  // null, so the mark is still there to lead to `name`; with form 3 it would be gone.
  const buyers = Array.from({ length: 30 }, (_, personId) => ({ personId, name: '王建军', alias: [] }));
  const nameless = (list: unknown) => (list as (null | { name?: unknown })[]).filter((entry) => !entry?.name);
  expect(nameless(roughen(buyers, 0))).toHaveLength(1);
  // Five entries are below the limit of 20 for a long list.
  expect(nameless(roughen(buyers.slice(0, 5), 0))).toEqual([]);
  const names = roughen(
    buyers.map(({ name }) => name),
    0,
  ) as unknown[];
  expect(names.filter((name) => name === null)).toHaveLength(1);
});

test('settings that are written as texts are reached too', () => {
  // `showName` has to come first, because such texts are recognised by how they begin.
  const reply = { config: { tradeFee: JSON.stringify({ showName: '交易费', enable: true }) } };
  const names = turns.map(
    (turn) => JSON.parse((roughen(reply, turn) as typeof reply).config.tradeFee).showName,
  );
  expect(new Set(names)).toEqual(new Set(['交易费', null, '', undefined]));
});
