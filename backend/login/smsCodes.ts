import { randomInt } from 'node:crypto';
import { Refusal } from '../protocol';

const LIFETIME = 10 * 60_000;
const MOST_WRONG_TRIES = 5;

/** By phone number. */
export type SmsCodes = Map<string, { code: string; expires: number; wrongTries: number }>;

export function sendSmsCode(codes: SmsCodes, phone: string, now: number, log: (line: string) => void): void {
  const code = String(randomInt(0, 10_000)).padStart(4, '0');
  codes.set(phone, { code, expires: now + LIFETIME, wrongTries: 0 });
  log(`短信验证码 / SMS code for ${phone}: ${code}`);
}

export function checkSmsCode(codes: SmsCodes, phone: string, code: string, now: number): void {
  const sent = codes.get(phone);
  if (!sent || sent.expires <= now) throw new Refusal(10003, '验证码已过期，请重新获取');
  if (sent.code === code) return;
  sent.wrongTries += 1;
  if (sent.wrongTries >= MOST_WRONG_TRIES) codes.delete(phone);
  throw new Refusal(10003, '验证码错误');
}
