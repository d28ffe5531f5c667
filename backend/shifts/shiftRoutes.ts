/*
 * Answers with the figures of chosen shifts, lists closed and open ones, and closes a shift on
 * request. The figures are all computed from the entries of the shifts that chooseShifts returns,
 * except the corrections, which findCorrected derives from the shifts themselves. Closing goes
 * through handOver, either for the person logged in or for somebody named in the path. Whether a
 * person may close alone is decided by handsOverAlone, which also sets the employType of the
 * statistics.
 */
import { groupBy } from '@/core/groupBy';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, findPerson, type Routes } from '../call';
import { businessShift, startOfDayAt } from '../common/businessDay';
import { startOfDay } from '../common/days';
import { isWithin } from '../common/isWithin';
import { declined } from '../protocol';
import { chooseShifts, periodOf } from './chooseShifts';
import { findCorrected } from './findCorrected';
import { handOver, handsOverAlone } from './handOver';
import { isInUse } from './journal';
import type { Shift } from './Shift';
import { countSales, sumFigures, sumMoney } from './shiftFigures';
import { sumBatches, sumProducts } from './soldInShifts';

/** Somebody else has to hand over for a person of this type. */
const HANDED_OVER_BY_OTHERS = 13;
/**
 * The counterpart of the type above: handsOverAlone picks between the two.
 */
const HANDS_OVER = 1;

const nameOf = (call: Call, personId: number): string => findPerson(call, personId)?.name ?? '';

const shiftRecord = (call: Call, { id, personId, startTime, handTime }: Shift) => ({
  handId: id,
  personName: nameOf(call, personId),
  employUid: personId,
  startTime,
  handTime,
});

/** The figures of one shift, or of several together. */
function statistics(call: Call) {
  const shifts = chooseShifts(call);
  // With several shifts, the name and type are those of the first one's person. If none was found,
  // the person asked for is used, so the answer still has a name.
  const personId = shifts[0]?.personId ?? Number(call.body.employUid);
  const entries = shifts.flatMap((shift) => shift.entries);
  return {
    total: shifts.length,
    ...periodOf(call, shifts),
    employName: nameOf(call, personId),
    employType: handsOverAlone(call, personId) ? HANDS_OVER : HANDED_OVER_BY_OTHERS,
    balanceSn: shifts.map(({ id }) => id).join('-'),
    dutyOperateList: shifts.filter(({ handTime }) => handTime).map((shift) => shiftRecord(call, shift)),
    dutySaleVO: {
      ...sumFigures(booksOf(call), entries, (time) => startOfDayAt(call, time)),
      workCount: countSales(entries),
      invalidOrChangeCount: findCorrected(booksOf(call), shifts).length,
      payMethodList: sumMoney(entries),
    },
    batchStat: sumBatches(call, entries),
    productStat: sumProducts(call, entries),
  };
}

/** Closed shifts by the stall's day on which they were handed over, and who hasn't handed over yet. */
function shiftList(call: Call) {
  const { shifts } = booksOf(call);
  // Moves the time back by the business shift before cutting it to a day. If that shift were four
  // hours, a hand-over at 02:00 would fall on the previous day.
  const dayOf = ({ handTime = 0 }: Shift) => startOfDay(handTime - businessShift(call));
  // Open shifts have no handTime and drop out before dayOf runs. The newest come first, and at
  // equal times the higher id.
  const closed = shifts
    .filter((shift) => shift.handTime && isWithin(dayOf(shift), call.body.startTime, call.body.endTime))
    .sort((a, b) => Number(b.handTime) - Number(a.handTime) || b.id - a.id);
  // totalHandCount counts shifts, while pageList holds one element per day. The people on duty are
  // listed whatever period was asked for.
  return {
    totalHandCount: closed.length,
    pageList: [...groupBy(closed, dayOf)].map(([dayTime, ofDay]) => ({
      dayTime,
      dutyList: ofDay.map((shift) => shiftRecord(call, shift)),
    })),
    onDutyVos: shifts.filter(isInUse).map(({ personId }) => ({
      personName: nameOf(call, personId),
      employUid: personId,
    })),
  };
}

export const shiftRoutes: Routes = {
  'POST main vrnStat/data/duty/v404/data': { right: 'everybody', answer: statistics },
  'POST main vrnStat/data/duty/handOrOnDutyList': {
    right: Permission.PERMISSION_CLASSES_COUNT_ENTER,
    answer: shiftList,
  },
  'POST main vrnStat/data/duty/handAccRecOpera': {
    right: Permission.PERMISSION_HAND_ACCOUNT,
    // The person comes from the session, so a request can't close another's shift this way.
    answer: (call) => handOver(call, call.session.personId),
  },
  'POST main vrnStat/data/duty/handleWork/*': {
    right: Permission.PERMISSION_HAND_ACCOUNT,
    // The right covers the caller; handsOverAlone then looks at the person in the path. Somebody
    // who can hand over alone is declined, which leaves that shift to its own person.
    answer: (call) => {
      const personId = Number(call.segments[0]);
      if (handsOverAlone(call, personId)) throw declined('该员工需自行交账');
      return handOver(call, personId);
    },
  },
};
