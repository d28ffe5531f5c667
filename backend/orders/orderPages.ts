/*
 * Draws the detail page of one order as HTML for the app to host. The page's draw looks up the
 * order, has saleToPrint turn it into the figures that receipts use, and hands both to helpers
 * that build the goods lines, the amounts and the buttons. Nothing is written here. Buttons only
 * name a request in data-send, with JSON in data-with where it needs more, while the data that the
 * app may want for it lies in data-order. What a person sees depends on findOrder, which throws
 * before anything is drawn, and on the rights asked for each button.
 */
import { html } from 'hono/html';
import type { SaleLine } from '@/core/api/printRecords';
import { STATUS_WATER_MARK } from '@/core/constants';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, hasPermission, payMethodName, runsMinimalEdition } from '../call';
import { dateTimeText } from '../common/dateTimeText';
import { sumOf } from '../common/sumOf';
import type { Content, HostedPages } from '../hosted/HostedPage';
import { describeQuantity } from '../printing/documentFields';
import { saleToPrint } from '../printing/saleToPrint';
import type { Order } from '../records';
import { handIdOf } from '../shifts/journal';
import { repaidAmount } from './changes';
import { returnCosts } from './orderDetailRoutes';
import { findOrder } from './orderRoutes';
import { watermarkOf } from './orderRows';
import { IN_KIND } from './settlement';

/**
 * Labels by watermark code, the same code that goes into the stamp's CSS class. A code without an
 * entry here yields undefined, which the html template leaves out, so that stamp stays blank.
 */
const stamps: Readonly<Record<number, string>> = {
  [STATUS_WATER_MARK.ORDER_PAY_COMPLETED]: '已付款',
  [STATUS_WATER_MARK.ORDER_CREDIT]: '赊欠',
  [STATUS_WATER_MARK.ORDER_REFUND]: '已退款',
  [STATUS_WATER_MARK.ORDER_CANCEL]: '已作废',
  [STATUS_WATER_MARK.ORDER_RETURN]: '退货',
};

/**
 * Sent as btModifyFlag for a slip that has repayments. Other orders get undefined there, and
 * JSON.stringify then drops the key altogether.
 */
const WITH_PAYMENTS = 2;

/**
 * Taken from saleToPrint itself, so a change of its result shows up here as a type error.
 */
type Sale = ReturnType<typeof saleToPrint>;

/** What the app needs to know of the order for whatever the buttons ask for. */
function dataForApp(call: Call, order: Order, sale: Sale) {
  // The result ends up as JSON in an HTML attribute, so it has to hold plain values only. The
  // template escapes the quotes. Two times go along: createTime as the sale tells it, and
  // orderCreateTime from the order record. Picture addresses are resolved against the origin of
  // the call: relative ones become absolute, absolute ones stay as they are.
  const { orderNo, orderStatus, payStatus, buyerUid, buyerName, creditAmount, remark } = sale;
  return {
    orderNo,
    orderStatus,
    payStatus,
    buyerUid,
    buyerName,
    creditAmount,
    remark,
    orderType: sale.orderType,
    statusWatermark: watermarkOf(call, order),
    enable: !order.cancelTime,
    handId: handIdOf(booksOf(call), order.orderNo),
    signPicUrl: '',
    createTime: sale.createTime,
    orderCreateTime: order.createTime,
    imgs: order.imgs.map((address) => new URL(String(address), call.origin).href),
    // A credit slip that was repaid in part stays with its buyer.
    btModifyFlag: order.isSlip && repaidAmount(booksOf(call), order) > 0 ? WITH_PAYMENTS : undefined,
    receiveBasketList: order.checkout?.basketVoList ?? [],
    originOrderSaleAmount: order.orderSaleAmount,
    needPaymentAmount: sale.payableAmount,
    sharedFlag: order.isShared ?? false,
  };
}

/**
 * Takes the call first, so that goodsLine(call) can be handed straight to map. The bold amount
 * includes the extras of the line and so can differ from quantity times unit price. A null extend3
 * prints nothing.
 */
const goodsLine =
  (call: Call) =>
  (line: SaleLine & { extend3?: string | null }): Content =>
    html`<li>
  <span>${line.goodsAttrName}<br><small>${describeQuantity(call, line)} × ${line.unitPrice}${line.extend3}</small>
  ${line.remark ? html`<br><small>${line.remark}</small>` : ''}</span>
  <b>${line.includeExtraGoodsAmount}元</b></li>`;

/** What the order came to and how it was settled, without what isn't there. */
function amountsOf(call: Call, order: Order, sale: Sale): [string, unknown][] {
  // The three fees share one row, 附加费, and are added up there.
  const { orderTradeFee, orderBillFee, orderPackFee } = order;
  const refundMethod = payMethodName(call, sale.refundPayMethod);
  // The part of the returned baskets' value that went into paying this order. With baskets worth
  // 45 of which 5 are refundable, it is 40. An in-kind payment of 60 then shows as 20, because the
  // 收筐抵扣 row tells of the baskets already; one of exactly 40 comes to 0 and its row disappears.
  const basketsPaid = num.minus(sale.receiveBasketAmount, sale.refundableAmount);
  // Rows are listed without checking whether they apply, as the filter at the end removes the
  // empty ones. Their order here is the order on the page.
  const rows: [string, unknown][] = order.isReturn
    ? [
        ['筐押金', order.orderDepositAmount],
        ['退货金额', order.orderSaleAmount],
        ['抵扣赊欠', sale.returnPaymentAmount],
        [`实退（${refundMethod}）`, sale.actualRefundAmount],
      ]
    : [
        ['历史赊欠', order.isSlip ? order.orderSaleAmount : 0],
        ['货款', order.orderGoodsAmount],
        ['附加费', sumOf([orderTradeFee, orderBillFee, orderPackFee], (fee) => fee)],
        ['筐押金', order.orderDepositAmount],
        [order.sellerPaysOrderFee ? '整单费用（卖家出）' : '整单费用', order.chargeOrderFee],
        ['收筐抵扣', sale.receiveBasketAmount],
        ['优惠', sale.totalDiscountAmount],
        ['多收', sale.orderOverchargeAmount],
        ['应收', sale.payableAmount],
        ...(sale.payMethodAmountList ?? []).map(({ payMethod, amount }): [string, unknown] => [
          payMethodName(call, payMethod),
          // The baskets are off the total already.
          payMethod === IN_KIND ? num.minus(amount, basketsPaid) : amount,
        ]),
        [`退款（${refundMethod}）`, sale.actualRefundAmount],
        ['转预存', order.checkout?.prestoreAmount],
        ['下欠', sale.creditAmount],
      ];
  // Keeps amounts above zero only. A missing amount becomes NaN, which fails the comparison too,
  // so optional fields need no default.
  return rows.filter(([, amount]) => Number(amount) > 0);
}

/** What can be done with the order as it stands, by those who may. */
function buttonsOf(call: Call, order: Order, sale: Sale): Content[] {
  // A cancelled order offers nothing but printing, and a return can be cancelled but neither
  // changed, returned nor repaid.
  const isValid = !order.cancelTime;
  const isSale = isValid && !order.isReturn;
  // A positive hand-over id means that the shift of this order is closed. Cancelling and changing
  // then take another permission than during an open shift, the same split that requireChangeRight
  // makes.
  const isClosed = handIdOf(booksOf(call), order.orderNo) > 0;
  const cancel = isClosed ? Permission.PERMISSION_HAND_CANCEL : Permission.PERMISSION_PRE_HAND_CANCEL;
  const change = isClosed
    ? Permission.PERMISSION_CHANGE_HAND_ORDER
    : Permission.PERMISSION_CHANGE_NOT_HAND_ORDER;
  // Its stack has no screens for returns and printers.
  const isFull = !runsMinimalEdition(call);
  // Without a credit amount this is NaN > 0, hence false, and no repayment is offered.
  const isOwed = Number(sale.creditAmount) > 0;
  // The name goes out as data-send, the title is what the button shows. Slips can't be returned,
  // since they have no goods; findReturnable refuses them as well.
  const offers: [name: string, title: string, isOffered: boolean][] = [
    ['cancelOrder', '作废', isValid && hasPermission(call, cancel)],
    ['changeOrder', '改单', isSale && hasPermission(call, change)],
    [
      'returnGood',
      '退货',
      isFull && isSale && !order.isSlip && hasPermission(call, Permission.PERMISSION_RETURN_ORDER),
    ],
    ['payment', '还款', isSale && isOwed && hasPermission(call, Permission.PERMISSION_BUYER_REPAYMENT)],
    ['printOrder', '打印', isFull],
  ];
  return offers
    .filter(([, , isOffered]) => isOffered)
    .map(([name, title]) => html`<button data-send="${name}">${title}</button>`);
}

/** Leads to the app's own page for what returned goods have cost. */
function costButton(call: Call, order: Order): Content | '' {
  // Both conditions come before the call of returnCosts, so costs are not even gathered for
  // somebody who may not know them.
  const mayChange = order.isReturn && !order.cancelTime;
  const mayKnow = hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS);
  const returnCostList = mayChange && mayKnow ? returnCosts(call, order) : [];
  // Covers a missing right, an order that is no return or was cancelled, and a return without
  // costs alike.
  if (returnCostList.length === 0) return '';
  const params = { orderNo: order.orderNo, returnCostList };
  // The template escapes the quotes of this JSON, so it survives as an attribute value.
  const target = JSON.stringify({ routeName: 'OrderEditReturnGood', params });
  return html`<button data-send="goAppPage" data-with="${target}">修改退货成本</button>`;
}

/**
 * Everybody may open the page as such. Whether this order may be seen is decided by findOrder, so
 * draw must not fetch the order in another way.
 */
export const orderPages: HostedPages = {
  'h5-order-detail': {
    right: 'everybody',
    title: '订单详情',
    styles: ['order.css'],
    scripts: ['order.js'],
    draw(call) {
      // Throws for an unknown number and for a person without the right to see the order.
      const order = findOrder(call, call.query.orderNo);
      const sale = saleToPrint(call, order);
      // The app can hide the buttons with hideBottom=1. An order that was replaced loses them too,
      // the cost button included, and shows a link to its successor instead.
      const hasButtons = call.query.hideBottom !== '1' && !order.replacedBy;
      const stamp = watermarkOf(call, order);
      return html`<div class="order">
      <section data-order="${JSON.stringify(dataForApp(call, order, sale))}">
        <div class="head"><small>${order.isSlip ? '历史赊欠' : `票号 ${num.fillAtLeast4Number(order.todayNo)}`}</small>
          <span class="stamp s${stamp}">${stamps[stamp]}</span></div>
        <h1 ${order.buyerUid && !runsMinimalEdition(call) ? html`data-send="toBuyerDetail"` : ''}>${order.buyerName}</h1>
        <small>${[dateTimeText(Number(sale.createTime)), sale.cashierName].filter(Boolean).join(' · ')}</small>
      </section>
      ${
        order.replacedBy
          ? html`<section class="head"><span>订单已改单</span>
            <button data-send="sendOrderNo" data-with="${JSON.stringify({ orderNo: order.replacedBy })}">查看新订单</button></section>`
          : ''
      }
      ${order.isSlip ? '' : html`<section><h2>货品明细</h2><ul>${sale.orderItemLst?.map(goodsLine(call))}</ul></section>`}
      <section><dl>${amountsOf(call, order, sale).map(
        ([name, amount]) => html`<dt>${name}</dt><dd>${amount}元</dd>`,
      )}</dl></section>
      ${order.remark || order.imgs.length > 0 ? html`<section>备注：${order.remark}${order.imgs.map((address) => html`<img src="${address}" alt="">`)}</section>` : ''}
      ${hasButtons ? costButton(call, order) : ''}</div>
      ${hasButtons ? html`<div class="bar">${buttonsOf(call, order, sale)}</div>` : ''}`;
    },
  },
};
