import type { CashGoodsUnit } from '@/core/api/cashierApi';
import type { Maybe } from '@/core/api/types';
import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { DIGITS, NUMERALS, readSpokenNumber } from './spokenNumber';
import type { AudioGoodsModel } from './state';

/** What one piece of an order says. */
export interface ParsedLine extends AudioGoodsModel {
  saleNumber: number;
  saleWeight: number;
  numberUnit: string;
  weightUnit: string;
  speakUnit: string;
  /** The figure as it was said, before it was turned into the stall's unit. */
  speakNumber: number;
  /** Of goods in parts of a pack: the part that was said. */
  unit?: CashGoodsUnit;
}

const LONGEST_NAME = 20;

/** Chinese keyboards have them, too. */
const wideDigits = /[０-９．]/g;
const brackets = /[()（）[\]{}【】\t ]/g;
const separators = /[,，;；:：?？、。\s]+/;

const number = `[${NUMERALS}]+(?:点儿|点|\\.)?[${DIGITS}]{0,2}`;
const numbers = new RegExp(number, 'g');

// Weights with a half or 两 in them. Patterns that begin greedily find the last one of a piece.
const jinAndHalf = new RegExp(`^(.*[${NUMERALS}])斤半`);
const jinAndLiang = new RegExp(`^(.*[${NUMERALS}])斤([${DIGITS}])两(半?)`);
const onlyLiang = new RegExp(`(${number})两(半?)$`);

/** Writes such weights as decimal numbers of 斤. */
function withDecimalJin(piece: string): string {
  if (jinAndHalf.test(piece)) return piece.replace(jinAndHalf, '$1.5斤');
  if (jinAndLiang.test(piece)) {
    return piece.replace(jinAndLiang, (_, jin, liang, half) => `${jin}.${liang}${half && 5}斤`);
  }
  // 两 is a numeral too: left alone, 三两 would be 32.
  const withoutLiang = piece.replace(onlyLiang, (all, liang, half, start) => {
    if (start === 0) return all;
    return `${num.round(num.divide(num.plus(readSpokenNumber(liang), half ? 0.5 : 0), 10), 2)}斤`;
  });
  return withoutLiang.replaceAll('半', '0.5');
}

/** The last number that has a name before it. */
const findQuantity = (piece: string): RegExpExecArray | undefined =>
  [...piece.matchAll(numbers)].findLast(({ index }) => index > 0);

export const isWeightUnit = (unit: Maybe<string>): boolean => unit === '斤' || unit === '公斤';

function inStallUnit(weight: number, unit: string, stallUnit: string): number {
  if (unit === stallUnit) return weight;
  return num.round(unit === '斤' ? num.divide(weight, 2) : num.times(weight, 2), 2);
}

function parsePiece(piece: string, weightUnit: string): ParsedLine {
  const nothing = { saleNumber: 0, saleWeight: 0, numberUnit: '', weightUnit, speakUnit: '', speakNumber: 0 };
  const quantity = findQuantity(piece);
  if (!quantity) return { productName: piece, ...nothing };

  const [text] = quantity;
  const speakNumber = readSpokenNumber(text);
  const speakUnit = piece.slice(quantity.index + text.length);
  const line = {
    ...nothing,
    productName: piece.slice(0, quantity.index).slice(0, LONGEST_NAME),
    speakUnit,
    speakNumber,
  };
  if (isWeightUnit(speakUnit)) {
    return { ...line, saleWeight: inStallUnit(speakNumber, speakUnit, weightUnit), ruleByNumber: false };
  }
  return { ...line, saleNumber: speakNumber, numberUnit: speakUnit, ruleByNumber: speakUnit !== '' };
}

/** The lines of a spoken or typed order such as 小白菜5斤，娃娃菜10包: a name, a number, a unit. */
export function parse(text: string): ParsedLine[] {
  const weightUnit = configManager.getWeightUnit();
  return text
    .replace(wideDigits, (sign) => sign.normalize('NFKC'))
    .replace(brackets, '')
    .split(separators)
    .filter((piece) => piece !== '')
    .map((piece) => parsePiece(withDecimalJin(piece), weightUnit));
}
