import { configManager } from '../login/config/configManager';
import { type ClipName, playClip } from '../platform/clips';
import { speak } from '../platform/speech';

type Digit = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9;

/** The picture of the key comes first: to start a clip takes a browser as long as to draw a few fields. */
const playKey = (name: ClipName): void => {
  if (configManager.getEnableKeyboardVoice()) requestAnimationFrame(() => setTimeout(() => playClip(name)));
};

/** The app's voice. Every call returns at once, and nothing that goes wrong here reaches the user. */
export const sound = {
  /** Speaks when the stall has both voice switches on; the smallest edition is silent. */
  speech(text: unknown): void {
    const isOn =
      configManager.getEnableBroadcastVoice() &&
      configManager.getEnableAppVoice() &&
      !configManager.getIsShouJiJiJianBan();
    if (isOn) speak(String(text));
  },

  // The three prompts ask no switch: each tells of something that waits for somebody.
  speechRepayTip: async (): Promise<void> => playClip('repay'),
  speechBindBuyerPhoneTip: async (): Promise<void> => playClip('voice_ding'),
  speechBookingMsg: async (): Promise<void> => playClip('booking'),

  KeyBoardSound: {
    playNumber: (digit: Digit | `${Digit}`): void => playKey(`num${digit}`),
    point: (): void => playKey('point'),
    delete: (): void => playKey('delete'),
    clean: (): void => playKey('clean'),
    add: (): void => playKey('add'),
  },
};
