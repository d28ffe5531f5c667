import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { Loading } from '@/common/component/loading.screen/Loading';
import { CashType } from '@/core/CashType';
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { type Answer, spyOnRequests } from '@/testing/spyOnRequests';
import type { CashierParams, RepaymentParams, ReturnGoodParams } from './amounts/types';
import {
  endUnheardPayment,
  gatheringCashierRequest,
  gatheringRepaymentRequest,
  gatheringReturnGoodRequest,
  orderHaveCashException,
} from './checkoutRequests';

const toast = jest.spyOn(Toast, 'show');
const send = spyOnRequests<Record<string, unknown>>();
const onResult = jest.fn();
const paths = () => send.mock.calls.map(([url]) => url.replace(/^.*-api\//, ''));

beforeEach(() => {
  appBaseConfigInfo.envName = 'local';
  jest.resetAllMocks();
  // The toolkit's clock is a mock, too.
  jest.mocked(performance.now).mockImplementation(Date.now);
  send.mockResolvedValue({ code: 200, data: { orderNo: 'A1', payStatus: 5 } });
});

const cash = (amount: number) => ({ payMethod: 1, amount });
const common = { discountAmount: 1, overchargeAmount: 0, buyerUid: 7 };
const sale: CashierParams = {
  ...common,
  isCredit: false,
  orderNoList: ['A1'],
  speechAmount: 9,
  buyerName: '张三',
  basketVoList: [],
  replenishCreateTime: null,
};

const repayment: RepaymentParams = {
  buyerUid: 7,
  discountAmount: 0,
  prestoreAmount: 0,
  remark: '',
  payMethodAmountList: [],
  basketVoList: [],
};

it.each<[string, Partial<CashierParams>, string, object]>([
  [
    'a sale on credit with a part payment',
    { isCredit: true, isRefund: true, orderNoList: ['A1'], payMethodAmountList: [cash(0), cash(50)] },
    'normalCashier',
    { payMethodAmountList: [cash(50)], prestoreAmount: 0, orderNo: 'A1', orderNoList: ['A1'] },
  ],
  [
    'a sale on credit without one',
    { isCredit: true, orderNo: ' ', orderNoList: ['A1'], payMethodAmountList: [cash(0)] },
    'normalCashier',
    { prestoreAmount: 0, orderNo: 'A1', orderNoList: ['A1'] },
  ],
  [
    'a refund',
    {
      isRefund: true,
      refundPayMethod: 2,
      refundAmount: 8,
      orderNoList: ['A1'],
      payMethodAmountList: [],
    },
    'normalCashier',
    { refundPayMethod: 2, refundAmount: 8, prestoreAmount: 0, orderNo: 'A1', orderNoList: ['A1'] },
  ],
  [
    'a memo order',
    { type: CashType.cashMemo, orderNo: 'M', orderNoList: ['M1'], prestoreAmount: 5 },
    'normalCashier',
    { prestoreAmount: 5, orderNo: 'M1', orderNoList: ['M1'] },
  ],
  [
    'an order change with collected baskets',
    {
      type: CashType.orderChange,
      orderNo: 'A1',
      orderNoList: ['A2'],
      replenishCreateTime: '99',
      basketVoList: [{ basketType: 3, basketCount: '3', basketUnitPrice: '', basketName: '大筐' }],
    },
    'modifyCashier',
    {
      prestoreAmount: 0,
      orderNo: 'A2',
      replenishCreateTime: '99',
      basketVoList: [{ basketType: 3, basketCount: 3, basketUnitPrice: 0, basketName: '大筐' }],
    },
  ],
])('checks out %s', async (_name, params, path, body) => {
  await gatheringCashierRequest({ ...sale, ...params }, '', 'T', onResult);
  expect(paths()).toEqual([`order/v640/${path}`]);
  expect(JSON.parse(JSON.stringify(send.mock.calls[0][2]))).toEqual({ ...common, ...body });
  expect(send.mock.calls[0][3]).toMatchObject({ tokenCheck: 'T' });
  const record = expect.objectContaining({ speechAmount: 9, orderNo: 'A1', payStatus: 5 });
  expect(onResult.mock.calls).toEqual([[true, record]]);
});

const NO_ANSWER = { code: 100002, msg: '网络异常' };
const DONE = { code: 20003, msg: '订单已收银' };

it('takes a checkout whose answer was lost for a success, except for repayments', async () => {
  const goods: ReturnGoodParams = {
    buyerUid: 7,
    buyerName: '张三',
    orderNo: 'R1',
    originOrderNo: '',
    speechAmount: 5,
    payMethodAmountList: [],
  };
  for (const reply of [NO_ANSWER, DONE]) {
    send.mockResolvedValueOnce(reply);
    await gatheringReturnGoodRequest(goods, 'T', onResult);
  }
  expect(paths().slice(1)).toEqual(['order/v650/returnCashier', 'orderPrint/orderPay/R1']);
  expect(onResult).toHaveBeenLastCalledWith(true, { ...goods, orderNo: 'A1', payStatus: 5 });
  const changed = { ...sale, type: CashType.orderChange, orderNo: 'A1', orderNoList: ['A3'] };
  for (const reply of [NO_ANSWER, DONE]) {
    send.mockResolvedValueOnce(reply);
    await gatheringCashierRequest(changed, '', 'T', onResult);
  }
  expect(paths().at(-1)).toBe('orderPrint/orderPay/A3');
  onResult.mockClear();
  send.mockResolvedValueOnce({ code: 200, data: 'T' }).mockResolvedValueOnce(DONE);
  await gatheringRepaymentRequest(1, '王芳', repayment, onResult);
  expect(onResult).not.toHaveBeenCalled();
  expect(toast).toHaveBeenLastCalledWith('订单已收银');
});

const onCredit = { isCredit: true, payMethodAmountList: [] };
const refund = { isRefund: true, refundPayMethod: 1, refundAmount: 9 };
it.each<[string, Partial<CashierParams>, Partial<CashierParams>, boolean]>([
  ['cash, and cash again', { payMethodAmountList: [cash(9)] }, { payMethodAmountList: [cash(9)] }, false],
  [
    'cash, and the same typed once more',
    { payMethodAmountList: [cash(9)], discountAmount: 0 },
    { payMethodAmountList: [{ payMethod: 1, amount: '9.' }], discountAmount: '' },
    false,
  ],
  ['cash, and then put on credit', { payMethodAmountList: [cash(9)] }, onCredit, true],
  ['credit, and then paid', onCredit, { payMethodAmountList: [cash(9)] }, true],
  [
    'cash, and then by another method',
    { payMethodAmountList: [cash(9)] },
    { payMethodAmountList: [{ payMethod: 2, amount: 9 }] },
    true,
  ],
  [
    'two methods, one of which was dropped',
    { payMethodAmountList: [cash(4), { payMethod: 2, amount: 5 }] },
    { payMethodAmountList: [cash(4)] },
    true,
  ],
  ['a refund that became a prepaid balance', refund, { prestoreAmount: 9 }, true],
  ['a refund by another method', refund, { ...refund, refundPayMethod: 2 }, true],
])('knows what to check after a lost answer to %s', async (name, first, second, isTold) => {
  const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
  for (const [params, reply] of [
    [first, NO_ANSWER],
    [second, DONE],
  ] as const) {
    send.mockResolvedValueOnce(reply);
    const order = { type: CashType.orderChange, orderNo: 'A0', orderNoList: [name] };
    await gatheringCashierRequest({ ...sale, ...order, ...params }, '', 'T', onResult);
  }
  expect(onResult).toHaveBeenLastCalledWith(true, expect.anything());
  const notice = { message: '这笔订单此前已收银，请到订单列表核对收款方式' };
  expect(tip.mock.calls).toEqual(isTold ? [[notice]] : []);
});

it.each<[string, Answer[], boolean]>([
  ['one payment', [NO_ANSWER], false],
  ['two payments', [NO_ANSWER, NO_ANSWER], true],
  ['a payment, and a refusal of another one', [NO_ANSWER, { code: 4001, msg: '系统维护中' }], true],
])('an order that is found paid after %s without an answer', async (name, replies, isTold) => {
  const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
  for (const [index, reply] of replies.entries()) {
    send.mockResolvedValueOnce(reply);
    const payMethodAmountList = [cash(9 - index)];
    await gatheringCashierRequest({ ...sale, orderNoList: [name], payMethodAmountList }, '', 'T', onResult);
  }
  endUnheardPayment(name);
  expect(tip).toHaveBeenCalledTimes(isTold ? 1 : 0);
});

it('tells nothing when the first payment hadn’t arrived, and the second is booked as it was entered', async () => {
  const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
  send.mockResolvedValueOnce(NO_ANSWER);
  const order = { ...sale, orderNoList: ['A9'] };
  await gatheringCashierRequest({ ...order, ...onCredit }, '', 'T', onResult);
  await gatheringCashierRequest({ ...order, payMethodAmountList: [cash(9)] }, '', 'T', onResult);
  expect(onResult).toHaveBeenLastCalledWith(true, expect.anything());
  expect(tip).not.toHaveBeenCalled();
});

it.each([
  ['memo order', (no: string) => gatheringCashierRequest({ ...sale, orderNoList: [no] }, '', 'T', onResult)],
  [
    'return',
    (orderNo: string) =>
      gatheringReturnGoodRequest(
        { ...common, buyerName: '', orderNo, originOrderNo: '', speechAmount: 5, payMethodAmountList: [] },
        'T',
        onResult,
      ),
  ],
])(
  'says that somebody else has the money for a %s that this device hasn’t sent before',
  async (name, pay) => {
    const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
    send.mockResolvedValueOnce(DONE);
    await pay(name);
    expect(onResult.mock.calls).toEqual([[false, expect.anything()]]);
    expect(tip.mock.calls).toEqual([[{ message: '该订单已在别处收银，请勿重复收款' }]]);
  },
);

it.each<[string, Answer[], string[]]>([
  ['is accepted', [{ code: 100002 }, { code: 504 }, { code: 200 }, { code: 200 }], ['T1', 'T1', 'T1', 'T2']],
  ['turns out to be booked', [{ code: 504 }, { code: 1001 }, { code: 200 }], ['T1', 'T1', 'T2']],
  // It may still be the first one that is booked.
  [
    'is accepted, whatever else is refused meanwhile',
    [{ code: 100002 }, { code: 4001 }, { code: 4001 }, { code: 200 }, { code: 200 }],
    ['T1', 'T1', 'T1', 'T1', 'T2'],
  ],
  ['is refused at once', [{ code: 4001 }, { code: 200 }], ['T1', 'T2']],
])('repays under the same token until a repayment %s', async (name, replies, expected) => {
  const form = Date.now();
  const tokens = ['T1', 'T2'].map((token) => `${token} ${name}`);
  const sent: unknown[] = [];
  send.mockImplementation(async (url, _method, _body, options) => {
    if (url.includes('idempotent')) return { code: 200, data: tokens.shift() };
    sent.push(options);
    return replies[sent.length - 1];
  });
  for (const _ of replies) await gatheringRepaymentRequest(form, '王芳', repayment, onResult);
  expect(sent).toMatchObject(expected.map((token) => ({ tokenCheck: `${token} ${name}` })));
});

it('tells that only one of several repayments was booked, and what to do if another one was meant', async () => {
  const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
  const booked = { code: 200, data: { currentRepayAmount: '100' } };
  let tokens = 0;
  const repay = async (form: number, amount: number, reply: Answer) => {
    send.mockImplementation(async (url) =>
      url.includes('idempotent') ? { code: 200, data: `repayment ${tokens++}` } : reply,
    );
    const given = { ...repayment, payMethodAmountList: [cash(amount)] };
    await gatheringRepaymentRequest(form, '王芳', given, onResult);
  };
  await repay(11, 100, { code: 100002 });
  await repay(11, 100, booked);
  expect(tip).not.toHaveBeenCalled();
  await repay(12, 100, { code: 100002 });
  await repay(12, 200, booked);
  const told = [{ message: expect.stringMatching(/只入账了一笔还款：100元.*另一笔还款，请重新录入/s) }];
  expect(tip.mock.calls).toEqual([told]);

  await repay(13, 100, { code: 100002 });
  const later = Date.now() + 600_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  // A refusal in between makes the first try no younger.
  await repay(13, 100, { code: 5000 });
  await repay(13, 100, booked);
  jest.mocked(Date.now).mockRestore();
  expect(tip.mock.calls).toEqual([told, told]);
});

it.each<[string, Answer[], unknown[][]]>([
  [
    'finds the order',
    [
      { code: 200, data: 'A1' },
      { code: 200, data: { payStatus: 1 } },
    ],
    [[true, { payStatus: 1 }]],
  ],
  ['knows that there is none', [{ code: 200 }], [[true, {}]]],
  ['is silent when the look-up fails', [{ code: 500 }], []],
  ['is silent when the order can’t be read', [{ code: 200, data: 'A1' }, { code: 500 }], []],
])('by its token it %s', async (_name, answers, expected) => {
  for (const answer of answers) send.mockResolvedValueOnce(answer);
  await orderHaveCashException({}, 'T', onResult);
  await orderHaveCashException({}, '', onResult);
  expect(onResult.mock.calls).toEqual(expected);
});

it('covers the pay screen until a payment that was booked before has been looked up', async () => {
  let wasCovered = false;
  const order = { ...sale, orderNoList: ['A8'] };
  send.mockResolvedValueOnce(NO_ANSWER);
  await gatheringCashierRequest(order, '', 't', onResult);
  send.mockResolvedValueOnce({ code: 20003, msg: '订单已收银' }).mockImplementationOnce(async () => {
    wasCovered = Loading.isShown();
    return { code: 200, data: { orderNo: 'A1' } };
  });
  await gatheringCashierRequest(order, '', 't', onResult);
  expect([wasCovered, Loading.isShown()]).toEqual([true, false]);
});
