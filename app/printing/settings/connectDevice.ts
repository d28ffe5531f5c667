import { wait } from '@/core/wait';

/** A kind of Bluetooth device of which one at most is connected. */
export interface DeviceConnection {
  /** Whether one of its kind is connected; which one, it doesn't tell. */
  getStatus: () => Promise<boolean>;
  connect: (id: string) => unknown;
  disconnect: () => unknown;
  takeTurn: () => () => boolean;
  /** How often a device is asked, every two seconds, before it counts as out of reach. */
  checks: number;
}

const CHECK_INTERVAL = 2000;

/** Whether nothing is connected any more. Phones take a moment for it. */
async function hangUp({ getStatus, disconnect }: DeviceConnection): Promise<boolean> {
  if (!(await getStatus())) return true;
  await disconnect();
  for (let attempt = 0; attempt < 10; attempt += 1) {
    if (!(await getStatus())) return true;
    await wait(200);
  }
  return false;
}

/**
 * Whether the device `id` is connected, and nothing if something else has taken its turn meanwhile. The device that is
 * saved may be connected already; any other would answer for the one that is asked for, so it goes first.
 */
export async function connectDevice(
  connection: DeviceConnection,
  id: string,
  savedId: string | undefined,
): Promise<boolean | undefined> {
  const isMyTurn = connection.takeTurn();
  const isFree = id === savedId || (await hangUp(connection));
  if (!isMyTurn()) return undefined;
  if (!isFree) return false;
  await connection.connect(id);
  for (let check = 1; ; check += 1) {
    const isConnected = await connection.getStatus();
    if (!isMyTurn()) return undefined;
    if (isConnected) return true;
    if (check === connection.checks) break;
    await wait(CHECK_INTERVAL);
  }
  // It might still answer later, and would then pass for the saved one.
  if (id !== savedId) await connection.disconnect();
  return false;
}
