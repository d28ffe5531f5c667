/*
 * Fills a demo stall's books with backdated messages and supplies the notices meant for all
 * stalls. fillMessages goes from the oldest message to the latest: plain ones go straight to
 * addMessage, while a repayment is first booked through addPastRepayment and then told. The books
 * gain real repayments on the way, so a second run would add more of them.
 */
import type { Books } from '../books';
import { type Message, messageCodes } from '../messages/Message';
import { addMessage, tellOfRepayment } from '../messages/messages';
import type { Buyer } from '../records';
import { addPastRepayment } from './repayments';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const UNREAD = 4;

/** An announcement of the service to all stalls. */
export interface SystemNotice {
  id: number;
  title: string;
  createTime: number;
  paragraphs: string[];
}

/** The newest first. */
export const createSystemNotices = (now: number): SystemNotice[] => [
  {
    id: 32,
    title: '客服时间调整通知',
    createTime: now - 2 * DAY,
    paragraphs: ['从下周起，客服时间调整为每天 3:00 至 20:00。', '紧急问题请拨打客服电话，我们会尽快处理。'],
  },
  {
    id: 31,
    title: '开单时可以从蓝牙秤读取重量',
    createTime: now - 40 * DAY,
    paragraphs: ['请在「连接打印机/蓝牙秤」里连接。', '连接后，开单时会自动填入秤上的重量。'],
  },
];

/** Two pages of messages with every kind among them, the latest unread. */
export function fillMessages(books: Books, now: number): void {
  const debtors = books.buyers.filter(({ debts }) => debts.length > 0);
  // Without a debtor, repay would take a remainder by zero. Past this line books.buyers also has a
  // first entry.
  if (debtors.length === 0) return;
  const { bind, reserveOrder, onlineRepay, sign, serviceRecord, report, unknown } = messageCodes;
  const [first, second = first, third = first] = books.buyers;
  const [, signer = first] = debtors;

  // The count of repayments grows with each call, so debtors take turns: with three of them and no
  // earlier repayments, 500 falls to the first, 1200 to the second, 86.5 to the third and 300 to
  // the first again.
  const repay = (ago: number, amount: number, code?: number) => {
    const time = now - ago;
    const buyer = debtors[books.repayments.size % debtors.length];
    tellOfRepayment(books, addPastRepayment(books, buyer, amount, time, code === onlineRepay), time, code);
  };
  const tell = (
    ago: number,
    message: Pick<Message, 'msgType' | 'content'> & Partial<Message>,
    buyer?: Buyer,
  ) => addMessage(books, { creatTime: now - ago, ...message }, buyer);
  const order = (ago: number, orderNo: string, buyer: Buyer) =>
    tell(ago, { msgType: reserveOrder, content: '在小店下了一笔订单', orderNo }, buyer);

  tell(380 * DAY, { msgType: bind, content: `买家${first.name}申请绑定手机号${first.phone}` }, first);
  repay(30 * DAY, 500);
  repay(27 * DAY, 1200);
  repay(24 * DAY, 86.5, onlineRepay);
  const service = { content: '上门培训已完成，请评价本次服务', orderNo: 'FW5001', sourceUid: '3' };
  tell(20 * DAY, { msgType: serviceRecord, ...service });
  repay(16 * DAY, 300);
  tell(12 * DAY, { msgType: unknown, content: '您有一张新的优惠券' });
  repay(9 * DAY, 2000, onlineRepay);
  order(6 * DAY, 'XD7001', second);
  tell(5 * DAY, { msgType: report, content: '您导出的经营业绩已生成，点击查看', messageId: 'YJ9001' });
  tell(3 * DAY, { msgType: sign, content: '已在赊欠账单上签字', orderNo: 'QZ3001' }, signer);
  repay(30 * HOUR, 640);
  repay(20 * HOUR, 150, onlineRepay);
  order(14 * HOUR, 'XD7002', third);
  // This has to come last, as it marks what the list holds by now. The first four entries stay as
  // they are; with four or fewer, slice gives nothing to mark.
  for (const message of books.messages.slice(UNREAD)) message.readFlag = true;
}
