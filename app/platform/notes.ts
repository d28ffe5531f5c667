import { storage } from './storage';

/** What the store couldn't take. It lasts as long as the app stays open. */
const unkept = new Map<string, string>();

function attempt<Result>(
  what: string,
  key: string,
  work: () => Result,
  otherwise?: Result,
): Result | undefined {
  try {
    return work();
  } catch (error) {
    console.warn(`The note ${key} was not ${what}`, error);
    return otherwise;
  }
}

/**
 * What the app likes to remember but can do without. A full or damaged store costs a warning, and the note once the app
 * is closed, never the work that it was about.
 */
export const notes = {
  /** `otherwise` stands for what can't be read. */
  getText: (key: string, otherwise?: string): string | undefined =>
    unkept.get(key) ?? attempt('read', key, () => storage.getText(key), otherwise),

  setText(key: string, text: string): void {
    unkept.set(key, text);
    attempt('kept', key, () => {
      storage.setText(key, text);
      unkept.delete(key);
    });
  },

  /** Nothing for a missing note and for one that is no JSON. */
  getRecord: <Value>(key: string): Value | undefined =>
    attempt('read', key, () => JSON.parse(notes.getText(key) ?? 'null') as Value | null) ?? undefined,

  setRecord: (key: string, value: unknown): void => notes.setText(key, JSON.stringify(value)),

  remove(key: string): void {
    unkept.delete(key);
    attempt('removed', key, () => storage.remove(key));
  },
};
