import type { ConfigEntry } from './roleGroup';

/**
 * How one setting is read. Every setting has three answers: what its entry says, what a stall without the entry gets
 * (`missing`), and what holds before any configuration is loaded (`notLoaded`).
 */
export interface Accessor<T> {
  key: string;
  read: (entry: ConfigEntry) => T;
  notLoaded: T;
}

export const isMissing = (entry: ConfigEntry): entry is null | undefined | '' =>
  entry === undefined || entry === null || entry === '';

/** On for "true" and true. */
export const flag = (key: string, missing = false, notLoaded = missing): Accessor<boolean> => ({
  key,
  read: (entry) => (isMissing(entry) ? missing : entry === 'true' || entry === true),
  notLoaded,
});

/** On for the text "true" alone. */
export const strictFlag = (key: string): Accessor<boolean> => ({
  key,
  read: (entry) => entry === 'true',
  notLoaded: false,
});

/** On for the text "1" alone. */
export const oneFlag = (key: string): Accessor<boolean> => ({
  key,
  read: (entry) => entry === '1',
  notLoaded: false,
});

/** On for "1" and true. */
export const oneOrTrueFlag = (key: string): Accessor<boolean> => ({
  key,
  read: (entry) => entry === '1' || entry === true,
  notLoaded: false,
});

/** On for everything but the given text. */
export const flagUnless = (key: string, offText: string): Accessor<boolean> => ({
  key,
  read: (entry) => entry !== offText,
  notLoaded: true,
});

/** "true", "false" or a number, as JSON; off for a text that is none. */
export const jsonFlag = (key: string, notLoaded = false): Accessor<boolean> => ({
  key,
  read: readJsonFlag,
  notLoaded,
});

/** A text with meanings of its own; a boolean counts as it is. */
export const flagForText = (key: string, isOn: (text: string) => boolean): Accessor<boolean> => ({
  key,
  read: (entry) => (typeof entry === 'string' ? entry !== '' && isOn(entry) : entry === true),
  notLoaded: false,
});

export const text = (key: string, missing = ''): Accessor<string> => ({
  key,
  read: (entry) => (isMissing(entry) ? missing : String(entry)),
  notLoaded: missing,
});

/** The text, or false when the entry is none. */
export const textOrOff = (key: string): Accessor<string | false> => ({
  key,
  read: (entry) => (typeof entry === 'string' ? entry : false),
  notLoaded: false,
});

export const jsonRecord = <T extends object>(key: string): Accessor<Partial<T>> => ({
  key,
  read: readJsonRecord<T>,
  notLoaded: {},
});

function parseJson(entry: string, revive?: Parameters<typeof JSON.parse>[1]): unknown {
  try {
    return JSON.parse(entry, revive);
  } catch {
    return undefined;
  }
}

export function readJsonFlag(entry: ConfigEntry): boolean {
  return typeof entry === 'string' ? Boolean(parseJson(entry)) : entry === true;
}

/** Backends write null for what is missing. */
const dropNull = (_: string, value: unknown) => value ?? undefined;

/** The fields of a JSON text; none for a missing entry and for a text that holds no record. */
export function readJsonRecord<T extends object>(entry: ConfigEntry): Partial<T> {
  const record = typeof entry === 'string' ? parseJson(entry, dropNull) : undefined;
  return typeof record === 'object' && record !== null ? (record as Partial<T>) : {};
}
