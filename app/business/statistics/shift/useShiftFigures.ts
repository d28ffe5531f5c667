import { useRef, useState } from 'react';
import { createNoAnswerResult } from '@/core/http/httpClient';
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
  const known = useRef({ figures: initialClassesCountDataModel, of: first });
  const { data, refusal, load } = useLoad(async () => {
    const of = asked.current;
    const result = await classesCountQuery(of);
    // A refusal would take away the earlier ones, which it isn't about.
    if (result.code !== 200) return known.current.of === of ? result : createNoAnswerResult();
    known.current = { figures: result.data ?? known.current.figures, of };
    return { ...result, data: known.current.figures };
  });
  const show = (next: ShiftSelection): Promise<void> => {
    asked.current = next;
    setSelection(next);
    return load();
  };
  return { selection, show, data, refusal, load };
}
