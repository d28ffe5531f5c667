/*
 * Checks that the page is not closed when a memo order was deleted but the answer to the request
 * got lost.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { MemoActions } from './MemoActions';

test('a memo order whose deletion got no answer keeps its page', async () => {
  const counter = await openCounter({ orders: 60 });
  const { memos } = counter.books;
  const [orderNo] = memos.keys();
  const { size } = memos;
  const confirm = jest.spyOn(Modal, 'showConfirmModal').mockImplementation();
  const page = { navigation: { dispatch: jest.fn(), isFocused: () => true } };
  counter.disturb('cartMemo/delete', loseAnswer);
  new MemoActions(counter.store.dispatch, page).askToDelete(orderNo);
  // The dialog is mocked, so the test presses its confirm button itself.
  confirm.mock.lastCall?.[0].pressConfirm?.();
  await counter.settled();
  // The deletion did happen in the books; just the page doesn't know.
  expect(memos.size).toBe(size - 1);
  expect(page.navigation.dispatch).not.toHaveBeenCalled();
});
