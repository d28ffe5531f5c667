/*
 * Checks what the API functions really send, by replacing `fetch` and reading the recorded calls.
 * A table covers method, service, path and body; the tests after it cover the idempotency token,
 * parallel calls, repeated sending, the time limit and the event log. The mock is shared by all
 * tests and is set anew before each one.
 */
import { appBaseConfigInfo } from '../context/appBaseConfigInfo';
import { appContext } from '../context/appContext';
import { apiService } from './apiService';

// Replies that are no success may want to show something to the user, so toast and dialog are
// replaced by mocks.
jest.mock('@/base/common/components/VRNToast/Toast', () => ({ Toast: { show: jest.fn() } }));
jest.mock('@/base/common/components/VRNDialog/Modal', () => ({ Modal: { showTip: jest.fn() } }));

const fetchMock = jest.fn<Promise<Response>, [string, RequestInit]>();

beforeEach(() => {
  appBaseConfigInfo.envName = 'dev';
  // Makes a new `Response` for each call, because a body can be read only once.
  fetchMock.mockReset().mockImplementation(async () => new Response('{"code":7,"msg":""}'));
  globalThis.fetch = fetchMock as unknown as typeof fetch;
});

const api = apiService;
/**
 * `as const` keeps the literal type of the strategy. The strategy also picks the path: this one
 * goes to `order/add`, `CARTMEMO_ORDER` to `order/memo/add`.
 */
const order = { strategyEnum: 'ADD_ORDER' } as const;
/**
 * Shared by two rows below: without the second argument the dates go out, with `true` they are
 * missing from the expected body.
 */
const sale = { pageNo: 1, pageSize: 10, batchItemId: 3, startDate: 5, endDate: 6 };

/** The call, then what goes out: method, service, path and body. */
const requests: [() => Promise<unknown>, string, unknown?][] = [
  // Paths: some values follow a "/" of their own, one path begins with it.
  [() => api.cleanToken(), 'GET main vrnUser/logoutByToken'],
  [() => api.getVideoData(), 'GET saas /system/video/tutorial?'],
  [() => api.getCreditOrders(4), 'GET saas sign/calculate/4?'],
  [() => api.getAllCustomerName(), 'GET saas customer/getAllCustomerName?'],
  [() => api.checkCanChangeOrder('D1'), 'GET main vrnOrder/sale/402/orderReopenInfo/D1'],
  [() => api.fetchProductById({ id: 4, kind: 2 }), 'GET main vrnBatch/product/view/4/2'],
  [() => api.employRoles({}), 'GET main vrnUser/employ/roles'],
  [() => api.deleteSupplierItem(9), 'DELETE saas supplier/delete/9'],
  [() => api.deleteBuyer(9), 'DELETE main vrnUser/custom/buyers/9'],
  [() => api.abandonOrder('D1'), 'PUT main vrnOrder/sale/v408/cancelOrRefundOrder/D1', {}],
  [() => api.unRelevancyBuyerList('李', 2, 20), 'GET main buyerMerge/unMergerList/2/20?name=%E6%9D%8E'],
  // What a user types stays one value of the path or the query.
  [() => api.disableStall('138', '12/../x?y'), 'PUT main vrnUser/disableStall/138/12%2F..%2Fx%3Fy', {}],
  [
    () => api.employEnableV640({ id: 5, enable: true, code: '12&id=6' }),
    'PUT saas employ/v640/enable/5/true?code=12%26id%3D6',
    {},
  ],
  [
    () => api.employEnableV640({ id: 5, enable: false, code: '12' }),
    'PUT saas employ/v640/enable/5/false',
    {},
  ],
  // Values that go out only under a condition.
  [() => api.getLastUnitPrice(1, 2), 'GET saas cashier/product/lastUnitPrice/1/2?'],
  [() => api.getLastUnitPrice(1, 2, 'k'), 'GET saas cashier/product/lastUnitPrice/1/2?unitKey=k'],
  [() => api.fetchCreditList(), 'GET saas customer/credit/share/list?type=0'],
  [
    () => api.fetchAllPurchaseList({ buyerUid: 4, pageNo: 1, pageSize: 10, startTime: 5 }),
    'GET saas customer/v730/order/list?buyerUid=4&pageNo=1&pageSize=10',
  ],
  [
    () => api.fetchAllPurchaseList({ buyerUid: 4, pageNo: 1, pageSize: 10, startTime: 5, endTime: 6 }),
    'GET saas customer/v730/order/list?startTime=5&endTime=6&buyerUid=4&pageNo=1&pageSize=10',
  ],
  [
    () => api.fetchCreditPurchase(4, undefined, 5, 6),
    'GET saas buyer/credit/v730/buyer/view?sign=false&buyerUid=4&startTime=5&endTime=6',
  ],
  [() => api.orderAdd(order), 'POST saas order/add', order],
  [
    () => api.orderAdd({ strategyEnum: 'CARTMEMO_ORDER' }),
    'POST saas order/memo/add',
    { strategyEnum: 'CARTMEMO_ORDER' },
  ],
  [() => api.fetchGoodsSaleProductList(sale), 'POST main vrnStat/data/sale/product/sale', sale],
  [
    () => api.fetchGoodsSaleProductList({ ...sale, batchId: 8 }, true),
    'POST main vrnBatch/product/sale',
    { pageNo: 1, pageSize: 10, batchItemId: 3, batchId: 8 },
  ],
  [
    () => api.requestBatchListWithType({ page: 2, status: 0, supplierId: 4, saleType: 1 }),
    'POST main settlementResource/batchList',
    { pageSize: 10, pageNo: 2, saleType: 1, supplierId: 4 },
  ],
  [
    () => api.fetchAddSupplier('王', '138', '', '', '2'),
    'POST saas supplier/add',
    {
      supplierName: '王',
      phone: '138',
      address: '',
      remark: '',
      saleType: '2',
      showSupplier: false,
      transferGoods: false,
    },
  ],
  [
    () => api.fetchAddSupplier('王', '138', '', '', 1, true, true),
    'POST saas supplier/add',
    { supplierName: '王', phone: '138', address: '', remark: '', saleType: 1, showSupplier: true },
  ],
];

// Rows become objects so that `$sent` can name each test after the request it expects.
it.each(requests.map(([call, sent, body]) => ({ call, sent, body })))(
  '$sent',
  async ({ call, sent, body }) => {
    await call();
    // Looks at the first request only; a later one would go unnoticed here.
    const [[address, init]] = fetchMock.mock.calls;
    // Shortens the base address to the name of its service. An address with another base stays
    // whole and fails the comparison.
    const path = address
      .replace(/^http:\/\/[^/]+\/vrn-integrationApp\//, 'main ')
      .replace(/^http:\/\/[^/]+\/vrn-saas-api\//, 'saas ');
    expect(`${init.method} ${path}`).toBe(sent);
    // Without a body this gives undefined, which equals the missing third entry of a row. Rows
    // with `{}` therefore demand that an empty object is really sent.
    expect(init.body && JSON.parse(String(init.body))).toEqual(body);
  },
);

it('sends the idempotency token of an order, and prices only one cart at a time', async () => {
  await api.orderSalePay({}, 'once');
  expect(fetchMock.mock.calls[0][1].headers).toMatchObject({ idempotentToken: 'once' });
  // Not awaited, so that this calculation is still under way when the next one starts.
  const first = api.orderSaleCalculate({});
  expect(await api.orderSaleCalculate({})).toMatchObject({ code: 100003 });
  await first;
  // One request for the payment and one for the first calculation; the second calculation was
  // turned away without being sent.
  expect(fetchMock).toHaveBeenCalledTimes(2);
});

it.each([
  ['a logout', () => api.cleanToken()],
  ['a code by SMS', () => api.disableStallSmsSend('13800000000')],
])('sends %s once, as whoever has asked for it', async (_, send) => {
  // A rejected `fetch` stands for a request without an answer, which the caller sees as code
  // 100002.
  fetchMock.mockRejectedValue(new TypeError('Network request failed'));
  appContext.accessToken = 'first';
  const sent = send();
  // Changes the login while the request is under way; a repetition would now risk going out under
  // the other token.
  appContext.accessToken = 'second';
  expect(await sent).toMatchObject({ code: 100002 });
  // Keeps only the requests to the user endpoints, so that others, such as records for the event
  // log, do not count.
  const tokens = fetchMock.mock.calls
    .filter(([address]) => address.includes('/vrnUser/'))
    .map(([, { headers }]) => new Headers(headers).get('accessToken'));
  // One entry proves that nothing was repeated, and its value that the token is the one from the
  // time of the call.
  expect(tokens).toEqual(['first']);
});

it('gives a repayment 90 seconds, and asks for the configuration only once', async () => {
  jest.useFakeTimers();
  // This `fetch` never settles, so only the time limit can end the repayment.
  fetchMock.mockImplementation(() => new Promise(() => {}));
  const settled = jest.fn();
  const repayment = api.orderSaleRepay({}).finally(settled);
  // Stops one millisecond short of 90,000, and the next step of 1 reaches the limit exactly.
  await jest.advanceTimersByTimeAsync(89_999);
  expect(settled).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(await repayment).toMatchObject({ code: 100002 });
  // The reset also clears the recorded calls, so the counts below start from zero.
  fetchMock.mockReset().mockRejectedValue(new TypeError('Network request failed'));
  const sent = (path: string) => fetchMock.mock.calls.filter(([address]) => address.endsWith(path)).length;
  expect(await api.fetchConfig()).toMatchObject({ code: 100002 });
  // One request for the configuration means no second attempt; its failure adds one record to the
  // event log.
  expect([sent('config/app'), sent('app/log/add')]).toEqual([1, 1]);
  // The next tries would fill the event log with the same failure.
  await api.fetchConfig(true);
  // The counts run on from the first try: a second request for the configuration, but still the
  // one log record.
  expect([sent('config/app'), sent('app/log/add')]).toEqual([2, 1]);
  jest.useRealTimers();
});
