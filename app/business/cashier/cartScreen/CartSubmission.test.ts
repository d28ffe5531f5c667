import { showToastOrPicShare } from '../../../common/component/business/share/showToastOrPicShare';
import { CashType } from '../../../core/CashType';
import { ToastType } from '../../../core/ToastType';
import { loseAnswer, openCounter } from '../../../testing/openCounter';
import { TestCashier } from '../anyDay/testCashier';
import { endClock, passTime, startClock } from '../anyDay/testClock';
import { CashAction } from '../checkout/CashAction';

jest.mock('../../../platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('../../../common/component/business/share/showToastOrPicShare');

beforeEach(() => startClock(0));
afterEach(endClock);

it('tells of a return that was booked unheard when its cart comes again', async () => {
  const counter = await openCounter();
  const cashier = new TestCashier(counter);
  const settle = async (cashType?: CashType) => {
    passTime(2000);
    const params = await cashier.order(cashType);
    if (!params) throw new Error('There is nothing to pay');
    await cashier.settle(params, {
      enter: (model) => model,
      isCash: () => true,
      triesAgain: () => false,
      pays: () => undefined,
      nextBuyer: () => undefined,
    });
  };
  await counter.add('苹果', 3);
  await settle();
  const [{ orderNo }] = [...counter.books.orders.values()].slice(-1);
  await cashier.open('OrderDetail', (onDone) => CashAction.returnGood({ orderNo }, onDone));
  await cashier.enterCount(0, 1);
  counter.disturb('order/v650/returnCashier', loseAnswer);
  await settle(CashType.returnGood);

  jest.mocked(showToastOrPicShare).mockClear();
  passTime(2000);
  await cashier.order(CashType.returnGood);
  const [returned] = [...counter.books.orders.values()].slice(-1);
  expect(jest.mocked(showToastOrPicShare).mock.calls).toEqual([
    [
      ToastType.returnGood,
      expect.objectContaining({ amount: 86, orderNo: returned.orderNo }),
      expect.any(Function),
    ],
  ]);
  expect(cashier.goods).toBe('');
});
