/*
 * Follows one new employee from hiring through a second role to being locked out, mostly on the
 * owner's phone, and compares the roles with what the backend has stored. The tests build on each
 * other: each starts on the page where the last one stopped and needs the person created in the
 * first. Only the last one loads the page anew.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { type AppUnderTest, newPage, openApp } from './support/app';
import { countPages } from './support/hook';
import { logIn, phoneField } from './support/logIn';
import { hear } from './support/messages';
import { openEntry, openMineEntry } from './support/openEntry';
import { tapTwice } from './support/tapTwice';
import { untilEqual } from './support/until';
import { untilKnown } from './support/untilKnown';

const OWNER = '13800000001';
const NEWCOMER = '13900000001';

let owner: AppUnderTest;

const row = (name: string) => owner.page.getByTestId('employee-row').filter({ hasText: name });
/**
 * Pages lie on top of each other and a question on top of those, so the last button of a name is
 * the one in front.
 */
const button = (name: string) => owner.page.getByRole('button', { name, exact: true }).last();
const role = (name: string) => owner.page.getByRole('checkbox', { name, exact: true });
const shows = (text: string) => owner.page.getByText(text, { exact: true }).last().waitFor();
/**
 * Looked up anew with each call, and undefined until the newcomer is saved, so a failed hiring
 * shows up as a difference in roles.
 */
const employee = () => owner.backend.state.people.find(({ phone }) => phone === NEWCOMER)?.memberships[0];

before(async () => {
  owner = await openApp();
  await logIn(owner, OWNER);
  await openMineEntry(owner.page, '人员管理');
  // They come after the list, and the form starts with the first of them.
  await untilKnown(owner, ({ employeeManage }) => employeeManage.employeeRoles.length > 0);
});
after(() => owner.close());

test('the owner hires somebody, once for two taps', async () => {
  await button('添加人员').tap();
  // Counted with the form open. After saving there must be one page less: a second tap that got
  // through would save twice or close the list as well.
  const pages = await countPages(owner);
  // The owner's role comes first, but can't be given.
  assert.equal(await role('收银员').getAttribute('aria-checked'), 'true');
  await owner.page.getByLabel('姓名').fill('小钱');
  await owner.page.getByLabel('电话号码').fill(NEWCOMER);
  // 收银员 is ticked from the start, so this tap takes it away. With 卖货员 ticked next, stall_sellGoods
  // is the only role left.
  await role('收银员').tap();
  await role('卖货员').tap();
  await tapTwice(button('保存'));
  await row('小钱').getByText('卖货员').waitFor();
  assert.equal(await countPages(owner), pages - 1);
  assert.deepEqual(employee()?.roles, ['stall_sellGoods']);
});

test('another role alone is a change that isn’t dropped without a question', async () => {
  await row('小钱').tap();
  await button('修改').tap();
  await role('财务').tap();
  await button('返回').tap();
  await shows('您有内容未提交，是否保存？');
  // The one in the question; the form behind it has a button of the same name.
  await button('保存').tap();
  await hear(owner, '修改人员成功');
  // The form has to be gone first, or its own label 财务 would satisfy the next line.
  await role('财务').waitFor({ state: 'detached' });
  await shows('财务');
  assert.deepEqual(employee()?.roles, ['stall_sellGoods', 'stall_finance']);
});

test('whoever is locked out ends in the login screen with the next tap', async () => {
  const { page } = owner;
  // A context of its own keeps the two logins apart. It shares the backend and the address with
  // the owner, so a lock set on one phone reaches the other.
  const context = await owner.context
    .browser()
    ?.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  // browser() may give null, and then there is no second phone to test with.
  assert(context);
  const phone = { ...owner, context, page: await newPage(context) };
  await phone.page.goto(`${owner.address}/index.html`);
  await logIn(phone, NEWCOMER);
  await phone.page.getByRole('tab', { name: /我的$/ }).waitFor();

  await page.getByRole('switch', { name: '启用' }).tap();
  await page.getByLabel('已停用').waitFor();
  assert.equal(await page.getByRole('button', { name: '修改' }).count(), 0);
  // Something that the home page was still asking for may have told the phone sooner.
  const loginScreen = phoneField(phone.page).waitFor();
  await Promise.race([openEntry(phone.page, '管理', '买家管理'), loginScreen]);
  await loginScreen;
  await context.close();

  await button('返回').tap();
  // The list leaves out whoever is locked out until the filter for the status is cleared.
  await row('小钱').waitFor({ state: 'detached' });
  await button('清除人员状态').tap();
  await row('小钱').getByText('已停用').waitFor();
  // The owner's own row answers with a refusal instead of opening.
  await row('陈立').tap();
  await hear(owner, '档主账号不支持编辑/停用');
});

test('who stands below the window is drawn before anybody scrolls', async () => {
  const { page } = owner;
  // Brings the filter back that the test before has cleared.
  await page.reload();
  await openMineEntry(page, '人员管理');
  await row('陈立').waitFor();
  // The code of all other pages has come by then. Nothing draws any more, and a browser may never count as idle.
  await page.waitForTimeout(3000);
  await button('清除人员状态').tap();
  // count() asks whether the row exists, not whether it is in view, which is the point for
  // somebody below the edge of the window.
  await untilEqual(() => row('马超').count(), 1);
});
