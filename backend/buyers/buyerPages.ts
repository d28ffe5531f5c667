/*
 * Draws two pages shown inside the app: a buyer's details and the choice of credit orders for
 * which baskets are collected. The details page gathers the purchases first, derives `BuyerData`
 * from them and the buyer, and hands that to the section, the links and the buttons. Buttons carry
 * the name of an action in `data-send` and its input in `data-with`. Without a buyer id the
 * details page shows the temporary buyers, for whom `buyer` is undefined throughout.
 */
import { html } from 'hono/html';
import { TemporaryBuyerName } from '@/core/constants';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, findBuyer, hasPermission } from '../call';
import { dateTimeText } from '../common/dateTimeText';
import { sumOf } from '../common/sumOf';
import { isOverLimit } from '../credit/debtors';
import type { Content, HostedPages } from '../hosted/HostedPage';
import { orderRow } from '../orders/orderRows';
import type { Buyer, Order } from '../records';
import { creditOrdersOf, purchaseAmount, purchasesOf } from './buyerHistory';
import { buyerRecord } from './buyerRecord';

const LATEST = 5;

/** What the app needs to know of the buyer for whatever the buttons ask for. */
function dataForApp(call: Call, buyer: Buyer | undefined, orders: readonly Order[]) {
  // Void orders and returns are no purchases, but credit slips count: four documents with one void
  // and one return give 2.
  const purchaseCount = orders.filter(({ cancelTime, isReturn }) => !cancelTime && !isReturn).length;
  if (!buyer) return { buyerId: 0, buyerName: TemporaryBuyerName, creditAmount: 0, purchaseCount };
  return { ...buyerRecord(buyer, booksOf(call).buyerCategories), purchaseCount };
}

/**
 * A union of two shapes: the one for temporary buyers has no category, phone or limits, so those
 * fields must be tested for before use.
 */
type BuyerData = ReturnType<typeof dataForApp>;

/**
 * The result is JSON inside an HTML attribute. The `html` template escapes its quotes, so it must
 * not be put in as raw markup.
 */
const goAppPage = (routeName: string, params: object) => JSON.stringify({ routeName, params });

const link = (title: string, routeName: string, params: object): Content =>
  html`<button data-send="goAppPage" data-with="${goAppPage(routeName, params)}">${title}</button>`;

/** Leads to the field of the buyer's form where the figure can be changed. */
const limit = (title: string, field: 1 | 2, value: number, unit: string): Content =>
  html`<li data-send="goEditBuyer" data-with="${JSON.stringify(String(field))}">
    <span>${title}</span><b>${value > 0 ? `${value}${unit}` : '未设置'}</b></li>`;

function orderLine(call: Call, order: Order): Content {
  const { orderSaleAmount, creditAmount } = orderRow(call, order);
  const target = goAppPage('OrderDetail', { p: order.orderNo, tag: 'buyerDetail' });
  // The order of the cases matters: a void return shows as void, and a debt is named only for an
  // order that is neither void nor a return.
  const state = order.cancelTime
    ? '已作废'
    : order.isReturn
      ? '退货'
      : creditAmount > 0
        ? `下欠${creditAmount}元`
        : '';
  return html`<li data-send="goAppPage" data-with="${target}">
    <span>${order.isSlip ? '历史赊欠' : `票号 ${num.fillAtLeast4Number(order.todayNo)}`} <small class="owed">${state}</small>
    <br><small>${dateTimeText(order.createTime)}</small></span><b>${orderSaleAmount}元</b></li>`;
}

/** Whoever owes something chooses first which debts his baskets are for. */
function basketButton(call: Call, buyer: Buyer | undefined, { buyerId, buyerName, creditAmount }: BuyerData) {
  // Temporary buyers get no basket button, since baskets are kept on a buyer's own record.
  if (!buyer || !hasPermission(call, Permission.PERMISSION_BASKET_RETURN)) return '';
  if (creditAmount > 0) {
    const target = JSON.stringify({ path: `h5-buyer-baskets?buyerId=${buyerId}`, title: '选择收筐订单' });
    return html`<button data-send="goH5Page" data-with="${target}">收筐</button>`;
  }
  // Reached only when nothing is owed, hence both credit amounts are 0 and the choice of orders is
  // skipped.
  return link('收筐', 'ReturnBasket', { buyerId, buyerName, buyerCreditAmount: 0, orderCreditAmount: 0 });
}

/** What can be done for the buyer, by those who may. */
function buttonsOf(call: Call, buyer: Buyer | undefined, data: BuyerData): (Content | '')[] {
  const { buyerId, buyerName, creditAmount } = data;
  // These two come as text from the page's query, and only '1' shows the button; returns and
  // baskets are decided by the caller's permissions instead.
  const { repayPermission, inputCreditPermission } = call.query;
  const mayReturn = hasPermission(call, Permission.PERMISSION_RETURN_ORDER);
  // An empty string stands for a button that is not offered and draws nothing.
  return [
    buyer ? html`<button data-send="shareBill">发送账单</button>` : '',
    mayReturn ? html`<button data-send="returnGood">退货</button>` : '',
    basketButton(call, buyer, data),
    buyer && inputCreditPermission === '1'
      ? link('录入赊欠', 'CreditImportFormPage', { buyerId, buyerName, creditAmount, back2Parent: true })
      : '',
    creditAmount > 0 && repayPermission === '1'
      ? html`<button class="main" data-send="gotoRepay">还款</button>`
      : '',
  ];
}

export const buyerPages: HostedPages = {
  'h5-buyer-detail-730': {
    right: Permission.PERMISSION_BUYER_MANAGER,
    title: '买家详情',
    styles: ['order.css', 'buyer.css'],
    scripts: ['buyer.js'],
    draw(call) {
      // Id 0 or a missing one gives undefined and so the temporary buyers, while an unknown id
      // throws and no page is drawn.
      const buyer = findBuyer(call, call.query.buyerId);
      const orders = purchasesOf(call, buyer);
      const data = dataForApp(call, buyer, orders);
      const { buyerId, buyerName, creditAmount } = data;
      // A negative count must not offset another kind: 3 of one and -2 of another show as 3, not
      // 1.
      const baskets = sumOf(Object.values(buyer?.baskets ?? {}), (count) => Math.max(count, 0));
      const category = 'categoryName' in data ? data.categoryName : '';
      // The purchase sum covers all the orders, though only the newest `LATEST` are listed. The
      // name, the phone and the other texts are escaped by the template.
      return html`<div class="order">
      <section data-buyer="${JSON.stringify(data)}">
        <h1>${buyerName}${buyer && !buyer.enable ? html` <span class="stamp s13">已停用</span>` : ''}</h1>
        <small>${[buyer?.phone, category, ...(buyer?.plateNumberList ?? [])].filter(Boolean).join(' · ')}</small>
        <div class="figures">
          <p><b class="owed">${creditAmount}</b>下欠(元)</p>
          <p><b>${buyer?.prestoreAmount ?? 0}</b>预存(元)</p>
          <p><b>${baskets}</b>欠筐(个)</p>
        </div>
        ${buyer && isOverLimit(buyer) ? html`<p class="warning" data-send="showCreditAlarm">已超过赊欠限额</p>` : ''}
      </section>
      ${
        buyer
          ? html`<section><ul>${limit('赊欠限额', 1, buyer.creditAlarm, '元')}
            ${limit('赊欠账期', 2, buyer.creditRemindTime, '天')}</ul></section>`
          : ''
      }
      <section><h2>采购金额 ${num.thousands(purchaseAmount(orders))}元</h2>
        <ul>${orders.slice(0, LATEST).map((order) => orderLine(call, order))}</ul>
        <div class="buttons">
          ${link('全部订单', 'BuyerCreditList', { buyerId, type: 1 })}
          ${link('赊欠订单', 'BuyerCreditList', { buyerId, type: 2 })}
          ${link('还款记录', 'BuyerRepaymentList', { buyerId })}
        </div></section></div>
      <div class="bar">${buttonsOf(call, buyer, data)}</div>`;
    },
  },

  'h5-buyer-baskets': {
    right: Permission.PERMISSION_BASKET_RETURN,
    title: '选择收筐订单',
    styles: ['order.css', 'buyer.css'],
    scripts: ['buyerBaskets.js'],
    draw(call) {
      const buyer = findBuyer(call, call.query.buyerId);
      // The purchase count is not used on this page, so an empty list spares gathering the orders.
      const { buyerId, buyerName, creditAmount } = dataForApp(call, buyer, []);
      // These are the buyer's figures as a whole; what each order owes stands on its own checkbox,
      // and all of them start out checked.
      const params = JSON.stringify({ buyerId, buyerName, buyerCreditAmount: creditAmount });
      return html`<div class="order">
      <section><h2>${buyerName}</h2><ul>${creditOrdersOf(call, buyer).map((order) => {
        const owed = orderRow(call, order).creditAmount;
        return html`<li><label><input type="checkbox" value="${order.orderNo}" data-owed="${owed}" checked>
          <span>${dateTimeText(order.createTime)}</span><b>下欠${owed}元</b></label></li>`;
      })}</ul></section></div>
      <div class="bar"><button class="main" data-collect="${params}">去收筐</button></div>`;
    },
  },
};
