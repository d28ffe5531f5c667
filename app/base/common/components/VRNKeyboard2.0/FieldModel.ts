import { applyKey } from './applyKey';
import { sendFocus } from './channel';
import { CALUTOR_KEYBOARD_TYPE } from './keyboardTypes';
import { type FocusPayload, type KeyItem, type KeyPayload, KeyType, type Level } from './types';

/** What a field's owner sets. */
export interface FieldSettings {
  keyboradTag: string;
  touchLevel: Level;
  defaultValue?: string | number | null;
  defaultFocus?: boolean;
  maxLength: number;
  disable?: boolean;
  dialogIsShow?: boolean;
  onValueChange?: (text: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  onClick?: () => void;
  disableFunc?: () => void;
}

export const ownersText = ({ defaultValue }: Pick<FieldSettings, 'defaultValue'>): string =>
  String(defaultValue ?? '');

/** A number field without its drawing. The text lives here, so that two keys count that come before a redraw. */
export class FieldModel {
  text: string;
  isFocus: boolean;
  /** Goes up whenever the cursor's blink starts anew. */
  blink = 0;
  private replace = true;
  private dialogIsShow = false;

  constructor(
    private settings: FieldSettings,
    private readonly redraw: () => void,
  ) {
    this.text = ownersText(settings);
    this.isFocus = Boolean(settings.defaultFocus) && !settings.disable;
  }

  askForFocus(): void {
    sendFocus(this.settings.keyboradTag, this.settings.touchLevel);
  }

  tap(): void {
    const { disable, disableFunc, onClick } = this.settings;
    if (disable) disableFunc?.();
    else if (!this.isFocus) {
      onClick?.();
      this.askForFocus();
    }
  }

  readonly hear = (payload: FocusPayload | KeyPayload): void => {
    const isOwn = payload.touchLevel === String(this.settings.touchLevel) && !this.settings.disable;
    if ('item' in payload) this.hearKey(payload.item, isOwn);
    else if (isOwn) {
      this.takeFocus();
      this.replace = true;
    } else this.giveUpFocus();
  };

  /** The owner has drawn the field again: its value holds, even if it is the old one. */
  ownerUpdate(settings: FieldSettings): void {
    this.settings = settings;
    this.text = ownersText(settings);
    const { dialogIsShow, defaultFocus, disable } = settings;
    if (dialogIsShow === false) this.replace = true;
    const dialogOpens = Boolean(dialogIsShow) && !this.dialogIsShow;
    this.dialogIsShow = Boolean(dialogIsShow);
    if (disable) {
      if (this.isFocus) this.giveUpFocus();
    } else if (dialogOpens && defaultFocus && !this.isFocus) {
      this.takeFocus();
      this.askForFocus();
    }
  }

  private hearKey(item: KeyItem, isOwn: boolean): void {
    const { keyType } = item;
    const { maxLength, keyboradTag, onValueChange, onClick } = this.settings;
    if (!this.isFocus && keyType !== KeyType.DEFAULT_NEXT) return;
    const isTyped = keyType === KeyType.VAL || keyType === KeyType.DEFAULT_DOT;
    if (isTyped && !this.replace && this.text.length >= maxLength) return;
    if (!isOwn) {
      this.giveUpFocus();
      return;
    }
    this.takeFocus();
    const calculator = keyboradTag.startsWith(CALUTOR_KEYBOARD_TYPE);
    const typed = applyKey({ text: this.text, replace: this.replace }, item, { maxLength, calculator });
    this.text = typed.text;
    this.replace = typed.replace;
    if (keyType === KeyType.DEFAULT_NEXT) onClick?.();
    if (typed.report) onValueChange?.(typed.text);
  }

  private takeFocus(): void {
    this.isFocus = true;
    this.blink += 1;
    this.redraw();
    this.settings.onFocus?.();
  }

  private giveUpFocus(): void {
    this.replace = true;
    // Every other field of the channel hears this with each change of focus; only one has something to redraw.
    if (this.isFocus) {
      this.isFocus = false;
      this.redraw();
    }
    this.settings.onBlur?.();
  }
}
