import { asNumbers, type WithNumbers } from '@/core/api/asNumbers';
import type { CreditShareBuyer } from '@/core/api/creditApi';
import type { Maybe } from '@/core/api/types';
import { num } from '@/core/num';
import { readStamp } from '@/core/readTime';
import { type SearchedRow, searchTextOf } from './searchDebtors';
import { CREDITLIST_JUMP_TYPE } from './TotalCreditListParams';

const numbers = ['buyerId', 'categoryId', 'creditAmount', 'todayCreditAmount', 'overdueTime'] as const;

export type CreditRow = WithNumbers<CreditShareBuyer, (typeof numbers)[number] | 'firstCreditTime'> &
  SearchedRow;

export const toCreditRows = (buyers: Maybe<CreditShareBuyer[]>): CreditRow[] =>
  (buyers ?? []).map((buyer) =>
    Object.assign(asNumbers(buyer, numbers), {
      firstCreditTime: readStamp(buyer.firstCreditTime),
      searchText: searchTextOf(buyer),
    }),
  );

/** Pairs of choices. One of each pair at most is chosen: `true` stands for the first. */
export const filterGroups = [
  {
    key: 'todayCredit',
    title: '买家赊欠',
    choices: [
      ['有赊欠', true],
      ['无赊欠', false],
    ],
    test: (row: CreditRow) => (row.todayCreditAmount ?? 0) > 0,
  },
  {
    key: 'exceeding',
    title: '赊欠超额',
    choices: [
      ['超额', true],
      ['未超额', false],
    ],
    test: (row: CreditRow) => Boolean(row.overCreditFlag),
  },
  {
    key: 'overdue',
    title: '赊欠逾期',
    choices: [
      ['逾期', true],
      ['未逾期', false],
    ],
    test: (row: CreditRow) => Boolean(row.overdueTime),
  },
  {
    key: 'shared',
    title: '今日分享',
    choices: [
      ['已分享', true],
      ['未分享', false],
    ],
    test: (row: CreditRow) => Boolean(row.sharedFlag),
  },
] as const;

type GroupKey = (typeof filterGroups)[number]['key'];

/** Debts whose beginning nobody knows come last, whichever way the others are sorted. */
const byAge = (direction: 1 | -1) => (a: CreditRow, b: CreditRow) =>
  a.firstCreditTime && b.firstCreditTime
    ? direction * (a.firstCreditTime - b.firstCreditTime)
    : Number(!a.firstCreditTime) - Number(!b.firstCreditTime);

export const sorts = [
  {
    value: 1,
    label: '按赊欠金额从大到小',
    compare: (a: CreditRow, b: CreditRow) => (b.creditAmount ?? 0) - (a.creditAmount ?? 0),
  },
  {
    value: 2,
    label: '按赊欠金额从小到大',
    compare: (a: CreditRow, b: CreditRow) => (a.creditAmount ?? 0) - (b.creditAmount ?? 0),
  },
  { value: 3, label: '按最长赊欠天数从大到小', compare: byAge(1) },
  { value: 4, label: '按最长赊欠天数从小到大', compare: byAge(-1) },
  {
    value: 5,
    label: '按逾期天数从大到小',
    compare: (a: CreditRow, b: CreditRow) => (b.overdueTime ?? 0) - (a.overdueTime ?? 0),
  },
] as const;

export type OrderBy = (typeof sorts)[number]['value'];

export interface CreditFilter {
  orderBy: OrderBy;
  filterList: Readonly<Partial<Record<GroupKey, boolean | null>>>;
  /** null for all, 0 for buyers without a category. */
  categoryId: number | null;
}

export const noFilter: CreditFilter = { orderBy: 1, filterList: {}, categoryId: null };

/** Those who come from the figures of buyers at risk see whom the figure counts. */
export function presetFilter(filterType: Maybe<string>): CreditFilter {
  if (filterType === CREDITLIST_JUMP_TYPE.EXCEEDING_COUNT) {
    return { ...noFilter, filterList: { exceeding: true } };
  }
  if (filterType === CREDITLIST_JUMP_TYPE.OVERDUE_COUNT)
    return { ...noFilter, filterList: { overdue: true } };
  return noFilter;
}

export const isFiltering = ({ orderBy, filterList, categoryId }: CreditFilter): boolean =>
  orderBy !== noFilter.orderBy ||
  categoryId !== null ||
  filterGroups.some(({ key }) => typeof filterList[key] === 'boolean');

/** Disabled buyers stand below all others. */
export function sortRows(rows: readonly CreditRow[], orderBy: OrderBy): readonly CreditRow[] {
  const sort = sorts.find(({ value }) => value === orderBy) ?? sorts[0];
  const sorted = [...rows].sort(sort.compare);
  return [...sorted.filter(({ enable }) => enable), ...sorted.filter(({ enable }) => !enable)];
}

export function filterRows(
  rows: readonly CreditRow[],
  { filterList, categoryId }: Omit<CreditFilter, 'orderBy'>,
): readonly CreditRow[] {
  const active = filterGroups.filter(({ key }) => typeof filterList[key] === 'boolean');
  if (active.length === 0 && categoryId === null) return rows;
  return rows.filter(
    (row) =>
      (categoryId === null || (row.categoryId ?? 0) === categoryId) &&
      active.every(({ key, test }) => test(row) === filterList[key]),
  );
}

/** As it is shown. */
export const sumCredit = (rows: readonly CreditRow[], field: 'creditAmount' | 'todayCreditAmount'): string =>
  num.removeZero(num.sum(rows.map((row) => row[field])));
