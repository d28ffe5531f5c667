/*
 * Checks which entries a stall gets for its sale type, supplier role and grouping, and how those
 * entries become rows of the column. The stall's settings and both requests are mocked: open sets
 * the stall, beforeEach sets the answers, and load gives the entries of a successful answer. Some
 * tests pass the entries on to createColumnRows and chosenRowOf, so that keys, open groups and the
 * marked row are checked on entries as they are really built.
 */
import type { BatchModel } from '@/business/stock/models';
import { apiService } from '@/core/api/apiService';
import type { ApiFailure } from '@/core/http/ApiResult';
import { httpRequest } from '@/core/http/httpRequest';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import type { ColumnEntry } from '../grid/columnEntries';
import { chosenRowOf, createColumnRows, groupKeyOf } from './columnRows';
import { loadColumnEntries, startsWithOpenGroups } from './loadColumnEntries';

/**
 * The two batches of 王 are parted by 李, so grouping has to gather them. Sorted by their letters, 李
 * (l) comes before 王 (w).
 */
const batches = [
  { id: 1, supplierName: '王', supplierNameFirstSpell: 'w', carNo: 7 },
  { id: 2, supplierName: '李', supplierNameFirstSpell: 'l', carNo: 8, batchCarNo: 12 },
  { id: 3, supplierName: '王', supplierNameFirstSpell: 'w', carNo: 9 },
];
const failure: ApiFailure = { code: 500, msg: '' };
const user = UserInfoManager.getInstance();

const fetchBatches = jest.spyOn(apiService, 'fetchBatchList');
const fetchCategories = jest.spyOn(httpRequest, 'sassParamGet');

/**
 * The default grouping '0' has no entry in the table of groupings, so batches stay ungrouped
 * unless a test asks for more.
 */
const open = ({ type = 2, saleType = 1, isSupplier = false, grouping = '0' }) => {
  jest.spyOn(user, 'getStallType').mockReturnValue(type);
  jest.spyOn(user, 'getStallSaleType').mockReturnValue(saleType);
  jest.spyOn(user, 'isStallSupplier').mockReturnValue(isSupplier);
  jest.spyOn(configManager, 'getCashierBatchGroupType').mockReturnValue(grouping);
};

// Sets good answers again before each test, because a refusal mocked in one test would otherwise
// last into the next.
beforeEach(() => {
  fetchBatches.mockResolvedValue({ code: 200, data: batches });
  fetchCategories.mockResolvedValue({
    code: 200,
    data: { pageList: [{ categoryId: 11, categoryName: '叶菜' }] },
  });
});

/**
 * Throws on a refusal, so tests that expect one call loadColumnEntries themselves.
 */
async function load(isReturn = false): Promise<ColumnEntry[]> {
  const result = await loadColumnEntries(isReturn);
  if (result.code !== 200) throw new Error('The entries were refused');
  return result.data;
}

/**
 * A group shows the number of its batches, as in "王×2"; an entry without a list shows its name
 * alone.
 */
const nameOf = ({ categoryName, supplierName, list }: ColumnEntry) =>
  `${categoryName ?? supplierName}${list ? `×${list.length}` : ''}`;

// Where batches and categories stand together the batches stay ungrouped, even though grouping is
// '1' in that row. Sale type 9 matches no case and gives an empty list, not a refusal.
test.each([
  ['batches', { saleType: 1 }, ['全部批次', '王', '李', '王']],
  ['categories of the smallest edition', { type: 1, saleType: 1 }, ['全部货品', '叶菜']],
  ['categories', { saleType: 2 }, ['全部货品', '叶菜']],
  ['no categories for a supplier', { saleType: 2, isSupplier: true }, ['全部货品']],
  ['both', { saleType: 3, grouping: '1' }, ['全部货品', '王', '李', '王', '叶菜']],
  ['both, for a supplier', { saleType: 3, isSupplier: true }, ['全部货品', '王', '李', '王']],
  ['groups as they come', { saleType: 4, grouping: '1' }, ['全部批次', '王×2', '李×1']],
  ['groups by their letters', { saleType: 5, grouping: '4' }, ['全部批次', '李×1', '王×2']],
  ['nothing', { saleType: 9 }, []],
])('%s', async (_name, stall, names) => {
  open(stall);
  expect((await load()).map(nameOf)).toEqual(names);
});

// A null, a missing and an empty supplier name all have to end in the same group. The null
// categoryId must not turn its batch into a category, so its key still begins with "bat-".
test('batches without a supplier are one group, and no categories', async () => {
  open({ saleType: 4, grouping: '2' });
  const nameless = [{ id: 4, supplierName: null }, { id: 5 }, { id: 6, supplierName: '', categoryId: null }];
  fetchBatches.mockResolvedValue({ code: 200, data: nameless });
  const entries = await load();
  expect(entries.map(nameOf)).toEqual(['全部批次', '×3']);
  const rows = createColumnRows(entries, new Set(entries.map(groupKeyOf)), false);
  expect(rows.map(({ key }) => key)).toEqual(['bat--1', 'group-', 'bat-4', 'bat-5', 'bat-6']);
});

test('a return asks for sold-out batches, too', async () => {
  open({ saleType: 1 });
  await load(true);
  expect(fetchBatches).toHaveBeenLastCalledWith({ showSaleOut: true });
});

// Beside batches, failed categories are left out without a word. Where categories are all there
// is, their failure is the result, and failed batches are passed on as well.
test('a refusal is told from a stall without entries; only categories beside batches can be missed', async () => {
  fetchCategories.mockResolvedValue(failure);
  open({ saleType: 3 });
  expect((await load()).map(nameOf)).toEqual(['全部货品', '王', '李', '王']);
  open({ saleType: 2 });
  expect(await loadColumnEntries(false)).toEqual(failure);
  fetchBatches.mockResolvedValue(failure);
  open({ saleType: 3 });
  expect(await loadColumnEntries(false)).toEqual(failure);
});

test('a batch of a closed group is marked at the head of its group', async () => {
  open({ saleType: 4, grouping: '2' });
  const entries = await load();
  // Grouping '2' starts open, so this holds every group. The first entry adds a key too, which has
  // no effect, as only groups are looked up in the set.
  const all = new Set(startsWithOpenGroups() ? entries.map(groupKeyOf) : []);
  const marked = (openGroups: ReadonlySet<string>) => {
    const rows = createColumnRows(entries, openGroups, false);
    const row = rows[chosenRowOf(rows, 'bat-3')];
    return { rows: rows.length, kind: row.kind, number: (row.entry as BatchModel).batchNumber };
  };
  // Open, there are 1 + 2 + 3 rows: the entry for all, two heads and three batches. Closed, the
  // batches fall away, and 3 rows remain with the head of 王 marked for batch 3.
  expect(marked(all)).toEqual({ rows: 6, kind: 'member', number: 9 });
  expect(marked(new Set())).toEqual({ rows: 3, kind: 'group', number: undefined });
});
