/*
 * Deletes a category that has already left the backend's books while the screen still shows it,
 * and expects its row to vanish, because the list is loaded again whatever the answer was.
 */
import { screen } from '@testing-library/react-native';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';

test('a category that a colleague has deleted meanwhile goes once it can’t be deleted any more', async () => {
  const counter = await openCounter();
  await openScreen(counter, 'GoodsCategory', {});
  counter.books.categories = counter.books.categories.filter(({ categoryName }) => categoryName !== '叶菜');
  await pressButton(counter, '删除叶菜');
  await pressButton(counter, '删除');
  expect(screen.queryByRole('button', { name: '删除叶菜' })).toBeNull();
});
