import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { openCounter } from '@/testing/openCounter';
import { type AskingSupplierPicker, takeContact } from './takeContact';

const mark = jest.spyOn(navigatorTool, 'setPageNeedRefreshWithRouteName');
const showDialog = jest.spyOn(Modal, 'showConfirmModal').mockImplementation();
jest.spyOn(Toast, 'show').mockImplementation();
const supplier = { name: '老李', personId: 35 };

/** What each page gets, and the lowest page that closes. */
test.each<[Partial<AskingSupplierPicker>, unknown[], string, string]>([
  [{ addFromGoodPutStock: true }, [['GoodsPutStock', supplier]], '', 'addBatchShipper'],
  [{ isSaleBatch: true }, [], '老李', 'addBatchShipper'],
  [{}, [['addBatchShipper', { type: 'SaleGoodAdd', data: supplier }]], '', 'AddContact'],
])('a contact becomes the supplier of a page with %j', async (flags, marks, shipperName, lowest) => {
  mark.mockClear();
  const counter = await openCounter();
  counter.disturb('supplier/add', () => Response.json({ code: 200, data: '35' }));
  counter.disturb('batch/newCarNo', () => Response.json({ code: 200, data: 12 }));
  const page: AskingSupplierPicker = { tag: 'NewBatchAddSupplier', routeSaleType: 2, ...flags };
  const leave = jest.fn();
  await counter.store.dispatch(takeContact('老李', '', page, leave, () => false));
  await counter.settled();
  expect([mark.mock.calls, leave.mock.calls]).toEqual([marks, [[lowest]]]);
  expect(counter.store.getState().addBatch.shipperName).toBe(shipperName);
});

test('a buyer in another parked cart stays there, and the contacts stay open', async () => {
  const counter = await openCounter();
  const { cash } = counter.store.getState();
  const [known] = counter.books.buyers;
  const parked = { ...cash.buyer, timestamp: 7, buyerId: known.personId };
  counter.store.dispatch({ type: 'CASH_UPDATE_BUYER_LIST', data: [cash.buyer, parked] });
  const leave = jest.fn();
  await counter.store.dispatch(takeContact(known.name, '', { tag: 'CashBuyer' }, leave, () => false));
  expect(showDialog).toHaveBeenCalledWith({ message: '请先处理购物车内相同买家订单' });
  expect(leave).not.toHaveBeenCalled();
});
