import { cbc } from '@noble/ciphers/aes.js';
import { gzipSync, strToU8 } from 'fflate';
import { RefusalCode } from '@/core/http/RefusalCode';
import { settings } from '@/core/settings';

export type Json = null | boolean | number | string | Json[] | { [name: string]: Json };
export type JsonRecord = Record<string, unknown>;

/**
 * A request that the stall's backend turns down. It travels as an HTTP error status, which the app reports by itself;
 * status 200 is for answers that the cashier has to decide about, with `data` for the decision.
 */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
    readonly status: 200 | 401 | 403 | 404 | 500 = 500,
    readonly data: unknown = null,
  ) {
    super(message);
  }
}

/** A refusal of input that the app should never have sent. */
export function badInput(message: string): Refusal {
  return new Refusal(10001, message);
}

/** A refusal of something that can't be done as things stand: the cashier has to know why. */
export function declined(message: string): Refusal {
  return new Refusal(RefusalCode.WITH_REASON, message);
}

/**
 * A refusal of what had been done before, also if it was undone since. Whoever has sent it without hearing of it learns
 * what has become of it, and may send it anew under another token.
 */
export function doneAlready(message: string): Refusal {
  return new Refusal(RefusalCode.DONE_ALREADY, message, 200);
}

export function envelope(data: unknown): { code: 200; msg: string; data: unknown } {
  return { code: 200, msg: 'success', data: data ?? null };
}

const toBase64 = (bytes: Uint8Array) => Buffer.from(bytes).toString('base64');

/** The form of `data` that a few endpoints answer with: JSON, gzip, Base64, AES-CBC, Base64 twice. */
export function encryptData(data: unknown): string {
  const packed = toBase64(gzipSync(strToU8(JSON.stringify(data))));
  const cipher = cbc(strToU8(settings.cipherKey), strToU8(settings.cipherIv));
  return toBase64(strToU8(toBase64(cipher.encrypt(strToU8(packed)))));
}

export function text(record: JsonRecord, name: string): string {
  const value = record[name];
  if (typeof value === 'string') return value;
  if (typeof value === 'number') return String(value);
  throw badInput(`缺少参数 ${name}`);
}

export function whole(record: JsonRecord, name: string): number {
  const value = Number(record[name]);
  if (record[name] === '' || !Number.isInteger(value)) throw badInput(`参数 ${name} 不是整数`);
  return value;
}
