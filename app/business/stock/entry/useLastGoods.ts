import { useEffect, useRef, useState } from 'react';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Loading } from '@/common/component/loading.screen/Loading';
import { supplierConstant } from '@/core/constants';
import { STALL_SALE_MANAGE_TYPE } from '@/core/enums';
import type { ApiFailure, ApiResult } from '@/core/http/ApiResult';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { startAwakeTimer } from '@/core/startAwakeTimer';
import { useLatest } from '@/core/useLatest';
import { useLoadOnce } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { configManager } from '@/login/config/configManager';
import type { StockInGoodsItem } from '../models';
import { requestGetLastBatchProducts } from '../requests';
import { configDBHandle } from '../stockIn/configDBHandle';
import { takeLastGoods } from '../stockIn/stockInRows';

type Rows = readonly StockInGoodsItem[];

const isOn = (key: string) => configDBHandle.getConfigValue(key) === '1';

/** What a supplier brought last, ready to be brought again; nothing if the stall doesn't want that. */
async function loadLastGoods(supplierId: number): Promise<ApiResult<Rows>> {
  if (supplierId <= 0 || !isOn(supplierConstant.enableFillLastProducts)) return { code: 200, data: [] };
  const withStock = configManager.getLastBatchStock() && isOn(supplierConstant.enableFillLastStocks);
  const reply = await requestGetLastBatchProducts(supplierId, STALL_SALE_MANAGE_TYPE.sale_batch, withStock);
  return reply.code === 200 ? { ...reply, data: takeLastGoods(reply.data, withStock) } : reply;
}

/** Asks whoever goes on without the goods that a supplier brought last. */
export const askWithoutLastGoods = (goOn: () => void): void =>
  Modal.showConfirmModal({
    message: '该货主的上次货品还没有带出，仍要继续吗？',
    confirmTitle: '继续',
    pressConfirm: goOn,
  });

interface NewBatch {
  supplierId: number;
  /** Whether he leaves the goods on consignment or sells them to the stall. */
  saleMethod: number;
  rows: Rows;
  fill: (rows: Rows) => void;
}

interface LastGoods {
  /** They are still to take the place of what the form has. */
  areMissing: boolean;
  /** Why they haven't come, and another try. */
  refusal?: ApiFailure;
  load: () => void;
}

/**
 * Fills a new batch with what its supplier brought last, if the stall wants that. The answer counts only while he is the
 * supplier and nobody has changed the goods since. With the next supplier they go again, and so do all that can't be his.
 */
export function useLastGoods({ supplierId, saleMethod, rows, fill }: NewBatch): LastGoods {
  const latest = useLatest({ saleMethod, rows, fill });
  const filled = useRef<{ saleMethod: number; rows?: Rows }>(undefined);
  /** The goods whose place they take. */
  const [replaced, setReplaced] = useState<Rows>();
  const { data, refusal, load } = useLoadOnce(() => loadLastGoods(supplierId), [supplierId]);

  useEffect(() => {
    if (supplierId <= 0) return;
    const { current } = filled;
    const form = latest.current;
    const mustGo = current && (current.saleMethod !== form.saleMethod || current.rows === form.rows);
    const left = mustGo ? [] : form.rows;
    if (mustGo) form.fill(left);
    filled.current = { saleMethod: form.saleMethod };
    setReplaced(left);
  }, [supplierId]);

  useEffect(() => {
    if (!data?.length || !filled.current || latest.current.rows !== replaced) return;
    filled.current.rows = data;
    latest.current.fill(data);
  }, [data, replaced]);

  return { areMissing: rows === replaced && data?.length !== 0, refusal, load };
}

/** They come a moment after their supplier. Nobody has to wait longer. */
const PATIENCE = 5000;

/** For what takes their place: the result goes on once they are there, and asks if they don't come. */
export function useAfterLastGoods(
  { areMissing, refusal }: LastGoods,
  navigation: Pick<PageNavigation, 'isFocused'>,
  goOn: () => void,
): () => void {
  const [isWanted, setWanted] = useState(false);
  const isComing = areMissing && !refusal;
  const end = useSteady(() => {
    setWanted(false);
    // A notification may have led to another page meanwhile. On this one the button is still there.
    if (!navigation.isFocused()) return;
    if (areMissing) askWithoutLastGoods(goOn);
    else goOn();
  });
  useEffect(() => {
    if (!isWanted) return undefined;
    if (!isComing) {
      end();
      return undefined;
    }
    const endWait = Loading.waiting(PATIENCE);
    const stopTimer = startAwakeTimer(end, PATIENCE);
    return () => {
      endWait();
      stopTimer();
    };
  }, [isWanted, isComing, end]);
  return () => (areMissing ? setWanted(true) : goOn());
}
