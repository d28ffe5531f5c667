import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { CreditShareAction } from '@/common/component/business/billShare/CreditShareAction';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { UserInfoManager } from '@/login/UserInfoManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { openCounter } from '@/testing/openCounter';
import { TotalCreditList } from './TotalCreditList';
import type { TotalCreditListParams } from './TotalCreditListParams';

const navigation = { dispatch: jest.fn(), isFocused: () => true, addListener: () => () => {} } as never;

async function open(params: TotalCreditListParams = {}, roles = ['stall_owner']) {
  const counter = await openCounter();
  const user = UserInfoManager.getInstance();
  user.setUserInfo({ ...user.getUserInfo(), roles, adminFlag: true, newUser: false });
  render(
    <Provider store={counter.store}>
      <TotalCreditList navigation={navigation} route={{ key: 'a', name: 'TotalCreditList', params }} />
    </Provider>,
  );
  await act(() => counter.settled());
  const loads = () => counter.requests.filter(({ path }) => path === 'customer/credit/share/list').length;
  return { counter, user, loads };
}

const rows = () => screen.getAllByTestId('debtor-row');
const sharedRows = () => rows().filter((row) => within(row).queryByText('今日已分享'));
const announceShare = (payload?: { buyerId: number }) =>
  act(async () => deviceEvents.emit('WX_SHARE', payload));

it('marks the buyer who has just got a bill without asking the backend, and asks when nobody is named', async () => {
  const { counter, loads } = await open();
  const { personId, name } = counter.books.buyers[0];
  expect(sharedRows()).toHaveLength(0);
  await announceShare({ buyerId: personId });
  expect(sharedRows()).toHaveLength(1);
  within(sharedRows()[0]).getByText(name);
  expect(loads()).toBe(1);
  // The backend hasn't heard of this one.
  await announceShare();
  await act(() => counter.settled());
  expect(loads()).toBe(2);
  expect(sharedRows()).toHaveLength(0);
});

it("a sales clerk's marks come from this device, and he sees all debtors wherever he comes from", async () => {
  const { counter, user, loads } = await open({ filterType: 'overdueCount' }, ['stall_saler']);
  screen.getByText('排序');
  expect(rows()).toHaveLength(10);
  const [buyer] = counter.books.buyers;
  await user.setBuyerShared(buyer.personId);
  await announceShare({ buyerId: buyer.personId });
  within(sharedRows()[0]).getByText(buyer.name);
  expect(loads()).toBe(1);
});

it('a buyer who owes 0 by this list still has his orders to choose from', async () => {
  const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
  const share = jest
    .spyOn(CreditShareAction, 'showAction')
    .mockImplementation((buyer, page) => CreditShareAction.showActionWithShareType('choose', buyer, page));
  const buyerList = [{ buyerId: 7, buyerName: '王建军', creditAmount: 0, overdueTime: 0 }];
  const { counter } = await open();
  counter.disturb('customer/credit/share/list', () => Response.json({ code: 200, data: { buyerList } }));
  await announceShare();
  await act(() => counter.settled());
  fireEvent.press(within(rows()[0]).getByText('分享'));
  expect(push.mock.calls).toEqual([
    ['SelectCreditOrderShare', { buyerId: 7, buyerName: '王建军', tag: 'shareByOrder' }],
  ]);
  share.mockRestore();
});
