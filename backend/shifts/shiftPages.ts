/*
 * Draws the HTML pages that open from the figures of shifts: money flow, spending and other
 * income, sales of a batch or goods, and fees on whole orders. A page reads its choice from the
 * address, gets signed entries through entriesOf or readSpending, turns them into Row objects and
 * hands these to totals and list. The sign is applied once, in rowOf or in linesOf, so drawing
 * code just adds amounts up. A row with sends carries a message for the app.
 */
import dayjs from 'dayjs';
import { html } from 'hono/html';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, requireRight } from '../call';
import { businessDayOf } from '../common/businessDay';
import { sumOf } from '../common/sumOf';
import type { Content, HostedPage, HostedPages } from '../hosted/HostedPage';
import { spentOf } from '../orders/settlement';
import { buyerFields } from '../orders/submission';
import { badInput } from '../protocol';
import type { SettledOrder } from '../records';
import { readPeriod } from '../statistics/periodBooks';
import { chooseShifts } from './chooseShifts';
import type { ShiftDocument, ShiftEntry } from './Shift';
import { moneyOf } from './shiftFigures';
import { amountsOf, type CountedLine, linesOf, quantitiesOf, quantityText } from './soldInShifts';

// The pages behind the figures of shifts. Each comes to the figure that leads to it.

type Entry = Pick<ShiftEntry, 'document' | 'sign'>;

/**
 * The amount is already signed: what was undone counts against the total. The time is in
 * milliseconds and decides the row's place in the list.
 */
interface Row {
  name: string;
  detail: string;
  time: number;
  amount: number;
  /** What a tap sends to the app. */
  sends?: { name: string; data: object };
}

const yuan = (amount: number): string => `${num.thousands(amount)}元`;
const timeText = (time: number) => dayjs(time).format('MM-DD HH:mm');

/** The page's address names several shifts in one text. */
function entriesOf(call: Call, ids: string | undefined = call.query.handIdList): ShiftEntry[] {
  // The ids may be parted by commas or by hyphens, as in the balanceSn that the statistics answer
  // with: "12-15" gives 12 and 15. The default for ids also applies when a caller passes
  // undefined, so a page without sn falls back to handIdList.
  const { employUid } = call.query;
  return chooseShifts(call, { employUid, handIdList: ids?.split(/[,-]/) }).flatMap(({ entries }) => entries);
}

/**
 * The html tag escapes the texts put into it but leaves nested html results as markup, so names
 * and figures must be passed as plain strings.
 */
const totals = (figures: Record<string, string>): Content => html`
<section><dl>${Object.entries(figures).map(
  ([name, figure]) => html`<dt>${name}</dt><dd><b>${figure}</b></dd>`,
)}</dl></section>`;

/**
 * Sorts a copy, newest first, because sort would reorder the caller's array. JSON.stringify yields
 * double quotes, which the html tag escapes so that they don't end the data-with attribute early.
 */
const list = (rows: readonly Row[]): Content => html`
<section>${rows.length === 0 ? html`<p class="grey">暂无数据</p>` : ''}<ul>${[...rows]
  .sort((a, b) => b.time - a.time)
  .map(({ name, detail, time, amount, sends }) => {
    const content = html`<span>${name}<br><small>${detail} · ${timeText(time)}</small></span><b>${yuan(amount)}</b>`;
    return sends
      ? html`<li data-send="${sends.name}" data-with="${JSON.stringify(sends.data)}">${content}</li>`
      : html`<li>${content}</li>`;
  })}</ul></section>`;

const amountIn = (rows: readonly Row[]): string => yuan(sumOf(rows, ({ amount }) => amount));

function kindOf(document: ShiftDocument): string {
  // The documents carry no common type field, so the kind is told by which property exists. What
  // has neither isIncome nor uuid is taken for an order.
  if ('isIncome' in document) return document.isIncome ? '其他收入' : '支出';
  if ('uuid' in document) return document.settled.length > 0 ? '还款' : '收筐';
  return document.isReturn ? '退货' : '销售';
}

/** An amount of a document, with who and what it is about. */
function rowOf(call: Call, { document, sign }: Entry, amount: number): Row {
  // An undone document gets the prefix 撤销 and a negated amount: an expense shown as -30 when
  // booked appears as 30 when it is undone.
  const what = sign === 1 ? kindOf(document) : `撤销${kindOf(document)}`;
  const row = { detail: what, amount: num.times(sign, amount) };
  if ('isIncome' in document) {
    const { name, time, remark } = document;
    return { ...row, name, time, detail: [what, remark].filter(Boolean).join(' · ') };
  }
  // Orders and repayments hold just the buyer's id, so the name is looked up in the books. An
  // order keeps its time in the checkout, a repayment on itself.
  const { buyerName: name } = buyerFields(booksOf(call).buyersById.get(document.buyerUid));
  return { ...row, name, time: 'uuid' in document ? document.time : document.checkout.time };
}

/** Opens what a row of the shifts' income tells of. */
function linkOf(document: ShiftDocument): Row['sends'] {
  if ('isIncome' in document) return undefined;
  if ('orderNo' in document) return { name: 'orderNo', data: { orderNo: document.orderNo } };
  const { uuid, buyerUid, time, settled } = document;
  // Baskets alone were paid out: as a repayment it would look as if it had been taken back.
  if (settled.length === 0) return undefined;
  return { name: 'repayDetail', data: { uuid, buyerUid, createTime: time, handId: 0 } };
}

const flow: HostedPage = {
  title: '收支流水',
  right: 'everybody',
  draw(call) {
    // A missing payType becomes NaN and 0 stays 0. Both are falsy, so money of all methods is
    // shown.
    const payMethod = Number(call.query.payType);
    const rows = entriesOf(call, call.query.sn)
      .map((entry) => {
        // A document can hold money of several methods; the row shows the sum of the chosen ones.
        // Rows that come to 0 are dropped before the totals are made, so 笔数 matches the list.
        const money = moneyOf(entry.document).filter((one) => !payMethod || one.payMethod === payMethod);
        const amount = sumOf(money, (one) => one.amount);
        return { ...rowOf(call, entry, amount), sends: linkOf(entry.document) };
      })
      .filter(({ amount }) => amount !== 0);
    return html`${totals({ 合计: amountIn(rows), 笔数: `${rows.length}笔` })}${list(rows)}`;
  },
};

/** Of the stall's days that the address names, or of shifts. */
function readSpending(call: Call): Entry[] {
  const { startTime, endTime, handIdList, employUid } = call.query;
  // Named shifts or a named person go through chooseShifts. A bare period covers the whole stall
  // and needs the data center permission instead.
  if (handIdList || employUid) return entriesOf(call);
  requireRight(call, Permission.PERMISSION_DATA_CENTER);
  const [first, last] = [startTime, endTime].map(Number);
  // Written as a negation so that it also refuses missing or unreadable times: a comparison with
  // NaN is false.
  if (!(first <= last)) throw badInput('时间段不对');
  // The period is widened to whole business days, from the start of the first to the end of the
  // last. These documents have no entry sign, so they count with 1.
  const { documents } = readPeriod(call, businessDayOf(call, first).start, businessDayOf(call, last).end);
  return documents.map((document) => ({ document, sign: 1 }));
}

const spendRecord: HostedPage = {
  title: '收支记录',
  right: 'everybody',
  draw(call) {
    const isSpending = call.query.payType === 'OUTGOING';
    // Gives 0 for what belongs on the other list, and the filter below then drops it. With
    // isSpending true, an income of 12 gives 0 and an expense of 30.5 gives 30.5. Repayments and
    // orders can appear under spending alone, with what spentOf finds in them.
    const amountOf = (document: ShiftDocument): number => {
      if ('isIncome' in document) return document.isIncome === isSpending ? 0 : document.amount;
      return isSpending ? spentOf('uuid' in document ? document : document.checkout) : 0;
    };
    const rows = readSpending(call)
      .map((entry) => rowOf(call, entry, amountOf(entry.document)))
      .filter(({ amount }) => amount !== 0);
    return html`${totals({ [isSpending ? '总支出' : '其他收入']: amountIn(rows) })}${list(rows)}`;
  },
};

const openOrder = ({ orderNo }: SettledOrder): Row['sends'] => ({
  name: 'goAppPage',
  data: { routeName: 'OrderDetail', params: { p: orderNo, tag: 'classesSaleCount', hideAll: true } },
});

/** Where a batch or a goods was sold. */
const soldPage = (
  title: string,
  isShown: (call: Call, line: CountedLine['line']) => boolean,
): HostedPage => ({
  title,
  right: 'everybody',
  draw(call) {
    // linesOf skips entries that aren't orders and has already applied the sign, so returned goods
    // lower the totals.
    const lines = linesOf(booksOf(call), entriesOf(call)).filter(({ line }) => isShown(call, line));
    const { goodsAmount, discountAmount, goodsFullAmount } = amountsOf(lines);
    // Takes order and line out and leaves the signed figures in sold. A line of 100 with a
    // discount share of 5 shows 95, so the rows add up to 货款.
    const rows = lines.map(({ order, line, ...sold }) => ({
      name: `${order.buyerName} ${num.fillAtLeast4Number(order.todayNo)}`,
      detail: `${line.productName} ${quantityText(call, sold)}`,
      time: order.checkout.time,
      amount: num.minus(sold.goodsAmount, sold.discountAmount),
      sends: openOrder(order),
    }));
    return html`${totals({
      销量: quantityText(call, quantitiesOf(lines)),
      销售货款: yuan(goodsAmount),
      优惠: yuan(discountAmount),
      货款: yuan(goodsFullAmount),
    })}${list(rows)}`;
  },
});

/** The fees on whole orders that buyers have paid, or the stall. */
const orderFees: HostedPage = {
  title: '三轮车费明细',
  right: 'everybody',
  draw(call) {
    // The address carries text, so the comparison is with 'false'. Without the parameter the page
    // shows the fees that buyers paid.
    const isPaidBySeller = call.query.chargeFeeFromBuyer === 'false';
    const rows = entriesOf(call).flatMap((entry) => {
      const { document } = entry;
      if (!('isReturn' in document) || document.sellerPaysOrderFee !== isPaidBySeller) return [];
      // A return turns the fee negative and rowOf then applies the entry's sign. A fee of 20 gives
      // 20 on a sale, -20 on a return, and 20 again when that return is undone.
      const { chargeOrderFee, isReturn } = document;
      if (chargeOrderFee === 0) return [];
      return {
        ...rowOf(call, entry, isReturn ? -chargeOrderFee : chargeOrderFee),
        sends: openOrder(document),
      };
    });
    return html`${totals({ 合计: amountIn(rows), 订单: `${rows.length}单` })}${list(rows)}`;
  },
};

/**
 * The batch and goods pages compare as numbers, since the address holds text. If the id is
 * missing, NaN equals nothing and the page stays empty. The productId is compared with
 * batchItemId, the key by which sumProducts groups.
 */
export const shiftPages: HostedPages = {
  'app-classes-income-and-expend': flow,
  'app-sale-statistic-spend-record': spendRecord,
  'app-classes-batch-detail': soldPage(
    '批次销售详情',
    ({ query }, { batchId }) => Number(batchId) === Number(query.batchId),
  ),
  'app-classes-goods-detail': soldPage(
    '货品销售详情',
    ({ query }, { batchItemId }) => Number(batchItemId) === Number(query.productId),
  ),
  'h5-tricycle-fare-detail': orderFees,
};
