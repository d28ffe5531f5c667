/** Stands before a null in a list, and never before one in a record. In a text it is found for nothing, which costs little. */
const NULL_IN_LIST = /[[,]\s*null\b/;

const withoutNull = (_name: string, value: unknown): unknown =>
  Array.isArray(value) ? value.filter((entry) => entry !== null) : value;

/**
 * Reads what the backend sends. A list may hold a null where a record got lost: it tells nothing, and whoever goes through
 * the list would trip over it. Throws when the text is no JSON.
 */
export const readJson = (text: string): unknown =>
  JSON.parse(text, NULL_IN_LIST.test(text) ? withoutNull : undefined);
