/** One record as its form has loaded it, as the user has left it there, and as it is stored by now. */
export interface Versions<Value> {
  loaded: Value;
  entered: Value;
  stored: Value;
}

/** The user and somebody else have changed the same thing in different ways. */
export interface Clash {
  /** The name of the field, behind those of the lists and the keys of the rows around it. */
  path: readonly string[];
  /** Nothing where the user has removed the row. */
  entered: unknown;
  /** Nothing where somebody else has. */
  stored: unknown;
}

export interface Merged<Value> {
  /** What is stored, with all that the user has changed. His own entry stands where both have changed something. */
  record: Value;
  clashes: readonly Clash[];
}

/** By what a row of the list of this name is known. Lists whose rows have no key are taken as a whole. */
export type RowKey = (row: Fields, list: string) => string | number | null | undefined;

type Fields = Readonly<Record<string, unknown>>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

const isPlain = (value: unknown): boolean => value === null || typeof value !== 'object';

const fieldsOf = (values: readonly Fields[]) => [...new Set(values.flatMap(Object.keys))];

/** Backends send numbers as texts and leave out what is empty, now so and now so. */
function isSame(a: unknown, b: unknown): boolean {
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((value, index) => isSame(value, b[index]));
  }
  if (isRecord(a) && isRecord(b)) return fieldsOf([a, b]).every((name) => isSame(a[name], b[name]));
  return a === b || (isPlain(a) && isPlain(b) && String(a ?? '') === String(b ?? ''));
}

/**
 * What a form has to save when others may have changed the record since it was loaded: fields that its user hasn't touched
 * stay as they are stored.
 */
export function mergeChanges<Value>(
  versions: Versions<Value>,
  rowKey: RowKey = () => undefined,
): Merged<Value> {
  const clashes: Clash[] = [];

  const mergeRows = ({ loaded, entered, stored }: Versions<ReadonlyMap<string, Fields>>, path: string[]) =>
    [...new Set([...entered.keys(), ...stored.keys()])]
      .map((key) =>
        merge({ loaded: loaded.get(key), entered: entered.get(key), stored: stored.get(key) }, [
          ...path,
          key,
        ]),
      )
      .filter((row) => row !== undefined);

  const keyRows = (list: unknown, name = ''): ReadonlyMap<string, Fields> | undefined => {
    if (!Array.isArray(list) || !list.every(isRecord)) return undefined;
    const rows = new Map(list.map((row) => [String(rowKey(row, name) ?? ''), row]));
    return rows.size === list.length && !rows.has('') ? rows : undefined;
  };

  const merge = ({ loaded, entered, stored }: Versions<unknown>, path: string[]): unknown => {
    if (isSame(entered, loaded)) return stored;
    if (isSame(stored, loaded) || isSame(stored, entered)) return entered;
    if (isRecord(entered) && isRecord(stored)) {
      const before = isRecord(loaded) ? loaded : {};
      return Object.fromEntries(
        fieldsOf([stored, entered]).map((name) => [
          name,
          merge({ loaded: before[name], entered: entered[name], stored: stored[name] }, [...path, name]),
        ]),
      );
    }
    const [before, mine, theirs] = [loaded ?? [], entered, stored].map((list) => keyRows(list, path.at(-1)));
    if (before && mine && theirs) return mergeRows({ loaded: before, entered: mine, stored: theirs }, path);
    clashes.push({ path, entered, stored });
    return entered;
  };

  const record = merge(versions, []) as Value;
  return { record, clashes };
}
