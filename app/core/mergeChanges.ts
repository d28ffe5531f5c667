/** One record as its form has loaded it, as the user has left it there, and as it is stored by now. */
export interface Versions<Value> {
  loaded: Value;
  entered: Value;
  stored: Value;
  /** What the user has sent before without hearing that it was saved. What is stored may be his own. */
  tried?: readonly Value[];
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
type Rows = ReadonlyMap<string, Fields>;
/** As `Versions`, of any part of the record. */
type Part<Value> = Required<Versions<Value>>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

const isPlain = (value: unknown): boolean => value === null || typeof value !== 'object';

const isEmpty = (value: unknown): boolean => (value ?? '') === '' || value === false;

const fieldsOf = (values: readonly Fields[]) => [...new Set(values.flatMap(Object.keys))];

/**
 * Backends send numbers as texts and leave out what is empty or off, now so and now so. Two texts are the same letter by
 * letter, or `asFigures`: typed as 12.50, one comes back as 12.5.
 */
function isSame(a: unknown, b: unknown, asFigures = false): boolean {
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((value, index) => isSame(value, b[index], asFigures));
  }
  if (isRecord(a) && isRecord(b)) {
    return fieldsOf([a, b]).every((name) => isSame(a[name], b[name], asFigures));
  }
  if (a === b) return true;
  if (!isPlain(a) || !isPlain(b)) return false;
  if (isEmpty(a) || isEmpty(b)) return isEmpty(a) && isEmpty(b);
  const isNumber = asFigures || typeof a === 'number' || typeof b === 'number';
  return (isNumber && Number(a) === Number(b)) || String(a) === String(b);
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

  const keyRows = (list: unknown, name = ''): Rows | undefined => {
    if (!Array.isArray(list) || !list.every(isRecord)) return undefined;
    const rows = new Map(list.map((row) => [String(rowKey(row, name) ?? ''), row]));
    return rows.size === list.length && !rows.has('') ? rows : undefined;
  };

  /** The same part of all versions, one floor below. */
  const below = <Whole>(whole: Part<Whole>, get: (value: Whole) => unknown): Part<unknown> => ({
    loaded: get(whole.loaded),
    entered: get(whole.entered),
    stored: get(whole.stored),
    tried: whole.tried.map(get),
  });

  /** Whether the user has brought the rows into another order. Who hasn't takes that of the others. */
  const hasSorted = ({ loaded, entered }: Part<Rows>): boolean => {
    const before = [...loaded.keys()].filter((key) => entered.has(key));
    return [...entered.keys()].filter((key) => loaded.has(key)).some((key, place) => key !== before[place]);
  };

  const mergeRows = (lists: Part<Rows>, path: readonly string[]) =>
    (hasSorted(lists) ? [lists.entered, lists.stored] : [lists.stored, lists.entered])
      .flatMap((rows) => [...rows.keys()])
      .filter((key, place, keys) => keys.indexOf(key) === place)
      .map((key) =>
        merge(
          below(lists, (rows) => rows.get(key)),
          [...path, key],
        ),
      )
      .filter((row) => row !== undefined);

  const merge = (part: Part<unknown>, path: readonly string[]): unknown => {
    const { loaded, entered, stored, tried } = part;
    const isTouched = [entered, ...tried].some((value) => !isSame(value, loaded));
    if (!isTouched) return stored;
    if (isRecord(entered) && isRecord(stored)) {
      const fields = fieldsOf([stored, entered]).map((name) => {
        const field = below(part, (value) => (isRecord(value) ? value[name] : undefined));
        return [name, merge(field, [...path, name])];
      });
      return Object.fromEntries(fields);
    }
    const lists = below(part, (list) => keyRows(list ?? [], path.at(-1)));
    if ([lists.loaded, lists.entered, lists.stored, ...lists.tried].every((rows) => rows !== undefined)) {
      return mergeRows(lists as Part<Rows>, path);
    }
    if ([loaded, entered, ...tried].some((value) => isSame(value, stored, true))) return entered;
    clashes.push({ path, entered, stored });
    return entered;
  };

  const record = merge({ tried: [], ...versions }, []) as Value;
  return { record, clashes };
}
