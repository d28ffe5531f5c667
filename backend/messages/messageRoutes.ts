/*
 * Answers the app's requests for the message list, the unread count, marking as read and the
 * newest system notice. Read flags live on the message objects in the stall's books, and the count
 * and `readAll` share one filter, so after a first `readAll` the count is 0 until another message
 * comes.
 */
import { booksOf, type Call, type Routes, seesBuyers } from '../call';
import { pageOf } from '../common/pageOf';
import { badInput, text, whole } from '../protocol';

/**
 * The array is new but its messages are those of the books, which is why `readAll` can set flags
 * through it.
 */
const unreadOf = (call: Call) => booksOf(call).messages.filter(({ readFlag }) => !readFlag);

function readOne(call: Call): void {
  const id = whole(call.body, 'id');
  const message = booksOf(call).messages.find((candidate) => candidate.id === id);
  if (!message) throw badInput('消息不存在');
  message.readFlag = true;
}

/** A token counts once: its late repetition must not mark what has come since. */
function readAll(call: Call): void {
  // An empty token becomes `undefined`, so that it counts as a missing field and not as a token of
  // its own.
  const token = text({ idempotentToken: call.idempotentToken || undefined }, 'idempotentToken');
  const { readTokens } = booksOf(call);
  if (readTokens.has(token)) return;
  readTokens.add(token);
  for (const message of unreadOf(call)) message.readFlag = true;
}

export const messageRoutes: Routes = {
  'POST main vrnMessage/v408/list': {
    right: seesBuyers,
    answer: (call) => ({ pageList: pageOf(booksOf(call).messages, call.body) }),
  },
  'POST main vrnMessage/readOne': { right: seesBuyers, answer: readOne },
  'POST main vrnMessage/readAll': { right: seesBuyers, answer: readAll },
  'GET saas index/unReadCount': { right: 'everybody', answer: (call) => unreadOf(call).length },
  'GET saas sysNotice/first': {
    right: 'everybody',
    // Relies on the newest notice standing first. Without notices the answer is `undefined`.
    answer: ({ state }) => {
      const [latest] = state.systemNotices;
      return latest && { id: latest.id, title: latest.title, createTime: latest.createTime };
    },
  },
};
