/*
 * Opens the listed pages on mocked requests and checks what the user is told when everything is
 * refused, when the answers are empty, and when a single request is refused. `open` mounts a page
 * with a new store and a stub for navigation. The spies `send` and `toast` are shared by all
 * tests, so a test sets the answer before it opens a page, and the toasts are cleared before each
 * test.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { configManager } from '@/login/config/configManager';
import { refreshLoginData } from '@/login/loginData';
import { spyOnRequests } from '@/testing/spyOnRequests';
import { appContext } from '../context/appContext';
import { createAppStore } from '../store/createAppStore';
import { fetchScreen } from './fetchScreen';
import type { PageProps } from './pageProps';
import { RouteScreen } from './RouteScreen';
import type { RouteName } from './routes';

/**
 * Spread into the params of several buyer pages, and handed to `GoodsSelect` as its supplier.
 */
const buyer = { buyerId: 1001, buyerName: '王建军' };

/** Pages that load what they show, each as it is opened. */
const pages: [RouteName, params: object][] = [
  ['EmployeeManage', {}],
  ['EmployeeDetail', { id: 2 }],
  ['ModifyEmployeeFormPage', { tag: 'edit', id: 2 }],
  ['ReturnBasket', { from: 'CashHome' }],
  ['Message', {}],
  ['BatchOrderList', {}],
  ['OrderManage', {}],
  ['BuyerManage', {}],
  ['AddBuyer', { tag: 'CashBuyer' }],
  ['AddBuyerFormPage', { tag: 'modifyBuyer', buyerId: 1001 }],
  ['BuyerClass', {}],
  ['BuyerClassManagement', {}],
  ['RelevancyBuyer', buyer],
  ['SelectBuyerMerge', buyer],
  ['TotalCreditList', {}],
  ['CreditList', {}],
  ['SelectCreditOrderShare', { ...buyer, tag: 'shareByOrder' }],
  ['RepayList', {}],
  ['RepayRecord', { type: 'home' }],
  ['RepayDetail', { uuid: '1' }],
  ['BuyerCreditList', { ...buyer, type: 1 }],
  ['BuyerCreditList', { ...buyer, type: 2 }],
  ['BuyerRepaymentList', buyer],
  ['SupplierManage', {}],
  ['ModifySupplierFormPage', { tag: 'EditSupplier', personId: 801, routeSaleType: 1 }],
  ['StorageGoods', {}],
  ['StorageRecord', {}],
  ['addBatchShipper', { managerType: 1, stallSaleMethod: 1 }],
  ['RevenueManage', { title: '支出', query: { dictTypeCode: 'agentPayDict', attribute: 1 } }],
  ['StockManage', {}],
  ['DMStockDetail', { batchId: 1, uuid: '1' }],
  ['ZYStockDetail', { uuid: '1' }],
  ['SaleBatchAdd', { tag: 'edit', uuid: '1' }],
  ['SaleGoodAdd', { tag: 'edit', uuid: '1' }],
  ['BatchCountV630', {}],
  ['AssignInvoicer', { batchId: 1 }],
  ['GoodsManage', {}],
  ['GoodsCategory', {}],
  ['GoodsAdd', { productId: 1 }],
  ['EmployeeClassesDetail', { type: 'classesOnDutyEmploy', employUid: 5 }],
  ['ChooseClasses', {}],
  ['ClassesBillStatistic', { handId: 1 }],
  ['GoodsSaleDetail', { batchItemId: 1 }],
  ['ClassesCount', { handIdList: [1, 2] }],
  ['VideoTutorial', {}],
  ['MiniProductManage', {}],
  ['MiniAddProduct', { id: 1 }],
  ['MiniAddBuyer', { buyerId: 1 }],
  ['MiniCashProduct', {}],
  ['MiniSelectBuyer', {}],
  ['MiniBuyerList', {}],
  ['MiniBuyerDetail', buyer],
  ['GoodsSelect', { tag: 'SaleGoodAdd', stallSaleMethod: 2, supplier: buyer }],
];

// Without an environment all requests have the same address: none.
appContext.appBaseConfigInfo.envName = 'local';
const send = spyOnRequests();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
// `mockClear` forgets the calls but keeps the empty implementation, so toasts stay silent and are
// counted anew.
beforeEach(() => toast.mockClear());
const navigation = {
  dispatch: jest.fn(),
  isFocused: () => true,
  canGoBack: () => true,
  // Gives back a function, since whoever adds a listener calls the result to remove it again.
  addListener: () => () => undefined,
  setOptions: () => undefined,
};

async function open(name: RouteName, params: object): Promise<void> {
  // The screen is fetched before rendering, so that the turns waited below are left for its
  // requests.
  await fetchScreen(name);
  const { store } = await createAppStore();
  store.dispatch(refreshLoginData({ personId: 5, stallId: 9, type: 2 }));
  configManager.init({ config: {} });
  const page = { navigation, route: { key: 'a', name, params } } as unknown as PageProps;
  render(
    <Provider store={store}>
      <NavigationContext.Provider value={page.navigation}>
        <RouteScreen {...page} />
      </NavigationContext.Provider>
    </Provider>,
  );
  // Each turn lets waiting promise callbacks run, so a request that is sent only after the answer
  // to another one gets its turn too. Ten turns are the limit: a page with a longer chain would be
  // checked before it is done. `act` applies the state changes in between.
  await act(async () => {
    for (let turns = 0; turns < 10; turns++) await new Promise(setImmediate);
  });
}

test.each(pages)('%s says why nothing came, and offers another try', async (name, params) => {
  send.mockResolvedValue({ code: 500, msg: '系统繁忙' });
  await open(name, params);
  expect(screen.getByText('系统繁忙')).toBeTruthy();
  expect(screen.getByText('重新刷新')).toBeTruthy();
  // It says so in one place.
  expect(toast.mock.calls).toEqual([]);
});

test.each(pages)('%s waits no longer once the backend has answered with nothing', async (name, params) => {
  // A good code without any data: the page has to take the missing part as empty, not as still
  // loading or failed.
  send.mockResolvedValue({ code: 200 });
  await open(name, params);
  expect(screen.queryByText('正在加载...')).toBeNull();
  expect(screen.queryByText('重新刷新')).toBeNull();
});

test.each(pages)('%s says it once, whichever of its requests is refused', async (name, params) => {
  // The first pass answers every request well, just to collect the addresses; the set keeps each
  // one once.
  send.mockClear().mockResolvedValue({ code: 200 });
  await open(name, params);
  const asked = new Set(send.mock.calls.map(([url]) => url));
  for (const refused of asked) {
    // Takes down the page of the pass before, which could otherwise go on sending requests and
    // showing toasts during this one.
    screen.unmount();
    send.mockImplementation(async (url) =>
      url === refused ? { code: 500, msg: '系统繁忙' } : { code: 200 },
    );
    await open(name, params);
    // Toasts and texts on the page count together: one of each makes 2 and fails, while 0 and 1
    // pass.
    const told = toast.mock.calls.length + screen.queryAllByText('系统繁忙').length;
    // The address stands on both sides so that a failure names the request that was refused.
    expect([refused, told > 1]).toEqual([refused, false]);
    toast.mockClear();
  }
});
