/*
 * Mounts the column over a store from openCounter and checks what it shows and when it asks for
 * its entries. Stubs of the login settings and of apiService decide how the stall sells and what
 * it has. `settled` is awaited inside `act` before anything is expected, and pulling or pinning is
 * done by calling a component's props instead of by gestures.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { PopoverMenu } from '@/common/component/popover/PopoverMenu';
import { apiService } from '@/core/api/apiService';
import { beginBooksChange } from '@/core/http/booksRevision';
import { OpenPage, OpenPageContext } from '@/core/navigation/OpenPage';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { openCounter } from '@/testing/openCounter';
import { BatchListView } from './BatchListView';

// Jest lifts this above the imports, so the modules loaded there already get the silent clip.
jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

/**
 * Batches 1 and 3 share a supplier and can form a group; batch 3 has no number to be told by.
 */
const batches = [
  { id: 1, supplierName: '王', supplierNameFirstSpell: 'w', carNo: 7 },
  { id: 2, supplierName: '李', supplierNameFirstSpell: 'l', carNo: 8 },
  { id: 3, supplierName: '王', supplierNameFirstSpell: 'w', carNo: null },
];
const nothing = () => undefined;

test('suppliers start open if the stall wants that, and stay on show when they can not be loaded again', async () => {
  const { store, settled } = await openCounter();
  jest.spyOn(UserInfoManager.getInstance(), 'getStallSaleType').mockReturnValue(4);
  jest.spyOn(configManager, 'getCashierBatchGroupType').mockReturnValue('4');
  const fetchBatches = jest.spyOn(apiService, 'fetchBatchList');
  fetchBatches.mockResolvedValueOnce({ code: 200, data: batches });
  render(
    <Provider store={store}>
      <BatchListView onclickItem={nothing} addBatchClick={nothing} addGoodClick={nothing} />
    </Provider>,
  );
  await act(settled);
  // Numbers are padded to four digits, so 8 reads '0008'. It comes before 7 although the reply has
  // them the other way round, and batch 3 matches nothing here.
  expect(screen.getAllByText(/^000/).map(({ props }) => props.children)).toEqual(['0008', '0007']);
  // The group, and its batch without a number.
  expect(screen.getAllByText('王')).toHaveLength(2);

  fetchBatches.mockResolvedValueOnce({ code: 500, msg: '系统繁忙' });
  // Pulling clears keepsChoice, so the column doesn't answer with the result it kept, and the
  // refused reply is really fetched.
  await act(() => screen.UNSAFE_getByType(PullRefresh).props.onRefresh());
  expect(screen.getByText('0008')).toBeTruthy();
});

test('the cashier hears why a batch stays where it is', async () => {
  const { store, settled, disturb } = await openCounter();
  jest.spyOn(UserInfoManager.getInstance(), 'getStallSaleType').mockReturnValue(4);
  jest.spyOn(configManager, 'getCashierBatchGroupType').mockReturnValue('0');
  jest.spyOn(apiService, 'fetchBatchList').mockResolvedValue({ code: 200, data: batches });
  const show = jest.spyOn(Toast, 'show').mockImplementation();
  render(
    <Provider store={store}>
      <BatchListView onclickItem={nothing} addBatchClick={nothing} addGoodClick={nothing} />
    </Provider>,
  );
  await act(settled);
  disturb('cashier/product/order/update', () => Response.json({ code: 4001, msg: '批次已售罄' }));
  // Stands in for a long press and a tap on the first batch's menu; 'top' is the value that
  // reaches onSort as true.
  await act(() => screen.UNSAFE_getAllByType(PopoverMenu)[0].props.onSelect('top'));
  expect(show).toHaveBeenCalledWith('批次已售罄');
});

test('after a sale the column is asked for again only if others may have brought something since', async () => {
  const { store, settled } = await openCounter();
  jest.spyOn(UserInfoManager.getInstance(), 'getStallSaleType').mockReturnValue(4);
  const fetchBatches = jest
    .spyOn(apiService, 'fetchBatchList')
    .mockResolvedValue({ code: 200, data: batches });
  const page = new OpenPage();
  render(
    <Provider store={store}>
      <OpenPageContext value={page}>
        <BatchListView onclickItem={nothing} addBatchClick={nothing} addGoodClick={nothing} />
      </OpenPageContext>
    </Provider>,
  );
  await act(settled);
  // Forgets the calls made so far but keeps the mocked reply, so the counts below start at 0.
  fetchBatches.mockClear();
  const opened = performance.now();
  // Minutes since the first loading: 4 make 240,000 ms, below the column's limit of 300,000, and 6
  // make 360,000. Answering with the kept column doesn't renew its time, so both rounds count from
  // the same start.
  for (const [minutes, asked] of [
    [4, 0],
    [6, 1],
  ]) {
    jest.spyOn(performance, 'now').mockReturnValue(opened + minutes * 60_000);
    // Begins a change and ends it at once. The round at 4 minutes passes only if this leaves
    // shelfRevision() as it was.
    beginBooksChange(true)();
    act(page.catchUp);
    await act(settled);
    expect(fetchBatches).toHaveBeenCalledTimes(asked);
  }
});
