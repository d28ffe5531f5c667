/*
 * Draws, as HTML, the lists that open from figures of the home pages. One page shows what
 * suppliers' batches have earned the stall in the days given by the query, the other the person's
 * own sales of today by goods. Both turn sold lines into rows of name, quantity and amount, and
 * leave the layout to `list`.
 */
import { html } from 'hono/html';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call } from '../call';
import { businessDayOf } from '../common/businessDay';
import { sumOf } from '../common/sumOf';
import type { Content, HostedPages } from '../hosted/HostedPage';
import { amountOf, byGoods, soldLinesOf } from '../orders/soldLines';
import { badInput } from '../protocol';
import { soldQuantity } from '../shifts/soldInShifts';
import { batchName } from '../stock/batchName';
import { earningsByBatch } from './earningsByBatch';
import { type PeriodBooks, readPeriod } from './periodBooks';
import { ownSales } from './personFigures';

// Where taps on the figures of the home pages lead.

interface Row {
  name: unknown;
  detail: string;
  amount: number;
}

/**
 * Both times may lie anywhere in their business day: the period runs from the start of the first
 * day to the end of the last. The same time twice therefore gives one whole day, while a missing
 * one becomes NaN and is refused.
 */
function readDays(call: Call): PeriodBooks {
  const [first, last] = [call.query.startTime, call.query.endTime].map(Number);
  if (!(first <= last)) throw badInput('时间段不对');
  return readPeriod(call, businessDayOf(call, first).start, businessDayOf(call, last).end);
}

/**
 * The inner templates are made with `html` too, so hono inserts them as markup, while plain
 * strings such as names are escaped.
 */
const list = (title: string, total: number, rows: readonly Row[]): Content => html`
  <section><dl><dt>${title}</dt><dd><b>${total}元</b></dd></dl></section>
  <section>${
    rows.length === 0
      ? html`<p class="grey">暂无数据</p>`
      : html`<ul>${rows.map(
          ({ name, detail, amount }) =>
            html`<li><span>${name}<br><small>${detail}</small></span><b>${amount}元</b></li>`,
        )}</ul>`
  }</section>`;

export const homePages: HostedPages = {
  /** Stays loaded behind the home page, so that the pages after it open faster. */
  'app-index': { right: 'everybody', title: '统计', draw: () => html`` },

  'app-sale-statistic-dm-profit': {
    right: Permission.PERMISSION_DATA_CENTER,
    title: '代卖收益',
    draw(call) {
      const earnings = earningsByBatch(booksOf(call), soldLinesOf(readDays(call).orders));
      const rows = earnings.map(({ batch, lines, amount }) => ({
        name: batchName(batch),
        detail: soldQuantity(call, lines),
        amount,
      }));
      return list(
        '代卖收益',
        sumOf(rows, ({ amount }) => amount),
        rows,
      );
    },
  },

  'app-sale-manager-statistic': {
    right: 'everybody',
    title: '今日销售统计',
    draw(call) {
      const lines = soldLinesOf(ownSales(call));
      const rows = byGoods(lines).map(({ name, lines: sold }) => ({
        name,
        detail: soldQuantity(call, sold),
        amount: amountOf(sold),
      }));
      return list('货品金额', amountOf(lines), rows);
    },
  },
};
