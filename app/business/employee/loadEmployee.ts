import { apiService } from '@/core/api/apiService';
import type { ApiResult } from '@/core/http/ApiResult';
import { readEmployee } from './readEmployee';
import type { Employee } from './state';

/** One employee as he is stored; null for nobody. */
export async function loadEmployee(id: number): Promise<ApiResult<Employee | null>> {
  const reply = await apiService.employDetail({ id });
  return reply.code === 200 ? { ...reply, data: reply.data ? readEmployee(reply.data) : null } : reply;
}
