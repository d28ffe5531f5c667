/*
 * Draws the page that tells what one kind of goods was sold for. The query names the goods and
 * perhaps a buyer and a unit; with a buyer, the sales are split into his own and those of others,
 * and priceList draws each part.
 */
import { html } from 'hono/html';
import { TemporaryBuyerName } from '@/core/constants';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, findBuyer } from '../call';
import { dateTimeText } from '../common/dateTimeText';
import { requireGoods } from '../goods/requireGoods';
import type { Content, HostedPages } from '../hosted/HostedPage';
import { saleTypeOfRule } from './cartChecks';
import { isSoldByWeight } from './pricing';
import { type SoldLine, salesOfGoods } from './soldLines';

/**
 * Holds for each list by itself, so a page with a buyer can show twice as many.
 */
const LATEST = 20;

/** What the goods were sold for, the latest first. */
function priceList(call: Call, sales: readonly SoldLine[], describe: (sale: SoldLine) => string): Content {
  const stall = configuration(call);
  const unitOf = ({ line }: SoldLine) =>
    isSoldByWeight(line, saleTypeOfRule(stall)) ? stall.config.weight_unit : line.numberUnit;
  if (sales.length === 0) return html`<p class="grey">还没有卖过</p>`;
  // Sales come oldest first: of 25, the last 20 are kept and the 25th is drawn on top. slice makes
  // a copy, so reverse leaves the caller's list alone.
  return html`<ul>${sales
    .slice(-LATEST)
    .reverse()
    .map(
      (sale) => html`<li>
        <span>${describe(sale)}<br><small>${dateTimeText(sale.order.createTime)}</small></span>
        <span><b>${sale.line.unitPrice}</b><small>元/${unitOf(sale)}</small></span></li>`,
    )}</ul>`;
}

export const salePricePages: HostedPages = {
  'app-goods-sale-price': {
    title: '售价查询',
    right: Permission.PERMISSION_HOME_CASH,
    draw(call) {
      const { productId, batchId, buyerUid, unitKey } = call.query;
      const goods = requireGoods(call, productId, batchId);
      const buyer = findBuyer(call, buyerUid);
      // An empty unitKey in the query counts as none given.
      const sales = salesOfGoods(booksOf(call), goods.batchItemId, unitKey || undefined);
      const isOfBuyer = ({ order }: SoldLine) => order.buyerUid === buyer?.personId;
      // Sales without a number of pieces, or with 0, are told by their weight.
      const quantity = ({ line }: SoldLine) =>
        line.saleNumber ? `${line.saleNumber}${line.numberUnit ?? ''}` : `${line.saleWeight}`;
      const others = sales.filter((sale) => !isOfBuyer(sale));
      return html`<section><h1>${goods.productName}</h1></section>
        ${buyer && html`<section><h2>${buyer.name}</h2>${priceList(call, sales.filter(isOfBuyer), quantity)}</section>`}
        <section><h2>${buyer ? '其他买家' : '最近成交'}</h2>
        ${priceList(call, others, ({ order }) => order.buyerName || TemporaryBuyerName)}</section>`;
    },
  },
};
