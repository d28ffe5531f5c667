import { check } from '@/core/check';
import { num } from '@/core/num';
import type { FormValidateCheckModel } from './models';

/** What a rule looks at. */
export interface Tested {
  text: string;
  /** Required, but nothing was entered. */
  isMissing: boolean;
  settings: FormValidateCheckModel;
}

export interface Fault {
  message: string;
  /** The message also shows while typing. */
  typing?: boolean;
  /** Marks a fault as one that shows while typing, with a text of its own. */
  specialMessage?: string;
}

/** Gives a fault, or PASS when the later rules don't matter any more, or nothing. */
export type Rule = (tested: Tested) => Fault | typeof PASS | undefined;

export const PASS = 'pass';

type TextTest = (text: string) => boolean;

export const hasSymbolOrEmoji: TextTest = (text) =>
  check.isContainSpecial(text) || check.isEmojiCharacter(text);

/** An empty text needs no further tests; it is a fault only where something must be entered. */
export const entered =
  (message: string): Rule =>
  ({ text, isMissing }) => {
    if (isMissing) return { message };
    return text === '' ? PASS : undefined;
  };

/** Like `entered`, but a text of blanks passes too, and the fault shows at once. */
export const enteredOrBlank =
  (message: string, specialMessage?: string): Rule =>
  ({ text, isMissing }) => {
    if (isMissing) return { message, specialMessage };
    return check.isEmpty(text) ? PASS : undefined;
  };

export const refuse =
  (isBad: TextTest, message: string, typing = false): Rule =>
  ({ text }) =>
    isBad(text) ? { message, typing } : undefined;

/** For names that an input method writes in pieces: while the text holds a blank, the user is still at it. */
export const refuseFinished =
  (isBad: TextTest, message: string): Rule =>
  ({ text }) =>
    isBad(text) ? { message, typing: !check.blankReg(text) } : undefined;

export const longerThan = (length: number, message: string, typing = false): Rule =>
  refuse((text) => text.length > length, message, typing);

const decimals = (text: string) => text.split('.')[1] ?? '';

/** "1e5" is a number too, but nobody means that. */
const isBadPlainDecimal: TextTest = (text) =>
  !/^[+-]?[\d.]*$/.test(text) || !Number.isFinite(Number(text)) || decimals(text).length > 2;

const isBadStrictDecimal: TextTest = (text) =>
  isBadPlainDecimal(text) || /[+-]/.test(text) || /^0[^.]/.test(text);

const isBadWhole: TextTest = (text) => isBadPlainDecimal(text) || text.includes('.');

export const strictDecimal = refuse(isBadStrictDecimal, '您输入的格式不正确，请检查', true);
export const plainDecimal = refuse(isBadPlainDecimal, '您输入格式可能不正确，请重新输入', true);
export const wholeNumber = refuse(isBadWhole, '您输入格式可能不正确，请重新输入', true);

/** Refuses the limit itself too. */
export const below = (limit: number, message: string, typing = false): Rule =>
  refuse((text) => Number(text) >= limit, message, typing);

/** Lets the kind's highest value pass. */
export const upToMaxValue =
  (message: (maxValue: number) => string, typing = false): Rule =>
  ({ text, settings: { maxValue } }) =>
    num.minus(text, maxValue) > 0 ? { message: message(maxValue), typing } : undefined;

export const notNegative =
  (message: () => string): Rule =>
  ({ text }) =>
    text.length > 1 && Number(text) < 0 ? { message: message() } : undefined;
