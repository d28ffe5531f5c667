/*
 * Draws the stall's report pages from the documents of a period. On the summary page the address
 * says which period and which list to show, so its buttons redraw it with other values and the
 * server keeps nothing between requests. `readShown` turns the address into bounds, `readPeriod`
 * fetches the documents between them, and figures and sold rows are built from those. Rows pass
 * the bounds on in their path, so a detail page covers the same hours. Real moments are used to
 * read the books and shifted ones to name calendar dates; mixing the two moves sales to a
 * neighbouring day.
 */
import dayjs from 'dayjs';
import { html } from 'hono/html';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, hasPermission } from '../call';
import { businessDayOf, businessShift, startOfBusinessMonth } from '../common/businessDay';
import { dateTimeText } from '../common/dateTimeText';
import { DAY } from '../common/days';
import { sumOf } from '../common/sumOf';
import type { Content, HostedPage, HostedPages } from '../hosted/HostedPage';
import { repaidAmount } from '../orders/settlement';
import type { ShiftEntry } from '../shifts/Shift';
import { linesOf, quantityText, sumBatches, sumProducts } from '../shifts/soldInShifts';
import { batchName } from '../stock/batchName';
import { periodFigures } from './homeFigures';
import { readPeriod } from './periodBooks';

// The reports of the stall. What they tell of a day or a month is what the home page tells.

interface Period {
  /**
   * The first moment of the period, as a real time without the shift taken off.
   */
  start: number;
  /**
   * The first moment after the period. Being outside it, it serves as the `day` of the next one.
   */
  end: number;
  isMonth: boolean;
}

const yuan = (amount: number): string => num.thousands(amount);

/** The month or the day that the page's buttons have chosen, else the current one. */
function readShown(call: Call): Period {
  const isMonth = call.query.selectTime === 'month';
  // A missing, unreadable or zero `day` becomes NaN or 0, and `||` then falls back to now. Any
  // moment within the wanted period will do, not just its start.
  const time = Number(call.query.day) || call.now;
  // The two helpers take different times: the month one gets the real moment, the day one gets it
  // with the shift already taken off. The start of the following month closes a month.
  const { start, end } = isMonth
    ? { start: startOfBusinessMonth(call, time), end: startOfBusinessMonth(call, time, 1) }
    : businessDayOf(call, time - businessShift(call));
  return { start, end, isMonth };
}

/**
 * Wraps documents the way the sums over shifts expect them. Here each one counts once, with sign
 * 1, and none as a correction.
 */
const entriesOf = (call: Call, { start, end }: Pick<Period, 'start' | 'end'>): ShiftEntry[] =>
  readPeriod(call, start, end).documents.map((document) => ({ document, sign: 1, isCorrection: false }));

/**
 * Gives the calendar date that a moment is booked under. With a shift of four hours, 02:00 on 5
 * May becomes 22:00 on 4 May and so shows as 4 May. Use the result for dates and labels, not for
 * reading the books.
 */
const dateOf = (call: Call, time: number) => dayjs(time - businessShift(call));

/** Draws the page anew with something else in its address. */
const choice = (text: string, query: object, isChosen = false): Content =>
  html`<button class="${isChosen ? 'chosen' : ''}" data-query="${JSON.stringify(query)}">${text}</button>`;

/** A figure; a tap sends a message. */
const figure = (name: string, amount: number, message?: string, data?: object): Content =>
  message
    ? html`<button class="figure" data-send="${message}" data-with="${JSON.stringify(data)}">
        <b>${yuan(amount)}</b><small>${name} ›</small></button>`
    : html`<div class="figure"><b>${yuan(amount)}</b><small>${name}</small></div>`;

/**
 * The common shape of a batch and of goods in the list, so that the page draws both alike. `path`
 * is the detail page that a tap opens.
 */
interface SoldRow {
  name: string;
  detail: string;
  amount: number;
  path: string;
}

/**
 * Sums the same entries either by goods or by batch. The path holds the unshifted bounds, because
 * the detail page hands them straight back to `entriesOf`.
 */
function soldRows(call: Call, period: Period, byGoods: boolean): SoldRow[] {
  const entries = entriesOf(call, period);
  const days = `startTime=${period.start}&endTime=${period.end}`;
  const rows = byGoods
    ? sumProducts(call, entries).productList.map((goods) => ({
        name: goods.productName,
        detail: quantityText(call, goods),
        amount: goods.goodsFullAmount,
        path: `app-sale-statistic-goods-detail?productId=${goods.productId}&${days}`,
      }))
    : sumBatches(call, entries).batchList.map((batch) => ({
        name: batchName(batch),
        detail: batch.createTime ? dateTimeText(batch.createTime) : '',
        amount: batch.goodsFullAmount,
        path: `app-sale-statistic-batch-detail?batchId=${batch.batchId}&${days}`,
      }));
  // Best sellers come first. Sorting in place is harmless, as `map` has just made the array.
  return rows.sort((a, b) => b.amount - a.amount);
}

const summary: HostedPage = {
  title: '经营总表',
  styles: ['statistics.css'],
  right: Permission.PERMISSION_DATA_CENTER,
  scripts: ['statistics.js'],
  draw(call) {
    const shown = readShown(call);
    const { start, end, isMonth } = shown;
    // Both the figures and the repaid sum come from this one reading. A document without a `uuid`
    // has no settlements to look through and adds 0 to the latter.
    const period = readPeriod(call, start, end);
    const figures = periodFigures(period);
    // The list behind it tells all repayments, whatever they were for.
    const repaid = sumOf(period.documents, (document) =>
      'uuid' in document ? sumOf(document.settled, repaidAmount) : 0,
    );
    const day = dateOf(call, start);
    // The list of repayments gets the real bounds, unlike the list of spending below, which gets
    // dates.
    const days = { startTime: start, endTime: end };
    // `end` is already the next day, so a day is taken off to name the last one included. For the
    // single day of 5 May both times are midnight of 5 May; for the whole of May they are midnight
    // of 1 May and of 31 May.
    const spending = (payType: string) => ({
      title: '收支记录',
      // The page takes whole days, the last one included.
      path: `app-sale-statistic-spend-record?payType=${payType}&startTime=${day.valueOf()}&endTime=${dateOf(call, end).valueOf() - DAY}`,
    });
    // Without batches the list is by goods, even if the address still says `tab=batch`. With them
    // it is by batch until the goods tab is chosen.
    const hasBatches = call.query.saleType !== '2';
    const byGoods = !hasBatches || call.query.tab === 'goods';
    const rows = soldRows(call, shown, byGoods);
    const daily = { routeName: 'FinanceWeb', title: '经营日报', routeParams: { url: 'app-daily-report' } };
    // The section carries its dates for the page's script: a month ends one millisecond before the
    // next, while a day has the same start and end. The back button asks for `start - 1`, which
    // lies in the previous day or month whichever is shown. The forward button appears once `end`
    // has been reached, so nobody can page into the future.
    return html`<section data-period="${JSON.stringify({ startDate: day.valueOf(), endDate: isMonth ? dateOf(call, end).valueOf() - 1 : day.valueOf() })}">
  <div class="choices">${choice('日', { selectTime: 'day' }, !isMonth)}${choice('月', { selectTime: 'month' }, isMonth)}</div>
  <div class="period">
    ${choice('‹', { day: start - 1 })}
    <h1>${day.format(isMonth ? 'YYYY年M月' : 'YYYY-MM-DD')}</h1>
    ${end <= call.now ? choice('›', { day: end }) : html`<span></span>`}
  </div>
  <div class="figures">
    ${figure('总营收', figures.sold)}
    ${figure('总收款', figures.received)}
    ${figure('买家赊欠', figures.credit)}
    ${figure('买家还款', repaid, 'goRepayRecord', { ...days, onlineRepayFlag: call.query.onlineRepayFlag === 'true' })}
    ${figure('总支出', figures.spent, 'goPage', spending('OUTGOING'))}
    ${figure('其他收入', figures.otherIncome, 'goPage', spending('INCOME'))}
  </div>
</section>
<section>
  <div class="choices">
    ${hasBatches ? choice('批次', { tab: 'batch' }, !byGoods) : ''}${choice('货品', { tab: 'goods' }, byGoods)}
  </div>
  ${rows.length === 0 ? html`<p class="grey">暂无销售</p>` : ''}
  <ul>${rows.map(
    ({ name, detail, amount, path }) => html`
    <li data-send="goPage" data-with="${JSON.stringify({ path, title: name })}">
      <span>${name}<br><small>${detail}</small></span><b>${yuan(amount)}元</b></li>`,
  )}</ul>
</section>
<button class="main" data-send="goFinancePage" data-with="${JSON.stringify(daily)}">本月经营日报</button>`;
  },
};

/** The sales of one batch or goods in the period that the address names. */
const soldDetail = (title: string, key: 'batchId' | 'batchItemId', name: string): HostedPage => ({
  title,
  right: Permission.PERMISSION_DATA_CENTER,
  // The bounds arrive as text from the path that `soldRows` wrote, and go to the books as they
  // are.
  draw(call) {
    const [start, end] = [call.query.startTime, call.query.endTime].map(Number);
    // `key` is the field of the line and `name` the parameter in the address; they differ for
    // goods. Both sides are made numbers since the address holds text. If the parameter is absent
    // it becomes NaN, which equals nothing, and the page says that there are no sales. The latest
    // checkout comes first.
    const lines = linesOf(booksOf(call), entriesOf(call, { start, end }))
      .filter(({ line }) => Number(line[key]) === Number(call.query[name]))
      .sort((a, b) => b.order.checkout.time - a.order.checkout.time);
    return html`<section>${lines.length === 0 ? html`<p class="grey">暂无销售</p>` : ''}<ul>${lines.map(
      ({ order, line, goodsAmount, discountAmount }) => {
        const params = { p: order.orderNo, tag: 'saleGoodsDetail' };
        return html`
      <li data-send="goAppPage" data-with="${JSON.stringify({ routeName: 'OrderDetail', params })}">
        <span>${order.buyerName} ${num.fillAtLeast4Number(order.todayNo)}<br>
          <small>${line.productName} · ${dayjs(order.checkout.time).format('MM-DD HH:mm')}</small></span>
        <b>${yuan(num.minus(goodsAmount, discountAmount))}元</b></li>`;
      },
    )}</ul></section>`;
  },
});

/** Each day of the current month, for a phone that is held across. */
const dailyReport: HostedPage = {
  title: '经营日报',
  styles: ['statistics.css'],
  right: Permission.PERMISSION_DATA_CENTER,
  draw(call) {
    const rows: Content[] = [];
    // Starts with the business day that is running now, so its row holds the figures so far.
    let { start, end } = businessDayOf(call, call.now - businessShift(call));
    // Walks backwards until a day starts before the current business month. On the third day of a
    // month that makes three rows, the newest on top.
    while (start >= startOfBusinessMonth(call)) {
      const figures = periodFigures(readPeriod(call, start, end));
      rows.push(
        html`<tr><th>${dateOf(call, start).format('MM-DD')}</th>${Object.values(figures).map(
          (amount) => html`<td>${yuan(amount)}</td>`,
        )}</tr>`,
      );
      // One millisecond before this day's start lies in the previous day; the shift must come off
      // as in the first call. The outer parentheses are needed, since a statement that begins with
      // a brace would be read as a block.
      ({ start, end } = businessDayOf(call, start - 1 - businessShift(call)));
    }
    // The heads are matched to `Object.values(figures)` by position alone. Whoever reorders or
    // adds a key in `periodFigures` must change this list too, or amounts end up under the wrong
    // head.
    const names = ['总营收', '买家赊欠', '历史还款', '总支出', '其他收入', '总收款'];
    return html`<section class="wide"><table><tr><th>日期</th>${names.map((name) => html`<th>${name}</th>`)}</tr>${rows}</table></section>`;
  },
};

/**
 * Each entry is a tuple of title, route, analytic key and route parameters, in the order in which
 * the report centre unpacks it. Entries that depend on shifts or on a permission are spread in as
 * a list of one or none, which keeps the others in their order.
 */
const reports = (call: Call) => [
  ['经营总表', 'StatisticsWeb', 'dataReportBusinessSummary', {}],
  ...(call.query.hasClasses === 'true' ? [['班次统计', 'ChooseClasses', 'dataReportShifts', {}]] : []),
  ['营业订单', 'BatchOrderList', 'dataReportOrders', { ...todayOf(call), searchType: 1 }],
  ['营业还款', 'RepayList', 'dataReportRepayments', hoursOfToday(call)],
  ['经营日报', 'FinanceWeb', 'dataReportDaily', { title: '经营日报', url: 'app-daily-report' }],
  ...(hasPermission(call, Permission.PERMISSION_MEMO_LIST)
    ? [['码单统计', 'FinanceWeb', 'dataReportMemos', { title: '码单统计', url: 'app-memo-statistic' }]]
    : []),
];

/** As the list of orders takes it: by the date. */
function todayOf(call: Call) {
  // The shift comes off before the day is cut, so shortly after midnight this may still be
  // yesterday's date. The result runs from one calendar midnight to the next.
  const today = dateOf(call, call.now).startOf('day');
  return { startDate: today.valueOf(), endDate: today.add(1, 'day').valueOf() };
}

/** As the list of repayments takes it: to the hour. */
function hoursOfToday(call: Call) {
  // Keeps the real moments at which the business day begins and ends, where `todayOf` gives
  // midnights.
  const { start: startDate, end: endDate } = businessDayOf(call, call.now - businessShift(call));
  return { startDate, endDate };
}

const reportCentre: HostedPage = {
  title: '报表中心',
  right: 'everybody',
  draw: (call) =>
    html`<section><ul>${reports(call).map(
      ([name, routeName, analyticKey, routeParams]) => html`
    <li data-send="itemClick" data-with="${JSON.stringify({ routeName, analyticKey, routeParams })}">
      <span>${name}</span><b></b></li>`,
    )}</ul></section>`,
};

/**
 * The keys are the addresses that rows and buttons name in their `path` or `url`, so a key can't
 * be renamed without them.
 */
export const statisticsPages: HostedPages = {
  'app-sale-statistic': summary,
  'app-sale-statistic-batch-detail': soldDetail('批次销售明细', 'batchId', 'batchId'),
  'app-sale-statistic-goods-detail': soldDetail('货品销售明细', 'batchItemId', 'productId'),
  'app-daily-report': dailyReport,
  'app-data-report': reportCentre,
};
