import { asNumbers, type WithNumbers } from '@/core/api/asNumbers';
import type { ManagedBuyer } from '@/core/api/buyerApi';
import type { Maybe } from '@/core/api/types';
import { TemporaryBuyerName } from '@/core/constants';
import { createSearch } from '@/core/createSearch';
import { num } from '@/core/num';
import { readStamp } from '@/core/readTime';

export type ManagedRow = WithNumbers<ManagedBuyer, 'buyerId' | 'categoryId' | 'lastPurchaseTime'> & {
  /** All that a search looks at, in small letters: thousands of buyers are searched with each letter. */
  searched: string;
};

const DAY = 86_400_000;

const searchedTexts = ({ buyerName, buyerPhone, allFirstSpell, nicknameVOList }: ManagedBuyer): string =>
  [
    ...[buyerName, buyerPhone, allFirstSpell],
    ...(nicknameVOList ?? []).flatMap((person) => [person.name, person.allFirstSpell]),
  ]
    .filter(Boolean)
    .join('\n')
    .toLowerCase();

/** The temporary buyer is in no answer, but sells and owes like the others. */
const temporaryBuyer: ManagedBuyer = {
  buyerName: TemporaryBuyerName,
  enable: true,
  buyerId: 0,
  categoryId: 0,
};

export const toManagedRows = (buyers: Maybe<ManagedBuyer[]>): ManagedRow[] =>
  [temporaryBuyer, ...(buyers ?? [])].map((buyer) => ({
    ...asNumbers(buyer, ['buyerId', 'categoryId']),
    lastPurchaseTime: readStamp(buyer.lastPurchaseTime),
    searched: searchedTexts(buyer),
  }));

export interface BuyerCondition {
  /** A part of a name, a phone, or of the first letters of a name's pinyin. */
  text: string;
  /** null for all, 0 for those without a category. */
  categoryId: number | null;
}

export function findBuyers(
  rows: readonly ManagedRow[],
  { text, categoryId }: BuyerCondition,
): readonly ManagedRow[] {
  if (text === '' && categoryId === null) return rows;
  const isFound = createSearch(text);
  return rows.filter(
    (row) => (categoryId === null || (row.categoryId ?? 0) === categoryId) && isFound(row.searched),
  );
}

/** What the buyers owe together, as it is shown. */
export const sumOwed = (rows: readonly ManagedRow[]): string =>
  num.removeZero(num.round(num.sum(rows.map(({ creditAmount }) => creditAmount)), 2));

/** How long ago the buyer came last; empty for whoever has never come, or doesn't any more. */
export function getOrderAge({ enable, lastPurchaseTime }: ManagedRow, now = Date.now()): string {
  if (enable === false || !lastPurchaseTime || lastPurchaseTime <= 0) return '';
  const days = Math.floor((now - lastPurchaseTime) / DAY);
  return days > 0 ? `${days}日未开单` : '今日已开单';
}
