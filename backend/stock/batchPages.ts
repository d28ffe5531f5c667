/*
 * Draws the pages of one batch, from its sales to the settlement with its supplier, and carries
 * out what their forms send. A request finds its batch through `batchOf`, and `accountFor`,
 * `settlementOf` and `openFor` supply the amounts. Settling stops the sale, notes the settlement
 * in `books.batchSettlements` and pays the supplier; cancelling on the settlement sheet undoes
 * these. The commission and unloading fee live in the same record as the settlement, so whoever
 * writes it must spread the old record first or lose them.
 */
import { randomUUID } from 'node:crypto';
import { html } from 'hono/html';
import { TemporaryBuyerName } from '@/core/constants';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration } from '../call';
import { dateTimeText } from '../common/dateTimeText';
import type { Content, HostedPage, HostedPages } from '../hosted/HostedPage';
import { amountOf, byGoods, countOf, weightOf } from '../orders/soldLines';
import { badInput, declined, text } from '../protocol';
import type { Batch } from '../records';
import { soldQuantity } from '../shifts/soldInShifts';
import { paySupplier, takeSettlementBack } from '../suppliers/payments';
import { batchName } from './batchName';
import { accountFor, batchLinesOf, findBatch, openFor, settlementOf } from './batchSettlement';
import { closeBatch, hasStock, reopenBatch } from './closeBatch';

const CASH = 1;

/**
 * `sn` wins over `batchId`, which counts if the address has no `sn` at all. Actions use it as well
 * as drawing, so a form has to be sent with the address of its page.
 */
const batchOf = (call: Call) => findBatch(booksOf(call), call.query.sn ?? call.query.batchId);

/** A name on the left, what belongs to it on the right. */
const figures = (rows: Record<string, unknown>): Content =>
  html`<dl>${Object.entries(rows).map(([name, value]) => html`<dt>${name}</dt><dd>${value}</dd>`)}</dl>`;

const heading = (batch: Batch): Content => html`
<section>
  <h1>${batchName(batch)}</h1>
  <small>${[batch.plateNumber, dateTimeText(batch.createTime)].filter(Boolean).join(' · ')}</small>
</section>`;

/** A button that sends a message. */
const sender = (title: string, name: string, data: unknown, look = ''): Content =>
  html`<button class="${look}" data-send="${name}" data-with="${JSON.stringify(data)}">${title}</button>`;

const goodsOf = (call: Call, batch: Batch) => byGoods(batchLinesOf(booksOf(call), batch));

/**
 * Amount and quantity are summed over the lines of the batch that belong to the same goods.
 */
function goodsList(call: Call, batch: Batch): Content {
  const goods = goodsOf(call, batch);
  return html`<section><h2>已售货品</h2><ul>${
    goods.length === 0 ? html`<li class="grey">还没有销售</li>` : ''
  }${goods.map(
    ({ name, lines }) => html`<li>
      <span>${name}<br><small>${soldQuantity(call, lines)}</small></span>
      <b>${amountOf(lines)}元</b></li>`,
  )}</ul></section>`;
}

/**
 * The button is hidden by the exact text `false`; an address without the parameter shows it.
 */
const share = (call: Call, batch: Batch, status: number, title: string): Content | '' =>
  call.query.showShareButton === 'false'
    ? ''
    : sender('分享给货主', 'wxShare', {
        status,
        miniProgram_path: '/pages/batch/index',
        title: `${batch.supplierName}${title}`,
        content: '轻松对账，清晰无纠纷',
        params: `batchId=${batch.id}`,
      });

const SELLING = 5;
const SETTLED = 11;

/**
 * Builds a sales page. `next` draws what follows the common part, or an empty string for nothing,
 * and that is where the pages made from it differ.
 */
const salesPage = (title: string, next: (call: Call, batch: Batch) => Content | ''): HostedPage => ({
  title,
  right: Permission.PERMISSION_SETTLEMENT_BILL_MANAGER,
  draw(call) {
    const batch = batchOf(call);
    const lines = batchLinesOf(booksOf(call), batch);
    return html`${heading(batch)}
<section>${figures({
      销售额: `${amountOf(lines)}元`,
      件数: countOf(booksOf(call), lines),
      重量: `${weightOf(lines)}${configuration(call).config.weight_unit}`,
    })}</section>
${goodsList(call, batch)}
<div class="buttons">
  ${sender('货品明细', 'app-batch-sale-detail', { sn: call.query.sn })}
  ${share(call, batch, SELLING, '批次销售')}
</div>
${next(call, batch)}`;
  },
});

const goodsDetail: HostedPage = {
  title: '批次货品明细',
  right: Permission.PERMISSION_SETTLEMENT_BILL_MANAGER,
  draw(call) {
    const batch = batchOf(call);
    // `sign` turns the amount of a line that takes a sale back: 30 with a sign of -1 shows as -30.
    // An order without a buyer's name gets the common placeholder.
    return html`${heading(batch)}${goodsOf(call, batch).map(
      ({ name, lines }) =>
        html`<section><h2>${name}</h2><ul>${lines.map(
          ({
            order,
            line,
            sign,
          }) => html`<li data-send="orderDetail" data-with="${JSON.stringify({ orderNo: order.orderNo })}">
          <span>${order.buyerName || TemporaryBuyerName}<br><small>${dateTimeText(order.createTime)}</small></span>
          <b>${sign * line.goodsAmount}元</b></li>`,
        )}</ul></section>`,
    )}`;
  },
};

const account = (call: Call, batch: Batch): Content => {
  // `bought` tells the two kinds of account apart. If it is set, the supplier sold his goods to
  // the stall and the purchase amount is shown; if it is undefined, commission and unloading are
  // taken off the sales, hence the minus signs.
  const { sales, bought, kept, unloading, fees, payable } = accountFor(booksOf(call), batch);
  const { commission, unloadingFee } = settlementOf(booksOf(call), batch);
  // The payable sum is already known here and is passed in. What was paid is derived from the two:
  // 1000 payable with 400 open shows 600 paid.
  const open = openFor(booksOf(call), batch, payable);
  return html`<section>${figures({
    销售额: `${sales}元`,
    ...(bought === undefined
      ? { [`佣金 ${commission}%`]: `-${kept}元`, [`卸车费 ${unloadingFee}元/件`]: `-${unloading}元` }
      : { 采购金额: `${bought}元` }),
    ...(fees === 0 ? undefined : { 其他费用: `${fees}元` }),
    应付货主: html`<b>${payable}元</b>`,
    已付: `${num.minus(payable, open)}元`,
    未付: html`<b>${open}元</b>`,
  })}</section>`;
};

/** Each leads to the form that changes it. */
function feeList(call: Call, batch: Batch): Content | '' {
  // Fees hang on the stock-in, which shares its `uuid` with the batch.
  const fees = [...booksOf(call).supplierFees.values()].filter(({ uuid }) => uuid === batch.uuid);
  if (fees.length === 0) return '';
  // The record fills the form for changing the fee. Its `id` sets it apart from the button for a
  // new fee, which sends the same message without one; the attribute travels under the name
  // `type`.
  return html`<section><h2>费用</h2><ul>${fees.map((fee) => {
    const { id, amount, code, value, attribute: type, remark, imgs } = fee;
    const record = { id, amount, code, type, remark, imgs, batchId: batch.id, path: 'app-settlement' };
    return html`<li data-send="addFee" data-with="${JSON.stringify(record)}">
      <span>${value}<br><small>${remark}</small></span><b>${amount}元</b></li>`;
  })}</ul></section>`;
}

/** Pays what the page had on show, once: the supplier gets that amount in cash. */
function settleAsShown(call: Call): void {
  const books = booksOf(call);
  const batch = batchOf(call);
  // The token was made when the page was drawn and marks one intention to pay, however often it is
  // sent.
  const token = text(call.body, 'token');
  // The answer to an earlier try was lost.
  if (books.supplierPayments.some((payment) => payment.token === token)) return;
  // Worked out before anything is written, and used below both for the check and as the amount
  // paid.
  const open = openFor(books, batch);
  // If a sale or fee has changed the account since the page was drawn, nothing is paid. With 500
  // on show and 450 open now, the user is told the 450 and has to look again. The comparison is
  // strict, so `open` must arrive as a number.
  if (call.body.open !== open) throw declined(`账目已变更，现在未付${open}元，请核对后再结算`);
  // Keeps what closing took off the counter, so that cancelling can put it back. A batch that was
  // closed beforehand leaves this undefined and stays closed after a cancellation.
  const tookOff = batch.closed ? undefined : closeBatch(call, batch);
  books.batchSettlements.set(batch.id, { ...settlementOf(books, batch), settledAt: call.now, tookOff });
  const { uuid, supplierId } = batch;
  // The payment is given the token that the check at the top searches for; without it a repeated
  // request would pay twice.
  paySupplier(call, {
    supplierId,
    payMethod: CASH,
    parts: [{ uuid, amount: open }],
    token,
    isSettlement: true,
  });
}

const settlement: HostedPage = {
  title: '结算',
  right: Permission.PERMISSION_SETTLEMENT_BILL_MANAGER,
  draw(call) {
    const batch = batchOf(call);
    const { sn } = call.query;
    // Sent back as the body of the action. Each drawing gets a new token, so a repeat from the
    // same page is recognised while a page drawn later counts as a new payment.
    const shown = { open: openFor(booksOf(call), batch), token: randomUUID() };
    // The question is asked if the batch is on sale and has stock left. An open batch without
    // stock is closed by settling too, but without asking.
    const endsSale = !batch.closed && hasStock(booksOf(call), batch);
    return html`${heading(batch)}${account(call, batch)}${feeList(call, batch)}
<div class="buttons">
  ${sender('成本费用结算规则', 'goSettlementCostRule', { sn })}
  ${sender('录入费用', 'addFee', { sn, batchId: batch.id, path: 'app-settlement' })}
</div>
<button class="main" data-act="${JSON.stringify(shown)}" ${endsSale ? html`data-ask="该批次还有库存，结算后将停止销售，确定结算吗？"` : ''}
  data-send="goSettlementDetail">确认结算</button>`;
  },
  act: { right: Permission.PERMISSION_SETTLEMENT_TO_SETTLE, answer: settleAsShown },
};

const costRule: HostedPage = {
  title: '成本费用结算规则',
  right: Permission.PERMISSION_SETTLEMENT_BILL_MANAGER,
  draw(call) {
    const { commission, unloadingFee } = settlementOf(booksOf(call), batchOf(call));
    return html`<form data-act="{}" data-send="backToSettlement">
  <label>佣金（%）<input name="commission" inputmode="decimal" value="${commission}"></label>
  <label>卸车费（元/件）<input name="unloadingFee" inputmode="decimal" value="${unloadingFee}"></label>
</form>`;
  },
  act: {
    right: Permission.PERMISSION_SETTLEMENT_SETTLE_RULE,
    answer: (call) => {
      const books = booksOf(call);
      const batch = batchOf(call);
      // A settled account was paid by the old rule, so the settlement must be cancelled before the
      // rule can change.
      if (settlementOf(books, batch).settledAt) throw declined('批次已结算，无法修改结算规则');
      const [commission, unloadingFee] = [call.body.commission, call.body.unloadingFee].map(Number);
      // Written as a negation so that NaN, which fails both comparisons, is refused as well. 0 and
      // 100 are allowed; an empty field becomes 0.
      if (!(commission >= 0 && commission <= 100)) throw badInput('佣金应在 0 到 100 之间');
      if (!(unloadingFee >= 0)) throw badInput('请输入正确的卸车费');
      // The spread keeps the other fields of the record, which `set` would otherwise replace.
      books.batchSettlements.set(batch.id, { ...settlementOf(books, batch), commission, unloadingFee });
    },
  },
};

const settlementSheet: HostedPage = {
  title: '批次明细单',
  right: Permission.PERMISSION_SETTLEMENT_BILL_MANAGER,
  draw(call) {
    const batch = batchOf(call);
    const { settledAt } = settlementOf(booksOf(call), batch);
    return html`${heading(batch)}
<section>${settledAt ? `已结算 · ${dateTimeText(settledAt)}` : '尚未结算'}</section>
${account(call, batch)}${goodsList(call, batch)}
<div class="buttons">
  ${share(call, batch, SETTLED, '批次结算单')}
  ${settledAt ? html`<button data-act="{}" data-send="refresh" data-with='"cancelSettlement"'>取消结算</button>` : ''}
</div>`;
  },
  act: {
    right: Permission.PERMISSION_SETTLEMENT_CANCEL_SETTLE,
    // Undoes `settleAsShown`: first the payments, then the closing, then the mark.
    answer: (call) => {
      const books = booksOf(call);
      const batch = batchOf(call);
      takeSettlementBack(call, batch.uuid);
      // `tookOff` is split off so that it isn't stored again; a later settlement notes its own.
      const { tookOff, ...rule } = settlementOf(books, batch);
      // Reopens the batch if it was the settlement that closed it. One that had sold out earlier
      // has no `tookOff` and is left alone.
      if (tookOff) reopenBatch(batch, tookOff);
      // Commission and unloading fee survive, and without `settledAt` they can be changed again.
      books.batchSettlements.set(batch.id, { ...rule, settledAt: undefined });
    },
  },
};

/** What the list of settlements leads to. */
const batchDetail: HostedPage = {
  title: '批次详情',
  right: Permission.PERMISSION_SETTLEMENT_BILL_MANAGER,
  scripts: ['batchDetail.js'],
  draw(call) {
    const batch = batchOf(call);
    const { settledAt } = settlementOf(booksOf(call), batch);
    // Settled is tested first, because settling closes the batch too and would otherwise show as
    // sold out.
    const state = settledAt ? `已结算 · ${dateTimeText(settledAt)}` : batch.closed ? '已售罄' : '在售';
    // Takes `sn` from the batch and not from the address, since this page may have been opened by
    // `batchId`.
    const settle = {
      routeName: 'SaleCountWeb',
      params: { title: '结算', url: 'app-settlement', sn: batch.uuid },
    };
    return html`${heading(batch)}
<section>${state}</section>
${account(call, batch)}${goodsList(call, batch)}
<div class="buttons">
  ${sender('分享给货主', 'shareSupplier', { personId: batch.supplierId, batchIds: batch.id })}
</div>
${
  settledAt
    ? sender('结算单', 'goSettleDetail', { title: '结算单', sn: batch.uuid }, 'main')
    : sender('结算', 'goAppPage', settle, 'main')
}`;
  },
};

/**
 * The sold-out page is the sales page with a button that leads on to the settlement.
 */
export const batchPages: HostedPages = {
  'app-batch-detail-v630': batchDetail,
  'app-batch-sale': salesPage('批次销售详情', () => ''),
  'app-batch-saleout': salesPage('批次销售详情', (call) =>
    sender('结算', 'goSettlement', { sn: call.query.sn }, 'main'),
  ),
  'app-batch-sale-detail': goodsDetail,
  'app-settlement': settlement,
  'app-settlement-cost-rule': costRule,
  'pos-settle-share': settlementSheet,
};
