import { CashType } from '../../../core/CashType';
import { topPage } from '../../../core/navigation/pageEntries';
import { openCounter } from '../../../testing/openCounter';
import { openTestPages } from '../../../testing/openTestPages';
import { CashAction } from '../checkout/CashAction';
import { Checkout } from './Checkout';
import type { GatheringPage } from './GatheringParams';

jest.mock('../../../platform/clips', () => ({ playClip: jest.fn() }));

it('a thumb that meets a pay key while the list of buyers slides in pays nothing', async () => {
  const counter = await openCounter();
  await counter.add('苹果', 3);
  await counter.store.dispatch(CashAction.createCashOrder(await counter.token()));
  const { orderNoList = [], orderDynamicShowAmount: amount = 0 } = counter.store.getState().cash;
  const pages = openTestPages('CashHome', 'ShopCar', 'Gathering');
  const navigation = { ...pages, isFocused: () => topPage()?.name === 'Gathering' };
  const params = { type: CashType.cash, callback: jest.fn() };
  const checkout = new Checkout(counter.store.dispatch, {
    navigation,
    route: { params },
  } as unknown as GatheringPage);
  const pay = () =>
    checkout.cashier({
      ...{ isCredit: false, orderNoList, speechAmount: amount, buyerUid: 0, buyerName: '' },
      ...{ discountAmount: 0, overchargeAmount: 0, basketVoList: [], replenishCreateTime: null },
      payMethodAmountList: [{ payMethod: 1, amount }],
    });
  const paid = () => counter.requests.filter(({ path }) => path.endsWith('normalCashier')).length;

  checkout.goToChooseBuyer();
  pay();
  await counter.settled();
  expect([topPage()?.name, paid()]).toEqual(['AddBuyer', 0]);

  pages.dispatch({ type: 'POP', payload: { count: 1 } });
  pay();
  checkout.goToChooseBuyer();
  await counter.settled();
  expect([topPage()?.name, paid()]).toEqual(['CashHome', 1]);
});
