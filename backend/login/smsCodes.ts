import { randomInt } from 'node:crypto';
import { Refusal } from '../protocol';

const LIFETIME = 10 * 60_000;

/** By phone number. */
export type SmsCodes = Map<string, { code: string; expires: number }>;

export function sendSmsCode(codes: SmsCodes, phone: string, now: number, log: (line: string) => void): void {
  const code = String(randomInt(0, 10_000)).padStart(4, '0');
  codes.set(phone, { code, expires: now + LIFETIME });
  log(`短信验证码 / SMS code for ${phone}: ${code}`);
}

export function checkSmsCode(codes: SmsCodes, phone: string, code: string, now: number): void {
  const sent = codes.get(phone);
  if (!sent || sent.expires <= now) throw new Refusal(10003, '验证码已过期，请重新获取');
  if (sent.code !== code) throw new Refusal(10003, '验证码错误');
}
