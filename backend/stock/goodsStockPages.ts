/*
 * Draws two hosted pages as HTML: the stock of some goods with its history, and the details of one
 * return to a supplier. The history is put together anew for each request from stock-ins, supplier
 * returns, orders and stock counts, whose changes are narrowed down to the heap in question. Both
 * pages write quantities through the same helper, so current stock, movements and returns read
 * alike. Costs appear only on the return page and only with the right for them.
 */
import { html } from 'hono/html';
import { TemporaryBuyerName } from '@/core/constants';
import { PACK_KIND } from '@/core/enums';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, findPerson, hasPermission } from '../call';
import { dateTimeText } from '../common/dateTimeText';
import { sumOf } from '../common/sumOf';
import { findGoods } from '../goods/findGoods';
import { requireGoods } from '../goods/requireGoods';
import type { HostedPages } from '../hosted/HostedPage';
import { declined } from '../protocol';
import type { Goods, Stock } from '../records';
import { batchName } from './batchName';
import { changesOfCount } from './changesOfCount';
import { changesOfReturn } from './changesOfReturn';
import { changesOfStockIn } from './changesOfStockIn';
import { describeSupplier } from './describeSupplier';
import type { StockChange } from './StockChange';
import { changesOfOrder } from './soldStock';
import { describeStock } from './stock';

/**
 * Carries number and weight like a stock, so that a movement can be written by the same function
 * as the current stock.
 */
interface Movement extends Stock {
  name: string;
  /** Who it came from, went to or was counted by. */
  who: string;
  time: number;
}

/** Everything that has moved the stock of these goods, the latest first. Levels that share a heap have one story. */
function movementsOf(call: Call, goods: Goods): Movement[] {
  const books = booksOf(call);
  const nameOf = (uid: number) => findPerson(call, uid)?.name ?? '';
  const read = (name: string, who: string, time: number, changes: readonly StockChange[]): Movement[] => {
    // Compares the stock object itself, not its figures: levels with a common heap hold the same
    // object, so a change to one of them counts for all. A copied stock would match nothing.
    const own = changes.filter((change) => change.goods.stock === goods.stock);
    if (own.length === 0) return [];
    // A record that moves the heap several times makes one row: an order with -3 of one level and
    // -2 of another shows -5.
    const number = sumOf(own, (change) => change.number);
    return [{ name, who, time, number, weight: sumOf(own, ({ weight }) => weight) }];
  };
  // The sort is stable, so reversing first decides between equal times: of two orders from the
  // same millisecond, the one entered later comes first.
  return [
    ...[...books.stockIns.values()].flatMap((stockIn) =>
      read('入库', nameOf(stockIn.createUid), stockIn.createTime, changesOfStockIn(books, stockIn)),
    ),
    ...books.supplierReturns.flatMap((one) =>
      read(
        '退给货主',
        describeSupplier(books, one.supplierId).personName,
        one.time,
        changesOfReturn(books, one),
      ),
    ),
    ...[...books.orders.values()].flatMap((order) =>
      read(
        order.isReturn ? '买家退货' : '销售',
        order.buyerName || TemporaryBuyerName,
        order.createTime,
        changesOfOrder(books, order),
      ),
    ),
    ...[...books.stockCounts.values()].flatMap((count) =>
      read(
        count.kind === 'lostStock' ? '报损' : '盘点',
        [nameOf(count.createUid), count.remark].filter(Boolean).join(' · '),
        count.createTime,
        changesOfCount(books, count),
      ),
    ),
  ]
    .reverse()
    .sort((a, b) => b.time - a.time);
}

/**
 * The goods lend their pack and units while the given stock replaces their own, so any quantity
 * can be written, not just what lies there now.
 */
function describeAmount(call: Call, goods: Goods, stock: Stock): string {
  const weightUnit = configuration(call).config.weight_unit;
  const text = describeStock({ ...goods, stock }, weightUnit);
  return goods.packKind === PACK_KIND.fei_ding_zhuang ? `${text} ${stock.weight}${weightUnit}` : text;
}

export const goodsStockPages: HostedPages = {
  'app-batch-stock-detail-v630': {
    title: '库存详情',
    right: Permission.PERMISSION_BATCH_MANAGER,
    draw(call) {
      const { productId, batchId, supplierName, carNo } = call.query;
      const goods = requireGoods(call, productId, batchId);
      const amountText = (stock: Stock) => describeAmount(call, goods, stock);
      const truck = supplierName && html`<small>${batchName({ supplierName, carNo })}</small>`;
      // Negative figures bring their own sign, only the plus has to be added. Goods told by weight
      // alone have number 0, so there the weight decides: 0 pieces and 12.5 in weight get a plus.
      return html`<section><h1>${goods.productName}</h1>${truck}
        <dl><dt>当前库存</dt><dd><b>${amountText(goods.stock)}</b></dd></dl></section>
        <section><h2>库存变动</h2><ul>${movementsOf(call, goods).map(
          ({ name, who, time, ...moved }) => html`<li>
            <span>${name} <small>${who}</small><br><small>${dateTimeText(time)}</small></span>
            <b>${moved.number > 0 || (moved.number === 0 && moved.weight > 0) ? '+' : ''}${amountText(moved)}</b></li>`,
        )}</ul></section>`;
    },
  },

  'app-return-stock-product-detail': {
    title: '退货详情',
    right: Permission.PERMISSION_BATCH_MANAGER,
    draw(call) {
      const books = booksOf(call);
      const found = books.supplierReturns.find(({ id }) => id === Number(call.query.id));
      // A missing id turns into NaN and finds no return. That case and a return whose goods can't
      // be found end in the same refusal.
      const goods = found && findGoods(books, found);
      if (!goods) throw declined('退货记录不存在');
      const { supplierId, createUid, time, number, weight, amount, remark } = found;
      // The keys are the labels and their order is the order on the page. A spread of false or an
      // empty remark adds nothing, so such a row is left out altogether instead of being drawn
      // empty.
      const rows = {
        货主: describeSupplier(books, supplierId).personName,
        退货量: describeAmount(call, goods, { number, weight }),
        ...(hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS) && { 金额: `${amount}元` }),
        操作人: findPerson(call, createUid)?.name,
        退货时间: dateTimeText(time),
        ...(remark && { 备注: remark }),
      };
      // The html tag escapes what is put in, so a remark containing a "<" shows up as text.
      return html`<section><h1>${goods.productName}</h1>
        <dl>${Object.entries(rows).map(([name, value]) => html`<dt>${name}</dt><dd>${value}</dd>`)}</dl></section>`;
    },
  },
};
