import { useState } from 'react';
import { useLatest } from './useLatest';

/** One function for all drawings, which does what the last one says. For children that redraw when a property changes. */
export function useSteady<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useLatest(run);
  const [steady] = useState(
    () =>
      (...args: Args) =>
        latest.current(...args),
  );
  return steady;
}
