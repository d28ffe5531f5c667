/** The version in which the tables are stored; older ones are brought up to it when they are opened. */
export const SCHEMA_VERSION = 19;

interface CellTypes {
  int: number;
  string: string;
  bool: boolean;
}
export type ColumnType = keyof CellTypes;
export type Cell = CellTypes[ColumnType];
export type Row = Record<string, Cell>;

export interface TableSchema {
  readonly name: string;
  readonly primaryKey: string;
  /** Every column is mandatory. */
  readonly properties: Readonly<Record<string, ColumnType>>;
}

export type RowOf<S extends TableSchema> = {
  -readonly [K in keyof S['properties']]: CellTypes[S['properties'][K]];
};

/** The logged-in user: at most one row, with `id` 0. */
export const loginSchema = {
  name: 'LoginSchema',
  primaryKey: 'id',
  properties: {
    id: 'int',
    accessToken: 'string',
    personId: 'int',
    stallId: 'int',
    marketId: 'int',
    phone: 'string',
    name: 'string',
    stallName: 'string',
    shortStallName: 'string',
    marketName: 'string',
    marketTitle: 'string',
    marketType: 'int',
    roles: 'string',
    permissionCodeList: 'string',
    type: 'int',
    shopList: 'string',
    orgId: 'int',
    saleType: 'int',
    businessHours: 'int',
    adminFlag: 'string',
  },
} as const satisfies TableSchema;

/** Half-filled forms, one row per form; `data` is the JSON text of values and validity. */
export const formSchema = {
  name: 'FormSchema',
  primaryKey: 'form',
  properties: { form: 'string', data: 'string' },
} as const satisfies TableSchema;

export const accountShareSchema = {
  name: 'AccountShareSchema',
  primaryKey: 'data',
  properties: { data: 'string' },
} as const satisfies TableSchema;

/** Parked carts, one row per cart, each owned by a person in a stall. */
export const shopSchema = {
  name: 'ShopSchema',
  primaryKey: 'timestamp',
  properties: {
    timestamp: 'int',
    personId: 'int',
    stallId: 'int',
    data: 'string',
    buyerData: 'string',
    saleManager: 'string',
    active: 'bool',
  },
} as const satisfies TableSchema;

export const cashTokenSchema = {
  name: 'CashTokenSchema',
  primaryKey: 'token',
  properties: { token: 'string', data: 'string' },
} as const satisfies TableSchema;

export const configSchema = {
  name: 'ConfigSchema',
  primaryKey: 'configKey',
  properties: { configKey: 'string', configValue: 'string' },
} as const satisfies TableSchema;

export type LoginRow = RowOf<typeof loginSchema>;
export type FormRow = RowOf<typeof formSchema>;
export type AccountShareRow = RowOf<typeof accountShareSchema>;
export type ShopRow = RowOf<typeof shopSchema>;
