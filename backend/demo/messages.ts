import { num } from '../../app/core/num';
import type { Books } from '../books';
import { addMessage, messageCodes, tellOfRepayment } from '../messages';
import type { Buyer, Repayment } from '../records';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const WECHAT = 2;
const CASH = 1;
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
    title: '春节期间客服时间调整通知',
    createTime: now - 2 * DAY,
    paragraphs: ['春节期间，客服时间调整为每天 6:00 至 20:00。', '紧急问题请拨打客服电话，我们会尽快处理。'],
  },
  {
    id: 31,
    title: '新版本支持蓝牙秤自动读重',
    createTime: now - 40 * DAY,
    paragraphs: ['连接蓝牙秤后，开单时会自动填入重量。', '请在「连接打印机/蓝牙秤」里连接。'],
  },
];

/** Part of what a buyer owed: what is still open now came to more before. */
function bookRepayment(books: Books, buyer: Buyer, time: number, payMethod: number): Repayment {
  const [debt] = buyer.debts;
  const amount = num.round(num.divide(debt.amount, 4), 0);
  const payMethodAmountList = [{ payMethod, amount }];
  const repayment: Repayment = {
    uuid: `HK${buyer.personId}-${books.repayments.size + 1}`,
    buyerUid: buyer.personId,
    time,
    payMethodAmountList,
    discountAmount: 0,
    basketVoList: [],
    refundAmount: 0,
    refundPayMethod: CASH,
    prestoreAmount: 0,
    settled: [{ orderNo: debt.orderNo, discountAmount: 0, payMethodAmountList }],
    createUid: 0,
    remark: '',
    idempotentToken: '',
    debts: [{ ...debt, amount: num.plus(debt.amount, amount) }],
    beforeCreditAmount: num.plus(buyer.creditAmount, amount),
    remainPrestoreAmount: buyer.prestoreAmount,
  };
  books.repayments.set(repayment.uuid, repayment);
  return repayment;
}

/** Two pages of messages, with each kind among them. The latest are unread. */
export function fillMessages(books: Books, now: number): void {
  const [first, second, third] = books.buyers;
  if (!third) return;
  const debtors = books.buyers.filter(({ debts }) => debts.length > 0);
  const { bind, reserveOrder, sign, serviceRecord, report, unknown } = messageCodes;
  const repaid = (index: number, creatTime: number, payMethod = CASH) => {
    const debtor = debtors[index % debtors.length];
    const code = payMethod === CASH ? messageCodes.repay : messageCodes.onlineRepay;
    tellOfRepayment(books, bookRepayment(books, debtor, creatTime, payMethod), creatTime, code);
  };

  addMessage(
    books,
    {
      msgType: bind,
      content: `买家${second.name}申请绑定手机号${second.phone}`,
      creatTime: now - 380 * DAY,
    },
    second,
  );
  for (const index of [0, 1, 2, 3]) repaid(index, now - (30 - 2 * index) * DAY);
  addMessage(books, {
    msgType: serviceRecord,
    content: '上门培训已完成，请对本次服务评价',
    creatTime: now - 20 * DAY,
    orderNo: 'FW5001',
    sourceUid: '3',
  });
  addMessage(books, { msgType: unknown, content: '您有一张新的优惠券', creatTime: now - 12 * DAY });
  repaid(4, now - 9 * DAY, WECHAT);
  addMessage(
    books,
    { msgType: reserveOrder, content: '在小店下了一笔订单', creatTime: now - 6 * DAY, orderNo: 'XD7001' },
    first,
  );
  addMessage(books, {
    msgType: report,
    content: '您导出的经营业绩已生成，点击查看',
    creatTime: now - 5 * DAY,
    messageId: 'YJ9001',
  });
  addMessage(
    books,
    { msgType: sign, content: '已在赊欠账单上签字', creatTime: now - 3 * DAY, orderNo: 'QZ3001' },
    debtors[1],
  );
  repaid(5, now - 30 * HOUR);
  repaid(6, now - 20 * HOUR, WECHAT);
  addMessage(
    books,
    { msgType: reserveOrder, content: '在小店下了一笔订单', creatTime: now - 14 * HOUR, orderNo: 'XD7002' },
    third,
  );
  for (const message of books.messages.slice(UNREAD)) message.readFlag = true;
}
