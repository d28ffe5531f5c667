import type { Cell, ColumnType, Row, RowOf, TableSchema } from './schemas';

function fits(type: ColumnType, value: unknown): value is Cell {
  switch (type) {
    case 'int':
      return Number.isSafeInteger(value);
    case 'string':
      return typeof value === 'string';
    case 'bool':
      return typeof value === 'boolean';
  }
}

function toCell(type: ColumnType, value: unknown): Cell {
  switch (type) {
    case 'int': {
      const whole = Math.trunc(Number(value ?? 0));
      return Number.isSafeInteger(whole) ? whole : 0;
    }
    case 'string':
      if (value === undefined || value === null) return '';
      return typeof value === 'object' ? JSON.stringify(value) : String(value);
    case 'bool':
      return value === true || value === 'true' || value === 1;
  }
}

/** The row's own columns; refuses a row that lacks one or has a value of another type. */
export function checkedRow(schema: TableSchema, record: Readonly<Record<string, unknown>>): Row {
  const row: Row = {};
  for (const [column, type] of Object.entries(schema.properties)) {
    const value = record[column];
    if (!fits(type, value)) {
      // Rows hold tokens and phone numbers, so the message names the column only.
      throw new Error(`${schema.name}.${column} must be of type ${type}`);
    }
    row[column] = value;
  }
  return row;
}

/** A row with every column, made from a record that may lack some: absent ones become 0, "" or false. */
export function completedRow<S extends TableSchema>(
  schema: S,
  record: Readonly<Record<string, unknown>>,
): RowOf<S> {
  const row: Row = {};
  for (const [column, type] of Object.entries(schema.properties)) {
    row[column] = toCell(type, record[column]);
  }
  return row as RowOf<S>;
}
