import { storage } from '@/platform/storage';
import { completedRow } from './rows';
import { type Cell, loginSchema, type Row, SCHEMA_VERSION, shopSchema, type TableSchema } from './schemas';

type Rows = ReadonlyMap<Cell, Row>;

/**
 * The tables read so far, each with the text it stands in. Several table objects may stand on one table, and in a
 * browser another tab may have written to it since: then the text is another one.
 */
const held = new Map<string, { text: string | undefined; rows: Rows }>();

const keyOf = (schema: TableSchema) => `localTable.${schema.name}`;

interface StoredTable {
  version: number;
  rows: Record<string, unknown>[];
}

function parseTable(schema: TableSchema, text: string | undefined): StoredTable | undefined {
  if (!text) return undefined;
  try {
    const stored: Partial<StoredTable> | null = JSON.parse(text);
    if (Array.isArray(stored?.rows)) return { version: Number(stored.version), rows: stored.rows };
  } catch {
    // Falls through: a text that is no JSON is as unreadable as one without rows.
  }
  // Throwing here would keep the app from ever starting again.
  console.warn(`${schema.name} can't be read and starts empty`);
  return undefined;
}

/** A cart from before carts had owners belongs to whoever is logged in on the device. */
function olderDefaults(schema: TableSchema): Readonly<Record<string, unknown>> {
  if (schema.name !== shopSchema.name) return {};
  const [login] = readRows(loginSchema).values();
  // A cart's key may be any number but 0, which stands for "no cart".
  return { timestamp: 1, personId: login?.personId, stallId: login?.stallId };
}

/** Brings rows of an older version to the present columns without dropping any. */
function upgraded(schema: TableSchema, older: StoredTable['rows']): Rows {
  const defaults = olderDefaults(schema);
  const rows = new Map<Cell, Row>();
  for (const record of older) {
    const row = completedRow(schema, { ...defaults, ...record });
    let key = row[schema.primaryKey];
    while (typeof key === 'number' && rows.has(key)) {
      key += 1;
    }
    rows.set(key, { ...row, [schema.primaryKey]: key });
  }
  return rows;
}

export function readRows(schema: TableSchema): Rows {
  const text = storage.getText(keyOf(schema));
  const known = held.get(schema.name);
  if (known && known.text === text) return known.rows;
  const stored = parseTable(schema, text);
  if (stored && stored.version !== SCHEMA_VERSION) {
    const rows = upgraded(schema, stored.rows);
    writeRows(schema, rows);
    return rows;
  }
  const rows = new Map(
    stored?.rows.map((record) => {
      const row = completedRow(schema, record);
      return [row[schema.primaryKey], row];
    }),
  );
  held.set(schema.name, { text, rows });
  return rows;
}

/** Replaces the whole table in one write; when that fails, the old rows stay. */
export function writeRows(schema: TableSchema, rows: Rows): void {
  const text = JSON.stringify({ version: SCHEMA_VERSION, rows: [...rows.values()] });
  storage.setText(keyOf(schema), text);
  held.set(schema.name, { text, rows });
}
