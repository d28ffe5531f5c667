/*
 * Draws the pages about the stall, its contract and the person's account, mostly as plain text
 * around the stall record. The only one that changes anything is the certification page: its
 * action marks the record, and the next draw reads that mark. Access is open to everybody by
 * right, so a page that needs more, like the contract, checks it while drawing.
 */
import dayjs from 'dayjs';
import { html } from 'hono/html';
import { booksOf, type Call, currentPerson, runsFullStall, runsMinimalEdition, stallRecord } from '../call';
import type { HostedPages } from '../hosted/HostedPage';
import { Refusal } from '../protocol';

const stallOf = (call: Call) => stallRecord(call, call.session.stallId);

/**
 * The same for all stalls, so it is built once. The page passes it as the data of refreshAppPage.
 */
const certified = JSON.stringify({ routeName: 'Setting', params: { stallHasCert: true } });

/** Screens of the phone minimal edition that nothing in the app itself leads to. */
const minimalLinks = [
  ['MiniProductManage', '货品管理'],
  ['VideoTutorial', '视频教程'],
];

/** Where the tab 我的, the settings and 关于 lead to. */
export const minePages: HostedPages = {
  'app-business-certification': {
    right: 'everybody',
    title: '商户认证',
    act: {
      right: 'everybody',
      // Writes to the stall record itself, so the next draw shows 已认证 and no longer offers the
      // button.
      answer: (call) => {
        stallOf(call).auth = true;
      },
    },
    // For a certified stall the last expression is true, and the html tag prints nothing for a
    // boolean.
    draw: (call) => {
      const { name, address, auth } = stallOf(call);
      return html`<section>
        <h1>${name}</h1>
        <dl><dt>经营地址</dt><dd>${address}</dd><dt>认证状态</dt><dd>${auth ? '已认证' : '未认证'}</dd></dl>
      </section>
      ${
        auth ||
        html`<section>
          <p>认证时核对营业执照和经营地址，通过后即可使用溯源管理。</p>
          <button class="main" data-act data-send="refreshAppPage" data-with="${certified}" data-then="goBack">提交认证</button>
        </section>`
      }`;
    },
  },

  'app-goodstrace-management': {
    right: 'everybody',
    title: '溯源管理',
    // Closed batches are left out, so the list is empty when all are closed.
    draw: (call) => html`<section>
      <h1>在售批次</h1>
      <ul>${booksOf(call)
        .batches.filter(({ closed }) => !closed)
        .map(
          ({ supplierName, carNo }) =>
            html`<li><span>${supplierName} ${carNo}车</span><small>可溯源</small></li>`,
        )}</ul>
    </section>`,
  },

  'account-safe': {
    right: 'everybody',
    title: '账号安全',
    // Counts the person's logins to all stalls, including the one that asks for this page.
    draw: (call) => {
      const { personId, phone } = currentPerson(call);
      const logins = [...call.state.sessions.values()].filter((session) => session.personId === personId);
      return html`<section><dl>
        <dt>登录手机号</dt><dd>${phone}</dd>
        <dt>正在使用的登录</dt><dd>${logins.length}个</dd>
      </dl></section>
      <section><p>每次登录都用短信验证码，请不要把验证码告诉别人。</p></section>
      ${
        runsMinimalEdition(call)
          ? html`<section><div class="buttons">${minimalLinks.map(
              ([routeName, title]) =>
                html`<button data-send="goAppPage" data-with="${JSON.stringify({ routeName })}">${title}</button>`,
            )}</div></section>`
          : ''
      }`;
    },
  },

  'signed-contract': {
    right: 'everybody',
    title: '签约合同',
    draw: (call) => {
      // No permission key expresses this condition, so it is checked here: employees and owners of
      // a mini stall get a 403 instead of the contract.
      if (!runsFullStall(call)) throw new Refusal(403, '只有档主可以查看合同', 403);
      const { name, createTime } = stallOf(call);
      // The end follows from the stall's creation: 2021-03-01 gives 2026-03-01. When the day does
      // not exist five years on, dayjs takes the last of the month, so 2024-02-29 gives
      // 2029-02-28.
      const day = dayjs(createTime);
      return html`<section>
        <h1>软件服务合同</h1>
        <dl>
          <dt>商行</dt><dd>${name}</dd>
          <dt>签约日期</dt><dd>${day.format('YYYY-MM-DD')}</dd>
          <dt>到期日期</dt><dd>${day.add(5, 'year').format('YYYY-MM-DD')}</dd>
        </dl>
      </section>`;
    },
  },

  'app-serve-record': {
    right: 'everybody',
    title: '服务记录',
    // The dates are counted back from now, so they move along with the clock.
    draw: ({ now }) => html`<section><ul>
      <li><span>上门安装打印机<br><small>已完成</small></span><small>${dayjs(now).subtract(9, 'day').format('YYYY-MM-DD')}</small></li>
      <li><span>开单培训<br><small>已完成</small></span><small>${dayjs(now).subtract(12, 'day').format('YYYY-MM-DD')}</small></li>
    </ul></section>`,
  },

  'app-serve-recommend': {
    right: 'everybody',
    title: '邀请商行',
    draw: (call) => html`<section>
      <h1>邀请商行得现金奖励</h1>
      <p>被邀请的商行签约后，奖励发给${stallOf(call).name}。</p>
    </section>`,
  },
};
