/*
 * Checks that an addition left without an answer is forgotten when the user changes stall while it
 * is under way.
 */
import { dropAllOfStall } from '@/login/dropWithStall';
import { UserInfoManager } from '@/login/UserInfoManager';
import { addOnce } from './addOnce';
import { createNoAnswerResult } from './http/httpClient';

test('what was added in one stall without an answer is no matter of the next one', async () => {
  const user = UserInfoManager.getInstance();
  user.setUserInfo({ stallId: 1, personId: 5 });
  const supplier = { kind: 'supplier', entered: { name: '王建军' }, find: () => ({}) } as const;
  const list = jest.fn(async () => ({ code: 200 as const, data: null }));
  // The stall changes inside the call, after `addOnce` has taken its login ticket.
  const add = async () => {
    user.setUserInfo({ stallId: 2, personId: 5 });
    dropAllOfStall();
    return createNoAnswerResult();
  };
  await addOnce({ ...supplier, add, list });
  const refuse = async () => ({ code: 4001 as const, msg: '货主已存在' });
  const reply = await addOnce({ ...supplier, add: refuse, list });
  // Had the first try been remembered, the refusal would have asked `list`, and `find` would have
  // turned it into a success.
  expect([reply.code, list.mock.calls.length]).toEqual([4001, 0]);
});
