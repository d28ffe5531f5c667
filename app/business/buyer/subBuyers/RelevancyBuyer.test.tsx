/*
 * Tests the screen of linked buyers where its list could differ from what the server holds. The
 * first test opens it against a test counter, links a buyer while the answer gets lost, and comes
 * back to the page. The second draws the screen alone over a mocked API whose list really shrinks,
 * so that a tap too many would unlink a second buyer.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { apiService } from '@/core/api/apiService';
import { createAppStore } from '@/core/store/createAppStore';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { mergeBuyerName } from '../actions/subBuyers';
import { RelevancyBuyer } from './RelevancyBuyer';

// The second test switches to fake timers, which would otherwise stay on for whatever runs next.
afterEach(() => jest.useRealTimers());

test('a page shows those who were linked above it without an answer', async () => {
  const counter = await openCounter();
  const { buyers } = counter.books;
  const [other, linked] = buyers.filter(({ alias }) => alias.length === 0);
  const main = buyers.find(({ alias }) => alias.length > 0) ?? other;
  const { comeBack } = await openScreen(counter, 'RelevancyBuyer', {
    buyerId: main.personId,
    buyerName: main.name,
  });
  screen.getByText(main.alias[0].name);

  // Set only after the page has loaded, so that the lost answer hits the linking itself. `onDone`
  // must run all the same, and exactly once.
  counter.disturb('customer/merge', loseAnswer);
  const onDone = jest.fn();
  await act(() => mergeBuyerName(main.personId, [linked.personId], onDone));
  expect(onDone).toHaveBeenCalledTimes(1);
  await comeBack();
  screen.getByText(linked.name);
});

// After the first tap buyer 1 is gone and buyer 2 stands at the same place under the finger. The
// second tap, 120 ms later, must do nothing and leave [2, 3]; after 300 ms more a tap counts again
// and leaves [3].
test('a double tap unlinks one buyer, also when the answer comes between the two taps', async () => {
  const { store } = await createAppStore();
  jest.useFakeTimers();
  let linked = [1, 2, 3].map((personID) => ({ personID, buyerName: `买家${personID}` }));
  jest
    .spyOn(apiService, 'relevancyBuyerList')
    .mockImplementation(async () => ({ code: 200, data: { pageList: linked } }));
  jest.spyOn(apiService, 'deleteMergeBuyer').mockImplementation(async (_master, gone) => {
    linked = linked.filter(({ personID }) => personID !== gone);
    return { code: 200, data: null };
  });
  const route = { key: 'a', name: 'RelevancyBuyer', params: { buyerId: 9, buyerName: '张三' } } as const;
  const navigation = { addListener: () => () => undefined, isFocused: () => true };
  render(
    <Provider store={store}>
      <RelevancyBuyer navigation={navigation as never} route={route} />
    </Provider>,
  );
  // Lets the mocked list arrive before the first tap looks for its button.
  await act(async () => undefined);
  // The press gets a position, the same one for each tap, like a finger that doesn't move.
  const finger = { nativeEvent: { pageX: 340, pageY: 120 } };
  const tapFirst = () => act(async () => fireEvent.press(screen.getAllByText('解绑')[0], finger));

  await tapFirst();
  act(() => jest.advanceTimersByTime(120));
  await tapFirst();
  expect(linked.map(({ personID }) => personID)).toEqual([2, 3]);
  act(() => jest.advanceTimersByTime(300));
  await tapFirst();
  expect(linked.map(({ personID }) => personID)).toEqual([3]);
});
