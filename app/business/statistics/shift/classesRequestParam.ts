/*
 * Builds the part of a request that says whose orders are meant: an open shift goes by its
 * employee, closed ones by their ids.
 */
import type { Id } from '@/core/api/types';
import type { DutyOperateItem } from './ClassesCountDataModel';
import { isOpenShift, type ShiftSelection } from './ShiftSelection';

const ON_CREDIT = 2;

/** Names the orders of shifts to the backend. */
export interface ClassesRequestParam {
  employUid?: Id;
  dutyOperateList?: { handId: Id }[];
  type?: typeof ON_CREDIT;
}

/** For shifts that were handed over. */
export const createRequestParamWithIsCreditAndDutyOperateList = (
  isCredit: boolean,
  dutyOperateList: readonly Pick<DutyOperateItem, 'handId'>[],
): ClassesRequestParam => ({
  dutyOperateList: dutyOperateList.map(({ handId }) => ({ handId })),
  ...(isCredit && { type: ON_CREDIT }),
});

/**
 * An open shift ignores `dutyOperateList`. On credit, the closed shifts 7 and 9 give `{
 * dutyOperateList: [{ handId: 7 }, { handId: 9 }], type: 2 }`; otherwise `type` is absent.
 */
export const createClassesRequestParam = (
  isCredit: boolean,
  selection: ShiftSelection,
  dutyOperateList: readonly DutyOperateItem[],
): ClassesRequestParam =>
  isOpenShift(selection)
    ? { employUid: selection.employUid, ...(isCredit && { type: ON_CREDIT }) }
    : createRequestParamWithIsCreditAndDutyOperateList(isCredit, dutyOperateList);
