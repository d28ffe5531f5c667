import { parseFilter } from './filter';
import { checkedRow } from './rows';
import type { RowOf, TableSchema } from './schemas';
import { readRows, writeRows } from './storedTables';

export { filterFor } from './filter';
export {
  accountShareSchema,
  cashTokenSchema,
  configSchema,
  formSchema,
  loginSchema,
  shopSchema,
} from './schemas';

/**
 * One table of the device's local database. Reads and writes are synchronous, and each write is stored as
 * a whole or not at all. Rows are handed out as copies: changing one changes nothing in the table.
 */
export class BaseDB<S extends TableSchema> {
  constructor(protected readonly schema: S) {}

  /** Adds a row; refuses a key that is taken. */
  createByObj(row: RowOf<S>): void {
    this.put(row, false);
  }

  /** Adds a row or replaces the one with the same key. */
  updateDataByObj(row: RowOf<S>): void {
    this.put(row, true);
  }

  loadAll(): RowOf<S>[] {
    return [...readRows(this.schema).values()].map((row) => ({ ...row }) as RowOf<S>);
  }

  /** The rows for a filter such as `personId = 5 AND active = true`; `filterFor` writes one from values. */
  loadByConditions(filter: string): RowOf<S>[] {
    const matches = parseFilter(this.schema, filter);
    return this.loadAll().filter(matches);
  }

  /** The rows are gone when this returns; the promise only tells so. */
  removeAllData(): Promise<true> {
    writeRows(this.schema, new Map());
    return Promise.resolve(true);
  }

  removeDataByConditions(filter: string): void {
    const matches = parseFilter(this.schema, filter);
    const rows = [...readRows(this.schema)].filter(([, row]) => !matches(row));
    writeRows(this.schema, new Map(rows));
  }

  private put(record: RowOf<S>, replace: boolean): void {
    const row = checkedRow(this.schema, record);
    const key = row[this.schema.primaryKey];
    const rows = new Map(readRows(this.schema));
    if (!replace && rows.has(key)) {
      throw new Error(`${this.schema.name} already has a row with this ${this.schema.primaryKey}`);
    }
    writeRows(this.schema, rows.set(key, row));
  }
}
