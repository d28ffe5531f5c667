import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { FETCH_ORDER_DETAIL_FOR_CODE } from '@/business/order/memoDetail/state';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { CashType } from '@/core/CashType';
import { pageStack } from '@/core/navigation/pageEntries';
import { ToastType } from '@/core/ToastType';
import { configManager } from '@/login/config/configManager';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openTestPages } from '@/testing/openTestPages';
import { ShopAction } from '../cart/ShopAction';
import { ShopDataHandle } from '../cart/ShopDataHandle';
import { SHOP_ACTION_TYPES } from '../cart/state';
import { CashAction } from '../checkout/CashAction';
import { saveOrderCache } from '../checkout/lastPrice';
import * as lineTexts from './lineTexts';
import { ShopCar } from './ShopCar';

jest.mock('@/common/component/business/share/showToastOrPicShare');
jest.mock('./lineTexts', () => {
  const actual = jest.requireActual('./lineTexts');
  return { ...actual, weightTextOf: jest.fn(actual.weightTextOf) };
});

let mockIsSettled = true;
jest.mock('@/common/component/press/useIsSettled', () => ({
  useIsSettled: () => () => mockIsSettled,
}));

/** Every row asks for it once when it is drawn. */
const drawn = jest.mocked(lineTexts.weightTextOf);

let counter: Counter;
jest.spyOn(Toast, 'show').mockImplementation();
const banner = jest.mocked(showToastOrPicShare);
let pages: ReturnType<typeof openTestPages>;
let navigate: jest.Mock;

const shop = () => counter.store.getState().shop;
const lines = () => ShopDataHandle.fetch.fetchGoodsArrayFromContentMap(shop().contentMap);
const rows = () => screen.getAllByTestId('cart-line');
const sent = (path: string) => counter.requests.filter((request) => request.path === path).length;
const settle = () => act(() => counter.settled());
const press = async (text: string) => {
  fireEvent.press(screen.getByText(text));
  await settle();
};

async function open() {
  pages = openTestPages('CashHome', 'ShopCar');
  const page = pages.topProps({});
  navigate = page.navigation.dispatch;
  render(
    <Provider store={counter.store}>
      <ShopCar {...page} />
      <LayerHost />
    </Provider>,
  );
  await settle();
  drawn.mockClear();
}

beforeEach(async () => {
  Modal.hidden();
  counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
  for (const name of ['娃娃菜', '小米辣', '胡萝卜']) await counter.add(name, 3);
  jest.clearAllMocks();
});

describe('rows', () => {
  it('one changed line redraws one row', async () => {
    await open();
    const { productInputInfoList: cells, ...line } = lines()[1];
    const changed = cells.map((cell) => (cell.key === 'saleNumber' ? { ...cell, value: 8 } : cell));
    await act(() =>
      counter.store.dispatch(ShopAction.updateGoods({ ...line, productInputInfoList: cells }, changed)),
    );
    expect(within(rows()[1]).getByText(/^8/)).toBeTruthy();
    expect(drawn).toHaveBeenCalledTimes(1);
  });

  it('a warning stays with its line when one above it goes', async () => {
    const [, , last] = lines();
    saveOrderCache([{ ...last, unitPrice: Number(last.unitPrice) * 2 }], 0);
    await open();
    const warned = () => rows().map((row) => within(row).queryByText('单价波动较大，请核对') !== null);
    expect(warned()).toEqual([false, false, true]);
    fireEvent.press(screen.getAllByLabelText('移除')[0]);
    await press('移除');
    expect(warned()).toEqual([false, true]);
  });
});

it.each([
  ['a sale', {}, '购物车', ['开码单', '下单']],
  ['a memo order', { isEditMemo: true, orderNo: '7' }, '购物车', ['开码单', '下单']],
  ['a changed order', { orderNo: '7', cashType: CashType.orderChange }, '购物车', ['下单']],
  ['a return', { cashType: CashType.returnGood }, '退货', ['退货']],
])('%s has its own ways on', async (_, fields, title, buttons) => {
  counter.store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_UPDATE, data: { ...shop(), ...fields } });
  await open();
  expect(screen.getAllByText(title).length).toBeGreaterThan(0);
  const names = ['开码单', '下单', '退货'].filter(
    (name) => screen.queryAllByRole('button', { name }).length > 0,
  );
  expect(names).toEqual(buttons);
});

it('shows what the buyer owes by now, not when he was chosen', async () => {
  const buyer = counter.books.buyers[0];
  await counter.store.dispatch(CashAction.changeBuyer(buyer.name, buyer.personId));
  const owed = buyer.creditAmount;
  const slip = { buyerUid: buyer.personId, creditAmount: '20.5', creditTime: 0 };
  await counter.ask('POST saas order/bt/add', slip);
  await open();
  expect(screen.getByText(`下欠 ${owed + 20.5}元`)).toBeTruthy();
});

describe('before an order is sent', () => {
  it('booked goods need their batch', async () => {
    const [line] = lines();
    await counter.store.dispatch(
      ShopAction.updateCalculateShopModelWithData({
        orderType: 9,
        calculationItemList: [{ ...line, id: undefined, batchId: 0, categoryId: 3 } as never],
      }),
    );
    await open();
    for (const button of ['下单', '开码单']) {
      await press(button);
      await press('我知道了');
    }
    expect([sent('order/add'), sent('order/memo/add')]).toEqual([0, 0]);
  });

  describe('in a stall that wants a sale manager', () => {
    const manager = () => counter.store.getState().cash.saleManager;
    beforeEach(() => {
      jest.spyOn(configManager, 'getSalesManagerIsMust').mockReturnValue(true);
    });
    afterEach(() => {
      jest.mocked(configManager.getSalesManagerIsMust).mockRestore();
      UserInfoManager.getInstance().setUserInfo({});
    });

    it('the cashier is asked for one', async () => {
      await open();
      await press('下单');
      await press('李强');
      expect(manager()).toMatchObject({ name: '李强' });
      expect(sent('order/add')).toBe(0);
    });

    it.each([
      ['a seller looks after the own sale', ['stall_saler'], {}, '郑伟'],
      ['a cashier after none', ['stall_cashier'], {}, undefined],
      ['a seller not after an order of others', ['stall_saler'], { orderNo: '7' }, undefined],
    ])('%s', async (_, roles, fields, name) => {
      const user = UserInfoManager.getInstance();
      user.setUserInfo({ ...user.getUserInfo(), name: '郑伟', roles });
      counter.store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_UPDATE, data: { ...shop(), ...fields } });
      await open();
      expect(manager()?.name).toBe(name);
    });
  });

  it('values that were left empty are pointed out, but not for a memo order', async () => {
    await open();
    await press('下单');
    expect(screen.getByText('以下货品未输入数值,确定下单吗？')).toBeTruthy();
    await press('取消');
    expect(sent('order/add')).toBe(0);
    await press('开码单');
    expect(banner).toHaveBeenCalledTimes(1);
  });
});

describe('submissions', () => {
  it('frees the buttons after 15 seconds without an answer', async () => {
    await open();
    jest.useFakeTimers();
    const create = jest.spyOn(CashAction, 'memoCreate').mockReturnValue(async () => {});
    const tap = (ms: number) => {
      act(() => jest.advanceTimersByTime(ms));
      fireEvent.press(screen.getByText('开码单'));
    };
    tap(0);
    tap(5000);
    expect(create).toHaveBeenCalledTimes(1);
    tap(11_000);
    expect(create).toHaveBeenCalledTimes(2);
    create.mockRestore();
    jest.useRealTimers();
  });

  it('an order whose payment is on the books already is finished like one that is paid now', async () => {
    await open();
    await press('下单');
    await press('确定');
    const [{ orderNo, orderSaleAmount, idempotentToken }] = counter.books.orders.values();
    const payMethodAmountList = [{ payMethod: 1, amount: orderSaleAmount }];
    await counter.ask(
      'POST saas order/v640/normalCashier',
      { orderNo, payMethodAmountList },
      idempotentToken,
    );
    screen.unmount();
    await open();
    await press('下单');
    await press('确定');
    const [type, params, onAction] = banner.mock.calls[0];
    expect([type, params]).toEqual([
      ToastType.cash,
      { amount: orderSaleAmount, orderSaleAmount, orderNo, buyerName: '临时客户', payStatus: 5 },
    ]);
    expect([lines(), navigate.mock.calls.length]).toEqual([[], 1]);
    // Pages don't open in quick succession.
    await new Promise((resolve) => setTimeout(resolve, 300));
    onAction?.();
    expect(navigate.mock.lastCall[0].payload).toMatchObject({ name: 'OrderDetail', params: { p: orderNo } });
  });

  it.each(['in', 'away'])('a button that slides %s under a fast thumb sends nothing', async (direction) => {
    await open();
    if (direction === 'in') mockIsSettled = false;
    else pages.open('Message');
    await press('下单');
    await press('开码单');
    mockIsSettled = true;
    expect([sent('order/add'), sent('order/memo/add')]).toEqual([0, 0]);
    if (direction === 'away') return;
    await press('下单');
    await press('确定');
    expect(sent('order/add')).toBe(1);
  });

  it('an answer that comes below a notification opens no page over it, and closes only the cart', async () => {
    await open();
    await press('下单');
    const openPages = () => pageStack().map(({ routeName }) => routeName);
    for (const [key, left] of [
      ['确定', ['CashHome', 'ShopCar', 'Message']],
      ['开码单', ['CashHome', 'Message']],
    ] as const) {
      fireEvent.press(screen.getByText(key));
      pages.open('Message');
      await settle();
      expect(openPages()).toEqual(left);
      pages.dispatch({ type: 'POP', payload: { count: 1 } });
    }
    expect([sent('order/add'), sent('order/memo/add')]).toEqual([1, 1]);
    expect(banner).toHaveBeenCalledTimes(1);
  });
});

it('the remark of a fee is the one that was written last', async () => {
  const data = { chargeOrderFeeRemark: '旧备注' };
  counter.store.dispatch({ type: FETCH_ORDER_DETAIL_FOR_CODE, data, orderNo: '7' });
  await open();
  const remark = () => screen.getByPlaceholderText('请输入备注');
  await press('三轮车费');
  expect(remark().props.value).toBe('旧备注');
  fireEvent.changeText(screen.getByPlaceholderText('请输入三轮车费'), '100000.01');
  fireEvent.changeText(remark(), '新备注');
  await press('确定');
  fireEvent.changeText(screen.getByPlaceholderText('请输入三轮车费'), '15');
  await press('确定');
  expect(shop()).toMatchObject({ chargeOrderFree: 15, chargeOrderFeeRemark: '新备注' });
  await press('三轮车费：15元');
  expect(remark().props.value).toBe('新备注');
});
