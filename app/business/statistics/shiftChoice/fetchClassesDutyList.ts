import type { Maybe } from '@/core/api/types';
import { httpRequest } from '@/core/http/httpRequest';
import { ChooseClassesDataHandle, type DutyListReply } from './ChooseClassesDataHandle';

/** Shifts that were handed over from `startTime` up to `endTime`, and those that are still open. */
export const requestClassesDutyList = (startTime: number, endTime: number) =>
  httpRequest.postWithoutChange<Maybe<DutyListReply>>('vrnStat/data/duty/handOrOnDutyList', {
    startTime,
    endTime,
  });

export async function fetchClassesDutyList(startTime: number, endTime: number) {
  const result = await requestClassesDutyList(startTime, endTime);
  if (result.code !== 200) return result;
  const reply = result.data ?? {};
  const { chooseClassesData } = ChooseClassesDataHandle.crate;
  return { ...result, data: { ...chooseClassesData(reply), onDutyVos: reply.onDutyVos ?? [] } };
}
