import { useEffect, useState } from 'react';

/** More than a screen shows. */
const AT_ONCE = 8;
const PER_FRAME = 3;

/**
 * How many rows of a long list are drawn by now. It opens with those on show, from `first` on; the others follow a few
 * at a time, so that a slow phone still answers between them.
 */
export function useDrawnRows(count: number, first = 0): number {
  const [drawn, setDrawn] = useState(first + AT_ONCE);
  useEffect(() => {
    if (drawn >= count) return;
    const timer = setTimeout(() => setDrawn(drawn + PER_FRAME), 16);
    return () => clearTimeout(timer);
  }, [drawn, count]);
  return Math.min(drawn, count);
}
