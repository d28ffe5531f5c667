/*
 * Draws four pages about one supplier (his account, the payment form, his payments and his
 * statistics) and answers the posts of the first two. Each request finds the supplier by the
 * `personId` of its query before it does anything for him, so one who is missing or deleted is
 * refused. What is owed is not stored: it is worked out from the books by `readDues` whenever a
 * page needs it. A payment is checked against that amount, split into stock-ins by
 * `partsOfPayment` and handed to `paySupplier`.
 */
import { randomUUID } from 'node:crypto';
import { html } from 'hono/html';
import { STALL_SALE_METHOD } from '@/core/enums';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, hasPermission, payMethodName } from '../call';
import { dateTimeText } from '../common/dateTimeText';
import { sumOf } from '../common/sumOf';
import type { Content, HostedPages } from '../hosted/HostedPage';
import { readPayMethod } from '../orders/readSettlement';
import { declined, text } from '../protocol';
import { paidWith, paySupplier } from './payments';
import type { Supplier } from './Supplier';
import { type Due, openAmount, partsOfPayment, readDues } from './supplierAccount';
import { findSupplier, setEnabled } from './supplierRoutes';

const supplierOf = (call: Call) => findSupplier(call, call.query.personId);
/**
 * The dues of all suppliers are worked out to pick these, the latest stock-in first. A supplier
 * without stock-ins has no entry in the map and gets an empty list.
 */
const duesOf = (call: Call, { personId }: Supplier): Due[] => readDues(booksOf(call)).get(personId) ?? [];
/**
 * The data travels as JSON in an attribute. The `html` template escapes the quotes in it, so a
 * name with quotes cannot end the attribute early. Without data the attribute is left out.
 */
const sender = (title: string, name: string, data?: unknown, look = ''): Content =>
  html`<button class="${look}" data-send="${name}" ${
    data === undefined ? '' : html`data-with="${JSON.stringify(data)}"`
  }>${title}</button>`;

/** A batch, or goods that came without one. Settled batches lead to their sheet. */
function dueLine({ batch, time, total, open }: Due): Content {
  const name = batch ? `${num.fillAtLeast4Number(batch.carNo)}车` : '入库单';
  const state = open === 0 ? '已付清' : `未付${open}元`;
  // Goods without a batch never lead anywhere, even when they are paid, because the sheet is found
  // by the batch's `uuid`.
  const isSettled = batch !== undefined && open === 0;
  const target = JSON.stringify({ title: '结算单', sn: batch?.uuid });
  return html`<li ${isSettled ? html`data-send="goSettleDetail" data-with="${target}"` : ''}>
    <span>${name} <small class="${open === 0 ? '' : 'owed'}">${state}</small><br>
    <small>${dateTimeText(time)}</small></span><b>${total}元</b></li>`;
}

function buttonsOf(call: Call, supplier: Supplier, dues: readonly Due[]): (Content | '')[] {
  const { personId, saleType, enable } = supplier;
  const on = (path: string) => `${path}?personId=${personId}`;
  // This only decides what is drawn. The act behind the enable button has its own right, so hiding
  // the button is not what keeps others out.
  const may = (key: Parameters<typeof hasPermission>[1], content: Content) =>
    hasPermission(call, key) ? content : '';
  // Dues without a batch drop out here: batches 7 and 5 with one such due between them give "7,5".
  const batchIds = dues.flatMap(({ batch }) => batch?.id ?? []).join();
  // The enable button posts the state that is wanted, not a request to switch. Sent twice, it
  // therefore ends in the same state.
  return [
    sender('付款记录', 'goPaymentRecord', { path: on('app-supplier-payments'), title: '付款记录' }),
    sender('统计', 'goStatistical', { path: on('app-supplier-statistics'), title: '货主统计' }),
    saleType === STALL_SALE_METHOD.consignment_sale
      ? sender('结算管理', 'goShipperSettlementManagement', { supplierId: personId })
      : '',
    sender('发送账单', 'shareSupplier', { personId, batchIds }),
    may(Permission.PERMISSION_SUPPLIER_EDIT, sender('修改', 'ModifySupplierFormPage', { personId })),
    may(
      Permission.PERMISSION_SUPPLIER_ENABLE,
      html`<button data-act="${JSON.stringify({ enable: !enable })}" data-send="refreshSupplierList" data-redraw>${
        enable ? '停用' : '启用'
      }</button>`,
    ),
  ];
}

/**
 * Books what was entered on the payment form. A refusal is thrown before `paySupplier` is called,
 * so it books nothing.
 */
function pay(call: Call): void {
  const books = booksOf(call);
  const supplier = supplierOf(call);
  const token = text(call.body, 'token');
  const amount = Number(call.body.amount);
  const payMethod = readPayMethod(call, Number(call.body.payMethod));
  // The answer was lost: the same form comes again.
  const earlier = books.supplierPayments.find((payment) => payment.token === token);
  // This has to come before the check against the open amount. With 100 owed and 100 paid, nothing
  // is open when the form comes again, and the repeat would be refused as too high although it was
  // booked. A repeat with another amount or method is not the same payment and is declined with
  // the sum already booked.
  if (earlier) {
    const paid = paidWith(earlier);
    if (paid === amount && earlier.payMethod === payMethod) return;
    throw declined(`这笔付款已记${paid}元，请返回核对付款记录`);
  }
  const dues = duesOf(call, supplier);
  // Written as a negation so that NaN, from a missing or unreadable amount, is refused too. The
  // second half refuses fractions of a cent, such as 12.345.
  if (!(amount > 0) || num.round(amount, 2) !== amount) throw declined('请输入付款金额');
  // The limit is net of what the supplier got too much: 100 and 30 open with 50 overpaid allow 80.
  // It also makes sure that the parts below add up to the amount, since enough is open to take it.
  if (num.minus(openAmount(dues), amount) < 0) throw declined('付款金额不能大于未付金额');
  const parts = partsOfPayment(dues, amount);
  paySupplier(call, { supplierId: supplier.personId, payMethod, parts, token });
}

const styles = ['order.css', 'buyer.css'];

export const supplierPages: HostedPages = {
  'app-supplier-detail-v630': {
    right: Permission.PERMISSION_SUPPLIER_MANAGER,
    title: '货主详情',
    styles,
    // One reading of the dues feeds the figures, the list and the buttons, so they agree with each
    // other.
    draw(call) {
      const supplier = supplierOf(call);
      const { personId, name, phone, address, enable } = supplier;
      const dues = duesOf(call, supplier);
      const open = openAmount(dues);
      const isConsignment = supplier.saleType === STALL_SALE_METHOD.consignment_sale;
      const payment = { path: `app-supplier-payment?personId=${personId}`, title: '付款' };
      // Nothing to pay when the balance is zero or in the stall's favour, and then there is no
      // button either.
      const mayPay = open > 0 && hasPermission(call, Permission.PERMISSION_SUPPLIER_PAYMENT);
      return html`<div class="order"><section>
        <h1>${name}${enable ? '' : html` <span class="stamp s13">已停用</span>`}</h1>
        <small>${[phone, address].filter(Boolean).join(' · ') || '未填写电话'}</small>
        <div class="figures">
          <p><b class="owed">${open}</b>未付(元)</p>
          <p><b>${sumOf(dues, ({ total }) => total)}</b>${isConsignment ? '应付(元)' : '进货(元)'}</p>
          <p><b>${dues.length}</b>${isConsignment ? '批次' : '入库'}</p>
        </div></section>
        <section><h2>${isConsignment ? '批次' : '入库'}</h2>
          <ul>${dues.length === 0 ? html`<li class="grey">还没有入库</li>` : dues.map(dueLine)}</ul>
          <div class="buttons many">${buttonsOf(call, supplier, dues)}</div>
        </section></div>
        ${mayPay ? html`<div class="bar">${sender('付款', 'goPayment', payment, 'main')}</div>` : ''}`;
    },
    act: {
      right: Permission.PERMISSION_SUPPLIER_ENABLE,
      // Only a literal `true` enables; a missing or different value disables.
      answer: (call) => setEnabled(call, supplierOf(call), call.body.enable === true),
    },
  },

  'app-supplier-payment': {
    right: Permission.PERMISSION_SUPPLIER_PAYMENT,
    title: '付款',
    // The token is made anew at each drawing. A form sent twice carries the same one and is booked
    // once, while a form opened again is a new payment. The amount starts as all that is open.
    draw(call) {
      const supplier = supplierOf(call);
      const open = openAmount(duesOf(call, supplier));
      const done = { personId: supplier.personId };
      return html`<form data-act="{}"
        data-send="goPageSupplierDetail" data-with="${JSON.stringify(done)}">
        <h1>${supplier.name}</h1><small>未付 ${open}元</small>
        <input type="hidden" name="token" value="${randomUUID()}">
        <label>付款金额（元）<input name="amount" inputmode="decimal" value="${open}"></label>
        <label>付款方式<select name="payMethod">${configuration(call).payMethodConfigList.map(
          ({ payMethod, description }) => html`<option value="${payMethod}">${description}</option>`,
        )}</select></label>
        <button class="main">确认付款</button></form>`;
    },
    act: { right: Permission.PERMISSION_SUPPLIER_PAYMENT, answer: pay },
  },

  'app-supplier-payments': {
    right: Permission.PERMISSION_SUPPLIER_MANAGER,
    title: '付款记录',
    draw(call) {
      const { personId, name } = supplierOf(call);
      // Payments that come to zero are not shown. `reverse` below works on a copy and puts the
      // last entry of the books on top.
      const payments = booksOf(call).supplierPayments.filter(
        (payment) => payment.supplierId === personId && paidWith(payment) !== 0,
      );
      return html`<section><h1>${name}</h1><ul>${
        payments.length === 0 ? html`<li class="grey">还没有付款</li>` : ''
      }${[...payments].reverse().map(
        (payment) => html`<li>
          <span>${payMethodName(call, payment.payMethod)}<br><small>${dateTimeText(payment.time)}</small></span>
          <b>${paidWith(payment)}元</b></li>`,
      )}</ul></section>`;
    },
  },

  'app-supplier-statistics': {
    right: Permission.PERMISSION_SUPPLIER_MANAGER,
    title: '货主统计',
    scripts: ['supplier.js'],
    // What was paid is derived as the total less the open amount, not added up from the payments:
    // 300 with 80 open gives 220. With 20 overpaid on 100, open is -20 and 120 is shown as paid.
    draw(call) {
      const supplier = supplierOf(call);
      const dues = duesOf(call, supplier);
      const total = sumOf(dues, (due) => due.total);
      const open = openAmount(dues);
      return html`<section data-supplier="${supplier.personId}"><h1>${supplier.name}</h1><dl>
        <dt>入库次数</dt><dd>${dues.length}</dd><dt>货款合计</dt><dd>${total}元</dd>
        <dt>已付</dt><dd>${num.minus(total, open)}元</dd><dt>未付</dt><dd>${open}元</dd></dl></section>`;
    },
  },
};
