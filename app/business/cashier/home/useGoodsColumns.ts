import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import type { ApiFailure } from '@/core/http/ApiResult';
import type { CashGoodsListHandle } from '../grid/CashGoodsListView';
import type { ColumnEntry } from '../grid/columnEntries';
import type { GoodsAnswer } from '../grid/fetchGridGoods';
import type { ColumnAnswer } from './loadColumn';

/** The column on the left and the goods beside it, which are those of the entry that is chosen there. */
export function useGoodsColumns(asked?: ColumnAnswer) {
  const [currentBatch, setCurrentBatch] = useState<{ entry: ColumnEntry; goods?: GoodsAnswer }>();
  /** Another number builds the column afresh. */
  const [cashBatchKet, setCashBatchKet] = useState(1);
  /** Why the column is empty. */
  const [refusal, setRefusal] = useState<ApiFailure>();
  const grid = useRef<CashGoodsListHandle>(null);

  // Runs once the grid of the chosen entry is there; the same entry chosen again loads its goods again.
  useEffect(() => {
    if (currentBatch) void grid.current?.netWork(currentBatch.goods);
  }, [currentBatch]);
  const choose = useCallback((entry: ColumnEntry, _index: number, goods?: GoodsAnswer) => {
    const show = () => setCurrentBatch({ entry, goods });
    // The column answers a tap at once, and the goods make way as soon as they can. The first ones have nothing to make
    // way for: they would wait for each frame of the page that slides in.
    if (grid.current) startTransition(show);
    else show();
  }, []);
  const refresh = () => setCashBatchKet((number) => number + 1);
  /** Good for the first column only. */
  const column = cashBatchKet === 1 ? asked : undefined;
  return { entry: currentBatch?.entry, cashBatchKet, column, grid, refusal, setRefusal, choose, refresh };
}
