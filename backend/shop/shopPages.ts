/*
 * Draws the pages of a stall's online shop: the shop itself, one of its orders, and a list of
 * visits. Each draw reads the stall's books anew and returns HTML, and the one thing written here
 * is the photo's link, which keepPhoto puts into the books for the next draw of the shop. The list
 * and the detail page both get their orders from shopOrdersOf, so an order number taken from the
 * list finds the same order again. Its lines follow from the goods on offer at that moment and can
 * change with them.
 */
import dayjs from 'dayjs';
import { html } from 'hono/html';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, stallRecord } from '../call';
import { sumOf } from '../common/sumOf';
import { spread } from '../demo/spread';
import type { HostedPages } from '../hosted/HostedPage';
import { declined, Refusal, text } from '../protocol';
import { type ShopOrder, shopGoodsOf, shopOrdersOf } from './shop';

const HOUR = 3_600_000;
const VISITS = 15;

const formatTime = (time: number) => dayjs(time).format('MM-DD HH:mm');
const totalOf = ({ lines }: ShopOrder) => sumOf(lines, ({ amount }) => amount);
/**
 * The html tag escapes the quotes of the JSON, so the data stays whole inside the double-quoted
 * attribute. The result counts as markup already and goes into a tag without being escaped a
 * second time.
 */
const link = (name: string, data: object) => html`data-send="${name}" data-with="${JSON.stringify(data)}"`;

function keepPhoto(call: Call): void {
  const photo = text(call.body, 'photo');
  // The slash at the end makes the rest of the link equal to a key of state.files: from origin +
  // "/files/a/b.jpg" remains "files/a/b.jpg", the form in which the upload stores it. A link to
  // another host, or to a file that was never uploaded, is declined.
  const files = `${call.origin}/`;
  if (!photo.startsWith(files) || !call.state.files.has(photo.slice(files.length)))
    throw declined('照片没有上传成功');
  booksOf(call).shopPhoto = photo;
}

/** The stall's small online shop. */
export const shopPages: HostedPages = {
  'app-small-shop': {
    right: Permission.PERMISSION_MYSHOP,
    title: '我的小店',
    styles: ['shop.css'],
    scripts: ['shop.js'],
    act: { right: Permission.PERMISSION_MYSHOP, answer: keepPhoto },
    draw(call) {
      const books = booksOf(call);
      const { name, address } = stallRecord(call, call.session.stallId);
      // The html tag leaves out undefined, so an order whose buyer is not in the books still gets
      // its row, with an empty name.
      return html`<section class="shop">
        ${books.shopPhoto ? html`<img src="${books.shopPhoto}" alt="小店照片">` : html`<div class="photo">还没有小店照片</div>`}
        <h1 id="name">${name}</h1><small>${address}</small>
        <div class="buttons">
          <button ${link('takePhoto', { type: 1 })}>拍照</button>
          <button ${link('takePhoto', { type: 2 })}>从相册选择</button>
        </div>
      </section>
      <section><h2>分享小店</h2><div class="buttons">
        <button data-share="2">微信好友</button><button data-share="3">朋友圈</button><button data-share="4">保存图片</button>
      </div></section>
      <section><h2>小店订单</h2><ul>${shopOrdersOf(books).map(
        (order) => html`<li ${link('gotoLink', { from: 2, orderNo: order.orderNo })}>
          <span>${order.buyer?.name}<br><small>${formatTime(order.time)}</small></span><b>${totalOf(order)}元</b>
        </li>`,
      )}</ul></section>
      <section><ul><li ${link('gotoLink', { from: 3 })}><span>访问记录</span><b></b></li></ul></section>
      <section><h2>在售货品</h2><ul class="goods">${shopGoodsOf(books).map(
        ({ productName, unitPrice, numberUnit }) =>
          html`<li><span>${productName}</span><span><b>${unitPrice}</b><small>元/${numberUnit}</small></span></li>`,
      )}</ul></section>`;
    },
  },

  'app-small-shop-order': {
    right: Permission.PERMISSION_MYSHOP,
    title: '小店订单详情',
    styles: ['shop.css'],
    draw(call) {
      const books = booksOf(call);
      const order = shopOrdersOf(books).find(({ orderNo }) => orderNo === call.query.orderNo);
      if (!order) throw new Refusal(404, '订单不存在', 404);
      const { buyer, lines, orderNo, time } = order;
      // Asks for nothing but buyerUid, so it fits orders and memos alike. Without a buyer it
      // compares a number with undefined and matches nothing.
      const isOfBuyer = ({ buyerUid }: { buyerUid: number }) => buyerUid === buyer?.personId;
      const orders = [...books.orders.values()].filter(isOfBuyer);
      const memos = [...books.memos.values()].filter(isOfBuyer);
      // When the buyer has neither orders nor memos, the last expression is false, which the html
      // tag drops together with the whole section.
      return html`<section><dl>
        <dt>买家</dt><dd>${buyer?.name}</dd>
        <dt>手机号</dt><dd><a href="tel:${buyer?.phone}">${buyer?.phone}</a></dd>
        <dt>订单号</dt><dd>${orderNo}</dd>
        <dt>下单时间</dt><dd>${formatTime(time)}</dd>
      </dl></section>
      <section><h2>货品</h2><ul>${lines.map(
        ({ goods, count, amount }) =>
          html`<li><span>${goods.productName}<br><small>${goods.unitPrice}元 × ${count}${goods.numberUnit}</small></span><b>${amount}元</b></li>`,
      )}<li><span>合计</span><b>${totalOf(order)}元</b></li></ul></section>
      ${
        orders.length + memos.length > 0 &&
        html`<section><h2>已为买家开单</h2><ul>
          ${orders.map((one) => html`<li ${link('gotoOrderDetail', { orderNo: one.orderNo })}><span>销售单 ${one.todayNo}</span><b>${one.orderSaleAmount}元</b></li>`)}
          ${memos.map((one) => html`<li ${link('gotoMemoDetail', { orderNo: one.orderNo })}><span>码单 ${one.memoNo}</span><b>${one.orderSaleAmount}元</b></li>`)}
        </ul></section>`
      }`;
    },
  },

  'app-small-shop-visit': {
    right: Permission.PERMISSION_MYSHOP,
    title: '小店访问记录',
    // The times are worked out, not recorded: each place starts five hours further back than the
    // one before, so index 3 lies 15 hours plus spread(3, 1, 5) before now.
    draw(call) {
      const { buyers } = booksOf(call);
      return html`<section><ul>${buyers
        .slice(0, VISITS)
        .map(
          ({ name }, index) =>
            html`<li><span>${name}</span><small>${formatTime(call.now - (index * 5 + spread(index, 1, 5)) * HOUR)}</small></li>`,
        )}</ul></section>`;
    },
  },
};
