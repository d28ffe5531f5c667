import { useEffect, useRef, useState } from 'react';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { useSteady } from '@/core/useSteady';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import type { BatchFeeEntry, CapitationWay, StockInGoodsItem } from '../models';
import type { StoredBatch, StoredOwnStockIn } from './routeParams';

type Rows = readonly StockInGoodsItem[];

/** A stock-in while it is entered. */
export interface KeptStockIn {
  formId: number;
  /** As it was stored when somebody began to change it; nothing of a new one. */
  stored?: StoredBatch | StoredOwnStockIn;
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
    isConsignment: boolean;
    /** The batch number, if one was typed. */
    digits?: string;
    plateNumber: string;
  };
}

/** A truck, or goods of the stall's own. */
export type StockInKind = 'batch' | 'good';

const keyOf = (kind: StockInKind, isChange: boolean) =>
  getLocalStorageKey(`interruptedStockIn-${kind}${isChange ? '-change' : ''}`);

/** What was kept of the stock-in with this `uuid`; without one, of a new one. */
export function readKeptStockIn(kind: StockInKind, uuid?: string): KeptStockIn | undefined {
  const kept = notes.getRecord<KeptStockIn>(keyOf(kind, uuid !== undefined));
  return kept?.stored?.uuid === uuid ? kept : undefined;
}

export const forgetKeptStockIn = (kind: StockInKind, { stored }: KeptStockIn): void =>
  notes.remove(keyOf(kind, stored !== undefined));

/**
 * The login may end while somebody enters goods: he finds them again on the next form of this kind, and what he has changed
 * of a stock-in on the form of that one. `entered` is nothing while there is nothing to keep. The result is for pages above
 * the form that hold its goods: it keeps theirs instead.
 */
export function useKeptStockIn(kind: StockInKind, entered: KeptStockIn | undefined): (goods: Rows) => void {
  const [untouched] = useState(() => entered?.stored && JSON.stringify(entered));
  const keep = useSteady((goods?: Rows) => {
    if (!entered) return;
    const kept: KeptStockIn = { ...entered, ...(goods && { goods }) };
    if (JSON.stringify(kept) !== untouched) notes.setRecord(keyOf(kind, kept.stored !== undefined), kept);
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
