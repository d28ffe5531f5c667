/*
 * Checks which pages remain on the stack once leaveCart has run, for several cart modes and causes
 * of leaving. The props of the cart page are taken while it is on top, then another page is opened
 * above it, so a row fails if leaving merely pops the topmost page. The confirm dialog is mocked:
 * it agrees at once by default, and the last test leaves it unanswered.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { CashType } from '@/core/CashType';
import { pageStack } from '@/core/navigation/pageEntries';
import { createAppStore } from '@/core/store/createAppStore';
import { openTestPages } from '@/testing/openTestPages';
import { setUpStall } from '@/testing/setUpStall';
import { initialShopModel, type ShopModel } from '../cart/state';
import { leaveCart } from './leaveCart';
import { ShopCardPopType } from './ShopCardPopType';

const { createMemo, addGoods, cancelEditMemo, back } = ShopCardPopType;
const memoEdit = { isEditMemo: true, orderNo: '7' };
const orderChange = { orderNo: '7', cashType: CashType.orderChange };
const aReturn = { cashType: CashType.returnGood };

const confirm = jest.spyOn(Modal, 'showConfirmModal');

beforeEach(() => {
  setUpStall();
  // mockClear forgets the calls but keeps the implementation, so the one that the last test
  // empties is set again for the next run.
  confirm.mockClear();
  confirm.mockImplementation(({ pressConfirm }) => pressConfirm?.());
});

// Pages are listed from the bottom of the stack up. In 'back from a memo order' the agreed dialog
// dispatches leaveCart again with cancelEditMemo, which goes back to OrderDetailForCode: four
// pages shrink to one.
it.each<[string, Partial<ShopModel>, ShopCardPopType, string, string]>([
  ['a new memo order', {}, createMemo, 'CashHome ShopCar', 'CashHome'],
  ['a saved memo order', memoEdit, createMemo, 'OrderManage OrderDetailForCode ShopCar', 'OrderManage'],
  ['more goods', {}, addGoods, 'CashHome ShopCar', 'CashHome'],
  ['a memo order left alone', memoEdit, cancelEditMemo, 'OrderDetailForCode ShopCar', 'OrderDetailForCode'],
  ['back from a sale', {}, back, 'CashHome ShopCar', 'CashHome'],
  [
    'back from a memo order',
    memoEdit,
    back,
    'OrderDetailForCode ShopCar CashHome ShopCar',
    'OrderDetailForCode',
  ],
  [
    'back from a changed order',
    orderChange,
    back,
    'OrderManage OrderDetail CashHome ShopCar',
    'OrderManage OrderDetail',
  ],
  ['back from a return', aReturn, back, 'BuyerDetail CashHome ShopCar', 'BuyerDetail'],
  [
    'back from a return of an order',
    aReturn,
    back,
    'BuyerDetail OrderDetail ShopCar',
    'BuyerDetail OrderDetail',
  ],
])('%s', async (_, shop, cause, pages, remaining) => {
  const { store } = await createAppStore({ shop: { ...initialShopModel, ...shop } });
  const { open, topProps } = openTestPages(...pages.split(' '));
  const page = topProps({});
  open('Message');
  store.dispatch(leaveCart(page, cause));
  expect(pageStack().map(({ routeName }) => routeName)).toEqual([...remaining.split(' '), 'Message']);
});

it('a cart that edits an order stays open until the cashier has confirmed', async () => {
  // Without an implementation the mock never calls pressConfirm, as when the dialog is still open.
  confirm.mockImplementation();
  const shop = { ...initialShopModel, ...orderChange };
  const { store } = await createAppStore({ shop });
  const page = openTestPages('ShopCar').topProps({});
  store.dispatch(leaveCart(page, back));
  expect(page.navigation.dispatch).not.toHaveBeenCalled();
  expect(store.getState().shop).toEqual(shop);
});
