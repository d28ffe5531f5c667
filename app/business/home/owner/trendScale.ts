import dayjs from 'dayjs';
import type { TrendPoint } from '@/core/api/statisticsApi';
import type { Operand } from '@/core/num';
import { readStamp } from '@/core/readTime';

export interface DayFigure {
  /** Month and day. */
  x: string;
  y: Operand;
}

/** An amount without its day tells nothing. */
export const createIncomeTrendDataWithData = (trendData: readonly TrendPoint[] | null): DayFigure[] =>
  (trendData ?? [])
    .filter(({ time }) => time)
    .map(({ time, amount }) => ({ x: dayjs(readStamp(time)).format('MM/DD'), y: amount }));

export interface TrendScale {
  bottom: number;
  top: number;
  /** Where the dashed lines lie. */
  lines: number[];
}

const SEVENTHS = 7;

/** From the lowest day to a sixth above the highest, so that the amounts have room over their bars. */
export function getTrendScale(values: readonly number[]): TrendScale {
  const bottom = Math.min(...values) || 0;
  const wished = Math.round((Math.max(...values) * 7) / 6) || 1;
  // When all days are alike and small, both would be the same.
  const top = wished > bottom ? wished : bottom + 1;
  const lines = values.map((_, index) => (top / SEVENTHS) * (index + 1)).filter((line) => line > bottom);
  return { bottom, top, lines };
}

/** How far up a value lies, from 0 to 1. */
export const placeOf = ({ bottom, top }: TrendScale, value: number): number =>
  Math.min(Math.max((value - bottom) / (top - bottom), 0), 1);
