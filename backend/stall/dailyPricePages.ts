/*
 * Draws a single page with a price for each variety and its change since the day before. The
 * prices are computed from the variety's own price, its place in the list and the day's index, not
 * from the date, so only the date labels move on from day to day. Each row also carries its whole
 * history as JSON.
 */
import dayjs from 'dayjs';
import { html } from 'hono/html';
import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { spread } from '../demo/spread';
import { type Variety, varieties } from '../demo/varieties';
import type { HostedPage, HostedPages } from '../hosted/HostedPage';

const DAYS = 7;

/**
 * May return the units themselves, so use it only as a condition. Whatever is not priced by the
 * piece is priced by 斤.
 */
const isPricedByPiece = ({ packKind, units }: Variety) => packKind === PACK_KIND.ding_zhuang || units;

/** What the market took on each of the last days, today last: it moves around the demo stalls' own price. */
const pricesOf = ({ unitPrice }: Variety, place: number): number[] =>
  Array.from({ length: DAYS }, (_, day) =>
    num.round(num.times(unitPrice, 0.95 + spread((place + 1) * (day + 3), 0, 11) / 100), 2),
  );

/**
 * The arrow shows the direction, so a fall loses its minus sign: from 2.1 to 2.05 gives ↓0.05.
 */
function drawChange([before, today]: number[]) {
  const change = num.minus(today, before);
  if (change === 0) return html`<i>持平</i>`;
  return change > 0 ? html`<i class="up">↑${change}</i>` : html`<i class="down">↓${-change}</i>`;
}

/** The market's prices of the day. The page has the whole screen, so it draws its own header. */
const dailyPricePage: HostedPage = {
  title: '每日菜价',
  styles: ['dailyPrice.css'],
  right: Permission.PERMISSION_DAY_PRICE,
  scripts: ['dailyPrice.js'],
  draw({ now, query }) {
    // Runs from six days ago at index 0 to today at index 6. This must stay the order of pricesOf,
    // because drawRow pairs prices and days by index.
    const days = Array.from({ length: DAYS }, (_, day) => dayjs(now).subtract(DAYS - 1 - day, 'day'));
    const drawRow = (variety: Variety, place: number) => {
      const prices = pricesOf(variety, place);
      const unit = `元/${isPricedByPiece(variety) ? variety.numberUnit : '斤'}`;
      const history = prices.map((price, day) => [days[day].format('MM-DD'), `${price}${unit}`]);
      return html`<li data-name="${variety.name}" data-history="${JSON.stringify(history)}">
        <span>${variety.name}</span>
        <span>${drawChange(prices.slice(-2))}<b>${prices.at(-1)}</b><small>${unit}</small></span>
      </li>`;
    };
    // A missing, zero or unreadable height falls back to 56. Each category starts 20 places after
    // the one before, which keeps the places distinct while no list is longer than 20.
    return html`<header style="height: calc(${Number(query.statusBarHeight) || 56}px / var(--zoom))">
      <button data-back aria-label="返回"></button><h1>每日菜价</h1><button data-share>分享</button>
    </header>
    <small class="day">${dayjs(now).format('M月D日')} · 江北农产品批发市场</small>
    ${Object.entries(varieties).map(
      ([category, list], index) =>
        html`<section><h2>${category}</h2><ul>${list.map((variety, place) => drawRow(variety, index * 20 + place))}</ul></section>`,
    )}
    <div id="detail" hidden></div>`;
  },
};

export const dailyPricePages: HostedPages = { 'app-daily-price': dailyPricePage };
