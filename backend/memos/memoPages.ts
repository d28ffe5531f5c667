import dayjs from 'dayjs';
import { html } from 'hono/html';
import { booksOf, type Call, findPerson } from '../call';
import type { HostedPages } from '../hosted/HostedPage';
import { refuseOthersMemo } from '../printing/findPrinted';
import { Refusal } from '../protocol';
import type { Memo } from '../records';

/** A paid memo order lives on in its order. */
function findMemo(call: Call, orderNo: string): Memo {
  const { memos, orders } = booksOf(call);
  const memo =
    memos.get(orderNo) ?? [...orders.values()].find((order) => order.memo?.orderNo === orderNo)?.memo;
  if (!memo) throw new Refusal(404, '码单不存在', 404);
  refuseOthersMemo(call, memo);
  return memo;
}

export const memoPages: HostedPages = {
  /** What has happened to a memo order, the latest first. It stands within the app's own page of the memo order. */
  'h5-order-life': {
    right: 'everybody',
    title: '码单动态',
    scripts: ['height.js'],
    draw(call) {
      const events = findMemo(call, call.query.orderNo).events.toReversed();
      return html`<section class="flush"><h2>码单动态</h2><ul>${events.map(
        ({ time, personId, what }) =>
          html`<li><span>${what}<br><small>${findPerson(call, personId)?.name}</small></span>
          <small>${dayjs(time).format('YYYY-MM-DD HH:mm')}</small></li>`,
      )}</ul></section>`;
    },
  },
};
