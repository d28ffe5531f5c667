import type { Id, Maybe } from '@/core/api/types';
import { num, type Operand } from '@/core/num';
import { readStamp } from '@/core/readTime';

/** A shift that was handed over. */
export interface ShiftRecord {
  handId: Id;
  personName: string;
  /** In milliseconds; 0 when it isn't known. */
  startTime: number;
  handTime: number;
  /** The day that the shift is listed under. */
  dayTime: number;
}

export interface DaySection {
  dayTime: number;
  data: ShiftRecord[];
}

type ReceivedShift = { handId?: Maybe<Id>; personName?: Maybe<string> } & {
  [Time in 'startTime' | 'handTime' | 'dayTime']?: Operand;
};

export interface DutyListReply {
  /** All shifts of the range that were handed over. */
  totalHandCount?: Operand;
  pageList?: Maybe<{ dayTime?: Operand; dutyList?: Maybe<ReceivedShift[]> }[]>;
  /** Who hasn't handed over yet. */
  onDutyVos?: Maybe<{ personName?: Maybe<string>; employUid: Id }[]>;
}

/** The ticked shifts of each day, in the order in which they were ticked. */
export type SelectMap = Map<number, Map<Id, ShiftRecord>>;

const toNumber = (value: Operand): number => num.plus(value, 0);

/** What can be done with the shifts that are listed and ticked. The operations change the map that they get. */
export const ChooseClassesDataHandle = {
  check: {
    classesListItemSelectedStatus: (selectMap: SelectMap, { dayTime, handId }: ShiftRecord): boolean =>
      selectMap.get(dayTime)?.has(handId) ?? false,
    classesListSectionHeaderSelectedStatus: (selectMap: SelectMap, { dayTime, data }: DaySection): boolean =>
      (selectMap.get(dayTime)?.size ?? 0) === data.length,
  },
  crate: {
    chooseClassesData({ totalHandCount, pageList }: DutyListReply) {
      const data = (pageList ?? []).map(({ dayTime, dutyList }): DaySection => {
        const day = readStamp(dayTime);
        return {
          dayTime: day,
          data: (dutyList ?? []).map((shift) => ({
            handId: shift.handId ?? -1,
            personName: shift.personName ?? '',
            startTime: readStamp(shift.startTime),
            handTime: readStamp(shift.handTime),
            dayTime: readStamp(shift.dayTime) || day,
          })),
        };
      });
      return { classesCount: toNumber(totalHandCount), data };
    },
  },
  operate: {
    checkBoxSelctedStatusWithSelectMapAndSectionClassesItem(selectMap: SelectMap, shift: ShiftRecord) {
      const day = selectMap.get(shift.dayTime) ?? new Map<Id, ShiftRecord>();
      if (!day.delete(shift.handId)) day.set(shift.handId, shift);
      return selectMap.set(shift.dayTime, day);
    },
    allCheckBoxSelctedStatusWithSelectMapAndSectionClassesItemModel(
      selectMap: SelectMap,
      { dayTime, data }: DaySection = { dayTime: 0, data: [] },
    ) {
      if (selectMap.get(dayTime)?.size === data.length) selectMap.delete(dayTime);
      else selectMap.set(dayTime, new Map(data.map((shift) => [shift.handId, { ...shift }])));
      return selectMap;
    },
  },
  fetch: {
    mapLength: (selectMap: SelectMap): number =>
      [...selectMap.values()].reduce((count, { size }) => count + size, 0),
    handleIdList: (selectMap: SelectMap): { handIdList: Id[] } => ({
      handIdList: [...selectMap.values()].flatMap((day) => [...day.keys()]),
    }),
  },
};
