import { useEffect } from 'react';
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

/**
 * Fills a new batch with what its supplier brought last, if the stall wants that. The answer counts only while he is the
 * supplier and nobody has changed the goods since.
 */
export function useLastGoods(supplierId: number, rows: Rows, fill: (rows: StockInGoodsItem[]) => void): void {
  const latest = useLatest({ rows, fill });
  useEffect(() => {
    if (supplierId <= 0 || !isOn(supplierConstant.enableFillLastProducts)) return undefined;
    let isWanted = true;
    const rowsThen = latest.current.rows;
    const withStock = configManager.getLastBatchStock() && isOn(supplierConstant.enableFillLastStocks);
    const load = async () => {
      const reply = await quietly(() =>
        requestGetLastBatchProducts(supplierId, STALL_SALE_MANAGE_TYPE.sale_batch, withStock),
      );
      if (isWanted && reply.code === 200 && reply.data.length > 0 && latest.current.rows === rowsThen) {
        latest.current.fill(takeLastGoods(reply.data, withStock));
      }
    };
    void load();
    return () => {
      isWanted = false;
    };
  }, [supplierId]);
}
