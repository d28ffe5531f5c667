import { dropWithStall } from '@/login/dropWithStall';
import { takeLoginTicket } from '@/login/loginTicket';
import type { ApiResult } from './http/ApiResult';
import { answerInTime } from './http/answerInTime';
import { isAnswer } from './http/isAnswer';
import { quietly, tellOfFailure } from './http/tellOfFailure';

interface Newcomer<Added, Present> {
  kind: 'buyer' | 'buyer category' | 'employee' | 'fee item' | 'goods category' | 'sub-buyers' | 'supplier';
  /** All that the user has entered: with something else it is refused as anybody's would be. */
  entered: object;
  add: () => Promise<ApiResult<Added>>;
  /** Asks for those that are there. */
  list: () => Promise<ApiResult<Present>>;
  /** Looks among them for what was entered. */
  find: (present: Present) => NoInfer<Added> | undefined;
}

/** What was sent without an answer, and may be there since. */
const unheard = new Set<string>();
dropWithStall(() => unheard.clear());

/**
 * Adds somebody, or something with a name, that the backend would refuse a second time. Without an answer it may be there
 * all the same: it is looked for, now and when the next try is refused.
 */
export async function addOnce<Added, Present>({
  kind,
  entered,
  add,
  list,
  find,
}: Newcomer<Added, Present>): Promise<ApiResult<Added>> {
  const isSameLogin = takeLoginTicket();
  const key = JSON.stringify([kind, entered]);
  const reply = await quietly(add);
  // Nobody looks for it in another stall, nor hears of it there.
  if (reply.code === 200 || !isSameLogin()) {
    unheard.delete(key);
    return reply;
  }
  if (!isAnswer(reply)) unheard.add(key);
  const present = unheard.has(key) ? await answerInTime(list) : undefined;
  const found = present?.code === 200 ? find(present.data) : undefined;
  if (found) {
    unheard.delete(key);
    return { code: 200, data: found };
  }
  tellOfFailure(reply);
  return reply;
}
