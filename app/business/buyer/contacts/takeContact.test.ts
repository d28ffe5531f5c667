/*
 * Runs `takeContact` against a test counter, once for the picker of suppliers and once for a cart.
 * The first case ends in `leave`, the second in a dialog with the contacts still open.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { openCounter } from '@/testing/openCounter';
import { takeContact } from './takeContact';

/**
 * Kept in a variable because the second test checks the message; the toast is merely silenced.
 */
const showDialog = jest.spyOn(Modal, 'showConfirmModal').mockImplementation();
jest.spyOn(Toast, 'show').mockImplementation();

test('a contact becomes a supplier, with whom the picker goes on', async () => {
  const counter = await openCounter();
  // The backend's id is the text '35', while the picker must get the number 35.
  counter.disturb('supplier/add', () => Response.json({ code: 200, data: '35' }));
  const [onAdded, leave] = [jest.fn(), jest.fn()];
  const page = { tag: 'NewBatchAddSupplier', routeSaleType: 2, onAdded } as const;
  await counter.store.dispatch(takeContact('老李', '', page, leave, () => false));
  expect([onAdded.mock.calls, leave.mock.calls]).toEqual([
    [[{ name: '老李', personId: 35 }]],
    [['AddContact']],
  ]);
});

test('a buyer in another parked cart stays there, and the contacts stay open', async () => {
  const counter = await openCounter();
  const { cash } = counter.store.getState();
  const [known] = counter.books.buyers;
  // A copy of the present cart with its own timestamp, holding the buyer who is about to be
  // chosen.
  const parked = { ...cash.buyer, timestamp: 7, buyerId: known.personId };
  counter.store.dispatch({ type: 'CASH_UPDATE_BUYER_LIST', data: [cash.buyer, parked] });
  const leave = jest.fn();
  await counter.store.dispatch(takeContact(known.name, '', { tag: 'CashBuyer' }, leave, () => false));
  expect(showDialog).toHaveBeenCalledWith({ message: '请先处理购物车内相同买家订单' });
  expect(leave).not.toHaveBeenCalled();
});
