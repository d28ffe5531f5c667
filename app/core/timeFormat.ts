import dayjs, { type Dayjs } from 'dayjs';
import { UserInfoManager } from '../login/UserInfoManager';

/** Milliseconds or a date. A missing time, and 0, mean now. */
type Time = number | Date | null | undefined;

const FIXED_DAY = 86_400_000;

const at = (time?: Time): Dayjs => dayjs(time || undefined);

/** 1 (Monday) to 7 (Sunday). */
const weekday = (day: Dayjs): number => day.day() || 7;

const midnight = (day: Dayjs): number => day.startOf('day').valueOf();

const currentDayZeroClock = (time?: Time): number => midnight(at(time));
const tomorrowDayZeroClock = (time?: Time): number => midnight(at(time).add(1, 'day'));

/** Steps by fixed days, unlike `getWeekStartDate`. */
const getCurrentWeekFirstDayTimeStamp = (time?: Time): number => {
  const day = at(time);
  return midnight(dayjs(day.valueOf() - (weekday(day) - 1) * FIXED_DAY));
};

const monday = (time?: Time): Dayjs => {
  const day = at(time).startOf('day');
  return day.subtract(weekday(day) - 1, 'day');
};

/** Keeps the day of the month: 31 March, one month back, runs on from 31 February to 2 or 3 March. */
const monthsBack = (months: number): Date => {
  const date = new Date();
  date.setMonth(date.getMonth() - months);
  return date;
};

/** Months run from 1 to 12; month 0 is December of the year before. */
const daysInMonth = (year: number, month: number): number => new Date(year, month, 0).getDate();

const WEEKDAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];

const joined = (day: Dayjs, separator: string | null | undefined, ...fields: string[]): string =>
  fields.map((field) => day.format(field)).join(separator || '-');

const fullDate = (day: Dayjs, separator?: string | null) => joined(day, separator, 'YYYY', 'MM', 'DD');
const monthAndDay = (day: Dayjs, separator?: string | null) => joined(day, separator, 'MM', 'DD');

export const handleTimeBySpacer = (time?: Time, separator?: string | null): string =>
  `${fullDate(at(time), separator)} ${at(time).format('HH:mm')}`;

/** The hour at which the stall's day begins; 0 is midnight, nothing means that it isn't known. */
const businessHours = () => UserInfoManager.getInstance().getBusinessHours();

/** Now, moved back a day while the stall's business day of yesterday still runs. */
export const getBusinessToday = (): Date => {
  const now = dayjs();
  return (now.hour() < (businessHours() || 0) ? now.subtract(1, 'day') : now).toDate();
};

/**
 * Both ends of a period. A stall whose day begins at midnight reads the end shorter: without the date inside one
 * day, and as 24:00 of the last day when the period ends at midnight.
 */
export const getStartAndEndTimeDesc = (
  start: Time,
  end: Time,
): { firstDayDesc: string; secondDayDesc: string } => {
  const last = at(end);
  let secondDayDesc = last.format('YYYY-MM-DD HH:mm');
  if (businessHours() === 0) {
    if (at(start).isSame(last, 'day')) secondDayDesc = last.format('HH:mm');
    else if (last.format('HH:mm') === '00:00') {
      secondDayDesc = `${fullDate(last.subtract(1, 'day'))} 24:00`;
    }
  }
  return { firstDayDesc: at(start).format('YYYY-MM-DD HH:mm'), secondDayDesc };
};

/** Compares month and day only. */
const getBatchStartAndEndTimeDescText = (start: Time, end: Time): { startText: string; endText: string } => {
  const now = dayjs();
  const today = monthAndDay(now);
  const first = monthAndDay(at(start));
  const last = monthAndDay(at(end));

  let startText = first;
  if (first === monthAndDay(now.subtract(1, 'day'))) startText = '昨天';
  else if (first === today) startText = '今天';

  let endText = '';
  if (last === today) endText = first === today ? '' : '今天';
  else if (last === monthAndDay(now.add(1, 'day'))) endText = '明天';

  return { startText, endText };
};

const isNowBetween = (start: number, end: number): boolean => start < Date.now() && Date.now() < end;

/** Day, week and month bounds, relative day words and the fixed text forms of a time. */
export const timeFormat = {
  currentDayZeroClock,
  getStartDate: currentDayZeroClock,
  tomorrowDayZeroClock,
  getEndDate: tomorrowDayZeroClock,
  getTomrrowZero: (): number => tomorrowDayZeroClock(),
  NDayPrevZeroClock: (days: number, time?: Time): number => midnight(at(time).subtract(days, 'day')),

  getCurrentWeekFirstDayTimeStamp,
  getWeekStartDate: (time?: Time): number => monday(time).valueOf(),
  getWeekEndDate: (time?: Time): number => monday(time).add(6, 'day').endOf('day').valueOf(),

  getCurrentMonthFirstDayTimeStamp: (time?: Time): number => at(time).startOf('month').valueOf(),
  getMonthFirstDay: (): number => dayjs().startOf('month').valueOf(),
  getCurrentDateTimeNMonth: (months: number): number =>
    midnight(dayjs(monthsBack(months).getTime() + FIXED_DAY)),

  getCurrentDayTimeStamp: (time?: Time): number => at(time).valueOf(),
  getNewDate: (time?: Time): Date => at(time).toDate(),
  getNextYearTimeStamp: (time?: Time): Date => at(time).add(365, 'day').toDate(),
  getPreviousYearTimeStamp: (time?: Time): Date => at(time).subtract(365, 'day').toDate(),
  getNextMonthTimeStamp: (time?: Time): Date => at(time).add(30, 'day').toDate(),
  getPreviousMonthTimeStamp: (time?: Time): Date => at(time).subtract(30, 'day').toDate(),
  getHowManyDayFromNow: (time?: Time): number =>
    Math.trunc((Date.now() - at(time).valueOf()) / FIXED_DAY) + 0,

  getMonthTotalDayByYearAndMonth: daysInMonth,
  getCurrentMonthLastDay: (date: Time): number => at(date).daysInMonth(),
  getPreviousMonthLastDay: (date: Time): number => at(date).startOf('month').subtract(1, 'day').date(),
  /** 1 (Sunday) to 7 (Saturday). */
  getPreviousMonthLastDayWeek: (date: Time): number => at(date).startOf('month').subtract(1, 'day').day() + 1,

  getDateByPreviousMonth: (months: number): number => monthsBack(months).getDate(),
  getMonthByPreviousMonth: (months: number): number => monthsBack(months).getMonth() + 1,
  getYearByPreviousMonth: (months: number): number => monthsBack(months).getFullYear(),

  getCurrentYear: (time?: Time): number => at(time).year(),
  getCurrentMonth: (time?: Time): number => at(time).month() + 1,
  getCurrentDay: (time?: Time): number => at(time).date(),
  getCurrentHours: (time?: Time): number => at(time).hour(),
  getCurrentWeek: (time?: Time): number => weekday(at(time)),
  getCurrentWeekText: (time?: Time): string => WEEKDAYS[at(time).day()],
  getCurrentMinutes: (time?: Time): string => String(at(time).minute()),
  /** For pickers that offer full and half hours. */
  getCurrentMinutesHalf: (time?: Time): string => (at(time).minute() === 30 ? '30' : '0'),
  getBusinessToday,

  handleFullTimeSpacer: (time?: Time, separator?: string | null): string =>
    `${fullDate(at(time), separator)} ${at(time).format('HH:mm:ss')}`,
  handleTimeBySpacer,
  handleTimeNoYearNeedSecondBySpacer: (time?: Time, separator?: string | null): string =>
    `${monthAndDay(at(time), separator)} ${at(time).format('HH:mm:ss')}`,
  handleTimeNoYearBySpacer: (time?: Time, separator?: string | null): string =>
    `${monthAndDay(at(time), separator)} ${at(time).format('HH:mm')}`,
  handleTimeNoHourBySpacer: (time?: Time, separator?: string | null): string => fullDate(at(time), separator),
  /** The last day before an exclusive end; without an end, today. */
  handleEndTimeNoHourBySpacer: (time?: Time, separator?: string | null): string =>
    fullDate(time ? dayjs(at(time).valueOf() - FIXED_DAY) : dayjs(), separator),
  handleTimeNoYearNoHourBySpacer: (time?: Time, separator?: string | null): string =>
    monthAndDay(at(time), separator),
  handleEndTimeNoYearNoHourBySpacer: (time?: Time): string => at(time).format('MM月DD日'),
  handleTimeNoYearNoMonthBySpacer: (time?: Time): string => at(time).format('HH:mm'),
  getCurrentMonthAndDay: (time?: Time): string => `${monthAndDay(at(time))} ~ ${monthAndDay(at(time))}`,
  getTimeText: (start: Time, end: Time): string => `${monthAndDay(at(start))} ~ ${monthAndDay(at(end))}`,
  getStartAndEndTimeDesc,
  getBatchStartAndEndTimeDescText,

  getOrderTitle: (time: number, fallback: string): string => {
    const thisWeek = getCurrentWeekFirstDayTimeStamp();
    if (time >= thisWeek) return '本周';
    return time >= thisWeek - 7 * FIXED_DAY ? '上周' : fallback;
  },
  isStartDateText: (start: number, end: number): string => (isNowBetween(start, end) ? '今天' : '昨天'),
  isEndDateText: (end: number, start: number): string => (isNowBetween(start, end) ? '明天' : '今天'),
  /** Whether a period reaches beyond today; one that lies before today doesn't. */
  isOver24OClock: (start: number, end: number): boolean => {
    const today = currentDayZeroClock();
    const isToday = start >= today && end <= tomorrowDayZeroClock();
    const isPast = start < end && end < today;
    return !isToday && !isPast;
  },
};
