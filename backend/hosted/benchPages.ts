/*
 * Builds one hosted page with a button for each message that a page can send to the app, for
 * trying them by hand. groups lists the messages under headings, button turns each into an element
 * whose data attributes hosted.js reads, and draw puts them together with a list for calls and the
 * parameters of the address. The page has no act, so it can't be posted to. Several messages open
 * `app-bench` again, so that path has to stay the same as the key in benchPages.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { html } from 'hono/html';
import type { HostedPages } from './HostedPage';

/**
 * Parameters of the address that the page must not show, because its query carries the login.
 */
const secrets: readonly string[] = ['accessToken', 'token'];

/**
 * Read from disk whenever it is called, not once at start. The result is bare base64, without the
 * `data:` prefix that an image address would need.
 */
const picture = () => readFileSync(join(__dirname, '..', 'pages', 'pay', 'wechat.png')).toString('base64');

/**
 * Sent as it is for the sales of one item, and spread into the message for a batch, which adds a
 * flag of its own.
 */
const soldGoods = { batchItemId: 100017, batchId: 5004 };
const soldOutBatch = { title: '批次销售详情', url: 'app-batch-saleout', sn: 5001, type: 7 };

/**
 * The label is for the reader and the name is what the app gets. Data can be left out, as for
 * `goBack`, or be any JSON value: a number for `goBackWithNum`, a plain string for
 * `copyToClipboard`.
 */
type Message = [label: string, name: string, data?: unknown];

/** Every message that the app answers. */
const groups = (): Record<string, Message[]> => ({
  页面: [
    ['返回', 'goBack'],
    ['返回两页', 'goBackWithNum', 2],
    ['打开网页', 'goH5Page', { path: 'app-bench', sn: 7, title: '第二页' }],
    ['打开网页，回来刷新', 'goH5Page', { path: 'app-bench', title: '第二页', returnRefresh: true, from: 1 }],
    ['深色标题', 'goPage', { path: 'app-bench', title: '深色', headerConfig: 'darkConfig' }],
    ['蓝色标题', 'goPage', { path: 'app-bench', title: '蓝色', headerConfig: 'blueConfig' }],
    ['打开开单', 'goAppPage', { routeName: 'CashHome' }],
    ['文本开单', 'goAppPage', { routeName: 'AudioOrder', params: { bundle: { title: '文本开单' } } }],
    ['新消息通知', 'goAppPage', { routeName: 'NoticeConfig' }],
    ['可委托催款', 'goAppPage', { routeName: 'TotalCreditList', params: { filterDelegable: '1' } }],
    ['批次结算', 'goAppPage', { routeName: 'SaleCountWeb', params: soldOutBatch }],
    ['货品销售明细', 'goAppPage', { routeName: 'GoodsSaleDetail', params: soldGoods }],
    [
      '批次销售明细',
      'goAppPage',
      { routeName: 'BatchSaleDetail', params: { ...soldGoods, isSupplierDetail: true } },
    ],
    ['横屏报表', 'goAppPage', { routeName: 'FinanceWeb', params: { title: '报表', url: 'app-bench' } }],
    ['刷新所有测试台', 'refreshAppPage', { routeName: 'PublicWeb', params: { path: 'app-bench' } }],
    ['结算单', 'goSettleDetail', { sn: 5001, title: '结算单' }],
    ['还款详情', 'goRepayDetail', { uuid: '1' }],
    ['刷新货主', 'refreshSupplierDetails', { personId: 801 }],
    ['返回货主', 'goPageSupplierDetail', { personId: 801 }],
  ],
  标题按钮: [
    ['显示按钮', 'setRightBtn', { rightBtnTitle: '完成' }],
    ['边框按钮', 'setRightBtn', { rightBtnTitle: '筛选', rightBtnLayout: 'border' }],
    ['隐藏按钮', 'setRightBtn', { hide: true }],
  ],
  数据: [
    ['登录信息', 'getAppConfig'],
    ['商行配置', 'getConfigData'],
    ['商行配置（新）', 'getConfigDataFromHybrid'],
    ['交给上一页', 'setData', { chosen: 1 }],
    ['统计事件', 'umAnalyticOnEvent', { eventName: 'bench' }],
  ],
  照片: [
    ['拍照', 'uploadPhoto', { type: 1, uploadUrl: 'fileUpload/v800/uploadFile/2' }],
    ['相册', 'uploadPhoto', { type: 2, uploadUrl: 'fileUpload/v800/uploadFile/2' }],
    [
      '相册并裁剪',
      'uploadPhoto',
      { type: 2, cropImageFlag: 1, width: 600, height: 400, uploadUrl: 'fileUpload/v800/uploadFile/2' },
    ],
    ['保存图片', 'wxShareImage', { type: 4, imageBase64: picture() }],
  ],
  微信: [
    ['分享链接', 'wxShare', { url: 'https://stall.example/a?id=1', title: '报价单', content: '今日报价' }],
    ['图片到朋友圈', 'wxShareImage', { type: 3, imageBase64: picture() }],
    [
      '小程序卡片',
      'shareWxMiniProgramWithImg',
      { type: 'SUPPLIER', title: '批次账单', url: 'pages/index/index', imgName: 'shareSale' },
    ],
    ['货主卡片', 'shareDMSupplier', { path: 'pages/index/index', url: '?id=1', title: '货主账单' }],
    ['货主账单', 'shareSupplier', { personId: 801, batchIds: '5001' }],
    ['打开小程序', 'openMiniProgram', { wxOriginId: 'gh_demo' }],
    ['客服', 'openWechat', { wxServiceUrl: 'https://wecom.example.invalid/after-sale' }],
  ],
  其他: [
    ['显示加载', 'showLoading'],
    ['隐藏加载', 'hideLoading'],
    ['复制文字', 'copyToClipboard', '青禾蔬菜商行'],
    ['打开文档', 'downloadPdf', { url: 'https://stall.example/a.pdf' }],
    ['退出登录', 'logout'],
  ],
});

/**
 * Data travels as JSON in `data-with`, so 2 becomes "2" and a string keeps its own quotes. `html`
 * escapes those quotes for the attribute and the browser restores them on reading. Without data
 * the attribute is missing altogether, which differs from sending null. The inner `html` is
 * needed: a plain string would have the quotes around its value escaped as well.
 */
const button = ([label, name, data]: Message) =>
  html`<button data-send="${name}" ${data === undefined ? '' : html`data-with="${JSON.stringify(data)}"`}>${label}</button>`;

/** The test bench of everything that pages and app do for each other. */
export const benchPages: HostedPages = {
  'app-bench': {
    title: '页面测试台',
    right: 'everybody',
    scripts: ['bench.js'],
    // The groups are built anew at each drawing, which also reads the picture again for each
    // message that sends it. Names and values from the query go through `html`, so markup in an
    // address shows as text.
    draw: ({ query }) => html`
<section><h1>页面测试台</h1><small>这里可以试用应用为网页提供的全部功能</small></section>
<section><h2>应用的调用</h2><ul id="calls"><li class="grey">还没有</li></ul></section>
${Object.entries(groups()).map(
  ([name, messages]) =>
    html`<section><h2>${name}</h2><div class="buttons">${messages.map(button)}</div></section>`,
)}
<section><h2>地址参数</h2><dl>${Object.entries(query)
      .filter(([key]) => !secrets.includes(key))
      .map(([key, value]) => html`<dt>${key}</dt><dd>${value}</dd>`)}</dl></section>`,
  },
};
