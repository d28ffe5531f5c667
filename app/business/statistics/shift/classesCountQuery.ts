/*
 * Asks the backend for the figures of an open shift by employee, or of closed ones by their ids,
 * and wraps the answer into the page's model.
 */
import { apiService } from '@/core/api/apiService';
import type { ApiResult } from '@/core/http/ApiResult';
import { type ClassesCountDataModel, createModelWithData } from './ClassesCountDataModel';
import { closedIds, isOpenShift, type ShiftSelection } from './ShiftSelection';

/** The figures of some shifts; nothing when the backend has answered without any. */
export async function classesCountQuery(
  selection: ShiftSelection,
): Promise<ApiResult<ClassesCountDataModel | undefined>> {
  const isOnDuty = isOpenShift(selection);
  const body = isOnDuty ? { employUid: selection.employUid } : { handIdList: closedIds(selection) };
  const result = await apiService.fetchClassesSaleCountDataNew(body);
  // Refusals go back unchanged, so callers can still read their code.
  if (result.code !== 200) return result;
  return { ...result, data: result.data ? createModelWithData(result.data, isOnDuty) : undefined };
}
