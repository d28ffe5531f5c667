/*
 * Checks the search box from the outside: which callbacks run while a user types, submits and
 * clears, when a tap opens the search page instead, and when the box starts by itself. An input
 * found by its placeholder means that the box is being edited, because the idle box draws the same
 * words as plain text.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { SearchInput } from './SearchInput';

/**
 * The tests share these mocks, so their calls are wiped before each one.
 */
const calls = { changeText: jest.fn(), onValueChange: jest.fn(), getSearchStatus: jest.fn() };
const placeholder = '请输入搜索项';

beforeEach(() => jest.clearAllMocks());

it('reports each text, and asks for a search on submit and when the text is gone', () => {
  render(<SearchInput {...calls} />);
  fireEvent.press(screen.getByText(placeholder));
  expect(calls.getSearchStatus.mock.calls).toEqual([[true]]);

  const input = screen.getByPlaceholderText(placeholder);
  fireEvent.changeText(input, '瓜');
  fireEvent.changeText(input, '');
  expect(calls.changeText.mock.calls).toEqual([['瓜'], ['']]);
  expect(calls.onValueChange.mock.calls).toEqual([['']]);

  // Typing alone asks for no search; the submit does, and it also puts the idle box back.
  fireEvent.changeText(input, '西瓜');
  fireEvent(input, 'submitEditing', { nativeEvent: { text: '西瓜' } });
  expect(calls.onValueChange).toHaveBeenLastCalledWith('西瓜');
  expect(screen.queryByPlaceholderText(placeholder)).toBeNull();

  // Clearing from the idle box reports the empty text and opens the input again.
  fireEvent.press(screen.getByLabelText('清空'));
  expect(calls.onValueChange).toHaveBeenLastCalledWith('');
  expect(screen.getByPlaceholderText(placeholder)).toBeTruthy();
});

it('only opens the search page when it has options for it', () => {
  const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
  const onClick = jest.fn();
  render(
    <SearchInput
      {...calls}
      options={{ filterType: 1 }}
      navigation={{ dispatch: jest.fn() }}
      onClick={onClick}
    />,
  );
  // Options win over onClick, and the box neither opens its input nor reports a search.
  fireEvent.press(screen.getByText(placeholder));
  expect(push.mock.calls).toEqual([['SearchController', { filterType: 1, navMode: 'forInitial' }]]);
  expect(onClick).not.toHaveBeenCalled();
  expect(calls.getSearchStatus).not.toHaveBeenCalled();
  expect(screen.queryByPlaceholderText(placeholder)).toBeNull();
  push.mockRestore();
});

it('starts by itself once, shortly after it is shown', () => {
  // The fake clock must run before the render, whose effect sets the timer.
  jest.useFakeTimers();
  const onClick = jest.fn();
  render(<SearchInput isAutoFocus onClick={onClick} />);
  // The delay is 100 ms, so nothing may happen at 99.
  act(() => jest.advanceTimersByTime(99));
  expect(onClick).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(5000));
  expect(onClick).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
