/*
 * Draws an order's lines as a table of memoised rows and gives the rows one unchanging set of
 * actions, which passes each call on to the handler the parent gave last.
 */
import { type Ref, useMemo } from 'react';
import { LineTable, type LineTableHandle } from '@/common/component/business/lineTable/LineTable';
import { useLatest } from '@/core/useLatest';
import { AudioLineRow, type RowActions } from './AudioLineRow';
import type { AudioGoodsModel } from './state';

interface AudioLineListProps extends RowActions {
  ref: Ref<LineTableHandle>;
  lines: readonly AudioGoodsModel[];
  /** The row to begin with. */
  scrollIndex?: number;
  /**
   * Reaches row 0 only, so at most one price is pointed to.
   */
  showsPriceHint: boolean;
}

/** The lines of a spoken order, to be corrected. */
export function AudioLineList({ ref, lines, scrollIndex, showsPriceHint, ...own }: AudioLineListProps) {
  const latest = useLatest(own);
  // Built once, because a new object would defeat the memo of AudioLineRow and redraw the rows.
  // Each function looks into latest.current when it is called, so a row drawn long ago doesn't
  // call an outdated handler.
  const actions = useMemo<RowActions>(
    () => ({
      focus: (touchLevel) => latest.current.focus(touchLevel),
      change: (...change) => latest.current.change(...change),
      remove: (row) => latest.current.remove(row),
      pickGoods: (row) => latest.current.pickGoods(row),
      showToast: (text) => latest.current.showToast(text),
    }),
    [],
  );
  return (
    <LineTable
      ref={ref}
      count={lines.length}
      scrollIndex={scrollIndex}
      lastCaption=""
      renderRow={(row, place) => (
        <AudioLineRow
          line={lines[row]}
          row={row}
          showsPriceHint={showsPriceHint && row === 0}
          actions={actions}
          place={place}
        />
      )}
    />
  );
}
