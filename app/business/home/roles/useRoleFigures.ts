import type { Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { useLoad } from '@/core/useLoad';

/** The figures of a home page that shows somebody's own work. After a refused load none are left, and they read 0. */
export function useRoleFigures<Figures extends object>(request: () => Promise<ApiResult<Maybe<Figures>>>) {
  const { data, refusal, load } = useLoad(request);
  const figures: Partial<Figures> = (!refusal && data) || {};
  return { figures, load };
}
