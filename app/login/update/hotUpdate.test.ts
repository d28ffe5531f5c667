/*
 * Runs the script update against a mocked client and checks three outcomes: switched off by
 * environment, applied at once or later, and refused. Storage is read to see whether the patch's
 * version was noted.
 */
import { Alert } from 'react-native';
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { scriptUpdate } from '@/platform/scriptUpdate';
import { storage } from '@/platform/storage';
import { hotUpdateCheck, hotUpdateSetup } from './hotUpdate';

// `isFirstTime` is true so that a setup that isn't switched off would call `markSuccess`;
// otherwise the first test would prove nothing.
jest.mock('@/platform/scriptUpdate', () => ({
  scriptUpdate: {
    isFirstTime: true,
    checkUpdate: jest.fn(),
    downloadUpdate: jest.fn(async () => 'patch'),
    switchVersion: jest.fn(),
    switchVersionLater: jest.fn(),
    markSuccess: jest.fn(),
  },
}));

const client = jest.mocked(scriptUpdate);
const alert = jest.spyOn(Alert, 'alert');
const offer = (metaInfo?: string) =>
  client.checkUpdate.mockResolvedValue({ expired: false, upToDate: false, metaInfo });

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations, so downloads still give 'patch'.
  jest.clearAllMocks();
  storage.remove('hotfix-12');
  Object.assign(appBaseConfigInfo, { envName: 'portal', versionCode: 12 });
});

test.each(['dev', 'test'])('does nothing in "%s"', async (envName) => {
  appBaseConfigInfo.envName = envName;
  hotUpdateSetup();
  await hotUpdateCheck();
  expect(client.markSuccess).not.toHaveBeenCalled();
  expect(client.checkUpdate).not.toHaveBeenCalled();
});

test('a forced patch notes its version and restarts the app when the alert is answered', async () => {
  offer('{"version":"3","type":"force"}');
  await hotUpdateCheck();
  expect(storage.getText('hotfix-12')).toBe('3');
  expect(client.switchVersionLater).not.toHaveBeenCalled();
  // The third argument of `Alert.alert` is the list of buttons; pressing the first one stands for
  // the person's answer.
  alert.mock.lastCall?.[2]?.[0].onPress?.();
  expect(client.switchVersion).toHaveBeenCalledWith('patch');
});

test('a patch without a note waits for the next start', async () => {
  offer();
  await hotUpdateCheck();
  expect(storage.getText('hotfix-12')).toBeUndefined();
  expect(client.switchVersionLater).toHaveBeenCalledWith('patch');
  expect(alert).not.toHaveBeenCalled();
});

test('a patch that is refused changes nothing', async () => {
  offer('{"version":"3"}');
  // Rejects just once, leaving later downloads intact. The version is noted only after a download,
  // hence nothing is stored.
  client.downloadUpdate.mockRejectedValueOnce(new Error('not signed'));
  await hotUpdateCheck();
  expect(storage.getText('hotfix-12')).toBeUndefined();
  expect(client.switchVersionLater).not.toHaveBeenCalled();
});
