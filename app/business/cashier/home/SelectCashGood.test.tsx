/*
 * Mounts the goods choice on a test counter and checks that showModal runs once, after the back
 * button, and not while another page covers this one.
 */
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/platform/speech', () => ({ speak: jest.fn() }));

test('the spoken order comes back when its goods are chosen, not above a notification that is opened meanwhile', async () => {
  const counter = await openCounter();
  const showModal = jest.fn();
  const goodInfo = { productName: '白菜', saleNumber: 1, saleWeight: 0 };
  const params = { goodInfo, index: 0, showModal, selectAudioGoods: jest.fn() };
  const page = await openScreen(counter, 'SelectCashGood', params);
  const uncover = page.cover('Message');
  expect(showModal).not.toHaveBeenCalled();
  // Uncovered before the press, because showModal runs only if the page is focused when it is
  // removed.
  uncover();
  await pressButton(counter, '返回');
  expect(showModal).toHaveBeenCalledTimes(1);
});
