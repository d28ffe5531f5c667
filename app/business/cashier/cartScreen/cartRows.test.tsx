/*
 * Checks three parts of the cart screen through what the cashier sees: the delivery date, the sale
 * manager and the batch popup. The first two are rendered with a store and a LayerHost, where
 * their sheets are drawn; the batch popup gets by with the host alone. Spies with prepared answers
 * stand in for the backend requests. The stall is set up before each test, and an open popup is
 * closed after it.
 */
import { act, fireEvent, render, screen, waitForElementToBeRemoved } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import * as batchRequests from '@/business/stock/requests';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { checkAndHiddenPopup } from '@/common/component/popup/showPopupWithContent';
import { CashType } from '@/core/CashType';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { deviceEvents } from '@/platform/deviceEvents';
import { storage } from '@/platform/storage';
import { setUpStall } from '@/testing/setUpStall';
import { initialShopModel, type ShopModel } from '../cart/state';
import * as cashierRequests from '../requests';
import { DeliveryTimeCell } from './DeliveryTimeCell';
import { SaleManagerItem } from './SaleManagerItem';
import { CHOOSE_SALE_MANAGER } from './saleManagers';
import { showBatchSelectPopup } from './showBatchSelectPopup';

let store: AppStore;
/**
 * A function, so that key and text are read at the time of the check, after setUpStall has run.
 */
const remembered = () => storage.getText(getLocalStorageKey('deliveryTime'));

async function showDate(shop: Partial<ShopModel>) {
  // Assigns to the outer variable, through which the tests read the state after their taps.
  ({ store } = await createAppStore({ shop: { ...initialShopModel, ...shop } }));
  render(
    <Provider store={store}>
      <DeliveryTimeCell />
      <LayerHost />
    </Provider>,
  );
}

beforeEach(() => setUpStall());
// A popup left open could reach into the next test. The void keeps the call's result away from
// act.
afterEach(() => act(() => void checkAndHiddenPopup()));

describe('the delivery date', () => {
  // A date is remembered in each case, so a cart that shows 今日 has passed it over rather than
  // found none.
  beforeEach(() => storage.setText(getLocalStorageKey('deliveryTime'), '2020年05月10日'));

  // An empty deliveryTime is not the same as an untouched one: it keeps the remembered date out,
  // while a sale from the initial state takes that date.
  it.each<[string, Partial<ShopModel>, string]>([
    ['a new sale starts with the one that was picked last', {}, '05月10日'],
    ['a parked cart keeps its own', { deliveryTime: '2020年06月01日' }, '06月01日'],
    ['a cart whose date was cleared stays without', { deliveryTime: '' }, '今日'],
    ['a changed order keeps its own', { cashType: CashType.orderChange }, '今日'],
    ['an edited memo order keeps its own', { isEditMemo: true }, '今日'],
  ])('%s', async (_, shop, text) => {
    await showDate(shop);
    expect(screen.getByText(text)).toBeTruthy();
  });

  it('is remembered when it is picked and when it is cleared', async () => {
    // The cart has no date, so the sheet opens on today and confirming it untouched picks today.
    await showDate({ deliveryTime: '', cashType: CashType.orderChange });
    const today = dayjs().format('YYYY年MM月DD日');
    fireEvent.press(screen.getByText('送达日期'));
    fireEvent.press(screen.getByText('确定'));
    // The sheet slides out before the row can be used again.
    await waitForElementToBeRemoved(() => screen.queryByText('确定'), { timeout: 10_000 });
    expect([remembered(), store.getState().shop.deliveryTime]).toEqual([today, today]);
    // Clearing overwrites the remembered date with an empty text too, not just the one in the
    // cart.
    fireEvent.press(screen.getByLabelText('清空'));
    expect([remembered(), store.getState().shop.deliveryTime]).toEqual(['', '']);
  });
});

test('whoever asks for a sale manager before any have come finds them the next time', async () => {
  const request = jest.spyOn(cashierRequests, 'requestSaleMangerList');
  // The first answer fails and the second brings one manager; the count at the end rules out a
  // third request.
  request.mockResolvedValueOnce({ code: 500, msg: '' });
  request.mockResolvedValueOnce({ code: 200, data: [{ personId: 5, name: '陈师傅' }] });
  ({ store } = await createAppStore());
  render(
    <Provider store={store}>
      <SaleManagerItem />
      <LayerHost />
    </Provider>,
  );
  await act(async () => {});
  await act(async () => fireEvent.press(screen.getByText('销售经理')));
  expect(screen.queryByRole('radio')).toBeNull();
  // Nothing is awaited between the event and the next tap, so the names must be there already: the
  // second answer has come before the event.
  act(() => deviceEvents.emit(CHOOSE_SALE_MANAGER));
  fireEvent.press(screen.getByText('陈师傅'));
  expect(store.getState().cash.saleManager).toEqual({ name: '陈师傅', saleId: 5 });
  expect(request).toHaveBeenCalledTimes(2);
});

describe('the batches of goods', () => {
  const request = jest.spyOn(batchRequests, 'requestInSaleBatch4GoodsId');
  const choose = jest.fn();
  const show = (goods: Parameters<typeof showBatchSelectPopup>[0]) =>
    act(async () => showBatchSelectPopup(goods, choose));

  beforeEach(() => {
    // mockReset also drops answers that an earlier test has set, while mockClear just forgets the
    // calls.
    request.mockReset();
    choose.mockClear();
    render(<LayerHost />);
  });

  it('are those of the goods in its batch, with the current one marked', async () => {
    const batches = [
      { id: 7, personName: '王建军', carNo: 7 },
      { id: 8, personName: '李国强', carNo: 12345 },
    ];
    request.mockResolvedValue({ code: 200, data: batches });
    // The batch item goes before the product, so 70 is asked for and not 20. The batch id is a
    // text here and still marks the batch whose id is the number 8.
    const goods = { batchItemId: 70, productId: 20, batchId: '8' };
    await show(goods);
    expect(request.mock.calls).toEqual([[70]]);
    expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('李国强 12345');
    // Car number 7 is filled up to 0007, while 12345 has more than four digits and stays whole.
    fireEvent.press(screen.getByText('王建军 0007'));
    expect(choose.mock.calls).toEqual([[goods, batches[0]]]);
    expect(screen.queryByText('选择批次')).toBeNull();
  });

  it('are asked for again when the backend has refused, and there may be none', async () => {
    request.mockResolvedValueOnce({ code: 500, msg: '系统繁忙' });
    await show({ productId: 20 });
    expect(screen.getByText('系统繁忙')).toBeTruthy();
    // A null list with a good code counts as no batches, not as a failure.
    request.mockResolvedValueOnce({ code: 200, data: null });
    await act(async () => fireEvent.press(screen.getByText('重新刷新')));
    expect(screen.getByText('该货品没有可售卖的批次')).toBeTruthy();
  });

  it('are not asked for without a name of the goods', async () => {
    const toast = jest.spyOn(Toast, 'show').mockImplementation();
    // A batch id alone does not tell which goods are meant, so the cashier gets a toast and no
    // request goes out.
    await show({ batchId: 7 });
    expect(toast).toHaveBeenCalledWith('未找到货品标识，请重试');
    expect(request).not.toHaveBeenCalled();
  });
});
