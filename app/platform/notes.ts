import { storage } from './storage';

function attempt<Result>(what: string, key: string, work: () => Result): Result | undefined {
  try {
    return work();
  } catch (error) {
    console.warn(`The note ${key} was not ${what}`, error);
    return undefined;
  }
}

/**
 * What the app likes to remember but can do without. A full or damaged store costs the note and a warning, never the
 * work that it was about.
 */
export const notes = {
  getText: (key: string): string | undefined => attempt('read', key, () => storage.getText(key)),

  setText: (key: string, text: string): void => attempt('kept', key, () => storage.setText(key, text)),

  /** Nothing for a missing note and for one that is no JSON. */
  getRecord: <Value>(key: string): Value | undefined =>
    attempt('read', key, () => JSON.parse(storage.getText(key) ?? 'null') as Value | null) ?? undefined,

  setRecord: (key: string, value: unknown): void => notes.setText(key, JSON.stringify(value)),

  remove: (key: string): void => attempt('removed', key, () => storage.remove(key)),
};
