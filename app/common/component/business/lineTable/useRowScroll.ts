import { useCallback, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

/** Each row hands its view over, to be found again. */
export type PlaceRow = (row: number, view: View | null) => void;

/** Finds rows of a scroll area: `scroll` is the area, `content` the view around all that scrolls. */
export function useRowScroll() {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const rows = useRef<(View | null)[]>([]);
  const place = useCallback<PlaceRow>((row, view) => {
    rows.current[row] = view;
  }, []);

  /** Brings the row above this one to the top, so that the row is the second one on show. */
  const scrollToRow = useCallback((row: number) => {
    if (row <= 0) scroll.current?.scrollTo({ y: 0, animated: true });
    if (!content.current) return;
    rows.current[row - 1]?.measureLayout(
      content.current,
      (_left, y) => scroll.current?.scrollTo({ y, animated: true }),
      () => console.warn('The row to scroll to could not be measured'),
    );
  }, []);
  return { scroll, content, place, scrollToRow };
}
