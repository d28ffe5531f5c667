/*
 * Checks that a search typed while the rows were refused outlives the reload, both as the filter
 * of the rows and as the text in the box.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

it('still shows what is searched for once the rows have come at last', async () => {
  const counter = await openCounter();
  // Makes the first load fail, so that the typing happens beside the refusal.
  counter.disturb('customer/free/stall/list', refuse);
  await openScreen(counter, 'MiniBuyerList');
  const { name } = counter.books.buyers[0];
  fireEvent.press(screen.getByRole('search'));
  fireEvent.changeText(screen.getByPlaceholderText('请输入买家姓名或电话'), name);
  fireEvent.press(screen.getByText('重新刷新'));
  await act(counter.settled);
  screen.getByText('1个');
  expect(screen.getByRole('search')).toHaveTextContent(name);
});
