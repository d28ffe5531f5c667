import { act, screen } from '@testing-library/react-native';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { cleanCart } from '@/business/cashier/checkout/cleanCart';
import { requestClassesHandAccounts } from '@/business/statistics/employeeShift/handOver';
import { addBatchFinance, requestAddAgentPay, requestStockSaleout } from '@/business/stock/requests';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { fakeTime } from '@/testing/fakeTime';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { createPageParams, debtorOf, paidOrderOf } from '@/testing/pageParams';
import { readScreen } from '@/testing/readScreen';
import { apiService } from '../api/apiService';
import { type RouteName, routes } from './routes';

// Whatever is booked, also if no answer comes: each page that was open below reads like the same page opened afresh.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/platform/contacts', () => ({ phoneContacts: { readAll: async () => undefined } }));
jest.mock('@/platform/webView', () => ({
  WebView: jest.requireActual('@/testing/HostedPage').HostedPage,
}));

/** Dialogs and fields that come by themselves are there after that. */
const SETTLED = 1000;
const time = fakeTime();

const money = { discountAmount: 0, payMethodAmountList: [{ payMethod: 1, amount: 1 }], basketVoList: [] };

/** What is booked, by the requests that the app's pages send. */
const deeds: Readonly<Record<string, (counter: Counter, token: string) => Promise<unknown>>> = {
  作废: ({ books }) => apiService.abandonOrder(paidOrderOf(books).orderNo),
  赊欠: (counter, token) => {
    const slip = { creditAmount: '50', remark: '', imgs: [], creditTime: 0 };
    return apiService.orderBTAddV680({ ...slip, buyerUid: debtorOf(counter).personId }, token);
  },
  还款: (counter, token) =>
    apiService.orderSaleRepay({ ...money, buyerUid: debtorOf(counter).personId }, token),
  收银: async ({ add, store }, token) => {
    await add('苹果', 2);
    await store.dispatch(CashAction.createCashOrder(token));
    const { orderNoList, orderDynamicShowAmount: amount, buyer } = store.getState().cash;
    const paid = { ...money, payMethodAmountList: [{ payMethod: 1, amount }] };
    await apiService.orderSalePay({ ...paid, orderNoList, orderNo: orderNoList?.[0], buyerUid: 0 }, token);
    store.dispatch(cleanCart(buyer.timestamp));
  },
  撤销还款: ({ books }) => apiService.undoRepayment([...books.repayments.keys()].at(-1) ?? ''),
  支出: ({ books }, token) => {
    const item = books.feeItems.find(({ dictTypeCode }) => dictTypeCode === 'agentPayDict');
    return requestAddAgentPay({ amount: '3', method: 1, categoryId: item?.id }, token);
  },
  录入费用: ({ books }, token) => {
    const [batch] = books.batches;
    const item = books.feeItems.find(({ dictTypeCode }) => dictTypeCode !== 'agentPayDict');
    return addBatchFinance(
      { batchId: String(batch.id), amount: '4', code: item?.code, remark: '', imgs: [] },
      token,
    );
  },
  新增买家: ({ books }) => {
    const name = `买家${books.buyers.length}`;
    return apiService.addBuyer({ buyerName: name, name });
  },
  售罄: ({ books }) => requestStockSaleout(books.batches.findLast(({ closed }) => !closed)?.id ?? 0),
  交账: (_counter, token) => requestClassesHandAccounts(token),
};

const readPage = () => readScreen().page.join('|');

/** Some pages say how late it is. */
const withoutTimes = (text: string) => text.replace(/\d\d:\d\d/g, '');

const seen = new Set<string>();

// The agreement is a page of the login, and nobody's books.
const names = (Object.keys(routes) as RouteName[]).filter((name) => name !== 'Privacy2');

test.each(names)('%s', async (name) => {
  const counter = await openCounter({ orders: 60 });
  resetPermissionList(Object.values(CodeMappingCodePermission));
  for (const params of createPageParams(counter)[name] ?? [{}]) {
    const open = async () => {
      const { comeBack } = await openScreen(counter, name as 'Message', params as Record<string, unknown>);
      await time.pass(counter, SETTLED);
      return async () => {
        await comeBack();
        await time.pass(counter, SETTLED);
      };
    };
    const sent = counter.requests.length;
    let comeBack = await open();
    // Whoever asks for nothing can show nothing old.
    if (counter.requests.length === sent) return;
    for (const [deed, book] of Object.entries(deeds)) {
      const before = readPage();
      counter.disturb(deed === '收银' ? 'order/v640' : '', loseAnswer);
      await act(async () => void (await book(counter, await counter.token())));
      time.beginMinute();
      await comeBack();
      const after = readPage();
      screen.unmount();
      time.rewind();
      comeBack = await open();
      await comeBack();
      expect([deed, after]).toEqual([deed, readPage()]);
      if (withoutTimes(after) !== withoutTimes(before)) seen.add(deed);
    }
    screen.unmount();
  }
});

test('nothing was booked unseen', () => expect([...seen].sort()).toEqual(Object.keys(deeds).sort()));
