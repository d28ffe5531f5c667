import { isAndroid, isiOS, isPad } from '../platform/flags';

export { isAndroid, isiOS, isPad };

/*
 * Most tests answer true for a bad text, one that holds a forbidden character. The sets count 16-bit units, so
 * that a character of two units, such as an emoji, is forbidden wherever its halves aren't listed.
 */

const remarkForbidden = /[^\u4e00-\u9fa5\s -:<-[\]-~·—‘’“”…、。《》【】！（），：；？［］｛｝￥]/;
const buyerNameForbidden = /[^0-9A-Za-z\u4e00-\u9fa5—\-·（）+()]/;
const nameForbidden = /[^\u4e00-\u9fa5A-Za-z0-9?-]/;
const goodsNameForbidden = /[^\u4e00-\u9fa5A-Za-z0-9?\-（）]/;
const carNumberForbidden = /[^\u4e00-\u9fa5A-Za-z0-9?._ *#\-/()[\]（）]/;
const outsideCommonText =
  /[^\n\r -~\u0080-\u00be\u2000-\u201f\u2022\u2026\u20ac\u2e80-\ua4cf\uf900-\ufaff\ufe30-\ufe4f\uff00-\uffef]/;
const codeStartForbidden = /^[^\u4e00-\u9fa5A-Za-z0-9_\s]/;
const specialCharacter = /[!"#$%&'()*+,./:;<=>?@[\]^_`{|}~—‘“”…、。【】！，：；？～￥]/;

const singleEmoji =
  /^[\u2100-\u27ff\u2b05-\u2b07\u2934\u2935\u3297-\u3299\u00a9\u00ae\u303d\u3030\u2b55\u2b1c\u2b1b\u2b50]$/;
const KEYCAP = 0x20e3;

const reservedBuyerNames = [
  '临时客户',
  '贵宾客户',
  '临时买家',
  '贵宾买家',
  '临时用户',
  '贵宾用户',
  '临时',
  '贵宾',
];

export const remarkSpeacilChat = (text: string): boolean => remarkForbidden.test(text);

export const buyerNameReg = (text: string): boolean => buyerNameForbidden.test(text);

/** True for a text of digits only. */
export const buyerNameNumberReg = (text: string): boolean => /^[0-9]+$/.test(text);

/** Finds emoji of the older blocks only; `chkEmoji` is the strict test. */
const isEmojiCharacter = (text: string): boolean => {
  if (text.length === 1) return singleEmoji.test(text);
  for (let i = 0; i < text.length; i++) {
    const unit = text.charCodeAt(i);
    const next = text.charCodeAt(i + 1);
    if (unit >= 0xd800 && unit <= 0xdbff) {
      const codePoint = (unit - 0xd800) * 0x400 + (next - 0xdc00) + 0x10000;
      if (codePoint >= 0x1d000 && codePoint <= 0x1f77f) return true;
    } else if (next === KEYCAP) {
      return true;
    }
  }
  return false;
};

const isEmpty = (value: unknown): boolean =>
  !value || (typeof value === 'string' ? !value.trim() : String(value) === '');

/** Blanks count as text here. */
const isEmptyNew = (value: unknown): boolean => !value || String(value) === '';

/** An object that holds nothing but empty texts, empty lists, zeros and objects of that kind. */
export const isEmptyObject = (value: unknown): boolean => {
  if (!value || typeof value !== 'object' || Array.isArray(value)) return false;
  return Object.values(value).every((member) => {
    if (Array.isArray(member)) return member.length === 0;
    return typeof member === 'object' ? isEmptyObject(member) : !member;
  });
};

const chunkArrayInGroups = <Item>(list: readonly Item[], size = 3): (Item | '')[][] => {
  const rows: (Item | '')[][] = [];
  for (let start = 0; start < list.length; start += size) {
    const row: (Item | '')[] = list.slice(start, start + size);
    while (row.length < size) row.push('');
    rows.push(row);
  }
  return rows;
};

let gateOpen = true;
let reopening: ReturnType<typeof setTimeout> | undefined;

/** One gate for the whole app: while it is closed, every action that asks is dropped. */
const callOnceInInterval = (action: () => void, interval = 1000): void => {
  if (!gateOpen) return;
  gateOpen = false;
  clearTimeout(reopening);
  reopening = setTimeout(() => {
    gateOpen = true;
  }, interval);
  action();
};

/** Keeps at most 7 whole digits and 2 decimals; a trailing point stays, so that typing can go on. */
const chkPrice = (text: string): string => {
  const typed = text
    .replace(/[^0-9.]/g, '')
    .replace(/\.{2,}/g, '.')
    .replace(/^\./, '');
  const point = typed.indexOf('.');
  if (point < 0 || point > 7) return typed.slice(0, 7);
  return typed.slice(0, point + 1) + typed.slice(point + 1, point + 3).replace('.', '');
};

export const check = {
  remarkSpeacilChat,

  /** Stricter than the name suggests: full-width parentheses are refused too. */
  nameRegIncluderSpeacialChat: (text?: string | null): boolean => nameForbidden.test(text ?? ''),

  goodsNameRegIncludeSpeacialChat: (text: string): boolean => goodsNameForbidden.test(text),

  carNumberSpeacilChat: (text: string): boolean => carNumberForbidden.test(text),

  phoneReg: (text: string): boolean => /[^0-9+]/.test(text),

  chkEmoji: (text: string): boolean => outsideCommonText.test(text),

  isErrorCode: (text: string): boolean => codeStartForbidden.test(text),

  isContainSpecial: (text: string): boolean => specialCharacter.test(text),

  /** True for a mobile number. */
  isPhoneNumber: (text: string): boolean => /^1[3-9][0-9]{9}$/.test(text),

  isEmojiCharacter,

  /** Names that the system itself gives to buyers without a record. */
  isSpecialBuyerName: (text: string): boolean => reservedBuyerNames.includes(text),

  isEmpty,
  isEmptyNew,

  isNull: (value: unknown): value is null | undefined => value === null || value === undefined,

  blankReg: (value: unknown): boolean => /\s/.test(String(value)),

  hide4PhoneNumber: <Text extends string | null | undefined>(text: Text): Text | string =>
    text ? `${text.slice(0, 3)}****${text.slice(7)}` : text,

  chunkArrayInGroups,
  callOnceInInterval,
  chkPrice,
  isPad,
  isiOS,
  isAndroid,
};
