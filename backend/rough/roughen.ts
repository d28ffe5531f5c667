import type { JsonRecord } from '../protocol';
import { type RecordKind, recordKinds } from './recordKinds';

interface Field {
  name: string;
  isList: boolean;
  isDetail: boolean;
}

const readNames = (names = '', isDetail: boolean): Field[] =>
  names
    .split(/\s+/)
    .filter((name) => name !== '')
    .map((name) => ({ name: name.replace('[]', ''), isList: name.endsWith('[]'), isDetail }));

const fieldsByMark = recordKinds.map(({ mark, detail, none }: RecordKind) => ({
  mark,
  fields: [...readNames(detail, true), ...readNames(none, false)],
}));

const isNone = (value: unknown): boolean => !value || (Array.isArray(value) && value.length === 0);

/** Spreads the forms over the fields of one record. */
const shiftOf = (name: string): number => [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);

/** As it is, null, empty or left out: each field of each record of a list takes the next form. */
function wear(record: JsonRecord, { name, isList }: Field, turn: number): void {
  const form = (turn + shiftOf(name)) % 4;
  if (form === 1) record[name] = null;
  if (form === 2) record[name] = isList ? [] : '';
  if (form === 3) delete record[name];
}

/** Whoever's type is a text isn't taken for the stall's administrator, and no right may be missing. */
const strictFields = ['accountType', 'permissionCodeList'];
const LONG_LIST = 20;

function roughenField(name: string, value: unknown, turn: number): unknown {
  if (strictFields.includes(name)) return value;
  if (typeof value === 'number' && (turn + shiftOf(name)) % 3 === 0) return String(value);
  // The settings of fees are records written as texts.
  if (typeof value === 'string' && value.startsWith('{"showName"'))
    return JSON.stringify(roughen(JSON.parse(value), turn));
  return roughen(value, turn);
}

/** In a long list one old record, or one text, lacks what all others have. */
function spoilOne(list: unknown[]): unknown[] {
  if (list.length < LONG_LIST) return list;
  const place = Math.floor(list.length / 2);
  const entry = list[place];
  if (typeof entry === 'string') return list.with(place, null);
  if (typeof entry !== 'object' || entry === null) return list;
  const rare = recordKinds.find(({ mark }) => mark in entry)?.rare;
  return rare ? list.with(place, { ...entry, [rare]: null }) : list;
}

/**
 * Data as backends send it that grew over the years: with null, empty texts and missing fields where there is nothing
 * to tell, and numbers that are texts now and then. The same data and the same `turn` give the same result.
 */
export function roughen(data: unknown, turn: number): unknown {
  if (Array.isArray(data)) return spoilOne(data.map((entry, index) => roughen(entry, turn + index)));
  if (typeof data !== 'object' || data === null) return data;
  const record: JsonRecord = {};
  for (const [name, value] of Object.entries(data)) record[name] = roughenField(name, value, turn);
  for (const { mark, fields } of fieldsByMark) {
    if (!(mark in data)) continue;
    for (const field of fields) {
      if (field.isDetail || isNone(record[field.name])) wear(record, field, turn);
    }
  }
  return record;
}
