/*
 * Shows a page on which a stall asks for a buyer's overdue debts to be collected by phone, and
 * takes in the form sent from it. Both steps find the buyer by the buyerId in the address. The
 * request is kept in the books' collections, and once it is there the page shows it in place of
 * the form.
 */
import { html } from 'hono/html';
import { readPhone } from '@/core/readPhone';
import { booksOf, type Call, findBuyer, seesBuyers } from '../call';
import { dateTimeText } from '../common/dateTimeText';
import type { HostedPages } from '../hosted/HostedPage';
import { badInput, text } from '../protocol';
import type { Buyer } from '../records';
import { creditOf, overdueDays } from './debtors';

/**
 * Eleven digits beginning with 1. It is tested after readPhone, so spaces and a country code are
 * gone by then.
 */
const PHONE = /^1\d{10}$/;

function debtorOf(call: Call): Buyer {
  const buyer = findBuyer(call, call.query.buyerId);
  if (!buyer) throw badInput('买家不存在');
  return buyer;
}

/** The collection service calls buyers whose debts are overdue. */
export const collectionPages: HostedPages = {
  'advertisement-collection-form': {
    title: '委托催款',
    right: seesBuyers,
    draw(call) {
      const buyer = debtorOf(call);
      // The empty record stands for a buyer without a request: time is then undefined, and the
      // form is drawn.
      const { phone, time } = booksOf(call).collections.get(buyer.personId) ?? {};
      return html`<section><h1>${buyer.name}</h1><dl>
          <dt>手机号</dt><dd>${buyer.phone || '未填写'}</dd>
          <dt>赊欠总额</dt><dd><b>${creditOf(buyer)}元</b></dd>
          <dt>已逾期</dt><dd>${overdueDays(buyer, call.now)}天</dd>
        </dl></section>
        ${
          time
            ? html`<section><h2>已委托</h2><p>${dateTimeText(time)}</p>
              <p>催款员会拨打 ${phone} 联系买家。</p></section>`
            : html`<form data-act="">
              <label>买家手机号<input name="phone" inputmode="tel" value="${call.query.phone}"></label>
              <p class="grey">提交后由催款员联系买家，买家付的钱直接到商行。</p>
              <button class="main">提交委托</button></form>`
        }`;
    },
    act: {
      right: seesBuyers,
      answer(call) {
        const buyer = debtorOf(call);
        const phone = readPhone(text(call.body, 'phone'));
        if (!PHONE.test(phone)) throw badInput('请输入正确的手机号');
        // Keyed by the buyer, so a second request replaces the phone number and time of the first.
        booksOf(call).collections.set(buyer.personId, { phone, time: call.now });
      },
    },
  },
};
