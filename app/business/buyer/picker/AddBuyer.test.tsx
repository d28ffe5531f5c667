/*
 * Drives the buyer picker on a whole counter with a real store, checking two things that a cashier
 * would notice: a press that comes too early picks nobody, and a buyer created from the contacts
 * shows up in the list even if the answer to that request was lost.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { BuyerAction } from '../actions/BuyerAction';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

it('a thumb that was on its way to a pay key picks nobody from the list that slides in', async () => {
  // The clock is set by hand, so the early press comes 200 ms after opening and the late one 2000
  // ms after it.
  const clock = jest.spyOn(performance, 'now').mockReturnValue(10_000);
  const counter = await openCounter();
  await openScreen(counter, 'AddBuyer', { tag: 'CashBuyer' });
  const pick = () =>
    act(async () => {
      // The second 选择 is taken because the first row is the temporary buyer with id 0, whose pick
      // would look like no pick at all.
      fireEvent.press(screen.getAllByText('选择')[1]);
      await counter.settled();
    });
  const buyerId = () => counter.store.getState().cash.buyer.buyerId;
  clock.mockReturnValue(10_200);
  await pick();
  expect(buyerId()).toBe(0);
  clock.mockReturnValue(12_000);
  await pick();
  expect(buyerId()).toBeGreaterThan(0);
});

// The closing `getByText` is the assertion: it throws if no row has the name.
it('lists whoever was created from the contacts above, also when nobody has answered there', async () => {
  const counter = await openCounter();
  const { comeBack } = await openScreen(counter, 'AddBuyer', { tag: 'CashBuyer' });
  counter.disturb('vrnUser/custom/buyer/choice', loseAnswer);
  const onChosen = jest.fn();
  await act(async () => counter.store.dispatch(BuyerAction.choiceContactBuyer('钱多多', '', onChosen)));
  expect(onChosen).not.toHaveBeenCalled();
  await comeBack();
  fireEvent.changeText(screen.getByPlaceholderText('搜买家...'), '钱多');
  screen.getByText('钱多多');
});
