/*
 * Opens the home page's consent four times in a row: refused, given but not storable, given and
 * stored, and already there. The openings share the storage and the spies' counts, so their order
 * matters.
 */
import { act, renderHook } from '@testing-library/react-native';
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { storage } from '@/platform/storage';
import { vrnEnv } from '@/platform/vrnEnv';
import { useHomeConsent } from './useHomeConsent';

test('nothing that needs consent starts before it, and later starts ask no more', () => {
  const initAfterPrivacy = jest.spyOn(vrnEnv, 'initAfterPrivacy').mockImplementation();
  jest.spyOn(vrnEnv, 'getDeviceId').mockImplementation((callback) => callback('device-1'));
  const push = jest.fn();
  // Each call mounts the hook anew, with its own mark of having started.
  const open = () => renderHook(() => useHomeConsent(push)).result;

  const first = open();
  expect(first.current.showPrivacty).toBe(true);
  act(() => first.current.privactyExit(0));
  // A refusal closes the modal but starts nothing and isn't noted.
  expect([first.current.showPrivacty, appBaseConfigInfo.deviceId, push.mock.calls.length]).toEqual([
    false,
    '',
    0,
  ]);

  // Where there is no room to note the consent, it holds until the app ends.
  jest.spyOn(console, 'warn').mockImplementationOnce(() => undefined);
  jest.spyOn(storage, 'setText').mockImplementationOnce(() => {
    throw new Error('full');
  });
  const full = open();
  act(() => full.current.privactyExit(1));
  expect(push).toHaveBeenCalledTimes(1);

  const second = open();
  act(() => second.current.privactyExit(1));
  expect([second.current.showPrivacty, appBaseConfigInfo.deviceId]).toEqual([false, 'device-1']);

  expect(open().current.showPrivacty).toBe(false);
  // Three openings had consent, and each started the services once; the refused one adds nothing.
  expect(push).toHaveBeenCalledTimes(3);
  expect(initAfterPrivacy).toHaveBeenCalledTimes(3);
});
