import { screen } from '@testing-library/react-native';
import { fakeTime } from '@/testing/fakeTime';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import * as screens from './fetchScreen';

test('a page whose code is long on its way says so, and can be left', async () => {
  const time = fakeTime();
  const counter = await openCounter();
  const About = await screens.fetchScreen('About');
  let arrive = () => {};
  jest.spyOn(screens, 'screenAtHand').mockReturnValue(undefined);
  jest
    .spyOn(screens, 'fetchScreen')
    .mockResolvedValueOnce(About)
    .mockReturnValueOnce(
      new Promise((resolve) => {
        arrive = () => resolve(About);
      }),
    );
  await openScreen({ ...counter, below: ['Setting'] }, 'About');
  await time.pass(counter, 100);
  expect(screen.queryByText('正在加载...')).toBeNull();
  await time.pass(counter, 300);
  screen.getByText('正在加载...');
  screen.getByRole('button', { name: '返回' });

  arrive();
  await time.pass(counter, 10);
  expect(screen.queryByText('正在加载...')).toBeNull();
  screen.getByText(/隐私/);
});
