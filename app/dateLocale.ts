/*
 * Builds a Chinese locale for dayjs and registers it together with the plugins that its formats
 * need. Importing the module leaves the current locale as it is; `setChineseDates` switches to it
 * by name, so the registration has to come first, as it does here.
 */
import dayjs from 'dayjs';
import calendar from 'dayjs/plugin/calendar';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';

/** Words for the parts of a day, each up to a time written as hour and minute: 1130 is 11:30. */
const dayParts: [before: number, word: string][] = [
  [600, '凌晨'],
  [900, '早上'],
  [1130, '上午'],
  [1230, '中午'],
  [1800, '下午'],
];

/**
 * The first limit above the time wins, so the list must stay in ascending order. 11:29 becomes
 * 1129, which is below 1130 and gives 上午; 11:30 is no longer below it and gives 中午. From 1800 on
 * none fits and 晚上 is left.
 */
const dayPart = (hour: number, minute: number) =>
  dayParts.find(([before]) => hour * 100 + minute < before)?.[1] ?? '晚上';

const ordinalWords: Record<string, string> = { M: '月', W: '周' };

const locale = {
  name: 'zh-cn',
  months: ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十', '十一', '十二'].map((n) => `${n}月`),
  monthsShort: Array.from({ length: 12 }, (_, index) => `${index + 1}月`),
  weekdays: [...'日一二三四五六'].map((day) => `星期${day}`),
  weekdaysShort: [...'日一二三四五六'].map((day) => `周${day}`),
  weekdaysMin: [...'日一二三四五六'],
  weekStart: 1,
  yearStart: 4,
  // 5 with `M` gives 5月, with `W` 5周, and with another period or none 5日.
  ordinal: (value: number | string, period = 'D') => `${value}${ordinalWords[period] ?? '日'}`,
  meridiem: dayPart,
  formats: {
    LT: 'HH:mm',
    LTS: 'HH:mm:ss',
    L: 'YYYY-MM-DD',
    LL: 'YYYY年MM月DD日',
    LLL: 'YYYY年MM月DD日Ah点mm分',
    LLLL: 'YYYY年MM月DD日ddddAh点mm分',
    l: 'YYYY-M-D',
    ll: 'YYYY年M月D日',
    lll: 'YYYY年M月D日 HH:mm',
    llll: 'YYYY年M月D日dddd HH:mm',
  },
  calendar: {
    sameDay: '[今天]LT',
    nextDay: '[明天]LT',
    nextWeek: '[下]ddddLT',
    lastDay: '[昨天]LT',
    lastWeek: '[上]ddddLT',
    sameElse: 'L',
  },
  relativeTime: {
    future: '%s内',
    past: '%s前',
    s: '几秒',
    ss: '%d秒',
    m: '1分钟',
    mm: '%d分钟',
    h: '1小时',
    hh: '%d小时',
    d: '1天',
    dd: '%d天',
    M: '1个月',
    MM: '%d个月',
    y: '1年',
    yy: '%d年',
  },
};

// The calendar texts use `LT` and `L`, which this plugin turns into the locale's formats.
dayjs.extend(localizedFormat);
dayjs.extend(calendar);
dayjs.extend(relativeTime);
// Defined here, made current by the root when it mounts.
dayjs.locale(locale, undefined, true);

/** Makes every date from now on speak Chinese. */
export const setChineseDates = () => dayjs.locale(locale.name);
