/*
 * Draws the pages behind the message centre and the system notices. The table maps a page's name
 * to the right it needs, its title and a `draw` function that turns the call into HTML. The notice
 * pages read the backend's shared notices. The other three first find the message of their kind
 * that the query names, so a page without its message ends in a refusal. The `html` tag escapes
 * the values put into it, and drawing changes neither messages nor notices.
 */
import dayjs from 'dayjs';
import { html } from 'hono/html';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, findBuyer, seesBuyers } from '../call';
import { dateTimeText } from '../common/dateTimeText';
import { wasWritten } from '../credit/creditListRoutes';
import { debtsOf } from '../credit/debtors';
import type { HostedPages } from '../hosted/HostedPage';
import { Refusal } from '../protocol';
import { stallFigures } from '../statistics/homeFigures';
import { type Message, messageCodes } from './Message';

/**
 * `what` is the noun in front of the fixed ending: `missing('公告')` reads 公告不存在.
 */
const missing = (what: string) => new Refusal(404, `${what}不存在`, 404);

/** The message that has led to the page also tells what the page shows. */
function findMessage(call: Call, msgType: number, name: 'orderNo' | 'messageId', value?: string): Message {
  // The kind has to match too, because `orderNo` holds numbers of different sorts: a repayment's
  // uuid in one message, a shop order's number in another. The list runs from the newest down, so
  // of several matches the latest is taken.
  const found = booksOf(call).messages.find((one) => one.msgType === msgType && one[name] === value);
  if (!found) throw missing('记录');
  return found;
}

/** Where the messages of the message centre lead. */
export const messagePages: HostedPages = {
  'app-notice-list': {
    right: 'everybody',
    title: '系统公告',
    // `data-with` carries JSON inside a quoted attribute. It stays whole because `html` turns the
    // JSON's own quotes into entities; raw markup here would end the attribute at the first quote.
    draw: ({ state }) =>
      html`<section><ul>${state.systemNotices.map(({ id, title, createTime }) => {
        const target = JSON.stringify({ path: `app-notice-detail?id=${id}`, title: '系统公告' });
        return html`<li data-send="goH5Page" data-with="${target}">
        <span>${title}</span><small>${dayjs(createTime).format('MM-DD')}</small>
      </li>`;
      })}</ul></section>
      <button data-send="goH5Page" data-with="${JSON.stringify({ path: 'app-bench', title: '页面测试台' })}">页面测试台</button>`,
  },

  'app-notice-detail': {
    right: 'everybody',
    title: '系统公告',
    // The query holds text and a notice's id is a number, so the id is turned into text first: 32
    // matches `id=32`. A page opened without an id matches no notice and is refused.
    draw({ state, query }) {
      const notice = state.systemNotices.find(({ id }) => String(id) === query.id);
      if (!notice) throw missing('公告');
      return html`<section>
        <h1>${notice.title}</h1><small>${dateTimeText(notice.createTime)}</small>
        ${notice.paragraphs.map((text) => html`<p>${text}</p>`)}
      </section>`;
    },
  },

  'app-sign-detail': {
    right: seesBuyers,
    title: '签字详情',
    // The page's `uuid` is what the message keeps as `orderNo`. The message holds no debts, so the
    // list is worked out at each opening from the buyer's debts and the time of signing. If the
    // buyer isn't found, the page still opens, with blank name and phone and an empty list.
    draw(call) {
      const signature = findMessage(call, messageCodes.sign, 'orderNo', call.query.uuid);
      const buyer = findBuyer(call, signature.personId);
      const signed = buyer
        ? debtsOf(buyer).filter((debt) => wasWritten(booksOf(call), debt, signature.creatTime))
        : [];
      return html`<section><dl>
        <dt>买家</dt><dd>${buyer?.name}</dd>
        <dt>手机号</dt><dd>${buyer?.phone}</dd>
        <dt>签字时间</dt><dd>${dateTimeText(signature.creatTime)}</dd>
      </dl></section>
      <section><h2>已签字的赊欠</h2><ul>${signed.map(
        ({ orderNo, time, amount }) =>
          html`<li><span>${orderNo}<br><small>${dateTimeText(time)}</small></span><b>${amount}元</b></li>`,
      )}</ul></section>`;
    },
  },

  'app-serve-record-detail': {
    right: 'everybody',
    title: '服务详情',
    // Number and time come from the message itself; there is no other record to look up.
    draw(call) {
      const record = findMessage(call, messageCodes.serviceRecord, 'orderNo', call.query.recordId);
      return html`<section><dl>
        <dt>服务单号</dt><dd>${record.orderNo}</dd>
        <dt>服务内容</dt><dd>上门培训</dd>
        <dt>完成时间</dt><dd>${dateTimeText(record.creatTime)}</dd>
      </dl></section>`;
    },
  },

  'web-sale-statistic': {
    right: Permission.PERMISSION_DATA_CENTER,
    title: '经营业绩',
    // Looking up the message comes first, so an unknown `messageId` is refused before any figures
    // are worked out. The message gives the time only; the amounts come from `stallFigures` at
    // each opening.
    draw(call) {
      const { creatTime } = findMessage(call, messageCodes.report, 'messageId', call.query.messageId);
      const figures = stallFigures(call);
      return html`<section><h1>经营业绩</h1><small>导出时间 ${dateTimeText(creatTime)}</small></section>
      <section><dl>
        <dt>本月销售额</dt><dd>${figures.monthSaleAmount}元</dd>
        <dt>今日销售额</dt><dd>${figures.todaySaleAmount}元</dd>
        <dt>今日收款</dt><dd>${figures.todayReceiptAmount}元</dd>
        <dt>赊欠总额</dt><dd>${figures.totalCreditAmount}元</dd>
      </dl></section>`;
    },
  },
};
