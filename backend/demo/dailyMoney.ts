import { DAY } from '../common/days';

const HOUR = 3_600_000;

/** What a stall pays and earns beside its goods, by the name of the fee item, each day as many hours before now. */
const everyDay = [
  { hoursAgo: 3, name: '餐费', amount: 36, remark: '三个人的早餐' },
  { hoursAgo: 5, name: '搬运费', amount: 120, remark: '' },
  { hoursAgo: 8, name: '卖纸箱', amount: 25.5, remark: '' },
];

export const dailyMoney = (start: number, end: number) =>
  everyDay
    .flatMap(({ hoursAgo, ...entry }) =>
      Array.from({ length: Math.ceil((end - start) / DAY) }, (_, day) => ({
        ...entry,
        time: end - hoursAgo * HOUR - day * DAY,
      })),
    )
    .filter(({ time }) => time > start);
