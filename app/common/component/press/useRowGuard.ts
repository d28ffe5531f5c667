import { useRef, useState } from 'react';
import { useLatest } from '@/core/useLatest';
import type { DimPressAreaProps } from './DimPressArea';

export type PressGuard = Pick<DimPressAreaProps, 'onPressIn' | 'isMeant'>;

/**
 * For a row that is kept for other records: a letter of a search or a late answer may write another one into it under the
 * finger. Spread over the row's press areas, it drops a press that came down on `shown` and ends on something else.
 */
export function useRowGuard(shown: number | string): PressGuard {
  const latest = useLatest(shown);
  const touched = useRef<number | string>(undefined);
  const [guard] = useState<PressGuard>(() => ({
    onPressIn: () => {
      touched.current = latest.current;
    },
    isMeant: () => touched.current === undefined || touched.current === latest.current,
  }));
  return guard;
}
