import { useCallback, useRef } from 'react';
import { useAppDispatch } from '@/core/store/hooks';
import { useLoadOnDemand } from '@/core/useLoad';
import type { ColumnEntry } from './columnEntries';
import { fetchGridGoods, type GoodsAnswer } from './fetchGridGoods';

/** The goods of an entry. */
export function useGridGoods(batch: ColumnEntry = {}) {
  const dispatch = useAppDispatch();
  const asked = useRef<GoodsAnswer>(undefined);
  const goods = useLoadOnDemand(() => {
    const answer = asked.current ?? dispatch(fetchGridGoods(batch));
    asked.current = undefined;
    return answer;
  });
  const { load } = goods;
  /** Loads them by a request that is on its way already, if there is one. */
  const netWork = useCallback(
    (answer?: GoodsAnswer) => {
      asked.current = answer;
      return load();
    },
    [load],
  );
  return { ...goods, netWork };
}
