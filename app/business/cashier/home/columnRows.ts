import { PixelRatio } from 'react-native';
import type { BatchModel } from '@/business/stock/models';
import { bs } from '@/common/style/bs';
import {
  type ColumnEntry,
  entryKeyOf,
  isAllEntry,
  isCategory,
  type SupplierGroup,
} from '../grid/columnEntries';

interface RowPlace {
  key: string;
  /** Position of the entry, or of the group that the row belongs to. */
  index: number;
  height: number;
  top: number;
}

/** A row of the column: an entry, the head of a supplier group, or a batch of an open one. */
export type ColumnRow = RowPlace &
  (
    | { kind: 'all' | 'category'; entry: ColumnEntry }
    | { kind: 'batch' | 'member'; entry: BatchModel }
    | { kind: 'group'; entry: SupplierGroup; isOpen: boolean }
  );

// Between rows of broken heights the ground would shine through.
const units = (height: number) => PixelRatio.roundToNearestPixel(bs.setHeight(height).height);

const heights = {
  all: units(136),
  category: units(136),
  batch: units(136),
  group: units(116),
  member: units(110),
};
const plateLine = units(34);

export const groupKeyOf = ({ supplierName }: ColumnEntry): string => `group-${supplierName}`;

const isGroup = (entry: ColumnEntry): entry is SupplierGroup => Boolean(entry.list?.length);

/** The rows under each other, with their places. */
export function createColumnRows(
  entries: readonly ColumnEntry[],
  openGroups: ReadonlySet<string>,
  showsPlates: boolean,
): ColumnRow[] {
  const rows: ColumnRow[] = [];
  let top = 0;
  const place = (kind: ColumnRow['kind'], entry: ColumnEntry, index: number): RowPlace => {
    const hasPlate = (kind === 'batch' || kind === 'member') && showsPlates && Boolean(entry.plateNumber);
    const height = heights[kind] + (hasPlate ? plateLine : 0);
    const at = { key: kind === 'group' ? groupKeyOf(entry) : entryKeyOf(entry), index, height, top };
    top += height;
    return at;
  };
  for (const [index, entry] of entries.entries()) {
    if (isGroup(entry)) {
      const isOpen = openGroups.has(groupKeyOf(entry));
      rows.push({ ...place('group', entry, index), kind: 'group', entry, isOpen });
      if (!isOpen) continue;
      for (const batch of entry.list) {
        rows.push({ ...place('member', batch, index), kind: 'member', entry: batch });
      }
    } else if (isAllEntry(entry)) {
      rows.push({ ...place('all', entry, index), kind: 'all', entry });
    } else if (isCategory(entry)) {
      rows.push({ ...place('category', entry, index), kind: 'category', entry });
    } else {
      rows.push({ ...place('batch', entry, index), kind: 'batch', entry: entry as BatchModel });
    }
  }
  return rows;
}

/** The row that stands for the chosen entry: a batch of a closed group is marked at the group's head. */
export const chosenRowOf = (rows: readonly ColumnRow[], chosen: string | undefined): number =>
  rows.findIndex(
    (row) =>
      row.key === chosen ||
      (row.kind === 'group' && !row.isOpen && row.entry.list.some((batch) => entryKeyOf(batch) === chosen)),
  );
