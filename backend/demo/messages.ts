import type { Books } from '../books';
import { addMessage, messageCodes, tellOfRepayment } from '../messages';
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
  const { buyers } = books;
  const debtors = buyers.filter(({ debts }) => debts.length > 0);
  if (debtors.length === 0) return;
  const { bind, reserveOrder, onlineRepay, sign, serviceRecord, report, unknown } = messageCodes;

  const repay = (amount: number, ago: number, code?: number) => {
    const time = now - ago;
    const buyer = debtors[books.repayments.size % debtors.length];
    tellOfRepayment(books, addPastRepayment(books, buyer, amount, time), time, code);
  };
  const tell = (msgType: number, content: string, ago: number, record: object = {}, buyer = -1) =>
    addMessage(books, { msgType, content, creatTime: now - ago, ...record }, buyers[buyer]);

  const [{ name, phone }] = buyers;
  tell(bind, `买家${name}申请绑定手机号${phone}`, 380 * DAY, {}, 0);
  repay(500, 30 * DAY);
  repay(1200, 27 * DAY);
  repay(86.5, 24 * DAY, onlineRepay);
  tell(serviceRecord, '上门培训已完成，请评价本次服务', 20 * DAY, { orderNo: 'FW5001', sourceUid: '3' });
  repay(300, 16 * DAY);
  tell(unknown, '您有一张新的优惠券', 12 * DAY);
  repay(2000, 9 * DAY, onlineRepay);
  tell(reserveOrder, '在小店下了一笔订单', 6 * DAY, { orderNo: 'XD7001' }, 1);
  tell(report, '您导出的经营业绩已生成，点击查看', 5 * DAY, { messageId: 'YJ9001' });
  tell(sign, '已在赊欠账单上签字', 3 * DAY, { orderNo: 'QZ3001' }, 3);
  repay(640, 30 * HOUR);
  repay(150, 20 * HOUR, onlineRepay);
  tell(reserveOrder, '在小店下了一笔订单', 14 * HOUR, { orderNo: 'XD7002' }, 2);
  for (const message of books.messages.slice(UNREAD)) message.readFlag = true;
}
