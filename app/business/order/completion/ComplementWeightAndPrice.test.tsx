/*
 * Drives the completion screen of a demo memo order by presses and keys, and checks when leaving
 * it asks a question and when entered weights come back. Each test calls `open`, which replaces
 * the shared `counter`; `press` and `type` let time pass before a press and wait for the counter
 * to settle after it, so assertions see the finished state.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { deviceEvents } from '@/platform/deviceEvents';
import { notes } from '@/platform/notes';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';

const QUESTION = '您有内容未提交，是否保存？';
let counter: Counter;

/** A memo order of the demo with goods that are weighed. */
const findMemo = () =>
  [...counter.books.memos.values()].find(({ calculationItemList }) =>
    calculationItemList.some(({ productName }) => productName === '西红柿'),
  );
const openMemo = () =>
  openScreen(counter, 'ComplementWeightAndPrice', { orderNo: findMemo()?.orderNo ?? '' });

async function open() {
  counter = await openCounter({ orders: 14 });
  // Noted before the screen opens, so that it starts with the truck scale on; the tests then look
  // for a gross weight (毛).
  notes.setText(getLocalStorageKey('openTruckWeight'), '1');
  await openMemo();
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
    // The page and the popup can both show a key of this name, so the last match is taken.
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
  // `getByText` throws when nothing matches, so a bare call like this one is an assertion.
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

it('weights are there again after the login has ended, and asked about, unless the goods have changed', async () => {
  await open();
  const weigh = async () => {
    await press(within(screen.getByTestId('line-2')).getByText('斤'));
    await type('1', '5', '0', '确定');
  };
  const endLogin = async () => {
    // The event goes out while the screen is still mounted, so the screen meets the end of the
    // login as it would in use; the unmount and restart follow.
    act(() => deviceEvents.emit('resetVrnStore'));
    screen.unmount();
    await counter.restart();
    await openMemo();
  };
  await weigh();
  await endLogin();
  within(screen.getByTestId('line-2')).getByText(/毛150公斤/);
  await pressButton(counter, '返回');
  screen.getByText(QUESTION);
  // Takes the question away without choosing an answer, so the second round starts from content
  // that is neither submitted nor dropped.
  act(Modal.hidden);

  await endLogin();
  within(screen.getByTestId('line-2')).getByText(/毛150公斤/);
  act(() => deviceEvents.emit('resetVrnStore'));
  screen.unmount();
  await counter.restart();
  const line = findMemo()?.calculationItemList[2];
  // Changed in the books while no screen is open, so the next opening finds another price than the
  // one the weights were entered with. Index 2 is the line shown as `line-2`.
  if (line) line.unitPrice = 77;
  // The spy must be in place before the opening, as the toast comes while the screen loads.
  const toast = jest.spyOn(Toast, 'show');
  await openMemo();
  expect(screen.queryByText(/毛150公斤/)).toBeNull();
  expect(toast).toHaveBeenCalledWith('码单已变更，上次未提交的内容未恢复');
});
