/*
 * Writes messages into a stall's books. `addMessage` fills in the common fields and puts the
 * message first; `tellOfRepayment` builds on it and skips a repayment that already has its
 * message.
 */
import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import { repaidAmount } from '../orders/settlement';
import type { Buyer, Repayment } from '../records';
import { type Message, messageCodes } from './Message';

type Telling = Pick<Message, 'msgType' | 'content' | 'creatTime'> & Partial<Message>;

/** Puts a message on top of the list. */
export function addMessage(books: Books, telling: Telling, buyer?: Buyer): void {
  // The telling is spread last, so its fields win over the defaults and the buyer's. The id is the
  // new length, 5 after four messages, and stays unique only while no message is ever removed.
  books.messages.unshift({
    id: books.messages.length + 1,
    readFlag: false,
    personId: buyer?.personId,
    personName: buyer?.name,
    personPhone: buyer?.phone,
    ...telling,
  });
}

/** Once for each repayment, however often it is submitted. */
export function tellOfRepayment(
  books: Books,
  { uuid, buyerUid, settled }: Repayment,
  creatTime: number,
  msgType: number = messageCodes.repay,
): void {
  // Compares numbers across all kinds, so a repayment told of as `onlineRepay` isn't told of again
  // as `repay`.
  if (books.messages.some(({ orderNo }) => orderNo === uuid)) return;
  const content = `还款${sumOf(settled, repaidAmount)}元`;
  addMessage(books, { msgType, content, creatTime, orderNo: uuid }, books.buyersById.get(buyerUid));
}
