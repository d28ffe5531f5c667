import { randomInt } from 'node:crypto';
import { declined, Refusal } from '../protocol';

const LIFETIME = 10 * 60_000;
const MOST_WRONG_TRIES = 5;
/** As long as the app lets people wait for the next code anyway. */
const PAUSE = 60_000;

/** By phone number. */
export type SmsCodes = Map<string, { code: string; expires: number; wrongTries: number }>;

export function sendSmsCode(codes: SmsCodes, phone: string, now: number, log: (line: string) => void): void {
  const earlier = codes.get(phone);
  // A new code doesn't make new tries: they would soon find it.
  const wrongTries = earlier && earlier.expires > now ? earlier.wrongTries : 0;
  if (wrongTries >= MOST_WRONG_TRIES) throw declined('验证码错误次数过多，请稍后再试');
  const code = String(randomInt(0, 10_000)).padStart(4, '0');
  codes.set(phone, { code, expires: now + LIFETIME, wrongTries });
  log(`短信验证码 / SMS code for ${phone}: ${code}`);
}

export function checkSmsCode(codes: SmsCodes, phone: string, code: string, now: number): void {
  const sent = codes.get(phone);
  if (!sent || sent.expires <= now || sent.wrongTries >= MOST_WRONG_TRIES) {
    throw new Refusal(10003, '验证码已过期，请重新获取');
  }
  if (sent.code === code) return;
  sent.wrongTries += 1;
  if (sent.wrongTries >= MOST_WRONG_TRIES) sent.expires = now + PAUSE;
  throw new Refusal(10003, '验证码错误');
}
