/*
 * Tests how a form's changes are saved over a record that may have changed since it was loaded.
 * `start` builds a saver whose reads give prepared answers, and the function it returns presses
 * save with the entered values. The tests then look at what reached `save`, the question dialog or
 * the toast.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { ApiResult } from '@/core/http/ApiResult';
import { createNoAnswerResult } from '@/core/http/httpClient';
import { UserInfoManager } from '@/login/UserInfoManager';
import { openTestPages } from '@/testing/openTestPages';
import { createSaveChanges } from './saveChanges';

interface Goods {
  name: string;
  price: number;
}

const loaded: Goods = { name: '苹果', price: 3 };
const save = jest.fn(async () => ({ code: 200, data: null }) as const);
const ask = jest.spyOn(Modal, 'showConfirmModal').mockImplementation();
const ok = (data: Goods | null): ApiResult<Goods | null> => ({ code: 200, data });

const start = (...answers: (ApiResult<Goods | null> | 'never')[]) => {
  const read = jest.fn(() => {
    // Answers are used up in order and the last one is repeated, so a single answer serves every
    // read. With 'never' the promise stays pending.
    const answer = answers.length > 1 ? answers.shift() : answers[0];
    return new Promise<ApiResult<Goods | null>>((resolve) => {
      if (answer && answer !== 'never') resolve(answer);
    });
  });
  const saveChanges = createSaveChanges(loaded, read);
  return (entered: Partial<Goods>) =>
    saveChanges({
      entered: { ...loaded, ...entered },
      describe: ({ path }, stored) => `${path}：${stored[path[0] as keyof Goods]}`,
      send: async (request) => void (await request()),
      save,
    });
};

beforeEach(() => jest.clearAllMocks());
afterEach(() => jest.useRealTimers());

it.each<[string, ApiResult<Goods | null>]>([
  ['got no answer', createNoAnswerResult()],
  ['was refused', { code: 4001, msg: '' }],
  ['brought nothing: the backend says itself that it has gone', ok(null)],
])('saves what the form has when the record %s', async (_what, answer) => {
  await start(answer)({ price: 5 });
  // Without a stored record there is nothing to merge, so the entered values go out unchanged and
  // nobody is asked.
  expect(save.mock.calls).toEqual([[{ name: '苹果', price: 5 }]]);
});

it('waits no longer for the record than for one try', async () => {
  jest.useFakeTimers();
  const saved = start('never')({ price: 5 });
  // After 11 seconds the read is still awaited; at 12 it is given up and the form's own values are
  // saved.
  await jest.advanceTimersByTimeAsync(11_000);
  expect(save).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  await saved;
  expect(save).toHaveBeenCalledTimes(1);
});

it('who has decided is only asked about what was changed since', async () => {
  const press = start(
    ok({ name: '红苹果', price: 4 }),
    ok({ name: '脆苹果', price: 4 }),
    ok({ name: '脆苹果', price: 6 }),
  );
  const confirm = async () => {
    ask.mock.lastCall?.[0].pressConfirm?.();
    // pressConfirm doesn't hand back the promise of the new attempt, so this gives its pending
    // steps time to finish.
    await new Promise(setImmediate);
  };
  await press({ price: 5 });
  expect(ask.mock.lastCall?.[0].message).toContain('price：4');
  await confirm();
  // The second read differs from the first only in the name, which the user never touched. So 脆苹果
  // is taken over and the confirmed price of 5 goes out without another question.
  expect(save.mock.calls).toEqual([[{ name: '脆苹果', price: 5 }]]);
  await press({ price: 7 });
  // The stored 6 is neither the loaded 3 nor the 5 sent before, so it is somebody else's change
  // and needs a new question.
  expect(ask.mock.lastCall?.[0].message).toContain('price：6');
});

it('asks nobody who has opened another page meanwhile, but tells him, and asks with the next press', async () => {
  const tell = jest.spyOn(Toast, 'show').mockImplementation();
  const pages = openTestPages('AddBuyerFormPage');
  const press = start(ok({ name: '苹果', price: 4 }));
  const pressed = press({ price: 5 });
  // Opened before the read is awaited, so the answer arrives while the form is out of sight.
  const goBack = pages.open('Message');
  await pressed;
  expect([ask.mock.calls.length, save.mock.calls.length]).toEqual([0, 0]);
  expect(tell.mock.calls).toEqual([['您的修改还没有保存，有人已改为：\nprice：4']]);
  goBack();
  await press({ price: 5 });
  expect(ask).toHaveBeenCalledTimes(1);
});

it('saves nothing in the name of whoever has logged in meanwhile', async () => {
  const press = start(ok(loaded))({ price: 5 });
  // The token changes after the press but before the record has arrived, which is when the login
  // is compared.
  jest.spyOn(UserInfoManager.getInstance(), 'getAccessToken').mockReturnValue('another');
  await press;
  expect(save).not.toHaveBeenCalled();
});
