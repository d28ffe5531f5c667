import { useEffect, useRef } from 'react';
import { supplierConstant } from '@/core/constants';
import { STALL_SALE_MANAGE_TYPE } from '@/core/enums';
import { quietly } from '@/core/http/tellOfFailure';
import { useLatest } from '@/core/useLatest';
import { configManager } from '@/login/config/configManager';
import type { StockInGoodsItem } from '../models';
import { requestGetLastBatchProducts } from '../requests';
import { configDBHandle } from '../stockIn/configDBHandle';
import { takeLastGoods } from '../stockIn/stockInRows';

type Rows = readonly StockInGoodsItem[];

const isOn = (key: string) => configDBHandle.getConfigValue(key) === '1';

interface NewBatch {
  supplierId: number;
  /** Whether he leaves the goods on consignment or sells them to the stall. */
  saleMethod: number;
  rows: Rows;
  fill: (rows: Rows) => void;
}

/**
 * Fills a new batch with what its supplier brought last, if the stall wants that. The answer counts only while he is the
 * supplier and nobody has changed the goods since. With the next supplier they go again, and so do all that can't be his.
 */
export function useLastGoods({ supplierId, ...form }: NewBatch): void {
  const latest = useLatest(form);
  const earlier = useRef<{ saleMethod: number; filled?: Rows }>(undefined);
  useEffect(() => {
    if (supplierId <= 0) return undefined;
    const { saleMethod, rows } = latest.current;
    const { current } = earlier;
    const mustGo = current && (current.saleMethod !== saleMethod || current.filled === rows);
    const left = mustGo ? [] : rows;
    if (mustGo) latest.current.fill(left);
    const present: typeof current = { saleMethod };
    earlier.current = present;

    if (!isOn(supplierConstant.enableFillLastProducts)) return undefined;
    let isWanted = true;
    const withStock = configManager.getLastBatchStock() && isOn(supplierConstant.enableFillLastStocks);
    const load = async () => {
      const reply = await quietly(() =>
        requestGetLastBatchProducts(supplierId, STALL_SALE_MANAGE_TYPE.sale_batch, withStock),
      );
      if (!isWanted || reply.code !== 200 || reply.data.length === 0) return;
      // They may not have gone yet.
      if (latest.current.rows === left || latest.current.rows === rows) {
        present.filled = takeLastGoods(reply.data, withStock);
        latest.current.fill(present.filled);
      }
    };
    void load();
    return () => {
      isWanted = false;
    };
  }, [supplierId]);
}
