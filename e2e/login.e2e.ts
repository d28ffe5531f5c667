/*
 * Takes the login through its ways in and out: code and consent, choice of a stall, refusals,
 * network failures, later starts and logging out. Each test gets an app whose page clock can be
 * moved by hand, so countdowns need no real waiting. The tests act on the page by role and text,
 * then compare what it shows with the sessions and codes in the backend's state. Requests are held
 * up, aborted or answered falsely through routes set on the page.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import type { Page } from 'playwright-core';
import { type AppUnderTest, type OpenOptions, openApp } from './support/app';
import { agree, askForCode, codeField, countdown, logIn, loginButton, phoneField } from './support/logIn';
import { hear } from './support/messages';
import { settled } from './support/stillness';

const oneStall = '13800000001';
const twoStalls = '13800000007';
const miniStall = '13800000011';
const cancelled = '13800000090';

const homeTab = (page: Page) => page.getByRole('tab', { name: '首页' });
const settings = (page: Page) => page.getByRole('button', { name: '设置', exact: true });
const cashier = (page: Page) => page.getByRole('button', { name: '开单' });

/**
 * There is one entry for each live session. Comparing the whole list therefore shows which stall
 * was entered and also that there was no second login.
 */
const stallsOf = ({ backend }: AppUnderTest) =>
  [...backend.state.sessions.values()].map(({ stallId }) => stallId);

/** Every test has an app of its own. Its time flows as usual, and can be moved on. */
function appTest(name: string, run: (app: AppUnderTest) => Promise<void>, options?: OpenOptions) {
  test(name, async () => {
    const app = await openApp(options);
    // Closing in finally frees the browser and the backend after a failed test as well.
    try {
      await app.context.clock.install();
      // The app mustn't have begun on another clock: every press would be older than the page.
      await app.page.reload();
      await run(app);
    } finally {
      await app.close();
    }
  });
}

// Up to four tests run at a time, which works because they share neither page nor backend state.
describe('login', { concurrency: 4 }, () => {
  appTest('a first start leads through code and consent to the stall', async (app) => {
    const { page } = app;
    // A handle stays with this one DOM node, whereas a locator would quietly find its replacement.
    // That is how a rebuilt screen is noticed further down.
    const field = await phoneField(page).elementHandle();
    const code = await askForCode(app, oneStall);
    // Whoever types on at once types the code.
    await page.keyboard.type(code);

    await loginButton(page).click();
    // Refusing leaves the box unticked, so the next attempt, this time with the Enter key, has to
    // ask again.
    await page.getByRole('button', { name: '不同意' }).click();
    assert.equal(await page.getByRole('checkbox').isChecked(), false);
    await codeField(page).press('Enter');
    await page.getByRole('button', { name: '同意并继续' }).click();
    // A start without a login ends one, too; the screen must not be built anew by it.
    assert.equal(await field?.evaluate((node) => node.isConnected), true);

    // Two quick clicks must lead to a single login; the list of stalls below would hold 102 twice
    // otherwise.
    await loginButton(page).dblclick();
    await cashier(page).waitFor();
    assert.deepEqual(stallsOf(app), [102]);

    // The stall's first page asks for the consent that this browser keeps.
    await page.getByRole('button', { name: '同意并继续' }).click();
    await page.reload();
    // A trial click does everything but click: it fails if something covers the button, such as a
    // consent question asked again after the reload.
    await cashier(page).click({ trial: true });
  });

  appTest('a person with several stalls chooses one, or goes back', async (app) => {
    const { page } = app;
    await logIn(app, twoStalls);
    await page.getByRole('button', { name: '返回登录' }).click();
    assert.equal(await phoneField(page).inputValue(), twoStalls);
    assert.equal(await codeField(page).inputValue(), '');

    await page.getByRole('button', { name: '重新发送' }).click();
    await countdown(page).waitFor();
    // The code is read from the backend once the countdown shows that it has been sent.
    await codeField(page).fill(app.smsCode(twoStalls));
    await page.clock.fastForward(1000);
    await loginButton(page).click();
    await page.getByRole('button', { name: '春田果蔬' }).click();
    await cashier(page).waitFor();
    assert.deepEqual(stallsOf(app), [105]);
  });

  appTest('the smallest edition has a stack of its own', async (app) => {
    await logIn(app, miniStall);
    await app.page.getByRole('button', { name: '记赊欠' }).waitFor();
    assert.deepEqual(await app.page.getByRole('tab').allInnerTexts(), ['首页', '我的']);
  });

  appTest('every failure says what happened and keeps what was typed', async (app) => {
    const { page, context } = app;
    const code = await askForCode(app, oneStall);
    await agree(page);
    // Tries a login with the given code, waits for the message and checks that both fields still
    // hold what was typed. It relies on the phone number being filled in and the consent given
    // beforehand.
    const attempt = async (typed: string, message: string) => {
      await codeField(page).fill(typed);
      // Past the guard against double taps.
      await page.clock.fastForward(1000);
      await loginButton(page).click();
      await hear(app, message);
      assert.equal(await phoneField(page).inputValue(), oneStall);
      assert.equal(await codeField(page).inputValue(), typed);
    };

    // The wrong code must differ from the real one, so 1111 takes over in case that happens to be
    // 0000.
    await attempt(code === '0000' ? '1111' : '0000', '验证码错误');
    await context.setOffline(true);
    await attempt(code, '网络未连接，请检查网络');
    await context.setOffline(false);
    // The browser is online again but its requests are cut off, which calls for another message
    // than being offline. Each obstacle is removed before the next is set up, so a message has one
    // possible cause.
    await page.route(/vrn-saas-api/, (route) => route.abort());
    await attempt(code, '网络异常,请稍后重试');
    await page.unroute(/vrn-saas-api/);
    await page.route(/v720\/login/, (route) => route.fulfill({ status: 502 }));
    await attempt(code, '系统繁忙，请稍后再试');
    await page.unroute(/v720\/login/);

    // The last attempt left the right code in its field, so the login now succeeds without typing
    // anything.
    await page.clock.fastForward(1000);
    await loginButton(page).click();
    await cashier(page).waitFor();
  });

  appTest('accounts that may not log in are told why, once', async (app) => {
    const { page } = app;
    // These two numbers are already refused when the code is asked for, the first by a passing
    // message and the second by a dialog that must be closed.
    await phoneField(page).fill('12800000099');
    await page.getByRole('button', { name: '获取验证码' }).click();
    await hear(app, '请输入正确的手机号');
    await phoneField(page).fill('13800000099');
    await page.getByRole('button', { name: '获取验证码' }).click();
    await page.getByText('该手机号还没有加入任何商行，请联系商行老板添加').waitFor();
    await page.getByRole('button', { name: '好的' }).click();

    await page.clock.fastForward(1000);
    await logIn(app, cancelled);
    // The contact in the middle of the message may be anything without spaces.
    await page.getByText(/^该账号已注销，如需继续使用请联系客服 \S+ 申请恢复$/).waitFor();
    // The short form of the message would lie over the long one.
    assert.equal(await page.getByText('该账号已注销', { exact: true }).count(), 0);
    await page.getByRole('button', { name: '我知道了' }).click();
    assert.equal(await phoneField(page).inputValue(), cancelled);
    assert.deepEqual(stallsOf(app), []);
  });

  appTest('another code can be asked for after 61 seconds', async (app) => {
    const { page } = app;
    const first = await askForCode(app, oneStall);
    // With the sent codes forgotten, a new entry in this map can only come from another request.
    app.backend.state.smsCodes.clear();
    // On a busy machine the countdown would go on between two steps.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 10_000);
    await settled(page);
    // The text has the form (51)重新发送: slice drops the bracket and parseInt stops at the next one,
    // which leaves 51.
    const left = parseInt((await page.getByText('重新发送').innerText()).slice(1), 10);
    // Running the clock, unlike jumping ahead, fires each tick on the way, so the countdown gets
    // down to 0 step by step.
    await page.clock.runFor(left * 1000);
    // At 0 the last second is still running, so this click must not ask for a code; the button
    // works one second later.
    await page.getByText('(0)重新发送').click();
    await settled(page);
    assert.equal(app.backend.state.smsCodes.size, 0);
    await page.clock.runFor(1000);
    // The page needs moving time again for what it does after the next click.
    await page.clock.resume();
    await page.getByText('重新发送', { exact: true }).click();
    await countdown(page).waitFor();
    // Two codes of four digits joined together, such as 0412 and 9935, make the eight digits.
    assert.match(first + app.smsCode(oneStall), /^\d{8}$/);
  });

  appTest('the agreements open on pages of their own, and the back key returns', async (app) => {
    const { page } = app;
    // Only the first request is cut off, so the page shows its failure and the reload button then
    // gets the real document.
    await page.route('**/user-agreement.html*', (route) => route.abort(), { times: 1 });
    await page.getByRole('link', { name: '服务条款' }).click();
    await page.getByRole('heading', { name: 'Varno用户协议' }).waitFor();
    await page.getByRole('button', { name: '重新加载' }).click();
    await page.frameLocator('iframe').getByRole('heading').first().waitFor();
    await settled(page);
    await page.keyboard.press('Escape');
    await page.getByRole('heading', { name: 'Varno用户协议' }).waitFor({ state: 'detached' });
    await page.getByRole('checkbox').click();
    await page.frameLocator('iframe').getByText('《隐私协议》').click();
    await page.getByRole('heading', { name: 'Varno隐私协议' }).waitFor();
    await settled(page);
    await page.keyboard.press('Escape');
    await page.getByRole('heading', { name: 'Varno隐私协议' }).waitFor({ state: 'detached' });
    // The back key closes one layer at a time: the agreement first, with the consent question
    // still open beneath it, and the question at the next press. Leaving it that way must not tick
    // the box.
    await page.getByRole('button', { name: '同意并继续' }).waitFor();
    await page.keyboard.press('Escape');
    await page.getByRole('button', { name: '同意并继续' }).waitFor({ state: 'detached' });
    assert.equal(await page.getByRole('checkbox').isChecked(), false);
  });

  appTest('a later start asks nobody; the first refusal of the session ends it', async (app) => {
    const { page, backend } = app;
    await logIn(app, oneStall);
    await cashier(page).waitFor();
    // The first start of a version takes a fresh token. Whoever closes the app before it comes stays logged in.
    await page.route('**/v720/loginByToken', () => undefined);
    // Listening starts along with the reload, since the request could be over before a later
    // listener was in place.
    await Promise.all([page.waitForRequest('**/v720/loginByToken'), page.reload()]);
    await page.reload();
    await cashier(page).waitFor();

    // Now the requests to the backend hang, so the home tab can appear only if the start does not
    // wait for them.
    await page.route(/vrn-/, () => undefined);
    await page.reload();
    await homeTab(page).waitFor();

    await page.unroute(/vrn-/);
    // The backend forgets the login while the browser still believes in it. The next refusal must
    // lead to the login page, with the number filled in.
    backend.state.sessions.clear();
    await page.reload();
    await phoneField(page).waitFor();
    assert.equal(await phoneField(page).inputValue(), oneStall);
    await logIn(app, miniStall);
    await page.getByRole('tab', { name: '我的' }).click();
    await settings(page).click();
    await page.getByRole('button', { name: '退出登录' }).click();
    await page.getByRole('button', { name: '确定' }).click();
    await phoneField(page).waitFor();
    await page.reload();
    await phoneField(page).waitFor();
    // The number offered is that of the latest login, no longer the one used at the beginning.
    assert.equal(await phoneField(page).inputValue(), miniStall);
  });

  appTest('a login on another device is told once', async (app) => {
    const { page } = app;
    await phoneField(page).waitFor();
    // Leaves the note in the browser's storage by hand, for the next start to find.
    await page.evaluate(() => localStorage.setItem('stall-counter\\STORAGE_KEY_RELOGIN', '08:15'));
    await page.reload();
    await page.getByText('您的账号于08:15在另一台设备中').waitFor();
    await page.getByRole('button', { name: '我知道了' }).click();
    await page.reload();
    await phoneField(page).waitFor();
    await settled(page);
    // The second start must find the note used up. Counting does not wait, so the page has to be
    // at rest first.
    assert.equal(await page.getByRole('button', { name: '我知道了' }).count(), 0);
  });
});
