/*
 * Plays the push service for a phone. `answerPush` reads a kind and the phone's aliases, and
 * `push` finds the membership that one of the aliases stands for. The happening of that kind then
 * acts on that stall's books or the shared notices, where it has anything to change, and returns
 * the push that tells of it. Refusals on the way become a plain 400 answer.
 */
import { createHash } from 'node:crypto';
import { num } from '@/core/num';
import type { Books } from '../books';
import { repayByPhone } from '../demo/repayments';
import { openBooks } from '../openBooks';
import { badInput, type JsonRecord, Refusal } from '../protocol';
import type { Buyer } from '../records';
import type { BackendState } from '../state';
import { messageCodes } from './Message';
import { addMessage, tellOfRepayment } from './messages';

/** A push in the form in which an Android phone gets it. */
interface Push {
  event: 'message' | 'notification';
  record: JsonRecord;
}

interface Receiver {
  state: BackendState;
  books: Books;
  phone: string;
  now: number;
}

/**
 * The fields travel as a JSON string inside the record, so the receiver has to parse `content`
 * separately.
 */
const silent = (fields: object): Push => ({
  event: 'message',
  record: { content: JSON.stringify(fields) },
});

/**
 * `data` is encoded twice, as text inside the text of `extra`: `{ id: 33 }` arrives as the string
 * `{"id":33}`. Without data the key drops out, as `JSON.stringify` omits `undefined`.
 */
const notification = (title: string, summary: string, type: string, data?: object): Push => ({
  event: 'notification',
  record: {
    title,
    summary,
    extra: JSON.stringify({ type: `messageCenter_${type}`, data: data && JSON.stringify(data) }),
  },
});

function find(buyers: readonly Buyer[], isMeant: (buyer: Buyer, index: number) => boolean): Buyer {
  const buyer = buyers.find(isMeant);
  if (!buyer) throw badInput('商行没有这样的买家');
  return buyer;
}

/** What happens in the stall's name before the push tells of it. */
const happenings: Record<string, (receiver: Receiver) => Push> = {
  repay({ books, now }) {
    // Only a buyer with a debt will do, as the next line reads `debts[0]`.
    const buyer = find(books.buyers, ({ debts }) => debts.length > 0);
    // Pays at most 100 and never more than the first debt: 60 of a debt of 60, 100 of one of 250.
    const amount = Math.min(buyer.debts[0].amount, 100);
    tellOfRepayment(books, repayByPhone(books, buyer, amount, now), now, messageCodes.onlineRepay);
    return notification('还款提醒', `${buyer.name}还款${num.thousands(amount)}元`, 'repay');
  },
  reserveOrder({ books, now }) {
    // Every such order adds a message, so the next push moves on to the next buyer: with 30
    // buyers, 64 messages give index 4 and 65 give index 5.
    const buyer = find(books.buyers, (_, index) => index === books.messages.length % books.buyers.length);
    addMessage(
      books,
      {
        msgType: messageCodes.reserveOrder,
        content: '在小店下了一笔订单',
        creatTime: now,
        orderNo: `XD${now}`,
      },
      buyer,
    );
    return notification('小店订单提醒', `${buyer.name}在小店下了一笔订单`, 'reserveOrder');
  },
  systemNotice({ state, now }) {
    // Counts on a first notice being there and having the highest id: after 32 comes 33. The new
    // one goes in front, which keeps this true for the next push.
    const id = state.systemNotices[0].id + 1;
    const title = '今晚 23:00 至 23:30 系统升级';
    state.systemNotices.unshift({
      id,
      title,
      createTime: now,
      paragraphs: ['升级期间请不要开单，给您带来不便，敬请谅解。'],
    });
    return notification('系统公告', title, 'systemNotice', { id });
  },
  otherDevice: ({ phone, now }) => silent({ code: 6011, phone, lastLoginTime: now }),
  feesChanged: () => silent({ type: 'finishConfig' }),
  staffChanged: () => silent({ type: 'OFFLINE', data: '您的员工信息已变更' }),
};

const digest = (text: string) => createHash('md5').update(text).digest('hex');

/** Finds out whose phone it is by its aliases: nobody gets a push before login. */
function push(state: BackendState, kind: string, aliases: readonly string[], now: number): Push {
  for (const { personId, phone, memberships } of state.people) {
    for (const { stallId } of memberships) {
      // The alias binds stall and person together, so somebody with several memberships gets the
      // push for the stall whose digest the phone has sent.
      if (!aliases.includes(digest(`${stallId}_${personId}_messageCenter`))) continue;
      // `Object.hasOwn` keeps inherited names such as `toString` from passing as a kind.
      if (!Object.hasOwn(happenings, kind)) throw badInput(`没有这种推送：${kind}`);
      // Opening the books may fill them for the first time; the same `now` serves for that and for
      // the happening.
      return happenings[kind]({ state, books: openBooks(state, stallId, now), phone, now });
    }
  }
  throw badInput('手机还没有登录，收不到推送');
}

/** The push service for the page around the phone, which hands the push over. */
export async function answerPush(state: BackendState, request: Request): Promise<Response> {
  const { kind, aliases } = await request.json();
  try {
    // Aliases come as one text with commas. An empty text splits into one empty alias, which
    // equals no digest and ends in the refusal.
    return Response.json(push(state, String(kind), String(aliases).split(','), Date.now()));
  } catch (error) {
    // Anything but a refusal is an error in the program and is passed on, not shown as a 400.
    if (!(error instanceof Refusal)) throw error;
    return new Response(error.message, { status: 400 });
  }
}
