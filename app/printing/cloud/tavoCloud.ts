import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { Maybe } from '@/core/api/types';
import { appContext } from '@/core/context/appContext';
import { withTimeOut } from '@/core/http/httpClient';
import { settings } from '@/core/settings';

// The service that the stalls' net printers belong to. It isn't part of the backend: requests are signed in a way of
// its own and carry no login.

type Command = 'PJDY' | 'ZTCX';

/** What the printer or the service says, as a code of four digits. */
interface CloudReply {
  state?: Maybe<string>;
  status?: Maybe<string>;
}

/** The fields of a receipt that the service lays out by a template of its own. */
export interface CloudTemplate {
  tmpcode: string;
  [field: string]: unknown;
}

const TIME_OUT = 12_000;

function getTavoCloudConfig() {
  const { envName } = appContext.appBaseConfigInfo;
  const { production, test } = settings.cloudPrint;
  return envName === 'portal' || envName === 'prep' ? production : test;
}

/** Seconds since the beginning of 2010 on the clock of the device. */
const cloudTimestamp = (): number => Math.floor((Date.now() - new Date(2010, 0, 1).getTime()) / 1000);

/** Asks once: when the answer is lost, the receipt may lie in the printer already. Nothing means that there was none. */
async function send(command: Command, content: object): Promise<CloudReply | undefined> {
  const { tavoCloudServer, tavoCloudAppid, tavoCloudAppKey } = getTavoCloudConfig();
  const timestamp = cloudTimestamp();
  const signed = `${tavoCloudAppid}${command}${timestamp}${tavoCloudAppKey}`;
  const body = { content, appid: tavoCloudAppid, timestamp, signature: bytesToHex(md5(utf8ToBytes(signed))) };
  try {
    const text = await withTimeOut(TIME_OUT, async (signal) => {
      const response = await fetch(tavoCloudServer + command, {
        method: 'POST',
        headers: { connection: 'keep-alive', 'content-Type': 'application/json' },
        // The service leaves out the line of a missing field, but would print a null.
        body: JSON.stringify(body, (_name, value) => value ?? undefined),
        signal,
      });
      return response.text();
    });
    const reply: unknown = JSON.parse(text);
    return typeof reply === 'object' && reply !== null ? reply : undefined;
  } catch {
    return undefined;
  }
}

/** The state of a printer. */
export async function checkTavoCloudConnectRequest(machineCode: string): Promise<string | undefined> {
  const reply = await send('ZTCX', { pid: machineCode, kind: 'printer' });
  return reply?.state || reply?.status || undefined;
}

/** Prints a receipt and tells how that went. */
export async function tavoCloudRequest(
  machineCode: string,
  { tmpcode, ...paras }: CloudTemplate,
  copies: number,
): Promise<string | undefined> {
  const ticketid = Math.floor(Date.now() / 1000);
  const reply = await send('PJDY', { tmpcode, printid: machineCode, paras, ticketid, copies });
  return reply?.state || undefined;
}
