/*
 * Turns an accepted press into a sound, a payment report, a call to the owner and a message on the
 * tag's channel, in that order. The level typed into is the shared state: focus messages set it
 * through hear, and the next key moves it in press. VRNKeyboard assigns the settings again after
 * each drawing, so a press reads the latest ones.
 */
import { CashType } from '@/core/CashType';
import { sound } from '@/core/sound';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { sendKey } from './channel';
import { nextLevel } from './nextLevel';
import { type FocusPayload, type KeyItem, KeyType, type Level, NO_LEVEL } from './types';

export interface KeyboardSettings {
  keyboardType: string;
  keyboradTag: string;
  touchLevelList: readonly Level[];
  cashType?: CashType;
  onKeyClickListener?: (key: KeyItem, touchLevel: string) => void;
}

const commitKeys: readonly KeyType[] = [KeyType.DEFAULT_SURE, KeyType.DEFAULT_CASH, KeyType.DEFAULT_CREDIT];
/** Keys that end the typing. A second press within the pause is taken for a bounce, so that nothing is paid twice. */
export const isCommitKey = ({ keyType }: KeyItem): boolean => commitKeys.includes(keyType);
const COMMIT_PAUSE = 1200;

const cashEvents: Partial<Record<CashType, string>> = {
  [CashType.cash]: 'keyboardCash',
  [CashType.repayment]: 'keyboardRepaymentCash',
  [CashType.orderRepayment]: 'keyboardRepaymentCash',
  [CashType.quickRepayment]: 'keyboardFastRepaymentCash',
};

function playSound({ keyType, keyValue }: KeyItem): void {
  const { KeyBoardSound } = sound;
  if (keyType === KeyType.VAL)
    KeyBoardSound.playNumber(keyValue as Parameters<typeof KeyBoardSound.playNumber>[0]);
  else if (keyType === KeyType.DEFAULT_DOT) KeyBoardSound.point();
  else if (keyType === KeyType.DEFAULT_BACK) KeyBoardSound.delete();
  else if (keyType === KeyType.DEFAULT_CLEAN) KeyBoardSound.clean();
  else if (keyType === KeyType.DEFAULT_ADD) KeyBoardSound.add();
}

/** A keyboard without its drawing: it knows which field is typed into and sends the keys there. */
export class KeyboardModel {
  private touchLevel: string;
  private commitsFrom = 0;

  constructor(
    public settings: KeyboardSettings,
    defaultTouchLevel: Level = NO_LEVEL,
  ) {
    this.touchLevel = String(defaultTouchLevel);
  }

  /** Follows the focus of the channel's fields. */
  readonly hear = ({ touchLevel, keyboradTag }: FocusPayload): void => {
    if (keyboradTag === this.settings.keyboradTag) this.touchLevel = touchLevel;
  };

  press(key: KeyItem): void {
    const { keyType } = key;
    // The screen explains why there is nothing to add up.
    if (!key.enable && keyType !== KeyType.DEFAULT_ACCUMULATION) return;
    if (isCommitKey(key)) {
      // The commit keys share one pause, so credit pressed right after cash is dropped as well. A
      // press at 5000 ms rests them until 6200; one at 6100 is dropped without moving that end,
      // and one at 6200 counts.
      const now = performance.now();
      if (now < this.commitsFrom) return;
      this.commitsFrom = now + COMMIT_PAUSE;
    }
    const { keyboardType, keyboradTag, touchLevelList, onKeyClickListener } = this.settings;
    // The level moves before the key is sent, so the message names the field moved to, and
    // applyKey answers this key by letting the next digit replace the number. An empty list leaves
    // the level alone.
    if (keyType === KeyType.DEFAULT_NEXT && touchLevelList.length > 0) {
      this.touchLevel = nextLevel(keyboardType, touchLevelList, this.touchLevel);
    }
    playSound(key);
    this.report(keyType);
    // A focus that the listener sends on the keyboard's channel reaches hear before the next line
    // reads the level again, so the key then goes to the newly focused field.
    onKeyClickListener?.(key, this.touchLevel);
    sendKey(keyboradTag, this.touchLevel, key);
  }

  private report(keyType: KeyType): void {
    const { keyboardType, cashType } = this.settings;
    if (keyboardType !== 'cash') return;
    const cashEvent = cashType !== undefined && cashEvents[cashType];
    if (keyType === KeyType.DEFAULT_CASH && cashEvent) umAnalyticOnEvent(cashEvent);
    if (keyType === KeyType.DEFAULT_CREDIT) umAnalyticOnEvent('keyboardCredit');
  }
}
