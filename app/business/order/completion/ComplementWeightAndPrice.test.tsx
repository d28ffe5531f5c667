import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';

const QUESTION = '您有内容未提交，是否保存？';
let counter: Counter;

/** A memo order of the demo with goods that are weighed. */
async function open() {
  counter = await openCounter({ orders: 14 });
  notes.setText(getLocalStorageKey('openTruckWeight'), '1');
  const memo = [...counter.books.memos.values()].find(({ calculationItemList }) =>
    calculationItemList.some(({ productName }) => productName === '西红柿'),
  );
  await openScreen(counter, 'ComplementWeightAndPrice', { orderNo: memo?.orderNo ?? '' });
}

const press = async (target: ReturnType<typeof screen.getByText>) => {
  letTimePass();
  fireEvent.press(target);
  await act(counter.settled);
};

/** On the keyboard that lies on top. */
async function type(...keys: string[]) {
  for (const name of keys) {
    letTimePass();
    fireEvent(screen.getAllByRole('button', { name }).slice(-1)[0], 'accessibilityTap');
    await act(counter.settled);
  }
}

it('a glance is left without a question', async () => {
  await open();
  await pressButton(counter, '返回');
  expect(screen.queryByText(QUESTION)).toBeNull();
});

it('weights from the scale are asked about before they are lost', async () => {
  await open();
  await press(within(screen.getByTestId('line-2')).getByText('斤'));
  await type('1', '5', '0', '确定');
  within(screen.getByTestId('line-2')).getByText(/毛150公斤/);
  await pressButton(counter, '返回');
  screen.getByText(QUESTION);
});

it('so is what was ticked as packed', async () => {
  await open();
  await press(within(screen.getByTestId('line-0')).getByRole('checkbox'));
  await pressButton(counter, '返回');
  screen.getByText(QUESTION);
});
