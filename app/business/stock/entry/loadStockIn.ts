import type { ApiResult } from '@/core/http/ApiResult';
import { withSuppliers } from '../receiptDetail/withSuppliers';
import { personalProductList, stuffProductList } from '../requests';
import type { StoredBatch, StoredOwnStockIn } from './routeParams';

/** A supplier's truck, as its form changes it; nothing if it isn't known any more. */
export async function loadBatch(uuid: string): Promise<ApiResult<StoredBatch | null>> {
  const reply = await stuffProductList(uuid);
  return reply.code === 200 ? { ...reply, data: reply.data && { ...reply.data, uuid } } : reply;
}

/** The same for goods of the stall's own that came without one. */
export async function loadOwnStockIn(uuid: string): Promise<ApiResult<StoredOwnStockIn | null>> {
  const reply = await personalProductList(uuid);
  return reply.code === 200 ? { ...reply, data: reply.data && withSuppliers(reply.data, uuid) } : reply;
}
