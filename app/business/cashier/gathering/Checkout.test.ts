import { Toast } from '@/base/common/components/VRNToast/Toast';
import { type AskingPage, handOverBuyer } from '@/business/buyer/actions/handOverBuyer';
import { CashType } from '@/core/CashType';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { pageStack, topPage } from '@/core/navigation/pageEntries';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openTestPages } from '@/testing/openTestPages';
import { CashAction } from '../checkout/CashAction';
import { Checkout } from './Checkout';
import * as creditLimit from './showCreditLimit';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

/** The pay screen of the cart at the counter, without anything drawn. */
async function openCheckout(counter: Counter) {
  await counter.store.dispatch(CashAction.createCashOrder(await counter.token()));
  const { orderNoList = [], orderDynamicShowAmount: amount = 0 } = counter.store.getState().cash;
  const pages = openTestPages('CashHome', 'ShopCar', 'Gathering');
  const page = pages.topProps({ type: CashType.cash, callback: jest.fn() });
  const checkout = new Checkout(counter.store.dispatch, page);
  const pay = (isCredit = false) =>
    checkout.cashier({
      isCredit,
      orderNoList,
      speechAmount: amount,
      buyerName: '',
      buyerUid: counter.store.getState().cash.buyer.buyerId,
      replenishCreateTime: null,
      discountAmount: 0,
      overchargeAmount: 0,
      basketVoList: [],
      payMethodAmountList: isCredit ? [] : [{ payMethod: 1, amount }],
    });
  const paid = () => counter.requests.filter(({ path }) => path.endsWith('normalCashier')).length;
  return { pages, checkout, pay, paid };
}

it('asks how much a buyer may owe before he owes more, if that has not come', async () => {
  const showLimit = jest.spyOn(creditLimit, 'showCreditLimit').mockImplementation();
  const counter = await openCounter();
  const [, { personId, name }] = counter.books.buyers;
  counter.books.buyers[1].creditAlarm = 100;
  counter.disturb('vrnUser/custom/buyer/purchase', () => Response.json({ code: 503, msg: '系统维护中' }));
  await counter.store.dispatch(CashAction.changeBuyer(name, personId));
  await counter.add('苹果', 3);
  const { pay, paid } = await openCheckout(counter);
  await Promise.all([pay(true), pay(true)]);
  expect([showLimit.mock.calls.length, paid()]).toEqual([1, 0]);
});

it('a thumb that meets a pay key while the list of buyers slides in pays nothing', async () => {
  const counter = await openCounter();
  await counter.add('苹果', 3);
  const { pages, checkout, pay, paid } = await openCheckout(counter);

  checkout.goToChooseBuyer();
  void pay();
  await counter.settled();
  expect([topPage()?.name, paid()]).toEqual(['AddBuyer', 0]);

  pages.dispatch({ type: 'POP', payload: { count: 1 } });
  void pay();
  checkout.goToChooseBuyer();
  await counter.settled();
  expect([topPage()?.name, paid()]).toEqual(['CashHome', 1]);
});

it('says what has run short when the order can’t be made anew for another buyer', async () => {
  const tell = jest.spyOn(Toast, 'show').mockImplementation();
  const counter = await openCounter();
  await counter.add('苹果', 3);
  const { checkout } = await openCheckout(counter);
  const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
  checkout.goToChooseBuyer();
  const [, askingPage] = push.mock.calls[0];
  push.mockRestore();
  counter.disturb('order/add', () => Response.json({ code: 7002, msg: '苹果库存仅剩1件' }));
  const { personId, name } = counter.books.buyers[1];
  counter.store.dispatch(handOverBuyer({ personId, name }, askingPage as AskingPage, () => {}));
  await counter.settled();
  expect(tell.mock.calls).toEqual([['苹果库存仅剩1件']]);
  tell.mockRestore();
});

it('a sale that is paid below a notification is over: neither its pay screen nor its cart are found again', async () => {
  // The app remembers for a moment which orders were paid, and another test has paid the first one.
  const counter = await openCounter({ orders: 1 });
  await counter.add('苹果', 3);
  const { pages, pay, paid } = await openCheckout(counter);
  const openPages = () => pageStack().map(({ routeName }) => routeName);

  counter.disturb('order/v640/normalCashier', loseAnswer);
  const lost = pay();
  const goBack = pages.open('Message');
  await lost;
  await counter.settled();
  expect(openPages()).toEqual(['CashHome', 'ShopCar', 'Gathering', 'Message']);

  goBack();
  const late = pay();
  pages.open('Message');
  await late;
  await counter.settled();
  expect([openPages(), paid()]).toEqual([['CashHome', 'Message'], 2]);
  expect([...counter.books.orders.values()].map(({ checkout }) => checkout !== undefined)).toEqual([
    true,
    true,
  ]);
});
