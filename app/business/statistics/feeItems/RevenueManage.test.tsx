import { act, fireEvent, screen } from '@testing-library/react-native';
import { dictionaryOf } from '@/common/component/business/feeItems/dictionaries';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

/**
 * The first item is passed as `payType`, which makes it the one chosen on the page before.
 */
async function openItems() {
  const counter = await openCounter();
  const refresh = jest.fn();
  const [first, second] = counter.books.feeItems;
  const params = { title: '支出', query: dictionaryOf('expense'), refresh, payType: first.id };
  const navigation = await openScreen(counter, 'RevenueManage', params);
  // Waits inside `act` until the counter has settled, so the reload after a change is on screen
  // before anything is checked.
  const tap = async (element: Parameters<typeof fireEvent.press>[0]) => {
    fireEvent.press(element);
    await act(counter.settled);
  };
  return { counter, refresh, first, second, navigation, tap };
}

const leave = () => screen.getByText('返回');

// Comparing all calls also proves that `refresh` ran exactly once: with false for the chosen item,
// with true for another.
test.each([
  ['the chosen item', 0, [[false]]],
  ['another item', 1, [[true]]],
])('whoever opened the page learns that %s was switched off', async (_, index, calls) => {
  const { counter, refresh, tap } = await openItems();
  await tap(screen.getByLabelText(`启用${counter.books.feeItems[index].value}`));
  expect(counter.books.feeItems[index].enable).toBe(false);
  await tap(leave());
  expect(refresh.mock.calls).toEqual(calls);
});

test('a switch turns only once the backend has agreed', async () => {
  const { counter, refresh, first, tap } = await openItems();
  // A refusal with a body counts as an answer, so nothing has changed and leaving must not call
  // `refresh`.
  counter.disturb('dictionary/enable', () => Response.json({ code: 5000, msg: '系统繁忙' }, { status: 500 }));
  await tap(screen.getByLabelText(`启用${first.value}`));
  expect(screen.getByText('系统繁忙')).toBeTruthy();
  expect(screen.getByLabelText(`启用${first.value}`)).toBeChecked();
  await tap(leave());
  expect(refresh).not.toHaveBeenCalled();
});

test('an item whose answer got lost is there like any other new one', async () => {
  const { counter, tap } = await openItems();
  await tap(screen.getByText('新增'));
  fireEvent.changeText(screen.getByPlaceholderText('请输入支出项名称'), '停车费');
  counter.disturb('dictionary/add', loseAnswer);
  await tap(screen.getByText('确定'));
  expect(screen.getByText('停车费')).toBeTruthy();
  expect(screen.queryByText('确定')).toBeNull();
  // The item was booked although its answer got lost. A blind second try would make this 2.
  expect(counter.books.feeItems.filter(({ value }) => value === '停车费')).toHaveLength(1);
});
