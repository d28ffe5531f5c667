/*
 * Gathers small helpers for texts, lists, times and identifiers, most of them bundled in `math`.
 * The two grouping functions share one path: the text of a field gives a letter, `append` collects
 * items under it, and `toSections` sorts the titles. The synchronous one works with whatever
 * conversion is loaded at the moment, while the other waits for it first. Number display groups
 * digits by reversing the text, setting commas and reversing it back.
 */
import dayjs from 'dayjs';
import { check } from './check';
import { getMac } from './getMac';
import { num } from './num';
import { loadPinyin, pinyinInitial } from './pinyin';

export {
  calculateWithCustomOperators,
  OPERATOR,
  splitAtLastOccurrence,
  splitWithOperators,
} from './calculator';

export interface Section<Item> {
  title: string;
  data: Item[];
}

/** Fills up with zeros from the left; a longer text stays whole. */
export const fixedZeroTo4Bit = (value: number | string | null | undefined, width = 0): string =>
  String(value ?? '').padStart(width, '0');

/**
 * Nothing is converted: the text "5" is no integer.
 */
export const Integer = (value: unknown): boolean => Number.isInteger(value);

export const stringReverse = (text: string): string => text.split('').reverse().join('');

/** Sets a comma before every third character, counted from the left. */
export const sanStrJoin = (text: string): string => text.replace(/(.{3})(?=.)/gs, '$1,');

/** Whether a text holds a JSON object or list. */
export const isJson = (value: unknown): boolean => {
  if (typeof value !== 'string') return false;
  try {
    const parsed: unknown = JSON.parse(value);
    // `typeof null` is "object" as well, so the text "null" needs the second check.
    return typeof parsed === 'object' && parsed !== null;
  } catch {
    return false;
  }
};

/** Four random hexadecimal digits. */
const S4 = (): string =>
  Math.floor((1 + Math.random()) * 0x10000)
    .toString(16)
    .slice(1);

const fetchUUID = (): string => `${S4()}${S4()}-${S4()}-${S4()}-${S4()}-${S4()}${S4()}${S4()}`.toUpperCase();

/**
 * Reads own members only. Null and undefined become an empty text, while 0 and false stay as they
 * are.
 */
const filterKey = (item: object, key = 'key'): unknown =>
  (Object.hasOwn(item, key) ? Reflect.get(item, key) : undefined) ?? '';

const textOf = (item: object, key?: string) => String(filterKey(item, key));

const append = <Item>(sections: Map<string, Item[]>, title: string, item: Item) => {
  const data = sections.get(title);
  if (data) data.push(item);
  else sections.set(title, [item]);
};

/**
 * Titles sort by character code: a space, then digits, then capital letters.
 */
const toSections = <Item>(sections: Map<string, Item[]>): Section<Item>[] =>
  [...sections.keys()].sort().map((title) => ({ title, data: sections.get(title) ?? [] }));

/** Sections by pinyin letter, the stall's managers first and symbols last. */
const transformDataToArray = <Item extends object>(list: readonly Item[], key?: string): Section<Item>[] => {
  const sections = new Map<string, Item[]>();
  const symbols: Item[] = [];
  for (const item of list) {
    const text = textOf(item, key);
    // Asked before the text, so a manager without a name still gets his place.
    if (filterKey(item, 'stallManager')) {
      append(sections, ' ', item);
    } else if (text) {
      const letter = pinyinInitial(text.charAt(0));
      if (check.isErrorCode(letter)) symbols.push(item);
      else append(sections, letter, item);
    }
  }
  const result = toSections(sections);
  // Added after the sorting, since "#" would otherwise come before the digits.
  return symbols.length ? [...result, { title: '#', data: symbols }] : result;
};

/** Sections by pinyin letter alone: managers and symbols get no place of their own. */
const asynTransformDataToArray = async <Item extends object>(
  list: readonly Item[],
  key?: string,
): Promise<Section<Item>[]> => {
  // Without the conversion the sections still come out nearly right.
  await loadPinyin().catch((error) => console.warn('The pinyin conversion is missing', error));
  const sections = new Map<string, Item[]>();
  for (const item of list) {
    const text = textOf(item, key);
    // Symbols stay under the title that `pinyinInitial` gives them, and items without a text are
    // left out.
    if (text) append(sections, pinyinInitial(text.charAt(0)), item);
  }
  return toSections(sections);
};

/**
 * The mode of `handleTime` is the index in this list, so an entry put in between would shift the
 * meaning of those behind it.
 */
const timeForms = [
  'YYYY-MM-DD HH:mm:ss',
  'YYYY-MM-DD',
  'HH:mm:ss',
  'MM-DD',
  'HH:mm',
  'MM-DD HH:mm',
  'YYYY-MM-DD HH:mm',
];

const handleTime = (time: number, mode: number): string | undefined => {
  // A mode outside the list finds no form, and the result is undefined.
  const form = timeForms[mode];
  return form && dayjs(time).format(form);
};

const compare =
  <Field extends string>(field: Field) =>
  (a: Record<Field, number>, b: Record<Field, number>): number =>
    a[field] - b[field];

/**
 * Sorts the given list itself, in ascending order, and returns that same list.
 */
const arrSort = <Field extends string, Item extends Record<Field, number>>(
  list: Item[],
  field: Field,
): Item[] => list.sort(compare(field));

/**
 * Threes must be counted from the right: "1234567" turns into "7654321", "765,432,1" and then
 * "1,234,567".
 */
const group = (digits: string) => stringReverse(sanStrJoin(stringReverse(digits)));

/** Groups the whole digits in threes. What is no number shows as "0", a missing value as nothing. */
const digitalThreePointDisplay = (value: unknown): string => {
  if (value === undefined || value === null || typeof value === 'object') return '';
  // The text is kept beside the number, so that decimals show as they were written.
  const text = String(value);
  const amount = Number(text);
  if (Number.isNaN(amount)) return '0';
  const [whole = '', ...fraction] = text.split('.');
  // "0.00" keeps its decimals, while an empty text, which also counts as zero, shows as "0".
  if (amount === 0) return fraction.length ? text : '0';
  // The sign is taken off first: "-123456" would otherwise become "-,123,456".
  const grouped = amount < 0 ? `-${group(whole.slice(1))}` : group(whole);
  return [grouped, ...fraction].join('.');
};

/** The first item for each distinct value of a field. */
const uniqueObject = <Item extends object>(list: readonly Item[], field: string): Item[] => {
  const firsts = new Map<string, Item>();
  for (const item of list) {
    // Values are compared as texts, so 1 and "1" are equal. Items without the field share the
    // empty text, and only the first of them stays.
    const value = textOf(item, field);
    if (!firsts.has(value)) firsts.set(value, item);
  }
  return [...firsts.values()];
};

const sum = (list: readonly number[]): number => list.reduce((total, value) => num.plus(total, value), 0);

/**
 * Returns the new length of the list, or null when nothing was added.
 */
const arrPushNotNull = <Item>(list: Item[], item: Item | null | undefined): number | null =>
  item === null || item === undefined ? null : list.push(item);

export const math = {
  fixedZeroTo4Bit,
  S4,
  fetchUUID,
  filterKey,
  transformDataToArray,
  asynTransformDataToArray,
  handleTime,
  compare,
  arrSort,
  digitalThreePointDisplay,
  uniqueObject,
  sum,
  arrPushNotNull,
  getMac,
};

export default math;
