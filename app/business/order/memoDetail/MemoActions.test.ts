import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { MemoActions } from './MemoActions';

test('a memo order whose deletion got no answer is gone from the lists all the same', async () => {
  const counter = await openCounter({ orders: 60 });
  const { memos } = counter.books;
  const [orderNo] = memos.keys();
  const { size } = memos;
  const mark = jest.spyOn(navigatorTool, 'setPageNeedRefreshWithRouteName');
  const confirm = jest.spyOn(Modal, 'showConfirmModal').mockImplementation();
  const page = { navigation: { dispatch: jest.fn(), isFocused: () => true } };
  counter.disturb('cartMemo/delete', loseAnswer);
  new MemoActions(counter.store.dispatch, page).askToDelete(orderNo);
  confirm.mock.lastCall?.[0].pressConfirm?.();
  await counter.settled();
  expect(memos.size).toBe(size - 1);
  expect(mark.mock.calls.map(([route]) => route)).toEqual(
    expect.arrayContaining(['OrderManage', 'CashHome']),
  );
  expect(page.navigation.dispatch).not.toHaveBeenCalled();
});

test('a memo order that somebody else was paid for leaves the lists', async () => {
  const counter = await openCounter({ orders: 60 });
  const [orderNo] = counter.books.memos.keys();
  counter.books.memos.delete(orderNo);
  const page = { navigation: { dispatch: jest.fn(), isFocused: () => true } };
  const confirm = jest.spyOn(Modal, 'showConfirmModal').mockImplementation();
  const actions = new MemoActions(counter.store.dispatch, page);
  const mark = jest.spyOn(navigatorTool, 'setPageNeedRefreshWithRouteName');
  const attempts = [
    () => actions.cash(orderNo, {}),
    () => {
      actions.askToDelete(orderNo);
      confirm.mock.lastCall?.[0].pressConfirm?.();
    },
  ];
  for (const attempt of attempts) {
    mark.mockClear();
    await attempt();
    await counter.settled();
    expect(mark).toHaveBeenCalledWith('OrderManage');
  }
});
