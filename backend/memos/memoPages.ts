/*
 * Draws two pages as HTML: the sums of the open memo orders, and the history of a single one. The
 * first takes its figures from sumMemos, which reads the filters from the query itself, and links
 * to itself with a buyerUid to narrow them to one buyer. The second finds its memo order among the
 * open ones or, once paid, inside the order made of it.
 */
import { html } from 'hono/html';
import { TemporaryBuyerName } from '@/core/constants';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, findPerson } from '../call';
import { dateTimeText } from '../common/dateTimeText';
import type { HostedPages } from '../hosted/HostedPage';
import { refuseOthersMemo } from '../printing/findPrinted';
import { Refusal } from '../protocol';
import type { Memo } from '../records';
import { sumMemos } from './sumMemos';

/** A paid memo order lives on in its order. */
function findMemo(call: Call, orderNo: string): Memo {
  // The open memo orders are asked first; the scan through all orders runs only when the number
  // isn't among them.
  const { memos, orders } = booksOf(call);
  const memo =
    memos.get(orderNo) ?? [...orders.values()].find((order) => order.memo?.orderNo === orderNo)?.memo;
  if (!memo) throw new Refusal(404, '码单不存在', 404);
  // Applies to both sources, so a paid memo order is guarded like an open one.
  refuseOthersMemo(call, memo);
  return memo;
}

export const memoPages: HostedPages = {
  /** What has been picked up and waits for its payment; of all buyers, or of one. */
  'app-memo-statistic': {
    right: Permission.PERMISSION_MEMO_LIST,
    title: '码单统计',
    styles: ['statistics.css'],
    draw(call) {
      const { memos, goods, amount } = sumMemos(call);
      const { buyerUid } = call.query;
      const options = buyerUid ? { printType: 'buyer', buyerUid } : { printType: 'product' };
      // Keyed by buyer, so several memo orders of one buyer give one row, with the name from the
      // last of them.
      const buyers = new Map(memos.map((memo) => [memo.buyerUid, memo.buyerName || TemporaryBuyerName]));
      const linkTo = ([id, name]: [unknown, string]) =>
        JSON.stringify({ path: `app-memo-statistic?buyerUid=${id}`, title: name });
      // The html tag escapes what is put in, quotes included, so the JSON texts fit into the
      // data-with attributes. A count or weight of 0 leaves its cell empty.
      return html`<section class="wide"><table>
        <tr><th>货品</th><th>数量</th><th>重量</th><th>货款</th></tr>
        ${goods.map((one) => html`<tr><th>${one.name}</th><td>${one.count || ''}</td><td>${one.weight || ''}</td><td>${one.amount}元</td></tr>`)}
        <tr><th>合计</th><td>${memos.length}单</td><td></td><td><b>${amount}元</b></td></tr>
      </table></section>
      ${
        buyerUid
          ? ''
          : html`<section><h2>按买家</h2><ul>${[...buyers].map(
              (buyer) =>
                html`<li data-send="goPage" data-with="${linkTo(buyer)}"><span>${buyer[1]}</span><b></b></li>`,
            )}</ul></section>`
      }
      <button class="main" data-send="printMemoStat" data-with="${JSON.stringify(options)}">打印</button>`;
    },
  },

  /** What has happened to a memo order, the latest first. It stands within the app's own page of the memo order. */
  'h5-order-life': {
    right: 'everybody',
    title: '码单动态',
    scripts: ['height.js'],
    draw(call) {
      // toReversed returns a copy; the stored events stay oldest first, as new ones are appended.
      const events = findMemo(call, call.query.orderNo).events.toReversed();
      return html`<section class="flush"><h2>码单动态</h2><ul>${events.map(
        ({ time, personId, what }) =>
          html`<li><span>${what}<br><small>${findPerson(call, personId)?.name}</small></span>
          <small>${dateTimeText(time)}</small></li>`,
      )}</ul></section>`;
    },
  },
};
