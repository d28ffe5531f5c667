import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { apiService } from '@/core/api/apiService';
import { noteBooksChange } from '@/core/http/booksRevision';
import { OpenPage, OpenPageContext } from '@/core/navigation/OpenPage';
import { openReturn, openStallWithPayMethods } from '@/testing/checkouts';
import type { Checkout } from './Checkout';
import { GatheringBody } from './GatheringBody';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/common/component/press/useIsSettled', () => ({ useIsSettled: () => () => true }));

const account = jest.spyOn(apiService, 'fetchBuyerCreditAmount');

it('a return pays nothing out until it is known what the buyer owes by now', async () => {
  openStallWithPayMethods();
  const { inputs } = openReturn(90, 0);
  const clickReturnGood = jest.fn();
  const confirm = () => fireEvent.press(screen.getByText('确定退货'));
  account.mockResolvedValueOnce({ code: 503, msg: '系统维护中' });
  const checkout = { clickReturnGood } as unknown as Checkout;
  const page = new OpenPage();
  render(
    <OpenPageContext value={page}>
      <GatheringBody {...{ inputs, checkout }} getAndroidPicker={() => {}} onBuyerHidden={() => {}} />
    </OpenPageContext>,
  );
  confirm();
  await act(async () => {});
  confirm();
  expect([clickReturnGood.mock.calls, screen.queryByText('实退')]).toEqual([[], null]);

  account.mockResolvedValueOnce({ code: 200, data: { creditAmount: '357.57' } });
  await act(async () => fireEvent.press(screen.getByText('重新刷新')));
  confirm();
  expect(clickReturnGood.mock.calls).toEqual([
    [expect.objectContaining({ speechAmount: 90, payMethodAmountList: [] })],
  ]);

  // He has repaid on a page above.
  account.mockResolvedValueOnce({ code: 200, data: { creditAmount: 40 } });
  noteBooksChange();
  act(page.catchUp);
  confirm();
  expect(clickReturnGood).toHaveBeenCalledTimes(1);
  await act(async () => {});
  confirm();
  expect(clickReturnGood.mock.lastCall).toEqual([
    expect.objectContaining({ payMethodAmountList: [{ amount: 50, payMethod: 1 }] }),
  ]);
});
