/*
 * Starts the demo backend from the command line. Options are parsed as the module loads; `main`
 * then checks the counts, builds the backend, starts the server and prints the address with the
 * numbers to log in with. What fails inside `main` ends in the one handler at the bottom, which
 * exits with code 1.
 */
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { createBackend } from './createBackend';
import { MOST_BUYERS } from './demo/buyers';
import { MOST_GOODS, SMALL_STALL_GOODS } from './demo/goods';
import { MOST_ORDERS, WEEK_OF_ORDERS } from './demo/sales';
import { FEW_BUYERS } from './openBooks';
import { startServer } from './server';

const DEFAULT_PORT = 8420;

/**
 * `parseArgs` knows only text and booleans, so numbers have text defaults and are converted below.
 * It throws on unknown options, before `main` runs.
 */
const { values } = parseArgs({
  options: {
    port: { type: 'string', default: String(DEFAULT_PORT) },
    // The size of the demo stalls.
    goods: { type: 'string', default: String(SMALL_STALL_GOODS) },
    buyers: { type: 'string', default: String(FEW_BUYERS) },
    // Answers as backends do that leave out what they may.
    rough: { type: 'boolean' },
    orders: { type: 'string', default: String(WEEK_OF_ORDERS) },
  },
});
const port = Number(values.port);

function readCount(name: 'goods' | 'buyers' | 'orders', most: number): number {
  const count = Number(values[name]);
  if (Number.isInteger(count) && count >= 0 && count <= most) return count;
  throw new RangeError(`--${name} takes a whole number up to ${most}`);
}

/**
 * Only printed: a change here doesn't change the accounts themselves.
 */
const logins = [
  ['13800000001', '老板 owner, professional edition'],
  ['13800000002', '收银员 cashier of the same stall (…03 to …06: finance, seller, sales clerk, supplier)'],
  ['13800000007', 'owner of two stalls, one of which weighs in 公斤'],
  ['13800000028', 'cashier of the first stall and owner of a mini stall'],
  ['13800000011', 'owner of a mini stall, with the simplified app'],
  ['13800000090', 'cancelled account'],
];

/**
 * Being async, it turns an error from `readCount` into a rejection, which the handler below
 * catches.
 */
async function main() {
  const backend = createBackend({
    log: (line) => console.log(line),
    goods: readCount('goods', MOST_GOODS),
    buyers: readCount('buyers', MOST_BUYERS),
    rough: values.rough ? 0 : undefined,
    orders: readCount('orders', MOST_ORDERS),
  });
  const { address } = await startServer(backend, join(__dirname, '..', 'dist', 'web'), port);
  console.log(`\nThe app is ready:  ${address}\n`);
  for (const [phone, who] of logins) console.log(`  ${phone}  ${who}`);
  console.log('\nEnter a number, tap 获取验证码, and the SMS code appears here. Ctrl+C stops.\n');
}

main().catch((error: NodeJS.ErrnoException) => {
  // A RangeError comes from a bad count or an impossible port such as 70000; its message is enough
  // without the stack.
  if (error.code === 'EADDRINUSE') {
    console.error(`Port ${port} is taken; start on another with: npm start -- --port ${port + 1}`);
  } else console.error(error instanceof RangeError ? error.message : error);
  process.exit(1);
});
