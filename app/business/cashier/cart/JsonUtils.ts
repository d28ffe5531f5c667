type Entries<T> = Iterable<readonly [string, T]>;

/** A plain object for a map, without anything inherited: a key may have any name. */
const mapToObj = <T>(map: Entries<T>): Record<string, T> => {
  const record: Record<string, T> = Object.create(null);
  for (const [key, value] of map) record[key] = value;
  return record;
};

const objToMap = <T>(record: Record<string, T>): Map<string, T> => new Map(Object.entries(record));

const stringToJson = <T = unknown>(text: string): T => JSON.parse(text);
const jsonToString = (value: unknown): string => JSON.stringify(value);

/** Maps are stored as plain objects; their keys come back as texts. */
export const JsonUtils = {
  stringToJson,
  jsonToString,
  mapToJsonStr: (map: Entries<unknown>): string => jsonToString(mapToObj(map)),
  jsonStrToMap: <T = unknown>(text: string): Map<string, T> =>
    objToMap(stringToJson<Record<string, T>>(text)),
  mapToObj,
  objToMap,
};
