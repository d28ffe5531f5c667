import type * as BaseDBModule from './BaseDB';
import type { ShopRow } from './schemas';

const mockEntries = new Map<string, string>();
jest.mock('@/platform/storage', () => ({
  storage: {
    getText: (key: string) => mockEntries.get(key),
    setText: (key: string, value: string) => mockEntries.set(key, value),
  },
}));

/** A new process over what the device has stored. */
function start(): typeof BaseDBModule {
  jest.resetModules();
  return require('./BaseDB');
}

const cart = (timestamp: number, change: Partial<ShopRow> = {}): ShopRow => ({
  timestamp,
  personId: 5,
  stallId: 9,
  data: '{}',
  buyerData: '{}',
  saleManager: '',
  active: false,
  ...change,
});

beforeEach(() => mockEntries.clear());

test('rows outlive the process, and an upsert replaces the row with the same key only', () => {
  const before = start();
  const carts = new before.BaseDB(before.shopSchema);
  carts.createByObj(cart(1));
  carts.createByObj(cart(2));
  carts.updateDataByObj(cart(1, { active: true }));
  carts.loadAll()[1].data = 'changed by a reader';

  const after = start();
  expect(new after.BaseDB(after.shopSchema).loadAll()).toEqual([cart(1, { active: true }), cart(2)]);
});

test('two tabs of a browser keep what the other one stores', () => {
  const [one, other] = [start(), start()].map(({ BaseDB, shopSchema }) => new BaseDB(shopSchema));
  one.createByObj(cart(1));
  expect(other.loadAll()).toEqual([cart(1)]);
  one.createByObj(cart(2));
  other.createByObj(cart(3));
  expect(one.loadAll()).toEqual([cart(1), cart(2), cart(3)]);
});

test.each([
  ['a key that is taken', cart(1, { data: 'second' })],
  ['a missing column', { ...cart(2), buyerData: undefined }],
  ['a value of another type', { ...cart(2), personId: '5' }],
])('a row with %s is refused and changes nothing', (_, row) => {
  const { BaseDB, shopSchema } = start();
  const carts = new BaseDB(shopSchema);
  carts.createByObj(cart(1));
  expect(() => carts.createByObj(row as ShopRow)).toThrow();
  expect(carts.loadAll()).toEqual([cart(1)]);
});

test.each([
  ['personId = 5 AND active = true', [2]],
  ['personId = 5 AND stallId = 9', [1, 2]],
  ['timestamp = 3', [3]],
  ['data = "{}"', [1, 2]],
  ['data = "say "hi" AND go"', [3]],
  ['data = "say "hi" AND go" AND active = false', [3]],
  ['personId = 7', []],
])('%s finds the carts %j', (filter, keys) => {
  const { BaseDB, shopSchema } = start();
  const carts = new BaseDB(shopSchema);
  for (const row of [cart(1), cart(2, { active: true }), cart(3, { personId: 6, data: 'say "hi" AND go' })]) {
    carts.createByObj(row);
  }
  expect(carts.loadByConditions(filter).map((row) => row.timestamp)).toEqual(keys);
  carts.removeDataByConditions(filter);
  expect(carts.loadAll()).toHaveLength(3 - keys.length);
});

test.each(['', 'personId', 'owner = 5', 'personId = 5 OR stallId = 9', 'personId = 5 AND', 'data = "a'])(
  'the filter %j removes nothing but fails',
  (filter) => {
    const { BaseDB, shopSchema } = start();
    const carts = new BaseDB(shopSchema);
    carts.createByObj(cart(1));
    expect(() => carts.removeDataByConditions(filter)).toThrow();
    expect(carts.loadAll()).toHaveLength(1);
  },
);

test('a value that reads like a condition only finds itself', () => {
  const { BaseDB, configSchema, filterFor } = start();
  const table = new BaseDB(configSchema);
  const keys = ['a', 'a" AND configValue = "1', 'a\\', '\\"'];
  for (const configKey of keys) {
    table.createByObj({ configKey, configValue: '1' });
  }
  for (const configKey of keys) {
    expect(table.loadByConditions(filterFor({ configKey })).map((row) => row.configKey)).toEqual([configKey]);
  }
});

test('an upgrade keeps every parked cart and gives those without an owner to the saved login', () => {
  const older = (rows: object[]) => JSON.stringify({ version: 12, rows });
  mockEntries.set('localTable.LoginSchema', older([{ id: 0, personId: 5, stallId: 9 }]));
  mockEntries.set(
    'localTable.ShopSchema',
    older([{ data: 'a' }, { data: 'b' }, { timestamp: '1700000000000', data: 'c', personId: 6, stallId: 8 }]),
  );
  const expected = [
    cart(1, { data: 'a', buyerData: '' }),
    cart(2, { data: 'b', buyerData: '' }),
    cart(1700000000000, { data: 'c', buyerData: '', personId: 6, stallId: 8 }),
  ];
  for (const { BaseDB, shopSchema } of [start(), start()]) {
    expect(new BaseDB(shopSchema).loadAll()).toEqual(expected);
  }
  expect(JSON.parse(mockEntries.get('localTable.ShopSchema') ?? '').version).toBe(19);
});

test('a table that was damaged on the device starts empty instead of keeping the app from starting', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockEntries.set('localTable.LoginSchema', '{"version":19,"ro');
  const { BaseDB, loginSchema } = start();
  expect(new BaseDB(loginSchema).loadAll()).toEqual([]);
});
