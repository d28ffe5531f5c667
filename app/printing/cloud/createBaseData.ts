/*
 * Copies a record and evens out its gaps, so that the cloud templates find strings where the
 * record had null or nothing.
 */
import type { Id, Maybe } from '@/core/api/types';
import { configManager } from '@/login/config/configManager';
import { getPrintedMarketName } from './marketName';

interface Document {
  stallName?: string;
  buyerUid?: Maybe<Id>;
  buyerName?: Maybe<string>;
  cashierName?: Maybe<string>;
  orderNo?: Maybe<Id>;
  remark?: Maybe<string>;
}

interface BaseData {
  stallName: string;
  buyerUid: Id;
  buyerName: string;
  cashierName: string;
  orderNo: Id;
  /** In one line. */
  remark: string;
  marketName?: string;
  /** The stall's advertisement. */
  key?: string;
}

/** A record with what all receipts of the cloud path have. */
export function createBaseData<Data extends Document>(data: Data): Data & BaseData {
  const marketName = getPrintedMarketName();
  const key = configManager.getAdContent();
  // The record is spread first so that the defaults below replace its nulls. `||` also turns an id
  // of 0 into ''. The market name and the advertisement get no key at all when empty. Line breaks
  // vanish without a space.
  return {
    ...data,
    ...(marketName ? { marketName } : undefined),
    ...(key ? { key } : undefined),
    stallName: data.stallName || '',
    buyerUid: data.buyerUid || '',
    buyerName: data.buyerName || '',
    cashierName: data.cashierName || '',
    orderNo: data.orderNo || '',
    remark: (data.remark || '').replace(/[\r\n]/g, ''),
  };
}
