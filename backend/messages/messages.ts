import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import { repaidAmount } from '../orders/settlement';
import type { Buyer, Repayment } from '../records';

/** What a message is about. The app learns from the stall's configuration which code means what. */
export const messageCodes = {
  bind: 11,
  repay: 12,
  reserveOrder: 13,
  onlineRepay: 14,
  sign: 15,
  serviceRecord: 16,
  report: 17,
  /** The configuration has no entry for it, as for a kind that only later versions of the app know. */
  unknown: 99,
} as const;

/** An entry of the message centre, with the fields as the app reads them. */
export interface Message {
  id: number;
  msgType: number;
  readFlag: boolean;
  /** The buyer that it is about; missing for what the stall is told itself. */
  personId?: number;
  personName?: string;
  personPhone?: string;
  content: string;
  creatTime: number;
  /** The record that it leads to. */
  orderNo?: string;
  sourceUid?: string;
  messageId?: string;
}

type Telling = Pick<Message, 'msgType' | 'content' | 'creatTime'> & Partial<Message>;

/** Puts a message on top of the list. */
export function addMessage(books: Books, telling: Telling, buyer?: Buyer): void {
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
  if (books.messages.some(({ orderNo }) => orderNo === uuid)) return;
  const content = `还款${sumOf(settled, repaidAmount)}元`;
  addMessage(books, { msgType, content, creatTime, orderNo: uuid }, books.buyersById.get(buyerUid));
}
