import { screenMetrics } from '@/common/style/screenMetrics';
import { clamp } from '@/core/clamp';
import { keyboardMetrics, numKeyList } from './keyLists';
import { keyRows } from './rightColumn';
import type { KeyItem } from './types';

/** A key and its place on the board, in points. */
export interface KeyPlace {
  key: KeyItem;
  left: number;
  top: number;
  height: number;
  /** A key of the right column. */
  isCommand: boolean;
}

const { boardWidth, boardHeight, itemWidth, itemHeight } = keyboardMetrics;
const margin = (screenMetrics.width - boardWidth) / 2;

const digitPlaces: readonly KeyPlace[] = numKeyList.map((key, index) => ({
  key,
  left: margin + (index % 3) * itemWidth,
  top: Math.floor(index / 3) * itemHeight,
  height: itemHeight,
  isCommand: false,
}));

/** The digit pad with a column of command keys at its right. */
export function placeKeys(column: readonly KeyItem[], isEnabled: (key: KeyItem) => boolean): KeyPlace[] {
  let rowsAbove = 0;
  const rows = keyRows(column);
  const commands = column.map((key, index) => {
    const place = {
      key,
      left: margin + 3 * itemWidth,
      top: rowsAbove * itemHeight,
      height: (rows[index] ?? 1) * itemHeight,
      isCommand: true,
    };
    rowsAbove += rows[index] ?? 1;
    return place;
  });
  return [...digitPlaces, ...commands].map((place) =>
    isEnabled(place.key) ? place : { ...place, key: { ...place.key, enable: false } },
  );
}

const isWithin = ({ left, top, height }: KeyPlace, x: number, y: number, slack = 0): boolean =>
  x >= left - slack && x < left + itemWidth + slack && y >= top - slack && y < top + height + slack;

/** The key at a point. The margins beside the board belong to its outer keys, for thumbs that reach too far. */
export function keyAt(places: readonly KeyPlace[], x: number, y: number): KeyPlace | undefined {
  const inside = clamp(x, margin, margin + boardWidth - 1);
  return places.find((place) => isWithin(place, inside, clamp(y, 0, boardHeight - 1)));
}

/** Whether a finger that lifts here still means its key. A wet thumb slips; one that leaves for good gives up. */
export const isNear = (place: KeyPlace, x: number, y: number): boolean => isWithin(place, x, y, itemHeight);
