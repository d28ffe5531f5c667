import type { Cell, Row, TableSchema } from './schemas';

/**
 * One `column = value`, up to the next " AND column =" or the end. A text value may hold quotes: escaped
 * ones always belong to it, bare ones as long as what follows them doesn't read as the next condition.
 */
const CONDITION =
  /\s*(\w+)\s*=\s*(?:"((?:\\[\s\S]|[^\\])*?)"|(-?\d+)|(true|false))(?:\s+AND(?=\s+\w+\s*=)|\s*$)/iy;

function readValue(text?: string, number?: string, flag?: string): Cell {
  if (text !== undefined) return text.replace(/\\(["\\])/g, '$1');
  return number !== undefined ? Number(number) : flag?.toLowerCase() === 'true';
}

/** The test behind a filter text such as `personId = 5 AND active = true`. */
export function parseFilter(schema: TableSchema, filter: string): (row: Row) => boolean {
  const conditions: [column: string, value: Cell][] = [];
  CONDITION.lastIndex = 0;
  do {
    const match = CONDITION.exec(filter);
    if (!match) throw new Error(`${schema.name}: the filter can't be read`);
    const [, column, text, number, flag] = match;
    if (!Object.hasOwn(schema.properties, column)) throw new Error(`${schema.name} has no column ${column}`);
    conditions.push([column, readValue(text, number, flag)]);
  } while (CONDITION.lastIndex < filter.length);
  return (row) => conditions.every(([column, value]) => row[column] === value);
}

/** The filter text for rows with these values. Use it wherever a value isn't a constant of the code. */
export function filterFor(values: Readonly<Record<string, Cell>>): string {
  return Object.entries(values)
    .map(([column, value]) => {
      const written = typeof value === 'string' ? `"${value.replace(/["\\]/g, '\\$&')}"` : String(value);
      return `${column} = ${written}`;
    })
    .join(' AND ');
}
