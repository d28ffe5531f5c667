import { useRef, useState } from 'react';
import { useLoad } from '@/core/useLoad';
import { initialClassesCountDataModel } from './ClassesCountDataModel';
import { classesCountQuery } from './classesCountQuery';
import type { ShiftSelection } from './ShiftSelection';

/**
 * The figures of some shifts. There are none before the first answer: a zero must mean that nothing was sold. `show` goes
 * on to another selection; until its figures are there, or if none come, the earlier ones stay.
 */
export function useShiftFigures(first: ShiftSelection) {
  const [selection, setSelection] = useState(first);
  const asked = useRef(first);
  const known = useRef(initialClassesCountDataModel);
  const { data, refusal, load } = useLoad(async () => {
    const result = await classesCountQuery(asked.current);
    if (result.code !== 200) return result;
    known.current = result.data ?? known.current;
    return { ...result, data: known.current };
  });
  const show = (next: ShiftSelection): Promise<void> => {
    asked.current = next;
    setSelection(next);
    return load();
  };
  return { selection, show, data, refusal, load };
}
