import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { updateCashAmount } from '@/business/cashier/checkout/amounts/orderAmounts';
import type { CreditBasketItem, OrderModel } from '@/business/cashier/checkout/amounts/types';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { apiService } from '@/core/api/apiService';
import type { ApiResult } from '@/core/http/ApiResult';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { buyerOf, openOrder, openStallWithPayMethods } from '@/testing/checkouts';
import { openTestPages } from '@/testing/openTestPages';
import * as basketEntry from './basketEntry';
import { OrderAmountsPanel } from './OrderAmountsPanel';
import { checkAndHiddenCollectBasketsModal, showCollectBasketsModal } from './showCollectBasketsModal';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

type Reply = ApiResult<{ pageList: CreditBasketItem[] }>;

const toast = jest.spyOn(Toast, 'show').mockImplementation();
const load = jest.spyOn(apiService, 'requestBuyerCreditBasketInfo');
const account = (...pageList: CreditBasketItem[]): Reply => ({ code: 200, data: { pageList } });
const [large, small] = [
  { basketName: '大筐', basketType: 3, creditCount: 9, basketUnitPrice: 5 },
  { basketName: '小筐', basketType: 4, creditCount: 2, basketUnitPrice: 1000 },
];

const press = (...keys: string[]) => {
  for (const name of keys) {
    fireEvent(screen.getByRole('button', { name }), 'accessibilityTap');
    act(() => jest.advanceTimersByTime(1300));
  }
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  openStallWithPayMethods({ enableBasket: 'true' });
  resetPermissionList([CodeMappingCodePermission.PERMISSION_BASKET_RETURN]);
});
afterEach(() => {
  act(() => void checkAndHiddenCollectBasketsModal());
  jest.useRealTimers();
});

it('a key draws the row that it is typed into, and no other', () => {
  const drawn = jest.spyOn(basketEntry, 'isTooDear');
  render(<LayerHost />);
  act(() => showCollectBasketsModal(true, [large, small], () => undefined));
  drawn.mockClear();
  press('1');
  expect(drawn.mock.calls.map(([{ basketName }]) => basketName)).toEqual(['大筐']);
});

it('the sheet takes whole baskets, three digits at most, at prices that are possible', () => {
  const onConfirm = jest.fn();
  render(<LayerHost />);
  act(() => showCollectBasketsModal(true, [large, small], onConfirm));
  press('1', '2', '3', '4');
  expect(screen.getByText('合计：615元')).toBeTruthy();
  press('回退', '回退', '回退', '2', '.', '5');
  expect(screen.getByText('合计：125元')).toBeTruthy();
  press('确定');
  expect(toast).toHaveBeenCalledWith('小筐 单价不能大于999.99');
  press('下一项', '下一项', '下一项', '9', '9', '9', '.', '9', '9', '确定');
  expect(onConfirm.mock.calls).toEqual([
    [
      [
        { ...large, basketCount: '25' },
        { ...small, basketUnitPrice: '999.99' },
      ],
    ],
  ]);
  expect(checkAndHiddenCollectBasketsModal()).toBe(false);
});

const opened = openOrder(100);
let order: OrderModel;
let type: (typed: string) => void;

/** The panel with an owner that keeps the order. */
function Screen({ buyerId }: { buyerId: number }) {
  const [model, setModel] = useState<OrderModel>(opened.model);
  const inputs = { ...opened.inputs, buyer: buyerOf({ buyerId }) };
  order = model;
  type = (typed) => setModel((held) => updateCashAmount(held, typed, inputs));
  return (
    <>
      <OrderAmountsPanel
        reloadBuyer={() => {}}
        model={model}
        inputs={inputs}
        onChange={(change) => setModel((held) => change(held, inputs))}
      />
      <LayerHost />
    </>
  );
}

const tapBaskets = () =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name: /^收筐抵扣/ })));

it('the baskets of another buyer are loaded anew and keep what was entered', async () => {
  load.mockResolvedValue(account(large));
  const { rerender } = render(<Screen buyerId={7} />);
  await tapBaskets();
  press('2', '确定');
  expect(order).toMatchObject({ collectBasketAmount: 10, amount: 90 });
  act(() => type('60'));

  let answerLate = (_reply: Reply) => {};
  load.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  rerender(<Screen buyerId={8} />);
  load.mockResolvedValue(account({ ...large, creditCount: 1 }, small));
  await act(async () => rerender(<Screen buyerId={9} />));
  await act(async () => answerLate(account()));
  expect(load.mock.calls).toEqual([[7], [8], [9]]);
  expect(order.buyerCreditBasketList).toEqual([{ ...large, creditCount: 1, basketCount: '2' }, small]);
  // An answer that changes no amount leaves what was typed meanwhile.
  expect(order).toMatchObject({ collectBasketAmount: 10, amount: 60 });
});

it('baskets that come late open no sheet over another page, and are there for the next tap', async () => {
  const pages = openTestPages('Gathering');
  let goBack = () => {};
  load.mockImplementationOnce(async () => {
    goBack = pages.open('Message');
    return account(large);
  });
  render(<Screen buyerId={7} />);
  await tapBaskets();
  expect(checkAndHiddenCollectBasketsModal()).toBe(false);
  goBack();
  load.mockResolvedValue(account(large));
  await tapBaskets();
  expect(checkAndHiddenCollectBasketsModal()).toBe(true);
});

it('says why no sheet opens', async () => {
  render(<Screen buyerId={7} />);
  load.mockResolvedValueOnce(account());
  await tapBaskets();
  expect(toast.mock.calls).toEqual([['请先配置筐子']]);
});
