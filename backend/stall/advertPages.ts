/*
 * Draws the pages that the home page's adverts open. Their texts are fixed, except for the stall's
 * name and the name of a business item.
 */
import { html } from 'hono/html';
import { stallRecord } from '../call';
import type { HostedPages } from '../hosted/HostedPage';
import { findBusinessItem } from './advertRoutes';

const styles = ['advert.css'];
/**
 * Built once and shared by both pages that need it, which works because it holds nothing of the
 * call.
 */
const closeButton = html`<button class="close" data-send="closeModal" aria-label="关闭">×</button>`;

/** Those with a name of their own lie above the app's screens, which show around them. */
export const advertPages: HostedPages = {
  'app-home-ad': {
    right: 'everybody',
    title: '邀请买家还款',
    styles,
    draw: (call) => html`<section>
      ${closeButton}<h1>买家在手机上就能还款</h1>
      <p>把还款方式发给买家，钱到账时消息中心会马上提醒${stallRecord(call, call.session.stallId).name}。</p>
      <button class="main" data-send="closeModal">知道了</button>
    </section>`,
  },
  'app-home-ad-loan': {
    right: 'everybody',
    title: '经营贷款',
    styles,
    draw: () => html`<section>
      ${closeButton}<h1>进货资金，当天到账</h1>
      <p>按日计息，随借随还。客服会在一个工作日内联系您。</p>
      <button class="main" data-send="closeModal">知道了</button>
    </section>`,
  },

  'app-advert-collect': {
    right: 'everybody',
    title: '收款到账更快',
    draw: () => html`<section>
      <h1>扫码收款，当天到账</h1>
      <p>买家扫商行的收款码付款，钱当天到商行的账户，开单时自动对上订单。</p>
      <p>在消息中心联系客服即可开通，不收开通费。</p>
    </section>`,
  },
  'app-advert-business': {
    right: 'everybody',
    title: '市场服务',
    // An unknown or absent id makes findBusinessItem throw, so no page is drawn. Id 7, which the
    // advert passes along, gives 冷库租用; the paragraphs below speak of cold storage whatever the id.
    draw: (call) => html`<section>
      <h1>${findBusinessItem(call.query.id).name}</h1>
      <p>市场里的冷库按天、按托盘租用，夜里到货也有人接。</p>
      <p>在消息中心联系客服预订，当天可以入库。</p>
    </section>`,
  },
};
