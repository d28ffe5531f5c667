/*
 * Checks the ticking of shifts on a small list that went through the same conversion as a reply,
 * and the wording of a shift's times. The steps of the first test build on one map, so their order
 * matters.
 */
import { ChooseClassesDataHandle, type SelectMap } from './ChooseClassesDataHandle';
import { describeShiftTimes } from './ClassesDay';

const { check, crate, operate, fetch } = ChooseClassesDataHandle;
const tickShift = operate.checkBoxSelctedStatusWithSelectMapAndSectionClassesItem;
const tickDay = operate.allCheckBoxSelctedStatusWithSelectMapAndSectionClassesItemModel;

/**
 * Counts and stamps come as text or as numbers. The shifts carry no `dayTime` of their own and
 * take that of their section, so 5 and 4 land under 200.
 */
const { data: days, classesCount } = crate.chooseClassesData({
  totalHandCount: '3',
  pageList: [
    { dayTime: '200', dutyList: [{ handId: 5, personName: '周敏' }, { handId: 4 }] },
    { dayTime: 100, dutyList: [{ handId: 1 }] },
  ],
});
const [late, early] = days;

test('shifts are ticked alone or with their whole day, and listed by the day that was ticked first', () => {
  expect(classesCount).toBe(3);
  const selectMap: SelectMap = new Map();
  tickDay(selectMap, early);
  tickShift(selectMap, late.data[1]);
  expect(fetch.handleIdList(selectMap)).toEqual({ handIdList: [1, 4] });
  expect(check.classesListSectionHeaderSelectedStatus(selectMap, late)).toBe(false);

  // The rest of the day comes with its header, and goes with it.
  tickDay(selectMap, late);
  // Ticking the whole day replaces the entry of 200 but keeps its place behind 100, and within the
  // day the order is now that of the list: 5 before 4.
  expect(fetch.handleIdList(selectMap)).toEqual({ handIdList: [1, 5, 4] });
  expect(check.classesListItemSelectedStatus(selectMap, late.data[0])).toBe(true);
  tickDay(selectMap, late);
  // This empties the day of shift 1 without removing it from the map, and the length must still be
  // 0.
  tickShift(selectMap, early.data[0]);
  expect(fetch.mapLength(selectMap)).toBe(0);
});

// A hand-over at midnight sharp still counts to the day of the start; one minute later the date is
// told.
test.each([
  ['2026-03-05T08:00', '2026-03-05T18:30', '03-05 08:00 至 18:30'],
  ['2026-03-05T08:00', '2026-03-06T00:00', '03-05 08:00 至 00:00'],
  ['2026-03-05T08:00', '2026-03-06T00:01', '03-05 08:00 至 03-06 00:01'],
])('a shift from %s to %s reads %s', (start, end, text) => {
  const [startTime, handTime] = [start, end].map((time) => new Date(time).getTime());
  expect(describeShiftTimes({ startTime, handTime })).toBe(text);
  expect(describeShiftTimes({ startTime, handTime: 0 })).toBe('');
});
