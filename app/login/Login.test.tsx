/*
 * Renders the login screen over a new store and plays a person who types, presses and reads
 * notices. `openLogin` must come first in a test, since it mounts the screen and fills in the
 * phone number; `press` and `logIn` then act on what is shown. Replies come from the `answers`
 * table, and `sentTo` reads back what was sent to a path.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Modal } from '../base/common/components/VRNDialog/Modal';
import { LayerHost } from '../common/component/layers/LayerHost';
import { appBaseConfigInfo } from '../core/context/appBaseConfigInfo';
import type { PageProps } from '../core/navigation/pageProps';
import { createAppStore } from '../core/store/createAppStore';
import { vrnEnv } from '../platform/vrnEnv';
import { type Answer, spyOnRequests } from '../testing/spyOnRequests';
import { Login } from './Login';

jest.mock('../platform/webView', () => ({ WebView: () => null }));

const send = spyOnRequests();
/**
 * Keyed by the end of the path. A request that no key matches is answered with code 500 and an
 * empty message.
 */
const answers: Record<string, Answer> = {};
const sentTo = (path: string) => send.mock.calls.filter(([url]) => url.endsWith(path)).map((call) => call[2]);

const page = { navigation: {}, route: { key: 'Login', name: 'Login' } } as unknown as PageProps;
/**
 * Time is faked, so nothing that waits on a timer goes on by itself. Moving the clock inside `act`
 * also lets promises and the renders after them finish.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(50));

/**
 * The native version is mocked before the screen mounts, because Login asks for it in its first
 * effect.
 */
async function openLogin(envName = 'dev') {
  jest
    .spyOn(vrnEnv, 'getNativeVersion')
    .mockImplementation((callback) =>
      callback(JSON.stringify({ success: true, data: { versionCode: 7, versionName: '1.2', envName } })),
    );
  const { store } = await createAppStore();
  render(
    <Provider store={store}>
      <Login {...page} />
      <LayerHost />
    </Provider>,
  );
  await settle();
  fireEvent.changeText(screen.getByPlaceholderText('请输入手机号'), '13800000001');
}

async function press(text: string) {
  fireEvent.press(screen.getByText(text));
  await settle();
}

/**
 * The first press meets a missing consent and only brings up the consent dialog. Agreeing does not
 * resume the login, hence the second press.
 */
async function logIn() {
  fireEvent.changeText(screen.getByPlaceholderText('请输入验证码'), '1234');
  await press(' 登录/注册 ');
  await press('同意并继续');
  await press(' 登录/注册 ');
}

beforeEach(() => {
  jest.useFakeTimers();
  send.mockClear();
  for (const path of Object.keys(answers)) delete answers[path];
  // The table is read at the time of each request, so a test may add its replies after this setup.
  send.mockImplementation(async (url) => {
    const path = Object.keys(answers).find((end) => url.endsWith(end));
    return path ? answers[path] : { code: 500, msg: '' };
  });
  Modal.hidden();
});

test.each([
  ['no stall: logs in and lets the backend choose', { firstLogin: false }, [{ phone: '13800000001' }]],
  ['a first login: stays', { firstLogin: true, stallRelationVOS: [{ stallId: 1, stallName: 'A' }] }, []],
])('a lookup that answers %s', async (_name, data, logins) => {
  answers['account/stall/list'] = { code: 200, data };
  await openLogin();
  await logIn();
  expect(sentTo('v720/login')).toEqual(logins.map((login) => expect.objectContaining(login)));
  // `expect.anything()` matches all but null and undefined, so no login may name a stall.
  expect(sentTo('v720/login')).not.toContainEqual(
    expect.objectContaining({ selectStallId: expect.anything() }),
  );
});

test('a phone number is taken as address books write it', async () => {
  await openLogin();
  const field = screen.getByPlaceholderText('请输入手机号');
  fireEvent.changeText(field, '+86 139-0000-0002');
  expect(field).toHaveProp('value', '13900000002');
});

// Code 6001 comes without a message and gets a fixed text in three pieces; code 7006 shows the
// message of the reply.
test.each([
  ['finance staff', { code: 6001, msg: '' }, ['VarnoAPP暂不支持', '财务登录，', '请联系档主']],
  ['a code without rights', { code: 7006, msg: '验证码无权限' }, ['验证码无权限']],
])('%s get the same notice for the code and for the login, each time once', async (_name, refusal, lines) => {
  answers['vrnUser/smsSend'] = refusal;
  answers['account/stall/list'] = { code: 200, data: { stallRelationVOS: [{ stallId: 1, stallName: 'A' }] } };
  answers['v720/login'] = refusal;
  await openLogin();
  const readNotice = async () => {
    // `getByText` also fails on two matches, so a notice shown twice at once would be caught here.
    for (const line of lines) screen.getByText(line);
    await press('我知道了');
    expect(screen.queryByText(lines[0])).toBeNull();
  };
  await press('获取验证码');
  await readNotice();
  await logIn();
  await readNotice();
  jest.advanceTimersByTime(1000);
  // The consent still holds on the mounted screen, so this time one press is enough to reach the
  // refusal.
  await press(' 登录/注册 ');
  await readNotice();
});

test.each([
  ['dev', true],
  ['portal', false],
  ['store', false],
])('three taps on the logo in "%s" offer another server: %s', async (envName, isOffered) => {
  await openLogin(envName);
  for (let tap = 0; tap < 3; tap += 1) fireEvent.press(screen.getByLabelText('Varno'));
  const box = screen.queryByPlaceholderText('请输入IP地址');
  expect(box !== null).toBe(isOffered);
  // For "portal" and "store" the test ends here, as there is no box to fill in.
  if (!box) return;
  // Confirming an empty box must leave the server unset; only the typed address is taken.
  await press('修改');
  expect(appBaseConfigInfo.customServiceUrl).toBeUndefined();
  fireEvent.changeText(box, '10.0.0.8');
  await press('修改');
  expect(appBaseConfigInfo.customServiceUrl).toBe('10.0.0.8');
});
