/*
 * Follows a new buyer's save through to the end of its wait when the backend doesn't answer.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fakeTime } from '@/testing/fakeTime';
import { neverAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';

const time = fakeTime();

test('whoever creates a buyer waits until somebody has looked what became of him', async () => {
  const counter = await openCounter();
  await openScreen(counter, 'AddBuyerFormPage', { tag: 'addBuyer' });
  await time.pass(counter, 1000);
  fireEvent.changeText(screen.getByLabelText('买家姓名'), 'Newcomer');
  // The list stays silent too, so looking the buyer up can't settle the matter either.
  for (const path of ['customer/add', 'customer/list']) counter.breakDown(path, neverAnswer);
  await pressButton(counter, '保存');
  // Still waiting after 18 seconds; after 28 the progress bar must be gone.
  await time.pass(counter, 18_000);
  screen.getByRole('progressbar');
  await time.pass(counter, 10_000);
  expect(screen.queryByRole('progressbar')).toBeNull();
});
