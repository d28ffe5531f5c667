/*
 * Takes a user who refuses through two taps for each platform and option, then lets the same hook
 * succeed. Spies on the contacts, the navigator and the modal record what a tap led to, and `tap`
 * turns their calls into a short text that the table can compare.
 */
import { renderHook } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { appActionTypes } from '@/login/appActionTypes';
import { phoneContacts } from '@/platform/contacts';
import * as flags from '@/platform/flags';
import { notes } from '@/platform/notes';
import { useContactsRequest } from './useContactsRequest';

const isAllowed = jest.spyOn(phoneContacts, 'isAllowed');
const ask = jest.spyOn(phoneContacts, 'ask');
const push = jest.spyOn(navigatorTool, 'push').mockImplementation(() => {});
const showReason = jest.spyOn(Modal, 'showContent');

const picker = { guidesAtOnce: true };

/** What each of two taps of somebody who refuses leads to. */
test.each([
  ['on Android', false, {}, ['asked with a reason, guide', 'guide']],
  ['on an iPhone', true, {}, ['asked', 'asked, guide']],
  ['in the picker on an iPhone', true, picker, ['asked, guide', 'asked, guide']],
])('who refuses the contacts %s is led to the settings', async (_, isiOS, options, expected) => {
  jest.replaceProperty(flags, 'isiOS', isiOS);
  // The case before has set this note to '1'. Left there, it would make the first tap count as a
  // later one.
  notes.remove(appActionTypes.STORAGE_KEY_CONTACT);
  isAllowed.mockResolvedValue(false);
  ask.mockResolvedValue(false);
  const open = jest.fn();
  const { result } = renderHook(() =>
    useContactsRequest({ isFocused: () => true } as PageNavigation, { titleName: '导入买家', ...options }),
  );
  const tap = async () => {
    // Forgets the calls but keeps the mocked answers, so each tap is told by its own calls and is
    // still refused.
    jest.clearAllMocks();
    await result.current(open);
    const asked =
      ask.mock.calls.length > 0 && `asked${showReason.mock.calls.length > 0 ? ' with a reason' : ''}`;
    // A step that didn't happen is false and drops out: a tap that only pushes the settings page
    // reads 'guide'.
    return [asked, push.mock.lastCall?.[0] === 'ImportSetting' && 'guide'].filter(Boolean).join(', ');
  };
  // The second tap waits for the first, which sets what the second one goes by.
  expect([await tap(), await tap()]).toEqual(expected);
  // The reason shown on Android has to go after a refusal, too.
  expect(Modal.isHidden()).toBe(true);
  expect(open).not.toHaveBeenCalled();

  // With `isAllowed` true the hook doesn't get as far as asking, and the earlier refusals no
  // longer matter.
  ask.mockResolvedValue(true);
  isAllowed.mockResolvedValue(true);
  await result.current(open);
  expect(open).toHaveBeenCalledTimes(1);
});
