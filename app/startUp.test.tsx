import { act, render, screen } from '@testing-library/react-native';
import { appContext } from './core/context/appContext';
import type { AppDispatch } from './core/store/types';
import { appActionTypes } from './login/appActionTypes';
import { configManager } from './login/config/configManager';
import { logOut } from './login/logOut';
import { getPermissionList } from './login/permissions/heldPermissionCodes';
import { UserInfoManager } from './login/UserInfoManager';
import { deviceEvents } from './platform/deviceEvents';
import { storage } from './platform/storage';
import { vrnEnv } from './platform/vrnEnv';
import { Root } from './Root';
import { type Answer, spyOnRequests } from './testing/spyOnRequests';

jest.mock('./core/navigation/navigators', () => {
  const { Text } = jest.requireActual('react-native');
  const { useLoginNotices } = jest.requireActual('./login/components/useLoginNotices');
  return {
    VRNNavigator: () => <Text>main</Text>,
    MiniNavigator: () => <Text>mini</Text>,
    VRNLoginNavigator: () => {
      useLoginNotices(() => undefined);
      return <Text>login</Text>;
    },
  };
});

jest.mock('./core/navigation/fetchScreen', () => ({ fetchScreen: async () => undefined }));

const savedLogin = (type = 2) =>
  UserInfoManager.getInstance()
    .setUserInfo({ accessToken: 'saved', personId: 5, stallId: 9, phone: '13800000001', name: '老李', type })
    .save();

const newToken: Answer = {
  code: 200,
  data: { accessToken: 'new', personId: 5, name: '老李', vrnStall: { id: 9, name: '商行', type: 2 } },
};
const offline: Answer = { code: 100001, msg: '网络未连接，请检查网络' };

const send = spyOnRequests();
const refreshes = () => send.mock.calls.filter(([url]) => url.endsWith('v720/loginByToken'));
const version = jest.spyOn(vrnEnv, 'getNativeVersion');
const logouts = jest.fn();
deviceEvents.addListener('resetVrnStore', logouts);
// Some starts below meet a broken platform, and say so.
jest.spyOn(console, 'warn').mockImplementation();

const answerRefresh = (answer: Answer) =>
  send.mockImplementation(async (url) => (url.endsWith('v720/loginByToken') ? answer : { code: 200 }));

const installed = (versionCode: number) =>
  version.mockImplementation((callback) =>
    callback(
      JSON.stringify({
        success: true,
        data: { versionCode, versionName: '1.2', channel: '1', envName: 'dev' },
      }),
    ),
  );

const settle = () => act(() => jest.advanceTimersByTimeAsync(50));

async function start() {
  render(<Root />);
  await settle();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  for (const key of storage.keys()) storage.remove(key);
  UserInfoManager.getInstance().logOut();
  appContext.accessToken = '';
  answerRefresh(newToken);
  installed(12);
});

test('without a saved login one logout runs and the login stack shows', async () => {
  await start();
  await settle();
  expect(screen.getByText('login')).toBeOnTheScreen();
  expect(logouts).toHaveBeenCalledTimes(1);
  expect(version).not.toHaveBeenCalled();
});

test.each([
  { edition: 1, stack: 'mini' },
  { edition: 5, stack: 'main' },
])('a saved login of edition $edition opens the $stack stack without a new token', async (given) => {
  savedLogin(given.edition);
  storage.setText('LocalVersionCode', '12');
  await start();
  expect(screen.getByText(given.stack)).toBeOnTheScreen();
  expect(refreshes()).toHaveLength(0);
});

test.each([
  { name: 'another version', seen: '11', noted: '12' },
  { name: 'no version', seen: undefined, noted: '12' },
])('$name at the last start takes a new token', async ({ seen, noted }) => {
  savedLogin();
  if (seen) storage.setText('LocalVersionCode', seen);
  await start();
  expect(refreshes()).toHaveLength(1);
  expect(storage.getText('LocalVersionCode')).toBe(noted);
  expect(appContext.accessToken).toBe('new');
  expect(screen.getByText('main')).toBeOnTheScreen();
});

async function startUnableToRead(unreadable: string) {
  savedLogin();
  const { getText } = storage;
  const read = jest.spyOn(storage, 'getText').mockImplementation((key) => {
    if (key === unreadable) throw new Error('unreadable');
    return getText(key);
  });
  await start();
  read.mockRestore();
}

test('an unreadable version takes a new token and notes nothing', async () => {
  await startUnableToRead('LocalVersionCode');
  expect(refreshes()).toHaveLength(1);
  expect(storage.getText('LocalVersionCode')).toBeUndefined();
});

test('a token that is not renewed ends the login', async () => {
  savedLogin();
  answerRefresh(offline);
  await start();
  await settle();
  expect(screen.getByText('login')).toBeOnTheScreen();
  expect(UserInfoManager.getInstance().fetch().getUserInfo()).toBeFalsy();
});

test.each([
  { code: 6001, msg: '', told: '财务登录，' },
  { code: 7006, msg: '验证码无权限', told: '验证码无权限' },
  { code: 9005, msg: '您已被停用', told: '您已被停用' },
  { code: 6012, msg: '', told: /^该账号已注销/ },
  { code: 5000, msg: '商行已到期', told: '商行已到期' },
])('whoever loses the login to refusal $code is told why', async ({ told, ...refusal }) => {
  savedLogin();
  answerRefresh(refusal);
  await start();
  await settle();
  expect(screen.getByText('login')).toBeOnTheScreen();
  expect(screen.getByText(told)).toBeOnTheScreen();
});

test('a token that cannot even be asked for leaves the login as it was', async () => {
  await startUnableToRead('mac');
  expect(refreshes()).toHaveLength(0);
  expect(screen.getByText('main')).toBeOnTheScreen();
});

test('a build that cannot tell its version opens all the same', async () => {
  savedLogin();
  version.mockImplementation((callback) => callback('no JSON'));
  await start();
  expect(screen.getByText('main')).toBeOnTheScreen();
});

test('a login that has expired ends with the reason, and later actions reach the new store', async () => {
  savedLogin();
  storage.setText('LocalVersionCode', '12');
  await start();
  const before = appContext.dispatch;
  act(() => deviceEvents.emit('logOutNotice', ''));
  await settle();
  expect(screen.getByText('login')).toBeOnTheScreen();
  expect(screen.getByText('登录已失效，请重新登录')).toBeOnTheScreen();
  expect(appContext.dispatch).not.toBe(before);
  expect(logouts).toHaveBeenCalledTimes(1);
});

test('the reason why a login has ended stays while what was sent after it is refused', async () => {
  savedLogin();
  await start();
  storage.setText(appActionTypes.STORAGE_KEY_STAFF_OPERATION_CHANGED, '您的员工信息已变更');
  act(() => void (appContext.dispatch as AppDispatch)(logOut()));
  await settle();
  expect(screen.getByText('您的员工信息已变更')).toBeOnTheScreen();
  act(() => deviceEvents.emit('logOutNotice', ''));
  await settle();
  expect(screen.getByText('您的员工信息已变更')).toBeOnTheScreen();
});

test('a new day begins with what the stall has set up meanwhile, and ends no login where that can’t be had', async () => {
  savedLogin();
  storage.setText('LocalVersionCode', '12');
  const answers: Record<string, Answer> = { 'config/app': { code: 200, data: { config: {} } } };
  send.mockImplementation(async (url) => answers[url.split('saas-api/')[1]] ?? { code: 200 });
  await start();
  const passDay = () => {
    jest.setSystemTime(Date.now() + 86_400_000);
    return act(() => jest.advanceTimersByTimeAsync(60_000));
  };

  // A phone that wakes up may have no network yet.
  const lost = { code: 100002, msg: '' };
  Object.assign(answers, { 'config/app': lost, 'user/baseData': lost });
  await passDay();
  answers['config/app'] = { code: 200, data: { config: { enableBasket: 'true' } } };
  answers['user/baseData'] = { code: 200, data: { permissionCodeList: ['02.003.013'] } };
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect([configManager.getEnableBasket(), getPermissionList()]).toEqual([true, ['02.003.013']]);

  answers['config/app'] = { code: 5000, msg: '系统繁忙' };
  await passDay();
  expect(configManager.getEnableBasket()).toBe(true);
  expect(screen.getByText('main')).toBeOnTheScreen();
});
