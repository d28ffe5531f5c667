import type { Id } from '@/core/api/types';
import { nameForm } from '@/core/once/openTries';
import { configManager } from '@/login/config/configManager';
import { isSameKey } from '@/login/config/roleGroup';
import { getOwner } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';

/** What a form for expenses and income holds. */
export interface SpendInput {
  formId: number;
  /** As it was typed. */
  amount: string;
  remark: string;
  imgs: string[];
  payMethod: number;
  /** The batch that the money was spent on. */
  batchId?: Id;
  batchDesc: string;
  /**
   * The time that it was dated back to when it was sent. Otherwise a draft begins with the current time; this one may be
   * booked, and has to go out as it was.
   */
  sentTime?: number;
}

/** An entry that was left before it was saved. */
export interface SpendInputCache extends SpendInput {
  /** The `id` of the chosen item. */
  payType?: number;
  /** 1 for an expense, 2 for an income. */
  activeTab: 1 | 2;
}

function cacheKey(): string {
  const { personId, stallId } = getOwner();
  return `spendCache${personId}_${stallId}`;
}

export const saveSpendInputCache = (entry: SpendInputCache): void => notes.setRecord(cacheKey(), entry);
export const cleanSpendInputCache = (): void => notes.remove(cacheKey());

export function getSpendInputCache(): SpendInputCache | undefined {
  const entry = notes.getRecord<SpendInputCache>(cacheKey());
  if (!entry) return undefined;
  const isOffered = configManager
    .getPayMethodConfigList()
    .some(({ payMethod, enable }) => enable && isSameKey(payMethod, entry.payMethod));
  return isOffered ? entry : { ...entry, payMethod: configManager.getDefaultPayMethod() };
}

/** What a form begins with, maybe from a draft. */
export const createSpendInput = (stored?: SpendInput): SpendInput => ({
  amount: '',
  remark: '',
  imgs: [],
  payMethod: configManager.getDefaultPayMethod(),
  batchDesc: '',
  ...stored,
  formId: nameForm('money entry', stored?.formId),
});
