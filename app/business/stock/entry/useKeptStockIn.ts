import { useEffect, useRef } from 'react';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { useSteady } from '@/core/useSteady';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import type { BatchFeeEntry, CapitationWay, StockInGoodsItem } from '../models';

type Rows = readonly StockInGoodsItem[];

/** A new stock-in while it is entered. */
export interface KeptStockIn {
  formId: number;
  goods: Rows;
  fees: readonly BatchFeeEntry[];
  remark: string;
  timeText: string | null;
  /** How the fees are spread, if somebody has chosen it. */
  way?: CapitationWay;
  /** Of a supplier's truck. */
  batch?: {
    supplierId: number;
    supplierName: string;
    saleMethod: number;
    /** The batch number, if one was typed. */
    digits?: string;
    plateNumber: string;
  };
}

/** A truck, or goods of the stall's own. */
export type StockInKind = 'batch' | 'good';

const keyOf = (kind: StockInKind) => getLocalStorageKey(`interruptedStockIn-${kind}`);

export const readKeptStockIn = (kind: StockInKind) => notes.getRecord<KeptStockIn>(keyOf(kind));
export const forgetKeptStockIn = (kind: StockInKind): void => notes.remove(keyOf(kind));

/**
 * The login may end while somebody enters goods: he finds them again on the next form of this kind. `entered` is nothing
 * while there is nothing to keep. The result is for pages above the form that hold its goods: it keeps theirs instead.
 */
export function useKeptStockIn(kind: StockInKind, entered: KeptStockIn | undefined): (goods: Rows) => void {
  const keep = useSteady((goods?: Rows) => {
    if (entered) notes.setRecord(keyOf(kind), { ...entered, ...(goods && { goods }) });
  });
  useDeviceEvent('resetVrnStore', () => keep());
  return keep;
}

/** Brings back what was kept, as soon as the form `isReady` for it. */
export function useRestored(
  kept: KeptStockIn | undefined,
  isReady: boolean,
  restore: (kept: KeptStockIn) => void,
): void {
  const missing = useRef(kept);
  const bringBack = useSteady(restore);
  useEffect(() => {
    const { current } = missing;
    if (!isReady || !current) return;
    missing.current = undefined;
    bringBack(current);
  }, [isReady, bringBack]);
}
