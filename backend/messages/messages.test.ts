/*
 * Runs the message centre against a watched test stall: marking everything as read, a push that
 * books a repayment, and the pages that the app opens. Each test opens its own stall, changes its
 * books directly where it needs a certain state, and reads the result through requests, pages or
 * the books.
 */
import { createHash } from 'node:crypto';
import { openWatchedStall } from '../testing/testStall';
import { answerPush } from './pushes';

/**
 * Has to follow the same recipe as `digest` in the push service, or no phone would be recognised.
 */
const aliasOf = (text: string) => createHash('md5').update(text).digest('hex');

it('marks all messages once under a token', async () => {
  const { ask, books, token } = await openWatchedStall();
  const unread = async () => (await ask('GET saas index/unReadCount')).data;
  const first = await token();
  // Without a token the request must be refused, since a repetition couldn't be told from a new
  // wish.
  expect((await ask('POST main vrnMessage/readAll', {})).code).not.toBe(200);
  await ask('POST main vrnMessage/readAll', {}, first);
  expect(await unread()).toBe(0);
  // Stands in for a message that arrives after the first marking. Repeating the old token must
  // leave it unread, so the count is 1; a fresh token brings it back to 0.
  books.messages[0].readFlag = false;
  await ask('POST main vrnMessage/readAll', {}, first);
  expect(await unread()).toBe(1);
  await ask('POST main vrnMessage/readAll', {}, await token());
  expect(await unread()).toBe(0);
});

it('books what a push tells of, for the stall whose phone it is', async () => {
  const { backend, books, findFaults } = await openWatchedStall();
  const send = (kind: string, aliases: string) =>
    answerPush(
      backend.state,
      new Request('http://127.0.0.1/push', { method: 'POST', body: JSON.stringify({ kind, aliases }) }),
    );
  const before = books.messages.length;
  expect((await send('repay', '')).status).toBe(400);
  // The alias joins stall 102 and person 1. The `x` before it belongs to nobody and must not get
  // in the way.
  const answer = await send('repay', `x,${aliasOf('102_1_messageCenter')}`);
  expect(await answer.json()).toMatchObject({ event: 'notification', record: { title: '还款提醒' } });
  // One more than before both pushes: the refused one has booked nothing.
  expect(books.messages).toHaveLength(before + 1);
  expect(findFaults()).toEqual([]);
});

it('has the pages that the app leads to, and none for other records', async () => {
  const { openPage, books } = await openWatchedStall();
  const open = async (page: string) => (await openPage(page)).status;
  const [buyer] = books.buyers;
  // A name made of markup shows whether a page escapes it; the visits page is searched for the raw
  // tag at the end.
  buyer.name = '<img src=x onerror=alert(1)>';
  const [goods] = books.goods;
  const pages = [
    `advertisement-collection-form?buyerId=${buyer.personId}&phone=`,
    `app-goods-sale-price?batchId=${goods.batchId}&buyerUid=0&productId=${goods.batchItemId}&unitKey=`,
    'app-notice-list',
    'app-notice-detail?id=32',
    'app-sign-detail?uuid=QZ3001',
    'app-serve-record-detail?recordId=FW5001',
    'web-sale-statistic?messageId=YJ9001',
    'app-small-shop',
    'app-small-shop-order?orderNo=XD7002',
    'app-small-shop-visit',
    'app-daily-price',
    'app-home-ad',
    'app-home-ad-loan',
    'app-advert-collect',
    'app-advert-business?id=7',
    'app-index',
    'app-sale-manager-statistic?selectTime=today',
    'app-sale-statistic-dm-profit?startTime=1&endTime=1',
    'app-sale-statistic-spend-record?payType=OUTGOING&startTime=1&endTime=1',
  ];
  expect(await Promise.all(pages.map(open))).toEqual(pages.map(() => 200));
  expect(await open('app-small-shop-order?orderNo=HK1')).toBe(404);
  expect(await (await openPage('app-small-shop-visit')).text()).not.toContain('<img');
});
