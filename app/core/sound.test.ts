/*
 * Checks which switches silence speech, prompts and key sounds, with playing and speaking replaced
 * by mocks that only record their calls.
 */
import { configManager } from '../login/config/configManager';
import { playClip } from '../platform/clips';
import { speak } from '../platform/speech';
import { sound } from './sound';

jest.mock('../platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('../platform/speech', () => ({ speak: jest.fn() }));

/**
 * Sets all four switches at once, so no test depends on what an earlier one left behind.
 */
const switches = (broadcast: boolean, app: boolean, smallest: boolean, keys = true) => {
  jest.spyOn(configManager, 'getEnableBroadcastVoice').mockReturnValue(broadcast);
  jest.spyOn(configManager, 'getEnableAppVoice').mockReturnValue(app);
  jest.spyOn(configManager, 'getIsShouJiJiJianBan').mockReturnValue(smallest);
  jest.spyOn(configManager, 'getEnableKeyboardVoice').mockReturnValue(keys);
};

// Clears the recorded calls, which the tests compare as whole lists.
beforeEach(() => jest.clearAllMocks());

test.each([
  { broadcast: true, app: true, smallest: false, spoken: [['12.5']] },
  { broadcast: true, app: false, smallest: false, spoken: [] },
  { broadcast: false, app: true, smallest: false, spoken: [] },
  { broadcast: true, app: true, smallest: true, spoken: [] },
])('speaks only with both switches on and not in the smallest edition: %o', (given) => {
  switches(given.broadcast, given.app, given.smallest);
  // The number has to arrive as the text '12.5'.
  sound.speech(12.5);
  expect(jest.mocked(speak).mock.calls).toEqual(given.spoken);
});

test('prompts ask no switch, key sounds ask theirs and come after the picture', () => {
  // Holds back the frame and the timeout that a key sound waits for, until the timers are run
  // below.
  jest.useFakeTimers();
  switches(false, false, true, false);
  sound.speechRepayTip();
  sound.KeyBoardSound.playNumber(3);
  // With every voice switch off the prompt still plays, while the key stays silent.
  expect(jest.mocked(playClip).mock.calls).toEqual([['repay']]);
  switches(false, false, true, true);
  sound.KeyBoardSound.playNumber(3);
  sound.KeyBoardSound.playNumber(3);
  // Still only the prompt: both key sounds are waiting.
  expect(playClip).toHaveBeenCalledTimes(1);
  jest.runAllTimers();
  expect(jest.mocked(playClip).mock.calls.slice(1)).toEqual([['num3'], ['num3']]);
  jest.useRealTimers();
});
