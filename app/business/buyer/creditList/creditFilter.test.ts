import type { CreditShareBuyer } from '@/core/api/creditApi';
import { type CreditFilter, filterRows, noFilter, sortRows, sumCredit, toCreditRows } from './creditFilter';
import { searchDebtors } from './searchDebtors';

const DAY = 86_400_000;
const today = 20_000 * DAY;

/** As real backends send them: numbers as texts, and what there isn't left out. */
const buyers: CreditShareBuyer[] = [
  { buyerId: 1, buyerName: '王建军', enable: true, creditAmount: '100.10', firstCreditTime: today - 9 * DAY },
  {
    buyerId: '2',
    buyerName: '李梅',
    phone: 13_900_000_002,
    enable: true,
    categoryId: '4',
    creditAmount: 250.2,
    todayCreditAmount: '50.3',
    firstCreditTime: String(today - 2 * DAY),
    overdueTime: null,
    sharedFlag: true,
  },
  { buyerId: 3, buyerName: '周强', enable: false, creditAmount: 9000, overCreditFlag: true, categoryId: 0 },
  {
    buyerId: 4,
    buyerName: '永发超市',
    allFirstSpell: 'YFCS',
    enable: true,
    creditAmount: 30,
    firstCreditTime: today - 40 * DAY,
    overdueTime: '10',
    mergeCustomList: [{ buyerName: '小陈', allFirstSpell: 'XC' }, { buyerName: null }],
  },
];
const rows = toCreditRows(structuredClone(buyers));
const idsOf = (found: readonly { buyerId: unknown }[]) => found.map(({ buyerId }) => buyerId);

it.each([
  [1, [2, 1, 4, 3]],
  [2, [4, 1, 2, 3]],
  [3, [4, 1, 2, 3]],
  [4, [2, 1, 4, 3]],
  [5, [4, 1, 2, 3]],
] as const)('sort %i keeps disabled buyers below the others', (orderBy, ids) => {
  expect(idsOf(sortRows(rows, orderBy))).toEqual(ids);
});

it('puts debts of an unknown age last, whichever way it sorts', () => {
  const undated = { ...rows[0], buyerId: 5, firstCreditTime: undefined };
  for (const orderBy of [3, 4] as const) {
    expect(idsOf(sortRows([undated, ...rows], orderBy)).indexOf(5)).toBe(3);
  }
});

it.each<[string, Partial<CreditFilter>, number[]]>([
  ['no filter', {}, [1, 2, 3, 4]],
  ['credit of today', { filterList: { todayCredit: true } }, [2]],
  ['old credit only', { filterList: { todayCredit: false } }, [1, 3, 4]],
  ['over the limit', { filterList: { exceeding: true } }, [3]],
  ['nothing overdue, not shared', { filterList: { overdue: false, shared: false } }, [1, 3]],
  ['a choice that was taken back', { filterList: { overdue: null } }, [1, 2, 3, 4]],
  ['without a category', { categoryId: 0 }, [1, 3, 4]],
  ['one category', { categoryId: 4, filterList: { shared: true } }, [2]],
])('filters: %s', (_, filter, ids) => {
  expect(idsOf(filterRows(rows, { ...noFilter, ...filter }))).toEqual(ids);
});

it.each([
  ['xc', [4]],
  ['x c', [4]],
  ['小陈', [4]],
  ['yfC', [4]],
  ['0000002', [2]],
  ['null', []],
])('finds by %s', (text, ids) => {
  expect(idsOf(searchDebtors(rows, text))).toEqual(ids);
});

it('adds up to the cent', () => {
  expect(sumCredit(rows.slice(0, 2), 'creditAmount')).toBe('350.3');
  expect(sumCredit(rows, 'todayCreditAmount')).toBe('50.3');
});
