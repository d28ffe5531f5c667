/*
 * Drives the category management screen against a test counter and checks what the user sees when
 * an answer is lost, a category has gone meanwhile or another page has covered this one. `disturb`
 * changes how the counter answers one request, and has to be called before the press that sends
 * it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';

test('a category whose answer was lost is there like any other new one, and another name shows if it was given', async () => {
  const counter = await openCounter();
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  await openScreen(counter, 'BuyerClassManagement', {});
  // Enters a name in the open dialog and waits until the counter has settled. The toast is cleared
  // first, so that one toast is counted per entry and not the sum of both.
  const enter = async (name: string) => {
    toast.mockClear();
    fireEvent.changeText(screen.getByPlaceholderText(/分类/), name);
    fireEvent.press(screen.getByText('确定'));
    await act(counter.settled);
    screen.getByText(name);
    expect(toast).toHaveBeenCalledTimes(1);
  };
  counter.disturb('customerCategory/add', loseAnswer);
  fireEvent.press(screen.getByText('新增分类'));
  await enter('早市');
  expect(toast).toHaveBeenCalledWith('新增买家分类成功');
  expect(screen.queryByText('取消')).toBeNull();
  counter.disturb('customerCategory/update', loseAnswer);
  fireEvent.press(screen.getByLabelText('修改早市'));
  await enter('夜市');
});

test('a category that a colleague has deleted meanwhile goes once it can’t be deleted any more', async () => {
  const counter = await openCounter();
  const { buyerCategories } = counter.books;
  buyerCategories.push({ id: 99, categoryName: '早市' });
  await openScreen(counter, 'BuyerClassManagement', {});
  // Removed after the screen has loaded, so the row is still shown while the counter's books no
  // longer hold the category.
  buyerCategories.pop();
  await pressButton(counter, '删除早市');
  await pressButton(counter, '删除');
  expect(screen.queryByText('早市')).toBeNull();
});

test('nobody is asked about a category over a page that has been opened meanwhile', async () => {
  const counter = await openCounter();
  const { cover } = await openScreen(counter, 'BuyerClassManagement', {});
  // Covers the screen while the answer is on its way, which is when the question would otherwise
  // come up over `CashHome`.
  counter.disturb('customerCategory/existRelation', (answer) => {
    cover('CashHome');
    return answer();
  });
  await pressButton(counter, '删除超市');
  expect(screen.queryByText(/确定要删除分类/)).toBeNull();
});
