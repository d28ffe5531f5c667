import type { BatchModel } from '@/business/stock/models';

/**
 * What the goods of the cashier home can be narrowed to: a batch, a supplier's batches, a category, or one of the two
 * entries for all goods.
 */
export interface ColumnEntry extends Partial<BatchModel> {
  categoryId?: number;
  categoryName?: string;
  /** The batches of a supplier group. */
  list?: BatchModel[];
}

const ALL = -1;

export const ALL_BATCHES: ColumnEntry = { id: ALL, supplierName: '全部批次' };
/** Of a stall that also sells by batch. */
export const ALL_MIXED_GOODS: ColumnEntry = { categoryId: ALL, supplierName: '全部货品' };

export const isAllEntry = ({ categoryId, id }: ColumnEntry): boolean => categoryId === ALL || id === ALL;

/** What new goods take over from the entry: its category, when it is one. */
export const ownCategoryOf = ({ categoryId = ALL }: ColumnEntry = {}): { categoryId?: number } =>
  categoryId === ALL ? {} : { categoryId };

export const isCategory = ({ categoryId }: ColumnEntry): boolean =>
  categoryId !== undefined && categoryId !== null;

/** Tells entries apart: batches and categories have ids of their own. */
export const entryKeyOf = (entry: ColumnEntry): string =>
  isCategory(entry) ? `cat-${entry.categoryId}` : `bat-${entry.id}`;

export interface SupplierGroup extends ColumnEntry {
  list: BatchModel[];
}

const spellOf = ({ supplierNameFirstSpell }: ColumnEntry) => supplierNameFirstSpell ?? '';

/** The batches of each supplier together; also a single one makes a group. */
export function groupBatchListBySupplierName(
  sortBySpell: boolean,
  batches?: readonly BatchModel[] | null,
): SupplierGroup[] {
  if (!Array.isArray(batches)) return [];
  const groups = new Map<string, SupplierGroup>();
  for (const batch of batches as readonly BatchModel[]) {
    const { supplierNameFirstSpell } = batch;
    const supplierName = batch.supplierName ?? '';
    const group = groups.get(supplierName);
    if (group) group.list.push(batch);
    else groups.set(supplierName, { supplierName, supplierNameFirstSpell, list: [batch] });
  }
  const inOrder = [...groups.values()];
  return sortBySpell ? inOrder.sort((a, b) => spellOf(a).localeCompare(spellOf(b), 'zh-CN')) : inOrder;
}
