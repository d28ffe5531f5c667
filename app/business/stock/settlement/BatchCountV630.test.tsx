/*
 * Checks that the count of batches turns to '--' when a tab's load is refused, and to a number
 * again after a reload.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';

test('nobody is told that there are no batches while the answer is missing', async () => {
  const counter = await openCounter();
  const count = () => screen.getByText(/^共/);
  await openScreen(counter, 'BatchCountV630', {});
  expect(count()).toHaveTextContent(/^共 [1-9]\d* 个批次$/);

  // Set before the tab is pressed, so that the refusal meets the first page of the newly mounted
  // list, which has no total yet.
  counter.disturb('batchSettlement/list', refuse);
  fireEvent.press(screen.getByRole('tab', { name: '在售' }));
  await act(counter.settled);
  screen.getByText('系统繁忙');
  expect(count()).toHaveTextContent('共 -- 个批次');
  await pressText(counter, '重新刷新');
  expect(count()).toHaveTextContent(/^共 [1-9]\d* 个批次$/);
});
